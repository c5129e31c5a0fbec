using System.Runtime.InteropServices;

namespace Ashbrand.Desktop.Drawing;

/// <summary>One copy of a mesh in the current frame, as the vertex buffer wants it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
struct MeshCopy
{
    /// <summary>What gives the world's x, y and z: the columns of the transform.</summary>
    public Vector4 ToX;
    public Vector4 ToY;
    public Vector4 ToZ;
    public uint Tint;
    public uint Effect;

    // Only read for filled copies; see the shader.
    public Vector4 FillWay;
    public Vector4 FillState;
    public uint FillPaint;

    public MeshCopy(in Matrix4x4 place, uint tint = uint.MaxValue, uint effect = 0)
    {
        ToX = new(place.M11, place.M21, place.M31, place.M41);
        ToY = new(place.M12, place.M22, place.M32, place.M42);
        ToZ = new(place.M13, place.M23, place.M33, place.M43);
        Tint = tint;
        Effect = effect;
    }

    /// <summary>
    /// Extra glow and a white flash from 0 to 1, how far around the colours are turned, and how much
    /// of them is lost.
    /// </summary>
    public static uint EffectOf(float glow, float flash = 0, float hue = 0, float bleach = 0) =>
        Byte(glow) | Byte(flash) << 8 | Byte(hue - MathF.Floor(hue)) << 16 | Byte(bleach) << 24;

    static uint Byte(float share) => (uint)(Math.Clamp(share, 0, 1) * 255);

    public void Fill(Material material, Filling filling, Mesh mesh)
    {
        var axis = Mix.Direction(filling.Axis);
        var (low, high) = Ends(mesh, axis);
        float length = MathF.Max(high - low, .0001f);
        FillWay = new Vector4(axis, -low) / length;
        FillState = new Vector4(
            filling.ShareOf(material.Filler),
            filling.ReverseShareOf(material.FillerReverse),
            MathF.Max(filling.Softness, .001f),
            filling.Vanishes ? -MathF.Max(filling.Glow, .01f) : filling.Glow
        );
        FillPaint = filling.Colour.Packed;
    }

    /// <summary>How far the box around a mesh reaches along an axis.</summary>
    static (float Low, float High) Ends(Mesh mesh, Vector3 axis)
    {
        var (min, max) = (mesh.Min * axis, mesh.Max * axis);
        var (low, high) = (Vector3.Min(min, max), Vector3.Max(min, max));
        return (low.X + low.Y + low.Z, high.X + high.Y + high.Z);
    }
}
