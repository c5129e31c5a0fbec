/*
 * Plays the daily quests against a calendar that the tests turn by hand. Start hands that calendar
 * to Clock, loads a scene with a GameManager and a DailyQuestManager and raises the sector level;
 * Happen then publishes progress, and Today reads the quests saved last. A new day needs two
 * things: calendar.Now has to move, and then either game time has to pass or the manager has to be
 * deactivated and initialized again. xUnit builds a new instance for each test, so the calendar
 * and the quests are not shared between tests.
 */
using System.Globalization;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests.Progression;

public class DailyQuestTests
{
    /// <summary>A calendar that tests turn.</summary>
    sealed class Turned : TimeProvider
    {
        /// <summary>
        /// Begins an hour before midnight, so that tests can reach the next day by a small step.
        /// </summary>
        public DateTimeOffset Now { get; set; } = new(2026, 3, 1, 23, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;

        /// <summary>
        /// Fixed to UTC, so that the date changes at the same moment on every machine.
        /// </summary>
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    }

    readonly Turned calendar = new();
    readonly QuestContainer cuts = Quest(QuestType.SliceObject, 3);
    readonly QuestContainer merges = Quest(QuestType.Merge, 2);
    readonly QuestContainer watch = Quest(QuestType.QuestRewarded, 1);

    /// <summary>
    /// The numbers come back in the assertions: a paid quest adds ore 7 twice, and a merge counts
    /// from level 6 on.
    /// </summary>
    static QuestContainer Quest(QuestType type, int target) =>
        new()
        {
            questName = $"{type}",
            questType = type,
            questTargetValue = target,
            isMergeQuest = type == QuestType.Merge,
            mergeTargetLevel = 6,
            questRewardList =
            [
                new()
                {
                    rewardType = QuestRewardType.Ore,
                    rewardValue = 7,
                    rewardAmount = 2,
                },
            ],
        };

    /// <summary>The scene of a player who is far enough, as each start of the game finds it.</summary>
    DailyQuestManager Start()
    {
        // Set before the scene loads, so that its managers do not begin with another calendar.
        Clock.Calendar = calendar;
        FreshGame.AddScene(
            GameModeHelper.SwordSceneName,
            FreshGame.Manager<GameManager>(),
            FreshGame.Manager<DailyQuestManager>(quests =>
            {
                var day = new DailyQuestContainerData
                {
                    questList = [cuts, merges],
                    bigReward = new BigRewardOre { oreLevel = 5, rewardAmount = 3 },
                };
                quests.questCatalog = new QuestCatalog
                {
                    catalog =
                    {
                        [1] = cuts,
                        [2] = merges,
                        [3] = watch,
                    },
                };
                // Days 0 to 2 share one set with a big reward of three ores of level 5. The test
                // that goes through forty days supplies a generator for the days after them.
                quests.dailyQuestContainer = new DailyQuestContainer
                {
                    dictionary =
                    {
                        [0] = day,
                        [1] = day,
                        [2] = day,
                    },
                };
                // Joins the two quests of the day as the third, so the saved order is cuts,
                // merges, watch.
                quests.rewardedQuestContainer = watch;
                quests.questCardBlueprint = Entity.New("Card").Add<QuestCard>();
                quests.openButton = Entity.New("Open").Add<Button>();
            })
        );
        Scenes.Load(0);
        var game = FreshGame.Get<GameManager>();
        // Possible only after loading, because the save data is reached through the GameManager of
        // the scene.
        game.CoreSaveData.TotalSectorLevel = 12;
        return FreshGame.Get<DailyQuestManager>();
    }

    static void Happen(QuestType type, float value) =>
        ReactiveMessageHelper.Publish(new QuestEvent(type, value));

    /// <summary>
    /// New days are appended in the order in which the clock meets them, not sorted by date: even a
    /// day three days back becomes the last entry.
    /// </summary>
    static List<QuestInfo> Today() =>
        FreshGame.Get<GameManager>().DailyQuestSaveData.questData[^1].questInfoList;

    [Fact]
    public void QuestsCountWhatTheyAskForUpToTheirTarget()
    {
        using var game = new FreshGame();
        Start();

        Happen(QuestType.Log, 1);
        // Amounts are cut to whole numbers one by one: .9 counts 0 and 2.9 counts 2. Adding first
        // would make 3.8 and reach the target of 3. The merge to level 5 is too low, the one to 8
        // counts as one, and no quest asks for Log.
        Happen(QuestType.SliceObject, .9f);
        Happen(QuestType.SliceObject, 2.9f);
        Happen(QuestType.Merge, 5);
        Happen(QuestType.Merge, 8);
        Assert.Equal([2, 1, 0], Today().Select(quest => quest.questCurrentValue));

        // More than a whole number holds.
        Happen(QuestType.SliceObject, 1e20f);
        // A negative amount takes nothing back: the value stays at its target of 3 and the
        // condition stays met.
        Happen(QuestType.SliceObject, -5);
        Assert.Equal((3, true), (Today()[0].questCurrentValue, Today()[0].questCondition));
    }

    [Fact]
    public void WhatIsCollectedIsPaidOnceAndMarkedInTheSameStep()
    {
        using var game = new FreshGame();
        var quests = Start();
        Happen(QuestType.SliceObject, 3);
        Happen(QuestType.QuestRewarded, 1);
        var ores = FreshGame.Get<GameManager>().OreSaveData.TotalEarnedOreSlotsByLevelList;
        // Emptied so that the list holds nothing but what is paid from here on.
        ores.Clear();

        quests.questCardList[0].Collect();
        quests.questCardList[0].Collect();
        // The merge quest has not been reached, so its card pays nothing. Cuts and watch are done,
        // and two of the three are enough for the big reward: two sevens, then three fives, with
        // nothing from the repeated calls.
        quests.questCardList[1].Collect();
        quests.GetBigReward();
        quests.GetBigReward();
        Assert.Equal([7, 7, 5, 5, 5], ores);

        // The process dies, and the next start knows all of it.
        Loop.Reset();
        // Points the new start at the files of the old one. No save was called in between, so the
        // payment and its mark must have been written while collecting.
        Files.Folder = game.Folder;
        quests = Start();
        quests.questCardList[0].Collect();
        quests.GetBigReward();
        Assert.Equal(
            [7, 7, 5, 5, 5],
            FreshGame.Get<GameManager>().OreSaveData.TotalEarnedOreSlotsByLevelList
        );
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void MidnightBringsANewDayAndAClockThatIsSetBackTheOldOne()
    {
        using var game = new FreshGame();
        var quests = Start();
        var saved = FreshGame.Get<GameManager>().DailyQuestSaveData;
        Happen(QuestType.SliceObject, 3);
        quests.questCardList[0].Collect();

        // Midnight comes also to who looks at his quests.
        Entity.New("State").Add<GameStateHandler>();
        quests.OpenQuestPanel();
        Assert.True(Clock.IsHalted);
        // This is 23:59:59.5, and the cards are already gone before the date changes. Two seconds
        // later it is 00:00:01.5, and after 2.2 s of play the new day's cards are there.
        calendar.Now = calendar.Now.AddMinutes(59).AddSeconds(59.5);
        Playing.Play(.2f);
        Assert.Empty(quests.questCardList);
        calendar.Now = calendar.Now.AddSeconds(2);
        Playing.Play(2.2f);
        Assert.Equal(["03/01/2026", "03/02/2026"], saved.questData.Select(day => day.date));
        Assert.Equal(0, quests.questCardList[0].questInfo!.questCurrentValue);

        // Back on March 1 the saved entry is found again instead of a third being made, and its
        // collected mark keeps the quest from paying twice.
        calendar.Now = calendar.Now.AddDays(-1);
        quests.DeActivate();
        quests.Init();
        Assert.Equal(2, saved.questData.Count);
        Assert.True(quests.questCardList[0].questInfo!.questCollected);
    }

    /// <summary>They come two seconds late, and nobody opens quests on the road.</summary>
    [Fact]
    public void ARunThatBeginsAtMidnightKeepsTheNewQuestsClosed()
    {
        using var game = new FreshGame();
        var quests = Start();
        Entity.New("State").Add<GameStateHandler>();
        calendar.Now = calendar.Now.AddHours(1);
        Playing.Play(.2f);
        // The run begins between midnight and the arrival of the new quests. The count of 2 below
        // shows that they did arrive, so the hidden button is not just a sign of a day that never
        // changed.
        GameStateHandler.Instance!.ChangeGameState(GameState.InGame);
        ReactiveMessageHelper.Publish(new OnFirstTouchREvent());
        Playing.Play(2.2f);
        Assert.Equal(2, Records.DailyQuest.questData.Count);
        Assert.False(quests.openButton!.Entity.Shown);
    }

    [Fact]
    public void WhatNobodyCollectedIsPaidAtMidnightOnce()
    {
        using var game = new FreshGame();
        var quests = Start();
        var saved = FreshGame.Get<GameManager>().DailyQuestSaveData;
        var ores = FreshGame.Get<GameManager>().OreSaveData.TotalEarnedOreSlotsByLevelList;
        IReadOnlyList<QuestReward> told = [];
        var bus = new BusListener();
        bus.Hear<LastDayPaidREvent>(message => told = message.Rewards);
        Happen(QuestType.SliceObject, 3);
        Happen(QuestType.Merge, 8);
        Happen(QuestType.QuestRewarded, 1);
        quests.questCardList[0].Collect();
        // Emptied after the cuts were collected, so the sevens below belong to the watch quest;
        // one merge of two is not enough. The big reward adds the fives.
        ores.Clear();

        // The second midnight follows a day without progress and must add nothing. Since told
        // keeps the last message heard, an empty message on that day would fail below as well.
        for (int day = 0; day < 2; day++)
        {
            calendar.Now = calendar.Now.AddDays(1);
            Playing.Play(4);
            Assert.Equal([7, 7, 5, 5, 5], ores);
        }
        Assert.Equal([2, 3], told.Select(reward => reward.rewardAmount));
        Assert.Equal(3, saved.questData.Count);
        Assert.False(quests.questCardList[0].IsWaiting);
    }

    [Fact]
    public void OnlyTheFirstAndTheLastDaysAreRemembered()
    {
        using var game = new FreshGame();
        var quests = Start();
        var set = quests.dailyQuestContainer!.GetTargetQuests(0)!;
        // The fixed sets end after three days, so the generator gets the same quests and reward
        // for the rest.
        quests.questGeneratorCatalog = new RandomQuestGenerator
        {
            questOneList = set.questList,
            questTwoList = set.questList,
            questThreeList = set.questList,
            questFourList = set.questList,
            questFiveList = set.questList,
            rewardList = [set.bigReward!],
        };
        for (int day = 0; day < 40; day++)
        {
            calendar.Now = calendar.Now.AddDays(1);
            quests.DeActivate();
            quests.Init();
        }
        var saved = Records.DailyQuest.questData;
        // 41 days were met, March 1 to April 10. The first three stay, and the last thirty begin
        // on March 12, which is why index 3 jumps there from March 3.
        Assert.Equal(3 + 30, saved.Count);
        Assert.Equal(
            ["03/01/2026", "03/03/2026", "03/12/2026", "04/10/2026"],
            new[] { 0, 2, 3, 32 }.Select(index => saved[index].date)
        );
    }

    /// <summary>The clock goes back to a day that was never played, forth again, and on.</summary>
    [Fact]
    public void WhatWasReachedOnAnyDayIsPaidWhereverTheClockGoes()
    {
        using var game = new FreshGame();
        Start();
        var ores = Records.Ore.TotalEarnedOreSlotsByLevelList;
        ores.Clear();
        Happen(QuestType.SliceObject, 3);
        Turn(-5);
        Happen(QuestType.SliceObject, 3);
        Turn(5);
        // Back on March 1, where the cuts were already reached: the merges make it two quests,
        // enough for that day's big reward. With the cuts of the earlier day that is three quests
        // of two sevens and one set of three fives, nine ores in all.
        Happen(QuestType.Merge, 8);
        Happen(QuestType.Merge, 8);
        Turn(1);
        Assert.Equal([7, 7, 7, 7, 7, 7, 5, 5, 5], ores);
        Turn(-1);
        Assert.Equal(9, ores.Count);

        void Turn(int days)
        {
            calendar.Now = calendar.Now.AddDays(days);
            // Longer than the two seconds that the new quests take to come.
            Playing.Play(4);
        }
    }

    [Fact]
    public void ANewAxeLeavesTheQuestsOpen()
    {
        using var game = new FreshGame();
        Start();
        SwordModeHelper.ChangeSwordModeForEditor(SwordModeTypes.Axe);
        // The axe starts at sector level 0, far below the 12 set in Start. Progress must count all
        // the same, so the quests cannot depend on the level of the active weapon.
        Assert.Equal(0, Records.Core.ActiveTotalSectorLevel);
        Happen(QuestType.QuestRewarded, 1);
        Assert.True(Today()[^1].questCondition);
    }

    [Theory]
    [InlineData(-3)]
    [InlineData(5)]
    public void AnotherDayOfTheClockBringsItsOwnQuests(int days)
    {
        using var game = new FreshGame();
        var quests = Start();
        calendar.Now = calendar.Now.AddDays(days);
        Playing.Play(3);
        Assert.Equal(
            calendar.Now.ToString("MM/dd/yyyy", CultureInfo.InvariantCulture),
            Records.DailyQuest.questData[^1].date
        );
        Assert.Equal(Today()[0], quests.questCardList[0].questInfo);
    }

    [Fact]
    public void ThePanelPausesTheGameAndGivesItsStateBack()
    {
        using var game = new FreshGame();
        var quests = Start();
        var state = Entity.New("State").Add<GameStateHandler>();
        state.ChangeGameState(GameState.Store);
        // Closing a panel that was never opened must leave the state alone, as there is none to
        // give back.
        quests.CloseQuestPanel();
        Assert.Equal(GameState.Store, state.CurrentState);

        quests.OpenQuestPanel();
        Assert.Equal(GameState.Paused, state.CurrentState);
        quests.CloseQuestPanel();
        Assert.Equal(GameState.Store, state.CurrentState);
    }

    /// <summary>It would begin anew, and take from the blade what the last ones gave.</summary>
    [Fact]
    public void WhoHasTheLastSpikesIsOfferedSomethingElse()
    {
        Loop.Reset();
        var spikes = new BigRewardImplant
        {
            swordImplantCatalog = new() { implantDataList = [new(), new(), new()] },
        };
        var ores = new BigRewardOre();
        var later = new RandomQuestGenerator { rewardList = [spikes, ores] };
        // With three implants counted from 0, level 2 is the last.
        Records.Ore.ImplantLevel = 2;
        // The draw is random, so one try proves little: at even odds the spikes would stay away
        // thirty times in a row once in about a billion.
        for (int day = 0; day < 30; day++)
            Assert.Same(ores, later.DrawReward());
    }
}
