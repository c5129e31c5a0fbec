/*
 * Builds a boss with a teapot for a head as a FigureBody. Build sets the body plan, casts the
 * skirt, bodice and teapot onto hips, chest and head, then lets the limb style fill the arms and
 * legs. Each part is a Sculptor on which Use picks the paint for the shapes that follow, so the
 * order of those calls decides the colours. The spout, handle, lid and face helpers all add to the
 * one head Sculptor and leave their last paint active on it.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>A teapot of the best porcelain, always close to boiling.</summary>
public static class LadySteep
{
    const int Rose = 0xFF6F9C;
    const int DeepRose = 0xE0487E;
    static readonly Paint porcelain = Paint.Shiny(Rose);
    static readonly Paint cream = Paint.Shiny(0xFFF6E6);
    static readonly Paint gold = Paint.Metallic(ModelColours.Gold);

    public static readonly BodyPlan Plan = new()
    {
        Size = 1.14f,
        HipWidth = .12f,
        ThighLength = .2f,
        ShinLength = .2f,
        WaistHeight = .14f,
        NeckHeight = .36f,
        ShoulderWidth = .27f,
        ShoulderHeight = .27f,
        UpperArmLength = .28f,
        LowerArmLength = .27f,
        HandSize = 1,
        SwordScale = .46f,
    };

    public static FigureBody Build()
    {
        // The plan goes in first because limbs.AddTo reads its lengths from body.Plan.
        var body = new FigureBody { Plan = Plan };
        body[Joint.Hips] = Skirt().Cast();
        body[Joint.Chest] = Bodice().Cast();
        body[Joint.Head] = Teapot().Cast();
        limbs.AddTo(body);
        return body;
    }

    /// <summary>
    /// Static fields are set in textual order, so cream and gold must stay above this one; further
    /// down they would still be unset when read here.
    /// </summary>
    static readonly LimbStyle limbs = new()
    {
        UpperArm = Paint.Satin(DeepRose),
        LowerArm = cream,
        Hand = cream,
        Thigh = cream,
        Shin = cream,
        Foot = Paint.Shiny(DeepRose),
        Cuff = gold,
        ArmWidth = .078f,
        LegWidth = .08f,
        FootSize = .95f,
    };

    /// <summary>An upturned cup with a lace hem.</summary>
    static Sculptor Skirt()
    {
        var skirt = new Sculptor().Use(porcelain);
        skirt.Turned(
            new(0, -.26f, 0),
            [(.40f, 0), (.46f, 0), (.44f, .12f), (.30f, .28f), (.17f, .38f), (0, .38f)],
            .04f,
            40
        );
        skirt.Use(gold);
        // This is .13 above the hem, where the turned profile is about .43 wide, so a ring of
        // radius .425 sits partly sunk in the cloth.
        skirt.Hoop(new(0, -.13f, 0), .425f, .02f, detail: 40);
        skirt.Use(cream);
        // Sixteen frills 22.5 degrees apart close the circle, so count and step must change
        // together. Turning each by its own yaw keeps its long side along the hem.
        for (int frill = 0; frill < 16; frill++)
            skirt.Egg(
                ArmourShapes.Around(frill * 22.5f, .445f, -.265f),
                new(.09f, .05f, .05f),
                new(0, frill * 22.5f, 0),
                12
            );
        // At this height the wall has a radius of about .37, so .375 puts the dots on its surface,
        // and the tilt of -48 leans them back to lie on the slope.
        for (int dot = 0; dot < 10; dot++)
            skirt.Egg(
                ArmourShapes.Around(dot * 36, .375f, -.06f),
                new(.04f, .04f, .02f),
                new(-48, dot * 36, 0),
                12
            );
        return skirt;
    }

    static Sculptor Bodice()
    {
        var bodice = new Sculptor().Use(Paint.Satin(DeepRose));
        bodice.Turned(
            default,
            [(0, -.02f), (.16f, -.02f), (.14f, .08f), (.22f, .26f), (.12f, .36f), (0, .37f)],
            .05f
        );
        bodice.Use(cream);
        for (int frill = 0; frill < 12; frill++)
            bodice.Egg(
                ArmourShapes.Around(frill * 30, .165f, .335f),
                new(.07f, .035f, .06f),
                new(0, frill * 30, 0),
                12
            );
        bodice.Use(gold);
        // The bodice widens upwards here, so the buttons move forward with height: .18 at .10 and
        // .215 at .24.
        foreach (float height in new[] { .10f, .17f, .24f })
            bodice.Ball(new(0, height, .155f + height * .25f), .02f, 10);
        return bodice;
    }

    static Sculptor Teapot()
    {
        var head = new Sculptor().Use(porcelain);
        head.Turned(
            default,
            [
                (0, .02f),
                (.2f, .02f),
                (.42f, .2f),
                (.45f, .40f),
                (.34f, .64f),
                (.24f, .70f),
                (0, .70f),
            ],
            .12f,
            40
        );
        Spout(head);
        Handle(head);
        Lid(head);
        // Needed again although Lid starts in cream, because Lid ends in gold.
        head.Use(cream);
        // Seven dots from 75 to 255 degrees, 30 apart, leave the front free for the face. Those at
        // 75 and 105 stand on either side of the spout, which points to 90.
        for (int dot = 3; dot < 10; dot++)
            head.Egg(
                ArmourShapes.Around(dot * 30 - 15, .45f, .36f),
                new(.045f, .045f, .02f),
                new(0, dot * 30 - 15, 0),
                12
            );
        Face(head);
        return head;
    }

    static void Spout(Sculptor head)
    {
        Vector3[] curve =
        [
            new(.38f, .22f, 0),
            new(.56f, .28f, 0),
            new(.64f, .46f, 0),
            new(.80f, .62f, 0),
        ];
        head.Use(porcelain);
        // The radius shrinks from .115 at the root to .065 at the tip, which the gold ring of .066
        // then closes. The first curve point lies inside the belly, so the root leaves no gap.
        head.Tube(curve, along => .115f - .05f * along, 16);
        head.Use(gold);
        head.Hoop(new(.80f, .625f, 0), .066f, .024f, new(0, 0, -42), 20);
    }

    static void Handle(Sculptor head)
    {
        Vector3[] curve =
        [
            new(-.34f, .58f, 0),
            new(-.58f, .62f, 0),
            new(-.70f, .46f, 0),
            new(-.64f, .26f, 0),
            new(-.42f, .18f, 0),
        ];
        head.Use(gold);
        head.Tube(curve, _ => .045f);
    }

    static void Lid(Sculptor head)
    {
        head.Use(cream);
        // The lid starts at .68, just under the teapot's flat top at .70, so no slit shows between
        // them.
        head.Turned(
            new(0, .68f, 0),
            [(0, 0), (.29f, 0), (.26f, .07f), (.1f, .15f), (0, .16f)],
            .04f,
            32
        );
        head.Use(gold);
        head.Hoop(new(0, .69f, 0), .285f, .022f, detail: 32);
        head.Ball(new(0, .89f, 0), .075f, 16);
    }

    static void Face(Sculptor head)
    {
        // This egg only approximates the turned belly, which is .45 wide at height .40. The face
        // follows the egg and not the mesh, so a new teapot profile needs new radii here.
        var face = new FaceFeatures(head, new(0, .36f, 0), new(.455f, .40f, .455f));
        face.RoundEyes(20, 6, .09f, 0x8E55FF, .2f);
        face.Brows(21, 24, .15f, .02f, 0x8A2350, 13);
        face.Cheeks(38, -13, .055f, 0xFFB0C4);
        face.Mouth(-18, 6, -3, .02f, 0xA81E4E);
        head.Use(Paint.Satin(0x3A2B60));
        foreach (int side in new[] { -1, 1 })
            for (int lash = 0; lash < 3; lash++)
            {
                // Lashes start beyond the eye at yaw 20: roots at 28, 30.4 and 32.8 degrees,
                // stepping down from pitch 16 to 8. Each tip lies 4 degrees further out and up and
                // .05 off the skin.
                float yaw = side * (28 + lash * 2.4f);
                float pitch = 16 - lash * 4;
                head.Limb(
                    face.OnHead(yaw, pitch),
                    face.OnHead(yaw + side * 4, pitch + 4, .05f),
                    .012f,
                    .005f,
                    6
                );
            }
    }
}
