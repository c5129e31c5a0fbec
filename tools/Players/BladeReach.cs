/*
 * Learns from the blade's collider how much room a swing takes, measured from the hero's position.
 * `Watch` is to be called again and again during a run; it keeps the latest spans, and once there
 * are enough it derives `Aside` and `Ahead` from them. Until then both keep their starting values.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;

namespace Ashbrand.Tools;

/// <summary>How far the swinging blade goes to the sides of the hand, as its player has learned to know it.</summary>
public sealed class BladeReach
{
    const int FramesKept = 90;
    const int FewestFrames = 60;

    readonly Queue<(float Left, float Right, float Ahead)> strokes = new();

    /// <summary>To either side.</summary>
    public float Aside { get; private set; } = 1.2f;
    public float Ahead { get; private set; } = 1.3f;

    public void Watch(Player hero)
    {
        // Without a living sword or a box on its power part nothing is noted, and older strokes
        // stay.
        if (hero.MeltedSword is not { } sword || !sword.IsAlive())
            return;
        if (sword.GetSwordPart(SwordPartsType.Power) is not { colList: [var edge, ..] })
            return;
        if (edge.Shape is not Box box)
            return;
        strokes.Enqueue(SpanOf(edge, box, hero.Entity.Position));
        if (strokes.Count > FramesKept)
            strokes.Dequeue();
        if (strokes.Count < FewestFrames)
            return;
        // Half the whole width swept, whichever side it leans to: from -1 to 1.4 gives 1.2.
        Aside = (strokes.Max(it => it.Right) - strokes.Min(it => it.Left)) / 2;
        Ahead = strokes.Average(it => it.Ahead);
    }

    static (float Left, float Right, float Ahead) SpanOf(Collider edge, Box box, Vector3 hand)
    {
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        for (int corner = 0; corner < 8; corner++)
        {
            // Each bit of the number picks one side: corner 5, binary 101, is +.5, -.5, +.5.
            var side = new Vector3(
                (corner & 1) - .5f,
                (corner >> 1 & 1) - .5f,
                (corner >> 2) - .5f
            );
            var point = edge.Entity.PointOutside(edge.Centre + box.Size * side) - hand;
            (low, high) = (Vector3.Min(low, point), Vector3.Max(high, point));
        }
        return (low.X, high.X, (low.Z + high.Z) / 2);
    }
}
