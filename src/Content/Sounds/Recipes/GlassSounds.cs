/*
 * Layers short clips into the sounds of breaking glass. The five breaks and shatters differ only
 * in what they hand to Shatter: the pitch of the struck glass, the time shards fall and their
 * number. Shatter and OrbCrack both open on Crack, add shards and put the whole mix through InRoom
 * last.
 */
namespace Ashbrand.Content.Sounds;

/// <summary>Bottles, lamps and panes: a crack, then shards that chime in the game's scale.</summary>
public static class GlassSounds
{
    public static Clip Break(Chance chance) => Shatter(chance, Note.A5, .22f, 10);

    public static Clip BreakLow(Chance chance) => Shatter(chance, Note.D5, .28f, 12);

    public static Clip ShatterSmall(Chance chance) => Shatter(chance, Note.B5, .34f, 16);

    public static Clip ShatterMedium(Chance chance) => Shatter(chance, Note.FSharp5, .42f, 20);

    public static Clip ShatterLarge(Chance chance) => Shatter(chance, Note.A4, .5f, 26);

    /// <summary>A glowing ball bursts: three small cracks, then its light dies away as a bell.</summary>
    public static Clip OrbCrack(Chance chance)
    {
        var clip = new Clip(.6f);
        // Each call draws its own band, so the three cracks differ; the gaps shrink from .035 to
        // .025 seconds, and both bells start on the last.
        clip.Add(Crack(chance), volume: .3f);
        clip.Add(Crack(chance), at: .035f, volume: .4f);
        clip.Add(Crack(chance), at: .06f, volume: .6f);
        clip.Add(Bodies.Bell.Strike(Note.B4, .9f, 3000), at: .06f, volume: .7f);
        clip.Add(Bodies.Bell.Strike(Note.FSharp5, .8f, 3000), at: .06f, volume: .45f);
        clip.Add(Layers.Shards(chance, .2f, 7), at: .07f, volume: .25f);
        return clip.InRoom(.14f);
    }

    static Clip Shatter(Chance chance, float frequency, float seconds, int shards)
    {
        // The extra .25 seconds let late shards ring: Break lasts .47, and its shards start by
        // about .232.
        var clip = new Clip(seconds + .25f);
        clip.Add(Crack(chance), volume: .9f);
        clip.Add(Bodies.Glass.Strike(frequency, .5f, 7000), volume: .4f);
        clip.Add(Layers.Thump(Note.D4, .1f), volume: .2f);
        clip.Add(Layers.Shards(chance, seconds, shards), at: .012f, volume: .5f);
        return clip.InRoom(.08f);
    }

    static Clip Crack(Chance chance) =>
        Tone.Noise(.03f, chance)
            .BandPass(chance.Near(3400, .1f), .8f)
            .LowPass(8000)
            .FadeIn(.001f)
            .Ring(.03f);
}
