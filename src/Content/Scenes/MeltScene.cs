/*
 * Builds the forge scene: cameras, light and interface first, then the board, which needs the eye
 * of the one and the canvas of the other. A single ManagerConstructor then receives the shared
 * "Managers/Melt" container and two lists of managers that exist only in this scene. The container
 * must be in the catalog by then, which ManagerLists.Register sees to.
 */
using Ashbrand.Content.Forge;
using Ashbrand.Content.GunRun;
using Ashbrand.Content.Screens;
using Ashbrand.Content.Sounds;
using Ashbrand.Game;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Scenes;

/// <summary>The forge between two runs.</summary>
static class MeltScene
{
    public static void Build()
    {
        var cameras = new ForgeCameras();
        Entity.New("Light").Add<HallLight>();
        var ui = ForgeScreen.Build();
        var board = new ForgeBoard(cameras.BoardEye, ui.Scene.Canvas);
        Entity.New("Reports").Add<PublisherEventHandler>();
        Entity.New("Gun run").Add<ReadiesGunRun>();
        Entity
            .New("Managers")
            .Add<ManagerConstructor>(constructor =>
            {
                constructor.managerContainer = Catalog.Load<ManagerContainer>("Managers/Melt");
                // The dragging tells the interface where it is.
                constructor.atSceneInitializeInitialManagerList =
                [
                    cameras.Manager,
                    board.Dragging,
                    SceneSound.Build("MUS_Forge"),
                    .. ui.Scene.Managers,
                ];
                // These go in the secondary list, apart from the cameras, dragging and sound
                // above; the late managers of the interface close it.
                constructor.atSceneInitializeSecondaryManagerList =
                [
                    ForgeLevels.Build(ui.Forge),
                    ui.Weapons,
                    ui.Tutorial,
                    QuestScreen.Build(ui.Scene.Holder, null),
                    .. ui.Scene.LateManagers,
                ];
            });
    }
}
