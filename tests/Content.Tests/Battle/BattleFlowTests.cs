/*
 * Plays whole fights in the real battle scene and checks the popups after them, the saved record
 * and the way back to the sword scene. The usual path is Begin, Tap to start the fight, Kill to
 * end it, then Await and Press for each popup in turn, and AssertRoadAgain. Scenes, singletons and
 * the log are static, so every test begins with a restart, and a second Restart within a test
 * shows what was really written to disk. Time passes only in the helpers that play frames, which
 * makes the order of taps and waits part of each test.
 */
using Ashbrand.Content.Battle;
using Ashbrand.Content.Tests.Runs;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Battle;

/// <summary>What follows a fight, in the real arena. The blows themselves are dealt by hand.</summary>
public sealed class BattleFlowTests : IDisposable
{
    const float LongestWait = 12;

    /// <summary>Seconds from the last tap to the road; half a one passes with the tap.</summary>
    const float WayBack = 2.5f;

    static readonly Vector2 middle = new(540, 900);

    readonly Playthrough play = new();

    public void Dispose() => play.Dispose();

    /// <summary>
    /// Looked up anew at each access, as every fight has its own manager. It is null once the arena
    /// is gone.
    /// </summary>
    static BattleManager Battle => Singleton.Get<BattleManager>()!;
    static BattleSaveData Saved => Playthrough.Game.BattleSaveData;

    static PopupOffer? Popup => Engine.Scenes.All<PopupOffer>().FirstOrDefault();

    /// <summary>
    /// Bosses count from 1 here, but from 0 in the record: Begin(7) stands for BossIndex 6. The
    /// record has to be written before Fight loads the scene that reads it.
    /// </summary>
    void Begin(int boss)
    {
        play.Restart();
        SavedGame.BeginAtBoss(boss);
        Fight();
    }

    static void Fight()
    {
        Engine.Scenes.Load(GameModeHelper.BattleSceneName);
        // The manager exists before its boss does, so both are waited for.
        PlayUntil(() => Singleton.Get<BattleManager>() is { Boss: not null }, LongestWait);
        Play(1);
    }

    /// <summary>
    /// Press and release each need frames of their own, or the game would never see the finger
    /// down.
    /// </summary>
    static void Tap()
    {
        Pointer.Feed(0, middle, true);
        Play(.1f);
        Pointer.Feed(0, middle, false);
        Play(.1f);
    }

    /// <summary>
    /// Ten times the full health, so that a single blow is enough whatever health is left.
    /// </summary>
    static void Kill(BattleCharacter? fighter) => fighter!.DecreaseHealth(fighter.MaxHealth * 10);

    static PopupOffer Await(string title)
    {
        PlayUntil(() => Popup?.titleTextField?.Text == title, LongestWait);
        // It has to grow before it can be pressed.
        Play(2.5f);
        // Checked again after the wait, so that a popup that has closed or given way to another
        // fails here with both titles.
        Assert.Equal(title, Popup?.titleTextField?.Text);
        return Popup!;
    }

    /// <summary>
    /// The pattern also fails on null, so a missing button is reported here rather than as a null
    /// reference. It presses the button directly, without the pointer.
    /// </summary>
    static void Press(Button? button)
    {
        Assert.True(button is { Usable: true, Entity.ShownInTree: true });
        button.Press();
        Play(.5f);
    }

    /// <summary>The player and his neighbours, once the list rests.</summary>
    static void AssertBoardInOrder()
    {
        Play(2);
        var cards = Engine
            .Scenes.All<LeaderCard>()
            .OrderByDescending(card => card.Entity.Position.Y)
            .ToList();
        // The slice needs two cards above the player and two below him. If he isn't found, the
        // index is -1 and Slice throws.
        int own = cards.FindIndex(card => card.leaderNameTextField!.Text == "YOU");
        var places = cards
            .Slice(own - 2, 5)
            .Select(card => int.Parse(card.leaderOrderTextField!.Text.TrimEnd('.')))
            .ToList();
        // Five places in a row from top to bottom, for example 7, 8, 9, 10, 11. A gap or a double
        // means that the list has come to rest wrongly.
        Assert.Equal(Enumerable.Range(places[0], 5), places);
    }

    static void AssertRoadAgain()
    {
        PlayUntil(() => Engine.Scenes.Active == GameModeHelper.SwordSceneName, WayBack);
        Assert.Equal(GameModeHelper.SwordSceneName, Engine.Scenes.Active);
        Assert.Null(Singleton.Get<BattleManager>());
        Assert.Empty(Engine.Scenes.All<BattleCharacter>());
        // Nobody from the arena hears it any more.
        ReactiveMessageHelper.Publish(new OnRewardedSkillUsedREvent("FireSword"));
        Assert.Empty(Log.Errors);
        Play(1);
    }

    [Fact]
    public void TheLastVictoryOfALeagueBringsDiamondArmourAndCoins()
    {
        Begin(3);
        int forge = Playthrough.Game.UpgradeSaveData.ForgeLevel;
        Tap();
        Kill(Battle.Boss);
        // Written at once: whoever closes the game now keeps it.
        Assert.Equal(
            (3, 3, 1, 0),
            (Saved.BossIndex, Saved.BossLevelIndex, Saved.LeagueLevel, Saved.BattleDiamondIndex)
        );
        Press(Await("YOU EARNED").directClaimButton!.myButton);
        Press(Await("NEW ARMOUR!").rewardedButton!.myButton);
        Press(Await("NICE!").directClaimButton!.myButton);
        // Read after the diamond and the armour, so that only the coins of the spin can make the
        // difference.
        float money = Playthrough.Money;
        var spin = Await("VICTORY!");
        AssertBoardInOrder();
        Press(spin.rewardedButton!.myButton);
        AssertRoadAgain();
        Assert.True(Playthrough.Money > money);

        // What follows is read from disk by a new start, not from the objects of the fight.
        play.Restart();
        play.Open();
        Assert.Equal((3, 1, 1), (Saved.BossIndex, Saved.LeagueLevel, Saved.RewardedArmorIndex));
        Assert.Equal(forge + 2, Playthrough.Game.UpgradeSaveData.ForgeLevel);
    }

    /// <summary>
    /// Three bosses make a league, so boss 63 ends the 21st. The diamond index is otherwise one
    /// below the league, which would be 20 here, but it stops at 19.
    /// </summary>
    [Fact]
    public void LeaguesAfterTheLastDiamondPayWithItAgain()
    {
        Begin(63);
        Tap();
        Kill(Battle.Boss);
        Assert.Equal((21, 19), (Saved.LeagueLevel, Saved.BattleDiamondIndex));
        Await("YOU EARNED");
    }

    [Fact]
    public void ADeclinedArmourIsOfferedOnceMoreBeforeTheNextFight()
    {
        Begin(4);
        Tap();
        Kill(Battle.Boss);
        Press(Await("NEW ARMOUR!").closeButton);
        Press(Await("VICTORY!").closeButton);
        AssertRoadAgain();
        Assert.Equal(0, Saved.RewardedArmorIndex);

        Fight();
        Press(Await("STILL YOURS!").rewardedButton!.myButton);
        Press(Await("NICE!").directClaimButton!.myButton);
        Assert.Equal(1, Saved.RewardedArmorIndex);
        // Once the armour is taken there is nothing left to remind the player of.
        Assert.Null(Battle.ShowSkinReminderPop(null));
    }

    /// <summary>It would come half a second after the armour that is declined again.</summary>
    [Fact]
    public void ThePresentOfTheSecondFightDoesNotOpenOverIt()
    {
        Begin(1);
        Tap();
        Kill(Battle.Boss);
        Press(Await("NEW ARMOUR!").closeButton);
        Press(Await("VICTORY!").closeButton);
        AssertRoadAgain();

        Fight();
        // Pressed without the helper, whose half second would let the present open before the tap
        // starts the fight.
        Await("STILL YOURS!").closeButton!.Press();
        Play(.1f);
        Tap();
        Assert.True(Battle.IsFightStarted);
        Play(1);
        Assert.Null(Popup);
    }

    [Fact]
    public void ALoserStandsUpOnceAndThenDropsOnTheBoard()
    {
        Begin(5);
        Tap();
        Kill(Battle.Player);
        Press(Await("KNOCKED DOWN!").rewardedButton!.myButton);
        Play(2);
        Assert.True(Battle is { Player.IsDead: false, Player.CurrentHealth: > 0 });
        // The second fall leads straight to the board, without another offer to stand up.
        Kill(Battle.Player);
        var board = Await("LEAGUE 2");
        AssertBoardInOrder();
        Assert.StartsWith("You hardly struck a blow.", board.GetDescription());
        Press(board.directClaimButton!.myButton);
        AssertRoadAgain();
        // A lost fight moves nothing: boss 5 is still index 4.
        Assert.Equal((4, 4), (Saved.BossIndex, Saved.BossLevelIndex));
    }

    /// <summary>The film would let him fight on below the board of those who gave up.</summary>
    [Fact]
    public void EscapeDoesNotRefuseWhatAFilmIsOnItsWayFor()
    {
        Begin(5);
        Tap();
        Kill(Battle.Player);
        // Pressed by a real finger, since the release and Escape have to meet in one frame. That
        // is why no time passes between the two calls below.
        var button = Await("KNOCKED DOWN!").rewardedButton!.myButton!.Get<Area>()!.Rect.Centre;
        Pointer.Feed(0, button, true);
        Play(.1f);
        Pointer.Feed(0, button, false);
        Keys.Feed(Keys.Escape);
        Play(.5f);
        Assert.False(Battle.Player!.IsDead);
        Assert.Null(Popup);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 2)]
    [InlineData(5, 2)]
    public void EveryFightButTheFirstOffersFireAndIce(int boss, int offered)
    {
        Begin(boss);
        Assert.Equal(
            offered,
            Engine.Scenes.All<StartUpgradeButtonControllerBase>().Count(it => it.Entity.ShownInTree)
        );
    }

    /// <summary>
    /// Boss 6 ends a league, so a diamond, an offer and a spin would all be due. With no data for
    /// them the way back has to go on by itself, and the victory still counts.
    /// </summary>
    [Fact]
    public void PopupsThatCanNotOpenKeepNobodyInTheArena()
    {
        Begin(6);
        var battle = Battle;
        battle.battleWinOfferData =
            battle.battleSpinOfferData =
            battle.battleDiamondPresentData =
                null;
        Tap();
        Kill(battle.Boss);
        AssertRoadAgain();
        Assert.Equal(6, Saved.BossIndex);
    }

    /// <summary>What a fight brings when no armour is left to win.</summary>
    PopupOffer WinGift()
    {
        Begin(5);
        // Set after Begin, which would overwrite it. Boss 5 doesn't end a league, so no diamond
        // comes before the gift.
        Saved.RewardedArmorIndex = int.MaxValue;
        Tap();
        Kill(Battle.Boss);
        return Await("A GIFT!");
    }

    /// <summary>It closes by itself three seconds later; then the player has long gone on.</summary>
    [Fact]
    public void AGiftThatIsClosedByHandGoesOnOnceAndIsPaid()
    {
        var gift = WinGift();
        float money = Playthrough.Money;
        Press(gift.rewardedButton!.myButton);
        Press(gift.closeButton);
        // Outlasts the three seconds after which the gift closes by itself. A second closing would
        // open another popup or raise BossLeaderLevel to 2.
        Play(4);
        Assert.Equal(
            "VICTORY!",
            Assert.Single(Engine.Scenes.All<PopupOffer>()).titleTextField!.Text
        );
        Assert.Equal(1, Saved.BossLeaderLevel);
        Loop.Quit();

        play.Restart();
        play.Open();
        // The range tells one payment from two, which would come to at least 20,000.
        Assert.InRange(Playthrough.Money - money, 10_000, 19_000);
    }

    [Fact]
    public void AGiftWhoseCoinsStillFlyWhenTheGameIsKilledIsPaidAtTheNextStartAndOnce()
    {
        var gift = WinGift();
        float money = Playthrough.Money;
        gift.rewardedButton!.myButton!.Press();
        // So short that the coins are still in the air: the money hasn't changed yet, and the
        // restart without Loop.Quit stands for the kill.
        Play(.1f);
        Assert.Equal(money, Playthrough.Money);

        play.Restart();
        play.Open();
        float paid = Playthrough.Money - money;
        Assert.InRange(paid, 10_000, 19_000);
        // The debt has to be struck off when it is paid, or this start would pay it again.
        play.Restart();
        play.Open();
        Assert.Equal(paid, Playthrough.Money - money);
    }

    [Fact]
    public void AfterTheLastBossEndlessOnesCome()
    {
        int last = BossList.All.battleStatsDataList.Count;
        Begin(last);
        // BossIndex stays at the last entry of the list, while BossLevelIndex goes on counting
        // victories: last, last + 1, last + 2.
        for (int won = last; won < last + 3; won++)
        {
            Tap();
            Kill(Battle.Boss);
            Assert.Equal(
                (last - 1, won, true),
                (Saved.BossIndex, Saved.BossLevelIndex, Saved.IsRandomBoss)
            );
            Battle.CloseBattleArea();
            AssertRoadAgain();
            Fight();
            Assert.Equal($"Level {last}", Battle.bossLevelField!.Text);
        }
        Assert.Equal(3, Saved.RandomBossNameIndex);
    }

    [Fact]
    public void WhoLeavesAFightMeetsTheSameBossAgain()
    {
        Begin(7);
        Tap();
        Battle.Boss!.DecreaseHealth(10);
        Battle.CloseBattleArea();
        AssertRoadAgain();
        Assert.Equal((6, 6), (Saved.BossIndex, Saved.BossLevelIndex));
        Fight();
        // The ten points of damage are forgotten with the fight.
        Assert.Equal(Battle.Boss!.MaxHealth, Battle.Boss.CurrentHealth);
    }

    /// <summary>The player has to see it coming.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABossDrawsBackBeforeHeStrikes(bool isSkill)
    {
        Begin(60);
        var boss = Battle.Boss!;
        boss.EnableFight();
        if (isSkill)
            boss.UseSkill(boss.BattleSkills[0]);
        else
            boss.Attack();
        // Taken after the blow is ordered. The time until the player's health falls is what he has
        // to react in.
        float begin = Clock.Now;
        int health = Battle.Player!.CurrentHealth;
        PlayUntil(() => Battle.Player.CurrentHealth < health, LongestWait);
        Assert.InRange(Clock.Now - begin, .39f, .8f);
    }

    /// <summary>Files can be edited.</summary>
    [Fact]
    public void ARecordFullOfNonsenseStillLeadsToAFight()
    {
        play.Restart();
        SavedGame.BeginAtBoss(1);
        // Saved over the record that BeginAtBoss wrote, so the other files stay sound. Each value
        // lies outside its range: negative and far too large indices, an empty armour entry and
        // enum values that don't exist.
        new LocalDiskSaveManager(SavePathHelper.BattlePath).Save(
            new BattleSaveData
            {
                BossIndex = -4,
                BossLevelIndex = int.MinValue,
                LeagueLevel = -1,
                RewardedArmorIndex = -9,
                LastRandomLostBossIndex = 5000,
                BattleDiamondIndex = 77,
                PlayerArmors = [null!, new ArmorPieceData((ArmorSetType)42, (ArmorSlotType)42)],
            }
        );
        Fight();
        Tap();
        Kill(Battle.Boss);
        Press(Await("NEW ARMOUR!").closeButton);
    }
}
