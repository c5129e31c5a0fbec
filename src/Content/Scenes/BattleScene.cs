using Ashbrand.Content.Battle;
using Ashbrand.Content.Run;
using Ashbrand.Content.Screens;
using Ashbrand.Content.Sounds;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Scenes;

/// <summary>The arena in which the player meets the bosses.</summary>
static class BattleScene
{
    static readonly Vector3 eye = new(-.2f, 3.3f, -9.2f);
    static readonly Vector3 aim = new(0, 1.25f, 0);

    public static void Build()
    {
        Engine.World.Sky = RunThemes.Skies[0];
        var screen = BattleScreen.Build();
        var views = StillView.Build(eye, aim, fieldOfView: 42);
        Entity
            .New("Managers")
            .Add<ManagerConstructor>(constructor =>
            {
                constructor.managerContainer = Catalog.Load<ManagerContainer>("Managers/Battle");
                constructor.atSceneInitializeInitialManagerList =
                [
                    views,
                    SceneSound.Build("MUS_Battle"),
                    .. screen.Managers,
                ];
                constructor.atSceneInitializeSecondaryManagerList = [.. screen.LateManagers];
            });
        Surroundings.Build(Arena.Build(), []);
        Fighter.Build(FighterLook.Hero, new Vector3(-1.12f, 0, -.2f), -58);
        Fighter.Build(FighterLook.Frostjaw, new Vector3(1.12f, 0, .2f), 52);
    }
}
