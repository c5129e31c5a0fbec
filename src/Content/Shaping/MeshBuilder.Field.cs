namespace Ashbrand.Content.Shaping;

public sealed partial class MeshBuilder
{
    /// Builds the surface where a distance field is 0, for bodies that melt into each other;
    /// `Field` has the parts for it. Searches the box from `low` to `high`, its longest side in
    /// `steps`.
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

    /// A triangle whose normals are known.
    internal void AddSmoothTriangle(in Triangle triangle)
    {
        int before = Triangles.Count;
        AddTriangle(
            triangle.A,
            triangle.B,
            triangle.C,
            triangle.ColourA,
            triangle.ColourB,
            triangle.ColourC
        );
        if (Triangles.Count == before)
            return;
        Triangles[^1] = Triangles[^1] with
        {
            NormalA = TurnNormal(triangle.NormalA, Place),
            NormalB = TurnNormal(triangle.NormalB, Place),
            NormalC = TurnNormal(triangle.NormalC, Place),
        };
    }
}
