/*
 * Makes the clips that a MusicLoop lays on its steps. Methods that take a frequency and a length
 * fit the Instrument delegate and go to Play, which asks once for each pair of note and length in
 * a line. Drum, Shaker and Bellows give one finished clip for Beat, which reuses it for each
 * stroke. Of the pitched ones only Strings uses the length, so dashes change nothing for the
 * others.
 */
namespace Ashbrand.Content.Sounds;

/// <summary>
/// The small band that plays all music. Everything is soft at the top, to leave that room to the effects.
/// </summary>
public static class Instruments
{
    /// <summary>
    /// The partial at 5.4 fits no whole multiple. It is stronger than the two before it but has the
    /// shortest ring, so it colours the pluck and not the note that remains.
    /// </summary>
    static readonly Resonator thumbPianoBody = new(
        new Partial(1, 1, 1.1f),
        new Partial(2, .12f, .6f),
        new Partial(3, .06f, .3f),
        new Partial(5.4f, .2f, .12f)
    );

    static readonly Resonator musicBoxBody = new(
        new Partial(1, 1, 1.9f),
        new Partial(2, .18f, 1.1f),
        new Partial(4.1f, .12f, .35f)
    );

    static readonly Resonator harpBody = new(
        new Partial(1, 1, 1.2f),
        new Partial(2, .5f, .8f),
        new Partial(3, .28f, .55f),
        new Partial(4, .14f, .35f),
        new Partial(5, .07f, .2f)
    );

    static readonly Resonator bassBody = new(
        new Partial(1, 1, 1),
        new Partial(2, .55f, .7f),
        new Partial(3, .25f, .4f),
        new Partial(4, .1f, .2f)
    );

    /// <summary>
    /// Pairs of partials a little apart beat slowly against each other, like several players.
    /// </summary>
    static readonly Resonator stringsBody = new(
        new Partial(1, .5f, 1),
        new Partial(1.0035f, .5f, 1),
        new Partial(2, .2f, 1),
        new Partial(2.009f, .2f, 1),
        new Partial(3.004f, .09f, 1),
        new Partial(4.012f, .04f, 1)
    );

    public static Clip ThumbPiano(float frequency, float seconds) =>
        thumbPianoBody.Strike(frequency, hardness: 4500);

    public static Clip MusicBox(float frequency, float seconds) =>
        musicBoxBody.Strike(frequency, hardness: 5000);

    public static Clip Harp(float frequency, float seconds) =>
        harpBody.Strike(frequency, hardness: 3500);

    /// <summary>
    /// Borrows the body that the effects strike too: a change to Bodies.Marimba is heard in both.
    /// </summary>
    public static Clip Marimba(float frequency, float seconds) =>
        Bodies.Marimba.Strike(frequency, 1.3f, 2500);

    public static Clip Bass(float frequency, float seconds) =>
        bassBody.Strike(frequency, hardness: 700).FadeIn(.006f);

    /// <summary>Grows in slowly and reaches over into the next chord.</summary>
    public static Clip Strings(float frequency, float seconds)
    {
        const float Growth = .9f;
        const float Release = 1.2f;
        // Release is added to the length before it is faded away, so a chord of 4 seconds becomes
        // a clip of 5.2 and overlaps the growth of the next one.
        return stringsBody.Sustain(frequency, seconds + Release).FadeIn(Growth).FadeOut(Release);
    }

    public static Clip Drum(float frequency, float ring) =>
        Layers.Thump(frequency, ring).LowPass(700);

    public static Clip Shaker() => Tone.Noise(.07f, new Chance(3)).BandPass(5200, 1.2f).Swell(.02f);

    /// <summary>
    /// Glide and Swell take shares of the length, so the breath keeps its shape: 4.5 seconds give
    /// 2.25 and 2.025.
    /// </summary>
    public static Clip Bellows(float seconds) =>
        Tone.Noise(seconds, new Chance(5))
            .BandPass(new Glide(240, 480, seconds * .5f), 1.1f)
            .Swell(seconds * .45f);
}
