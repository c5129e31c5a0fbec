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
}
