namespace Ashbrand.Content.Models;

/// <summary>Light and air of the rooms inside the forge.</summary>
public static class Hall
{
    static readonly Vector4 noFog = new(900, 1000, -900, -1000);

    /// <summary>Violet dusk, a warm light from the upper left.</summary>
    public static Sky Dusk() =>
        new()
        {
            Horizon = new(.30f, .20f, .52f),
            Top = new(.20f, .12f, .42f),
            Below = new(.16f, .09f, .34f),
            Shade = new(.36f, .30f, .56f),
            Sunlight = new(.74f, .64f, .60f),
            MirrorHorizon = new(1.05f, .86f, .80f),
            MirrorTop = new(.55f, .42f, .85f),
            Fog = noFog,
        };

    /// <summary>The light while a sword is cast: darker, and the metal mirrors the fire.</summary>
    public static Sky Melt() =>
        new()
        {
            Horizon = new(.26f, .15f, .44f),
            Top = new(.20f, .12f, .42f),
            Below = new(.16f, .09f, .34f),
            Shade = new(.34f, .26f, .52f),
            Sunlight = new(.80f, .62f, .52f),
            MirrorHorizon = new(1.25f, .80f, .62f),
            MirrorTop = new(.55f, .42f, .85f),
            SunDirection = new(-.35f, 1, -.55f),
            Fog = new(16, 34, -900, -1000),
        };
}
