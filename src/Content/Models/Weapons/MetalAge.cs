namespace Ashbrand.Content.Models;

/// <summary>Six levels share a metal. Within an age things grow; a new age brings a new form.</summary>
public readonly record struct MetalAge(
    int BodyLow,
    int BodyHigh,
    int Edge,
    int Core,
    int Trim,
    int Grip
)
{
    public const int Levels = 6;
    public const int Highest = 36;

    /// <summary>
    /// How each age begins and how it ends. From level to level the metal gets brighter and its trim
    /// nobler: what was just forged never looks poorer than what it replaces.
    /// </summary>
    static readonly (MetalAge First, MetalAge Last)[] ages =
    [
        (
            new(0x8A3E1C, 0xC87A3C, 0xECD2B0, 0xE8A04A, 0xA8784A, 0x6E4A3E),
            new(0xCC3E08, 0xFFAC2E, 0xFFF0C8, 0xFFE84A, 0xF2B544, 0xA23E20)
        ),
        (
            new(0x0A8E54, 0x38E890, 0xE4FFEE, 0xD2FF5A, 0xD6E0F8, 0x147060),
            new(0x10AE2E, 0xB4FF3E, 0xF6FFE4, 0xFFFF8A, 0xF2F8FF, 0x12A044)
        ),
        (
            new(0x2C2CEC, 0x4E96FF, 0xE8F2FF, 0x3DDCFF, 0xFFC233, 0x4040D4),
            new(0x0A6CFF, 0x5CF6FF, 0xF6FDFF, 0xD0FFFF, 0xFFD24A, 0x1480F0)
        ),
        (
            new(0x5210B8, 0xAC44FA, 0xF0D8FF, 0xFF5CF0, 0xFFC233, 0x6A2AB8),
            new(0x9A10F0, 0xFF5AD8, 0xFFECFF, 0xFFC8FA, 0xFFD24A, 0xB42AD8)
        ),
        (
            new(0xA00838, 0xFA3438, 0xFFC46A, 0xFFD83D, 0xFFB52E, 0x8A1A3A),
            new(0xE4141E, 0xFF8A24, 0xFFE08A, 0xFFFAA8, 0xFFCB3A, 0xC81E2E)
        ),
        (
            new(0x6A8CFF, 0xEEF5FF, 0xFFC52E, 0x2EE6FF, 0xFFC233, 0xE83D9A),
            new(0x8AC4FF, 0xFFFFFF, 0xFFDA4A, 0x9AFCFF, 0xFFD24A, 0xFF4AA8)
        ),
    ];

    /// <summary>Of a part that no ore went into.</summary>
    static readonly MetalAge rawIron = new(
        0x64504B,
        0x91786E,
        0xAB9690,
        0xA88E81,
        0x7A6760,
        0x504341
    );

    /// <summary>For what belongs to a weapon of this age.</summary>
    public int Accent => Tint.Mix(BodyLow, BodyHigh, .6f);

    public static int IndexOf(int level) => (Math.Clamp(level, 1, Highest) - 1) / Levels;

    /// <summary>0 at the first level of an age, 1 at its last.</summary>
    public static float GrowthOf(int level) =>
        (Math.Clamp(level, 1, Highest) - 1) % Levels / (Levels - 1f);

    public static MetalAge Of(int level)
    {
        if (level == 0)
            return rawIron;
        var (first, last) = ages[IndexOf(level)];
        float share = GrowthOf(level);
        return new(
            Tint.Mix(first.BodyLow, last.BodyLow, share),
            Tint.Mix(first.BodyHigh, last.BodyHigh, share),
            Tint.Mix(first.Edge, last.Edge, share),
            Tint.Mix(first.Core, last.Core, share),
            Tint.Mix(first.Trim, last.Trim, share),
            Tint.Mix(first.Grip, last.Grip, share)
        );
    }
}
