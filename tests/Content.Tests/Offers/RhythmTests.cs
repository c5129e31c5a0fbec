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

    const int ForgeLevelsPerRun = 3;

    /// <summary>Windows need no smooth picture.</summary>
    const float Step = 1 / 20f;

    /// <summary>Nothing more comes after so long.</summary>
    const float Quiet = 2;

    /// <summary>From the moment in which it is seen.</summary>
    const float LongestToClose = 4;

    /// <summary>What belongs to a level comes right before it.</summary>
    static readonly Dictionary<int, string> expected = new()
    {
        [9] = "Versus",
        [11] = "Quests",
        [12] = "Versus",
        [13] = "Helper",
        [20] = "Bundle",
        // The club is due here, too.
        [30] = "Versus",
        [40] = "Bundle",
        [50] = "Club",
    };

    /// <summary>All others come when there is room. "Offer" tells of the axe and of the gun.</summary>
    static readonly (string Window, int Times)[] waiting =
    [
        ("Prize", 9),
        ("Offer", 2),
        ("Tickets of the forge", 1),
        ("Element", 3),
        ("Super ore for money", 2),
        ("Club", 2),
        ("No ads", 1),
        ("Star", 3),
        ("Helper", 2),
    ];

    /// <summary>
    /// After so many levels the game is closed and opened again. Then the first one has no advertisements yet, and
    /// what belongs there waits, too.
    /// </summary>
    [Theory]
    [InlineData(false, 5, 7)]
    [InlineData(true, 7, 8)]
    public void OneWindowOpensBetweenTwoRunsAndTheOthersWait(
        bool watches,
        int levelsAtATime,
        int levelWithBoost
    )
    {
        using var game = new Playthrough();
        Open(game, () => SavedGame.BeginAt(FirstLevel));
        Answer(watches);
        var came = new Dictionary<int, string>();
        for (int level = FirstLevel + 1; level <= LastLevel; level++)
        {
            WinRun();
            var names = Answer(watches);
            Merge(level);
            names.AddRange(Answer(watches));
            GoOn(game, isClosed: level % levelsAtATime == 0);
            names.AddRange(Answer(watches));
            Assert.True(
                names is ["Spin"] or ["Spin", _],
                $"Before level {level}: {string.Join(", ", names)}"
            );
            came[level] = names.ElementAtOrDefault(1) ?? "";
        }
        Assert.Equal("Boost", came[levelWithBoost]);
        Assert.Equal(expected, came.Where(it => expected.ContainsKey(it.Key)).ToDictionary());
        Assert.All(
            waiting,
            it => Assert.True(came.Values.Count(it.Window.Equals) >= it.Times, it.Window)
        );
    }

    /// <summary>It would lose. Who goes there by himself reads why.</summary>
    [Fact]
    public void AYoungAxeIsNotInvitedToTheLeague()
    {
        using var game = new Playthrough();
        Open(game, () => SavedGame.BeginAt(LevelWithInvitation, hasAxe: true));
        Assert.DoesNotContain("Versus", Answer(watches: false));
        Singleton.Get<GameModeManager>()!.battleButton!.Press();
        Loop.Frame(Step);
        Assert.StartsWith("Your sword is stronger", ForgePlayer.InTheWay!.GetDescription());
    }

    static void Open(Playthrough game, Action save)
    {
        Loop.Quit();
        game.Restart();
        Services.Store = new LocalStore();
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
        AdsStatic.IncreaseWatchedInterCount();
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

    static void Close(PopupOffer popup, string name, bool watches)
    {
        for (float time = 0; time < LongestToClose && popup.IsAlive(); time += Step)
        {
            Loop.Frame(Step);
            Assert.True(
                Engine.Scenes.All<PopupOffer>().Count(it => it.closeButton != null) <= 1,
                $"Something comes over {name}."
            );
            ForgePlayer.Answer(popup, watches);
        }
        Assert.False(popup.IsAlive(), $"{name} stays for too long.");
    }
}
