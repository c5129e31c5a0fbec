namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// Letters from the distance field of the font, with an outline and a change of colour downwards.
/// </summary>
static class LetterShader
{
    public const string Fragment = """
        #version 330
        in vec4 corner, detail, first, second, third;
        out vec4 result;
        uniform sampler2D font;

        // detail: outline, weight, place between the two colours
        void main()
        {
            float distance = texture(font, corner.xy).r - .5 + detail.y;
            vec2 texels = fwidth(corner.xy) * vec2(textureSize(font, 0));
            float soft = length(texels) * .5 / 20.;
            vec4 colour = mix(first, second, detail.z);
            vec4 face = vec4(colour.rgb * colour.a, colour.a) * smoothstep(-soft, soft, distance);
            float outline = third.a * smoothstep(-soft, soft, distance + detail.x);
            outline *= step(.0001, detail.x);
            result = face + vec4(third.rgb * outline, outline) * (1. - face.a);
        }
        """;
}
