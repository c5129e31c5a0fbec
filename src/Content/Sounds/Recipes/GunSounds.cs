namespace Ashbrand.Content.Sounds;

/// <summary>
/// The gun run. The gun fires ten times a second: a shot is a soft cork without a tail, over before
/// the next one, and a bullet's hit is lighter still.
/// </summary>
public static class GunSounds
{
    public static Clip Shot(Chance chance)
    {
        var clip = new Clip(.09f);
        clip.Add(
            Layers.Knock(chance, chance.Near(2000, .25f), chance.Near(.03f, .25f)),
            volume: 1.6f
        );
        clip.Add(Layers.Thump(Note.A3, chance.Near(.06f, .2f)), volume: chance.Between(.25f, .5f));
        var fall = new Glide(chance.Near(Note.A5, .2f), Note.A4, chance.Between(.02f, .035f));
        clip.Add(Tone.Sine(.05f, fall).Swell(.004f), volume: chance.Between(.1f, .35f));
        return clip;
    }

    public static Clip BulletOnWood(Chance chance)
    {
        var clip = new Clip(.1f);
        clip.Add(Layers.Knock(chance, 2400, .015f), volume: .6f);
        clip.Add(Bodies.Wood.Strike(Note.A4, chance.Near(.55f, .1f), 2600), volume: .8f);
        return clip;
    }

    /// <summary>A dull peck and two crumbs.</summary>
    public static Clip BulletOnStone(Chance chance)
    {
        var clip = new Clip(.13f);
        clip.Add(Layers.Knock(chance, 1500, .035f), volume: 1.2f);
        clip.Add(Bodies.Wood.Strike(Note.D4, .5f, 1800), volume: .6f);
        clip.Add(Crumb(chance, .02f), at: .035f, volume: .6f);
        clip.Add(Crumb(chance, .02f), at: .065f, volume: .4f);
        return clip;
    }

    public static Clip BulletOnMetal(Chance chance)
    {
        var clip = new Clip(.14f);
        clip.Add(Layers.Knock(chance, 2200, .012f), volume: .4f);
        clip.Add(Bodies.Plate.Strike(Note.D5, chance.Near(.24f, .1f), 2200), volume: .8f);
        return clip;
    }

    /// <summary>A target flies apart: a pop, two wooden notes that rise, and paper.</summary>
    public static Clip TargetBurst(Chance chance)
    {
        var clip = new Clip(.5f);
        var puff = Tone.Noise(.08f, chance)
            .LowPass(new Glide(4000, 700, .05f))
            .FadeIn(.001f)
            .Ring(.08f);
        clip.Add(puff, volume: .8f);
        clip.Add(Layers.Thump(Note.D4, .1f), volume: .5f);
        clip.Add(Bodies.Marimba.Strike(Note.A4, .7f, 3000), at: .01f, volume: .5f);
        clip.Add(
            Bodies.Marimba.Strike(Note.D5, chance.Near(.8f, .08f), 3000),
            at: .055f,
            volume: .6f
        );
        clip.Add(Layers.Scatter(chance, .2f, 14, () => Flake(chance)), at: .03f, volume: .3f);
        return clip;
    }

    /// <summary>
    /// The number of a gate moves. Octaves and fifths only: the game plays it higher with the number. Each bullet
    /// strikes elsewhere, as they come as fast as the gun shoots.
    /// </summary>
    public static Clip GateHit(Chance chance)
    {
        var clip = new Clip(.16f);
        clip.Add(Layers.Knock(chance, 2500, .012f), volume: chance.Between(.2f, 1));
        var bell = Bodies.Bell.Strike(
            Note.D5,
            chance.Near(.26f, .3f),
            hardness: chance.Between(1500, 4500)
        );
        clip.Add(bell, volume: .8f);
        var wood = Bodies.Marimba.Strike(Note.D4, chance.Near(.35f, .3f), 2000);
        clip.Add(wood, volume: chance.Between(.1f, .9f));
        return clip;
    }

    /// <summary>A gate is ready: a latch falls in, then a fifth and its octave light up.</summary>
    public static Clip GateArmed(Chance chance)
    {
        var clip = new Clip(.6f);
        clip.Add(Layers.Knock(chance, 2200, .02f), volume: .8f);
        clip.Add(Bodies.Plate.Strike(Note.D4, .25f, 2500), volume: .4f);
        clip.Add(Bodies.Bell.Strike(Note.D5, .6f, 3000), at: .05f, volume: .5f);
        clip.Add(Bodies.Bell.Strike(Note.A5, .65f, 3000), at: .1f, volume: .55f);
        clip.Add(Bodies.Bell.Strike(Note.D6, .7f, 3000), at: .15f, volume: .5f);
        return clip.InRoom(.1f);
    }

    /// <summary>A red gate has turned: the two dull notes of a loss the other way round, and they ring on.</summary>
    public static Clip GateTurned(Chance chance)
    {
        var clip = new Clip(.8f);
        clip.Add(Layers.Whoosh(chance, .2f, 1800), volume: .5f);
        clip.Add(Bodies.Marimba.Strike(Note.A3, .5f, 2600), volume: .7f);
        clip.Add(Bodies.Marimba.Strike(Note.D4, .7f, 3000), at: .09f, volume: .8f);
        clip.Add(Bodies.Bell.Strike(Note.A5, .6f, 3500), at: .18f, volume: .5f);
        clip.Add(Bodies.Bell.Strike(Note.D6, .8f, 3500), at: .26f, volume: .6f);
        clip.Add(Layers.Glitter(chance, .3f, 8), at: .26f, volume: .2f);
        return clip.InRoom(.1f);
    }

    /// <summary>One link snaps, the others run to the floor.</summary>
    public static Clip ChainBreak(Chance chance)
    {
        var clip = new Clip(.7f);
        clip.Add(Layers.Knock(chance, 2600, .025f), volume: .9f);
        clip.Add(Layers.Thump(Note.D3, .12f), volume: .5f);
        clip.Add(Bodies.Plate.Strike(Note.A4, .5f, 1300), volume: .9f);
        clip.Add(Layers.Scatter(chance, .34f, 11, () => Link(chance)), at: .05f, volume: .45f);
        return clip.InRoom(.06f);
    }

    /// <summary>A whole wall of columns comes down, and its blocks tumble.</summary>
    public static Clip WallBreak(Chance chance)
    {
        var clip = new Clip(1.1f);
        var burst = Tone.Noise(.45f, chance)
            .LowPass(new Glide(2600, 260, .3f))
            .FadeIn(.001f)
            .Ring(.45f);
        clip.Add(burst, volume: 1.1f);
        clip.Add(Layers.Thump(Note.D3, .35f), volume: .8f);
        clip.Add(Bodies.HollowWood.Strike(Note.A3, 1, 2000), volume: .4f);
        clip.Add(Layers.Scatter(chance, .6f, 26, () => Block(chance)), at: .05f, volume: 1.1f);
        clip.Add(Layers.Scatter(chance, .7f, 30, () => Crumb(chance, .03f)), at: .08f, volume: .5f);
        return clip.InRoom(.12f);
    }

    /// <summary>Thrown back by a wall: a padded bump and a spring that gives way.</summary>
    public static Clip KnockBack(Chance chance)
    {
        var clip = new Clip(.45f);
        clip.Add(Layers.Knock(chance, 1600, .05f), volume: 1.1f);
        clip.Add(Layers.Thump(Note.A2, .18f), volume: .5f);
        var spring = Tone.Modulated(.36f, new Glide(Note.A4, Note.D4, .06f), .5f, .9f)
            .LowPass(2200)
            .Shape(time => .7f + .3f * MathF.Cos(MathF.Tau * 17 * time));
        clip.Add(spring.FadeIn(.006f).Ring(.5f).FadeOut(.1f), at: .01f, volume: .9f);
        return clip;
    }

    /// <summary>Down into a gap: a whistle that slides an octave and a half, then a soft landing.</summary>
    public static Clip GapFall(Chance chance)
    {
        const float Landing = .58f;
        var clip = new Clip(.85f);
        clip.Add(Layers.Knock(chance, 1800, .02f), volume: .5f);
        var slide = new Glide(Note.A5, Note.D4, Landing);
        var whistle = Tone.Sine(Landing, slide)
            .Add(Tone.Modulated(Landing, slide, 1, .8f), volume: .4f);
        clip.Add(whistle.FadeIn(.01f).Shape(time => 1 - time), volume: .45f);
        clip.Add(Layers.Whoosh(chance, Landing, 900), volume: .25f);
        clip.Add(Layers.Thump(Note.D3, .2f), at: Landing, volume: .6f);
        clip.Add(Layers.Knock(chance, 900, .08f), at: Landing, volume: .7f);
        return clip;
    }

    /// <summary>On the podium: three short calls, a long one, and the full chord above a drum.</summary>
    public static Clip Podium(Chance chance)
    {
        var clip = new Clip(2);
        (string Note, float At, float Seconds)[] calls =
        [
            ("A4", 0, .12f),
            ("A4", .13f, .12f),
            ("A4", .26f, .12f),
            ("D5", .39f, .3f),
            ("A4", .7f, .14f),
        ];
        foreach (var (note, at, seconds) in calls)
        {
            clip.Add(Horn(Note.Frequency(note), seconds), at, .9f);
            clip.Add(Layers.Knock(chance, 1200, .03f), at, .5f);
        }

        const float Last = .86f;
        clip.Add(Layers.Thump(Note.D3, .3f), Last, .6f);
        foreach (float note in (float[])[Note.D4, Note.A4, Note.D5, Note.FSharp5])
            clip.Add(Horn(note, .8f), Last, .32f);

        clip.Add(Bodies.Bell.Strike(Note.D6, 1, 3500), Last, .4f);
        clip.Add(Layers.Glitter(chance, .6f, 14), Last + .05f, .12f);
        return clip.InRoom(.15f);
    }

    /// <summary>A small tin horn: it opens quickly and closes softly.</summary>
    static Clip Horn(float frequency, float seconds) =>
        Tone.Modulated(seconds, frequency, 1, 1.3f)
            .Add(Tone.Modulated(seconds, frequency * 1.004f, 1, 1), volume: .6f)
            .LowPass(new Glide(900, 2400, .04f))
            .FadeIn(.008f)
            .Ring(seconds * 3)
            .FadeOut(seconds * .5f);

    static Clip Link(Chance chance)
    {
        float frequency = chance.Pick([Note.D5, Note.E5, Note.A5, Note.B5]);
        return Bodies.Plate.Strike(frequency, chance.Between(.15f, .3f), 1500);
    }

    static Clip Block(Chance chance)
    {
        float frequency = chance.Pick([Note.A3, Note.B3, Note.D4, Note.E4]);
        return Bodies.Wood.Strike(frequency, chance.Between(.5f, .9f), 1500);
    }

    static Clip Crumb(Chance chance, float seconds) =>
        Tone.Noise(seconds, chance)
            .BandPass(chance.Between(500, 1600), 2)
            .FadeIn(.001f)
            .Ring(seconds);

    static Clip Flake(Chance chance) =>
        Tone.Noise(.02f, chance).BandPass(chance.Between(1200, 3000), 1.5f).Swell(.006f);
}
