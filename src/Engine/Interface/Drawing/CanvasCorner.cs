using System.Runtime.InteropServices;

namespace Ashbrand.Engine;

/// <summary>
/// One corner of a quad as the graphics card wants it. `Local` counts from the middle of the shape
/// downwards, or is a place in a texture; what `Size` and `Detail` hold depends on the shape.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct CanvasCorner
{
    public Vector2 Position;
    public Vector2 Local;
    public Vector4 Size;
    public Vector4 Detail;
    public uint Top;
    public uint Bottom;
}
