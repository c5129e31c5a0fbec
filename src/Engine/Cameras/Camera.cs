namespace Ashbrand.Engine;

/// <summary>Draws while its entity is shown.</summary>
public sealed class Camera : Component
{
    /// <summary>Without a colour the sky is drawn.</summary>
    public Colour? ClearColour;
    public uint Layers = Engine.Layers.All & ~(1u << Engine.Layers.Showroom);

    /// <summary>Height of the view in degrees.</summary>
    public float FieldOfView = 60;
    public float Near = .3f;
    public float Far = 200;

    /// <summary>
    /// Shadows fall in a box ahead of the camera: half its width, and half its length along the road.
    /// Without any length there are none.
    /// </summary>
    public float ShadowWidth = 9;
    public float ShadowLength = 22;

    /// <summary>Bloom and the like.</summary>
    public bool Effects = true;

    /// <summary>Drawn after it and above it.</summary>
    public List<Camera> Overlays = [];

    /// <summary>Darkens the picture below the overlays: 0 to 1.</summary>
    public float Dimmed;

    /// <summary>Draws into a texture instead of the window.</summary>
    public CameraTarget? Target;

    public float Aspect =>
        Target != null
            ? Target.Width / (float)Target.Height
            : Interface.Size.X / MathF.Max(1, Interface.Size.Y);

    /// <summary>From the world into the camera's space: +x right, +y up, +z into the picture.</summary>
    public Matrix4x4 View =>
        Matrix4x4.CreateTranslation(-Entity.Position)
        * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Entity.Rotation));

    public Matrix4x4 Projection =>
        Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(Angle, Aspect, Near, Far);

    public Matrix4x4 ViewProjection => View * Projection;

    float Angle => Math.Clamp(FieldOfView, 1, 179) * MathF.PI / 180;

    /// <summary>Half the picture one metre ahead.</summary>
    Vector2 Reach
    {
        get
        {
            float height = MathF.Tan(Angle / 2);
            return new Vector2(height * Aspect, height);
        }
    }

    /// <summary>In pointer units; z is the distance along the view, below 0 behind the camera.</summary>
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
