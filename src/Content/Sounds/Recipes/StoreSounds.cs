namespace Ashbrand.Content.Sounds;

/// <summary>The store, gifts and advertisements. Small things click, large ones sing.</summary>
public static class StoreSounds
{
    /// <summary>Something dear is bought: the drawer opens, coins fall in, two bells agree.</summary>
    public static Clip Purchase(Chance chance)
    {
        var clip = new Clip(1);
        clip.Add(Layers.Knock(chance, 2000, .03f), volume: .8f);
        clip.Add(Bodies.HollowWood.Strike(Note.D4, .7f, 2200), volume: .6f);
        clip.Add(Layers.Scatter(chance, .14f, 6, () => Coin(chance)), at: .04f, volume: .3f);
        clip.Add(Bodies.Bell.Strike(Note.A5, 1, 3000), at: .16f, volume: .55f);
        clip.Add(Bodies.Bell.Strike(Note.D6, 1.1f, 3000), at: .25f, volume: .6f);
        return clip.InRoom(.12f);
    }

    /// <summary>A look is put on: cloth, a button that snaps, a twinkle.</summary>
    public static Clip LookOn(Chance chance)
    {
        const float Snap = .17f;
        var clip = new Clip(.6f);
        clip.Add(Layers.Knock(chance, 1500, .04f), volume: 1.6f);
        clip.Add(Layers.Thump(Note.D4, .07f), volume: .35f);
        clip.Add(Cloth(chance, .16f), volume: .55f);
        clip.Add(Cloth(chance, .12f), at: .09f, volume: .4f);
        clip.Add(Layers.Knock(chance, 2600, .015f), Snap, .7f);
        clip.Add(Bodies.Marimba.Strike(Note.D5, .8f, 3000), Snap, .6f);
        clip.Add(Bodies.Bell.Strike(Note.A5, .5f, 3000), at: .22f, volume: .4f);
        clip.Add(Layers.Glitter(chance, .15f, 5), at: .24f, volume: .12f);
        return clip;
    }

    /// <summary>One beat of the time that an advertisement has left.</summary>
    public static Clip CardBeat(Chance chance)
    {
        var clip = new Clip(.16f);
        clip.Add(Layers.Knock(chance, 3000, .015f), volume: .8f);
        clip.Add(Bodies.Marimba.Strike(Note.A4, .45f, 5000), volume: .8f);
        return clip;
    }

    /// <summary>A handful of coins lands on the counter, and the last one counts.</summary>
    public static Clip CoinsToCounter(Chance chance)
    {
        const float Step = .065f;
        float[] round = [Note.D5, Note.E5, Note.FSharp5, Note.A5];
        float[] notes = [.. round, .. round, Note.B5];
        var clip = new Clip(1);
        for (int index = 0; index < notes.Length; index++)
        {
            float volume = .4f + .02f * index;
            clip.Add(Layers.Knock(chance, 2400, .01f), index * Step, .25f);
            clip.Add(Bodies.Coin.Strike(notes[index], .3f, 3000), index * Step, volume);
        }
        clip.Add(Bodies.Coin.Strike(Note.D6, .9f, 3000), notes.Length * Step, .75f);
        return clip.InRoom(.08f);
    }

    /// <summary>The lid pops, paper rustles, and something shines inside.</summary>
    public static Clip GiftOpen(Chance chance)
    {
        float[] notes = [Note.A4, Note.D5, Note.A5, Note.D6];
        var clip = new Clip(1.1f);
        clip.Add(Layers.Knock(chance, 2200, .03f), volume: .7f);
        clip.Add(Layers.Bubble(Note.D4, .1f, 2), volume: .7f);
        clip.Add(
            Layers.Scatter(chance, .3f, 18, () => Cloth(chance, .035f)),
            at: .04f,
            volume: .4f
        );
        for (int index = 0; index < notes.Length; index++)
            clip.Add(Bodies.Bell.Strike(notes[index], .9f, 3000), .16f + index * .06f, .45f);
        clip.Add(Layers.Glitter(chance, .5f, 14), at: .3f, volume: .13f);
        return clip.InRoom(.14f);
    }

    /// <summary>More power: a tone that runs up an octave and lights a fifth.</summary>
    public static Clip BoostTaken(Chance chance)
    {
        var clip = new Clip(.6f);
        clip.Add(Layers.Knock(chance, 2400, .02f), volume: .6f);
        var run = new Glide(Note.D4, Note.D5, .16f);
        var rise = Tone.Modulated(.26f, run, 1, .9f).LowPass(2400).FadeIn(.004f).FadeOut(.12f);
        clip.Add(rise, volume: .45f);
        clip.Add(Layers.Whoosh(chance, .3f, 1600), volume: .3f);
        clip.Add(Bodies.Bell.Strike(Note.A5, .6f, 3000), at: .15f, volume: .6f);
        return clip.InRoom(.08f);
    }

    static Clip Cloth(Chance chance, float seconds) =>
        Tone.Noise(seconds, chance)
            .BandPass(chance.Between(800, 1600), 1.2f)
            .LowPass(2600)
            .Swell(seconds * .1f);

    static Clip Coin(Chance chance) =>
        Bodies.Coin.Strike(chance.Pick([Note.FSharp5, Note.A5, Note.B5]), .3f, 3000);
}
