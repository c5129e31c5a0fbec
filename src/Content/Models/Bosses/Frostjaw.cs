/*
 * Builds an ape from furry distance fields with ice crystals set into back and head. Shag gives
 * the tufts for hips-up fur, hood and arms, and FurColour reads the same function, so colour and
 * relief match. Build first adds the plain limbs and then replaces the four arm pieces with furry
 * ones. Head blends and carves a muzzle, and lays eyes, brows and teeth on it. The paints must
 * stay above the limb style, because static fields are set in order of text.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>A mountain ape with more jaw than patience; ice grows on his back.</summary>
public static class Frostjaw
{
    const int Fur = 0xF2F8FF;
    const int FurShade = 0x9CC4F5;
    const int Skin = 0x4F86E8;
    static readonly Paint pelt = Paint.Matte(Fur);
    static readonly Paint ice = new(0x7FE9FF, .9f, .1f, .35f);

    public static readonly BodyPlan Plan = new()
    {
        Size = 1.2f,
        HipWidth = .18f,
        ThighLength = .16f,
        ShinLength = .16f,
        WaistHeight = .1f,
        NeckHeight = .48f,
        ShoulderWidth = .50f,
        ShoulderHeight = .44f,
        UpperArmLength = .36f,
        LowerArmLength = .34f,
        HandSize = 1.7f,
        SwordScale = .54f,
        ArmArmour = new(1.86f, 1.4f, 1.86f),
    };

    public static FigureBody Build()
    {
        var body = new FigureBody { Plan = Plan };
        body[Joint.Hips] = Hips().Cast();
        body[Joint.Chest] = Chest().Cast(30);
        body[Joint.Head] = Head().Cast(40);
        limbs.AddTo(body);
        // This must follow AddTo, or the plain arms could replace the furry ones. Each piece is
        // built once and given to both sides.
        body[Joint.LeftUpperArm] = body[Joint.RightUpperArm] = Furry(
                Plan.UpperArmLength,
                .17f,
                .15f
            )
            .Cast();
        // The top radius .15 equals the lower end of the upper arm, so the two meet at the elbow.
        body[Joint.LeftLowerArm] = body[Joint.RightLowerArm] = Furry(Plan.LowerArmLength, .15f, .2f)
            .Cast();
        return body;
    }

    static readonly LimbStyle limbs = new()
    {
        UpperArm = pelt,
        LowerArm = pelt,
        Hand = Paint.Satin(Skin),
        Thigh = pelt,
        Shin = pelt,
        Foot = Paint.Satin(Skin),
        ArmWidth = .16f,
        LegWidth = .16f,
        FootSize = 1.4f,
    };

    /// <summary>
    /// Gives 0 to .02. Callers subtract it from a distance, which pushes the surface outwards by
    /// that much.
    /// </summary>
    static float Shag(Vector3 point) =>
        .02f
        * MathF.Abs(MathF.Sin(point.X * 21 + point.Y * 9) * MathF.Sin(point.Z * 19 + point.Y * 13));

    /// <summary>
    /// Hollows get the weight .25, and tufts reach 1 at a height of .0125, so only the deeper fur
    /// looks shaded.
    /// </summary>
    static int FurColour(Vector3 point) => Tint.Mix(FurShade, Fur, .25f + Shag(point) * 60);

    static Sculptor Furry(float length, float top, float bottom)
    {
        float Shape(Vector3 point) =>
            Field.Limb(point, default, new(0, -length, 0), top, bottom) - Shag(point);
        // The margin of .05 leaves room for tufts of up to .02. For the upper arm the reach is
        // .22, so the box runs from y -.58 to .22.
        float reach = MathF.Max(top, bottom) + .05f;
        var limb = new Sculptor().Use(pelt);
        limb.Organic(Shape, FurColour, new(-reach, -length - reach, -reach), new(reach));
        return limb;
    }

    static Sculptor Hips()
    {
        var hips = new Sculptor().Use(pelt);
        hips.Egg(default, new(.32f, .17f, .26f));
        hips.Use(Paint.Satin(ModelColours.Leather));
        hips.Turned(
            new(0, .05f, 0),
            [(.28f, -.045f), (.335f, -.045f), (.335f, .045f), (.28f, .045f)],
            .02f,
            30
        );
        hips.Use(Paint.Metallic(ModelColours.Gold));
        hips.Egg(new(0, .05f, .32f), new(.085f, .085f, .04f));
        return hips;
    }

    static Sculptor Chest()
    {
        var chest = new Sculptor().Use(pelt);
        float Shape(Vector3 point)
        {
            float belly = Field.Egg(point, new(0, .12f, .02f), new(.34f, .24f, .29f));
            float shoulders = Field.Egg(point, new(0, .38f, -.03f), new(.50f, .26f, .30f));
            return Field.Join(belly, shoulders, .14f) - Shag(point);
        }
        // The box must hold the fur as well: the shoulders reach x .50 plus .02 of tufts, inside
        // .6.
        chest.Organic(Shape, FurColour, new(-.6f, -.2f, -.42f), new(.6f, .74f, .42f), 46);
        Crystal(chest, new(0, .58f, -.22f), new(-34, 0, 0), .13f, .55f);
        // A crystal's mirror twin flips both x and the last angle; change the two together.
        Crystal(chest, new(.22f, .54f, -.2f), new(-32, 0, -26), .11f, .46f);
        Crystal(chest, new(-.22f, .54f, -.2f), new(-32, 0, 26), .11f, .46f);
        Crystal(chest, new(.42f, .50f, -.06f), new(-10, 0, -44), .09f, .34f);
        Crystal(chest, new(-.42f, .50f, -.06f), new(-10, 0, 44), .09f, .34f);
        return chest;
    }

    static void Crystal(Sculptor body, Vector3 root, Vector3 degrees, float radius, float height)
    {
        var crystal = new Sculptor().Use(ice);
        // The foot starts .05 below the root, so that it is sunk into the fur and leaves no gap
        // when tilted.
        crystal.Turned(
            default,
            [(0, -.05f), (radius * .8f, -.05f), (radius, height * .55f), (0, height)],
            .001f,
            6
        );
        body.Add(crystal, root, degrees);
    }

    static Sculptor Head()
    {
        var head = new Sculptor().Use(pelt);
        head.Organic(FurHood, FurColour, new(-.5f, -.2f, -.4f), new(.5f, .72f, .3f), 40);
        head.Use(Paint.Satin(Skin));
        head.Organic(Muzzle, _ => Skin, new(-.46f, -.24f, -.1f), new(.46f, .5f, .56f), 36);
        // These are the centre and radii of the face egg in Muzzle; change both places together,
        // or the features leave the skin.
        var face = new FaceFeatures(head, new(0, .24f, .06f), new(.31f, .25f, .28f));
        face.RoundEyes(21, 20, .068f, 0xFFD23A);
        face.Brows(22, 42, .2f, .05f, Fur, 17);
        Teeth(head);
        Crystal(head, new(0, .48f, .02f), new(6, 0, 0), .075f, .32f);
        Crystal(head, new(.15f, .45f, 0), new(4, 0, -20), .06f, .24f);
        Crystal(head, new(-.15f, .45f, 0), new(4, 0, 20), .06f, .24f);
        return head;
    }

    static float FurHood(Vector3 point) =>
        Field.Egg(point, new(0, .23f, -.06f), new(.39f, .34f, .29f)) - Shag(point) * 1.3f;

    static float Muzzle(Vector3 point)
    {
        float face = Field.Egg(point, new(0, .24f, .06f), new(.31f, .25f, .28f));
        float jaw = Field.Box(point, new(0, .0f, .24f), new(.62f, .24f, .42f), .11f);
        float mouth = Field.Box(point, new(0, .105f, .48f), new(.5f, .035f, .3f), .015f);
        // Carving comes after the join, so the mouth cuts through the blend of face and jaw
        // instead of being filled by it.
        return Field.Carve(Field.Join(face, jaw, .08f), mouth);
    }

    static void Teeth(Sculptor head)
    {
        head.Use(new Paint(0xFFF8E6, .7f));
        // The side only flips x, so both halves of the set match.
        foreach (int side in new[] { -1, 1 })
        {
            Vector3[] tusk =
            [
                new(side * .2f, .06f, .41f),
                new(side * .23f, .17f, .45f),
                new(side * .21f, .27f, .43f),
            ];
            // The tusk thins from .055 at along 0 to .01 at along 1.
            head.Tube(tusk, along => .055f - .045f * along);
            head.Limb(
                new(side * .07f, .06f, .44f),
                new(side * .07f, .15f, .455f),
                .036f,
                .018f,
                10
            );
        }
    }
}
