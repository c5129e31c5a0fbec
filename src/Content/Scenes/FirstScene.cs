using Ashbrand.Content.Targets;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Scenes;

/// Shows that the game is coming while the publisher's services start.
static class FirstScene
{
    static readonly Colour night = Colour.Of(0x1B1238);
    static readonly Colour ember = Colour.Of(0xFFB347);

    public static void Build()
    {
        TargetTemplates.Prepare();
        var camera = Entity.New("Camera").Add<Camera>(camera => camera.ClearColour = night);
        Engine.World.Camera = camera;
        Entity.New("QuendalCore").Add<QuendalCore>();
        Entity.New("QuendalUI").Add<QuendalUI>();
        Entity.New("Platform").Add<VelmorPlatformManager>();
        Entity.New("CrashReports").Add<CrashReportController>();
        BuildLoader();
    }

    /// Found by its name.
    static void BuildLoader()
    {
        var loader = Entity.New("loader");
        loader.Add<Area>();
        var words = Entity.New("Words", loader);
        words.Add<Area>(area => area.Size = new Vector2(900, 160));
        var text = words.Add<Label>(label =>
        {
            label.Text = "Loading";
            label.Size = 72;
            label.Colour = ember;
        });
        words.Add<LoadingScreenAnimation>(animation => animation.loadingText = text);
    }
}
