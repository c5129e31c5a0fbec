using System.Text;
using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

/// <summary>A program for the graphics card and its settings, which are called by their names.</summary>
sealed unsafe class ShaderProgram(string vertexSource, string fragmentSource)
{
    /// <summary>
    /// Covers the picture with one triangle and tells the fragments their place from 0 to 1.
    /// </summary>
    public const string FullPicture = """
        #version 330
        layout(location = 0) in vec3 corner;
        out vec2 place;

        void main()
        {
            place = corner.xy * .5 + .5;
            gl_Position = vec4(corner.xy, 0., 1.);
        }
        """;

    /// <summary>Added to a colour it hides the steps between neighbouring ones.</summary>
    public const string Grain =
        "(fract(sin(dot(gl_FragCoord.xy, vec2(12.9898, 78.233))) * 43758.5453) - .5) / 255.";

    readonly Dictionary<string, int> places = [];

    public uint Id { get; } = Compile(vertexSource, fragmentSource);

    public static uint Compile(string vertexSource, string fragmentSource)
    {
        var shader = Raylib.LoadShaderFromMemory(vertexSource, fragmentSource);
        if (shader.Id == 0 || shader.Id == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException("A shader does not compile.");
        return shader.Id;
    }

    public void Use() => Rlgl.EnableShader(Id);

    public void Set(string name, float value) =>
        Rlgl.SetUniform(PlaceOf(name), &value, (int)ShaderUniformDataType.Float, 1);

    public void Set(string name, Vector2 value) =>
        Rlgl.SetUniform(PlaceOf(name), &value, (int)ShaderUniformDataType.Vec2, 1);

    public void Set(string name, Vector3 value) =>
        Rlgl.SetUniform(PlaceOf(name), &value, (int)ShaderUniformDataType.Vec3, 1);

    public void Set(string name, Vector4 value) =>
        Rlgl.SetUniform(PlaceOf(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    /// <summary>Raylib counts rows and columns the other way round.</summary>
    public void Set(string name, in Matrix4x4 value) =>
        Rlgl.SetUniformMatrix(PlaceOf(name), Matrix4x4.Transpose(value));

    /// <summary>Lets a sampler read the texture, which takes one of the slots 0, 1, ...</summary>
    public void SetTexture(string name, int slot, uint texture)
    {
        Rlgl.SetUniform(PlaceOf(name), &slot, (int)ShaderUniformDataType.Int, 1);
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
    }

    int PlaceOf(string name)
    {
        if (places.TryGetValue(name, out int place))
            return place;
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0'))
            place = Rlgl.GetLocationUniform(Id, (sbyte*)text);
        places[name] = place;
        return place;
    }
}
