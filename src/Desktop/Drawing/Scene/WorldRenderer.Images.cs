using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

sealed partial class WorldRenderer
{
    const float EyeDistance = 20;

    /// <summary>
    /// Small pictures are drawn at twice their size and shrunk, which makes their edges smooth. That every size
    /// is drawn into the same target saves more than the drawing takes.
    /// </summary>
    const int SmallestDrawn = 512;

    readonly SceneTarget imageTarget = new();

    /// <summary>One model in studio light, without perspective, into a part of another picture.</summary>
    public void DrawImage(ModelImage image, MeshData shape, uint framebuffer, PictureArea area)
    {
        var viewer = Look(image);
        meshes.Clear();
        var model = store.Of(shape);
        var place = Matrix4x4.Identity;
        meshes.Add(model, MeshLook.Plain, place, 0, [0]) = new MeshCopy(place);
        meshes.Send();
        int side = Math.Max(area.Width, SmallestDrawn);
        imageTarget.Resize(side, side, Quality.Full.Samples);
        imageTarget.Begin(Colour.Clear);
        painter.Draw(meshes, viewer, SceneLight.Studio, null, isPicture: true);
        imageTarget.Resolve();
        Lay(imageTarget.Texture.Id, area, 1, framebuffer);
        Rlgl.DisableFramebuffer();
    }

    static Viewer Look(ModelImage image)
    {
        var eye = image.Centre + image.Direction * EyeDistance;
        var turn = Entity.RotationTowards(-image.Direction, Vector3.UnitY);
        float height = image.HalfHeight * 2;
        var view =
            Matrix4x4.CreateTranslation(-eye)
            * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(turn))
            * Matrix4x4.CreateOrthographicLeftHanded(height, height, 1, EyeDistance * 3);
        return new Viewer(
            eye,
            Vector3.Transform(Vector3.UnitX, turn),
            Vector3.Transform(Vector3.UnitY, turn),
            -image.Direction,
            view
        );
    }
}
