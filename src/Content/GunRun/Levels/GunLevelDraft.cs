using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// Five metres of road: what is left of it, how high it lies, and whether who leaves it falls. Over a void
/// that one jumps nobody does.
/// </summary>
readonly record struct RoadPiece(
    RoadLane Lane,
    float Height = 0,
    bool IsDeadly = false,
    bool IsPipe = false
)
{
    public static readonly RoadPiece Whole = new(RoadLane.Whole);
}

/// <summary>Gathers the things and the road of a level while it is drawn.</summary>
sealed class GunLevelDraft
{
    /// <summary>The pieces of the road meet where stretches begin.</summary>
    public const float FirstPiece = -22;

    readonly List<(float Z, string Line)> lines = [];
    readonly Dictionary<int, RoadPiece> pieces = [];

    /// <summary>Near things first: they appear one after the other.</summary>
    public List<string> Lines => [.. lines.OrderBy(it => it.Z).Select(it => it.Line)];

    public void Put(string template, Vector3 place) => Put(template, place, new());

    public void PutTarget(string template, Vector3 place, int reward) =>
        Put(template, place, new() { IsSliceTarget = true, RewardValue = reward });

    /// <summary>On the road that is laid by then: things on a half-pipe stand on its side, and lean.</summary>
    public void Put(string template, Vector3 place, ShooterSliceTargetSpawnData worth)
    {
        var angles = Vector3.Zero;
        if (pieces.GetValueOrDefault(PieceAt(place.Z)).IsPipe)
        {
            place.Y += HalfPipe.HeightAt(place.X);
            angles.Z = HalfPipe.LeanAt(place.X);
        }
        lines.Add(
            (
                place.Z,
                new ShooterSliceTargetLevelData(
                    template,
                    new(place, angles, Vector3.One),
                    worth
                ).Encode()
            )
        );
    }

    /// <summary>A hole as long as a piece, with a lane that leads past it.</summary>
    public void BreakRoad(float z, float laneMiddle, float laneWidth) =>
        pieces[PieceAt(z)] = new(
            new RoadLane(
                MathF.Max(laneMiddle - laneWidth / 2, RoadLane.Whole.Left),
                MathF.Min(laneMiddle + laneWidth / 2, RoadLane.Whole.Right)
            ),
            IsDeadly: true
        );

    public void RaiseRoad(float from, float to, float height, bool isPipe) =>
        Lay(from, to, new(RoadLane.Whole, height, IsPipe: isPipe));

    public void LeaveOutRoad(float from, float to) => Lay(from, to, new(RoadLane.None));

    void Lay(float from, float to, RoadPiece piece)
    {
        for (int i = PieceAt(from); i < PieceAt(to); i++)
            pieces[i] = piece;
    }

    static int PieceAt(float z) => (int)MathF.Floor((z - FirstPiece) / GunRoadModel.Length);

    /// <summary>From behind the player to the finale.</summary>
    public IEnumerable<(float Z, RoadPiece Piece)> Road(float length)
    {
        int count = (int)MathF.Ceiling((length - FirstPiece) / GunRoadModel.Length) + 2;
        for (int i = 0; i < count; i++)
            yield return (
                FirstPiece + i * GunRoadModel.Length,
                pieces.GetValueOrDefault(i, RoadPiece.Whole)
            );
    }
}
