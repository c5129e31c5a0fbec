using Ashbrand.Desktop.Drawing;
using Raylib_cs;

namespace Ashbrand.Desktop.Overlay;

/// <summary>
/// What lies behind a panel: the picture so far, halved three times and grown again, multiplied with
/// the colours of a `Backdrop`. It is made once and kept while the panel is open.
/// </summary>
sealed class SoftWorld
{
    const int Steps = 3;

    const string Soften = """
        #version 330
        in vec2 place;
        out vec4 result;
        uniform sampler2D picture;

        void main()
        {
            vec2 texel = 1. / vec2(textureSize(picture, 0));
            vec4 sum = texture(picture, place + texel * vec2(-1, -1));
            sum += texture(picture, place + texel * vec2(1, -1));
            sum += texture(picture, place + texel * vec2(-1, 1));
            sum += texture(picture, place + texel * vec2(1, 1));
            result = vec4(sum.rgb * .25, 1.);
        }
        """;

    const string Tint = """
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

    readonly ShaderProgram soften = new(ShaderProgram.FullPicture, Soften);
    readonly ShaderProgram tint = new(ShaderProgram.FullPicture, Tint);
    readonly FullTriangle fullTriangle = new();
    readonly RenderTexture2D[] pictures = new RenderTexture2D[Steps + 1];
    readonly Dusk dusk = new();
    PictureArea size;
    Backdrop? kept;

    public bool Keeps(Backdrop backdrop, PictureArea area) =>
        kept == backdrop && area == size && backdrop.Share >= 1;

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
        if (dusk.Alone is { } gone && area == size)
            Lay(gone, dusk.Share, area);
    }

    /// <summary>Copies what the window shows.</summary>
    public void Take(PictureArea area)
    {
        Resize(area);
        Rlgl.BindFramebuffer(OpenGl.ReadFramebuffer, 0);
        Rlgl.BindFramebuffer(OpenGl.DrawFramebuffer, pictures[0].Id);
        OpenGl.Copy(area, area with { X = 0, Y = 0 });
    }

    public void Lay(CanvasRun run, Canvas canvas, PictureArea area)
    {
        var backdrop = (Backdrop)run.Source!;
        float opacity = (canvas.Corners[run.Start * 4].Top >> 24) / 255f;
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        if (kept != backdrop && backdrop.Softens)
            MakeSoft();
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
        tint.SetTexture("picture", 0, pictures[backdrop.Softens ? 1 : 0].Texture.Id);
        fullTriangle.Draw();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
    }

    void MakeSoft()
    {
        for (int i = 0; i < Steps; i++)
            Pass(pictures[i], pictures[i + 1]);
        for (int i = Steps; i > 1; i--)
            Pass(pictures[i], pictures[i - 1]);
    }

    void Pass(RenderTexture2D from, RenderTexture2D to)
    {
        Rlgl.EnableFramebuffer(to.Id);
        Rlgl.Viewport(0, 0, to.Texture.Width, to.Texture.Height);
        soften.Use();
        soften.SetTexture("picture", 0, from.Texture.Id);
        fullTriangle.Draw();
    }

    void Resize(PictureArea area)
    {
        if (area == size)
            return;
        for (int i = 0; i <= Steps; i++)
        {
            if (size.Width > 0)
                Raylib.UnloadRenderTexture(pictures[i]);
            pictures[i] = SceneTarget.LoadPicture(
                Math.Max(1, area.Width >> i),
                Math.Max(1, area.Height >> i)
            );
        }
        size = area;
    }
}
