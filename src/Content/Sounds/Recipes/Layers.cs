namespace Ashbrand.Content.Sounds;

/// <summary>Small parts that many recipes share. Each starts and ends in silence.</summary>
public static class Layers
{
    /// <summary>
    /// The blade going through: a short hiss that rises. All cuts share it, so a cut is always known.
    /// </summary>
    public static Clip Slice(Chance chance, float brightness = 1)
    {
        float top = chance.Near(3800, .08f) * brightness;
        return Tone.Noise(.09f, chance)
            .BandPass(new Glide(top * .35f, top, .05f), 1.4f)
            .LowPass(7000)
            .Swell(.018f);
    }

    /// <summary>Air moved by something that flies past.</summary>
    public static Clip Whoosh(Chance chance, float seconds, float frequency) =>
        Tone.Noise(seconds, chance)
            .BandPass(new Glide(frequency * .5f, frequency, seconds * .45f), 1.6f)
            .LowPass(5000)
            .Swell(seconds * .4f);

    /// <summary>The dull contact at the start of a hit.</summary>
    public static Clip Knock(Chance chance, float cutoff, float ring = .03f) =>
        Tone.Noise(ring, chance).LowPass(cutoff).LowPass(cutoff).FadeIn(.001f).Ring(ring);

    /// <summary>
    /// Weight: a tone that falls to its place. The octave above it and some saturation
    /// keep it audible on small speakers.
    /// </summary>
    public static Clip Thump(float frequency, float ring)
    {
        const float Fall = .018f;
        var octave = Tone.Sine(ring, new Glide(frequency * 4, frequency * 2, Fall))
            .Ring(ring * .7f);
        return Tone.Sine(ring, new Glide(frequency * 2, frequency, Fall))
            .Add(octave, volume: .6f)
            .Drive(1.5f)
            .FadeIn(.002f)
            .Ring(ring);
    }

    /// <summary>A bubble that bursts: a short tone that rises.</summary>
    public static Clip Bubble(float frequency, float seconds, float rise = 1.7f) =>
        Tone.Sine(seconds, new Glide(frequency, frequency * rise, seconds * .7f)).Swell(.006f);

    /// <summary>
    /// Many small sounds strewn over a time: thick and loud first, then fewer and quieter.
    /// Shards, drops, splinters and paper all fall this way.
    /// </summary>
    public static Clip Scatter(Chance chance, float seconds, int count, Func<Clip> makeGrain)
    {
        const float Tail = .3f;
        var clip = new Clip(seconds + Tail);
        for (int index = 0; index < count; index++)
        {
            float place = MathF.Pow(chance.Next(), 1.8f);
            float volume = chance.Between(.5f, 1) * (1 - .75f * place);
            clip.Add(makeGrain(), place * seconds, volume);
        }

        return clip;
    }

    /// <summary>Tiny high bells of the game's scale.</summary>
    public static Clip Glitter(Chance chance, float seconds, int count) =>
        Scatter(
            chance,
            seconds,
            count,
            () => Bodies.Bell.Strike(chance.Pick(Note.High), .4f, 7000)
        );

    /// <summary>Falling pieces of glass, tuned like wind chimes.</summary>
    public static Clip Shards(Chance chance, float seconds, int count) =>
        Scatter(chance, seconds, count, () => Shard(chance));

    static Clip Shard(Chance chance)
    {
        float frequency = chance.Near(chance.Pick(Note.High), .004f);
        return Bodies.Glass.Strike(frequency, chance.Between(.25f, .7f), 8000);
    }
}
