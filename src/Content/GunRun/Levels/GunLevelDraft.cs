using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>Gathers the things and the road of a level while it is drawn.</summary>
sealed class GunLevelDraft
{
    /// <summary>The pieces of the road meet where stretches begin.</summary>
    public const float FirstPiece = -22;

    readonly List<(float Z, string Line)> lines = [];
    readonly Dictionary<int, RoadLane> lanes = [];

    /// <summary>Near things first: they appear one after the other.</summary>
    public List<string> Lines => [.. lines.OrderBy(it => it.Z).Select(it => it.Line)];

    public void Put(string template, Vector3 place) => Put(template, place, new());

    public void PutTarget(string template, Vector3 place, int reward) =>
        Put(template, place, new() { IsSliceTarget = true, RewardValue = reward });

    public void Put(string template, Vector3 place, ShooterSliceTargetSpawnData worth) =>
        lines.Add(
            (
                place.Z,
                new ShooterSliceTargetLevelData(
                    template,
                    new(place, Vector3.Zero, Vector3.One),
                    worth
                ).Encode()
            )
        );

    /// <summary>A hole as long as a piece, with a lane that leads past it.</summary>
    public void BreakRoad(float z, float laneMiddle, float laneWidth) =>
        lanes[PieceAt(z)] = new RoadLane(
            MathF.Max(laneMiddle - laneWidth / 2, RoadLane.Whole.Left),
            MathF.Min(laneMiddle + laneWidth / 2, RoadLane.Whole.Right)
        );

    static int PieceAt(float z) => (int)MathF.Round((z - FirstPiece) / GunRoadModel.Length);

    /// <summary>From behind the player to the finale.</summary>
    public IEnumerable<(float Z, RoadLane Lane)> Road(float length)
    {
        int count = (int)MathF.Ceiling((length - FirstPiece) / GunRoadModel.Length) + 2;
        for (int i = 0; i < count; i++)
            yield return (
                FirstPiece + i * GunRoadModel.Length,
                lanes.GetValueOrDefault(i, RoadLane.Whole)
            );
    }
}
