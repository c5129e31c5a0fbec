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

    static readonly MetalAge[] ages =
    [
        new(0x8A3E1C, 0xE08A3A, 0xFFE2B4, 0xFFB03D, 0xC98A4A, 0x7A4A3A),
        new(0x0A7A46, 0x2FDC7A, 0xDCFFE8, 0xD2FF4A, 0xD2DEF6, 0x14705A),
        new(0x2430D8, 0x4AA0FF, 0xE6F2FF, 0x3DEBFF, 0xFFC233, 0x3A45C8),
        new(0x5210B8, 0xB84AFF, 0xF0D8FF, 0xFF5CF0, 0xFFC233, 0x6A2AB8),
        new(0x9A0834, 0xFF3A34, 0xFFC46A, 0xFFE23D, 0xFFB52E, 0x8A1A3A),
        new(0x6A8CFF, 0xF6FBFF, 0xFFC52E, 0x2EE6FF, 0xFFC233, 0xE83D9A),
    ];

    /// <summary>For what belongs to a weapon of this age.</summary>
    public int Accent => Tint.Mix(BodyLow, BodyHigh, .6f);

    public static int IndexOf(int level) => (Math.Clamp(level, 1, Highest) - 1) / Levels;

    /// <summary>0 at the first level of an age, 1 at its last.</summary>
    public static float GrowthOf(int level) =>
        (Math.Clamp(level, 1, Highest) - 1) % Levels / (Levels - 1f);

    public static MetalAge Of(int level)
    {
        var age = ages[IndexOf(level)];
        return IsDark(level) ? age.Darker : age;
    }

    /// <summary>Every second level, so that neighbours are told apart at a glance.</summary>
    static bool IsDark(int level) => (Math.Clamp(level, 1, Highest) - 1) % Levels % 2 == 1;

    /// <summary>A deep body around a core that glows brighter.</summary>
    MetalAge Darker =>
        this with
        {
            BodyLow = Tint.Deeper(BodyLow, .28f),
            BodyHigh = Tint.Deeper(BodyHigh, .28f),
            Core = Tint.Lighter(Core, .6f),
        };
}
