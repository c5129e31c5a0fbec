namespace Ashbrand.Desktop.Drawing;

/// <summary>The steps from a picture to the same picture with bloom.</summary>
static class BloomShaders
{
    /// <summary>
    /// The mean of four neighbours. The first step keeps only what glows, which stands in the
    /// opacity.
    /// </summary>
    public const string Shrink = """
        #version 330
        in vec2 place;
        out vec4 result;
        uniform sampler2D picture;
        uniform vec2 texel;
        uniform float onlyGlow;

        vec3 near(vec2 step)
        {
            vec4 colour = texture(picture, place + texel * step);
            return onlyGlow > .5 ? colour.rgb * colour.a : colour.rgb;
        }

        void main()
        {
            vec3 sum = near(vec2(-1, -1)) + near(vec2(1, -1));
            sum += near(vec2(-1, 1)) + near(vec2(1, 1));
            result = vec4(sum * .25, 1.);
        }
        """;

    /// <summary>A soft enlargement: direct neighbours count twice as much as the diagonal ones.</summary>
    public const string Grow = """
        #version 330
        in vec2 place;
        out vec4 result;
        uniform sampler2D picture;
        uniform vec2 texel;

        vec3 near(vec2 step)
        {
            return texture(picture, place + texel * step).rgb;
        }

        void main()
        {
            vec3 direct = near(vec2(-1, 0)) + near(vec2(1, 0));
            direct += near(vec2(0, -1)) + near(vec2(0, 1));
            vec3 diagonal = near(vec2(-1, -1)) + near(vec2(1, -1));
            diagonal += near(vec2(-1, 1)) + near(vec2(1, 1));
            result = vec4((direct + .5 * diagonal) / 6., 1.);
        }
        """;

    /// <summary>Bright parts take less of the bloom; at the end all colours get a little stronger.</summary>
    public const string Join = """
        #version 330
        in vec2 place;
        out vec4 result;
        uniform sampler2D picture, bloom;
        uniform float strength;

        void main()
        {
            vec3 colour = texture(picture, place).rgb;
            vec3 light = texture(bloom, place).rgb * strength;
            colour = colour + light - colour * light * .6;
            float grey = dot(colour, vec3(.3, .59, .11));
            result = vec4(mix(vec3(grey), colour, 1.1), 1.);
        }
        """;
}
