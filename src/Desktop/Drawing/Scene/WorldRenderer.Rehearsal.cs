namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// The driver finishes a program when it is used for the first time, and once more when it is used in another way:
/// without shadows, say, or for a mesh that has often changed its place among the copies. Each time the game would
/// stand still. So triangles are drawn in all these ways while nobody plays.
/// </summary>
sealed partial class WorldRenderer
{
    /// <summary>The smallest thing that can be drawn.</summary>
    public static readonly ModelImage Triangle = new(() => MakeTriangle(), 1, Vector3.Zero, 0, 0);

    /// <summary>
    /// Cut stones have a program of their own, and so have pictures whose sides are no power of two.
    /// </summary>
    public static readonly ModelImage StoneTriangle = new(
        () => MakeTriangle(Surface.Pack(gloss: 1)),
        1,
        Vector3.Zero,
        0,
        0
    )
    {
        Detail = 3,
    };

    /// <summary>What the first scene shows.</summary>
    static readonly MeshLook[] firstLooks = [MeshLook.Plain, MeshLook.Clear, MeshLook.Shadow];

    /// <summary>For the first picture; there is time for it while the first scene is being built.</summary>
    public void Rehearse(PictureArea area) =>
        Rehearse(area, NewTriangles(firstLooks), isPicture: false);

    /// <summary>For all that the player may meet, at each quality that he may see.</summary>
    public void RehearseAll(PictureArea area, ReadOnlySpan<Quality> qualities)
    {
        var now = Quality;
        // They are new in the first round only. After a few more the driver treats them as others.
        var triangles = NewTriangles(Enum.GetValues<MeshLook>());
        foreach (var quality in qualities)
        {
            Quality = quality;
            Rehearse(area, triangles, isPicture: false);
            Rehearse(area, triangles, isPicture: true);
        }
        Quality = now;
    }

    /// <summary>One for each look: what is drawn in one of them would no longer be new for the next.</summary>
    (MeshLook, CardMesh)[] NewTriangles(MeshLook[] looks) =>
        Array.ConvertAll(looks, look => (look, store.Of(MakeTriangle().Finest)));

    void Rehearse(PictureArea area, (MeshLook, CardMesh)[] things, bool isPicture)
    {
        var light = SceneLight.Studio;
        var viewer = Look(Triangle);
        target.Resize(area.Width, area.Height, Quality.Samples, Quality.SmoothEdges || isPicture);
        Collect(things);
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
    void Collect((MeshLook, CardMesh)[] things)
    {
        meshes.Clear();
        foreach (float side in new[] { -1f, 1f })
        foreach (var (look, mesh) in things)
        {
            var place = Matrix4x4.CreateScale(side, 1, 1);
            meshes.Add(mesh, look, place, 0, [0]) = new MeshCopy(place);
        }
        meshes.Send();
    }

    void RehearseSigns()
    {
        panels.Rehearse(imageTarget.Texture.Id);
        letters.Rehearse();
    }

    static Mesh MakeTriangle(uint finish = 0)
    {
        Vertex[] corners =
        [
            new() { Position = -Vector3.UnitX, Finish = finish },
            new() { Position = Vector3.UnitY, Finish = finish },
            new() { Position = Vector3.UnitX, Finish = finish },
        ];
        var data = new MeshData(corners, [0, 1, 2], -Vector3.One, Vector3.One);
        return new Mesh("Triangle", new MeshLevel(data, 0));
    }
}
