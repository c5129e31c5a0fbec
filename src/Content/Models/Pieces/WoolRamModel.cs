/*
 * Shapes a ram as separate parts, each around its own origin: Body stands on the ground, Head is
 * centred on its skull, and Arm starts at the shoulder. The places at the top say where parts
 * meet, so they must change together with the shapes. Wool on the body, head and arm goes through
 * AddWool, which hands Curls as the shape and CurlColour as the colour to the sculptor, with the
 * same middle, radii and size for both. Yarn and Basket are plain meshes beside him.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// Baron Baa, a ram in his own wool, who throws balls of yarn down the road.
/// He stands on the origin, faces +Z and is about five metres tall.
/// </summary>
static class WoolRamModel
{
    public const float YarnRadius = .85f;
    /// <summary>
    /// With the skull's half height of .98, a head placed here reaches down to 2.97, past the
    /// scarf's middle at 3.2, so the ring covers the joint.
    /// </summary>
    public static readonly Vector3 HeadPlace = new(0, 3.95f, .5f);
    public static readonly Vector3 ThrowingShoulder = new(1.3f, 3.05f, .1f);
    public static readonly Vector3 OtherShoulder = new(-1.35f, 2.95f, .25f);

    /// <summary>On the raised arm, which points along its own +Y.</summary>
    public static readonly Vector3 InHand = new(0, 2.62f, .1f);

    public static readonly int[] YarnColours = [0xFF4FA0, 0x14C4D0, 0xFF9A2E];

    const int Wool = 0xFFF7EA;
    const int WoolShade = 0xC3AEE8;
    const int Skin = 0x5A46B8;
    const int PaleSkin = 0xB79CF2;
    const int Gold = 0xFFC233;
    const int Ink = 0x2E2466;

    /// <summary>Curls all over an egg.</summary>
    static float Curls(Vector3 point, Vector3 middle, Vector3 radii, int count, float size)
    {
        // A slightly smaller egg fills the inside, so that no holes open between the curls.
        float nearest = Field.Egg(point, middle, radii * .93f);
        for (int i = 0; i < count; i++)
        {
            // Heights are evenly spaced and stay short of the poles, so the root below never gets
            // a negative number. With 64 curls they run from .984 to -.984. Turning by the golden
            // angle of about 2.4 radians each time keeps the curls from lining up in columns.
            float height = 1 - 2 * (i + .5f) / count;
            float ring = MathF.Sqrt(1 - height * height);
            var (sine, cosine) = MathF.SinCos(i * 2.39996f);
            var curl = middle + new Vector3(ring * cosine, height, ring * sine) * radii;
            // The sine varies the radius by up to 16 percent: a size of .42 gives curls between
            // about .35 and .49.
            float distance = (point - curl).Length() - size * (1 + .16f * MathF.Sin(i * 3.7f));
            nearest = Field.Join(nearest, distance, .1f);
        }
        return nearest;
    }

    /// <summary>Deep between the curls it is lilac.</summary>
    static int CurlColour(Vector3 point, Vector3 middle, Vector3 radii, float size)
    {
        // Zero on the egg's surface, growing outwards as a share of the radii. For the body, reach
        // is .42 / 1.35 = .31, so the colour is pure shade up to .03 and pure wool from .26, with
        // a smooth step between.
        float height = ((point - middle) / radii).Length() - 1;
        float reach = size / radii.X;
        float share = Math.Clamp((height - reach * .1f) / (reach * .75f), 0, 1);
        return Tint.Mix(WoolShade, Wool, share * share * (3 - 2 * share));
    }

    static void AddWool(
        Sculptor body,
        Vector3 middle,
        Vector3 radii,
        int count,
        float size,
        int detail
    )
    {
        // Curls sit on the egg's surface and reach at most 1.16 times their size beyond it. The
        // box allows 1.35 times, which leaves room for the soft joins; a tighter one could cut
        // curls off.
        var edge = radii + new Vector3(size * 1.35f);
        body.Use(Paint.Matte(Wool));
        body.Organic(
            point => Curls(point, middle, radii, count, size),
            point => CurlColour(point, middle, radii, size),
            middle - edge,
            middle + edge,
            detail
        );
    }

    public static Sculptor Body()
    {
        var body = new Sculptor();
        AddWool(body, new(0, 2.25f, 0), new(1.35f, 1.3f, 1.1f), 64, .42f, 42);
        for (int side = -1; side <= 1; side += 2)
        {
            body.Use(Paint.Satin(Skin));
            // The leg starts inside the wool, whose egg ends at .95, and stops at .5, the top of
            // the hoof.
            body.Limb(new(side * .65f, 1.3f, 0), new(side * .78f, .5f, .1f), .34f, .3f, 20);
            body.Use(Paint.Shiny(Ink));
            body.Turned(
                new(side * .8f, 0, .16f),
                [(0, 0), (.5f, 0), (.46f, .3f), (.32f, .48f), (0, .5f)],
                .08f,
                28
            );
        }
        AddScarf(body);
        return body;
    }

    static void AddScarf(Sculptor body)
    {
        uint pink = Tint.Of(0xFF3F7E);
        uint white = Tint.Of(0xFFF1D8);
        var scarf = new MeshBuilder().Paint(0xFF3F7E, .25f);
        // A full turn times 2.55 gives just over 16 stripes. The sliver numbered 16 lies at the
        // back beside stripe 0 and is pink like it, so no seam shows.
        scarf.Recolour = (point, _, _) =>
            (int)MathF.Floor((MathF.Atan2(point.X, point.Z) + MathF.PI) * 2.55f) % 2 == 0
                ? pink
                : white;
        scarf.At(Matrix4x4.CreateScale(1, 1.35f, 1)).Torus(.98f, .24f, 40, 10);
        scarf.Recolour = null;
        var tilt = Matrix4x4.CreateRotationX(.2f) * Matrix4x4.CreateTranslation(0, 3.2f, .2f);
        body.Add(scarf, tilt);
        for (int stripe = 0; stripe < 5; stripe++)
        {
            body.Use(Paint.Matte(stripe % 2 == 0 ? 0xFF3F7E : 0xFFF1D8));
            // Steps of .26 are smaller than the blocks' height of .28, so the hanging end has no
            // gaps.
            var place = new Vector3(
                -.55f - .05f * stripe,
                2.86f - .26f * stripe,
                1.42f + .05f * stripe
            );
            body.Block(place, new(.52f, .28f, .2f), .07f, new(-8, 0, -8));
        }
    }

    public static Sculptor Head()
    {
        var head = new Sculptor().Use(Paint.Satin(Skin));
        var radii = new Vector3(.86f, .98f, .8f);
        head.Egg(default, radii, detail: 26);
        head.Use(Paint.Satin(PaleSkin));
        head.Egg(new(0, -.42f, .5f), new(.66f, .44f, .5f), detail: 24);
        head.Use(Paint.Shiny(0xFF7FB2));
        head.Egg(new(0, -.18f, .96f), new(.22f, .14f, .1f), detail: 20);
        head.Use(Paint.Satin(Ink));
        Vector3[] grin =
        [
            new(-.36f, -.44f, .88f),
            new(-.18f, -.6f, .95f),
            new(.05f, -.63f, .97f),
            new(.26f, -.55f, .94f),
            new(.42f, -.36f, .84f),
        ];
        head.Tube(grin, _ => .045f, 10);
        // Takes the middle and radii of the skull above, so that the features lie on it; change
        // them together.
        var face = new FaceFeatures(head, default, radii);
        face.RoundEyes(25, 15, .27f, 0xFF9A1F, 0);
        face.Brows(25, 36, .52f, .1f, Ink, 20);
        AddWool(head, new(0, .86f, .05f), new(.56f, .3f, .5f), 16, .27f, 24);
        for (int side = -1; side <= 1; side += 2)
            AddHorn(head, side);
        return head;
    }

    /// <summary>A flat spiral that faces the player, with ridges.</summary>
    static void AddHorn(Sculptor head, int side)
    {
        const int Steps = 44;
        var spiral = new Vector3[Steps + 1];
        for (int i = 0; i <= Steps; i++)
        {
            float way = i / (float)Steps;
            // The angle runs through 8.4 radians, about one and a third turns, while the radius
            // shrinks from .78 to .2. The first point, near (.5, .58), lies inside the skull and
            // hides the root. Moving forward by .38 on the way helps keep the inner winding clear
            // of the outer one.
            var (sine, cosine) = MathF.SinCos(2.75f - way * 8.4f);
            float radius = .78f * (1 - .74f * way);
            spiral[i] = new(
                side * (1.22f + radius * cosine),
                .28f + radius * sine,
                .05f + .38f * way
            );
        }
        head.Use(Paint.Lacquer(Gold));
        // It thins from .29 to .09, and the sine adds about nine ridges.
        head.Tube(spiral, way => (.29f - .2f * way) * (1 + .09f * MathF.Sin(way * 56)), 12);
        head.Use(Paint.Satin(Skin));
        head.Egg(new(side * .92f, -.28f, .1f), new(.34f, .15f, .12f), new(0, 0, side * -24), 20);
    }

    /// <summary>Points along +Y from the shoulder; the hand is open for a ball.</summary>
    public static Sculptor Arm()
    {
        var arm = new Sculptor();
        arm.Use(Paint.Satin(Skin));
        arm.Limb(new(0, .3f, 0), new(0, 1.55f, 0), .3f, .27f, 20);
        arm.Egg(new(0, 1.78f, 0), new(.4f, .34f, .34f), detail: 24);
        arm.Use(Paint.Shiny(Ink));
        foreach (float side in new[] { -.24f, .24f })
            arm.Egg(new(side, 2.02f, .05f), new(.2f, .26f, .26f), new(0, 0, -side * 70), 20);
        AddWool(arm, new(0, .5f, 0), new(.4f, .58f, .4f), 22, .27f, 24);
        return arm;
    }

    /// <summary>A white ball of yarn with a radius of 1; it takes a tint.</summary>
    public static MeshBuilder Yarn()
    {
        const float Strand = .115f;
        var yarn = new MeshBuilder().Paint(0xCFC6E8, .1f).Sphere(.88f, 20, 12);
        for (int layer = 0; layer < 4; layer++)
        {
            // The lowest layer covers the whole ball, the others are bands over it.
            int strands = layer == 0 ? 12 : 5;
            float radius = .87f + .045f * layer;
            var turn = Matrix4x4.CreateFromYawPitchRoll(layer * 2.2f, layer * 1.15f + .3f, 0);
            for (int strand = 0; strand < strands; strand++)
            {
                // Centres the rings on the equator: 12 strands run from -1.35 to 1.35 radians, 5
                // from -.49 to .49. On the lowest layer they lie about .21 apart and are .23
                // thick, so they overlap.
                float tilt = (strand - (strands - 1) / 2f) * .245f;
                var (sine, cosine) = MathF.SinCos(tilt);
                yarn.Paint(strand % 2 == 0 ? 0xFFFFFF : 0xE6DEF8, .2f);
                // Shifting before turning keeps the ring on the sphere, square to the layer's
                // tilted axis. Height and ring radius come from the same angle for that reason.
                yarn.At(Matrix4x4.CreateTranslation(0, radius * sine, 0) * turn);
                yarn.Torus(radius * cosine, Strand, 38, 6);
            }
        }
        return yarn.At();
    }

    /// <summary>Where the balls wait.</summary>
    public static MeshBuilder Basket()
    {
        ProfilePoint[] side = [new(.82f, 0), new(1.0f, .3f), new(1.12f, .75f), new(1.16f, 1.0f)];
        var basket = new MeshBuilder().Paint(0xE9A55C, .25f);
        basket.Recolour = (point, _, _) =>
        {
            // A full turn gives 24 columns. The number must stay even, or two fields of one colour
            // would meet at the back.
            int column = (int)MathF.Floor((MathF.Atan2(point.X, point.Z) + MathF.PI) * 3.82f);
            int row = (int)MathF.Floor(point.Y * 5);
            return Tint.Of((column + row) % 2 == 0 ? 0xF0B06A : 0xC97A3A);
        };
        ProfilePoint[] wall = Profile.Smooth(side, 2);
        // The outline climbs the outside, crosses the rim and comes down inside to a floor at half
        // height, so the basket is not hollow below .5.
        basket.Lathe([new(0, 0), .. wall, new(1.02f, 1), new(.9f, .5f), new(0, .5f)], 48);
        basket.Recolour = null;
        basket.Paint(0xFF4FA0, .4f).At(0, 1).Torus(1.1f, .13f, 44, 12);
        return basket.At();
    }
}
