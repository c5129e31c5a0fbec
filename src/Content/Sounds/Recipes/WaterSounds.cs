/*
 * Mixes noise, bubbles, knocks and thumps into one new short Clip per call. Each public method
 * adds layers at their own start times and volumes, then returns the mix. Rain, Tap, Soda and
 * Paint share Droplet, which makes a single drop, and set how low and how long their drops are.
 * Every random choice comes from the Chance passed in, so adding or moving a draw changes what the
 * later layers receive.
 */
namespace Ashbrand.Content.Sounds;

/// <summary>Wet and airy things: rain, taps, cans, paint, bubbles and balloons.</summary>
public static class WaterSounds
{
    /// <summary>
    /// A bed of filtered noise with 90 separate drops strewn over it.
    /// </summary>
    public static Clip Rain(Chance chance)
    {
        const float Seconds = .8f;
        // The extra .1 s gives a drop that starts close to .8 s room to finish.
        var clip = new Clip(Seconds + .1f);
        clip.Add(
            Tone.Noise(Seconds, chance).BandPass(1800, .6f).LowPass(4500).Swell(.15f),
            volume: .4f
        );
        for (int drop = 0; drop < 90; drop++)
        {
            float place = chance.Next();
            // The drops thin in and out with the bed: the first argument reaches 1 at a sixth of
            // the way, about .13 s, and the second falls below 1 after the half, .4 s.
            float volume =
                Envelope.Rise(place * 6)
                * Envelope.Rise((1 - place) * 2)
                * chance.Between(.2f, .7f);
            clip.Add(Droplet(chance, 1000, .012f), place * Seconds, volume);
        }

        return clip;
    }

    /// <summary>A metal tap is knocked and water gushes out.</summary>
    public static Clip Tap(Chance chance)
    {
        var clip = new Clip(.6f);
        clip.Add(Bodies.Plate.Strike(Note.E5, .35f, 2800), volume: .5f);
        clip.Add(Layers.Knock(chance, 2000, .02f), volume: .4f);
        var water = Tone.Noise(.5f, chance)
            .BandPass(new Glide(2400, 1100, .4f), .8f)
            .LowPass(4500)
            .Swell(.06f);
        clip.Add(water, at: .03f, volume: .55f);
        // The drop is passed as a function, so each one can draw its own pitch and length instead
        // of repeating one sound.
        clip.Add(
            Layers.Scatter(chance, .35f, 14, () => Droplet(chance, 500, .035f)),
            at: .06f,
            volume: .45f
        );
        return clip;
    }

    /// <summary>A can is cut open and foams.</summary>
    public static Clip Soda(Chance chance)
    {
        var clip = new Clip(.55f);
        clip.Add(Bodies.Plate.Strike(Note.A5, .15f, 3500), volume: .4f);
        clip.Add(Layers.Thump(Note.A3, .08f), volume: .5f);
        var foam = Tone.Noise(.45f, chance).BandPass(new Glide(4200, 2600, .4f), .7f).LowPass(7000);
        clip.Add(foam.FadeIn(.01f).Ring(.6f).FadeOut(.2f), at: .01f, volume: .5f);
        // Foam needs many tiny drops: 40 of about 9 ms, against 14 of about 35 ms in Tap.
        clip.Add(
            Layers.Scatter(chance, .3f, 40, () => Droplet(chance, 1400, .009f)),
            at: .04f,
            volume: .35f
        );
        return clip;
    }

    /// <summary>A bucket of paint: a fat splash and a few drops.</summary>
    public static Clip Paint(Chance chance)
    {
        var clip = new Clip(.5f);
        // The low-pass closes from 3200 to 350 within .16 s, about half the splash, so it starts
        // bright and ends as a dull slop.
        var splash = Tone.Noise(.3f, chance)
            .LowPass(new Glide(3200, 350, .16f), 1.6f)
            .FadeIn(.004f)
            .Ring(.3f);
        clip.Add(splash, volume: .8f);
        clip.Add(Layers.Thump(Note.D3, .16f), volume: .7f);
        clip.Add(Layers.Bubble(Note.D4, .09f), at: .05f, volume: .4f);
        clip.Add(
            Layers.Scatter(chance, .25f, 7, () => Droplet(chance, 350, .06f)),
            at: .08f,
            volume: .4f
        );
        return clip;
    }

    /// <summary>A soap bubble.</summary>
    public static Clip Pop(Chance chance)
    {
        var clip = new Clip(.12f);
        clip.Add(Layers.Bubble(Note.D5, .08f, chance.Near(2, .05f)), volume: .8f);
        clip.Add(Layers.Knock(chance, 3000, .01f), volume: .2f);
        return clip;
    }

    /// <summary>A rubber balloon: a bang without sharpness and a flutter.</summary>
    public static Clip BalloonPop(Chance chance)
    {
        var clip = new Clip(.22f);
        clip.Add(
            Tone.Noise(.09f, chance).LowPass(new Glide(5000, 700, .05f)).FadeIn(.001f).Ring(.09f)
        );
        clip.Add(Layers.Thump(Note.A3, .1f), volume: .7f);
        // The pitch falls a fifth, from A4 to D4, and starts .02 s in, so the bang is heard first.
        var rubber = Tone.Modulated(.14f, new Glide(Note.A4, Note.D4, .12f), .25f, 1.5f)
            .LowPass(1800);
        clip.Add(rubber.FadeIn(.01f).Ring(.14f), at: .02f, volume: .25f);
        return clip;
    }

    /// <summary>
    /// One drop: at most an octave and a half above the lowest frequency, of about the given length.
    /// </summary>
    static Clip Droplet(Chance chance, float lowest, float seconds) =>
        Layers.Bubble(lowest * chance.Between(1, 2.6f), chance.Near(seconds, .3f), 1.4f);
}
