namespace Ashbrand.Content.Sounds;

/// <summary>What stands on the road besides its targets.</summary>
public static class RoadSounds
{
    /// <summary>Into another world: air rushes in, a chord opens behind it and small bells stay.</summary>
    public static Clip Portal(Chance chance)
    {
        const float Seconds = .95f;
        var clip = new Clip(1.3f);
        clip.Add(Layers.Whoosh(chance, Seconds, 2400), volume: .55f);
        foreach (float note in new[] { Note.D4, Note.A4, Note.D5 })
        {
            var rise = new Glide(note / 2, note, .45f);
            clip.Add(Tone.Modulated(Seconds, rise, 2, .7f).Swell(.4f), volume: .22f);
        }
        clip.Add(Layers.Glitter(chance, .5f, 9), at: .4f, volume: .3f);
        return clip.InRoom(.2f);
    }

    /// <summary>The better gate: the sword rings, higher and higher.</summary>
    public static Clip GateUp(Chance chance)
    {
        float[] notes = [Note.D5, Note.FSharp5, Note.A5, Note.D6];
        var clip = new Clip(.8f);
        clip.Add(Layers.Whoosh(chance, .3f, 2200), volume: .4f);
        for (int i = 0; i < notes.Length; i++)
            clip.Add(Bodies.Bell.Strike(notes[i], .7f, 6000), at: i * .06f, volume: .5f + .1f * i);
        clip.Add(Layers.Glitter(chance, .35f, 9), at: .2f, volume: .25f);
        return clip.InRoom(.1f);
    }

    /// <summary>The worse one: two dull notes that fall, and the sword loses its ring.</summary>
    public static Clip GateDown(Chance chance)
    {
        var clip = new Clip(.6f);
        clip.Add(Layers.Thump(Note.D3, .2f), volume: .7f);
        clip.Add(Bodies.Marimba.Strike(Note.D4, .5f, 2600), volume: .8f);
        clip.Add(Bodies.Marimba.Strike(Note.A3, .8f, 2200), at: .12f, volume: .9f);
        clip.Add(Tone.Sine(.4f, new Glide(Note.A4, Note.D4, .35f)).Swell(.08f), volume: .18f);
        return clip.InRoom(.08f);
    }

    /// <summary>
    /// Steel on a turning stone: a hiss that beats with each turn, with the blade ringing in it.
    /// </summary>
    public static Clip Grindstone(Chance chance)
    {
        const float Seconds = .75f;
        const float TurnsASecond = 11;
        var stone = Tone.Noise(Seconds, chance).BandPass(new Glide(2600, 3900, .3f), 1.5f);
        stone.Shape(time => .7f + .3f * MathF.Sin(time * MathF.Tau * TurnsASecond));
        var clip = new Clip(1);
        clip.Add(stone.LowPass(6500).FadeIn(.03f).FadeOut(.3f), volume: .7f);
        clip.Add(Bodies.Blade.Strike(Note.A5, .8f, 6000), volume: .35f);
        clip.Add(Layers.Glitter(chance, .6f, 6), at: .1f, volume: .15f);
        return clip.InRoom(.1f);
    }
}
