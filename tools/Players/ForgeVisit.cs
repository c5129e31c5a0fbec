using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Tools;

/// <summary>The way from one run to the next, as players go it.</summary>
public static class ForgeVisit
{
    const float FrameSeconds = 1 / 60f;
    const float LongestWay = 20;
    const float LongestMelt = 150;

    /// <summary>Between two offers.</summary>
    const float LongestPause = .6f;

    public static bool IsOpen =>
        Scenes.Active == GameModeHelper.MeltSceneName && Singleton.Get<MergeUI>() != null;

    /// <summary>From the end of a run on, past all that is offered. False when it doesn't open.</summary>
    public static bool Reach(bool watches = false)
    {
        Pointer.Feed(0, default, false);
        for (float time = 0; time < LongestWay && !IsOpen; time += FrameSeconds)
        {
            Loop.Frame(FrameSeconds);
            ForgePlayer.ClosePanel();
            ForgePlayer.Answer(ForgePlayer.InTheWay, watches);
        }
        return IsOpen;
    }

    /// <summary>What awaits him there opens by itself, one after the other.</summary>
    public static void AnswerOffers(bool watches)
    {
        for (float quiet = 0; quiet < LongestPause; quiet += FrameSeconds)
        {
            if (ForgePlayer.InTheWay != null)
                quiet = 0;
            Loop.Frame(FrameSeconds);
            ForgePlayer.Answer(ForgePlayer.InTheWay, watches);
        }
    }

    /// <summary>Spends, and melts the next sword. False when that has no end.</summary>
    public static bool Melt()
    {
        var smith = new ForgePlayer();
        float start = Clock.Now;
        while (IsOpen && Clock.Now - start < LongestMelt)
            smith.Act();
        return !IsOpen;
    }
}
