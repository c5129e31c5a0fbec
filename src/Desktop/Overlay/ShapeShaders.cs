using Ashbrand.Desktop.Drawing;

namespace Ashbrand.Desktop.Overlay;

/// <summary>
/// One small program for each shape: with a single large one, panels take ten times as long without a
/// graphics card. Most of them work out the distance to the edge, so that edges stay sharp at any
/// size. "size" mostly holds half width, half height, upper and lower radius; "detail" what the shape
/// needs besides.
/// </summary>
sealed class ShapeShaders
{
    readonly ShaderProgram?[] programs = new ShaderProgram?[Enum.GetValues<CanvasShape>().Length];

    public ShaderProgram this[CanvasShape shape] =>
        programs[(int)shape] ??= new ShaderProgram(Vertex, Common + bodies[shape]);

    public static IEnumerable<CanvasShape> Shapes => bodies.Keys;

    const string Vertex = """
        #version 330
        layout(location = 0) in vec2 aPosition;
        layout(location = 1) in vec2 aLocal;
        layout(location = 2) in vec4 aSize;
        layout(location = 3) in vec4 aDetail;
        layout(location = 4) in vec4 aTop;
        layout(location = 5) in vec4 aBottom;
        out vec2 local;
        out vec4 size, detail, top, bottom;
        uniform mat4 view;

        void main()
        {
            local = aLocal;
            size = aSize;
            detail = aDetail;
            top = aTop;
            bottom = aBottom;
            gl_Position = view * vec4(aPosition, 0., 1.);
        }
        """;

    const string Common = """
        #version 330
        in vec2 local;
        in vec4 size, detail, top, bottom;
        out vec4 result;
        uniform sampler2D sheet;

        float cover(float distance)
        {
            float pixel = max(length(vec2(dFdx(local.x), dFdy(local.x))), 1e-4);
            return clamp(.5 - distance / pixel, 0., 1.);
        }

        vec4 paint(vec4 colour, float amount)
        {
            float alpha = colour.a * amount;
            return vec4(colour.rgb * alpha, alpha);
        }

        float box(vec2 point)
        {
            float radius = point.y < 0. ? size.z : size.w;
            vec2 corner = abs(point) - size.xy + radius;
            return length(max(corner, 0.)) + min(max(corner.x, corner.y), 0.) - radius;
        }

        float box()
        {
            return box(local);
        }

        float downwards()
        {
            return clamp(local.y / size.y * .5 + .5, 0., 1.);
        }

        vec4 gradient(float amount)
        {
            return paint(mix(top, bottom, downwards()), amount);
        }

        """;

    static readonly Dictionary<CanvasShape, string> bodies = new()
    {
        [CanvasShape.Box] = """
            void main()
            {
                result = gradient(cover(box()));
            }
            """,

        // detail.x: half the blur.
        [CanvasShape.Shadow] = """
            void main()
            {
                result = paint(top, 1. - smoothstep(-detail.x, detail.x, box()));
            }
            """,

        // detail.x: half the width of the line, which lies inside the edge.
        [CanvasShape.Rim] = """
            void main()
            {
                result = gradient(cover(abs(box() + detail.x) - detail.x));
            }
            """,

        // Light on a raised face: a bright line under the upper edge and a sheen above the middle.
        // detail: distance of the line from the edge, half its width.
        [CanvasShape.Gloss] = """
            void main()
            {
                float edge = box() + detail.x;
                float height = downwards();
                float line = cover(abs(edge) - detail.y) * smoothstep(.42, .10, height) * .75;
                float sheen = cover(edge + detail.y + 2.) * smoothstep(.62, .05, height) * .22;
                result = paint(top, max(line, sheen));
            }
            """,

        // A quiet pattern for large faces. detail.x: size of a tile.
        [CanvasShape.Diamonds] = """
            void main()
            {
                vec2 tile = abs(mod(local, detail.x) - detail.x * .5);
                float distance = (tile.x + tile.y - detail.x * .26) * .7;
                result = gradient(cover(box()) * cover(distance));
            }
            """,

        // size: radius, half thickness, middle angle (clockwise from twelve o'clock), half sweep.
        // detail.x: corner radius, or -1 for ends that are half circles.
        [CanvasShape.Arc] = """
            void main()
            {
                float x = cos(size.z) * local.x + sin(size.z) * local.y;
                float y = sin(size.z) * local.x - cos(size.z) * local.y;
                float angle = atan(x, y);
                float distance = abs(length(local) - size.x) - size.y;
                if (detail.x >= 0.)
                {
                    vec2 corner = vec2((abs(angle) - size.w) * size.x, distance) + detail.x;
                    distance = length(max(corner, 0.)) + min(max(corner.x, corner.y), 0.) - detail.x;
                }
                else if (abs(angle) > size.w)
                    distance = length(vec2(abs(x), y) - vec2(sin(size.w), cos(size.w)) * size.x) - size.y;
                result = paint(mix(top, bottom, clamp(angle / size.w * .5 + .5, 0., 1.)), cover(distance));
            }
            """,

        // local: along the beam from 0 to 1 and across it from -1 to 1.
        // detail.xy: place in the window that shows the beam; size: that window.
        [CanvasShape.Beam] = """
            void main()
            {
                float along = local.x;
                float side = smoothstep(1., .8, abs(local.y) / max(along, .001));
                float inside = clamp(-box(detail.xy), 0., 1.);
                result = paint(top, side * smoothstep(.02, .3, along) * (1. - along) * inside);
            }
            """,

        // detail.x: 1 adds light, 0 covers.
        [CanvasShape.Glow] = """
            void main()
            {
                vec2 point = local / size.xy;
                float light = max(1. - dot(point, point), 0.);
                vec4 colour = paint(top, light * light);
                result = vec4(colour.rgb, colour.a * (1. - detail.x));
            }
            """,

        [CanvasShape.Spark] = """
            void main()
            {
                vec2 point = abs(local / size.x);
                float star = pow(point.x, .58) + pow(point.y, .58);
                result = paint(top, 1. - smoothstep(.80, 1., star));
            }
            """,

        // Points to the right. size: half width, half height, corner radius.
        [CanvasShape.Triangle] = """
            float segment(vec2 point, vec2 from, vec2 to)
            {
                vec2 along = to - from;
                float share = clamp(dot(point - from, along) / dot(along, along), 0., 1.);
                return length(point - from - along * share);
            }

            void main()
            {
                vec2 inner = size.xy - size.z;
                vec2 point = vec2(local.x, abs(local.y));
                vec2 tip = vec2(inner.x, 0.);
                vec2 corner = vec2(-inner.x, inner.y);
                float distance = min(segment(point, tip, corner), segment(point, corner, vec2(-inner.x, 0.)));
                bool inside = point.x > -inner.x && dot(point - tip, vec2(inner.y, 2. * inner.x)) < 0.;
                result = gradient(cover((inside ? -distance : distance) - size.z));
            }
            """,

        // The end of a ribbon: a box with a notch in one side. detail: depth of the notch, side (-1 left, 1 right).
        [CanvasShape.Tail] = """
            void main()
            {
                float depth = size.x - detail.y * local.x;
                float notch = detail.x * (1. - abs(local.y) / size.y) - depth;
                result = gradient(cover(max(box(), notch * .75)));
            }
            """,

        // detail: filled share from below.
        // The part above the filled share shows as a silhouette in the colour "bottom", with a line of light between.
        [CanvasShape.Image] = """
            void main()
            {
                vec4 colour = texture(sheet, local);
                float above = local.y - detail.x;
                vec4 full = colour * top.a;
                vec4 silhouette = vec4(bottom.rgb, 1.) * colour.a * bottom.a;
                float light = 1. - smoothstep(0., .014, abs(above));
                result = mix(mix(full, silhouette, smoothstep(-.003, .003, above)), vec4(colour.a), light);
            }
            """,

        // What a camera drew.
        [CanvasShape.Texture] = """
            void main()
            {
                result = paint(top, 1.) * vec4(texture(sheet, local).rgb, 1.);
            }
            """,

        // size: growth of the letter, place between the two colours.
        [CanvasShape.Letter] = """
            void main()
            {
                float distance = texture(sheet, local).r - .5 + size.x;
                vec2 texel = fwidth(local) * vec2(textureSize(sheet, 0));
                float pixel = length(texel) * .035;
                result = paint(mix(top, bottom, clamp(size.y, 0., 1.)), clamp(.5 + distance / pixel, 0., 1.));
            }
            """,
    };
}
