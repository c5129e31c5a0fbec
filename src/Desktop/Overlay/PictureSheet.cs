using Ashbrand.Desktop.Drawing;
using Raylib_cs;

namespace Ashbrand.Desktop.Overlay;

/// <summary>
/// A large texture with smaller versions of itself, which are renewed part by part: to make them of the
/// whole takes a tenth of a second.
/// </summary>
sealed unsafe class PictureSheet : IDisposable
{
    /// <summary>Nothing is ever drawn smaller than a 32nd of its size.</summary>
    const int Sizes = 6;

    readonly uint[] framebuffers = new uint[Sizes];
    readonly List<PictureArea> changed = [];
    readonly Texture2D texture;

    public uint Texture
    {
        get
        {
            if (changed.Count > 0)
                Shrink();
            return texture.Id;
        }
    }

    /// <summary>Of the sheet in its own size.</summary>
    public uint Framebuffer => framebuffers[0];

    public PictureSheet(int width, int height)
    {
        const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
        int sizes = 1 + (int)MathF.Log2(Math.Max(width, height));
        texture = new Texture2D
        {
            Id = Rlgl.LoadTexture(null, width, height, Format, sizes),
            Width = width,
            Height = height,
            Format = Format,
            Mipmaps = sizes,
        };
        Raylib.SetTextureFilter(texture, TextureFilter.Trilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        OpenGl.ClearColour(0, 0, 0, 0);
        for (int size = 0; size < Sizes; size++)
        {
            framebuffers[size] = Rlgl.LoadFramebuffer();
            Rlgl.FramebufferAttach(
                framebuffers[size],
                texture.Id,
                FramebufferAttachType.ColorChannel0,
                FramebufferAttachTextureType.Texture2D,
                size
            );
            Rlgl.EnableFramebuffer(framebuffers[size]);
            OpenGl.Clear(OpenGl.ColourBuffer);
        }
        Rlgl.DisableFramebuffer();
    }

    /// <summary>To be told when something new stands there.</summary>
    public void Note(PictureArea part) => changed.Add(part);

    /// <summary>Size by size: to change from drawing to reading costs more than the copies.</summary>
    void Shrink()
    {
        for (int size = 1; size < Sizes; size++)
        {
            Rlgl.BindFramebuffer(OpenGl.ReadFramebuffer, framebuffers[size - 1]);
            Rlgl.BindFramebuffer(OpenGl.DrawFramebuffer, framebuffers[size]);
            foreach (var part in changed)
                OpenGl.Copy(InSize(part, size - 1), InSize(part, size));
        }
        Rlgl.DisableFramebuffer();
        changed.Clear();
    }

    static PictureArea InSize(PictureArea part, int size) =>
        new(part.X >> size, part.Y >> size, part.Width >> size, part.Height >> size);

    /// <summary>Takes over a smaller sheet, into the lower left corner.</summary>
    public void TakeOver(PictureSheet other)
    {
        var all = new PictureArea(0, 0, other.texture.Width, other.texture.Height);
        Rlgl.BindFramebuffer(OpenGl.ReadFramebuffer, other.Framebuffer);
        Rlgl.BindFramebuffer(OpenGl.DrawFramebuffer, Framebuffer);
        OpenGl.Copy(all, all);
        Rlgl.DisableFramebuffer();
        Note(all);
    }

    public void Dispose()
    {
        foreach (uint framebuffer in framebuffers)
            Rlgl.UnloadFramebuffer(framebuffer);
        Rlgl.UnloadTexture(texture.Id);
    }
}
