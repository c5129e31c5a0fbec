namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// The driver finishes a program when it is used for the first time, and once more when it is used in another way:
/// without shadows, say. Each time the game would stand still. So a triangle is drawn in all these ways while
/// nobody plays.
/// </summary>
sealed partial class WorldRenderer
{
    /// <summary>The smallest thing that can be drawn.</summary>
    public static readonly ModelImage Triangle = new(MakeTriangle, 1, Vector3.Zero, 0, 0);

    /// <summary>What the first scene shows.</summary>
    static readonly MeshLook[] firstLooks = [MeshLook.Plain, MeshLook.Clear, MeshLook.Shadow];

    /// <summary>For the first picture; there is time for it while the first scene is being built.</summary>
    public void Rehearse(PictureArea area) =>
        Rehearse(area, Triangle.Shape(), firstLooks, isPicture: false);

    /// <summary>
    /// For all that the player may meet, at each quality that he may see. A thing of the new scene takes the
    /// triangle's place: the driver has another way for large meshes.
    /// </summary>
    public void RehearseAll(PictureArea area, ReadOnlySpan<Quality> qualities)
    {
        var now = Quality;
        var mesh = MadeMesh ?? Triangle.Shape();
        var looks = Enum.GetValues<MeshLook>();
        foreach (var quality in qualities)
        {
            Quality = quality;
            Rehearse(area, mesh, looks, isPicture: false);
            Rehearse(area, mesh, looks, isPicture: true);
        }
        Quality = now;
    }

    void Rehearse(PictureArea area, Mesh mesh, MeshLook[] looks, bool isPicture)
    {
        var light = SceneLight.Studio;
        var viewer = Look(Triangle);
        target.Resize(area.Width, area.Height, Quality.Samples, Quality.SmoothEdges || isPicture);
        Collect(mesh, looks);
        sun.Draw(meshes);
        var shadows = Quality.Shadows && !isPicture ? sun : null;
        target.Begin(isPicture ? Colour.Clear : null);
        painter.Draw(meshes, viewer, light, shadows, isPicture);
        if (!isPicture)
            painter.DrawSky(viewer, light);
        target.Smooth(isPicture);
        BeginEffects(viewer, isPicture);
        RehearseSigns();
        FlushFarSigns();
        painter.DrawClear(meshes, viewer, light, shadows, isPicture);
        RehearseSigns();
        sprites.GroundShade(Vector3.Zero, 1);
        FlushEffects();
        if (isPicture)
        {
            target.Resolve();
            Lay(target.Texture.Id, area, 0);
            return;
        }
        DrawSigns(viewer);
        Darken(0);
        target.Finish(area, 0, Quality.Bloom);
    }

    /// <summary>Each look as it is, and mirrored.</summary>
    void Collect(Mesh mesh, MeshLook[] looks)
    {
        var model = store.Of(mesh.Finest);
        meshes.Clear();
        foreach (float side in new[] { -1f, 1f })
        foreach (var look in looks)
        {
            var place = Matrix4x4.CreateScale(side, 1, 1);
            meshes.Add(model, look, place, 0, [0]) = new MeshCopy(place);
        }
        meshes.Send();
    }

    static Mesh? MadeMesh
    {
        get
        {
            for (int i = 0; i < Stage.Renderers.Count; i++)
                if (Stage.Renderers[i].Mesh is { IsMade: true } mesh)
                    return mesh;
            return null;
        }
    }

    void RehearseSigns()
    {
        panels.Rehearse(imageTarget.Texture.Id);
        letters.Rehearse();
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
