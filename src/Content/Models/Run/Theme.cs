/*
 * Bundles the colours and light of a road into one immutable record and offers five ready-made
 * sets as shared static instances. `ToSky` carries the sky, sun, mirror and star values over into
 * a `Sky`; title, scenery, cloud, road and kerb values are not in that result, so whoever draws
 * those reads them from the theme itself. The required members make the compiler reject a set that
 * leaves one out, while `KerbGlow` and `Stars` fall back to 0.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// A kind of scenery does not identify a theme: `Sunset` and `Boss` both use `Mesa`.
/// </summary>
public enum SceneryKind
{
    Meadow,
    Mesa,
    Snow,
    Crystal,
}

/// <summary>Sky, light, road and scenery colours that belong together.</summary>
public sealed record Theme
{
    public required string Title { get; init; }
    public required SceneryKind Scenery { get; init; }

    /// <summary>
    /// These are packed hex colours that `ToSky` has to pass through `Colour.Of`, unlike the light
    /// vectors further down, which `Sky` takes as they are.
    /// </summary>
    public required int SkyTop { get; init; }
    public required int SkyHorizon { get; init; }
    public required int SkyBelow { get; init; }
    public required int Cloud { get; init; }

    public required Vector3 Shade { get; init; }
    public required Vector3 Sunlight { get; init; }
    /// <summary>
    /// Not of unit length in the sets below: (.45, 1, .35) in `Daylight` is about 1.15 long.
    /// `ToSky` turns it with `InGame`, so it must be given here in the models' axes, not the
    /// game's.
    /// </summary>
    public required Vector3 SunDirection { get; init; }
    /// <summary>
    /// The mirror colours may go above 1, as the red of 1.1 in `Sunset` does, so they don't fit
    /// into a packed colour.
    /// </summary>
    public required Vector3 MirrorTop { get; init; }
    public required Vector3 MirrorHorizon { get; init; }

    /// <summary>
    /// In each set `RoadDark` is a slightly deeper shade of `RoadLight`; a larger gap would make
    /// the two stand out more from each other.
    /// </summary>
    public required int RoadLight { get; init; }
    public required int RoadDark { get; init; }
    public required int Kerb { get; init; }
    public required int KerbStone { get; init; }
    public required int Underside { get; init; }

    /// <summary>Share of the kerb that shines by itself; only night roads use it.</summary>
    public float KerbGlow { get; init; }

    /// <summary>
    /// Optional, so a theme that says nothing has 0 stars.
    /// </summary>
    public int Stars { get; init; }

    /// <summary>
    /// What the engine needs of it. The sun goes over to the game's world as all models do.
    /// </summary>
    public Sky ToSky() =>
        new()
        {
            Top = Colour.Of(SkyTop),
            Horizon = Colour.Of(SkyHorizon),
            Below = Colour.Of(SkyBelow),
            SunDirection = SunDirection.InGame(),
            Sunlight = Sunlight,
            Shade = Shade,
            MirrorTop = MirrorTop,
            MirrorHorizon = MirrorHorizon,
            Stars = Stars,
        };

    /// <summary>
    /// All users share this one instance. Its members are init-only, so a variant is made with a
    /// `with` expression, which copies it.
    /// </summary>
    public static readonly Theme Daylight = new()
    {
        Title = "CLOUD MEADOW",
        Scenery = SceneryKind.Meadow,
        SkyTop = 0x146BF5,
        SkyHorizon = 0xA8E0FF,
        SkyBelow = 0x80A8FA,
        Cloud = 0xFFFFFF,
        Shade = new(.34f, .38f, .58f),
        Sunlight = new(.80f, .73f, .62f),
        SunDirection = new(.45f, 1f, .35f),
        MirrorTop = new(.10f, .45f, .95f),
        MirrorHorizon = new(.70f, .92f, 1.05f),
        RoadLight = 0xC9C6FA,
        RoadDark = 0xB7B2F4,
        Kerb = 0x7A4DFF,
        KerbStone = 0xFFFFFF,
        Underside = 0x6A45E6,
    };

    public static readonly Theme Sunset = new()
    {
        Title = "EMBER CANYON",
        Scenery = SceneryKind.Mesa,
        SkyTop = 0x5B3FC4,
        SkyHorizon = 0xFFC48A,
        SkyBelow = 0xE87A9A,
        Cloud = 0xFFD9D0,
        Shade = new(.46f, .33f, .52f),
        Sunlight = new(.92f, .66f, .44f),
        SunDirection = new(.75f, .8f, -.1f),
        MirrorTop = new(.38f, .25f, .72f),
        MirrorHorizon = new(1.1f, .78f, .55f),
        RoadLight = 0xFFCFA6,
        RoadDark = 0xFABB8E,
        Kerb = 0xFF6A3D,
        KerbStone = 0xFFF4E2,
        Underside = 0xC2452F,
    };

    public static readonly Theme Frost = new()
    {
        Title = "MINT GLACIER",
        Scenery = SceneryKind.Snow,
        SkyTop = 0x1FA8C9,
        SkyHorizon = 0xDDFBF3,
        SkyBelow = 0x8FDDE6,
        Cloud = 0xFFFFFF,
        Shade = new(.36f, .46f, .56f),
        Sunlight = new(.74f, .74f, .68f),
        SunDirection = new(-.5f, 1f, .4f),
        MirrorTop = new(.12f, .62f, .78f),
        MirrorHorizon = new(.86f, 1.06f, 1.02f),
        RoadLight = 0xB5EFD9,
        RoadDark = 0x9DE4CB,
        Kerb = 0x12A89A,
        KerbStone = 0xFFFFFF,
        Underside = 0x128C93,
    };

    /// <summary>
    /// The only set that gives `KerbGlow` and `Stars` a value; the others keep 0 for both.
    /// </summary>
    public static readonly Theme Midnight = new()
    {
        Title = "STAR HARBOUR",
        Scenery = SceneryKind.Crystal,
        SkyTop = 0x150B45,
        SkyHorizon = 0x7A3BC8,
        SkyBelow = 0x2B1670,
        Cloud = 0x8A63E8,
        Shade = new(.36f, .29f, .62f),
        Sunlight = new(.64f, .60f, .82f),
        SunDirection = new(-.35f, 1f, .3f),
        MirrorTop = new(.12f, .06f, .45f),
        MirrorHorizon = new(.72f, .42f, 1.1f),
        RoadLight = 0x4B3A9E,
        RoadDark = 0x413190,
        Kerb = 0x2FF0FF,
        KerbStone = 0xFF5FD2,
        Underside = 0x2A1A6E,
        KerbGlow = .75f,
        Stars = 170,
    };

    /// <summary>Roads that end in a boss.</summary>
    public static readonly Theme Boss = new()
    {
        Title = "BOSS ROAD",
        Scenery = SceneryKind.Mesa,
        SkyTop = 0x4A2A9E,
        SkyHorizon = 0xFF9A7A,
        SkyBelow = 0xC8508A,
        Cloud = 0xFFC4C0,
        Shade = new(.44f, .34f, .56f),
        Sunlight = new(.88f, .66f, .52f),
        SunDirection = new(-.45f, 1f, .55f),
        MirrorTop = new(.34f, .22f, .72f),
        MirrorHorizon = new(1.1f, .72f, .58f),
        RoadLight = 0xC7A0D8,
        RoadDark = 0xB88ECD,
        Kerb = 0xF0405A,
        KerbStone = 0xFFE3C0,
        Underside = 0x7A2E78,
    };
}
