using Ashbrand.Desktop.Drawing;
using Raylib_cs;

namespace Ashbrand.Desktop.Overlay;

/// <summary>
/// What lies behind a panel: the picture so far, halved three times and grown again, multiplied with
/// the colours of a `Backdrop`. It is made once and kept while the panel is open.
/// </summary>
sealed class SoftWorld
{
    const string Multiply = """
        #version 330
        in vec2 place;
        out vec4 result;
        uniform sampler2D picture;
        uniform vec3 top, bottom;
        uniform float share;

        void main()
        {
            vec3 colour = texture(picture, place).rgb * mix(bottom, top, place.y);
            result = vec4(colour, share);
        }
        """;

    readonly ShaderProgram tint = new(ShaderProgram.FullPicture, Multiply);
    readonly FullTriangle fullTriangle = new();
    readonly HalvedPicture picture = new(steps: 3);
    readonly Dusk dusk = new();
    Backdrop? kept;

    /// <summary>What lies beside the game gets dark with it.</summary>
    public (Vector3 Top, Vector3 Bottom) Tint => dusk.Tint;

    public bool Keeps(Backdrop backdrop, PictureArea area) =>
        kept == backdrop && area == picture.Size && backdrop.Share >= 1;

    /// <summary>A panel that was closed or is not quite open yet shows the world as it is now.</summary>
    public void Forget(IReadOnlyList<CanvasRun> runs)
    {
        dusk.Watch(runs);
        for (int i = 0; i < runs.Count; i++)
            if (runs[i].Source == kept && kept is { Share: >= 1 })
                return;
        kept = null;
    }

    /// <summary>Over all, after a panel was closed.</summary>
    public void LayDusk(PictureArea area)
    {
        if (dusk.Alone is { } gone && area == picture.Size)
            Lay(gone, dusk.Share, area);
    }

    /// <summary>Does what a panel asks for, where nobody sees it: the first one would come late.</summary>
    public void Rehearse(PictureArea area)
    {
        Take(area);
        picture.MakeSoft(halvings: 1);
        Lay(new Backdrop(), 0, area);
    }

    /// <summary>Copies what the window shows. Whatever was kept is gone, as after a change of the window's size.</summary>
    public void Take(PictureArea area)
    {
        picture.Take(area);
        kept = null;
    }

    public void Lay(CanvasRun run, Canvas canvas, PictureArea area)
    {
        var backdrop = (Backdrop)run.Source!;
        float opacity = (canvas.Corners[run.Start * 4].Top >> 24) / 255f;
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        if (kept != backdrop && backdrop.Softens)
            picture.MakeSoft(halvings: 1);
        kept = backdrop;
        Lay(backdrop, Math.Clamp(MathF.Max(backdrop.Share, dusk.Share), 0, 1) * opacity, area);
    }

    void Lay(Backdrop backdrop, float share, PictureArea area)
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
        Rlgl.EnableColorBlend();
        OpenGl.BlendByAlpha();
        tint.Use();
        tint.Set("top", backdrop.Top.ToVector());
        tint.Set("bottom", backdrop.Bottom.ToVector());
        tint.Set("share", share);
        tint.SetTexture("picture", 0, picture.TextureOf(backdrop.Softens ? 1 : 0));
        fullTriangle.Draw();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
    }
}
