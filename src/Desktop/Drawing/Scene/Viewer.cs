namespace Ashbrand.Desktop.Drawing;

/// <summary>Who looks at the scene: flat things turn to him.</summary>
readonly record struct Viewer(
    Vector3 Eye,
    Vector3 Right,
    Vector3 Up,
    Vector3 Forward,
    Matrix4x4 ViewProjection
)
{
    public static Viewer Of(Camera camera) =>
        new(
            camera.Entity.Position,
            camera.Entity.Right,
            camera.Entity.Up,
            camera.Entity.Forward,
            camera.ViewProjection
        );

    /// <summary>Across a line, as he sees it.</summary>
    public Vector3 SideOf(Vector3 along, Vector3 place) =>
        Mix.Direction(Vector3.Cross(Eye - place, along));

    /// <summary>
    /// The ground would cut a round thing that faces him near it. Nearer and smaller by this share it looks
    /// the same, and stands before the ground.
    /// </summary>
    public float ShareBeforeGround(Vector3 centre, Vector3 right, Vector3 up)
    {
        const float Buried = .2f;
        float ground = 0;
        if (Ground.Below(centre) is { } raised)
        {
            if (raised.IsHole)
                return 1;
            ground = raised.Touch(centre).Y;
        }
        float lowest = centre.Y - MathF.Sqrt(right.Y * right.Y + up.Y * up.Y);
        bool isCut = lowest < ground && centre.Y > ground - Buried && Eye.Y > ground;
        return isCut ? (Eye.Y - ground) / (Eye.Y - lowest) : 1;
    }
}
