/*
 * Builds the scene of the sword run and supplies the level that LevelManager is given. Build first
 * prepares the content, then sets camera and sky, and makes the interface and the views before the
 * managers that take both. The player rig, the road and the surroundings follow, each using what
 * the step before has made. Level can be read on its own, without Build, because it registers its
 * template when first asked.
 */
using Ashbrand.Content.Run;
using Ashbrand.Content.Screens;
using Ashbrand.Content.Sounds;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Scenes;

/// <summary>The road that the sword runs along.</summary>
static class RunScene
{
    const string LevelPath = "Levels/Run";

    /// <summary>One level serves for all: the road is streamed sector by sector.</summary>
    public static LevelRoot Level
    {
        get
        {
            // The check keeps a second read from registering the template again.
            if (!Catalog.Has(LevelPath))
                Catalog.Template(LevelPath, BuildLevel);
            return Catalog.Load<Entity>(LevelPath)!.Get<LevelRoot>()!;
        }
    }

    /// <summary>
    /// Level is the one component added here, so it has to be what Get&lt;LevelRoot&gt; finds
    /// above.
    /// </summary>
    static Entity BuildLevel()
    {
        var level = Entity.New("Run");
        level.Add<Level>();
        return level;
    }

    public static void Build()
    {
        RunContent.Prepare();
        RunContent.PrepareSword();
        Engine.World.Camera = RunCamera.Build();
        Engine.World.Sky = RunThemes.Skies[0];
        var screen = RunScreen.Build();
        var views = RunViews.Build();
        AddManagers(screen, views);
        // The rig needs the CameraRig that sits on the views, so the views must exist by now.
        var runner = PlayerRig.Build(views.Get<CameraRig>()!);
        var road = RunRoad.Build();
        // Comes last of these because it takes both the runner's entity and the list of road
        // pieces.
        Surroundings.Build(runner.Entity, road.roadList);
        Entity.New("Pool").Add<PoolParent>();
        Entity.New("Reports").Add<PublisherEventHandler>();
    }

    /// <summary>
    /// Screen and views are passed in already built; this only sorts their managers into the
    /// initial and the secondary list, next to the "Managers/Run" container.
    /// </summary>
    static void AddManagers(RunInterface screen, StateDrivenCameraManager views) =>
        Entity
            .New("Managers")
            .Add<ManagerConstructor>(constructor =>
            {
                constructor.managerContainer = Catalog.Load<ManagerContainer>("Managers/Run");
                constructor.atSceneInitializeInitialManagerList =
                [
                    ForgeLevels.Build(screen.Forge),
                    views,
                    SceneSound.Build("MUS_Run"),
                    .. screen.Scene.Managers,
                ];
                constructor.atSceneInitializeSecondaryManagerList =
                [
                    screen.Store,
                    screen.Quests,
                    screen.Boosts,
                    .. screen.Scene.LateManagers,
                ];
            });
}
