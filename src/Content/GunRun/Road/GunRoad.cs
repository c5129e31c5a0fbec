/*
 * Builds a level's road from pieces, each with its place along z. Build hangs everything under one
 * Road entity: AddPiece shows the mesh, which ModelOf makes on first use and then finds in the
 * Catalog, and AddGround marks raised ground and holes. For deadly pieces AddHole then adds the
 * sensors of each hole, and AddSign sets an arrow before it. The helpers share one z, the near
 * edge of the piece, from which it runs GunRoadModel.Length metres on.
 */
using Ashbrand.Content.Run;
using Ashbrand.Content.Scenes;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>The road of one level, with its holes.</summary>
static class GunRoad
{
    /// <summary>The blue sides by which players know this one.</summary>
    const int Sides = 3;
    const float Thickness = .2f;

    /// <summary>Who falls sinks half a metre with each metre ahead.</summary>
    const float FallFrom = .5f;
    /// <summary>
    /// The fall sensor reaches from FallFrom down to this depth, in metres below the road.
    /// </summary>
    const float FallTo = 4;
    const float TriggerBefore = 1;
    /// <summary>
    /// Who steps off at the far edge and sinks half a metre per metre is at FallFrom one metre
    /// later, well within these four.
    /// </summary>
    const float TriggerBehind = 4;
    const float PassedBy = 2;

    public static void Build(Entity level, IEnumerable<(float Z, RoadPiece Piece)> pieces)
    {
        var road = Entity.New("Road", level);
        foreach (var (z, piece) in pieces)
        {
            var lane = piece.Lane;
            AddPiece(road, piece, z);
            AddGround(road, piece, z);
            if (!piece.IsDeadly)
                continue;
            // Only deadly pieces get here. The holes of other pieces are marked as ground too, but
            // have no sensors and no signs.
            foreach (var hole in lane.Holes)
                AddHole(road, hole, z);
            AddSign(road, lane, z);
        }
    }

    static void AddPiece(Entity road, RoadPiece piece, float z)
    {
        // The borders of the lane are the name of its mesh, so pieces with equal lanes share one.
        var mesh = piece.IsPipe
            ? ModelOf("half-pipe", HalfPipe.Model)
            : ModelOf(
                $"{piece.Lane.Left}, {piece.Lane.Right}",
                () => GunRoadModel.Build(piece.Lane)
            );
        var shown = road.Show("Piece", mesh, new Vector3(0, piece.Height, z));
        shown.CastsShadow = false;
        shown.Shared = [RoadLooks.Slabs, RoadLooks.OfLevel(Sides)];
    }

    /// <summary>What isn't just the flat road.</summary>
    static void AddGround(Entity road, RoadPiece piece, float z)
    {
        // A piece at height 0 adds no Ground for its lane, only for its holes.
        if (piece.Height > 0)
        {
            var ground = AddGround(road, piece.Lane, z);
            ground.Height = piece.Height;
            ground.Bend = piece.IsPipe ? HalfPipe.HeightAt : null;
        }
        foreach (var hole in piece.Lane.Holes)
            AddGround(road, hole, z).IsHole = true;
    }

    static Ground AddGround(Entity road, RoadLane lane, float z)
    {
        var entity = Entity.New("Ground", road);
        // Centred across but not along: a lane from -1 to 3 gets x = 1 and a HalfWidth of 2, while
        // z stays at the near edge.
        entity.LocalPosition = new Vector3((lane.Left + lane.Right) / 2, 0, z);
        return entity.Add<Ground>(it =>
            (it.HalfWidth, it.Length) = (lane.Width / 2, GunRoadModel.Length)
        );
    }

    /// <summary>
    /// The name alone decides whether a mesh is made or reused, so it must tell apart all that
    /// build can shape differently. The same build also goes to AtDetail for the level at 30, so it
    /// must be repeatable.
    /// </summary>
    static Mesh ModelOf(string name, Func<MeshBuilder> build)
    {
        string path = $"Models/GunRoad/{name}";
        if (!Catalog.Has(path))
            MadeOnce.Add(
                path,
                () =>
                    build()
                        .ToMesh("road", crease: 44)
                        .With(Meshes.AtDetail(.3f, build).ToLevel(30, crease: 46))
            );
        return Catalog.Load<Mesh>(path)!;
    }

    static void AddHole(Entity road, RoadLane hole, float z)
    {
        const float Length = GunRoadModel.Length;
        var root = Entity.New("Hole", road);
        root.LocalPosition = new Vector3((hole.Left + hole.Right) / 2, 0, z);
        root.Layer = Layers.Of(GameLayers.Road);
        var edge = AddBox(root, new(hole.Width, Thickness, Length), new(0, 0, Length / 2));

        var below = Entity.New("Fall", root);
        // Spans z from -1 to 9 around a hole of 0 to 5, heights from -4 to -.5, and one metre more
        // than the hole on each side.
        AddBox(
            below,
            new(hole.Width + 2, FallTo - FallFrom, Length + TriggerBefore + TriggerBehind),
            new(0, -(FallFrom + FallTo) / 2, (Length + TriggerBehind - TriggerBefore) / 2)
        );
        var passed = Entity.New("Passed", root);
        root.Add<EmptyRoad>(it =>
        {
            it.myCollider = edge;
            it.playerDetector = below.Add<PlayerDetector>();
            it.levelEndPlayerDetector = passed.Add<LevelEndPlayerDetector>(far =>
            {
                far.checkFarAwayInteraction = true;
                // Seven metres from the near edge, where this entity stands: two past the far end.
                far.distanceToEnableFarAwayInteraction = Length + PassedBy;
            });
        });
    }

    static Collider AddBox(Entity entity, Vector3 size, Vector3 centre) =>
        entity.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = size };
            it.Centre = centre;
            it.IsSensor = true;
        });

    /// <summary>A sign before the edge of the hole; its arrow points to the lane.</summary>
    static void AddSign(Entity road, RoadLane lane, float z)
    {
        const float Before = 1.2f;
        const float FromEdge = .55f;
        bool isLeft = lane.Left == RoadLane.Whole.Left;
        foreach (var hole in lane.Holes)
        {
            // For a lane from -1 to 1, the right hole starts at 1, so its sign stands at 1.55 and
            // points left; the left hole ends at -1, so its sign stands at -1.55 and points right.
            bool pointsLeft = isLeft || hole.Left > lane.Left;
            float x = pointsLeft ? hole.Left + FromEdge : hole.Right - FromEdge;
            var sign = road.Show(
                "Arrow",
                GunRunModels.Of("Arrow sign"),
                new Vector3(x, 0, z - Before)
            );
            sign.GroundShade = .3f;
            // Turned about, the same arrow points the other way.
            sign.Entity.LocalScale = new Vector3(pointsLeft ? -1 : 1, 1, 1);
        }
    }
}
