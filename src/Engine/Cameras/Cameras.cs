namespace Ashbrand.Engine;

/// Draws while its entity is shown.
public sealed class Camera : Component
{
    /// Without a colour the sky is drawn.
    public Colour? ClearColour;
    public uint Layers = Engine.Layers.All & ~(1u << Engine.Layers.Showroom);

    /// Height of the view in degrees.
    public float FieldOfView = 60;
    public float Near = .3f;
    public float Far = 200;

    /// Bloom and the like.
    public bool Effects = true;

    /// Drawn after it and above it.
    public List<Camera> Overlays = [];

    /// Darkens the picture below the overlays: 0 to 1.
    public float Dimmed;

    /// Draws into a texture instead of the window.
    public CameraTarget? Target;

    public float Aspect => Interface.Size.X / Interface.Size.Y;

    /// In pointer units; z is the distance along the view.
    public Vector3 ScreenPoint(Vector3 world) => throw new NotImplementedException();

    public Vector3 WorldPoint(Vector2 screen, float depth) => throw new NotImplementedException();

    public (Vector3 From, Vector3 Direction) Ray(Vector2 screen) =>
        throw new NotImplementedException();
}

/// A picture that a camera draws and a `Picture` shows.
public sealed class CameraTarget(int width, int height) : IDisposable
{
    public int Width { get; } = width;
    public int Height { get; } = height;
    public bool IsDisposed { get; private set; }

    public void Dispose() => IsDisposed = true;
}

/// One view of a rig.
public sealed class Shot : Component
{
    /// From the rig when unset.
    public Entity? Follow;
    public Entity? LookAt;

    /// In the axes of the world.
    public Vector3 Offset;

    /// Seconds to close 99 % of the way; 0 is rigid.
    public Vector3 Damping;
    public float FieldOfView = 60;

    /// Follows nothing and keeps the place that code writes.
    public bool Free;

    /// Jumps there without smoothing.
    public void Force(Vector3 position, Quaternion rotation) => throw new NotImplementedException();
}

/// Blends the camera from shot to shot; one shot for each camera state, in child order.
public sealed class CameraRig : Component
{
    public Camera? Camera;
    public Entity? Follow;
    public Entity? LookAt;

    public float BlendSeconds { get; set; }
    public IReadOnlyList<Shot> Shots => throw new NotImplementedException();
    public Shot? Live => throw new NotImplementedException();
    public bool IsBlending => throw new NotImplementedException();

    public void Show(string name) => throw new NotImplementedException();

    public void Show(Shot shot) => throw new NotImplementedException();
}

static class Rigs
{
    public static void Run() { }
}
