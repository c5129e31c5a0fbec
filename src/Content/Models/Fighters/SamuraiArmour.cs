/*
 * Models a suit of armour and returns it as pieces, one for each slot it fills. Cuirass, cape,
 * bracers and pauldrons come from ArmourShapes with this suit's paints, and the hands from
 * Gauntlet; helmet, banner, hanging rows and shield are shaped here. Small functions give relief,
 * colour or position for a point on a surface, and the Sculptor calls turn them into meshes. Sides
 * are 1 for left and -1 for right; the cuirass uses the same signs for front and back.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Red lacquer and black rows with gold: a crescent on the helmet, a banner on the back.</summary>
public static class SamuraiArmour
{
    const int Lacquer = 0xE2323E;
    const int Black = 0x3A3358;
    const int Cord = 0xFFC233;
    const int Violet = 0x5A3DE0;
    static readonly Paint red = Paint.Lacquer(Lacquer);
    static readonly Paint dark = Paint.Lacquer(Black);
    static readonly Paint gold = Paint.Metallic(Cord);
    /// <summary>
    /// Has to follow the three paints, as static fields are set in the order they are written.
    /// </summary>
    public static readonly Gauntlet Glove = new(dark, red, gold);

    public static ArmourPiece[] Build() =>
        [
            new(ArmourSlot.Front, Front().Cast(60)),
            new(ArmourSlot.Back, Back().Cast(60)),
            new(ArmourSlot.Cape, ArmourShapes.Cape(0x4B36B8, Cord, .72f, .16f).Cast(70)),
            new(ArmourSlot.Helmet, Helmet().Cast()),
            new(ArmourSlot.LeftUpperArm, Shoulder(1).Cast()),
            new(ArmourSlot.RightUpperArm, Shoulder(-1).Cast()),
            new(ArmourSlot.LeftLowerArm, ArmourShapes.Bracer(1, dark, gold, red).Cast()),
            new(ArmourSlot.RightLowerArm, ArmourShapes.Bracer(-1, dark, gold, red).Cast()),
            new(ArmourSlot.LeftHand, Glove.Closed(1).Cast()),
            new(ArmourSlot.RightHand, Glove.Closed(-1).Cast()),
            new(ArmourSlot.Shield, Shield().Cast()),
        ];

    static Sculptor Front()
    {
        var front = ArmourShapes.Cuirass(red, 1, Rows, RowColour);
        HangingRows(front, 1);
        front.Use(gold);
        front.Egg(new(0, .3f, .235f), new(.07f, .07f, .025f));
        return front;
    }

    static Sculptor Back()
    {
        var back = ArmourShapes.Cuirass(red, -1, Rows, RowColour);
        HangingRows(back, -1);
        back.Use(dark);
        back.Limb(new(-.14f, .05f, -.36f), new(-.34f, 1.14f, -.6f), .026f, .022f, 8);
        back.Limb(new(-.33f, 1.12f, -.6f), new(-.73f, 1.12f, -.6f), .02f, .02f, 8);
        back.Use(Paint.Satin(Violet));
        back.Sheet(Banner, BannerColour, .02f, 10, 16);
        back.Use(gold);
        // Sits on the middle of the banner: at down = .41 the cloth is at Y = .87, and across = .5
        // gives X = -.5. The tilt of 13 degrees is the cloth's own slope, .13 over .56.
        back.Cutout(
            new(-.5f, .87f, -.545f),
            Outlines.Round(Outlines.Star(5, .12f, .055f), .02f, 1),
            .05f,
            .012f,
            new(-13, 0, 0)
        );
        return back;
    }

    /// <summary>
    /// Ridges up to .016 high that repeat every pi / 36, about .087. The power of .6 makes them
    /// broad and the grooves narrow. RowColour paints these grooves black and relies on the same
    /// factor 36, so change both together.
    /// </summary>
    static float Rows(Vector3 point) => .016f * MathF.Pow(MathF.Abs(MathF.Sin(point.Y * 36)), .6f);

    static int RowColour(Vector3 point) =>
        MathF.Abs(MathF.Sin(point.Y * 36)) < .35f ? Black : Lacquer;

    static void HangingRows(Sculptor armour, int half)
    {
        for (int panel = -1; panel <= 1; panel++)
        for (int row = 0; row < 3; row++)
        {
            // Panels stand at -50, 0 and 50 degrees, for the back at 130, 180 and 230. Lower rows
            // lie further out, so the skirt flares.
            float yaw = panel * 50 + (half > 0 ? 0 : 180);
            var middle = ArmourShapes.Around(yaw, .265f + .018f * row, -.02f - .068f * row);
            armour.Use(row == 2 ? dark : red);
            armour.Block(middle, new(.2f, .062f, .04f), .016f, new(-14, yaw, 0));
        }
    }

    static Vector3 Banner(float across, float down)
    {
        float wave = .02f * MathF.Sin(across * 5 + down * 3) * across;
        // Shifts the cloth by .1 on its way down, which keeps its inner edge along the leaning
        // pole.
        float pole = -.72f + .1f * down;
        return new(pole + .36f * across, 1.1f - .56f * down, -.6f + .13f * down + wave);
    }

    static int BannerColour(float across, float down) => down > .86f ? Cord : Violet;

    static Sculptor Helmet()
    {
        var helmet = new Sculptor().Use(dark);
        helmet.Organic(Bowl, _ => Black, new(-.5f, .3f, -.5f), new(.5f, .92f, .52f), 50);
        NeckGuard(helmet);
        helmet.Use(gold);
        helmet.Turned(
            new(0, .49f, 0),
            [(.41f, -.035f), (.475f, -.045f), (.46f, .035f), (.41f, .035f)],
            .015f,
            40,
            new(-6, 0, 0)
        );
        helmet.Cutout(new(0, .80f, .43f), Crescent(), .05f, .018f, new(-12, 0, 0));
        helmet.Use(red);
        helmet.Egg(new(0, .60f, .435f), new(.075f, .075f, .04f));
        helmet.Use(gold);
        helmet.Ball(new(0, .855f, 0), .05f, 12);
        return helmet;
    }

    static float Bowl(Vector3 point)
    {
        // The absolute sine of seven times the angle gives fourteen ribs around the bowl, raised
        // by at most .01.
        float ribs = .010f * MathF.Abs(MathF.Sin(MathF.Atan2(point.X, point.Z) * 7));
        float shell = Field.Egg(point, new(0, .44f, 0), new(.445f, .41f, .435f)) - ribs;
        // Cuts away what lies below a sloping plane, so the rim is at about .50 over the face and
        // .42 at the neck.
        return MathF.Max(shell, .46f + .09f * point.Z - point.Y);
    }

    static void NeckGuard(Sculptor helmet)
    {
        for (int row = 0; row < 3; row++)
        {
            // Rows start .10 apart but are .115 long, so they overlap by .015. The hem of the
            // first is at radius .475, outside the second's top at .455, like shingles. They span
            // 107 degrees to either side of the back.
            float top = .50f - .10f * row;
            float near = .42f + .035f * row;
            Vector3 Band(float across, float down)
            {
                float yaw = 180 + (across - .5f) * 214;
                return ArmourShapes.Around(yaw, near + .055f * down, top - .115f * down);
            }
            int colour = row % 2 == 0 ? Lacquer : Black;
            helmet.Use(Paint.Lacquer(colour));
            helmet.Sheet(Band, (_, down) => down > .75f ? Cord : colour, .03f, 26, 4);
        }
    }

    static List<Vector2> Crescent()
    {
        const int Steps = 14;
        var outline = new List<Vector2>();
        for (int step = 0; step <= Steps; step++)
            outline.Add(OnCircle(200 + 140f * step / Steps, .36f, .20f));
        // Returns along a flatter arc with a higher centre, which makes the crescent .115 thick at
        // the bottom and thin at its tips. Going backwards closes the outline without crossing it,
        // and skipping both end steps leaves the tips to the outer arc.
        for (int step = 1; step < Steps; step++)
            outline.Add(OnCircle(337 - 134f * step / Steps, .33f, .285f));
        return outline;
    }

    static Vector2 OnCircle(float degrees, float radius, float height)
    {
        var (sine, cosine) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(radius * cosine, height + radius * sine);
    }

    static Sculptor Shoulder(int side) =>
        ArmourShapes.Pauldron(side, gold, dark, red, dark, red, dark, red);

    /// <summary>
    /// The disc is modelled lying flat around Y, with eight segments for body and rim to match the
    /// eight rays. ShieldGrip.OnArm comes last, once all parts are in place.
    /// </summary>
    static Sculptor Shield()
    {
        var disc = new Sculptor().Use(dark);
        disc.Turned(default, [(0, 0), (.38f, 0), (.36f, .06f), (0, .11f)], .02f, 8);
        disc.Use(red);
        disc.Hoop(new(0, .02f, 0), .385f, .04f, detail: 8);
        disc.Use(gold);
        disc.Turned(new(0, .085f, 0), [(0, 0), (.15f, 0), (.14f, .025f), (0, .04f)], .01f);
        for (int ray = 0; ray < 8; ray++)
        {
            var middle = ArmourShapes.Around(ray * 45 + 22.5f, .235f, .07f);
            disc.Block(middle, new(.045f, .025f, .11f), .012f, new(8, ray * 45 + 22.5f, 0));
        }
        return ShieldGrip.OnArm(disc);
    }
}
