using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Tools;

/// <summary>Plays as an evening goes: a look into all rooms, a run, the forge, and again.</summary>
public static class Evening
{
    const float FrameSeconds = 1 / 60f;
    const float LookSeconds = 1.5f;
    const float LongestWay = 20;

    /// <summary>By the names of the buttons over the road that open them.</summary>
    public static readonly string[] Rooms =
    [
        "SHOP",
        "LOOKS",
        "QUESTS",
        "LEVELS",
        "SWORDS",
        "LEAGUE",
    ];

    static readonly string[] waysOut = ["Back", "Close", "Later"];

    static bool IsOnRoad =>
        Scenes.Active == GameModeHelper.SwordSceneName && Singleton.Get<Level>() != null;

    public static void PlayRound(RoadPlayer player)
    {
        StandOnRoad();
        foreach (string room in Rooms)
            Visit(room);
        PlayedRun.Of(player);
        if (ForgeVisit.Reach())
            ForgeVisit.Melt();
    }

    /// <summary>Where the game waits for the first touch, and nothing lies over it.</summary>
    public static void StandOnRoad()
    {
        for (float time = 0; time < LongestWay && !IsOnRoad; time += FrameSeconds)
            Loop.Frame(FrameSeconds);
        if (!IsOnRoad)
            Scenes.Load(GameModeHelper.SwordSceneName);
        Wait(1);
        for (int i = 0; i < 10; i++)
            if (ForgePlayer.ClosePanel() || ForgePlayer.MakeWay())
                Wait(.3f);
    }

    /// <summary>False when it isn't open to him yet. `look` is called when all of it is there.</summary>
    public static bool Visit(string room, Action? look = null)
    {
        if (!Press(room))
            return false;
        Wait(LookSeconds);
        look?.Invoke();
        if (!Array.Exists(waysOut, Press))
            ForgePlayer.ClosePanel();
        Wait(LookSeconds);
        return true;
    }

    static bool Press(string name)
    {
        var button = Scenes
            .All<Button>()
            .FindLast(it => it.Usable && it.Entity.ShownInTree && it.Entity.Name == name);
        button?.Press();
        return button != null;
    }

    public static void Wait(float seconds)
    {
        for (float time = 0; time < seconds; time += FrameSeconds)
            Loop.Frame(FrameSeconds);
    }
}
