/*
 * Loads one oversized triangle into a vertex array once, then draws it on request with whatever
 * shader is in use at that moment.
 */
using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

/// <summary>One triangle that covers the whole picture, for effects that work on pixels.</summary>
sealed unsafe class FullTriangle
{
    readonly uint vertexArray = Rlgl.LoadVertexArray();

    public FullTriangle()
    {
        Rlgl.EnableVertexArray(vertexArray);
        // The long side runs through (1, 1), so the square from -1 to 1 lies wholly inside.
        var corners = stackalloc float[] { -1, -1, 0, 3, -1, 0, -1, 3, 0 };
        Rlgl.LoadVertexBuffer(corners, 9 * sizeof(float), false);
        Rlgl.SetVertexAttribute(0, 3, OpenGl.Float, false, 0, 0);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.DisableVertexArray();
    }

    public void Draw()
    {
        Rlgl.EnableVertexArray(vertexArray);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
    }
}
