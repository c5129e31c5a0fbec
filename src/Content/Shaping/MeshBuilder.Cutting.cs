/*
 * Sorts triangles into two new builders by the side of the plane their corners lie on, and leaves
 * the list of this one as it is. Triangles wholly on one side are passed on unchanged; the others
 * go through `Split`, which puts new corners on the plane and blends normals and colours there.
 * `PropCutter` calls `Slice` first and then adds the caps to both halves.
 */
namespace Ashbrand.Content.Shaping;

public sealed partial class MeshBuilder
{
    /// <summary>Cuts the model in two. The cut stays open; `PropCutter` fills it.</summary>
    public (MeshBuilder Above, MeshBuilder Below) Slice(Plane plane)
    {
        var above = new MeshBuilder { group = group };
        var below = new MeshBuilder { group = group };
        foreach (var triangle in Triangles)
        {
            // A corner exactly on the plane counts as above. `Split` relies on this: the corners
            // it cuts between are never both at height 0, so its divisions hold.
            bool a = Plane.DotCoordinate(plane, triangle.A) >= 0;
            bool b = Plane.DotCoordinate(plane, triangle.B) >= 0;
            bool c = Plane.DotCoordinate(plane, triangle.C) >= 0;
            if (a == b && b == c)
            {
                (a ? above : below).Triangles.Add(triangle);
                continue;
            }
            // One corner is alone on its side; the face is turned until that is corner A.
            var turned =
                b == c ? triangle
                : a == c ? triangle.Turned()
                : triangle.Turned().Turned();
            // Tested again after turning, since the lone corner can be on either side.
            bool aloneAbove = Plane.DotCoordinate(plane, turned.A) >= 0;
            var (alone, pair) = aloneAbove ? (above, below) : (below, above);
            Split(turned, plane, alone, pair);
        }
        return (above, below);
    }

    /// <summary>Leaves a triangle on the side of corner A and two on the other side.</summary>
    static void Split(in Triangle whole, Plane plane, MeshBuilder alone, MeshBuilder pair)
    {
        float height = Plane.DotCoordinate(plane, whole.A);
        // The share of the way from A to the plane. Heights of 3 and -1 give 3 / 4 = .75; with A
        // below, -1 and 3 give -1 / -4 = .25, so the signs cancel out.
        float shareB = height / (height - Plane.DotCoordinate(plane, whole.B));
        float shareC = height / (height - Plane.DotCoordinate(plane, whole.C));
        var cutB = Vector3.Lerp(whole.A, whole.B, shareB);
        var cutC = Vector3.Lerp(whole.A, whole.C, shareC);
        var normalB = MixNormals(whole.NormalA, whole.NormalB, shareB);
        var normalC = MixNormals(whole.NormalA, whole.NormalC, shareC);
        uint colourB = Tint.MixPacked(whole.ColourA, whole.ColourB, shareB);
        uint colourC = Tint.MixPacked(whole.ColourA, whole.ColourC, shareC);
        alone.Triangles.Add(
            whole with
            {
                B = cutB,
                C = cutC,
                NormalB = normalB,
                NormalC = normalC,
                ColourB = colourB,
                ColourC = colourC,
            }
        );
        // The other side keeps four corners: cutB, B, C, cutC. They become cutB, B, C and cutB, C,
        // cutC, in the same turning direction as the whole, so the faces still look the same way.
        var rest = whole with { A = cutB, NormalA = normalB, ColourA = colourB };
        pair.Triangles.Add(rest);
        pair.Triangles.Add(
            rest with
            {
                B = whole.C,
                C = cutC,
                NormalB = whole.NormalC,
                NormalC = normalC,
                ColourB = whole.ColourC,
                ColourC = colourC,
            }
        );
    }

    /// <summary>
    /// A zero normal at `from` stays zero: normalizing a blend of two zero normals would give no
    /// numbers.
    /// </summary>
    static Vector3 MixNormals(Vector3 from, Vector3 to, float share) =>
        from == default ? default : Vector3.Normalize(Vector3.Lerp(from, to, share));
}
