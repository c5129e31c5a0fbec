/*
 * Builds the climbing finale and registers it, with its meshes and its segment, in the catalogue.
 * Build and BuildSegment load the base, the star and the segment by the names that Register gives
 * them, so a name has to change in both places. Build makes one tree of entities and hands its
 * parts to ChunkHighScore, while BuildSegment copies the segment template, places the copy and
 * labels it. Along Z the entrance lies at -4, the foot at -1.5 and the tower at 1.9.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Finales;

/// <summary>The finale that climbs: a tower of segments that the sword cuts from the bottom up.</summary>
static class Tower
{
    public const string Path = "Finales/Tower";
    const string StarPath = "Models/Tower star";
    /// <summary>
    /// The star's height is worked out from this count too, so it stays on top when the number
    /// changes.
    /// </summary>
    const int SegmentCount = 80;
    const float Entrance = -4;
    const float Foot = -1.5f;

    /// <summary>Metres from where the runner climbs to the face of the tower.</summary>
    const float Distance = 3.4f;

    /// <summary>Above the road: where the blade is when the climb begins.</summary>
    const float FirstSegment = 3.2f;

    public static void Register()
    {
        MadeOnce.Add("Models/Tower base", () => Base().ToMesh("tower base"));
        MadeOnce.Add(StarPath, () => SignModels.Star().ToMesh("star"));
        Catalog.Template("Finales/Tower segment", () => Segments.BuildStanding().Entity);
        Catalog.Template(Path, Build);
    }

    static Entity Build()
    {
        var root = Entity.New("Tower");
        var box = root.AddSensor(new Vector3(8, 4, .5f));
        box.Centre = new Vector3(0, 2, Entrance);
        var foot = Entity.New("Foot", root);
        foot.LocalPosition = Vector3.UnitZ * Foot;
        foot.AddSensor(new Vector3(8, 4, .5f));
        foot.Add<PlayerHighScoreMoveDirectionChanger>();
        var tower = Entity.New("Segments", root);
        tower.LocalPosition = new Vector3(0, FirstSegment, Foot + Distance);
        var wall = root.Show("Wall", Catalog.Load<Mesh>("Models/Tower base")!);
        wall.Entity.LocalPosition = Vector3.UnitZ * (Foot + Distance);
        var star = tower.Show(
            "Star",
            Catalog.Load<Mesh>(StarPath)!,
            Vector3.UnitY * (HighScoreChunkBase.LengthOf(SegmentCount) + 1.4f)
        );
        star.Entity.LocalScale = new Vector3(3);
        var arrow = Segments.BuildArrow(root);
        arrow.LocalPosition = Vector3.UnitZ * (Foot + Distance - 1);
        var best = Entity.New("New best", arrow);
        best.LocalPosition = Vector3.UnitX * 3.6f;
        root.Add<ChunkHighScore>(it =>
        {
            it.ignoreOpeningAnim = true;
            it.boxCollider = box;
            it.segmentParent = tower;
            it.wall = wall.Entity;
            it.colorList = Segments.Colours;
            it.scoreNames = Segments.Names;
            // Keep this loop after scoreNames: NameOf is asked of the same component. The list
            // runs from the lowest segment to the highest.
            for (int i = 0; i < SegmentCount; i++)
                it.scoreSegments.Add(BuildSegment(tower, i, it.NameOf(i)));
            it.highScoreArrow = arrow;
            it.topScoreTarget = best;
        });
        return root;
    }

    static HighScoreSegment BuildSegment(Entity tower, int index, string name)
    {
        var segment = Catalog.Load<Entity>("Finales/Tower segment")!.Copy(tower);
        segment.LocalPosition = Vector3.UnitY * HighScoreChunkBase.LengthOf(index);
        bool isNamed = HighScoreChunkBase.IsTenth(index);
        var step = segment.Get<HighScoreSegment>()!;
        // A named one fills the gap above it.
        if (isNamed)
            foreach (var half in new[] { step.LeftRenderer!, step.RightRenderer! })
                half.Entity.LocalScale = new Vector3(2.2f, 2, 1.1f);
        var score = step.ScoreField!;
        score.Text = name;
        score.Height = isNamed ? 1.2f : .7f;
        score.Box = new Vector2(isNamed ? 5.4f : 3, 1.6f);
        // Half the depth, times the same 1.1 that deepens a named segment, and .04 more so that
        // the text stands clear of the face. It is used as a negative Z, since the runner comes
        // from there.
        float front = ScoreSegmentModel.TowerDepth / 2 * (isNamed ? 1.1f : 1) + .04f;
        score.Entity.LocalPosition = new Vector3(isNamed ? 0 : 1.4f, isNamed ? 1 : .5f, -front);
        score.Edge = Segments.EdgeOf(index);
        return step;
    }

    static Shaping.MeshBuilder Base()
    {
        var stones = new Shaping.MeshBuilder().Paint(0xFFFFFF, gloss: .5f);
        stones.At(0, .28f).Box(6.6f, .56f, 2.6f, edge: .12f, steps: 3);
        // The middle is at 1.8 and the height is 2.7, so the block reaches from .45 to 3.15: it
        // sinks .11 into the plinth, which ends at .56, and stops .05 below the first segment.
        stones.Paint(0x8E6BFF, gloss: .5f).At(0, FirstSegment / 2 + .2f);
        stones.Box(5.7f, FirstSegment - .5f, 2, edge: .12f, steps: 3);
        stones.Paint(0xFFC73A, gloss: .8f, metal: .7f);
        foreach (int side in new[] { -1, 1 })
        {
            stones.At(side * 3.3f, 1.2f).Box(.5f, 2.4f, .5f, edge: .12f, steps: 2);
            // The ball reaches down to 2.26, which is .14 inside the post that ends at 2.4, so no
            // gap shows.
            stones.At(side * 3.3f, 2.6f).Sphere(.34f, 20, 14);
        }
        return stones.At();
    }
}
