namespace Ashbrand.Content.Sounds;

/// <summary>Everything that happens to an ore on the board and above the bowl.</summary>
public static class ForgeSounds
{
    /// <summary>
    /// Two ores become one: they click together, then the new one rings an octave and a fifth.
    /// Without a third it stays clean while its pitch climbs from merge to merge.
    /// </summary>
    public static Clip Merge(Chance chance)
    {
        var clip = new Clip(.7f);
        clip.Add(Layers.Knock(chance, 3000, .02f), volume: .5f);
        clip.Add(Layers.Bubble(Note.D4, .1f, 2), volume: .6f);
        clip.Add(Bodies.Bell.Strike(Note.D5, chance.Near(.9f, .05f), 9000), at: .03f, volume: .8f);
        clip.Add(Bodies.Bell.Strike(Note.A5, .85f, 9000), at: .075f, volume: .6f);
        clip.Add(Bodies.Bell.Strike(Note.D6, .8f, 9000), at: .12f, volume: .45f);
        clip.Add(Layers.Glitter(chance, .25f, 7), at: .12f, volume: .22f);
        return clip.InRoom(.12f);
    }

    /// <summary>An ore is lifted: a small upward blip.</summary>
    public static Clip Hold(Chance chance)
    {
        var clip = new Clip(.14f);
        clip.Add(Layers.Knock(chance, 5000, .015f), volume: .6f);
        clip.Add(Layers.Bubble(Note.A4, .12f, 1.5f), volume: .6f);
        clip.Add(Layers.Bubble(Note.A5, .08f, 1.5f), volume: .12f);
        return clip;
    }

    /// <summary>An ore is put down: stone on wood.</summary>
    public static Clip Drop(Chance chance)
    {
        var clip = new Clip(.25f);
        clip.Add(Layers.Knock(chance, 3000, .025f), volume: .7f);
        clip.Add(Layers.Thump(Note.D3, .14f), volume: .5f);
        clip.Add(Bodies.Wood.Strike(Note.D4, chance.Near(1, .1f), 3500), volume: .7f);
        clip.Add(Bodies.Glass.Strike(Note.D6, .4f), at: .012f, volume: .1f);
        return clip;
    }

    /// <summary>
    /// An ore locks into its slot: two quick clacks, the second one higher and with a ring.
    /// </summary>
    public static Clip Snap(Chance chance)
    {
        var clip = new Clip(.3f);
        clip.Add(Bodies.Wood.Strike(Note.A4, .6f, 3000), volume: .6f);
        clip.Add(Layers.Knock(chance, 5000, .015f), at: .045f, volume: 1);
        clip.Add(
            Bodies.Marimba.Strike(Note.E5, chance.Near(.8f, .08f), 3500),
            at: .045f,
            volume: .8f
        );
        clip.Add(Bodies.Plate.Strike(Note.E5, .2f, 3500), at: .045f, volume: .12f);
        return clip;
    }

    public static Clip Throw(Chance chance)
    {
        var clip = new Clip(.3f);
        clip.Add(Layers.Whoosh(chance, .28f, chance.Near(1300, .08f)));
        clip.Add(Tone.Sine(.2f, new Glide(Note.D4, Note.A4, .16f)).Swell(.06f), volume: .12f);
        return clip;
    }

    /// <summary>An ore falls into the bowl: a cold crystal note and the hiss of the heat.</summary>
    public static Clip Ice(Chance chance)
    {
        var clip = new Clip(.5f);
        clip.Add(Bodies.Glass.Strike(Note.A5, 1.1f, 4500), volume: .7f);
        clip.Add(Bodies.Glass.Strike(Note.E6, .9f, 4500), at: .03f, volume: .35f);
        clip.Add(Layers.Shards(chance, .12f, 5), at: .02f, volume: .12f);
        var hiss = Tone.Noise(.35f, chance).BandPass(new Glide(3500, 1400, .3f), .9f).Swell(.05f);
        clip.Add(hiss, at: .06f, volume: .16f);
        return clip.InRoom(.1f);
    }

    /// <summary>
    /// Boiling metal. It also runs as a loop: the bed is closed at both ends,
    /// and a bubble bursts over the joint.
    /// </summary>
    public static Clip Melt(Chance chance)
    {
        const float Seconds = 2.4f;
        const int Bubbles = 22;
        var clip = new Clip(Seconds);
        clip.Add(Tone.Noise(Seconds, chance).LowPass(420).LowPass(900).HighPass(90), volume: 1.3f);
        clip.Add(Tone.Noise(Seconds, chance).BandPass(2200, .8f).LowPass(4000), volume: .08f);
        clip.Shape(time => .75f + .25f * MathF.Sin(MathF.Tau * 3 * time / Seconds));
        clip.FadeIn(.015f).FadeOut(.015f);
        for (int bubble = 0; bubble < Bubbles; bubble++)
        {
            float at = (bubble + chance.Between(0, .5f)) * Seconds / Bubbles;
            float length = Math.Min(chance.Between(.08f, .16f), Seconds - at);
            clip.Add(Layers.Bubble(chance.Between(150, 380), length), at, chance.Between(.3f, .7f));
        }

        return clip.Add(Layers.Bubble(220, .12f), volume: .6f);
    }
}
