/*
 * Builds the GLSL sources for meshes, shadows, sky and plain fills as constant strings, so each
 * variant is fixed at compile time. A mesh source is joined from the version, then the switches,
 * then a shared body whose #ifdef blocks the switches open. The vertex stage puts each copy into
 * the world and prepares its colour; the fragment stage lights it, mixes in fog and stores the
 * result. Colours are squared before lighting and rooted at the end, so whatever is mixed in
 * between must be squared too, as the fog is.
 */
namespace Ashbrand.Desktop.Drawing;

/// <summary>What the graphics card does with meshes, shadows and sky.</summary>
static class SceneShaders
{
    /// <summary>
    /// GLSL allows no code or other directive before #version, so this comes first in each join.
    /// The newline ends the directive; without it the next text would run into it.
    /// </summary>
    const string Version = "#version 330\n";

    /// <summary>
    /// Meshes with cut stones, and copies whose material is filled or that can be seen through, pay for it
    /// alone.
    /// </summary>
    const string Stones = "#define STONES\n";
    /// <summary>
    /// Opens attributes 9 to 11 and the values passed on from them. Both stages of a program need
    /// it together: a fragment shader that reads along, filling or paint doesn't link with a vertex
    /// shader that never writes them.
    /// </summary>
    const string Filled = "#define FILLED\n";
    /// <summary>
    /// Makes tint.a the opacity of the copy; without this switch tint.a has no effect. Vertex and
    /// fragment shader must again agree on it.
    /// </summary>
    const string Clear = "#define CLEAR\n";

    /// <summary>
    /// The location numbers are a contract with the vertex and instance buffers, so both sides have
    /// to change together. toX, toY and toZ are the rows of a 3 by 4 matrix with the shift in w:
    /// with toX = (2, 0, 0, 5), a point at x = 1 lands at 2 * 1 + 5 = 7.
    /// </summary>
    const string MeshInputs = """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec3 normal;
        layout(location = 2) in vec4 colour;
        layout(location = 3) in vec4 finish;    // gloss, metal, glow, 1 - fill light
        layout(location = 4) in vec4 toX;       // the transform of this copy
        layout(location = 5) in vec4 toY;
        layout(location = 6) in vec4 toZ;
        layout(location = 7) in vec4 tint;
        layout(location = 8) in vec4 effect;    // glow, white flash, turn of the hue, bleach
        #ifdef FILLED
        layout(location = 9) in vec4 fillWay;   // from a point to its share of the way
        layout(location = 10) in vec4 fillState; // reached, reached from behind, softness, glow
        layout(location = 11) in vec4 fillPaint;
        #endif
        uniform mat4 view;
        uniform mat4 sunView;

        vec3 inWorld()
        {
            vec4 point = vec4(position, 1.);
            return vec3(dot(toX, point), dot(toY, point), dot(toZ, point));
        }

        """;

    /// <summary>
    /// Uses the same inWorld as the visible meshes, so a shadow fits its shape. It takes no
    /// switches: a copy drawn with it casts its whole shape, even where FilledFragment discards
    /// points.
    /// </summary>
    public const string ShadowVertex =
        Version
        + MeshInputs
        + """
            void main()
            {
                gl_Position = sunView * vec4(inWorld(), 1.);
            }
            """;

    /// <summary>
    /// Empty because depth is written from gl_Position without any help, and the shadow framebuffer
    /// has no colours to fill.
    /// </summary>
    public const string ShadowFragment = "#version 330\nvoid main() {}";

    /// <summary>
    /// Stretch holds the squared length of each matrix column. Dividing the normal by it before
    /// turning it undoes the scale twice and applies it once: at double width, x becomes 1 / 4 * 2
    /// = .5. This holds only while the columns are at right angles and none is zero. The order of
    /// the colour steps matters too: bleach comes before tint, so a bleached copy takes on the pure
    /// tint, and the flash comes after squaring, so neither can dim it.
    /// </summary>
    public const string MeshVertex = Version + MeshMain;
    /// <summary>
    /// Measures along from the position before the copy's transform, so the filling moves and turns
    /// with the copy. For a mesh from y = -1 to 1, fillWay = (0, .5, 0, .5) gives 0 at the bottom
    /// and 1 at the top.
    /// </summary>
    public const string FilledVertex = Version + Filled + MeshMain;
    /// <summary>
    /// Defines FILLED as well, so clear copies are read with the fill attributes too.
    /// </summary>
    public const string ClearVertex = Version + Filled + Clear + MeshMain;

    /// <summary>
    /// Shadows are looked up 4.5 cm along the normal, or surfaces would shade themselves in
    /// stripes.
    /// </summary>
    const string MeshMain =
        MeshInputs
        + """
            out vec3 worldPlace;
            out vec3 worldNormal;
            out vec3 base;
            out vec4 surface;
            out vec4 sunPlace;
            #ifdef FILLED
            out float along;
            flat out vec4 filling;
            flat out vec4 paint;
            #endif
            #ifdef CLEAR
            flat out float opacity;
            #endif

            vec3 turnHue(vec3 colour, float share)
            {
                vec3 axis = vec3(.57735);
                float angle = share * 6.2832;
                return max(colour * cos(angle) + cross(axis, colour) * sin(angle)
                    + axis * dot(axis, colour) * (1. - cos(angle)), 0.);
            }

            void main()
            {
                // Stretched copies need normals that are stretched the other way.
                vec3 stretch = toX.xyz * toX.xyz + toY.xyz * toY.xyz + toZ.xyz * toZ.xyz;
                vec3 turned = normal / stretch;
                worldNormal = vec3(
                    dot(toX.xyz, turned),
                    dot(toY.xyz, turned),
                    dot(toZ.xyz, turned)
                );
                worldPlace = inWorld();
                vec3 painted = colour.rgb;
                if (effect.z > 0.)
                    painted = turnHue(painted, effect.z);
                painted = mix(painted, vec3(max(painted.r, max(painted.g, painted.b))), effect.w);
                painted *= tint.rgb;
                base = mix(painted * painted, vec3(1.3), effect.y);
                surface = finish;
                surface.z = finish.z + effect.x;
                sunPlace = sunView * vec4(worldPlace + normalize(worldNormal) * .045, 1.);
                #ifdef FILLED
                along = dot(fillWay, vec4(position, 1.));
                filling = fillState;
                paint = fillPaint;
                #endif
                #ifdef CLEAR
                opacity = tint.a;
                #endif
                gl_Position = view * vec4(worldPlace, 1.);
            }
            """;

    /// <summary>
    /// Works with MeshVertex. The sun has to be of length 1, as its dot product with the normal is
    /// taken as a cosine. Shadows fade out over the last 15 % towards the border of the map, so
    /// that its end draws no line on the ground. Brightness above .62 keeps only 48 % of its
    /// excess, which turns 1 into about .80 and saves detail in highlights. Mist grows with
    /// distance from fog.x to fog.y and with height from fog.z to fog.w, and takes the bloom away
    /// as it thickens.
    /// </summary>
    public const string MeshFragment = Version + MeshLight;
    /// <summary>
    /// Also pairs with MeshVertex, since STONES adds no inputs. A gloss above .99 marks a cut
    /// stone, so other materials in such a mesh must stay at or below it. The stone's colour
    /// replaces the one already mixed with glow; glow then only reaches the bloom.
    /// </summary>
    public const string StoneFragment = Version + Stones + MeshLight;
    /// <summary>
    /// The goal is stretched by the softness, so that 0 fills nothing and 1 fills all. With reached
    /// = .5 and softness .1 the goal is .55: full at along = .45, half at .5, none at .55. Softness
    /// must be above 0, as smoothstep divides by it. A glow below 0 cuts the filled part away
    /// instead and doubles what is left, so the rim of the cut shines brightest.
    /// </summary>
    public const string FilledFragment = Version + Stones + Filled + MeshLight;
    /// <summary>
    /// Opacity overwrites the alpha that otherwise carries bloom, so clear copies pass no glow on.
    /// The colour isn't multiplied by it; that is left to the blending.
    /// </summary>
    public const string ClearFragment = Version + Stones + Filled + Clear + MeshLight;

    /// <summary>Writes the share of glow as opacity, from which the target makes the bloom.</summary>
    const string MeshLight = """
        in vec3 worldPlace;
        in vec3 worldNormal;
        in vec3 base;
        in vec4 surface;
        in vec4 sunPlace;
        #ifdef FILLED
        in float along;
        flat in vec4 filling;
        flat in vec4 paint;
        #endif
        #ifdef CLEAR
        flat in float opacity;
        #endif
        out vec4 result;
        uniform vec3 eye, sun, sunlight, shade;
        uniform vec3 horizon, skyTop, skyBelow, mirrorHorizon, mirrorTop, fogTint;
        uniform vec4 fog;
        uniform float hasShadows, isPicture;
        uniform sampler2DShadow shadowMap;

        // 1 in the sun, 0 in the shadow; four samples make the edge soft.
        float sunShare()
        {
            if (hasShadows < .5)
                return 1.;
            vec3 place = sunPlace.xyz * .5 + .5;
            place.z -= .0012;
            vec2 texel = vec2(1.) / vec2(textureSize(shadowMap, 0));
            float share = texture(shadowMap, place + vec3(-.6 * texel.x, -1.3 * texel.y, 0));
            share += texture(shadowMap, place + vec3(1.3 * texel.x, -.6 * texel.y, 0));
            share += texture(shadowMap, place + vec3(.6 * texel.x, 1.3 * texel.y, 0));
            share += texture(shadowMap, place + vec3(-1.3 * texel.x, .6 * texel.y, 0));
            vec2 border = abs(sunPlace.xy);
            return mix(share * .25, 1., smoothstep(.85, 1., max(border.x, border.y)));
        }

        #ifdef STONES
        // A cut stone: each face has its own share of the light that entered it.
        vec3 cutStone(vec3 own, vec3 normal, vec3 view, float towardsSun, float share, vec3 shine)
        {
            vec3 inside = refract(-view, normal, .64);
            float face = .5 + .5 * sin(dot(inside, vec3(8., 6.5, -9.5)) + 1.);
            float light = smoothstep(.30, .98, towardsSun * .5 + .5) * .72 + face * .28;
            vec3 deep = own * (.20 + .30 * own);
            vec3 bright = own * 1.10 + vec3(.07);
            vec3 stone = mix(deep, bright, light) * (.80 + .20 * share) + shine;
            if (isPicture < .5)
                return stone;
            float grey = dot(stone, vec3(.3, .59, .11));
            return max(mix(vec3(grey), stone, 1.4), 0.) * 1.3;
        }
        #endif

        vec3 skyBehind(float up)
        {
            float rest = 1. - max(up, 0.);
            return up > 0.
                ? mix(horizon, skyTop, 1. - rest * rest * rest * rest * rest)
                : mix(horizon, skyBelow, smoothstep(0., -.45, up));
        }

        void main()
        {
            vec3 own = base;
            vec3 normal = normalize(worldNormal);
            vec3 toEye = eye - worldPlace;
            float distance = length(toEye);
            vec3 view = toEye / distance;
            float towardsSun = dot(normal, sun);
            float facing = max(dot(normal, view), 0.);
            float gloss = surface.x, metal = surface.y, glow = surface.z, fill = 1. - surface.w;
            #ifdef FILLED
            vec2 goal = filling.xy * (1. + filling.z);
            vec2 reached = smoothstep(vec2(0.), vec2(filling.z), goal - vec2(along, 1. - along));
            float filled = max(reached.x, reached.y);
            if (filling.w < 0.)
            {
                if (filled > .5)
                    discard;
                filled *= 2.;
            }
            own = mix(own, paint.rgb * paint.rgb, filled * paint.a);
            glow = max(glow, filled * abs(filling.w));
            #endif

            float share = sunShare();
            float lit = smoothstep(-.12, .55, towardsSun) * share;
            vec3 ambient = shade * (.82 + .30 * normal.y);
            ambient += vec3(.10, .05, .06) * max(-normal.y, 0.);
            ambient *= 1. + fill * 1.1;
            lit = mix(lit, .55 + .45 * lit, fill);

            vec3 mirrored = reflect(-view, normal);
            vec3 mirror = mix(mirrorHorizon, mirrorTop, smoothstep(.05, .9, mirrored.y));
            mirror = mix(mirror, vec3(.42, .36, .50), smoothstep(.04, -.25, mirrored.y));
            float lamp = smoothstep(.80, .93, dot(mirrored, normalize(vec3(-.45, .75, -.5))));
            mirror += lamp * vec3(1.1);

            float edge = 1. - facing;
            float edge4 = edge * edge * edge * edge;
            vec3 matte = own * (ambient + sunlight * lit * (.72 + .28 * max(towardsSun, 0.)));
            float spot = max(dot(normal, normalize(sun + view)), 0.);
            spot = exp2((spot - 1.) * mix(20., 420., gloss)) * gloss * 1.1 * lit;
            vec3 painted = matte + (mirror * (.04 + .5 * edge4) * gloss * gloss + vec3(spot) * .75);
            vec3 metallic = own * (mirror * 1.25 * (.55 + .45 * share) + spot * 1.6) + own * .10;
            vec3 colour = mix(painted, metallic, metal);
            float rim = edge * edge * edge * .30 * (.35 + .65 * max(normal.y, 0.));
            colour += vec3(.55, .75, 1.) * rim * (.5 + .5 * share) * (1. - metal);

            vec3 glowing = own * (.62 + .55 * facing * facing) + matte * .25 + vec3(spot) * .5;
            colour = mix(colour, glowing, clamp(glow, 0., 1.));
            #ifdef STONES
            if (gloss > .99)
            {
                vec3 shine = mirror * (.02 + .45 * edge4) + vec3(lamp * .22 + spot * .4);
                colour = cutStone(own, normal, view, towardsSun, share, shine);
            }
            #endif

            colour -= max(colour - .62, 0.) * .52;
            float mist = smoothstep(fog.x, fog.y, distance);
            mist = max(mist, smoothstep(fog.z, fog.w, worldPlace.y) * .92);
            vec3 behind = skyBehind(-view.y) * fogTint;
            colour = mix(colour, behind * behind, mist);
            float bloom = clamp(glow, 0., 1.) * (1. - mist);
            result = vec4(sqrt(colour), isPicture > .5 ? 1. : bloom);
            #ifdef CLEAR
            result.a = opacity;
            #endif
        }
        """;

    /// <summary>One triangle over the whole picture, at the greatest depth.</summary>
    public const string SkyVertex = """
        #version 330
        layout(location = 0) in vec3 corner;
        out vec2 place;

        void main()
        {
            place = corner.xy;
            gl_Position = vec4(corner.xy, 1., 1.);
        }
        """;

    /// <summary>
    /// The two dollar signs let single braces stay GLSL; only double ones insert C#, and Grain must
    /// be a constant for this to be one. Each pixel is taken back to the far plane, divided by w,
    /// and seen from the eye. With curve = 5, a direction.y of .5 is already 97 % top colour.
    /// skyBehind in the mesh light has that fifth power built in, so a change of shape here must be
    /// matched there, or distant meshes stand out from the sky.
    /// </summary>
    public const string SkyFragment = $$"""
        #version 330
        in vec2 place;
        out vec4 result;
        uniform mat4 fromScreen;
        uniform vec3 eye, horizon, top, below;
        uniform float curve;

        void main()
        {
            vec4 far = fromScreen * vec4(place, 1., 1.);
            vec3 direction = normalize(far.xyz / far.w - eye);
            vec3 colour = direction.y > 0.
                ? mix(horizon, top, 1. - pow(1. - direction.y, curve))
                : mix(horizon, below, smoothstep(0., -.45, direction.y));
            result = vec4(colour + {{ShaderProgram.Grain}}, 0.);
        }
        """;

    /// <summary>One colour over the whole picture.</summary>
    public const string PlainFragment = """
        #version 330
        out vec4 result;
        uniform vec4 colour;

        void main()
        {
            result = colour;
        }
        """;
}
