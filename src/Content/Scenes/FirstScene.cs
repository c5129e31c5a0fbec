/*
 * Builds the scene that the game starts with: a plain dark camera, the entities of the services,
 * and a loading screen above them. GettingReady sits among these and prepares the run's content
 * while the loader is shown.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Scenes;

/// <summary>Shows that the game is coming while the publisher's services start.</summary>
static class FirstScene
{
    static readonly Colour night = Colour.Of(0x1B1238);
    static readonly Colour ember = Colour.Of(0xFFB347);

    public static void Build()
    {
        var camera = Entity.New("Camera").Add<Camera>(camera => camera.ClearColour = night);
        Engine.World.Camera = camera;
        Entity.New("QuendalCore").Add<QuendalCore>();
        Entity.New("QuendalUI").Add<QuendalUI>();
        Entity.New("Platform").Add<VelmorPlatformManager>();
        Entity.New("CrashReports").Add<CrashReportController>();
        // Its steps begin in its first frame and let two pictures pass before any heavy work, so
        // the loader built next can be seen first.
        Entity.New("Workshop").Add<GettingReady>();
        BuildLoader();
    }

    /// <summary>The game's sign while everything gets ready. The loader is found by its name.</summary>
    static void BuildLoader()
    {
        var loader = Kit.Screen("loader");
        Kit.Light(loader, Festive.Beams(ember.Fade(.25f)), Spot.Middle(0, 120, 1500, 1500));
        Kit.Light(loader, Festive.Twinkles(24, ember), Spot.All);
        Kit.Icon(loader, "sword", Spot.Middle(0, 180, 620, 620));
        Kit.Bold(loader, "ASHBRAND", 150, Spot.Middle(0, -260, 1000, 180), night);
        var text = Kit.Bold(loader, "Loading", 52, Spot.Bottom(240, 600, 80), night);
        // The animation sits on the label's own entity and is handed that label to work on.
        text.Entity.Add<LoadingScreenAnimation>(animation => animation.loadingText = text);
    }
}
