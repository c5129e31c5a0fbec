namespace Ashbrand.Desktop.Drawing;

sealed partial class WorldRenderer
{
    /// <summary>The smallest thing that can be drawn.</summary>
    public static readonly ModelImage Triangle = new(MakeTriangle, 1, Vector3.Zero, 0, 0);

    /// <summary>
    /// Draws a triangle in all usual ways where nobody sees it. The driver finishes a program when it is used for
    /// the first time, and clears the pictures; there is time for it while the first scene is being built.
    /// </summary>
    public void Rehearse(PictureArea area)
    {
        var light = SceneLight.Studio;
        var viewer = Look(Triangle);
        var place = Matrix4x4.Identity;
        target.Resize(area.Width, area.Height, Quality.Samples, Quality.SmoothEdges);
        meshes.Clear();
        var model = store.Of(Triangle.Shape().Finest);
        foreach (var look in new[] { MeshLook.Plain, MeshLook.Clear, MeshLook.Shadow })
            meshes.Add(model, look, place, 0, [0]) = new MeshCopy(place);
        meshes.Send();
        sun.Draw(meshes);
        target.Begin(null);
        painter.Draw(meshes, viewer, light, sun, isPicture: false);
        painter.DrawSky(viewer, light);
        painter.DrawClear(meshes, viewer, light, sun, isPicture: false);
        BeginEffects(viewer, isPicture: false);
        sprites.GroundShade(Vector3.Zero, 1);
        letters.Rehearse();
        FlushEffects();
        target.Finish(area, 0, Quality.Bloom);
    }

    static Mesh MakeTriangle()
    {
        Vertex[] corners =
        [
            new() { Position = -Vector3.UnitX },
            new() { Position = Vector3.UnitY },
            new() { Position = Vector3.UnitX },
        ];
        var data = new MeshData(corners, [0, 1, 2], -Vector3.One, Vector3.One);
        return new Mesh("Triangle", new MeshLevel(data, 0));
    }
}
