namespace Ashbrand.Content.Sounds;

/// <summary>
/// The sword runs into something that it must not touch. Clear, but never a punishment for the ear.
/// </summary>
public static class WarningSounds
{
    /// <summary>A padded barrier: two notes that fall.</summary>
    public static Clip Obstacle(Chance chance)
    {
        var clip = new Clip(.42f);
        clip.Add(Layers.Knock(chance, 2600, .04f), volume: .9f);
        clip.Add(Layers.Thump(Note.B2, .2f), volume: .8f);
        clip.Add(Bodies.Marimba.Strike(Note.E4, .9f, 4000), volume: .7f);
        clip.Add(Bodies.Marimba.Strike(Note.B3, 1.1f, 4000), at: .09f, volume: .8f);
        return clip;
    }

    /// <summary>Steel that does not give way: a damped clang and a scrape.</summary>
    public static Clip ObstacleSteel(Chance chance)
    {
        var clip = new Clip(.45f);
        clip.Add(Layers.Thump(Note.A2, .18f), volume: .8f);
        clip.Add(Bodies.Plate.Strike(Note.E4, chance.Near(.6f, .06f), 4000), volume: .6f);
        var scrape = Tone.Noise(.16f, chance)
            .BandPass(new Glide(2800, 1500, .14f), 2.5f)
            .Swell(.02f);
        clip.Add(scrape, at: .01f, volume: .4f);
        return clip;
    }

    /// <summary>Something heavy falls over.</summary>
    public static Clip Thud(Chance chance)
    {
        var clip = new Clip(.35f);
        clip.Add(Layers.Thump(Note.D3, .24f), volume: .8f);
        clip.Add(Layers.Knock(chance, 1300, .09f), volume: 1.6f);
        clip.Add(Layers.Knock(chance, 1500, .05f), at: .09f, volume: .5f);
        return clip;
    }
}
