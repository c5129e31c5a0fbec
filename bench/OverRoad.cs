using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Tools;

namespace Ashbrand.Bench;

/// <summary>What a player opens from the road before he runs.</summary>
static class OverRoad
{
    const int Level = 30;
    const int FramesBefore = 120;

    public static readonly (string Name, Action Press)[] Rooms =
    [
        ("store", () => Singleton.Get<StoreUIManager>()!.OpenStore()),
        ("roadmap of levels", () => Roadmaps.levelRoadmapButton!.Press()),
        ("collection", () => Roadmaps.roadmapButton!.Press()),
    ];

    static RoadmapController3D Roadmaps => Singleton.Get<RoadmapController3D>()!;

    public static void Stand()
    {
        SavedGame.BeginAt(Level);
        Scenes.Load(GameModeHelper.SwordSceneName);
        // Offers come by themselves, and would be measured instead.
        for (int frame = 0; frame < FramesBefore; frame++)
            if (!ForgePlayer.MakeWay())
                Loop.Frame(Clock.StepDelta);
    }
}
