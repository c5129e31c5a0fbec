/*
 * Draws the quads of sprites and trails pixel by pixel: one shader holds a branch for each look,
 * and `corner.z` picks it. Sprites writes the SpriteKind there as a number, and the branches part
 * halfway between whole numbers, so the order of the enum and of the branches must change
 * together. A branch sets how much of the pixel is covered and, for some looks, mixes its colour;
 * the last two lines join both with the light share.
 */
namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// What the sprite shader can draw: first the looks of particles, in the order of `Sprite`.
/// </summary>
enum SpriteKind
{
    /// <summary>
    /// Cover is (1 - r²)²: halfway to the rim .75² = .5625, and 0 in the corners of the quad. The
    /// same value mixes the second colour into the first.
    /// </summary>
    Glow,
    Ring,
    /// <summary>
    /// At the centre the sum is 1.2 + 1.5 * .35 = 1.725, cut to 1, which turns the middle white.
    /// Rays reach far along the axes because `arm.x * arm.y` is 0 there.
    /// </summary>
    Star,
    Drop,
    Smoke,
    Plain,

    /// <summary>From its tail (x = 0) to its head; the outer edge of a blade's way is white.</summary>
    BladeRibbon,
    /// <summary>
    /// Full along the middle and 0 at both edges. It doesn't look at x, so fading towards the tail
    /// has to come from the colours of the corners.
    /// </summary>
    SoftRibbon,
}

/// <summary>
/// Lights, sparks, spots on the ground and trails. `corner.w` is the share that only adds light.
/// </summary>
static class SpriteShader
{
    /// <summary>
    /// The colour leaves already multiplied by its cover. With a cover of .5 the alpha is .5 at
    /// light 0 and 0 at light 1, while the colour stays the same.
    /// </summary>
    public const string Fragment = """
        #version 330
        in vec4 corner, detail, first, second, third;
        out vec4 result;

        void main()
        {
            vec2 point = corner.xy;
            float square = dot(point, point);
            vec4 colour = first;
            float cover = 1.;
            if (corner.z < .5) // glow
            {
                cover = max(1. - square, 0.);
                cover *= cover;
                colour = mix(second, first, cover);
            }
            else if (corner.z < 1.5) // ring; detail: where it begins, how soft it is
            {
                float radius = sqrt(square);
                cover = smoothstep(detail.x, detail.x + detail.y, radius);
                cover *= smoothstep(1., 1. - detail.y, radius);
            }
            else if (corner.z < 2.5) // star with four points
            {
                vec2 arm = abs(point);
                cover = max(1. - arm.x, 0.) * max(1. - arm.y, 0.);
                float rays = .03 / (.02 + arm.x * arm.y * 9. + square * square);
                cover = cover * cover * 1.2 + rays * max(1. - square, 0.) * .35;
                cover = min(cover, 1.);
                colour = mix(first, vec4(1., 1., 1., first.a), cover * cover);
            }
            else if (corner.z < 3.5) // drop, lit from above
            {
                cover = smoothstep(1., .8, square);
                vec2 lamp = point - vec2(-.3, .4);
                colour = mix(second, first, clamp(.55 + .6 * point.y, 0., 1.));
                colour.rgb += smoothstep(.16, .02, dot(lamp, lamp)) * .6;
            }
            else if (corner.z < 4.5) // smoke; detail: another cloud for each
            {
                vec2 wave = sin(point.yx * 2.6 + detail.xy * 6.) + sin(point * 4.3 + detail.yx * 9.);
                float radius = sqrt(square) + dot(wave, vec2(.05));
                cover = smoothstep(.9, .3, radius);
                colour = mix(second, first, smoothstep(-.9, .5, point.y + .1 * wave.x));
            }
            else if (corner.z < 5.5)
                cover = 1.;
            else if (corner.z < 6.5) // the way of a blade
            {
                float inner = -1. + 1.5 * (1. - point.x);
                cover = smoothstep(0., .22, point.x) * smoothstep(0., .06, 1. - point.y);
                cover *= smoothstep(inner, inner + .9, point.y);
                float white = smoothstep(.55, .9, point.y) * smoothstep(.3, 1., point.x) * .9;
                colour.rgb = mix(colour.rgb, vec3(1.), white);
            }
            else
                cover = 1. - point.y * point.y;
            cover *= colour.a;
            result = vec4(colour.rgb * cover, cover * (1. - corner.w));
        }
        """;
}
