namespace Ashbrand.Content.Shaping;

/// <summary>
/// One face of a model that is being built; its corners go counter-clockwise seen from outside.
/// </summary>
public struct Triangle
{
    public Vector3 A;
    public Vector3 B;
    public Vector3 C;

    /// <summary>Zero normals are worked out from the faces around a corner.</summary>
    public Vector3 NormalA;
    public Vector3 NormalB;
    public Vector3 NormalC;
    public uint ColourA;
    public uint ColourB;
    public uint ColourC;

    /// <summary>From `Surface.Pack`.</summary>
    public uint Finish;

    /// <summary>Only faces of the same group are smoothed into each other.</summary>
    public int Group;

    /// <summary>The material slot of the mesh: 0 outside, 1 for cut faces.</summary>
    public int Slot;

    public readonly Vector3 PlaceOf(int corner) =>
        corner == 0 ? A
        : corner == 1 ? B
        : C;

    public readonly Vector3 NormalOf(int corner) =>
        corner == 0 ? NormalA
        : corner == 1 ? NormalB
        : NormalC;

    public readonly uint ColourOf(int corner) =>
        corner == 0 ? ColourA
        : corner == 1 ? ColourB
        : ColourC;

    /// <summary>The same face, beginning with corner B.</summary>
    public readonly Triangle Turned() =>
        this with
        {
            A = B,
            B = C,
            C = A,
            NormalA = NormalB,
            NormalB = NormalC,
            NormalC = NormalA,
            ColourA = ColourB,
            ColourB = ColourC,
            ColourC = ColourA,
        };
}
