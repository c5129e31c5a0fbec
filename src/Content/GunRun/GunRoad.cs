using Ashbrand.Content.Run;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.GunRun;

/// <summary>The road of the run, with the blue sides by which players know this one.</summary>
static class GunRoad
{
    const int Sides = 3;

    public static List<RoadBase> Build()
    {
        var pieces = RunRoad.BuildPieces(Entity.New("Road"));
        foreach (var piece in pieces)
            piece.sideRenderer!.Shared[1] = RoadLooks.OfLevel(Sides);
        return pieces;
    }
}
