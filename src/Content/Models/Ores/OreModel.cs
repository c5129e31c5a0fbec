using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// An ore: a stone that belongs to its level alone, in a setting that grows richer every eight
/// levels.
/// </summary>
public static class OreModel
{
    public const int HighestLevel = 31;
    public const int Super = 9999;

    /// <summary>A stone goes from one colour at its foot to another at its tip.</summary>
    public readonly record struct Hue(int Low, int High);

    readonly record struct Kind(Hue Hue, Action<MeshBuilder> Stone);

    static readonly Hue orange = new(0xF04A00, 0xFFB52E);
    static readonly Hue green = new(0x0A9638, 0x7CFF5C);
    static readonly Hue cyan = new(0x0A95DC, 0x62FFF2);
    static readonly Hue blue = new(0x1430E4, 0x5CB8FF);
    static readonly Hue violet = new(0x5210CC, 0xBC62FF);
    static readonly Hue pink = new(0xD80A80, 0xFF6AC8);
    static readonly Hue red = new(0xD4102A, 0xFF7240);
    static readonly Hue gold = new(0xFF9000, 0xFFE63D);
    static readonly Hue rainbow = new(0xFF269A, 0x44D6FF);

    /// <summary>Neighbours never share a colour, nor an outline.</summary>
    static readonly Kind[] kinds =
    [
        new(orange, RoughStones.Nuggets),
        new(green, RoughStones.TwinCrystals),
        new(cyan, RoughStones.ThreeCrystals),
        new(blue, RoughStones.CrystalCrown),
        new(violet, RoughStones.Spindle),
        new(pink, RoughStones.Heart),
        new(red, RoughStones.Lotus),
        new(gold, RoughStones.Star),
        new(cyan, ClawedStones.Drop),
        new(red, ClawedStones.Flame),
        new(green, ClawedStones.Clover),
        new(violet, ClawedStones.Moon),
        new(orange, ClawedStones.Sun),
        new(blue, ClawedStones.Snowflake),
        new(pink, ClawedStones.Butterfly),
        new(gold, ClawedStones.Bolt),
        new(cyan, WingedStones.Shell),
        new(red, WingedStones.DragonEgg),
        new(green, WingedStones.StepCut),
        new(violet, WingedStones.CrystalBall),
        new(orange, WingedStones.Hourglass),
        new(blue, WingedStones.Diamond),
        new(pink, WingedStones.Blossom),
        new(gold, WingedStones.Crown),
        new(cyan, FloatingStones.Planet),
        new(red, FloatingStones.Comet),
        new(green, FloatingStones.Atom),
        new(violet, FloatingStones.Galaxy),
        new(orange, FloatingStones.Phoenix),
        new(blue, FloatingStones.Tesseract),
        new(rainbow, FloatingStones.Nova),
    ];

    static readonly Kind superKind = new(rainbow, FloatingStones.SuperStar);

    /// <summary>Levels above the highest go round the last twenty-four.</summary>
    public static int Shown(int level) => level <= HighestLevel ? level : level % 24 + 8;

    static Kind Of(int level) => level == Super ? superKind : kinds[Shown(level) - 1];

    public static int Colour(int level) => Tint.Mix(Of(level).Hue.Low, Of(level).Hue.High, .45f);

    /// <summary>The board is seen from above, so flat stones lean back and face the viewer.</summary>
    public static Matrix4x4 Facing(float height, float size = 1) =>
        Placing.At(0, height, 0, -.75f, scale: size);

    /// <summary>A stone is made in white; the level gives it its colours.</summary>
    public static MeshBuilder Make(int level)
    {
        var mesh = new MeshBuilder();
        var kind = Of(level);
        SettingOf(level == Super ? HighestLevel : Shown(level))(mesh);
        mesh.Rising(kind.Hue.Low, kind.Hue.High, stone => kind.Stone(stone.Gem(0xFFFFFF)));
        return mesh.Creased(kind.Stone == RoughStones.Heart ? 40 : 20);
    }

    /// <summary>It first goes soft, then runs out: the two blend shapes.</summary>
    public static Mesh ToMesh(int level)
    {
        var ore = Make(level);
        return ore.ToMesh(
            level == Super ? "super ore" : $"ore {level}",
            blends: [("soft", Melt.Soft(ore)), ("molten", Melt.Puddle(ore))]
        );
    }

    static Action<MeshBuilder> SettingOf(int level) =>
        level switch
        {
            <= 4 => OreSettings.Rock,
            <= 8 => OreSettings.Ring,
            <= 16 => OreSettings.Claws,
            <= 24 => OreSettings.Wings,
            _ => OreSettings.Lotus,
        };
}
