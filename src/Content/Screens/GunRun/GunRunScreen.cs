using Ashbrand.Content.GunRun;
using Ashbrand.Content.Interface;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;

namespace Ashbrand.Content.Screens;

/// <summary>What the player sees of the interface on the gun's road.</summary>
public sealed record GunRunInterface(SceneInterface Scene, StartUpgradeManager Boosts);

/// <summary>
/// The display of the gun's run, with the ways to the sword's road, to the forge and to the shop at the left edge.
/// </summary>
public static class GunRunScreen
{
    /// <summary>Above the number on the gun, also on a tall screen.</summary>
    const float HintUp = 390;

    public static GunRunInterface Build()
    {
        var scene = new SceneInterface(Signs.Pause);
        var inRun = Kit.Part(scene.Canvas, "In the run", Spot.All);
        scene.Main.prefixLevelText = "LEVEL ";
        scene.Main.levelNumberText = Kit.Bold(inRun, "LEVEL 1", 54, Spot.Top(74, 400, 70));
        scene.Main.InGameUI = inRun;
        scene.Main.tutorialObj = StartHint.Build(inRun, HintUp);
        scene.Main.shooterShowroomData = GunShowroom.Data;
        AddWays(scene, inRun);
        LevelEndPanels.BuildLoss(scene.Main, "YOU FELL!", "gun", after: GunFall.Seconds);
        RunEndOffers.Give(scene.Main);
        FlyingCoins.Build(scene.Canvas);
        return new GunRunInterface(scene, BoostButtons.Build(scene.Holder, inRun, isGun: true));
    }

    static void AddWays(SceneInterface scene, Entity inRun)
    {
        var ways = Kit.Part(inRun, "Ways", Spot.All);
        scene.Modes.root = ways;
        scene.Modes.previousGameModeButton = Way(ways, "SWORD", "sword", place: 0);
        scene.Modes.openMergeAreaButton = Way(ways, "FORGE", "forge", place: 1);
        scene.Modes.shopButton = Way(ways, "SHOP", "chest", place: 2);
        ShopScreen.OpenBy(scene.Modes.shopButton);
        var home = scene.Modes.previousGameModeButton.Entity.Add<GameModeSceneChanger>(it =>
        {
            it.targetGameMode = GameModesType.Sword;
            it.swordModeType = SwordModeTypes.Sword;
        });
        scene.Modes.previousGameModeButton.Clicked.Wire(home.ChangeScene);
    }

    static Button Way(Entity ways, string caption, string icon, int place) =>
        Kit.SideButton(ways, caption, Icons.Of(icon), ButtonColour.White, RunScreen.Side(place))
            .Clicks();
}
