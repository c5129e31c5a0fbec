/*
 * Builds the scene of the gun run. GunPreparation.Begin comes first, then sky, interface, camera
 * and views, because the managers take the views and the parts of the interface. The surroundings,
 * the pool and the event reports stand beside them as entities of their own.
 */
using Ashbrand.Content.GunRun;
using Ashbrand.Content.Run;
using Ashbrand.Content.Screens;
using Ashbrand.Content.Sounds;
using Ashbrand.Game;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Scenes;

/// <summary>The road that the gun rolls down.</summary>
static class ShooterScene
{
    public static void Build()
    {
        GunPreparation.Begin();
        Engine.World.Sky = RunThemes.Skies[0];
        var screen = GunRunScreen.Build();
        Engine.World.Camera = RunCamera.Build();
        var views = GunViews.Build();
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
                    // No bar: the gun teaches the forge nothing.
                    ForgeLevels.Build(null),
                    QuestScreen.Build(screen.Scene.Holder, null),
                    screen.Boosts,
                    .. screen.Scene.LateManagers,
                ];
            });
        // There is no runner to pass here, as in RunScene: an entity with KeepsPace takes its
        // place, and the list of road pieces is empty.
        Surroundings.Build(Entity.New("Beside the unit").Add<KeepsPace>().Entity, []);
        Entity.New("Pool").Add<PoolParent>();
        Entity.New("Reports").Add<PublisherEventHandler>();
        // When the scene goes and removes this entity, EndsTrial ends the pretended files that
        // Trial may have begun for lent ores.
        Entity.New("Trial").Add<EndsTrial>();
    }
}
