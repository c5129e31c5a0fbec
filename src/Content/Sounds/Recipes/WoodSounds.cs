/*
 * Builds wooden hits and breaks by layering knocks, struck bodies and thumps into a new Clip.
 * Impact and ImpactLow are the same Plank at two pitches, and BarrelBreak starts with a whole
 * BarrelHit. Debris comes from two helpers handed to Layers.Scatter: Splinter for unpitched cracks
 * and Stave for tuned pieces.
 */
namespace Ashbrand.Content.Sounds;

/// <summary>Crates, barrels, planks and dolls: a knock, a short dull note, no highs.</summary>
public static class WoodSounds
{
    public static Clip Impact(Chance chance) => Plank(chance, Note.D4, 1);

    /// <summary>
    /// A fourth below Impact, with a ring factor of 1.3 instead of 1.
    /// </summary>
    public static Clip ImpactLow(Chance chance) => Plank(chance, Note.A3, 1.3f);

    public static Clip BarrelHit(Chance chance)
    {
        var clip = new Clip(.4f);
        clip.Add(Layers.Knock(chance, 2400, .03f), volume: .9f);
        clip.Add(Bodies.HollowWood.Strike(Note.D3, chance.Near(1, .08f), 4000));
        clip.Add(Layers.Thump(Note.D3, .14f), volume: .3f);
        return clip;
    }

    /// <summary>The hit, then the staves fall apart and a hoop rings.</summary>
    public static Clip BarrelBreak(Chance chance)
    {
        var clip = new Clip(.75f);
        // A change to BarrelHit is heard here too, since its full mix is the first layer.
        clip.Add(BarrelHit(chance));
        clip.Add(Layers.Scatter(chance, .12f, 10, () => Splinter(chance)), volume: 1.2f);
        clip.Add(Layers.Scatter(chance, .4f, 7, () => Stave(chance)), at: .06f, volume: .7f);
        clip.Add(Bodies.Plate.Strike(Note.A4, .6f, 2200), at: .14f, volume: .12f);
        return clip;
    }

    /// <summary>Wood that sticks and slips: many tiny knocks, first quicker and then slower.</summary>
    public static Clip Creak(Chance chance)
    {
        var clip = new Clip(.6f);
        float at = 0;
        // Stopping at .48 s leaves the last knock .12 s of the clip to fade.
        while (at < .48f)
        {
            float progress = at / .48f;
            float volume = Envelope.Rise(progress * 5) * Envelope.Rise((1 - progress) * 2.5f);
            // Pitch climbs by up to 30 percent: halfway, at .24 s, progress is .5 and the knock
            // sounds at 1.15 times D4.
            float frequency = Note.D4 * (1 + .3f * progress);
            clip.Add(
                Bodies.Wood.Strike(frequency, .35f, 2000),
                at,
                volume * chance.Between(.6f, 1)
            );
            // The gap widens with the square of progress, from about 9 ms at the start through 12
            // ms halfway to nearly 21 ms at the end. It must stay above zero, or the loop would
            // not end.
            at += chance.Near(.009f + .012f * progress * progress, .12f);
        }

        return clip;
    }

    /// <summary>Something crushed: a thump in many small cracks.</summary>
    public static Clip Crush(Chance chance)
    {
        var clip = new Clip(.5f);
        clip.Add(Layers.Thump(Note.D3, .16f), volume: .35f);
        // 26 cracks of 18 ms add up to .47 s but share .26 s, so they overlap into one crunch.
        clip.Add(Layers.Scatter(chance, .26f, 26, () => Splinter(chance)), volume: 1.8f);
        clip.Add(Bodies.Wood.Strike(Note.A3, 1, 1800), volume: .3f);
        return clip;
    }

    /// <summary>A wooden doll opens, and the one inside it too.</summary>
    public static Clip DollPop(Chance chance)
    {
        var clip = new Clip(.35f);
        clip.Add(Layers.Bubble(Note.D4, .09f, 1.5f), volume: .6f);
        clip.Add(
            Bodies.HollowWood.Strike(Note.A4, chance.Near(.5f, .08f), 2600),
            at: .01f,
            volume: .7f
        );
        // The inner doll repeats the bubble and knock .085 s later, a fifth higher and quieter,
        // which makes it seem smaller.
        clip.Add(Layers.Bubble(Note.A4, .07f, 1.5f), at: .085f, volume: .35f);
        clip.Add(Bodies.HollowWood.Strike(Note.E5, .35f, 2600), at: .095f, volume: .45f);
        return clip;
    }

    static Clip Plank(Chance chance, float frequency, float ring)
    {
        var clip = new Clip(.32f);
        clip.Add(Layers.Knock(chance, 3200, .025f), volume: .9f);
        clip.Add(Bodies.Wood.Strike(frequency, ring * chance.Near(1, .1f), 4000));
        // The thump lies an octave under the plank, so it follows whichever pitch the caller
        // gives.
        clip.Add(Layers.Thump(frequency / 2, .1f), volume: .3f);
        return clip;
    }

    /// <summary>
    /// A crack without a note: 18 ms of noise around a random centre, so no two need sound alike.
    /// </summary>
    static Clip Splinter(Chance chance) =>
        Tone.Noise(.018f, chance)
            .BandPass(chance.Between(700, 2300), 1.8f)
            .FadeIn(.001f)
            .Ring(.018f);

    /// <summary>
    /// Pitches are picked from a fixed set of notes, so staves that overlap still sound in tune.
    /// </summary>
    static Clip Stave(Chance chance)
    {
        float frequency = chance.Pick([Note.D4, Note.E4, Note.FSharp4, Note.A4]);
        return Bodies.Wood.Strike(frequency, chance.Between(.6f, 1), 3500);
    }
}
