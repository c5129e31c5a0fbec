using Ashbrand.Desktop.Drawing;
using Raylib_cs;

namespace Ashbrand.Desktop.Overlay;

/// <summary>
/// What the window shows, halved again and again and grown back: the more often, the softer.
/// </summary>
sealed class HalvedPicture(int steps)
{
    /// <summary>Without grain the steps between colours would grow with the picture, into streaks.</summary>
    const string Soften = $$"""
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
            result = vec4(sum.rgb * .25 + {{ShaderProgram.Grain}}, 1.);
        }
        """;

    readonly ShaderProgram soften = new(ShaderProgram.FullPicture, Soften);
    readonly FullTriangle fullTriangle = new();
    readonly RenderTexture2D[] pictures = new RenderTexture2D[steps + 1];

    /// <summary>Of the part of the window that was taken.</summary>
    public PictureArea Size { get; private set; }

    /// <summary>The one that was halved so often; 0 is as sharp as the window.</summary>
    public uint TextureOf(int halvings) => pictures[halvings].Texture.Id;

    public void Take(PictureArea area)
    {
        Resize(area);
        Rlgl.BindFramebuffer(OpenGl.ReadFramebuffer, 0);
        Rlgl.BindFramebuffer(OpenGl.DrawFramebuffer, pictures[0].Id);
        OpenGl.Copy(area, area with { X = 0, Y = 0 });
    }

    /// <summary>Down to the smallest, and up again to the one that was halved so often.</summary>
    public void MakeSoft(int halvings)
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        for (int i = 0; i < steps; i++)
            Pass(pictures[i], pictures[i + 1]);
        for (int i = steps; i > halvings; i--)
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
        if (area == Size)
            return;
        for (int i = 0; i <= steps; i++)
        {
            if (Size.Width > 0)
                Raylib.UnloadRenderTexture(pictures[i]);
            pictures[i] = SceneTarget.LoadPicture(
                Math.Max(1, area.Width >> i),
                Math.Max(1, area.Height >> i)
            );
        }
        Size = area;
    }
}
