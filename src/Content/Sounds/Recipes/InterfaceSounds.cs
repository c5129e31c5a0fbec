namespace Ashbrand.Content.Sounds;

/// <summary>Buttons. They are heard most of all, so they are the shortest and the quietest.</summary>
public static class InterfaceSounds
{
    public static Clip Button(Chance chance)
    {
        var clip = new Clip(.12f);
        clip.Add(Layers.Knock(chance, 6000, .012f), volume: .6f);
        clip.Add(Bodies.Marimba.Strike(Note.A4, .35f, 5000), volume: .8f);
        return clip;
    }

    /// <summary>A button of the store: the same touch with a second note above it.</summary>
    public static Clip StoreButton(Chance chance)
    {
        var clip = new Clip(.2f);
        clip.Add(Button(chance));
        clip.Add(Bodies.Marimba.Strike(Note.E5, .45f, 5000), at: .05f, volume: .6f);
        return clip;
    }
}
