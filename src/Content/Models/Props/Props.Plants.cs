/*
 * Builds plants in code, from melon to log, and gives the caller a new MeshBuilder on each call.
 * Typically a method lists radius and height points, turns them round the upright axis with Lathe,
 * then adds stalks, leaves or marks. The builder carries the current paint and placement, so Paint
 * and At must come before the shape they are meant for, and a bare At() returns to the origin.
 * Fixed numbers and waves give the uneven look, so a model comes out the same each time.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Melon()
    {
        const float Radius = .62f;
        uint light = Tint.Of(0x3DBE55);
        uint dark = Tint.Of(0x14713B);
        var melon = new MeshBuilder { Finish = Surface.Pack(.65f) };
        melon.Recolour = (point, _, _) =>
        {
            // The angle round the upright axis becomes a count from -4.5 to 4.5, so nine stripe
            // pairs go round. Nine must stay whole, or the pattern would break where Atan2 jumps
            // from half a turn to minus half. At (0, 0, 1) just .07 * sin 2 = .064 is left, which
            // is below .42 and so dark.
            float stripe = MathF.Atan2(point.X, point.Z) / MathF.Tau * 9;
            stripe += .13f * MathF.Sin(point.Y * 14) + .07f * MathF.Sin(point.Y * 31 + 2);
            return stripe - MathF.Floor(stripe) < .42f ? dark : light;
        };
        melon.At(0, .6f).Sphere(Radius, 64, 18, .96f);
        // Cleared before the stalk is added, since the stripes would otherwise colour it too.
        melon.Recolour = null;
        melon.Paint(0x7A5A35, .2f).At(0, 1.16f);
        melon.Tube([new(0, 0, 0), new(.02f, .1f, 0), new(.08f, .15f, 0)], _ => .035f, 8);
        return melon.At();
    }

    public static MeshBuilder Apple(int colour = Red)
    {
        ProfilePoint[] body =
        [
            new(0, .09f),
            new(.16f, .02f),
            new(.34f, .12f),
            new(.46f, .42f),
            new(.42f, .72f),
            new(.24f, .85f),
            new(.08f, .77f),
            new(0, .72f),
        ];
        var apple = new MeshBuilder().Paint(colour, .75f);
        apple.Lathe(Profile.Smooth(body), 30, (angle, _) => 1 + .02f * MathF.Cos(angle * 5));
        apple.Paint(Stalk, .2f);
        apple.Tube([new(0, .7f, 0), new(.02f, .9f, 0), new(.08f, 1.0f, 0)], _ => .035f, 8);
        AddLeaf(apple, Placing.At(.04f, .9f, 0, turnY: 1.2f), .36f, .24f);
        return apple;
    }

    public static MeshBuilder OrangeFruit()
    {
        var orange = new MeshBuilder();
        orange.Paint(Orange, .5f).At(0, .42f).Sphere(.43f, 30, 18, .95f);
        orange.At(0, .82f).Paint(Leaf, .3f).Extrude(Outlines.Star(5, .1f, .05f), .05f, .01f);
        AddLeaf(orange, Placing.At(0, .82f, 0, turnY: -.9f), .32f, .2f);
        AddLeaf(orange, Placing.At(0, .82f, 0, turnY: 1.9f), .26f, .18f);
        return orange;
    }

    public static MeshBuilder Pumpkin()
    {
        ProfilePoint[] body =
        [
            new(0, .05f),
            new(.3f, .0f),
            new(.58f, .18f),
            new(.62f, .42f),
            new(.5f, .68f),
            new(.2f, .76f),
            new(0, .68f),
        ];
        // The sine is zero eight times in a turn, which gives eight grooves at .9 of the profile,
        // with ribs up to 1.02. The square root keeps the grooves narrow: a sine of .25 already
        // gives .96.
        static float Ribs(float angle, float height) =>
            .9f + .12f * MathF.Sqrt(MathF.Abs(MathF.Sin(angle * 4)));
        var pumpkin = new MeshBuilder().Paint(0xFF8A1F, .45f);
        pumpkin.Lathe(Profile.Smooth(body), 64, Ribs);
        Vector3[] stalk = [new(0, .66f, 0), new(.01f, .85f, 0), new(.1f, .98f, .02f)];
        pumpkin.Paint(0x4B9B3F, .3f).Tube(stalk, along => .085f - .03f * along, 9);
        AddLeaf(pumpkin, Placing.At(.05f, .74f, 0, turnY: .5f), .42f, .34f);
        return pumpkin;
    }

    public static MeshBuilder Pineapple()
    {
        // Left open at both ends, for it serves twice: closed with axis points it forms the body,
        // and on its own it tells AddScales how wide the fruit is.
        ProfilePoint[] side =
        [
            new(.26f, .02f),
            new(.42f, .25f),
            new(.44f, .6f),
            new(.34f, .98f),
            new(.12f, 1.1f),
        ];
        var pineapple = new MeshBuilder().Paint(0xFFB52B, .4f);
        pineapple.Lathe(Profile.Smooth([new(0, 0), .. side, new(0, 1.1f)]), 30);
        AddScales(pineapple, Profile.Smooth(side));
        int[] greens = [0x27A650, 0x38C25E, PaleLeaf];
        for (int tier = 0; tier < greens.Length; tier++)
        for (int i = 0; i < 7; i++)
        {
            float turn = i * MathF.Tau / 7 + tier * .4f;
            var place = Placing.At(0, 1.06f + tier * .05f, 0, -.55f - .42f * tier, turn);
            AddLeaf(pineapple, place, .5f - .06f * tier, .17f, greens[tier], -.12f);
        }
        return pineapple;
    }

    /// <summary>Small pyramids in rows; every other row is moved by half a step.</summary>
    static void AddScales(MeshBuilder pineapple, ProfilePoint[] side)
    {
        for (int row = 0; row < 7; row++)
        for (int column = 0; column < 10; column++)
        {
            float height = .12f + row * .135f;
            float radius = Decals.RadiusAt(side, height);
            // The remainder is taken first, so odd rows move by half a column: row 1 starts at .31
            // radians, row 0 at 0.
            float angle = (column + row % 2 * .5f) * MathF.Tau / 10;
            pineapple.Paint(row % 2 == 0 ? 0xFFA51F : 0xF59A20, .45f);
            // The steps apply from left to right: flatten, push out to the skin less .005 so that
            // the base sinks in, swing round the axis, raise. Swinging before pushing would pile a
            // whole row up on the +Z side.
            pineapple.At(
                Matrix4x4.CreateScale(1, 1, .45f)
                    * Matrix4x4.CreateTranslation(0, 0, radius - .005f)
                    * Matrix4x4.CreateRotationY(angle)
                    * Matrix4x4.CreateTranslation(0, height, 0)
            );
            // Two four-sided cones, base to base. Columns lie .628 of the radius apart along the
            // skin, so a half width of .31 nearly fills the row.
            pineapple.Lathe([new(radius * .31f, 0), new(0, .09f)], 4);
            pineapple.Lathe([new(0, -.09f), new(radius * .31f, 0)], 4);
        }
    }

    public static MeshBuilder Carrot()
    {
        ProfilePoint[] body =
        [
            new(0, 0),
            new(.07f, .08f),
            new(.2f, .5f),
            new(.3f, 1.0f),
            new(.3f, 1.2f),
            new(.16f, 1.3f),
            new(0, 1.28f),
        ];
        var carrot = new MeshBuilder().Paint(0xFF7A1F, .4f);
        carrot.Lathe(Profile.Smooth(body), 22, (_, height) => 1 + .03f * MathF.Sin(height * 26));
        for (int i = 0; i < 6; i++)
        {
            var place = Placing.At(0, 1.26f, 0, -1.05f, i * MathF.Tau / 6);
            AddLeaf(carrot, place, .55f, .16f, i % 2 == 0 ? Leaf : PaleLeaf, -.1f);
        }
        return carrot;
    }

    public static MeshBuilder Mushroom()
    {
        ProfilePoint[] stem =
        [
            new(0, 0),
            new(.2f, 0),
            new(.24f, .2f),
            new(.17f, .5f),
            new(.18f, .75f),
        ];
        ProfilePoint[] cap = Profile.Smooth([
            new(.5f, .6f),
            new(.56f, .68f),
            new(.5f, .95f),
            new(.28f, 1.18f),
            new(0, 1.25f),
        ]);
        var mushroom = new MeshBuilder().Paint(Cream, .2f).Lathe(Profile.Smooth(stem));
        mushroom.Paint(Red, .6f).Lathe([new(.1f, .68f, Cream), .. cap], 32);
        var dots = new Decals(mushroom, cap);
        // The first numbers reach 1.7, far past the cap's widest radius of .56, so they run round
        // the surface, not straight sideways. Heights must stay within the cap, .6 to 1.25.
        foreach (
            var (across, height, size) in new[]
            {
                (0f, .86f, .09f),
                (.34f, .8f, .06f),
                (-.33f, .82f, .075f),
                (.14f, 1.08f, .055f),
                (-.2f, 1.06f, .05f),
                (1.1f, .85f, .08f),
                (-1.1f, .9f, .08f),
                (1.7f, .8f, .07f),
            }
        )
            dots.Add(Outlines.Polygon(14, size), across, height, White, .016f);
        return mushroom;
    }

    public static MeshBuilder Cactus()
    {
        ProfilePoint[] pot =
        [
            new(0, 0),
            new(.32f, 0),
            new(.42f, .42f),
            new(.5f, .42f),
            new(.5f, .58f),
            new(.4f, .58f),
            new(.38f, .5f),
            new(0, .5f),
        ];
        var cactus = new MeshBuilder();
        cactus.Paint(0xE8703F, .25f).Lathe(Profile.Round(pot, .03f));
        cactus.Paint(Stalk, .05f).Cylinder(.39f, .39f, .48f, .53f, .01f);
        cactus.Finish = Surface.Pack(.3f);
        // Lower field values lie further inside, so subtracting the rib value pushes the surface
        // out by up to .015 on a rib and draws it in between ribs. The box must hold the whole
        // plant: the trunk reaches about 1.66. Its floor at .42 cuts the trunk below the soil's
        // top at .53, out of sight.
        cactus.Field(
            point => CactusBody(point) - .015f * CactusRib(point),
            CactusColour,
            new(-.7f, .42f, -.4f),
            new(.75f, 1.75f, .4f),
            32
        );
        for (int petal = 0; petal < 6; petal++)
        {
            var (sine, cosine) = MathF.SinCos(petal * MathF.Tau / 6);
            cactus.At(.07f * cosine, 1.67f, .07f * sine).Paint(Pink, .3f).Sphere(.07f, 10, 7);
        }
        cactus.At(0, 1.7f).Paint(Yellow, .3f).Sphere(.05f, 10, 7);
        return cactus.At();
    }

    static float CactusBody(Vector3 point)
    {
        float trunk = Field.Limb(point, new(0, .5f, 0), new(0, 1.4f, 0), .26f, .24f);
        float right = Field.Limb(point, new(.2f, .85f, 0), new(.46f, .95f, 0), .12f, .13f);
        float rightUp = Field.Limb(point, new(.48f, .95f, 0), new(.5f, 1.25f, 0), .13f, .125f);
        float left = Field.Limb(point, new(-.2f, 1.05f, 0), new(-.42f, 1.1f, 0), .11f, .12f);
        float leftUp = Field.Limb(point, new(-.43f, 1.1f, 0), new(-.45f, 1.42f, 0), .12f, .11f);
        float body = Field.Join(Field.Join(trunk, right, .08f), rightUp, .06f);
        return Field.Join(Field.Join(body, left, .08f), leftUp, .06f);
    }

    /// <summary>1 on the ribs, -1 between them; they run around the trunk and around both arms.</summary>
    static float CactusRib(Vector3 point)
    {
        // Picks the axis that the ribs circle. The trunk is about .26 in radius, so a point beyond
        // .33 belongs to an arm and is measured from that arm's upright part.
        float middle =
            point.X > .33f ? .49f
            : point.X < -.33f ? -.44f
            : 0;
        return MathF.Cos(MathF.Atan2(point.X - middle, point.Z) * 8);
    }

    static uint CactusColour(Vector3 point)
    {
        // The same rib value shapes the surface, so the light falls on the ridges. It tops out at
        // (1 - .35) * .9 = .585, which keeps some of the darker green.
        float light = MathF.Max(0, CactusRib(point) - .35f) * .9f;
        return Tint.MixPacked(Tint.Of(0x2FBE6A), Tint.Of(0x8BE88A), light);
    }

    /// <summary>
    /// Built standing, because Lathe and Cylinder work round the upright axis, and laid down at the
    /// end as one piece.
    /// </summary>
    public static MeshBuilder Log()
    {
        const int Bark = 0x9C5A33;
        const int Wood = 0xFFDFA8;
        uint dark = Tint.Of(Bark);
        uint light = Tint.Of(0xB97040);
        static float Uneven(float angle, float height) =>
            1 + .03f * MathF.Sin(angle * 7) + .02f * MathF.Sin(angle * 11 + height * 2);
        ProfilePoint[] trunk =
        [
            new(0, -.8f),
            new(.42f, -.8f),
            new(.40f, 0),
            new(.43f, .8f),
            new(0, .8f),
        ];
        var upright = new MeshBuilder { Finish = Surface.Pack(.1f) };
        upright.Recolour = (point, _, _) =>
        {
            float stripe = MathF.Atan2(point.X, point.Z) * 9 + BarkNoise(point * 2) * 1.6f;
            return MathF.Sin(stripe) > .25f ? dark : light;
        };
        upright.Lathe(Profile.Round(trunk, .05f), 36, Uneven);
        upright.Recolour = null;
        foreach (int end in new[] { -1, 1 })
            for (int ring = 0; ring < 4; ring++)
            {
                // Each disc is .09 narrower than the one before and .008 further out, so all four
                // stay visible as rings.
                float radius = .37f - .09f * ring;
                upright.Paint(ring % 2 == 0 ? Wood : 0xE8B06E, .15f);
                upright.At(0, end * (.795f + .008f * ring));
                upright.Cylinder(radius, radius, -.01f, .01f, .004f, 26);
            }
        upright.At(Placing.At(.36f, .25f, .1f, turnZ: -.9f));
        upright.Paint(Bark, .1f).Cylinder(.1f, .08f, 0, .25f, sides: 12);
        upright.Paint(Wood, .1f).Cylinder(.06f, .06f, .2f, .262f, .01f, 12);

        var lying = Matrix4x4.CreateRotationZ(MathF.PI / 2);
        var log = new MeshBuilder();
        // The turn takes +X to the top, so the branch at x = .36 ends up above. Lifting by .43,
        // the widest radius in the profile, sets the log on the ground.
        log.Append(upright, lying * Matrix4x4.CreateTranslation(0, .43f, 0));
        AddLeaf(log, Placing.At(-.2f, .84f, .05f, turnY: .8f), .34f, .2f);
        return log;
    }

    static float BarkNoise(Vector3 point)
    {
        float across = point.X * 2.1f + 1.3f * MathF.Sin(point.Y * 1.7f);
        float deep = point.Z * 2.3f + MathF.Sin(point.X * 1.9f);
        return MathF.Sin(across) * MathF.Cos(deep);
    }
}
