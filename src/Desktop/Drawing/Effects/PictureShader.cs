namespace Ashbrand.Desktop.Drawing;

/// <summary>A finished picture whose colours are multiplied by their opacity.</summary>
static class PictureShader
{
    public const string Fragment = """
        #version 330
        in vec2 place;
        out vec4 result;
        uniform sampler2D picture;
        uniform float opacity;

        void main()
        {
            result = texture(picture, place) * opacity;
        }
        """;
}
