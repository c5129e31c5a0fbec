namespace Ashbrand.Desktop.Drawing;

/// A finished picture whose colours are multiplied by their opacity.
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
