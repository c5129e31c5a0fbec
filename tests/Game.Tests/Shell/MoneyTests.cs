/*
 * Checks that money, daily grants and prices survive saving, scene changes, odd clocks and
 * malformed remote text. Start writes a save to disk and loads a scene whose GameManager and
 * ScoreManager share the same two variables, so saved amounts have to reach both the record and
 * the variables. The daily tests replace Clock.Calendar with a fixed Day. The price tests set a
 * remote text before the scene loads, because that is when the lists take it over.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Tests.Store;
using R3;

namespace Ashbrand.Game.Tests.Shell;

public class MoneyTests
{
    /// <summary>The variables outlive the scene, as shared assets do.</summary>
    static void Start(CoreSaveData saved)
    {
        // Has to come before the scene loads, as the managers read the save while starting.
        new LocalDiskSaveManager(SavePathHelper.CorePath).Save(saved);
        var (money, permanent) = (new FloatVariable(), new FloatVariable());
        FreshGame.AddScene(
            GameModeHelper.SwordSceneName,
            FreshGame.Manager<GameManager>(game =>
                (game.gameScore, game.permanentScore) = (money, permanent)
            ),
            FreshGame.Manager<ScoreManager>(scores =>
                (scores.gameScore, scores.permanentScore) = (money, permanent)
            )
        );
        Scenes.Load(0);
    }

    /// <summary>
    /// Infinity is cut to the cap of 1e15, NaN and negative amounts become 0, and an ordinary
    /// amount such as 250 is left alone.
    /// </summary>
    [Theory]
    [InlineData(float.PositiveInfinity, 1e15f)]
    [InlineData(float.NaN, 0)]
    [InlineData(-5, 0)]
    [InlineData(250, 250)]
    public void ASavedAmountIsAlwaysOneThatCanBeSpent(float saved, float kept)
    {
        var core = new CoreSaveData { Score = saved };
        core.DropNonsense();
        Assert.Equal(kept, core.Score);
    }

    [Fact]
    public void ChangingTheWeaponKeepsTheMoneyOfBothTracks()
    {
        using var game = new FreshGame();
        Start(
            new CoreSaveData
            {
                Score = 100,
                ScoreAxe = 30,
                PermanentScore = 500,
                PermanentScoreAxe = 60,
            }
        );
        SwordModeHelper.ChangeSwordMode(SwordModeTypes.Axe);
        // The shared variables still hold the sword's 100 and 500 when the scene loads again. They
        // must be refilled from the axe's fields without first being written into them, or one
        // track would overwrite the other.
        Scenes.Load(0);
        Loop.Frame(FrameSeconds);

        var core = FreshGame.Get<GameManager>().CoreSaveData;
        Assert.Equal(
            (100, 30, 500, 60),
            (core.Score, core.ScoreAxe, core.PermanentScore, core.PermanentScoreAxe)
        );
        Assert.Equal(30, FreshGame.Get<ScoreManager>().GameScore.Value);
    }

    [Fact]
    public void TheRecordAlwaysKnowsTheMoney()
    {
        using var game = new FreshGame();
        Start(new CoreSaveData { Score = 100, PermanentScore = 100 });
        float told = 0;
        // Adds up the values of all quest events, to show that only earning is reported.
        ReactiveMessageHelper.OnEvent<QuestEvent>().Subscribe(quest => told += quest.QuestValue);
        var scores = FreshGame.Get<ScoreManager>();
        scores.DecreaseScore(80);
        scores.IncreaseScore(15);

        var core = FreshGame.Get<GameManager>().CoreSaveData;
        // Spendable money goes 100 - 80 + 15 = 35. The permanent sum ignores spending and goes 100
        // + 15 = 115.
        Assert.Equal((35, 115), (core.ActiveScore, core.ActivePermanentScore));
        // Spending more than the level has earned leaves nothing, not less.
        Assert.Equal((15, 15, 15), (scores.LevelScore.Value, scores.TempLevelScore, told));
    }

    [Fact]
    public void ANewTryWithTheGunEarnsItsOwnMoneyAndKeepsItsBoost()
    {
        using var game = new FreshGame();
        Start(new CoreSaveData());
        var scores = FreshGame.Get<ScoreManager>();
        scores.SetDoubleIncome(true);
        scores.IncreaseScore(15);
        // Opening the shooter run begins a new try: the level's own count restarts from zero,
        // while the total and the boost stay.
        ReactiveMessageHelper.Publish(new OnShooterRunnerOpenedREvent());
        scores.IncreaseScore(4);

        // Only the 4 belongs to the new try, and the total is 15 + 4 = 19. The active boost does
        // not change amounts passed to IncreaseScore.
        Assert.Equal((4, 19), (scores.TempLevelScore, scores.GameScore.Value));
        Assert.True(scores.IsDoubleIncomeActive);
    }

    [Fact]
    public void AnOldSaveBeginsItsSumWithTheMoneyItHas()
    {
        using var game = new FreshGame();
        // No permanent sum is given, so it has to be taken over from the score, both in the
        // variable and in the record.
        Start(new CoreSaveData { Score = 250 });
        Assert.Equal(250, FreshGame.Get<ScoreManager>().PermanentScore.Value);
        Assert.Equal(250, FreshGame.Get<GameManager>().CoreSaveData.PermanentScore);
    }

    /// <summary>
    /// The save knows only a day of the month. Going from 31 to 1 or from 20 to 3 is a new day
    /// although the number falls, and only the same number, 4 and 4, pays nothing.
    /// </summary>
    [Theory]
    [InlineData(31, 1, 5)]
    [InlineData(20, 3, 5)]
    [InlineData(4, 4, 0)]
    public void TheDailyGrantComesOnceADayInEveryMonth(int lastDay, int today, int tokens)
    {
        using var game = new FreshGame();
        // Set before Start, since the date already matters while the managers start. Day reports
        // UTC as its local zone, so the machine's own zone cannot shift the date.
        Clock.Calendar = new Day(new DateTimeOffset(2025, 3, today, 9, 0, 0, TimeSpan.Zero));
        new LocalDiskSaveManager(SavePathHelper.UpgradePath).Save(
            new UpgradeSaveData { SkipRewardedDaily = true, LastDailySkipRewardedDay = lastDay }
        );
        Start(new CoreSaveData());
        int messages = 0;
        ReactiveMessageHelper.OnEvent<SkipRewardedEarnedREvent>().Subscribe(_ => messages++);
        Play(.1f);
        // Asks once more after the start has run. The total must stay at 5, so the grant cannot be
        // paid twice on one day.
        FreshGame.Get<GameManager>().CheckDailyRewarded();

        var upgrade = FreshGame.Get<GameManager>().UpgradeSaveData;
        Assert.Equal(
            (tokens, today),
            (upgrade.SkipRewardedCount, upgrade.LastDailySkipRewardedDay)
        );
        // A day that pays sends one message more than a day that does not.
        Assert.Equal(tokens > 0 ? 2 : 1, messages);
    }

    /// <summary>Nor does a clock that was a lifetime ahead keep the next days from paying.</summary>
    [Fact]
    public void EachDayPaysItsGrantOnceHoweverTheClockIsSet()
    {
        using var game = new FreshGame();
        Start(new CoreSaveData());
        Records.Upgrade.SkipRewardedDaily = true;
        // Going back to March 9 or repeating a day pays nothing. April 11 pays although March 11
        // has the same day number. After the jump to 2099, the first day back pays nothing, but
        // the day after it pays again.
        var days = new (string Day, int Tokens)[]
        {
            ("2025-03-10", 5),
            ("2025-03-09", 0),
            ("2025-03-10", 0),
            ("2025-03-11", 5),
            ("2025-04-11", 5),
            ("2025-03-11", 0),
            ("2025-04-11", 0),
            ("2099-01-01", 5),
            ("2025-04-12", 0),
            ("2025-04-13", 5),
        };
        foreach (var (day, tokens) in days)
        {
            // Emptied for each row, so that the count shows that day's grant alone.
            Records.Upgrade.SkipRewardedCount = 0;
            Clock.Calendar = new Day(new DateTimeOffset(DateTime.Parse(day), TimeSpan.Zero));
            FreshGame.Get<GameManager>().CheckDailyRewarded();
            // The day stands on both sides only so that a failure names its row.
            Assert.Equal((day, tokens), (day, Records.Upgrade.SkipRewardedCount));
        }
    }

    [Fact]
    public void OwnedProductsComeBackBeforeTheDailyGrantOnceTheStoreIsReady()
    {
        using var game = new FreshGame();
        var till = new Till();
        till.Owned.Add("club");
        // Must be in place before Start, so that the managers meet this store while it is not yet
        // ready.
        Services.Store = till;
        Start(new CoreSaveData());
        var manager = FreshGame.Get<GameManager>();
        manager.productCatalog = new IAPProductCatalog
        {
            iapProductBaseList =
            [
                new IAPProductBase
                {
                    storeKey = "club",
                    iapProductPurchaseType = IAPProductPurchaseTypes.Subscription,
                    iapActionsList = [new IAPActionEarnSkipRewarded { daily = true }],
                },
            ],
        };

        // Run by hand once more because the catalog was only assigned after the start.
        manager.OnManagerStart();
        Assert.Equal(0, manager.UpgradeSaveData.SkipRewardedCount);
        // Readiness restores the owned subscription, which switches the daily grant on, and the
        // grant is paid after that. In the other order the switch would still be off and the count
        // would stay at 0.
        till.GetReady();
        Assert.Equal(5, manager.UpgradeSaveData.SkipRewardedCount);
    }

    sealed class Day(DateTimeOffset moment) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => moment;

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    }

    /// <summary>
    /// Authored prices for comparison. From 3 on, the range adds 5 to the price before it, so
    /// GetCost(3) is 2 + 5 = 7 and GetCost(4) is 7 + 5 = 12.
    /// </summary>
    static NewCostList Prices()
    {
        var list = new NewCostList
        {
            id = "ore",
            baseValue = "10",
            listLength = 12,
            baseCosts = [1, 2, 3],
            minMaxMultipliers = [new(3, 100, 5)],
        };
        // Works out the table from the fields above, so it has to follow them.
        list.SetCosts();
        return list;
    }

    /// <summary>
    /// In the first row the entry is found by its id among empty and foreign ones. 10:20:35 are the
    /// base costs, and 3-10-15 adds 15 from 3 to 10, giving 20 + 15 = 35 and then 50. The other
    /// rows lack a number, costs, ranges or an id, or have a step that overflows or is negative. In
    /// those cases the authored 7 and 12 must stay whole.
    /// </summary>
    [Theory]
    [InlineData("/ /ore/ore#10:20:35-3-10-15-10-50-25/other#1", 35, 50)]
    [InlineData("ore#10:20:35-3-10-x", 7, 12)]
    [InlineData("ore#", 7, 12)]
    [InlineData("ore#1:2", 7, 12)]
    [InlineData("ore#1:2:3-3-100-2147483647", 7, 12)]
    [InlineData("ore#1:2:3-3-100--50", 7, 12)]
    [InlineData("#", 7, 12)]
    public void RemotePricesReplaceTheAuthoredOnesOnlyWhenTheyMakeATable(
        string remote,
        int third,
        int fourth
    )
    {
        using var game = new FreshGame();
        Remote.Set("v3_purchase_ore_button_economy", remote);
        var list = Prices();
        FreshGame.AddScene(
            GameModeHelper.SwordSceneName,
            FreshGame.Manager<GameManager>(manager => manager.costLists = [list])
        );
        Scenes.Load(0);
        Assert.Equal((third, fourth), (list.GetCost(3), list.GetCost(4)));
        // The table has 12 entries, and anything beyond them costs as much as the last.
        Assert.Equal(list.GetCost(12), list.GetCost(5000));
    }

    /// <summary>The game begins with the sword, and a list takes its prices only then.</summary>
    [Fact]
    public void TheAxeHasRemotePricesOfItsOwn()
    {
        using var game = new FreshGame();
        Remote.Set("v16_purchase_ore_button_economy_axe", "axe#10:20:35-3-10-15-10-50-25");
        var (sword, axe) = (Prices(), Prices());
        // Changed after the prices were worked out, so both lists start out equal and only the
        // remote text can make them differ.
        axe.id = "axe";
        FreshGame.AddScene(
            GameModeHelper.SwordSceneName,
            FreshGame.Manager<GameManager>(manager => manager.costLists = [sword, axe])
        );
        Scenes.Load(0);
        // Only the axe's text is set, so the sword keeps its authored 7 while the axe gets 20 + 15
        // = 35.
        Assert.Equal((7, 35), (sword.GetCost(3), axe.GetCost(3)));
    }
}
