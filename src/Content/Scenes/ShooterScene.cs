using Ashbrand.Content.GunRun;
using Ashbrand.Content.Run;
using Ashbrand.Content.Screens;
using Ashbrand.Content.Sounds;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Scenes;

/// <summary>The road that the gun rolls down.</summary>
static class ShooterScene
{
    static readonly Vector3 eye = new(0, 8.3f, -8.2f);
    static readonly Vector3 aim = new(0, .9f, 6.6f);

    public static void Build()
    {
        Engine.World.Sky = RunThemes.Skies[0];
        var screen = GunRunScreen.Build();
        var views = StillView.Build(eye, aim, fieldOfView: 46);
        Entity
            .New("Managers")
            .Add<ManagerConstructor>(constructor =>
            {
                constructor.managerContainer = Catalog.Load<ManagerContainer>("Managers/Shooter");
                constructor.atSceneInitializeInitialManagerList =
                [
                    views,
                    SceneSound.Build("MUS_Run"),
                    .. screen.Scene.Managers,
                ];
                constructor.atSceneInitializeSecondaryManagerList =
                [
                    ForgeLevels.Build(screen.Forge),
                    .. screen.Scene.LateManagers,
                ];
            });
        var unit = GunUnit.Build(new Vector3(-1.1f, 0, -.35f));
        Surroundings.Build(unit, GunRoad.Build());
        Entity.New("Pool").Add<PoolParent>();
        Entity.New("Reports").Add<PublisherEventHandler>();
    }
}
