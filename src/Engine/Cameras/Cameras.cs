namespace Ashbrand.Engine;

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
