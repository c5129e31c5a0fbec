/*
 * Builds the sounds of a blade by adding short layers to a Clip of fixed length, each with its own
 * start and volume. Basic, Soft, Medium, Hard and Bamboo open with Slice and let the body answer
 * some milliseconds later; the others have no Slice and start from a blow, a whoosh or a hum. Each
 * method passes the caller's Chance on to its layers, so repeated calls can vary, and the order of
 * the layers is also the order in which they draw from it.
 */
namespace Ashbrand.Content.Sounds;

/// <summary>
/// The blade meets something. Each cut is the same short hiss over a struck note of the scale,
/// so that a row of cuts plays a little tune.
/// </summary>
public static class CutSounds
{
    public static Clip Basic(Chance chance)
    {
        var clip = new Clip(.28f);
        clip.Add(Layers.Slice(chance), volume: .8f);
        clip.Add(Layers.Thump(Note.A3, .12f), at: .012f, volume: .4f);
        // Starts 12 milliseconds after the hiss, together with the thump an octave below, so that
        // the two are heard as one hit. The strike varies around .7 to keep a row of cuts from
        // sounding stamped.
        clip.Add(
            Bodies.Marimba.Strike(Note.A4, chance.Near(.7f, .1f), 2800),
            at: .012f,
            volume: .7f
        );
        return clip;
    }

    /// <summary>Fruit and cake: round, a little wet.</summary>
    public static Clip Soft(Chance chance)
    {
        var clip = new Clip(.3f);
        clip.Add(Layers.Slice(chance, .7f), volume: .6f);
        clip.Add(Layers.Thump(Note.D4, .14f), at: .01f, volume: .7f);
        // The filter closes from 1900 to 350 within .1 seconds, before the noise of .16 seconds is
        // over, so the splash ends dull instead of hissing.
        var juice = Tone.Noise(.16f, chance)
            .LowPass(new Glide(1900, 350, .1f), 2)
            .FadeIn(.004f)
            .Ring(.16f);
        clip.Add(juice, at: .015f, volume: .5f);
        clip.Add(Layers.Bubble(chance.Near(Note.A4, .03f), .06f), at: .07f, volume: .2f);
        return clip;
    }

    /// <summary>Boxes and chairs: dry and firm.</summary>
    public static Clip Medium(Chance chance)
    {
        var clip = new Clip(.3f);
        clip.Add(Layers.Slice(chance), volume: .7f);
        clip.Add(Layers.Knock(chance, 1600, .035f), at: .008f, volume: .7f);
        clip.Add(Layers.Thump(Note.E3, .16f), at: .008f, volume: .5f);
        clip.Add(Bodies.Wood.Strike(Note.E4, chance.Near(1.1f, .1f), 2400), at: .008f, volume: .7f);
        return clip;
    }

    /// <summary>Stone: heavy, with crumbs that fall after it.</summary>
    public static Clip Hard(Chance chance)
    {
        var clip = new Clip(.45f);
        clip.Add(Layers.Slice(chance, 1.1f), volume: .6f);
        clip.Add(Layers.Thump(Note.A2, .24f), at: .008f, volume: .7f);
        clip.Add(Layers.Knock(chance, 1300, .06f), at: .008f, volume: .9f);
        clip.Add(Bodies.Wood.Strike(Note.A3, 1.2f, 1800), at: .008f, volume: .6f);
        // Scatter gets a function and not a finished clip, so each call can make a crumb with a
        // pitch of its own. They begin at .04 seconds, after the blow at .008, and are spread over
        // .18, which leaves them time to end inside the clip.
        clip.Add(Layers.Scatter(chance, .18f, 9, () => Crumb(chance)), at: .04f, volume: .7f);
        return clip;
    }

    public static Clip Bamboo(Chance chance)
    {
        var clip = new Clip(.28f);
        clip.Add(Layers.Slice(chance), volume: .45f);
        clip.Add(Layers.Knock(chance, 2200, .012f), at: .008f, volume: .4f);
        clip.Add(Bodies.Bamboo.Strike(Note.B4, chance.Near(1, .08f), 3500), at: .008f, volume: .9f);
        // A quieter second knock, a fourth below the first and 47 milliseconds after it.
        clip.Add(Bodies.Bamboo.Strike(Note.FSharp4, .9f, 3000), at: .055f, volume: .4f);
        return clip;
    }

    /// <summary>A piece of armour is knocked off.</summary>
    public static Clip Knight(Chance chance)
    {
        var clip = new Clip(.5f);
        clip.Add(Layers.Thump(Note.D3, .16f), volume: .7f);
        clip.Add(Layers.Knock(chance, 2500, .02f), volume: .5f);
        clip.Add(Bodies.Plate.Strike(Note.D5, chance.Near(.8f, .08f), 7000), volume: .5f);
        clip.Add(Bodies.Plate.Strike(Note.A4, .6f, 6000), at: .05f, volume: .3f);
        return clip.InRoom(.1f);
    }

    /// <summary>The sword lands in the hand before a run.</summary>
    public static Clip SwordDrop(Chance chance)
    {
        var clip = new Clip(1);
        clip.Add(Layers.Whoosh(chance, .14f, 1800), volume: .35f);
        clip.Add(Layers.Thump(Note.D3, .2f), at: .09f, volume: .8f);
        clip.Add(Layers.Knock(chance, 2000, .03f), at: .09f, volume: .5f);
        // Lands with the thump and the knock while the whoosh of .14 seconds is still passing. The
        // named pitch belongs to the strongest partial of Blade; its lowest ones sound at about
        // .36 of it, near 640 hertz for A6.
        clip.Add(Bodies.Blade.Strike(Note.A6, .95f, 6000), at: .09f, volume: .4f);
        return clip.InRoom(.12f);
    }

    /// <summary>A blade of light: a hum that bends as it passes.</summary>
    public static Clip LightBlade(Chance chance)
    {
        const float Seconds = .38f;
        float way = chance.Between(.08f, .2f);
        var bend = new Glide(Note.D3, Note.A3, way);
        // Bends over the same time as the first hum but lies .6 percent higher. The gap grows from
        // about .9 to 1.3 hertz, so within .38 seconds the two drift apart without a full beat.
        var second = new Glide(Note.D3 * 1.006f, Note.A3 * 1.006f, way);
        var low = Tone.Modulated(Seconds, bend, 1, 1.6f);
        var high = Tone.Modulated(Seconds, second, 2, 1.2f);
        var clip = new Clip(Seconds);
        clip.Add(low, volume: .6f);
        clip.Add(high, volume: .5f);
        // Stands between the hums and the whoosh on purpose of order: it opens from 500 to 2600
        // over the hums, and the air added afterwards keeps its highs.
        clip.LowPass(new Glide(500, 2600, .14f), 1.2f);
        clip.Add(Layers.Whoosh(chance, Seconds, 1900), volume: .35f);
        return clip.Swell(.09f);
    }

    /// <summary>A chain of teeth: a buzzing engine that works harder as it bites.</summary>
    public static Clip Chainsaw(Chance chance)
    {
        const float Seconds = .7f;
        var speed = new Glide(Note.FSharp2, Note.B2, .25f);
        var engine = Tone.Modulated(Seconds, speed, 1, 2.2f);
        var teeth = Tone.Noise(Seconds, chance).BandPass(1500, .8f);
        // Never added to the clip: it only opens and closes the teeth. It shares the glide of the
        // engine, so both speed up together, from about 92 to 123 times a second.
        var beat = Tone.Sine(Seconds, speed);
        // Turns the sine, which runs from -1 to 1, into a volume from 0 to 1: -1 silences the
        // noise, 0 halves it and 1 leaves it whole. Both clips are made with the same Seconds, so
        // one index serves both.
        for (int index = 0; index < teeth.Samples.Length; index++)
            teeth.Samples[index] *= .5f + .5f * beat.Samples[index];
        var clip = new Clip(Seconds);
        clip.Add(engine, volume: .8f);
        clip.Add(teeth, volume: .9f);
        // Drive comes after the mix, so engine and teeth roughen each other, and LowPass then
        // takes off the sharp overtones this adds. The fades come last, because a quieter input
        // would be driven less.
        return clip.Drive(1.5f).LowPass(2800).FadeIn(.03f).FadeOut(.3f);
    }

    /// <summary>
    /// Draws its band anew with each call, between 500 and 1600. The fade of a millisecond keeps
    /// the noise from starting with a click.
    /// </summary>
    static Clip Crumb(Chance chance) =>
        Tone.Noise(.02f, chance).BandPass(chance.Between(500, 1600), 2).FadeIn(.001f).Ring(.02f);
}
