/*
 * Builds the blue steel, leather and fur armour as a list of cast pieces, one for each slot that
 * `Build` names. Shapes from `ArmourShapes` give the torso, cape, shoulders and forearms, and the
 * methods here add to them: a strap, two axes, rolls of fur. Helmet and shield are made from
 * scratch. Paint set with `Use` holds for the shapes that follow, so the order of calls matters
 * for the colours.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// Blue steel, leather and fur: horns, crossed axes on the back, a shield of painted planks.
/// </summary>
public static class VikingArmour
{
    const int Steel = 0x8FA6DE;
    const int DarkSteel = 0x5A6BB0;
    const int Fur = 0xF3E4CF;
    const int FurShade = 0xC9A98E;
    const int Cloth = 0x1FA7B8;
    static readonly Paint plate = Paint.Metallic(Steel);
    static readonly Paint trim = Paint.Metallic(ModelColours.Gold);
    static readonly Paint hide = Paint.Satin(0x8A4F38);
    /// <summary>
    /// Stays below the paints it is built from, because static fields are set from top to bottom.
    /// </summary>
    public static readonly Gauntlet Glove = new(hide, plate, trim);

    public static ArmourPiece[] Build() =>
        [
            new(ArmourSlot.Front, Front().Cast(60)),
            new(ArmourSlot.Back, Back().Cast(60)),
            new(ArmourSlot.Cape, Cape().Cast(70)),
            new(ArmourSlot.Helmet, Helmet().Cast()),
            new(ArmourSlot.LeftUpperArm, Shoulder(1).Cast()),
            new(ArmourSlot.RightUpperArm, Shoulder(-1).Cast()),
            new(
                ArmourSlot.LeftLowerArm,
                ArmourShapes.Bracer(1, hide, plate, Paint.Satin(Cloth)).Cast()
            ),
            new(
                ArmourSlot.RightLowerArm,
                ArmourShapes.Bracer(-1, hide, plate, Paint.Satin(Cloth)).Cast()
            ),
            new(ArmourSlot.LeftHand, Glove.Closed(1).Cast()),
            new(ArmourSlot.RightHand, Glove.Closed(-1).Cast()),
            new(ArmourSlot.Shield, Shield().Cast()),
        ];

    static Sculptor Front()
    {
        var front = ArmourShapes.Cuirass(plate, 1, Scales, ScaleColour);
        ArmourShapes.Skirt(front, hide, plate, 1);
        front.Use(hide);
        front.Tube(
            [new(-.22f, .4f, .12f), new(-.06f, .25f, .245f), new(.12f, .06f, .225f)],
            _ => .032f,
            8
        );
        front.Use(trim);
        front.Egg(new(-.06f, .25f, .265f), new(.07f, .07f, .035f));
        return front;
    }

    /// <summary>
    /// The absolute sine makes each half wave a ridge, so a row of scales is pi / 48, about .065,
    /// high. `ScaleColour` uses the same sine to put the darker tint into the grooves; change the
    /// 48 in both.
    /// </summary>
    static float Scales(Vector3 point) => .012f * MathF.Abs(MathF.Sin(point.Y * 48));

    static int ScaleColour(Vector3 point) =>
        Tint.Mix(DarkSteel, Steel, .35f + MathF.Abs(MathF.Sin(point.Y * 48)));

    static Sculptor Back()
    {
        var back = ArmourShapes.Cuirass(plate, -1, Scales, ScaleColour);
        ArmourShapes.Skirt(back, hide, plate, -1);
        // The axes lie .07 apart in depth, more than the .056 thickness of a shaft, so the shafts
        // cross without running through each other.
        foreach (int side in new[] { -1, 1 })
            back.Add(Axe(), new(0, .22f, -.42f - .035f * side), new(8, 0, side * 42));
        return back;
    }

    static Sculptor Axe()
    {
        var axe = new Sculptor().Use(Paint.Satin(ModelColours.DarkWood));
        axe.Limb(new(0, -.42f, 0), new(0, .46f, 0), .028f, .028f, 10);
        axe.Use(plate);
        var blade = new List<Vector2>
        {
            new(-.03f, .29f),
            new(.06f, .28f),
            new(.2f, .17f),
            new(.25f, .34f),
            new(.2f, .5f),
            new(.06f, .43f),
            new(-.03f, .42f),
        };
        axe.Cutout(default, Outlines.Round(blade, .03f, 2), .07f, .025f);
        return axe;
    }

    static Sculptor Cape()
    {
        var cape = ArmourShapes.Cape(Cloth, Fur, .8f, .2f);
        FurRoll(cape, .30f, .40f, 16);
        return cape;
    }

    /// <summary>
    /// Lays tufts on an oval that is .72 as deep as it is wide. With an odd number of tufts the
    /// last and the first, which are neighbours, would get the same colour.
    /// </summary>
    static void FurRoll(Sculptor armour, float radius, float height, int tufts)
    {
        for (int tuft = 0; tuft < tufts; tuft++)
        {
            float yaw = tuft * 360f / tufts;
            var middle = ArmourShapes.Around(yaw, radius, height);
            armour.Use(Paint.Matte(tuft % 2 == 0 ? Fur : FurShade));
            armour.Egg(middle * new Vector3(1, 1, .72f), new(.085f, .07f, .085f), detail: 12);
        }
    }

    static Sculptor Helmet()
    {
        var helmet = new Sculptor().Use(plate);
        helmet.Organic(HelmetShell, _ => Steel, new(-.52f, .2f, -.52f), new(.52f, .92f, .54f), 46);
        helmet.Use(trim);
        // The tilt of -5 degrees raises the band by .087 per unit of Z, close to the slope of .09
        // at the shell's lower edge, so it covers that cut all round.
        helmet.Turned(
            new(0, .475f, 0),
            [(.40f, -.05f), (.458f, -.05f), (.452f, .045f), (.40f, .045f)],
            .02f,
            36,
            new(-5, 0, 0)
        );
        helmet.Tube(Arch(), _ => .04f, 8);
        helmet.Block(new(0, .40f, .445f), new(.07f, .2f, .05f), .025f, new(-4, 0, 0));
        helmet.Ball(new(0, .845f, 0), .06f, 14);
        foreach (int side in new[] { -1, 1 })
            Horn(helmet, side);
        return helmet;
    }

    /// <summary>
    /// Keeps what lies inside the egg and above the brim, which rises from y = .39 behind to .47 in
    /// front.
    /// </summary>
    static float HelmetShell(Vector3 point)
    {
        float shell = Field.Egg(point, new(0, .43f, 0), new(.44f, .41f, .43f));
        float brim = .43f + .09f * point.Z - point.Y;
        return MathF.Max(shell, brim);
    }

    /// <summary>
    /// An arc from back to front with the egg's own radii, .41 and .43, so the tube sits on the
    /// shell. Angles run from -82.5 to 82.5 degrees, with point 6 on top at y = .84. The 12 must
    /// stay one less than the number of points.
    /// </summary>
    static Vector3[] Arch()
    {
        var points = new Vector3[13];
        for (int index = 0; index < points.Length; index++)
        {
            float angle = (index / 12f - .5f) * 165 * MathF.PI / 180;
            var (ahead, up) = MathF.SinCos(angle);
            points[index] = new(0, .43f + up * .41f, ahead * .43f);
        }
        return points;
    }

    /// <summary>
    /// The curve starts at x = .38, inside the shell, which is about .41 wide there, so the root is
    /// hidden. The radius shrinks from .105 to .017 at the tip.
    /// </summary>
    static void Horn(Sculptor helmet, int side)
    {
        Vector3[] curve =
        [
            new(side * .38f, .58f, 0),
            new(side * .58f, .62f, .02f),
            new(side * .7f, .78f, .05f),
            new(side * .68f, .98f, .09f),
        ];
        helmet.Use(new Paint(0xFFF3DC, .6f));
        helmet.Tube(curve, along => .105f - .088f * along, 14);
        helmet.Use(trim);
        helmet.Hoop(new(side * .44f, .585f, 0), .105f, .03f, new(0, 0, 80 * side), 20);
    }

    /// <summary>Steel, with fur where it would rub the neck.</summary>
    static Sculptor Shoulder(int side)
    {
        const int Tufts = 6;
        var shoulder = ArmourShapes.Pauldron(side, trim, hide, plate, plate, plate);
        for (int tuft = 0; tuft < Tufts; tuft++)
        {
            // Runs from -1 to 1 over the six tufts: -1, -.6, -.2 and so on. Its square lowers the
            // outermost ones by .04, and `side * -.06` moves the row towards the neck.
            float along = tuft / (Tufts - 1f) * 2 - 1;
            shoulder.Use(Paint.Matte(tuft % 2 == 0 ? Fur : FurShade));
            shoulder.Egg(
                new(side * -.06f, .15f - .04f * along * along, .14f * along),
                new(.06f, .055f, .05f),
                detail: 10
            );
        }
        return shoulder;
    }

    static Sculptor Shield()
    {
        var disc = new Sculptor();
        for (int plank = -3; plank <= 3; plank++)
        {
            // Half a plank's length, from a circle of radius .4; the .92 makes the outer ones a
            // little longer, .225 instead of .202 for plank 3. A plank 4 would put a negative
            // number under the root and give NaN.
            float half = MathF.Sqrt(.4f * .4f - MathF.Pow(plank * .115f, 2) * .92f);
            disc.Use(Paint.Satin(plank % 2 == 0 ? Cloth : Fur));
            disc.Block(new(plank * .115f, .04f, 0), new(.11f, .06f, half * 2), .015f);
        }
        disc.Use(plate);
        disc.Hoop(new(0, .04f, 0), .41f, .042f, detail: 40);
        disc.Turned(new(0, .05f, 0), [(0, 0), (.14f, 0), (.12f, .06f), (0, .12f)], detail: 24);
        disc.Use(trim);
        for (int rivet = 0; rivet < 8; rivet++)
            disc.Ball(ArmourShapes.Around(rivet * 45 + 22, .41f, .08f), .026f, 8);
        return ShieldGrip.OnArm(disc);
    }
}
