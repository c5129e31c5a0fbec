namespace Ashbrand.Content.Shaping;

public sealed partial class MeshBuilder
{
    /// <summary>
    /// Builds the surface where a distance field is 0, for bodies that melt into each other;
    /// `Field` has the parts for it. Searches the box from `low` to `high`, its longest side in
    /// `steps`.
    /// </summary>
    public MeshBuilder Field(
        Func<Vector3, float> distance,
        Func<Vector3, uint> colour,
        Vector3 low,
        Vector3 high,
        int steps
    )
    {
        NewGroup();
        new FieldSurface(distance, low, high, Steps(steps, 8)).AddTo(this, colour);
        return this;
    }

    /// <summary>
    /// A triangle whose normals are known. In cracks that are finer than the search they may look into
    /// the body; there the faces themselves say where the light comes from.
    /// </summary>
    internal void AddSmoothTriangle(in Triangle triangle)
    {
        AddTriangle(
            triangle.A,
            triangle.B,
            triangle.C,
            triangle.ColourA,
            triangle.ColourB,
            triangle.ColourC
        );
        var face = Vector3.Cross(triangle.B - triangle.A, triangle.C - triangle.A);
        if (Vector3.Dot(face, triangle.NormalA + triangle.NormalB + triangle.NormalC) <= 0)
            return;
        Triangles[^1] = Triangles[^1] with
        {
            NormalA = TurnNormal(triangle.NormalA, Place),
            NormalB = TurnNormal(triangle.NormalB, Place),
            NormalC = TurnNormal(triangle.NormalC, Place),
        };
    }
}
