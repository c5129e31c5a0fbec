using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Run;

/// <summary>The road without end.</summary>
static class RunRoad
{
    /// <summary>
    /// What is behind the player, the way between two checks at full speed, and as far as one sees.
    /// </summary>
    const int PieceCount = 24;
    const int PiecesBehind = 2;

    public static RoadLooper Build()
    {
        var root = Entity.New("Road");
        var pieces = BuildPieces(root);
        root.Add<LevelColours>(colours => colours.Pieces = pieces);
        return root.Add<RoadLooper>(road =>
        {
            road.roadList = pieces;
            road.roadSize = RoadModel.Length;
        });
    }

    /// <summary>
    /// The pieces of the road one behind the other, in the colours of the first level.
    /// </summary>
    public static List<RoadBase> BuildPieces(Entity root)
    {
        var pieces = new List<RoadBase>();
        for (int i = 0; i < PieceCount; i++)
            pieces.Add(BuildPiece(root, i - PiecesBehind));
        return pieces;
    }

    static RoadBase BuildPiece(Entity root, int index)
    {
        var piece = Entity.New("Piece", root);
        piece.LocalPosition = Vector3.UnitZ * (index * RoadModel.Length);
        var renderer = piece.Add<Renderer>(it =>
        {
            it.Mesh = RoadLooks.Mesh;
            it.CastsShadow = false;
            it.Shared = [new Material(), RoadLooks.OfLevel(0)];
        });
        return piece.Add<RoadBase>(road => road.sideRenderer = renderer);
    }
}

/// <summary>The road begins in the colour of the saved level. Doors change it later.</summary>
public sealed class LevelColours : Component
{
    public List<RoadBase> Pieces = [];

    protected override void OnCreated()
    {
        int level = Records.Core.ActiveSectorLevel;
        var material = RoadLooks.OfLevel(level);
        foreach (var piece in Pieces)
            piece.sideRenderer!.Shared[1] = material;
        Get<RoadLooper>()!.startMaterial = material;
    }
}
