/*
 * Covers upgrades from the save file through UpgradeManager to the button that sells them. A test
 * writes the file with Save, then calls Enter, which loads a scene whose managers share one Money
 * variable. Saved reads the file back, so it shows what is on disk and not what the manager
 * remembers.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Shooter;

public class UpgradeTests
{
    static readonly UpgradeData armour = new()
    {
        upgradeName = "armour",
        maxLevel = 3,
        beginCost = 100,
        costIncreaseValue = 50,
        title = "ARMOUR",
    };

    /// <summary>
    /// One instance serves the whole class and keeps its value between tests, so a test that
    /// depends on the amount sets it first.
    /// </summary>
    static FloatVariable Money { get; } = new();

    /// <summary>
    /// Save has to come before this, since the levels are taken from the file when the scene
    /// starts.
    /// </summary>
    static void Enter(params UpgradeData[] upgrades)
    {
        FreshGame.AddScene(
            "shop",
            FreshGame.Manager<GameManager>(game => game.gameScore = Money),
            FreshGame.Manager<ScoreManager>(scores => scores.gameScore = Money),
            FreshGame.Manager<UpgradeManager>(it => it.upgradeList = [.. upgrades])
        );
        Scenes.Load("shop");
        Loop.Frame(1 / 60f);
    }

    static void Save(params (string Key, int Level)[] levels) =>
        new LocalDiskSaveManager(SavePathHelper.UpgradePath).Save(
            new UpgradeSaveData
            {
                UpgradeList =
                [
                    .. levels.Select(it => new UpgradeSave
                    {
                        UpgradeKey = it.Key,
                        UpgradeLevel = it.Level,
                    }),
                ],
            }
        );

    static string[] Saved =>
        [
            .. new LocalDiskSaveManager(SavePathHelper.UpgradePath)
                .Load<UpgradeSaveData>()!
                .UpgradeList.Select(it => $"{it.UpgradeKey} {it.UpgradeLevel}"),
        ];

    [Fact]
    public void LevelsAreKeptAtOnceAndThoseOfForgottenUpgradesStay()
    {
        using var game = new FreshGame();
        // No upgrade called "horns" is given to the manager, yet its entry must survive each
        // rewrite of the file.
        Save(("armour", 1), ("horns", 4));
        Enter(armour);
        var upgrade = FreshGame.Get<UpgradeManager>().GetUpgradeData("armour")!;
        Assert.Equal(1, upgrade.level);
        upgrade.Upgrade();
        Assert.Equal(["armour 2", "horns 4"], Saved);
        // At its last level it stays.
        upgrade.SetUpgradeLevel(9);
        // The 9 was cut to `maxLevel`, 3, and a later 0 doesn't lower it.
        upgrade.SetUpgradeLevel(0);
        Assert.Equal(["armour 3", "horns 4"], Saved);
        // The manager raises its own copy. The shared `armour` must stay at 0, or the tests would
        // influence each other.
        Assert.Equal(0, armour.level);
    }

    /// <summary>Files can be edited.</summary>
    [Fact]
    public void ADoubledOrSenselessEntryLocksNobodyOut()
    {
        using var game = new FreshGame();
        Save(("armour", -5), ("armour", 2));
        Enter(armour);
        // The first of the two entries counts, and its -5 is raised to 0; the 2 is ignored.
        Assert.Equal(0, FreshGame.Get<UpgradeManager>().GetUpgradeData("armour")!.level);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void AButtonSellsLevelAfterLevelUntilTheLast()
    {
        using var game = new FreshGame();
        Save(("armour", 1));
        Enter(armour);
        Money.Value = 400;
        var texts = Entity.New("texts");
        var (level, cost) = (texts.Add<Label>(), texts.Add<Label>());
        var hint = Entity.New("too dear");
        var button = Entity.New("button").Add<Button>();
        button.Entity.Add<UpgradeButton>(it =>
        {
            (it.defaultUpgradeData, it.upgradeButton) = (armour, button);
            (it.upgradeLevelText, it.upgradeLevelPrefix) = (level, "Lv.");
            (it.upgradeCostText, it.upgradeCostSuffix) = (cost, "$");
            it.disableObjectList = [hint];
        });
        // The text names the level on sale, not the one owned. At level 1 the price is 100 + 1 *
        // 50 = 150, and 400 - 150 leaves 250.
        Assert.Equal(("Lv.2", "150$", true, false), State());
        button.Press();
        Assert.Equal(250, Money.Value);
        Assert.Equal(("Lv.3", "200$", true, false), State());
        // One short of the price locks the button and shows the hint. No frame runs in between, so
        // the button follows the money at once.
        Money.Value = 199;
        Assert.Equal(("Lv.3", "200$", false, true), State());
        Money.Value = 200;
        button.Press();
        Money.Value = 1000;
        // At level 3 of 3 nothing is left to sell, so even 1000 doesn't unlock the button.
        Assert.Equal(("Lv.MAX", "250$", false, true), State());

        (string, string, bool, bool) State() => (level.Text, cost.Text, button.Usable, hint.Shown);
    }
}
