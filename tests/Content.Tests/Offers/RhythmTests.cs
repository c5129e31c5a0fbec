using Ashbrand.Content.Tests.Runs;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Offers;

/// <summary>What opens by itself between two runs, over what most players see of the game.</summary>
public sealed class RhythmTests
{
    const int FirstLevel = 4;
    const int LastLevel = 64;
    const int LevelWithInvitation = 9;
    const int LevelWithHelper = 13;
    const int LevelWithBundle = 20;
    const int LevelWithSuperOre = 25;
    const int LevelWithElement = 28;

    /// <summary>Then the game is closed and opened again. Each start brings one boost.</summary>
    const int LevelsAtATime = 9;

    const int ForgeLevelsPerRun = 3;

    /// <summary>Windows need no smooth picture.</summary>
    const float Step = 1 / 20f;

    /// <summary>Nothing more comes after so long.</summary>
    const float Quiet = 2;

    /// <summary>From the moment in which it is seen.</summary>
    const float LongestToClose = 4;

    /// <summary>Whoever plays: all that is due, in the order in which it is offered.</summary>
    static readonly Dictionary<int, string[]> expected = new()
    {
        [5] = ["Spin", "More ores"],
        [6] = ["Spin", "Element", "More ores", "Boost"],
        [7] = ["Spin", "More ores", "Boost"],
        [10] = ["Spin", "Prize", "Element", "More ores", "Boost"],
        [11] = ["Spin", "More ores", "Quests"],
        [12] = ["Spin", "More ores", "Versus", "Star"],
        [13] = ["Spin", "More ores", "Helper"],
        [25] = ["Spin", "Super ore for money", "More ores", "Helper"],
    };

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AllThatIsDueComesOneByOne(bool watches)
    {
        using var game = new Playthrough();
        Open(game, () => SavedGame.BeginAt(FirstLevel));
        Answer(watches);
        var came = new Dictionary<int, string[]>();
        for (int level = FirstLevel + 1; level <= LastLevel; level++)
        {
            WinRun();
            var names = Answer(watches);
            Merge(level);
            names.AddRange(Answer(watches));
            GoOn(game, isClosed: level % LevelsAtATime == 0);
            names.AddRange(Answer(watches));
            came[level] = [.. names];
        }
        foreach (var (level, windows) in expected)
            Assert.Equal(
                (level, string.Join(", ", windows)),
                (level, string.Join(", ", came[level]))
            );
    }

    [Fact]
    public void ABundleAndAClubOfTheSameLevelFollowOneAnother()
    {
        using var game = new Playthrough();
        Open(
            game,
            () =>
            {
                SavedGame.BeginAt(LevelWithBundle);
                RemoteConfig
                    .GetInstance()
                    .Init(
                        FromAfar.Read([
                            $"v21_iap_subscription_offer_levels={LevelWithBundle}",
                            "v21_iap_subscription_offer_settings_new=1,10,4",
                        ])
                    );
            }
        );
        Assert.Equal(["Bundle", "Club"], Answer(watches: false).Take(2));
    }

    /// <summary>It is on its way already when he opens one of them.</summary>
    [Theory]
    [InlineData("LOOKS")]
    [InlineData("SHOP")]
    [InlineData("LEVELS")]
    [InlineData("Menu")]
    public void AnInvitationWaitsBehindWhatThePlayerOpens(string room)
    {
        using var game = new Playthrough();
        Open(game, () => SavedGame.BeginAt(LevelWithInvitation));
        while (!Playthrough.IsReady())
            Loop.Frame(Step);
        Frames(8, Step);
        Engine.Scenes.All<Button>().First(it => it.Entity.Name == room).Press();
        Frames(40, Step);
        Assert.Null(ForgePlayer.InTheWay);
        Keys.Feed(Keys.Escape);
        Assert.Equal("Versus", Answer(watches: false).First());
    }

    /// <summary>
    /// The scene goes dark for half a second. What opened then would flash up, and had been shown for many levels.
    /// He leaves just before the offer is due, and one long frame ends both the darkness and the offer's wait.
    /// </summary>
    [Fact]
    public void AnOfferWaitsForWhoLeavesAtOnceToComeBack()
    {
        using var game = new Playthrough();
        Open(game, () => SavedGame.BeginAt(LevelWithHelper));
        while (!Playthrough.IsReady())
            Loop.Frame(Step);
        Frames(4, Step);
        Singleton.Get<GameModeManager>()!.openMergeAreaButton!.Press();
        Loop.Frame(Step);
        while (Engine.Scenes.Active == GameModeHelper.SwordSceneName)
        {
            Assert.Null(ForgePlayer.InTheWay);
            Loop.Frame(2 * Step);
        }
        Answer(watches: false);
        GoOn(game, isClosed: false);
        Assert.Equal("Helper", Answer(watches: false).First());
    }

    /// <summary>What he has bought is shown to him first.</summary>
    [Fact]
    public void NothingOpensOverAPurchase()
    {
        using var game = new Playthrough();
        Open(game, () => SavedGame.BeginAt(LevelWithSuperOre));
        Answer(watches: false);
        Engine.Scenes.Load(GameModeHelper.MeltSceneName);
        Frames(40, Step);
        ForgePlayer.InTheWay!.directClaimButton!.MyButton!.Press();
        Frames(10, Step);
        Assert.Null(ForgePlayer.InTheWay);
        Assert.Equal(["Element"], Answer(watches: false));
    }

    /// <summary>Whoever takes it gets another board, and what is due there must not go with the old one.</summary>
    [Fact]
    public void ANewWeaponLeavesTheNextOfferToItsOwnBoard()
    {
        using var game = new Playthrough();
        Open(
            game,
            () =>
            {
                SavedGame.BeginAt(LevelWithElement);
                new LocalDiskSaveManager(SavePathHelper.UpgradePath).Save(
                    new UpgradeSaveData { ForgeLevel = SwordRemote.AxeUnlockForgeLevel }
                );
            }
        );
        Answer(watches: false);
        Engine.Scenes.Load(GameModeHelper.MeltSceneName);
        Frames(40, Step);
        ForgePlayer.InTheWay!.directClaimButton!.MyButton!.Press();
        Loop.Frame(Step);
        Assert.True(SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe));
        Assert.Equal(["Element"], Answer(watches: false));
    }

    /// <summary>It has no other way out than to be taken.</summary>
    [Fact]
    public void EscapeTakesThePresentBeforeTheSecondFight()
    {
        using var game = new Playthrough();
        Open(game, () => SavedGame.BeginAtBoss(2));
        Engine.Scenes.Load(GameModeHelper.BattleSceneName);
        Frames(40, Step);
        Close(ForgePlayer.InTheWay!, "The present", watches: false);
        Assert.Contains(
            Singleton.Get<StartUpgradeManager>()!.buttonControllers.Values,
            boost => boost.IsActivated
        );
    }

    /// <summary>It would lose, and reads why.</summary>
    [Fact]
    public void AYoungAxeIsInvitedToTheLeagueAndWarned()
    {
        using var game = new Playthrough();
        Open(game, () => SavedGame.BeginAt(LevelWithInvitation, hasAxe: true));
        Assert.Contains("Versus", Answer(watches: false));
        Singleton.Get<GameModeManager>()!.battleButton!.Press();
        Loop.Frame(Step);
        Assert.StartsWith("Your sword is stronger", ForgePlayer.InTheWay!.GetDescription());
    }

    static void Open(Playthrough game, Action save)
    {
        Loop.Quit();
        game.Restart();
        Services.Store = new LocalStore { Answer = true };
        save();
        Engine.Scenes.Load(0);
    }

    /// <summary>From the forge, with the sword, whatever has been unlocked there.</summary>
    static void GoOn(Playthrough game, bool isClosed)
    {
        GameModeHelper.ChangeTargetGameMode(GameModesType.Sword);
        SwordModeHelper.ChangeSwordMode(SwordModeTypes.Sword);
        if (isClosed)
            Open(game, () => { });
        else
            Playthrough.LeaveFor(() => GameModeHelper.ChangeGameMode(GameModesType.Sword));
    }

    static void WinRun()
    {
        ReactiveMessageHelper.Publish(new OnFirstTouchREvent());
        Frames(2, Step);
        Singleton.Get<ScoreManager>()!.IncreaseScore(100);
        Records.Upgrade.ForgeLevel += ForgeLevelsPerRun;
        ReactiveMessageHelper.Publish(
            new OnHighScoreEndedREvent(IsHorizontalHighScore: true, IsFinishedSwordDoor: false)
        );
    }

    /// <summary>To a better ore than ever.</summary>
    static void Merge(int ore)
    {
        var button = Singleton.Get<MergeUI>()!.oreLevelUpButton;
        if (button is { Usable: true, Entity.ShownInTree: true })
            button.Press();
        Singleton.Get<OreController>()!.Get<OreOffers>()!.CheckMergeOffer(ore);
    }

    /// <summary>All that come, in their order, without what follows a claim.</summary>
    static List<string> Answer(bool watches)
    {
        var names = new List<string>();
        for (float quiet = 0; quiet < Quiet; quiet += Step)
        {
            Loop.Frame(Step);
            if (Engine.Scenes.Active != GameModeHelper.MeltSceneName && !Playthrough.IsReady())
                quiet = 0;
            var popup = ForgePlayer.InTheWay;
            if (Singleton.Get<DailyQuestManager>() is { questPanel.Shown: true })
            {
                Assert.True(popup == null, "An offer covers the quests.");
                names.Add("Quests");
            }
            if (ForgePlayer.ClosePanel())
                quiet = 0;
            if (popup == null)
                continue;
            string name = popup.Entity.Name.Split(" (")[0];
            if (!name.EndsWith(" taken", StringComparison.Ordinal))
                names.Add(name);
            Close(popup, name, watches);
            quiet = 0;
        }
        return names;
    }

    /// <summary>Who takes no film leaves with Escape.</summary>
    static void Close(PopupOffer popup, string name, bool watches)
    {
        bool IsOpen() => ForgePlayer.AllInTheWay.Contains(popup);
        for (float time = 0; time < LongestToClose && IsOpen(); time += Step)
        {
            if (!watches)
                Keys.Feed(Keys.Escape);
            Loop.Frame(Step);
            Assert.True(ForgePlayer.AllInTheWay.Count() <= 1, $"Something comes over {name}.");
            if (watches)
                ForgePlayer.Answer(popup, watches);
        }
        Assert.False(IsOpen(), $"{name} stays for too long.");
    }
}
