using Ashbrand.Desktop.Drawing;
using Raylib_cs;

namespace Ashbrand.Desktop.Overlay;

/// <summary>
/// What a window shows beside a game that is narrower: the world goes on there, mirrored at the edge, soft
/// and a little darker. It keeps its last picture while a panel hides the world.
/// </summary>
sealed class SoftSides
{
    const int Steps = 6;

    const string Soften = """
        #version 330
        in vec2 place;
        out vec4 result;
        uniform sampler2D picture;

        void main()
        {
            vec2 texel = 1.2 / vec2(textureSize(picture, 0));
            vec4 sum = texture(picture, place) * 2.;
            sum += texture(picture, place + texel * vec2(-1, -1));
            sum += texture(picture, place + texel * vec2(1, -1));
            sum += texture(picture, place + texel * vec2(-1, 1));
            sum += texture(picture, place + texel * vec2(1, 1));
            result = vec4(sum.rgb / 6., 1.);
        }
        """;

    const string Mirror = """
        #version 330
        in vec2 place;
        out vec4 result;
        uniform sampler2D picture;
        uniform vec3 top, bottom;
        uniform float isLeft, reach, shade;

        void main()
        {
            float away = isLeft > .5 ? 1. - place.x : place.x;
            float across = away * reach;
            vec3 colour = texture(picture, vec2(isLeft > .5 ? across : 1. - across, .52 + .46 * place.y)).rgb;
            colour *= mix(bottom, top, place.y);
            colour = mix(vec3(dot(colour, vec3(.33))), colour, 1.25);
            // The game stands before it and throws a soft shadow.
            colour *= 1. - vec3(.3, .34, .16) * exp(-away / shade);
            result = vec4(colour, 1.);
        }
        """;

    /// <summary>As far from the game as this share of its width, its other half begins.</summary>
    const float Reach = .8f;
    const float ShadowPixels = 26;

    readonly ShaderProgram soften = new(ShaderProgram.FullPicture, Soften);
    readonly ShaderProgram mirror = new(ShaderProgram.FullPicture, Mirror);
    readonly FullTriangle fullTriangle = new();
    readonly RenderTexture2D[] pictures = new RenderTexture2D[Steps + 1];
    PictureArea size;

    static int WindowWidth => Raylib.GetScreenWidth();

    static bool IsNeeded(PictureArea area) => area.Width < WindowWidth;

    /// <summary>After the world was drawn, before the interface.</summary>
    public void Take(PictureArea area)
    {
        if (!IsNeeded(area))
            return;
        Resize(area);
        Rlgl.DrawRenderBatchActive();
        Rlgl.BindFramebuffer(OpenGl.ReadFramebuffer, 0);
        Rlgl.BindFramebuffer(OpenGl.DrawFramebuffer, pictures[0].Id);
        OpenGl.Copy(area, area with { X = 0, Y = 0 });
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        for (int i = 0; i < Steps; i++)
            Pass(pictures[i], pictures[i + 1]);
        for (int i = Steps; i > 3; i--)
            Pass(pictures[i], pictures[i - 1]);
        Rlgl.DisableFramebuffer();
    }

    public void Draw(PictureArea area)
    {
        if (!IsNeeded(area) || area != size)
            return;
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableFramebuffer();
        mirror.Use();
        mirror.Set("top", new Vector3(.86f, .84f, .98f));
        mirror.Set("bottom", new Vector3(.74f, .7f, .92f));
        mirror.SetTexture("picture", 0, pictures[3].Texture.Id);
        Draw(area with { X = 0, Width = area.X }, isLeft: true, area.Width);
        int right = area.X + area.Width;
        Draw(area with { X = right, Width = WindowWidth - right }, isLeft: false, area.Width);
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.EnableColorBlend();
        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
    }

    void Draw(PictureArea side, bool isLeft, int gameWidth)
    {
        if (side.Width <= 0)
            return;
        Rlgl.Viewport(side.X, side.Y, side.Width, side.Height);
        mirror.Set("isLeft", isLeft ? 1f : 0f);
        mirror.Set("reach", MathF.Min(Reach, (float)side.Width / gameWidth));
        mirror.Set("shade", ShadowPixels / side.Width);
        fullTriangle.Draw();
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
