/*
 * Builds a cactus boss as a FigureBody, with a pot at the hips, a ribbed trunk and a ribbed head.
 * Trunk and head are made from distance fields that share Ribs for their relief and RibColour for
 * their stripes, and Spines plants its rows on the same ten ridges. Build lets the limb style fill
 * the arms and legs, then replaces the left lower arm with one of its own.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>A cactus of noble family: flower, monocle, and a pot for trousers.</summary>
public static class SirPrickle
{
    const int Green = 0x2FBE6A;
    const int Ridge = 0x9BEB7E;
    const int Flower = 0xFF5FA8;
    static readonly Paint plant = Paint.Satin(Green);
    static readonly Paint spine = new(0xFFF3C9, .5f);

    public static readonly BodyPlan Plan = new()
    {
        Size = 1.1f,
        HipWidth = .15f,
        ThighLength = .2f,
        ShinLength = .2f,
        WaistHeight = .16f,
        NeckHeight = .42f,
        ShoulderWidth = .38f,
        ShoulderHeight = .26f,
        UpperArmLength = .30f,
        LowerArmLength = .30f,
        HandSize = 1.15f,
        SwordScale = .48f,
    };

    public static FigureBody Build()
    {
        var body = new FigureBody { Plan = Plan };
        body[Joint.Hips] = Pot().Cast();
        body[Joint.Chest] = Trunk().Cast();
        body[Joint.Head] = Head().Cast();
        limbs.AddTo(body);
        // Must follow AddTo, which would otherwise overwrite this arm with the plain one.
        body[Joint.LeftLowerArm] = SpinyArm().Cast();
        return body;
    }

    static readonly LimbStyle limbs = new()
    {
        UpperArm = plant,
        LowerArm = plant,
        Hand = Paint.Satin(0xFFF6E4),
        Thigh = plant,
        Shin = plant,
        Foot = Paint.Satin(0xC9573A),
        Cuff = Paint.Satin(0xFFF6E4),
        ArmWidth = .12f,
        LegWidth = .115f,
        FootSize = 1.1f,
    };

    static Sculptor Pot()
    {
        var pot = new Sculptor().Use(Paint.Satin(0xE8703F));
        pot.Turned(
            new(0, -.12f, 0),
            [(0, 0), (.24f, 0), (.33f, .2f), (.40f, .2f), (.40f, .31f), (.30f, .31f), (0, .3f)],
            detail: 32
        );
        pot.Use(Paint.Satin(0xFFD08A));
        // The ring lies .1 above the pot's base, where the wall is .285 wide, so .288 sits right
        // on it.
        pot.Hoop(new(0, -.02f, 0), .288f, .02f);
        return pot;
    }

    static Sculptor Trunk()
    {
        var trunk = new Sculptor().Use(plant);
        // Subtracting the ribs from the distance pushes the surface out on a ridge and in at a
        // groove. The widest point is .29 + .02 = .31, which must stay inside the .36 half-width
        // of the box below.
        float Shape(Vector3 point) =>
            Field.Limb(point, new(0, .05f, 0), new(0, .34f, 0), .27f, .29f) - Ribs(point);
        trunk.Organic(Shape, RibColour, new(-.36f, -.1f, -.36f), new(.36f, .7f, .36f), 40);
        Spines(trunk, .315f, 0, .36f);
        BowTie(trunk);
        return trunk;
    }

    /// <summary>
    /// Ten waves around the vertical axis, from +.02 to -.02, with crests at 0, 36, 72 degrees and
    /// so on. Yaw is measured from Z towards X, as in ArmourShapes.Around, which is why the spines
    /// meet the crests.
    /// </summary>
    static float Ribs(Vector3 point) => .02f * MathF.Cos(MathF.Atan2(point.X, point.Z) * 10);

    /// <summary>
    /// The mix amount is .75 on a crest, passes zero where the cosine is about .32 and is negative
    /// in the grooves, so the pale stripes are narrower than the green between them.
    /// </summary>
    static int RibColour(Vector3 point) =>
        Tint.Mix(Green, Ridge, MathF.Cos(MathF.Atan2(point.X, point.Z) * 10) * 1.1f - .35f);

    static void Spines(Sculptor part, float radius, float bottom, float top)
    {
        part.Use(spine);
        for (int rib = 0; rib < 10; rib++)
        for (int row = 0; row < 3; row++)
        {
            // Odd ribs are shifted by half a row, so neighbours alternate. From 0 to .36, even
            // ribs get 0, .144 and .288, odd ones .072, .216 and .36. Dividing by 2.5 makes the
            // last odd spine land exactly on top.
            float height = bottom + (top - bottom) * (row + .5f * (rib % 2)) / 2.5f;
            // The root starts .02 inside the given radius so that the spine grows out of the skin.
            var root = ArmourShapes.Around(rib * 36, radius - .02f, height);
            var tip = ArmourShapes.Around(rib * 36, radius + .06f, height + .015f);
            part.Limb(root, tip, .013f, .002f, 6);
        }
    }

    static void BowTie(Sculptor trunk)
    {
        trunk.Use(Paint.Satin(0xE2323E));
        foreach (int side in new[] { -1, 1 })
            trunk.Egg(new(side * .085f, .36f, .33f), new(.085f, .06f, .045f), new(0, 0, side * 14));
        trunk.Ball(new(0, .36f, .35f), .042f, 12);
    }

    static Sculptor Head()
    {
        var head = new Sculptor().Use(plant);
        float Shape(Vector3 point) =>
            Field.Limb(point, new(0, .22f, 0), new(0, .50f, 0), .345f, .33f) - Ribs(point) * .8f;
        head.Organic(Shape, RibColour, new(-.42f, -.16f, -.42f), new(.42f, .92f, .42f), 44);
        // Face features sit on this smooth egg, which only follows the ribbed surface roughly;
        // change it along with the field above.
        var face = new FaceFeatures(head, new(0, .34f, 0), new(.345f, .5f, .35f));
        face.DotEyes(24, 6, .072f);
        face.Brows(25, 20, .17f, .03f, 0x17704A, 8);
        face.Cheeks(42, -8, .055f, 0xFF9AA0);
        Moustache(head);
        Monocle(head, face);
        Blossom(head);
        Spines(head, .36f, .2f, .62f);
        return head;
    }

    static void Moustache(Sculptor head)
    {
        head.Use(Paint.Satin(0x3A2B60));
        foreach (int side in new[] { -1, 1 })
        {
            // The two curls start .01 either side of the middle and are thick there, so they merge
            // under the face; they thin from .036 to .01.
            Vector3[] curl =
            [
                new(side * .01f, .235f, .365f),
                new(side * .12f, .21f, .375f),
                new(side * .23f, .25f, .33f),
                new(side * .27f, .33f, .30f),
            ];
            head.Tube(curl, along => .036f - .026f * along, 10);
        }
    }

    static void Monocle(Sculptor head, FaceFeatures face)
    {
        var ring = new Sculptor().Use(Paint.Metallic(ModelColours.Gold));
        ring.Hoop(default, .098f, .018f, new(90, 0, 0), 24);
        // Same yaw and pitch as DotEyes in Head, so the ring frames the figure's left eye. The
        // negative sink lifts it .02 off the skin.
        face.Put(ring, 24, 6, sink: -.02f);
        head.Use(Paint.Metallic(ModelColours.Gold));
        head.Tube(
            [new(.235f, .35f, .30f), new(.30f, .2f, .28f), new(.31f, .05f, .22f)],
            _ => .01f,
            6
        );
    }

    static void Blossom(Sculptor head)
    {
        head.Use(Paint.Satin(Flower));
        for (int petal = 0; petal < 7; petal++)
        {
            float yaw = petal * 360f / 7;
            var middle = ArmourShapes.Around(yaw, .13f, .87f);
            // The long axis points outwards and is raised 28 degrees. Its inner end reaches the
            // middle, where the golden egg covers the joins.
            head.Egg(middle, new(.07f, .035f, .13f), new(-28, yaw, 0), 14);
        }
        head.Use(Paint.Satin(ModelColours.Gold));
        head.Egg(new(0, .88f, 0), new(.08f, .06f, .08f));
    }

    static Sculptor SpinyArm()
    {
        var arm = new Sculptor().Use(plant);
        // Width, paint and cuff are repeated here by hand, so changes to limbs do not reach this
        // arm. It differs from the right one by the flower-coloured ball.
        arm.Limb(default, new(0, -Plan.LowerArmLength, 0), .12f, .12f);
        arm.Use(Paint.Satin(Flower));
        arm.Ball(new(.13f, -.12f, 0), .055f, 12);
        arm.Use(Paint.Satin(0xFFF6E4));
        arm.Hoop(new(0, -.25f, 0), .13f, .03f);
        return arm;
    }
}
