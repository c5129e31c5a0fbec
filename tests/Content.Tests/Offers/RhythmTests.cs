using Ashbrand.Content.Tests.Runs;
using Ashbrand.Game;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Offers;

/// <summary>How often offers come, over what most players see of the game.</summary>
public sealed class RhythmTests
{
    const int Levels = 100;
    const int LevelWithInvitation = 9;

    /// <summary>Then the game is closed and opened again.</summary>
    const int LevelsAtATime = 4;

    /// <summary>Windows need no smooth picture.</summary>
    const float Step = 1 / 20f;

    /// <summary>Nothing more comes after so long.</summary>
    const float Quiet = 2;

    /// <summary>From the moment in which it is seen.</summary>
    const float LongestToClose = 2;
    const int MostInARow = 2;

    /// <summary>What levels begin with.</summary>
    static readonly Dictionary<int, string> expected = new()
    {
        [1] = "",
        [6] = "",
        [7] = "Boost",
        [8] = "Star",
        [9] = "Versus",
        [13] = "Helper",
        [16] = "No ads",
        [20] = "Bundle",
        [30] = "Club",
        [40] = "Bundle",
        [50] = "Club",
    };

    [Fact]
    public void OffersAreFewAndEasyToRefuse()
    {
        using var game = new Playthrough();
        var counts = new List<int>();
        for (int level = 1; level <= Levels; level++)
        {
            Begin(game, level);
            var names = Refuse(level);
            counts.Add(names.Count);
            if (expected.TryGetValue(level, out string? first))
                Assert.Equal((level, first), (level, names.FirstOrDefault("")));
        }
        Assert.InRange(counts.Average(), .6, 1.2);
    }

    /// <summary>It would lose. Who goes there by himself reads why.</summary>
    [Fact]
    public void AYoungAxeIsNotInvitedToTheLeague()
    {
        using var game = new Playthrough();
        game.Restart();
        SavedGame.BeginAt(LevelWithInvitation, hasAxe: true);
        Engine.Scenes.Load(0);
        Assert.DoesNotContain("Versus", Refuse(LevelWithInvitation));
        Singleton.Get<GameModeManager>()!.battleButton!.Press();
        Loop.Frame(Step);
        Assert.StartsWith("Your sword is stronger", ForgePlayer.InTheWay!.GetDescription());
    }

    static void Begin(Playthrough game, int level)
    {
        // Between two levels lies a run, and mostly an advertisement.
        OfferStatic.ForgetInterruption();
        AdsStatic.IncreaseWatchedInterCount();
        if (level % LevelsAtATime != 1)
        {
            Playthrough.LeaveFor(() => SavedGame.BeginAt(level));
            return;
        }
        game.Restart();
        Services.Store = new LocalStore();
        SavedGame.BeginAt(level);
        Engine.Scenes.Load(0);
    }

    /// <summary>All that come, in their order.</summary>
    static List<string> Refuse(int level)
    {
        var names = new List<string>();
        for (float quiet = 0; quiet < Quiet; quiet += Step)
        {
            Loop.Frame(Step);
            if (!Playthrough.IsReady())
                quiet = 0;
            var popup = ForgePlayer.InTheWay;
            if (Quests is { } quests)
            {
                Assert.True(popup == null, $"An offer covers the quests at level {level}.");
                quests.Press();
            }
            if (popup == null)
                continue;
            string name = popup.Entity.Name.Split(" (")[0];
            Assert.False(names.LastOrDefault() == name, $"{name} comes again at level {level}.");
            names.Add(name);
            Assert.True(names.Count <= MostInARow, $"Level {level}: {string.Join(", ", names)}");
            Close(popup, $"{name} at level {level}");
            quiet = 0;
        }
        return names;
    }

    /// <summary>What closes them, while they are open.</summary>
    static Button? Quests =>
        Singleton.Get<DailyQuestManager>() is { questPanel.Shown: true } quests
            ? quests.closeButton
            : null;

    static void Close(PopupOffer popup, string name)
    {
        for (float time = 0; time < LongestToClose; time += Step)
        {
            Loop.Frame(Step);
            Assert.True(
                Engine.Scenes.All<PopupOffer>().Count(it => it.closeButton != null) <= 1,
                $"Something comes over {name}."
            );
            if (ForgePlayer.Answer(popup))
                return;
        }
        Assert.Fail($"{name} can't be refused for too long.");
    }
}
