/*
 * Keeps one colour picture for each camera target, made at its size when the texture or the
 * framebuffer is first asked for, so both questions lead to the same picture.
 */
using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

/// <summary>The textures behind the engine's `CameraTarget`s.</summary>
sealed class TargetPictures
{
    readonly Dictionary<CameraTarget, RenderTexture2D> pictures = [];

    /// <summary>0 for a picture that is gone.</summary>
    public uint TextureOf(CameraTarget target) =>
        target.IsDisposed ? 0 : PictureOf(target).Texture.Id;

    public uint FramebufferOf(CameraTarget target) => PictureOf(target).Id;

    RenderTexture2D PictureOf(CameraTarget target)
    {
        if (!pictures.TryGetValue(target, out var picture))
            pictures[target] = picture = SceneTarget.LoadPicture(target.Width, target.Height);
        return picture;
    }

    /// <summary>
    /// Frees the picture before its entry goes, as the entry holds the handle. Removing during the
    /// loop is allowed for a `Dictionary`; adding would not be.
    /// </summary>
    public void ForgetDisposed()
    {
        foreach (var (target, picture) in pictures)
            if (target.IsDisposed)
            {
                Raylib.UnloadRenderTexture(picture);
                pictures.Remove(target);
            }
    }
}
