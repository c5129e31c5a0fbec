using Ashbrand.Desktop.Drawing;
using Raylib_cs;

namespace Ashbrand.Desktop.Overlay;

/// <summary>
/// What a window shows beside a game that is narrower: the world goes on there, mirrored at the edge, soft
/// and a little darker. It keeps its last picture while a panel hides the world.
/// </summary>
sealed class SoftSides
{
    const string Mirror = $$"""
        #version 330
        in vec2 place;
        out vec4 result;
        uniform sampler2D picture;
        uniform vec3 top, bottom;
        uniform float isLeft, reach, shade, vivid;

        void main()
        {
            float away = isLeft > .5 ? 1. - place.x : place.x;
            float across = away * reach;
            vec3 colour = texture(picture, vec2(isLeft > .5 ? across : 1. - across, .52 + .46 * place.y)).rgb;
            colour = mix(vec3(dot(colour, vec3(.33))), colour, vivid);
            colour *= mix(bottom, top, place.y);
            // The game stands before it and throws a soft shadow.
            colour *= 1. - vec3(.3, .34, .16) * exp(-away / shade);
            result = vec4(colour + {{ShaderProgram.Grain}}, 1.);
        }
        """;

    /// <summary>As far from the game as this share of its width, its other half begins.</summary>
    const float Reach = .8f;
    const float ShadowPixels = 26;
    const int Halvings = 1;
    const float Vivid = 1.25f;

    readonly ShaderProgram mirror = new(ShaderProgram.FullPicture, Mirror);
    readonly FullTriangle fullTriangle = new();
    readonly HalvedPicture picture = new(steps: 6);

    static int WindowWidth => Raylib.GetScreenWidth();

    static bool IsNeeded(PictureArea area) => area.Width < WindowWidth;

    /// <summary>After the world was drawn, before the interface.</summary>
    public void Take(PictureArea area)
    {
        if (!IsNeeded(area))
            return;
        Rlgl.DrawRenderBatchActive();
        picture.Take(area);
        picture.MakeSoft(Halvings);
        Rlgl.DisableFramebuffer();
    }

    public void Draw(PictureArea area, (Vector3 Top, Vector3 Bottom) tint)
    {
        if (!IsNeeded(area) || area != picture.Size)
            return;
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableFramebuffer();
        mirror.Use();
        mirror.Set("top", new Vector3(.86f, .84f, .98f) * tint.Top);
        mirror.Set("bottom", new Vector3(.74f, .7f, .92f) * tint.Bottom);
        // Twilight behind a panel takes the colours, too.
        mirror.Set("vivid", Vivid * tint.Top.Y);
        mirror.SetTexture("picture", 0, picture.TextureOf(Halvings));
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
}
