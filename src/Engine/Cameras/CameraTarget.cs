namespace Ashbrand.Engine;

/// <summary>A picture that a camera draws and a `Picture` shows.</summary>
public sealed class CameraTarget(int width, int height) : IDisposable
{
    public int Width { get; } = width;
    public int Height { get; } = height;
    public bool IsDisposed { get; private set; }

    public void Dispose() => IsDisposed = true;
}
