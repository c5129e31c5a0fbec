/*
 * Models one glove in two postures from the same three paints. Closed grows its surface from
 * HeroBody.FistShape, so a change to the bare fist carries over to the glove, while Open builds a
 * flat hand of its own from FingerOf and OpenHand. Both finish in AddCuff, which has to be told on
 * which side of the wrist the arm lies. `Use` sets the paint for the shapes after it, so the order
 * of the calls decides what becomes leather, plate or trim.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// A glove with plates and a wide cuff. It closes around the hero's fist; while nobody wears it, its fingers
/// are straight, and it is seen at once what it is.
/// </summary>
public sealed record Gauntlet(Paint Leather, Paint Plate, Paint Trim)
{
    const int Fingers = 4;

    /// <summary>The fist hangs from its wrist, the knuckles are its lowest point.</summary>
    public Sculptor Closed(int side)
    {
        // 24 / .8 + .5 is cut to 30, the count HeroBody.Fist arrives at too; the added half turns
        // the cut into rounding.
        const int Steps = (int)(24 / HeroBody.DetailWithFineHands + .5f);
        const float Highest = -.01f;
        const float Lowest = -.155f;
        float Glove(Vector3 point) => HeroBody.FistShape(point, side) - .014f;
        float Back(Vector3 point)
        {
            // Taking .034 off the field moves its surface outwards, .02 beyond the leather. The
            // Max calls then keep what lies between Lowest and Highest and has side * X above .05,
            // which is the back of the hand.
            float shell = HeroBody.FistShape(point, side) - .034f;
            float hem = MathF.Max(point.Y - Highest, Lowest - point.Y);
            return MathF.Max(MathF.Max(shell, hem), .05f - side * point.X);
        }
        var low = new Vector3(-.2f, -.26f, -.2f);
        var high = new Vector3(.2f, .06f, .2f);
        var glove = new Sculptor().Use(Leather);
        glove.Organic(Glove, _ => Leather.Colour, low, high, Steps).Use(Plate);
        glove.Organic(Back, _ => Plate.Colour, low, high, Steps);
        glove.Use(Trim);
        for (int finger = 0; finger < Fingers; finger++)
            glove.Ball(new(side * .08f, -.198f, -.085f + finger * .058f), .03f, 8);
        return AddCuff(glove, 1);
    }

    /// <summary>Upright, with its back to the viewer; as large as the closed one.</summary>
    public Sculptor Open(int side)
    {
        var glove = new Sculptor().Use(Leather);
        glove.Organic(
            point => OpenHand(point, side),
            _ => Leather.Colour,
            new(-.26f, -.06f, -.12f),
            new(.26f, .42f, .12f),
            44
        );
        glove.Use(Plate);
        glove.Block(new(0, .09f, .052f), new(.21f, .13f, .05f), .022f);
        for (int finger = 0; finger < Fingers; finger++)
        {
            var (root, tip) = FingerOf(finger, side);
            // Turns the plates about Z to lie along their finger: with side 1, finger 3 goes .033
            // aside over .11 up, so it leans about -16.7 degrees.
            float lean = -MathF.Atan2(tip.X - root.X, tip.Y - root.Y) * 180 / MathF.PI;
            for (int part = 0; part < 2; part++)
            {
                var middle = Vector3.Lerp(root, tip, .3f + .42f * part);
                glove
                    .Use(Plate)
                    .Block(
                        middle + new Vector3(0, 0, .028f),
                        new(.056f, .062f, .03f),
                        .012f,
                        new(0, 0, lean)
                    );
            }
            glove.Use(Trim).Ball(root + new Vector3(0, -.01f, .05f), .026f, 8);
        }
        return AddCuff(glove, -1);
    }

    static (Vector3 Root, Vector3 Tip) FingerOf(int finger, int side)
    {
        // Gives -1.5, -.5, .5 and 1.5, mirrored by side. Finger 0 lands on the thumb's side, and
        // the same factor spreads the tips further apart than the roots.
        float aside = side * (finger - 1.5f);
        float length = finger switch
        {
            0 => .13f,
            3 => .11f,
            _ => .155f,
        };
        var root = new Vector3(aside * .058f, .18f, 0);
        return (root, root + new Vector3(aside * .022f, length, 0));
    }

    static float OpenHand(Vector3 point, int side)
    {
        float hand = Field.Box(point, new(0, .09f, 0), new(.23f, .22f, .09f), .045f);
        for (int finger = 0; finger < Fingers; finger++)
        {
            var (root, tip) = FingerOf(finger, side);
            hand = Field.Join(hand, Field.Limb(point, root, tip, .034f, .03f), .012f);
        }
        var joint = new Vector3(-side * .155f, .1f, .01f);
        float thumb = Field.Join(
            Field.Limb(point, new(-side * .07f, .03f, 0), joint, .045f, .04f),
            Field.Limb(point, joint, new(-side * .185f, .19f, .01f), .04f, .034f),
            .02f
        );
        return Field.Join(hand, thumb, .025f);
    }

    /// <summary>Over the bracer; `up` says where the arm is.</summary>
    Sculptor AddCuff(Sculptor glove, int up)
    {
        (float Radius, float Height)[] cone =
        [
            (.09f, -.035f),
            (.118f, -.035f),
            (.158f, .085f),
            (.135f, .085f),
            (.09f, -.035f),
        ];
        // The profile widens towards +Y, so it is turned over when the arm is below the hand. The
        // hoops follow through `up` and stay on the wide and the narrow rim.
        var turn = new Vector3(up > 0 ? 0 : 180, 0, 0);
        glove.Use(Plate).Turned(new(0, up * .02f, 0), cone, 0, 24, turn);
        glove.Use(Trim);
        glove.Hoop(new(0, up * .1f, 0), .149f, .019f, detail: 24);
        return glove.Hoop(new(0, up * -.012f, 0), .116f, .018f, detail: 24);
    }
}
