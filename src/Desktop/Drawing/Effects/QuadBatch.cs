using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

/// <summary>One corner of a quad. What `Corner` and `Detail` mean is up to the shader of the batch.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
struct QuadVertex
{
    public Vector3 Position;
    public Vector4 Corner;
    public Vector4 Detail;
    public uint First;
    public uint Second;
    public uint Third;
}

/// <summary>
/// Flat things that are drawn with one shader and sent to the graphics card together.
/// Colours are multiplied by their opacity, so that an opacity of 0 adds light.
/// </summary>
sealed unsafe class QuadBatch
{
    const int MostQuadsAtOnce = 8192;

    const string Vertex = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec4 cornerIn;
        layout(location = 2) in vec4 detailIn;
        layout(location = 3) in vec4 firstIn;
        layout(location = 4) in vec4 secondIn;
        layout(location = 5) in vec4 thirdIn;
        uniform mat4 view;
        out vec4 corner, detail, first, second, third;

        void main()
        {
            corner = cornerIn;
            detail = detailIn;
            first = firstIn;
            second = secondIn;
            third = thirdIn;
            gl_Position = view * vec4(position, 1.);
        }
        """;

    readonly ShaderProgram program;
    readonly uint vertexArray;
    readonly uint vertexBuffer;
    readonly List<PictureChange> pictures = [];
    QuadVertex[] vertices = new QuadVertex[4096];
    int count;

    /// <summary>From this vertex on the shader reads another picture.</summary>
    readonly record struct PictureChange(int Start, uint Texture);

    public Matrix4x4 View { get; set; }

    /// <summary>
    /// In the world opacity says how much glows, and quads leave that alone. A picture that is laid
    /// over something else needs the opacity itself.
    /// </summary>
    public bool IsPicture { get; set; }

    /// <summary>What the shader reads as `font`; 0 for none.</summary>
    public uint FontTexture { get; set; }

    public QuadBatch(string fragment)
    {
        program = new ShaderProgram(Vertex, fragment);
        vertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(vertexArray);
        int size = MostQuadsAtOnce * 4 * sizeof(QuadVertex);
        vertexBuffer = Rlgl.LoadVertexBuffer(null, size, true);
        DescribeVertex();
        LoadIndices();
        Rlgl.DisableVertexArray();
    }

    static void DescribeVertex()
    {
        Rlgl.SetVertexAttribute(0, 3, OpenGl.Float, false, sizeof(QuadVertex), 0);
        Rlgl.SetVertexAttribute(1, 4, OpenGl.Float, false, sizeof(QuadVertex), 12);
        Rlgl.SetVertexAttribute(2, 4, OpenGl.Float, false, sizeof(QuadVertex), 28);
        for (uint i = 0; i < 3; i++)
        {
            int offset = 44 + (int)i * 4;
            Rlgl.SetVertexAttribute(
                3 + i,
                4,
                OpenGl.UnsignedByte,
                true,
                sizeof(QuadVertex),
                offset
            );
        }
        for (uint i = 0; i < 6; i++)
            Rlgl.EnableVertexAttribute(i);
    }

    static void LoadIndices()
    {
        ReadOnlySpan<int> order = [0, 1, 2, 0, 2, 3];
        var indices = new ushort[MostQuadsAtOnce * order.Length];
        for (int i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / order.Length * 4 + order[i % order.Length]);
        fixed (ushort* first = indices)
            Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
    }

    /// <summary>Four corners to fill in, going around the quad.</summary>
    public Span<QuadVertex> NextQuad()
    {
        if (count + 4 > vertices.Length)
            Array.Resize(ref vertices, vertices.Length * 2);
        count += 4;
        return vertices.AsSpan(count - 4, 4);
    }

    /// <summary>What the shader reads as `pictures` for the quads that come next.</summary>
    public void ShowPicture(uint texture)
    {
        if (pictures.Count == 0 || pictures[^1].Texture != texture)
            pictures.Add(new PictureChange(count, texture));
    }

    /// <summary>Draws all quads in their order and forgets them.</summary>
    public void Flush()
    {
        if (count == 0)
            return;
        Rlgl.EnableColorBlend();
        if (IsPicture)
            OpenGl.Blend(
                OpenGl.One,
                OpenGl.OneMinusSourceAlpha,
                OpenGl.One,
                OpenGl.OneMinusSourceAlpha
            );
        else
            OpenGl.Blend(
                OpenGl.One,
                OpenGl.OneMinusSourceAlpha,
                OpenGl.Zero,
                // Letters cover what shines behind them.
                FontTexture != 0
                    ? OpenGl.OneMinusSourceAlpha
                    : OpenGl.One
            );
        Rlgl.DisableBackfaceCulling();
        program.Use();
        program.Set("view", View);
        if (FontTexture != 0)
            program.SetTexture("font", 0, FontTexture);
        DrawQuads();
        for (int slot = 1; slot >= 0; slot--)
        {
            Rlgl.ActiveTextureSlot(slot);
            Rlgl.DisableTexture();
        }
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        OpenGl.BlendByAlpha();
    }

    void DrawQuads()
    {
        Rlgl.EnableVertexArray(vertexArray);
        int drawn = 0;
        foreach (var change in pictures)
        {
            DrawQuads(drawn, change.Start);
            program.SetTexture("pictures", 1, change.Texture);
            drawn = change.Start;
        }
        DrawQuads(drawn, count);
        Rlgl.DisableVertexArray();
        pictures.Clear();
        count = 0;
    }

    void DrawQuads(int from, int to)
    {
        fixed (QuadVertex* first = vertices)
            for (int start = from; start < to; start += MostQuadsAtOnce * 4)
            {
                int part = Math.Min(to - start, MostQuadsAtOnce * 4);
                int bytes = part * sizeof(QuadVertex);
                Rlgl.UpdateVertexBuffer(vertexBuffer, first + start, bytes, 0);
                Rlgl.DrawVertexArrayElements(0, part / 4 * 6, null);
            }
    }
}
