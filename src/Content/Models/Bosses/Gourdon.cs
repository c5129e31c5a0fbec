/*
 * Builds a thin figure with a ragged coat and a glowing pumpkin head. Build casts coat tails, coat
 * top and head into three joints, and the limb style supplies arms and legs. Tails and grin are
 * sheets: functions turn across and down, each from 0 to 1, into points in space. Both take their
 * jagged edges from Zigzag. The paints must be declared above the limb style that reads them.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>A tall scarecrow with a lantern for a head.</summary>
public static class Gourdon
{
    const int Coat = 0x4B2F96;
    const int CoatShade = 0x35206E;
    const int Shine = 0xFFD83A;
    static readonly Paint cloth = Paint.Satin(Coat);
    static readonly Paint twig = Paint.Matte(0x8A5A3C);
    static readonly Paint leaf = Paint.Satin(0x7ED04A);

    public static readonly BodyPlan Plan = new()
    {
        Size = 1.12f,
        HipWidth = .12f,
        ThighLength = .34f,
        ShinLength = .34f,
        WaistHeight = .12f,
        NeckHeight = .46f,
        ShoulderWidth = .29f,
        ShoulderHeight = .38f,
        UpperArmLength = .36f,
        LowerArmLength = .36f,
        HandSize = 1.05f,
        SwordScale = .5f,
    };

    public static FigureBody Build()
    {
        var body = new FigureBody { Plan = Plan };
        body[Joint.Hips] = Tails().Cast(70);
        body[Joint.Chest] = CoatTop().Cast();
        body[Joint.Head] = Lantern().Cast();
        limbs.AddTo(body);
        return body;
    }

    static readonly LimbStyle limbs = new()
    {
        UpperArm = cloth,
        LowerArm = cloth,
        Hand = twig,
        Thigh = Paint.Satin(CoatShade),
        Shin = twig,
        Foot = Paint.Satin(0x6B3B34),
        Cuff = leaf,
        ArmWidth = .072f,
        LegWidth = .07f,
        FootSize = 1.05f,
    };

    static Sculptor Tails()
    {
        var tails = new Sculptor().Use(cloth);
        tails.Egg(new(0, .02f, 0), new(.19f, .12f, .15f));
        // The last 8 percent of the length takes the leaf green, which makes a coloured hem.
        tails.Sheet(Tail, (_, down) => down > .92f ? 0x7ED04A : Coat, .025f, 44, 10);
        return tails;
    }

    /// <summary>The coat below the belt: open in front, ragged at the hem.</summary>
    static Vector3 Tail(float across, float down)
    {
        // Yaw runs from 42 to 318, which leaves a gap of 84 degrees around the front.
        float yaw = 42 + across * 276;
        // The hem has seven teeth, with lengths from .32 to .44.
        float length = .44f - .12f * Zigzag(across * 7);
        // Multiplying by down keeps the folds at zero on the belt and lets them grow to .018 at
        // the hem.
        float fold = .018f * MathF.Sin(across * 44) * down;
        return ArmourShapes.Around(yaw, .175f + .15f * down + fold, .06f - length * down);
    }

    static Sculptor CoatTop()
    {
        var coat = new Sculptor().Use(cloth);
        coat.Turned(
            default,
            [(0, -.05f), (.2f, -.05f), (.17f, .08f), (.25f, .32f), (.14f, .44f), (0, .46f)],
            .05f
        );
        coat.Use(Paint.Satin(0xF5E3C4));
        coat.Cutout(
            new(0, .24f, .2f),
            [new(0, -.18f), new(.07f, .12f), new(-.07f, .12f)],
            .06f,
            .01f,
            new(6, 0, 0)
        );
        Collar(coat);
        coat.Use(Paint.Metallic(ModelColours.Gold));
        foreach (float height in new[] { .02f, .1f, .18f })
            coat.Ball(new(.05f, height, .185f + .16f * height), .022f, 10);
        return coat;
    }

    static void Collar(Sculptor coat)
    {
        for (int i = 0; i < 10; i++)
        {
            // Leaves stand 36 degrees apart, and the offset of 18 puts a gap, not a leaf, at the
            // front.
            float yaw = i * 36 + 18;
            var middle = ArmourShapes.Around(yaw, .235f, .43f);
            coat.Use(i % 2 == 0 ? leaf : Paint.Satin(0x52A83A));
            coat.Egg(middle, new(.07f, .022f, .16f), new(16, yaw, 0), 14);
        }
    }

    static Sculptor Lantern()
    {
        var head = new Sculptor();
        head.Add(
            Props.Pumpkin(),
            Matrix4x4.CreateScale(.92f, 1.0f, .88f) * Matrix4x4.CreateTranslation(0, .04f, 0)
        );
        // These radii must fit the pumpkin as scaled above, or eyes and grin will float or sink.
        var face = new FaceFeatures(head, new(0, .40f, 0), new(.575f, .42f, .555f));
        var eye = new Sculptor().Use(Paint.Light(Shine, 1));
        eye.Cutout(default, [new(-.13f, -.075f), new(.13f, -.075f), new(0, .13f)], .05f, .01f);
        face.Put(eye, 20, 13, -18);
        face.Put(eye, -20, 13, 18);
        Grin(head, face);
        return head;
    }

    /// <summary>A band of light whose upper and lower edges are cut into teeth.</summary>
    static void Grin(Sculptor head, FaceFeatures face)
    {
        Vector3 Surface(float across, float down)
        {
            float side = across * 2 - 1;
            // The middle line rises from -24 at the centre to -9 at both ends, and the width falls
            // from 9.5 to 0, so the grin closes in two raised corners.
            float smile = -24 + 15 * side * side;
            float width = 9.5f * (1 - side * side * side * side);
            float upper = smile + width * (1 - .55f * Zigzag(across * 3));
            // Half a step of shift sets lower teeth against upper gaps. At the centre the upper
            // edge is -14.5 and the lower about -28.3.
            float lower = smile - width * (1 - .55f * Zigzag(across * 3 + .5f));
            return face.OnHead(side * 38, upper + (lower - upper) * down, .022f);
        }
        head.Use(Paint.Light(Shine, 1));
        head.Sheet(Surface, (_, _) => Shine, .01f, 60, 4);
    }

    /// <summary>
    /// A wave that is 1 at whole numbers and 0 halfway between; 1.25 gives .5. Floor keeps it
    /// regular below zero too.
    /// </summary>
    static float Zigzag(float position) => MathF.Abs(2 * (position - MathF.Floor(position)) - 1);
}
