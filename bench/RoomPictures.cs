using Ashbrand.Content;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Tools;

namespace Ashbrand.Bench;

/// <summary>
/// What a picture of each room costs the processor, beside one of the road: a room that is dearer makes
/// the window step its quality down as soon as it is entered.
/// </summary>
static class RoomPictures
{
    const int Boss = 10;
    const int FramesBefore = 120;
    const int Frames = 30;

    /// <summary>Of what the road takes.</summary>
    const double MostPercent = 130;

    static readonly (string Name, Action Open)[] rooms =
    [
        ("gun run", () => GunRun.Open()),
        ("arena", OpenArena),
        .. OverRoad.Rooms.Select(room => (room.Name, (Action)(() => OpenOverRoad(room.Press)))),
        (
            "quests",
            () => OpenOverRoad(() => Singleton.Get<DailyQuestManager>()!.openButton!.Press())
        ),
    ];

    /// <summary>`draw` is what the window does in a frame.</summary>
    public static IEnumerable<Figure> Measure(Action draw)
    {
        static void OpenRoad() => OpenOverRoad(static () => { });
        // The first pictures cost more, whatever they show.
        Cost(OpenRoad, draw);
        double road = Cost(OpenRoad, draw);
        yield return new Figure("drawn, road", "-", $"{road:0} ms of one core", true);
        foreach (var (name, open) in rooms)
            yield return Undisturbed.Measure(() =>
            {
                double percent = 100 * Cost(open, draw) / Cost(OpenRoad, draw);
                return Figure.Below($"drawn, {name}, road = 100", MostPercent, percent, "%");
            });
    }

    /// <summary>
    /// Milliseconds of processor time. Drawing threads count too.
    /// </summary>
    static double Cost(Action open, Action draw)
    {
        Loop.Reset();
        GameContent.Register();
        open();
        Step(FramesBefore);
        Loop.Draw = draw;
        Step(Frames);
        var before = Environment.CpuUsage.TotalTime;
        Step(Frames);
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Frames;
    }

    static void Step(int frames)
    {
        for (int i = 0; i < frames; i++)
            Loop.Frame(Clock.StepDelta);
    }

    static void OpenOverRoad(Action open)
    {
        OverRoad.Stand();
        open();
    }

    static void OpenArena()
    {
        SavedGame.BeginAtBoss(Boss);
        Scenes.Load(GameModeHelper.BattleSceneName);
    }
}
