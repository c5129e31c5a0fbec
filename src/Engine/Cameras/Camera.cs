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

    /// Shadows fall in a box ahead of the camera: half its width, and half its length along the road.
    public float ShadowWidth = 9;
    public float ShadowLength = 22;

    /// Bloom and the like.
    public bool Effects = true;

    /// Drawn after it and above it.
    public List<Camera> Overlays = [];

    /// Darkens the picture below the overlays: 0 to 1.
    public float Dimmed;

    /// Draws into a texture instead of the window.
    public CameraTarget? Target;

    public float Aspect =>
        Target != null
            ? Target.Width / (float)Target.Height
            : Interface.Size.X / MathF.Max(1, Interface.Size.Y);

    /// From the world into the camera's space: +x right, +y up, +z into the picture.
    public Matrix4x4 View =>
        Matrix4x4.CreateTranslation(-Entity.Position)
        * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Entity.Rotation));

    public Matrix4x4 Projection =>
        Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(Angle, Aspect, Near, Far);

    public Matrix4x4 ViewProjection => View * Projection;

    float Angle => Math.Clamp(FieldOfView, 1, 179) * MathF.PI / 180;

    /// Half the picture one metre ahead.
    Vector2 Reach
    {
        get
        {
            float height = MathF.Tan(Angle / 2);
            return new Vector2(height * Aspect, height);
        }
    }

    /// In pointer units; z is the distance along the view, below 0 behind the camera.
    public Vector3 ScreenPoint(Vector3 world)
    {
        var point = Vector3.Transform(world, View);
        float depth = MathF.Abs(point.Z) < .0001f ? .0001f : point.Z;
        var share = new Vector2(point.X, point.Y) / (Reach * depth);
        var screen = (share + Vector2.One) / 2 * Interface.Size;
        return new Vector3(screen, point.Z);
    }

    public Vector3 WorldPoint(Vector2 screen, float depth)
    {
        var share = screen / Interface.Size * 2 - Vector2.One;
        var point = new Vector3(share * Reach * depth, depth);
        return Vector3.Transform(point, Entity.Rotation) + Entity.Position;
    }

    public (Vector3 From, Vector3 Direction) Ray(Vector2 screen) =>
        (Entity.Position, Mix.Direction(WorldPoint(screen, 1) - Entity.Position));

    internal bool Sees(Entity entity) =>
        Engine.Layers.Holds(Layers, entity.Layer) && !Stage.IsInPanel(entity);

    protected internal override void OnSwitchedOn() => Stage.Cameras.Add(this);

    protected internal override void OnSwitchedOff() => Stage.Cameras.Remove(this);
}
