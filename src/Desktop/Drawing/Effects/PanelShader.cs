/*
 * Turns each pixel of a panel's quad into the light of one of seven shapes, by formula alone
 * except for the portal, which also reads a picture. `main` takes the place in the quad, -1 to 1
 * both ways, from `corner.xy` and hands it to the function of the kind. `detail` means something
 * else to each shape, so these functions and the values that `Panels` fills in must change
 * together. Each shape returns its colour already multiplied by its opacity, as the blending of
 * `QuadBatch` expects; where the opacity returned is lower than the one multiplied in, the panel
 * adds light instead of covering.
 */
namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// Flat shining things, in the order of `LightKind`. `corner.z` is the kind, `corner.w` the time.
/// </summary>
static class PanelShader
{
    /// <summary>
    /// The kind arrives as an interpolated float, so adding .5 before the cut keeps 2.9999 a 3; a
    /// number without a branch of its own ends as a needle. In a field `roundBox` is negative
    /// inside and 0 on the border, so `exp(edge * 4.5)` is 1 at the rim and about .1 half a unit
    /// further in. With `detail.y` at 1, curtain, pool and halo return opacity 0 and purely add
    /// light. A halo with `detail.x` .25 has `past` 0 up to .75 of its half length and 1 at the
    /// tip, which makes the ends round.
    /// </summary>
    public const string Fragment = """
        #version 330
        in vec4 corner, detail, first, second, third;
        out vec4 o;
        uniform sampler2D font, pictures;

        float roundBox(vec2 point, vec2 halfSize, float radius)
        {
            vec2 q = abs(point) - halfSize + radius;
            return length(max(q, 0.)) + min(max(q.x, q.y), 0.) - radius;
        }

        // x, y: half size; z: +1 chevrons rise, -1 they fall
        vec4 field(vec2 p, float time)
        {
            vec2 place = p * detail.xy;
            float edge = roundBox(place, detail.xy, .16);
            vec4 colour = mix(second, first, p.y * .5 + .5);
            float chevron = fract((place.y + detail.z * abs(place.x) * .5) * .95 - detail.z * time);
            float stripe = smoothstep(0., .07, chevron) * smoothstep(.46, .39, chevron);
            colour.rgb += stripe * .20;
            colour.a += stripe * .12;
            float rim = exp(edge * 4.5);
            colour.rgb = mix(colour.rgb, vec3(1.), rim * .5);
            colour.a = mix(colour.a, 1., rim * .65);
            colour.a *= smoothstep(.012, -.012, edge);
            return vec4(colour.rgb * colour.a, colour.a);
        }

        // light that rises from the ground and thins out; x: number of rays
        vec4 curtain(vec2 p, float time)
        {
            float height = p.y * .5 + .5;
            float rays = .5 + .5 * sin(p.x * detail.x + sin(p.x * detail.x * .37 + time) * 2.);
            float strength = pow(1. - height, 1.6) * (.55 + .45 * rays);
            strength *= smoothstep(1., .86, abs(p.x)) * smoothstep(0., .1, height);
            vec3 colour = mix(first.rgb, second.rgb, height);
            float alpha = strength * first.a;
            return vec4(colour * alpha, alpha * (1. - detail.y));
        }

        // x: inner radius of a bright ring, 0 for none
        vec4 pool(vec2 p)
        {
            float r = length(p);
            float soft = pow(max(1. - r, 0.), 1.5);
            float ring = detail.x > 0. ? exp(-pow((r - detail.x) * 14., 2.)) : 0.;
            float alpha = clamp(soft * first.a + ring * second.a, 0., 1.);
            vec3 colour = mix(first.rgb, second.rgb, clamp(ring, 0., 1.));
            return vec4(colour * alpha, alpha * (1. - detail.y));
        }

        // a soft capsule; x: length of the round ends in units of the half length, y: light
        vec4 halo(vec2 p)
        {
            float past = max(abs(p.x) - (1. - detail.x), 0.) / detail.x;
            float r = length(vec2(past, p.y));
            float alpha = pow(max(1. - r, 0.), 2.2) * first.a;
            return vec4(first.rgb * alpha, alpha * (1. - detail.y));
        }

        // a window into another sky behind a whirl; x: share of the picture
        vec4 portal(vec2 p, float time)
        {
            float r = length(p);
            float angle = atan(p.y, p.x);
            float twist = angle + 2.6 * r - time;
            float arms = .5 + .5 * sin(twist * 3. + 2. * sin(r * 9. - time * 2.));
            float fine = .5 + .5 * sin(twist * 7. - r * 14.);
            vec3 whirl = mix(second.rgb, first.rgb, arms * .75 + fine * .25);
            float bend = .10 * smoothstep(.45, 1., r);
            vec2 place = p * (1. - bend) + bend * vec2(cos(twist * 3.), sin(twist * 3.));
            vec3 picture = texture(pictures, vec2(.5) + place * detail.yz).rgb;
            float window = smoothstep(.92, .5, r + .10 * arms) * detail.x;
            vec3 colour = mix(whirl, picture, window);
            colour += third.rgb * pow(r, 9.) * .9;
            float alpha = smoothstep(1., .985, r);
            return vec4(colour * alpha, alpha);
        }

        // a thin bubble: clear in the middle, bright at the rim
        vec4 shell(vec2 p)
        {
            float r = length(p);
            float rim = pow(r, 7.) * smoothstep(1., .97, r);
            float alpha = rim * first.a + .10 * first.a * step(r, 1.);
            vec3 colour = mix(second.rgb, first.rgb, rim);
            return vec4(colour * alpha, alpha * .35);
        }

        // a needle of light with a white heart
        vec4 slash(vec2 p)
        {
            float width = pow(max(1. - p.x * p.x, 0.), 1.3);
            float r = abs(p.y) / max(width, .001);
            float alpha = smoothstep(1., .35, r) * first.a;
            vec3 colour = mix(first.rgb, second.rgb, smoothstep(.62, .3, r));
            return vec4(colour * alpha, alpha * .8);
        }

        void main()
        {
            vec2 p = corner.xy;
            int kind = int(corner.z + .5);
            if (kind == 0) o = field(p, corner.w);
            else if (kind == 1) o = curtain(p, corner.w);
            else if (kind == 2) o = pool(p);
            else if (kind == 3) o = halo(p);
            else if (kind == 4) o = portal(p, corner.w);
            else if (kind == 5) o = shell(p);
            else o = slash(p);
        }
        """;
}
