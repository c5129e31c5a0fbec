namespace Ashbrand.Content.Sounds;

/// <summary>
/// Fire, ice and lightning on a blade: one flare when it takes hold, one bed while it lasts.
/// The beds run as loops: each breathes in and out, and its quietest moment lies over the joint.
/// </summary>
public static class ElementSounds
{
    public static Clip Fire(Chance chance)
    {
        var clip = new Clip(.6f);
        Clip flare = Tone.Noise(.5f, chance).LowPass(new Glide(1700, 400, .4f), 1.2f).HighPass(120);
        clip.Add(flare.FadeIn(.012f).Ring(.6f), volume: .9f);
        clip.Add(Layers.Thump(Note.D3, .2f), volume: .5f);
        clip.Add(Layers.Scatter(chance, .4f, 22, () => Crackle(chance)), at: .04f, volume: 1.2f);
        return clip;
    }

    public static Clip FireLoop(Chance chance)
    {
        const float Seconds = 2;
        var clip = new Clip(Seconds);
        clip.Add(Tone.Noise(Seconds, chance).LowPass(600).HighPass(140), volume: 1);
        clip.Add(Tone.Noise(Seconds, chance).BandPass(1200, .8f).LowPass(2500), volume: .25f);
        Strew(Breathe(clip, 7), chance, 26, () => Crackle(chance), .9f);
        return clip.Add(Layers.Knock(chance, 900, .12f), volume: 1);
    }

    /// <summary>Frost grows along the blade: small glass notes that come quicker and climb.</summary>
    public static Clip Ice(Chance chance)
    {
        float[] notes = [Note.D5, Note.A5, Note.B5, Note.D6, Note.E6, Note.A6];
        var clip = new Clip(.65f);
        clip.Add(Layers.Knock(chance, 2500, .02f), volume: .5f);
        float at = 0;
        for (int index = 0; index < notes.Length; index++)
        {
            clip.Add(Bodies.Glass.Strike(notes[index], 1.1f, 2800), at, .6f);
            at += .06f - index * .007f;
        }

        Clip frost = Tone.Noise(.4f, chance)
            .BandPass(new Glide(900, 2200, .3f), 1.2f)
            .LowPass(4000)
            .Swell(.1f);
        clip.Add(frost, volume: .2f);
        return clip.InRoom(.12f);
    }

    /// <summary>Cold air with a chime now and then.</summary>
    public static Clip IceLoop(Chance chance)
    {
        const float Seconds = 2.4f;
        float[] notes = [Note.A5, Note.D6, Note.E6, Note.A6];
        var clip = new Clip(Seconds);
        clip.Add(Tone.Noise(Seconds, chance).BandPass(Note.A5, 2.5f).LowPass(2500), volume: .5f);
        Breathe(clip, 3);
        return Strew(
            clip,
            chance,
            9,
            () => Bodies.Glass.Strike(chance.Pick(notes), .9f, 3000),
            .3f
        );
    }

    /// <summary>A spark jumps over: a dry crack and a buzz that stutters and falls.</summary>
    public static Clip Lightning(Chance chance)
    {
        var clip = new Clip(.45f);
        clip.Add(Layers.Knock(chance, 3000, .03f), volume: 1);
        clip.Add(Layers.Thump(Note.A3, .12f), volume: .5f);
        clip.Add(
            Buzz(chance, .4f, new Glide(Note.A4, Note.D4, .1f))
                .FadeIn(.002f)
                .Ring(.6f)
                .FadeOut(.1f),
            volume: .9f
        );
        clip.Add(Layers.Scatter(chance, .28f, 16, () => Crackle(chance)), at: .02f, volume: 1.2f);
        return clip;
    }

    public static Clip LightningLoop(Chance chance)
    {
        const float Seconds = 1.6f;
        var clip = new Clip(Seconds);
        clip.Add(Tone.Modulated(Seconds, Note.D3, 1, 1.5f).LowPass(900), volume: .35f);
        Breathe(clip, 8);
        Strew(clip, chance, 20, () => Crackle(chance), 1.6f);
        return Strew(clip, chance, 12, () => Buzz(chance, .09f, Note.A4).Swell(.004f), .5f);
    }

    /// <summary>Swells and sinks a whole number of times, so that the end meets the beginning.</summary>
    static Clip Breathe(Clip clip, int breaths)
    {
        float seconds = clip.Seconds;
        return clip.Shape(time => .7f - .3f * MathF.Cos(MathF.Tau * breaths * time / seconds));
    }

    /// <summary>Lays small sounds evenly over a loop, the first one on the joint and none across the end.</summary>
    static Clip Strew(Clip clip, Chance chance, int count, Func<Clip> makeGrain, float volume)
    {
        float step = clip.Seconds / count;
        for (int index = 0; index < count; index++)
        {
            Clip grain = makeGrain();
            float latest = clip.Seconds - grain.Seconds;
            float at =
                index == 0 ? 0 : Math.Min((index + chance.Between(-.4f, .4f)) * step, latest);
            clip.Add(grain, at, volume * chance.Between(.4f, 1));
        }

        return clip;
    }

    static Clip Crackle(Chance chance) =>
        Tone.Noise(.014f, chance)
            .BandPass(chance.Between(700, 2200), 1.8f)
            .FadeIn(.001f)
            .Ring(.014f);

    /// <summary>A buzz that chance switches on and off about sixty times a second.</summary>
    static Clip Buzz(Chance chance, float seconds, Glide frequency)
    {
        const float Flicker = .016f;
        float[] levels = Enumerable
            .Range(0, (int)(seconds / Flicker) + 2)
            .Select(_ => chance.Pick([.05f, .4f, 1]))
            .ToArray();
        return Tone.Modulated(seconds, frequency, 2, 1.8f)
            .LowPass(2400)
            .Shape(time =>
            {
                int place = (int)(time / Flicker);
                float share = Envelope.Rise(time / Flicker - place);
                return levels[place] * (1 - share) + levels[place + 1] * share;
            });
    }
}
