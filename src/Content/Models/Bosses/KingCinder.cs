/*
 * Builds a rock giant with lava under its skin and an open, burning crucible as its head. Cracked
 * makes the body parts: a glowing core inside a stone shell whose cracks are deep enough to show
 * it. Build adds the plain limbs first, then AddRockLimbs replaces upper arms, forearms and
 * thighs; hands, shins and feet stay plain. Crucible fills the head in turn with crown, drips,
 * melt, flames and face. Each step sets its own paint, since Use lasts until the next call. The
 * paints must stay above the limb style that reads them.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The oldest crucible of the forge: a crown on the rim, melt in the head, fire in every crack.
/// </summary>
public static class KingCinder
{
    const int Rock = 0x4A3A66;
    const int RockLight = 0x6E5A92;
    const int Melt = 0xFF7A1F;
    const int HotMelt = 0xFFD23A;
    static readonly Paint stone = Paint.Matte(Rock);
    static readonly Paint iron = new(0x6C5C9E, .6f, .35f);
    static readonly Paint gold = Paint.Metallic(ModelColours.Gold);
    static readonly Paint lava = Paint.Light(Melt, 1);

    public static readonly BodyPlan Plan = new()
    {
        Size = 1.26f,
        HipWidth = .19f,
        ThighLength = .2f,
        ShinLength = .2f,
        WaistHeight = .12f,
        NeckHeight = .52f,
        ShoulderWidth = .50f,
        ShoulderHeight = .42f,
        UpperArmLength = .32f,
        LowerArmLength = .32f,
        HandSize = 1.5f,
        SwordScale = .56f,
    };

    public static FigureBody Build()
    {
        var body = new FigureBody { Plan = Plan };
        body[Joint.Hips] = Cracked(default, new(.3f, .19f, .24f)).Cast(30);
        body[Joint.Chest] = Chest().Cast(30);
        body[Joint.Head] = Crucible().Cast();
        limbs.AddTo(body);
        // This must come after AddTo, so that the rock pieces have the last word on their joints.
        AddRockLimbs(body);
        return body;
    }

    static readonly LimbStyle limbs = new()
    {
        UpperArm = stone,
        LowerArm = stone,
        Hand = Paint.Matte(RockLight),
        Thigh = stone,
        Shin = stone,
        Foot = Paint.Matte(RockLight),
        ArmWidth = .14f,
        LegWidth = .14f,
        FootSize = 1.35f,
    };

    static void AddRockLimbs(FigureBody body)
    {
        // The shoulders are built one for each side, because pad and spikes lean outwards;
        // forearms and thighs have no side and share one piece.
        body[Joint.LeftUpperArm] = Shoulder(1).Cast(30);
        body[Joint.RightUpperArm] = Shoulder(-1).Cast(30);
        body[Joint.LeftLowerArm] = body[Joint.RightLowerArm] = Forearm().Cast(30);
        body[Joint.LeftThigh] = body[Joint.RightThigh] = Cracked(
                new(0, -.1f, 0),
                new(.17f, .17f, .17f)
            )
            .Cast(30);
    }

    /// <summary>A boulder with a glowing core that shows through its cracks.</summary>
    static Sculptor Cracked(Vector3 centre, Vector3 radii)
    {
        float Boulder(Vector3 point)
        {
            float bulge =
                .03f * MathF.Sin(point.X * 9 + 1) * MathF.Sin(point.Y * 8) * MathF.Cos(point.Z * 9);
            // Subtracting the bulge swells the stone by up to .03, and adding the crack depth
            // sinks it.
            return Field.Egg(point, centre, radii) - bulge + CrackDepth(point);
        }
        int Colour(Vector3 point) =>
            Tint.Mix(Rock, RockLight, (point.Y - centre.Y) / radii.Y * .6f + .4f);
        var reach = radii * 1.18f;
        var rock = new Sculptor().Use(lava);
        // The core lies only 5 percent below the shell, .023 at a radius of .46, so cracks of up
        // to .085 uncover it. A much smaller core would leave them dark.
        rock.Egg(centre, radii * .95f, detail: 24);
        rock.Use(stone);
        rock.Organic(Boulder, Colour, centre - reach, centre + reach, 44);
        return rock;
    }

    static float CrackDepth(Vector3 point)
    {
        float edge = Cells.EdgeDistance(point * 3.5f);
        // Depth falls from .085 on a cell edge to .0425 at .05 and 0 from .10 on. The point was
        // scaled by 3.5, so .10 is about .029 on the body.
        return .085f * MathF.Max(0, 1 - edge / .10f);
    }

    static Sculptor Chest()
    {
        var chest = Cracked(new(0, .28f, 0), new(.46f, .33f, .33f));
        chest.Use(gold);
        chest.Hoop(new(0, .53f, 0), .25f, .05f, detail: 30);
        chest.Tube([new(-.2f, .5f, .2f), new(0, .34f, .36f), new(.2f, .5f, .2f)], _ => .028f, 8);
        chest.Use(Paint.Light(HotMelt, 1));
        chest.Egg(new(0, .30f, .37f), new(.085f, .1f, .05f));
        return chest;
    }

    static Sculptor Shoulder(int side)
    {
        var arm = Cracked(new(0, -.16f, 0), new(.16f, .23f, .16f));
        arm.Use(gold);
        arm.Turned(
            new(side * .02f, -.06f, 0),
            [(.17f, 0), (.24f, 0), (.22f, .12f), (.1f, .2f), (0, .21f)],
            detail: 26,
            degrees: new(0, 0, side * 16)
        );
        for (int spike = -1; spike <= 1; spike++)
        {
            var root = new Vector3(side * .06f, .12f, spike * .12f);
            arm.Limb(root, root + new Vector3(side * .09f, .15f, spike * .04f), .045f, .004f, 10);
        }
        return arm;
    }

    static Sculptor Forearm()
    {
        var arm = Cracked(new(0, -.17f, 0), new(.17f, .22f, .17f));
        arm.Use(iron);
        arm.Hoop(new(0, -.27f, 0), .16f, .05f);
        return arm;
    }

    static Sculptor Crucible()
    {
        var head = new Sculptor().Use(iron);
        // The profile climbs the outer wall, crosses the rim at .62 and goes back down to a floor
        // at .53, which leaves a shallow bowl for the melt.
        head.Turned(
            default,
            [
                (0, 0),
                (.24f, 0),
                (.42f, .2f),
                (.46f, .44f),
                (.43f, .62f),
                (.36f, .62f),
                (.34f, .54f),
                (0, .53f),
            ],
            .05f,
            40
        );
        head.Use(gold);
        head.Hoop(new(0, .62f, 0), .41f, .055f, detail: 40);
        Crown(head);
        Drips(head);
        head.Use(Paint.Light(HotMelt, 1));
        // At .36 the melt is wider than the inner wall near the floor, .34, so its edge runs into
        // the iron without a gap.
        head.Turned(new(0, .535f, 0), [(0, 0), (.36f, 0), (.33f, .03f), (0, .05f)], .01f, 30);
        Flames(head);
        Face(head);
        return head;
    }

    static void Crown(Sculptor head)
    {
        for (int point = 0; point < 8; point++)
        {
            float yaw = point * 45;
            var root = ArmourShapes.Around(yaw, .415f, .63f);
            var tip = ArmourShapes.Around(yaw, .47f, .83f);
            // Gold is set again on each round, because the gem before it changed the paint.
            head.Use(gold);
            head.Limb(root, tip, .06f, .012f, 10);
            head.Use(Paint.Light(point % 2 == 0 ? 0xFF4D5E : 0x3DEBFF, .7f));
            head.Ball(tip + new Vector3(0, .02f, 0), .035f, 10);
        }
    }

    static void Drips(Sculptor head)
    {
        (float Yaw, float Length)[] drips =
        [
            (52, .26f),
            (-47, .16f),
            (-66, .3f),
            (118, .22f),
            (170, .3f),
            (-128, .2f),
        ];
        head.Use(lava);
        foreach (var (yaw, length) in drips)
        {
            var root = ArmourShapes.Around(yaw, .44f, .64f);
            // The end lies further out than the root and is thicker, so a drip of .26 ends at
            // height .34 as a fat drop in front of the wall.
            var end = ArmourShapes.Around(yaw, .468f, .60f - length);
            head.Limb(root, end, .036f, .05f, 12);
        }
    }

    static void Flames(Sculptor head)
    {
        (float Yaw, float Radius, float Height)[] tongues =
        [
            (0, 0, .52f),
            (20, .17f, .36f),
            (92, .18f, .42f),
            (165, .17f, .34f),
            (236, .18f, .40f),
            (305, .17f, .32f),
        ];
        foreach (var (yaw, radius, height) in tongues)
        {
            // Roots at .55 lie under the surface of the melt, which is .585 high at the centre, so
            // the flames rise out of it.
            var root = ArmourShapes.Around(yaw, radius, .55f);
            FlameShape.Add(head, root, height, Melt, HotMelt);
        }
    }

    static void Face(Sculptor head)
    {
        var face = new FaceFeatures(head, new(0, .36f, 0), new(.455f, .42f, .455f));
        face.GlowingEyes(22, 6, .105f, HotMelt, 12);
        AngryBrows(face);
        for (int tooth = -2; tooth <= 2; tooth++)
        {
            var slot = new Sculptor().Use(lava);
            slot.Block(default, new(.05f, .12f, .04f), .02f);
            // Five glowing slots stand at yaw -19 to 19, at a pitch between the two gold bars.
            face.Put(slot, tooth * 9.5f, -18);
        }
        head.Use(gold);
        foreach (float pitch in new[] { -8.5f, -28f })
        {
            var bar = new Vector3[9];
            for (int index = 0; index < bar.Length; index++)
                bar[index] = face.OnHead((index - 4) * 6.6f, pitch, .01f);
            head.Tube(bar, _ => .022f, 8);
        }
    }

    static void AngryBrows(FaceFeatures face)
    {
        var brow = new Sculptor().Use(iron);
        brow.Block(default, new(.27f, .085f, .09f), .035f);
        face.Put(brow, 23, 17, 20, -.01f);
        // Yaw and roll both change sign for the second brow, so the pair slants as mirror images.
        face.Put(brow, -23, 17, -20, -.01f);
    }
}
