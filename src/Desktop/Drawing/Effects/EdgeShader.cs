namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// Smooths the edges of a picture with one sample a pixel: where the brightness jumps, it mixes along
/// the edge. The glow in the opacity stays as it is; that of a picture for the interface is smoothed, too.
/// </summary>
static class EdgeShader
{
    public const string Fragment = """
        #version 330
        in vec2 place;
        out vec4 result;
        uniform sampler2D picture;
        uniform vec2 texel;
        uniform float isPicture;

        float brightness(vec3 colour)
        {
            return dot(colour, vec3(.3, .59, .11));
        }

        float near(vec2 step)
        {
            return brightness(texture(picture, place + texel * step).rgb);
        }

        vec4 along(vec2 way)
        {
            return texture(picture, place + way) + texture(picture, place - way);
        }

        void main()
        {
            vec4 own = texture(picture, place);
            float a = near(vec2(-.5, -.5)), b = near(vec2(.5, -.5));
            float c = near(vec2(-.5, .5)), d = near(vec2(.5, .5));
            float middle = brightness(own.rgb);
            float darkest = min(middle, min(min(a, b), min(c, d)));
            float brightest = max(middle, max(max(a, b), max(c, d)));
            vec2 way = vec2(c + d - a - b, a + c - b - d);
            float least = max((a + b + c + d) * .03, .008);
            way = clamp(way / (min(abs(way.x), abs(way.y)) + least), -8., 8.) * texel;
            vec4 close = along(way / 6.) * .5;
            vec4 wide = close * .5 + along(way * .5) * .25;
            float mean = brightness(wide.rgb);
            vec4 mixed = mean < darkest || mean > brightest ? close : wide;
            bool isEdge = brightest - darkest > max(.04, brightest * .1);
            result = isEdge ? vec4(mixed.rgb, isPicture > .5 ? mixed.a : own.a) : own;
        }
        """;
}
