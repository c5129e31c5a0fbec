namespace Ashbrand.Content.Sounds;

/// <summary>Quests and roadmaps: small steps forward.</summary>
public static class ProgressSounds
{
    /// <summary>A piece of the way fills. Each one is played a note higher.</summary>
    public static Clip RoadmapPop(Chance chance)
    {
        var clip = new Clip(.18f);
        clip.Add(Layers.Knock(chance, 2400, .01f), volume: .4f);
        clip.Add(Layers.Bubble(Note.D4, .06f, 2), volume: .5f);
        clip.Add(Bodies.Marimba.Strike(Note.D5, chance.Near(.45f, .06f), 5000), .03f, .6f);
        return clip;
    }

    /// <summary>The key turns, the shackle springs up.</summary>
    public static Clip Padlock(Chance chance)
    {
        const float Spring = .11f;
        var clip = new Clip(.55f);
        clip.Add(Layers.Knock(chance, 2600, .014f), volume: .6f);
        clip.Add(Bodies.Plate.Strike(Note.A4, .15f, 2400), volume: .5f);
        clip.Add(Layers.Knock(chance, 2200, .025f), Spring, .9f);
        clip.Add(Bodies.Plate.Strike(Note.D5, .4f, 2400), Spring, .6f);
        clip.Add(Bodies.Bell.Strike(Note.A5, .5f, 3000), Spring + .05f, .35f);
        return clip;
    }

    /// <summary>A task of the day is done: a stamp, then three notes that go home.</summary>
    public static Clip QuestDone(Chance chance)
    {
        (float Note, float At)[] notes = [(Note.A4, .06f), (Note.FSharp5, .17f), (Note.D5, .28f)];
        var clip = new Clip(1);
        clip.Add(Layers.Knock(chance, 1500, .04f), volume: 1);
        clip.Add(Layers.Thump(Note.D4, .1f), volume: .5f);
        foreach (var (note, at) in notes)
        {
            clip.Add(Bodies.Marimba.Strike(note, 1, 3000), at, .5f);
            clip.Add(Bodies.Bell.Strike(note, .9f, 3000), at, .4f);
        }
        clip.Add(Bodies.Bell.Strike(Note.D6, .9f, 3000), .28f, .35f);
        return clip.InRoom(.12f);
    }
}
