namespace Ashbrand.Content.Sounds;

/// <summary>Coins, purchases and celebrations: bells of the game's scale.</summary>
public static class RewardSounds
{
    /// <summary>A coin or a new level: a grace note and the fourth above it.</summary>
    public static Clip Collect(Chance chance)
    {
        var clip = new Clip(.42f);
        clip.Add(Bodies.Coin.Strike(Note.FSharp5, .4f, 5000), volume: .5f);
        clip.Add(Bodies.Coin.Strike(Note.B5, chance.Near(1, .06f), 5000), at: .05f, volume: .8f);
        return clip.InRoom(.08f);
    }

    /// <summary>A gem or an ore: softer and lower than a coin.</summary>
    public static Clip CollectGem(Chance chance)
    {
        var clip = new Clip(.36f);
        clip.Add(Bodies.Marimba.Strike(Note.E5, .5f, 5000), volume: .6f);
        clip.Add(Bodies.Bell.Strike(Note.A5, chance.Near(.6f, .06f), 6000), at: .045f, volume: .7f);
        return clip.InRoom(.08f);
    }

    /// <summary>One wooden note; a row of cuts plays it higher and higher.</summary>
    public static Clip RowNote(Chance chance)
    {
        var clip = new Clip(.4f);
        clip.Add(Bodies.Marimba.Strike(Note.D5, .6f, 4500), volume: .9f);
        return clip.InRoom(.1f);
    }

    /// <summary>Coins over the counter, then a bell.</summary>
    public static Clip Purchase(Chance chance)
    {
        var clip = new Clip(.55f);
        clip.Add(Layers.Knock(chance, 1800, .025f), volume: .5f);
        clip.Add(Bodies.Wood.Strike(Note.A4, .7f, 2200), volume: .4f);
        clip.Add(Bodies.Coin.Strike(Note.FSharp5, .35f, 4000), at: .04f, volume: .45f);
        clip.Add(Bodies.Coin.Strike(Note.A5, .35f, 4000), at: .085f, volume: .5f);
        clip.Add(Bodies.Coin.Strike(Note.D6, 1.1f, 4000), at: .13f, volume: .7f);
        return clip.InRoom(.1f);
    }

    /// <summary>A party popper: a puff, paper in the air and glitter that falls.</summary>
    public static Clip Confetti(Chance chance)
    {
        var clip = new Clip(1.15f);
        var puff = Tone.Noise(.12f, chance)
            .LowPass(new Glide(3800, 700, .08f))
            .FadeIn(.001f)
            .Ring(.12f);
        clip.Add(puff, volume: .8f);
        clip.Add(Layers.Thump(Note.D4, .12f), volume: .6f);
        clip.Add(Layers.Scatter(chance, .75f, 40, () => PaperFlake(chance)), at: .05f, volume: .3f);
        clip.Add(Chord(), at: .05f, volume: .35f);
        clip.Add(Layers.Glitter(chance, .75f, 16), at: .1f, volume: .16f);
        return clip.InRoom(.15f);
    }

    /// <summary>A quick run up the scale.</summary>
    static Clip Chord()
    {
        float[] notes = [Note.D5, Note.FSharp5, Note.A5, Note.D6];
        var clip = new Clip(1);
        for (int index = 0; index < notes.Length; index++)
            clip.Add(Bodies.Bell.Strike(notes[index], 1, 3500), index * .055f);
        return clip;
    }

    static Clip PaperFlake(Chance chance) =>
        Tone.Noise(.025f, chance).BandPass(chance.Between(1800, 4200), 1.5f).Swell(.008f);
}
