using Ashbrand.Content.Tests.Runs;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Store;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Offers;

/// <summary>How often offers come, over what most players see of the game.</summary>
public sealed class RhythmTests
{
    const int Levels = 100;

    /// <summary>Then the game is closed and opened again.</summary>
    const int LevelsAtATime = 3;

    /// <summary>Nothing more comes after so long.</summary>
    const float Quiet = 2;

    /// <summary>From the moment in which it is seen.</summary>
    const float LongestToClose = 2;
    const int MostInARow = 3;

    readonly Dictionary<int, List<string>> shown = [];

    [Fact]
    public void OffersAreFewAndEasyToRefuse()
    {
        using var game = new Playthrough();
        for (int level = 1; level <= Levels; level++)
        {
            if (level % LevelsAtATime == 1)
            {
                game.Restart();
                Services.Store = new LocalStore();
                SavedGame.BeginAt(level);
                game.Open();
            }
            else
                game.Between(() => SavedGame.BeginAt(level));
            shown[level] = Refuse(level);
        }
        foreach (var (level, names) in shown)
            Console.WriteLine($"{level}: {string.Join(", ", names)}");
        Assert.InRange(shown.Values.Average(names => names.Count), 1, 2);
    }

    /// <summary>All that come, in their order.</summary>
    static List<string> Refuse(int level)
    {
        var names = new List<string>();
        for (float quiet = 0; quiet < Quiet; quiet += FrameSeconds)
        {
            Loop.Frame(FrameSeconds);
            if (ForgePlayer.InTheWay is not { } popup)
                continue;
            string name = $"{popup.Entity.Name} {popup.GetTitle()}";
            Assert.False(names.LastOrDefault() == name, $"{name} comes again at level {level}.");
            names.Add(name);
            Assert.True(names.Count <= MostInARow, $"Level {level}: {string.Join(", ", names)}");
            Close(popup, $"{name} at level {level}");
            quiet = 0;
        }
        return names;
    }

    static void Close(PopupOffer popup, string name)
    {
        for (float time = 0; time < LongestToClose; time += FrameSeconds)
        {
            Loop.Frame(FrameSeconds);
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
