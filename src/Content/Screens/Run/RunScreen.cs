using Ashbrand.Content.Battle;
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Game;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Screens;

/// <summary>What the player sees of the interface on the road.</summary>
public sealed record RunInterface(
    SceneInterface Scene,
    SwordStatsUIController Panel,
    ForgeSlider Forge,
    CoinSpawner Coins,
    StoreUIManager Store,
    StartUpgradeManager Boosts,
    DailyQuestManager Quests
);

/// <summary>
/// The run's display: level and forge above, the sword's durability below, the ways to other places at
/// the left edge until the run begins, and the panels that end a level.
/// </summary>
public static class RunScreen
{
    /// <summary>Side buttons stand below each other.</summary>
    const float FirstSide = 318;
    const float SideStep = 250;

    const float SideSize = 168;

    public static RunInterface Build()
    {
        var scene = new SceneInterface(Signs.Pause);
        var inRun = Kit.Part(scene.Canvas, "In the run", Spot.All);
        var level = Kit.Bold(inRun, "LEVEL <lv>", 54, Spot.Top(74, 400, 70));
        var panel = SwordPanel.Build(scene.Holder, inRun);
        panel.sectorLevelTextField = level;
        panel.sectorLevelTextFieldRoot = level.Entity;
        panel.pauseRoot = scene.Modes.pauseRoot;
        scene.Main.prefixLevelText = "LEVEL ";
        scene.Main.levelNumberText = level;
        scene.Main.InGameUI = inRun;
        scene.Main.tutorialObj = StartHint.Build(inRun);
        AddWays(scene, inRun);
        LevelEndPanels.Build(scene.Main);
        RunEndOffers.Give(scene.Main);
        var looks = Kit.SideButton(
            inRun,
            "LOOKS",
            Icons.Hand(HandCostume.Frost),
            ButtonColour.White,
            Side(1)
        );
        var quests = Kit.SideButton(
                inRun,
                "QUESTS",
                Icons.Of("scroll"),
                ButtonColour.White,
                OtherSide(1)
            )
            .Clicks();
        RoadmapScreen.Build(scene.Canvas, inRun, OtherSide(2), OtherSide(3));
        return new RunInterface(
            scene,
            panel,
            ForgeBar.Build(inRun),
            FlyingCoins.Build(scene.Canvas),
            StoreScreen.Build(scene.Holder, looks),
            BoostButtons.Build(scene.Holder, inRun),
            QuestScreen.Build(scene.Holder, quests)
        );
    }

    /// <summary>The place of a side button; the boost has the fourth one, the helper's switch the last.</summary>
    internal static Spot Side(int place) =>
        Spot.TopLeft(120, FirstSide + place * SideStep, SideSize, SideSize);

    static Spot OtherSide(int place) =>
        Spot.TopRight(120, FirstSide + place * SideStep, SideSize, SideSize);

    static void AddWays(SceneInterface scene, Entity inRun)
    {
        var ways = Kit.Part(inRun, "Ways", Spot.All);
        scene.Modes.root = ways;
        scene.Modes.openMergeAreaButton = Kit.SideButton(
                ways,
                "FORGE",
                Icons.Of("forge"),
                ButtonColour.White,
                Side(0)
            )
            .Clicks();
        var shop = Kit.SideButton(ways, "SHOP", Icons.Of("chest"), ButtonColour.White, Side(2))
            .Clicks();
        scene.Modes.shopButton = shop;
        ShopScreen.OpenBy(shop);
        var battle = Kit.SideButton(
                ways,
                "LEAGUE",
                Icons.Of("trophy"),
                ButtonColour.White,
                OtherSide(0)
            )
            .Clicks();
        scene.Modes.battleButton = battle;
        scene.Modes.leagueTextField = battle.Entity.AllBelow<Label>(hidden: true)[^1];
        // Made when it is first needed: a run begins sooner without twelve fighters.
        battle.Entity.Add<GetsFightReady>();
        battle.Clicked.Wire(() => VersusScreen.Adapter.ShowOffer());
    }
}
