/*
 * Models the hero's body as separate parts, each around its own joint at the origin, and gathers
 * them in a FigureBody. Rounded parts come from distance functions such as Torso, Skull and
 * FistShape: a value below zero is inside, Field.Join blends two shapes softly, and Organic turns
 * the result into a mesh within a given box. A shape that grows must therefore still fit its box.
 * Simpler parts are put together from eggs, limbs, hoops and turned profiles, in the paint chosen
 * by the last `Use`.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The young smith that the player fights with.</summary>
public static class HeroBody
{
    const int Tunic = 0x6A3DF0;
    const int TunicShade = 0x5230C8;
    const int Trousers = 0x3A2F8C;
    const int Boots = 0x9A5634;
    const int Hair = 0xD8602A;
    const int HairLight = 0xF58A3C;
    static readonly Paint gold = Paint.Metallic(ModelColours.Gold);

    /// <summary>With it a body is simpler, but its hands have all their corners.</summary>
    public const float DetailWithFineHands = .8f;

    /// <summary>Its many spikes are small.</summary>
    const float HairDetail = .6f;

    /// <summary>
    /// Side 1 is left and -1 is right. Lower arms and legs take no side, as their shapes are the
    /// same when mirrored. The hair is built inside the AtDetail callback, so the lowered detail
    /// applies to it and not to the other parts.
    /// </summary>
    public static FigureBody Build() =>
        new()
        {
            Plan = BodyPlan.Hero,
            HeadTop = Meshes.AtDetail(MeshBuilder.Detail * HairDetail, () => HairAndBand().Cast()),
            [Joint.Hips] = Hips().Cast(),
            [Joint.Chest] = Chest().Cast(),
            [Joint.Head] = Head().Cast(),
            [Joint.LeftUpperArm] = UpperArm(1).Cast(),
            [Joint.RightUpperArm] = UpperArm(-1).Cast(),
            [Joint.LeftLowerArm] = LowerArm().Cast(),
            [Joint.RightLowerArm] = LowerArm().Cast(),
            [Joint.LeftHand] = Fist(1, Paint.Satin(ModelColours.Skin)).Cast(),
            [Joint.RightHand] = Fist(-1, Paint.Satin(ModelColours.Skin)).Cast(),
            [Joint.LeftThigh] = Thigh().Cast(),
            [Joint.RightThigh] = Thigh().Cast(),
            [Joint.LeftShin] = Shin().Cast(),
            [Joint.RightShin] = Shin().Cast(),
            [Joint.LeftFoot] = FootIn(Paint.Satin(Boots)).Cast(),
            [Joint.RightFoot] = FootIn(Paint.Satin(Boots)).Cast(),
        };

    static Sculptor Hips()
    {
        var hips = new Sculptor().Use(Paint.Satin(Trousers));
        hips.Egg(new(0, -.01f, 0), new(.24f, .15f, .18f));
        hips.Use(Paint.Satin(ModelColours.Leather));
        // The profile runs from radius .2 to .235, and the buckle below sits at Z = .225, so it is
        // sunk into the front of this belt.
        hips.Turned(
            new(0, .08f, 0),
            [(.2f, -.04f), (.235f, -.04f), (.235f, .04f), (.2f, .04f)],
            .02f
        );
        hips.Use(gold);
        hips.Block(new(0, .08f, .225f), new(.13f, .11f, .05f), .025f);
        return hips;
    }

    static Sculptor Chest()
    {
        var chest = new Sculptor().Use(Paint.Satin(Tunic));
        chest.Organic(Torso, TunicColour, new(-.42f, -.06f, -.3f), new(.42f, .54f, .3f), 34);
        chest.Use(gold);
        chest.Hoop(new(0, .435f, 0), .135f, .035f, new(0, 0, 0));
        chest.Cutout(
            new(0, .25f, .205f),
            Outlines.Star(5, .085f, .042f),
            .03f,
            .01f,
            new(-8, 0, 0)
        );
        return chest;
    }

    /// <summary>
    /// Two eggs, narrow below and broad above, blended over .12 so that no crease shows at the
    /// waist.
    /// </summary>
    public static float Torso(Vector3 point)
    {
        float waist = Field.Egg(point, new(0, .08f, 0), new(.215f, .15f, .165f));
        float shoulders = Field.Egg(point, new(0, .28f, 0), new(.30f, .17f, .20f));
        return Field.Join(waist, shoulders, .12f);
    }

    /// <summary>
    /// The share is 0 at Y = .02 and 1 at Y = .22, so the shade fades out over the lower part of
    /// the chest. Higher points give shares above 1.
    /// </summary>
    static int TunicColour(Vector3 point) => Tint.Mix(TunicShade, Tunic, (point.Y - .02f) * 5);

    static Sculptor Head()
    {
        var head = new Sculptor().Use(Paint.Satin(ModelColours.Skin));
        head.Organic(Skull, SkinColour, new(-.5f, -.08f, -.45f), new(.5f, .8f, .48f), 36);
        head.Use(Paint.Satin(Hair));
        head.Organic(HairCap, HairColour, new(-.48f, .0f, -.48f), new(.48f, .84f, .4f), 36);
        // Runs after both surfaces are in the mesh and gets the very fields they came from. The
        // face follows later, so its thin features take no part in this step.
        head.DropHidden(Skull, HairCap);
        // Centre and radii repeat the egg in Skull; change them together, or eyes and mouth sink
        // into the head or float before it.
        var face = new FaceFeatures(head, new(0, .37f, 0), new(.385f, .355f, .36f));
        face.DotEyes(23, -5, .078f);
        face.Brows(24, 10.5f, .13f, .024f, 0x9A3F1C, -10);
        face.Cheeks(40, -17, .055f, 0xFF9A86);
        face.Mouth(-23, 11, 4, .014f, 0x8A3348);
        return head;
    }

    /// <summary>
    /// Taking the absolute X folds both halves of the head together, so a single egg yields two
    /// ears. The blends get tighter from neck to ear to nose, which keeps the small shapes
    /// distinct.
    /// </summary>
    static float Skull(Vector3 point)
    {
        float skull = Field.Egg(point, new(0, .37f, 0), new(.385f, .355f, .36f));
        float neck = Field.Limb(point, new(0, -.02f, 0), new(0, .12f, 0), .1f, .1f);
        float ear = Field.Egg(
            point with
            {
                X = MathF.Abs(point.X),
            },
            new(.385f, .34f, 0),
            new(.05f, .085f, .06f)
        );
        float nose = Field.Egg(point, new(0, .325f, .365f), new(.04f, .032f, .035f));
        return Field.Join(Field.Join(Field.Join(skull, neck, .05f), ear, .04f), nose, .03f);
    }

    static int SkinColour(Vector3 point) =>
        Tint.Mix(ModelColours.SkinShade, ModelColours.Skin, (point.Y - .02f) * 6);

    /// <summary>
    /// Becomes the HeadTop, which goes away under a helmet; the cap modelled in Head stays.
    /// DropHidden comes before the band, the knot and its two ribbons, so these are left out of it.
    /// Both ribbons start at the centre of the knot, which covers their ends.
    /// </summary>
    static Sculptor HairAndBand()
    {
        var hair = new Sculptor().Use(Paint.Satin(Hair));
        hair.Organic(HairShape, HairColour, new(-.56f, .1f, -.6f), new(.56f, 1.02f, .52f), 40);
        hair.DropHidden(Skull);
        hair.Use(Paint.Satin(ModelColours.Red));
        hair.Turned(
            new(0, .5f, 0),
            [(.33f, -.035f), (.385f, -.035f), (.37f, .035f), (.33f, .035f)],
            .015f,
            30,
            new(-9, 0, 0)
        );
        hair.Ball(new(0, .44f, -.4f), .05f, 12);
        hair.Tube(
            [new(0, .44f, -.4f), new(.08f, .3f, -.5f), new(.1f, .14f, -.5f)],
            along => .035f + .012f * along,
            8
        );
        hair.Tube(
            [new(0, .44f, -.4f), new(-.05f, .32f, -.52f), new(-.12f, .2f, -.56f)],
            along => .035f + .012f * along,
            8
        );
        return hair;
    }

    /// <summary>Short hair that stays under every helmet.</summary>
    static float HairCap(Vector3 point)
    {
        // A little larger than the skull's egg, .412 against .385 across, and set slightly higher
        // and further back. Carving the box out of its front frees the face.
        float cap = Field.Egg(point, new(0, .41f, -.03f), new(.412f, .372f, .385f));
        float face = Field.Box(point, new(0, .18f, .42f), new(.74f, .58f, .62f), .2f);
        return Field.Carve(cap, face);
    }

    static float HairShape(Vector3 point)
    {
        // The .004 lifts this hair off the cap that Head already wears, so the two surfaces do not
        // coincide.
        float shape = HairCap(point) - .004f;
        foreach (var (root, tip) in Locks)
            shape = Field.Join(shape, Field.Limb(point, root, tip, .13f, .02f), .07f);
        return shape;
    }

    /// <summary>
    /// Each lock narrows from .13 at its root to .02 at its tip. Tips have to stay inside the box
    /// given in HairAndBand: the highest reaches .98 + .02 = 1.0 under a limit of 1.02, the
    /// rearmost -.58 before -.6.
    /// </summary>
    static readonly (Vector3 Root, Vector3 Tip)[] Locks =
    [
        (new(.05f, .7f, .2f), new(.3f, .86f, .36f)),
        (new(-.08f, .68f, .22f), new(-.24f, .74f, .42f)),
        (new(.2f, .66f, .12f), new(.46f, .74f, .16f)),
        (new(0, .74f, 0), new(.12f, .98f, .06f)),
        (new(-.16f, .72f, -.02f), new(-.28f, .92f, 0)),
        (new(.14f, .68f, -.18f), new(.3f, .84f, -.28f)),
        (new(-.12f, .62f, -.24f), new(-.26f, .74f, -.44f)),
        (new(0, .46f, -.3f), new(0, .5f, -.56f)),
        (new(.2f, .4f, -.26f), new(.34f, .38f, -.46f)),
        (new(-.22f, .38f, -.24f), new(-.38f, .32f, -.42f)),
    ];

    static int HairColour(Vector3 point) => Tint.Mix(Hair, HairLight, (point.Y - .62f) * 3.2f);

    /// <summary>
    /// `side` does no more than push the sleeve .01 outwards; the limb itself hangs straight down
    /// from the joint.
    /// </summary>
    static Sculptor UpperArm(int side)
    {
        var arm = new Sculptor().Use(Paint.Satin(ModelColours.Skin));
        arm.Limb(default, new(0, -.26f, 0), .09f, .08f);
        arm.Use(Paint.Satin(Tunic));
        arm.Egg(new(side * .01f, -.04f, 0), new(.135f, .145f, .14f));
        arm.Use(gold);
        arm.Hoop(new(0, -.14f, 0), .105f, .022f);
        return arm;
    }

    static Sculptor LowerArm()
    {
        var arm = new Sculptor().Use(Paint.Satin(ModelColours.Skin));
        arm.Limb(default, new(0, -.24f, 0), .082f, .085f);
        arm.Use(Paint.Satin(Trousers));
        arm.Turned(
            new(0, -.14f, 0),
            [(.07f, -.09f), (.108f, -.09f), (.1f, .07f), (.07f, .07f)],
            .02f,
            20
        );
        arm.Use(gold);
        arm.Hoop(new(0, -.22f, 0), .1f, .024f);
        return arm;
    }

    /// <summary>A closed hand; whatever it holds runs along Z through (0, -0.1, 0).</summary>
    public static Sculptor Fist(int side, Paint paint, float size = 1)
    {
        var hand = new Sculptor().Use(paint);
        // Looks the point up in the fist of size 1 and scales the distance back, so it stays true
        // at other sizes. With size 2, the point (0, -.2, 0) is read at (0, -.1, 0) and the result
        // doubled. The box scales along; size must be above zero because of the division.
        float Shape(Vector3 point) => FistShape(point / size, side) * size;
        var reach = new Vector3(.22f, .14f, .2f) * size;
        var centre = new Vector3(0, -.1f, 0) * size;
        const int Cells = (int)(24 / DetailWithFineHands + .5f);
        hand.Organic(Shape, _ => paint.Colour, centre - reach, centre + reach, Cells);
        return hand;
    }

    /// <summary>
    /// Knuckles lie towards side * X and fingertips on the opposite side, so the fingers curl
    /// across the palm. They are merged by Min from a start value of 9, larger than the distances
    /// met here, which keeps the grooves between them; a soft join would fill these.
    /// </summary>
    public static float FistShape(Vector3 point, int side)
    {
        float palm = Field.Box(point, new(side * .03f, -.09f, 0), new(.15f, .2f, .24f), .07f);
        float fingers = 9;
        for (int finger = 0; finger < 4; finger++)
        {
            float along = -.085f + finger * .058f;
            var knuckle = new Vector3(side * .05f, -.185f, along);
            var tip = new Vector3(-side * .085f, -.13f, along);
            fingers = MathF.Min(fingers, Field.Limb(point, knuckle, tip, .036f, .036f));
        }
        float thumb = Field.Limb(
            point,
            new(0, -.03f, .1f),
            new(-side * .1f, -.09f, .11f),
            .045f,
            .04f
        );
        return Field.Join(Field.Join(palm, fingers, .012f), thumb, .02f);
    }

    /// <summary>
    /// The lower end has radius .1, the same as the top of the shin, so the knee keeps its width.
    /// </summary>
    static Sculptor Thigh()
    {
        var thigh = new Sculptor().Use(Paint.Satin(Trousers));
        thigh.Limb(new(0, -.01f, 0), new(0, -.24f, 0), .125f, .1f);
        return thigh;
    }

    static Sculptor Shin()
    {
        var shin = new Sculptor().Use(Paint.Satin(Boots));
        shin.Limb(new(0, -.02f, 0), new(0, -.22f, 0), .1f, .1f);
        shin.Use(gold);
        shin.Hoop(new(0, -.045f, 0), .108f, .026f);
        return shin;
    }

    public static Sculptor FootIn(Paint paint)
    {
        // Points below Y = -.075 take this darker mix. As FootShape ends at -.10, the sole shows
        // as a strip .025 high.
        int sole = Tint.Mix(paint.Colour, 0x2A1840, .6f);
        int Colour(Vector3 point) => point.Y < -.075f ? sole : paint.Colour;
        var foot = new Sculptor().Use(paint);
        foot.Organic(FootShape, Colour, new(-.18f, -.17f, -.2f), new(.18f, .12f, .32f), 24);
        return foot;
    }

    static float FootShape(Vector3 point)
    {
        float ankle = Field.Egg(point, new(0, -.02f, -.02f), new(.11f, .1f, .12f));
        float toe = Field.Egg(point, new(0, -.045f, .1f), new(.125f, .085f, .15f));
        // The second term is positive below Y = -.10 and cuts the foot off flat there; the toe egg
        // alone would reach down to -.13.
        return MathF.Max(Field.Join(ankle, toe, .06f), -.10f - point.Y);
    }
}
