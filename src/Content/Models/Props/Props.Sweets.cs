/*
 * Builds sweets and a cheese from simple solids, and then changes some of them at triangle level:
 * Donut cuts its icing out of a full ring, and Popsicle recolours the part above a plane. Parts
 * that share a tilt are built in flat coordinates first and turned together. Paint and At hold for
 * the shapes that follow.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Donut()
    {
        var lying = new MeshBuilder();
        lying.Paint(0xE9A257, .3f).Torus(.4f, .23f, 40, 18);
        AddIcing(lying);
        AddSprinkles(lying);
        var standing = Matrix4x4.CreateRotationX(1.25f);
        return new MeshBuilder().Append(lying, standing * Matrix4x4.CreateTranslation(0, .62f, 0));
    }

    /// <summary>The upper part of a slightly thicker ring, with a wavy rim.</summary>
    static void AddIcing(MeshBuilder donut)
    {
        // A builder of its own, so that the cut below spares the dough. The tube is .015 thicker
        // than the dough's and lies over it.
        var ring = new MeshBuilder().Paint(Pink, .75f).Torus(.4f, .245f, 40, 18);
        ring.Triangles.RemoveAll(triangle =>
        {
            var middle = (triangle.A + triangle.B + triangle.C) / 3;
            // Goes by each triangle's centre and drops it whole. The limit waves seven times round
            // between -.07 and .03; at angle 0 it is -.02, so a centre at height 0 stays and one
            // at -.05 goes.
            return middle.Y <= -.02f + .05f * MathF.Sin(MathF.Atan2(middle.X, middle.Z) * 7);
        });
        donut.Append(ring, Matrix4x4.Identity);
    }

    static void AddSprinkles(MeshBuilder donut)
    {
        var random = new Random(3);
        int[] colours = [White, Yellow, Teal, Blue, Green];
        for (int i = 0; i < 34; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.399f);
            // Runs from .5 to 2.6 radians round the tube, where the sine is positive, so sprinkles
            // land on the upper side. At a quarter turn the reach is .4 and the height .25, just
            // above the icing. The fixed seed repeats the same layout.
            float tilt = .5f + (float)random.NextDouble() * 2.1f;
            float reach = .4f + .245f * MathF.Cos(tilt);
            var place = new Vector3(reach * cosine, .25f * MathF.Sin(tilt), reach * sine);
            var turn = Matrix4x4.CreateRotationY(i * 1.7f);
            donut.Paint(colours[i % 5], .4f).At(turn * Matrix4x4.CreateTranslation(place));
            donut.Capsule(new(-.035f, 0, 0), new(.035f, 0, 0), .017f, .017f, 6);
        }
    }

    public static MeshBuilder Cake()
    {
        ProfilePoint[] icing = [new(.5f, .2f), new(.58f, .24f), new(.58f, .38f), new(0, .38f)];
        ProfilePoint[] top = [new(.34f, .54f), new(.4f, .57f), new(.4f, .7f), new(0, .7f)];
        // Ripples just the lower rim of the icing; from .3 upwards the factor is 1, which keeps
        // the top round.
        static float Drops(float angle, float height) =>
            height < .3f ? 1 + .015f * MathF.Sin(angle * 12) : 1;
        var cake = new MeshBuilder();
        cake.Paint(0xFFE3B8, .2f).Cylinder(.55f, .55f, 0, .34f, .04f, 36);
        cake.Paint(Pink, .5f).Lathe(Profile.Round(icing, .05f), 48, Drops);
        cake.Paint(White, .3f).Cylinder(.37f, .37f, .36f, .66f, .04f, 32);
        cake.Paint(Teal, .5f).Lathe(Profile.Round(top, .05f), 32);
        cake.Paint(Red, .8f);
        for (int cherry = 0; cherry < 8; cherry++)
        {
            var (sine, cosine) = MathF.SinCos(cherry * MathF.Tau / 8);
            cake.At(.47f * cosine, .42f, .47f * sine).Sphere(.06f, 12, 8);
        }
        int[] candles = [Yellow, Blue, Red];
        for (int i = 0; i < candles.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 3);
            cake.Paint(candles[i], .3f).At(.18f * cosine, .68f, .18f * sine);
            cake.Cylinder(.03f, .03f, 0, .24f, .01f, 8);
            cake.Paint(0xFFC04A, .2f, glow: 1).At(.18f * cosine, .98f, .18f * sine);
            cake.Lathe(Profile.Smooth([new(0, -.05f), new(.035f, 0), new(0, .1f)], 4), 8);
        }
        return cake.At();
    }

    public static MeshBuilder Popsicle()
    {
        Vector2[] corners = [new(-.3f, .35f), new(.3f, .35f), new(.3f, 1.45f), new(-.3f, 1.45f)];
        var ice = new MeshBuilder();
        ice.Paint(0xE9B77A, .15f).At(0, .25f).Box(.14f, .5f, .07f, .03f);
        ice.Paint(Pink, .7f).At().Extrude(Outlines.Round(corners, .28f, 7), .3f, .08f);
        // The plane lies at height .95, and the first result is the side its normal points to. The
        // stick ends at .5, so it stays whole in the rest, where the recoloured top is added back.
        var (top, rest) = ice.Slice(new Plane(0, 1, 0, -.95f));
        uint lemon = Tint.Of(0xFFE066);
        foreach (var triangle in top.Triangles)
            rest.Triangles.Add(triangle with { ColourA = lemon, ColourB = lemon, ColourC = lemon });
        return rest;
    }

    public static MeshBuilder Cheese()
    {
        Vector2[] corners = [new(-.6f, -.4f), new(.6f, 0), new(-.6f, .4f)];
        (float X, float Y, float Z, float Radius)[] holes =
        [
            (.0f, -.205f, .05f, .11f),
            (-.35f, -.32f, -.14f, .08f),
            (.25f, -.12f, -.15f, .07f),
            (-.3f, -.3f, .2f, .06f),
            (-.2f, .05f, .35f, .1f),
            (.15f, 0f, .35f, .07f),
        ];
        var wedge =
            Matrix4x4.CreateRotationX(-MathF.PI / 2)
            * Matrix4x4.CreateRotationY(-2.2f)
            * Matrix4x4.CreateTranslation(0, .35f, 0);
        var cheese = new MeshBuilder().Paint(0xFFC93C, .4f).At(wedge);
        cheese.Extrude(Outlines.Round(corners, .06f), .7f, .05f, 2);
        cheese.Paint(0xE89A1E, .2f);
        foreach (var (x, y, z, radius) in holes)
        {
            // Flat on the side that they lie on.
            bool onTop = z > .3f;
            // The holes are dark, flattened balls set on the surface, not cuts. Those at z = .35
            // lie on the top face and are squashed in z, the others in y. Scaling comes first so
            // that the position is not squashed too: radius .1 on top becomes .025 high.
            var flat = Matrix4x4.CreateScale(1, onTop ? 1 : .35f, onTop ? .25f : 1);
            cheese.At(flat * Matrix4x4.CreateTranslation(x, y, z) * wedge).Sphere(radius, 12, 8);
        }
        return cheese.At();
    }
}
