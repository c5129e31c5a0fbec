/*
 * Keeps the corners of many quads in one vertex buffer and draws any run of them as triangles. The
 * constructor fixes the layout and the indices once; after that Upload only replaces corners, from
 * the start of the buffer. Draw counts in quads and shows what was uploaded last, so Upload comes
 * first.
 */
using Ashbrand.Desktop.Drawing;
using Raylib_cs;

namespace Ashbrand.Desktop.Overlay;

/// <summary>The quads of a canvas on the graphics card.</summary>
sealed unsafe class CanvasBuffer
{
    /// <summary>More corners can't be numbered with 16 bits.</summary>
    const int MostQuads = 16384;

    readonly uint vertexArray;
    readonly uint vertexBuffer;

    public CanvasBuffer()
    {
        vertexArray = Rlgl.LoadVertexArray();
        // Stays bound until the end, because it records the attributes and the index buffer set
        // below.
        Rlgl.EnableVertexArray(vertexArray);
        vertexBuffer = Rlgl.LoadVertexBuffer(null, MostQuads * 4 * sizeof(CanvasCorner), true);
        DescribeCorner();
        LoadIndices();
        Rlgl.DisableVertexArray();
    }

    public void Upload(ReadOnlySpan<CanvasCorner> corners)
    {
        int count = Math.Min(corners.Length, MostQuads * 4);
        fixed (CanvasCorner* first = corners)
            Rlgl.UpdateVertexBuffer(vertexBuffer, first, count * sizeof(CanvasCorner), 0);
    }

    public void Draw(int firstQuad, int quads)
    {
        // Quads past the end are dropped: from 16380, 10 become 4.
        quads = Math.Min(quads, MostQuads - firstQuad);
        if (quads <= 0)
            return;
        Rlgl.EnableVertexArray(vertexArray);
        Rlgl.DrawVertexArrayElements(firstQuad * 6, quads * 6, null);
        Rlgl.DisableVertexArray();
    }

    static void DescribeCorner()
    {
        int offset = 0;
        // Order and sizes must match the fields of CanvasCorner; the offsets run 0, 8, 16, 32, 48,
        // 52.
        AddAttribute(0, 2, OpenGl.Float, 8, ref offset);
        AddAttribute(1, 2, OpenGl.Float, 8, ref offset);
        AddAttribute(2, 4, OpenGl.Float, 16, ref offset);
        AddAttribute(3, 4, OpenGl.Float, 16, ref offset);
        AddAttribute(4, 4, OpenGl.UnsignedByte, 4, ref offset);
        AddAttribute(5, 4, OpenGl.UnsignedByte, 4, ref offset);
    }

    static void AddAttribute(uint place, int parts, int type, int bytes, ref int offset)
    {
        // Bytes reach the shader as shares from 0 to 1.
        bool isShare = type == OpenGl.UnsignedByte;
        Rlgl.SetVertexAttribute(place, parts, type, isShare, sizeof(CanvasCorner), offset);
        Rlgl.EnableVertexAttribute(place);
        offset += bytes;
    }

    static void LoadIndices()
    {
        ReadOnlySpan<int> order = [0, 1, 2, 0, 2, 3];
        var indices = new ushort[MostQuads * 6];
        // Index 8 belongs to quad 1: 4 + 2 = corner 6. The last corner is 65535.
        for (int i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / 6 * 4 + order[i % 6]);
        fixed (ushort* first = indices)
            Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
    }
}
