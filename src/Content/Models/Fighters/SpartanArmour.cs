/*
 * Builds the bronze and crimson armour as a list of cast pieces, one for each slot that `Build`
 * names. Torso, cape, shoulders, forearms and gloves come from shapes in `ArmourShapes` and
 * `Gauntlet`, coloured by the paints here; the helmet is carved from a distance field and the
 * shield is turned on its axis. `Use` sets the paint for the shapes added after it, so the order
 * of calls decides the colours.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Bronze and crimson: a muscled breastplate, a brush on the helmet, a round shield.</summary>
public static class SpartanArmour
{
    const int Bronze = 0xF0A24A;
    const int Crimson = 0xE8304A;
    const int DarkCrimson = 0xB01E40;
    const int Inside = 0x3A2448;
    static readonly Paint plate = new(Bronze, .85f, .42f);
    static readonly Paint trim = Paint.Metallic(0xFFD76A);
    static readonly Paint cloth = Paint.Satin(Crimson);
    /// <summary>
    /// Static fields are set in the order they are written, so this must stay below the three
    /// paints it takes.
    /// </summary>
    public static readonly Gauntlet Glove = new(cloth, plate, trim);

    public static ArmourPiece[] Build() =>
        [
            new(ArmourSlot.Front, Front().Cast(60)),
            new(ArmourSlot.Back, Back().Cast(60)),
            new(ArmourSlot.Cape, ArmourShapes.Cape(Crimson, 0xFFC233, .92f, .22f).Cast(70)),
            new(ArmourSlot.Helmet, Helmet().Cast()),
            new(
                ArmourSlot.LeftUpperArm,
                ArmourShapes.Pauldron(1, trim, cloth, plate, plate, cloth).Cast()
            ),
            new(
                ArmourSlot.RightUpperArm,
                ArmourShapes.Pauldron(-1, trim, cloth, plate, plate, cloth).Cast()
            ),
            new(ArmourSlot.LeftLowerArm, ArmourShapes.Bracer(1, plate, trim, cloth).Cast()),
            new(ArmourSlot.RightLowerArm, ArmourShapes.Bracer(-1, plate, trim, cloth).Cast()),
            new(ArmourSlot.LeftHand, Glove.Closed(1).Cast()),
            new(ArmourSlot.RightHand, Glove.Closed(-1).Cast()),
            new(ArmourSlot.Shield, Shield().Cast()),
        ];

    static Sculptor Front()
    {
        var front = ArmourShapes.Cuirass(plate, 1, Muscles, _ => Bronze);
        ArmourShapes.Skirt(front, cloth, trim, 1);
        return front;
    }

    static Sculptor Back()
    {
        var back = ArmourShapes.Cuirass(plate, -1, _ => 0, _ => Bronze);
        ArmourShapes.Skirt(back, cloth, trim, -1);
        return back;
    }

    /// <summary>
    /// How far the breastplate swells at a point. The absolute X gives both halves from one set of
    /// bumps. Their centres lie at least a radius from the middle, .115 against .11 for the chest,
    /// so the sum is 0 at X = 0 and a groove runs down the body.
    /// </summary>
    static float Muscles(Vector3 point)
    {
        float side = MathF.Abs(point.X);
        float chest = Bump(side - .115f, point.Y - .29f, .11f) * .035f;
        float upperBelly = Bump(side - .055f, point.Y - .165f, .052f) * .016f;
        float lowerBelly = Bump(side - .05f, point.Y - .08f, .05f) * .016f;
        return chest + upperBelly + lowerBelly;
    }

    /// <summary>
    /// Equals 1 - (distance / radius)^4: 1 in the centre, still .94 halfway out, then a steep fall
    /// to 0 at the radius and beyond. `radius` must not be 0.
    /// </summary>
    static float Bump(float across, float up, float radius)
    {
        float share = MathF.Max(0, 1 - (across * across + up * up) / (radius * radius));
        return share * (2 - share);
    }

    static Sculptor Helmet()
    {
        var helmet = new Sculptor().Use(plate);
        helmet.Organic(
            HelmetShell,
            HelmetColour,
            new(-.52f, -.02f, -.52f),
            new(.52f, .9f, .56f),
            50
        );
        helmet.Use(trim);
        helmet.Tube(BrowRidge(), _ => .026f, 8);
        helmet.Block(new(0, .365f, .432f), new(.062f, .17f, .05f), .024f, new(4, 0, 0));
        foreach (int side in new[] { -1, 1 })
        {
            helmet.Hoop(new(side * .455f, .36f, -.03f), .09f, .024f, new(0, 0, 90), 22);
            helmet.Egg(new(side * .45f, .36f, -.03f), new(.03f, .055f, .055f));
        }
        Brush(helmet);
        return helmet;
    }

    static float Bowl(Vector3 point) =>
        Field.Egg(point, new(0, .41f, -.005f), new(.455f, .42f, .44f));

    /// <summary>While nobody wears it, it is dark behind the slits.</summary>
    static int HelmetColour(Vector3 point) => Bowl(point) < -.035f ? Inside : Bronze;

    /// <summary>
    /// Negative inside the metal, so the larger of two fields keeps only what both allow. The
    /// mirrored point lets one box cut both eyes. `neckLine` cuts away what lies below y = .07 in
    /// front, rising to .11 at z = -.4 behind.
    /// </summary>
    static float HelmetShell(Vector3 point)
    {
        float shell = Bowl(point);
        var mirrored = point with { X = MathF.Abs(point.X) };
        float eyeSlit = Field.Box(mirrored, new(.1f, .31f, .5f), new(.40f, .26f, .7f), .1f);
        float mouthSlit = Field.Box(point, new(0, .1f, .5f), new(.26f, .5f, .7f), .08f);
        float neckLine = .07f + .1f * MathF.Max(0, -point.Z) - point.Y;
        return MathF.Max(Field.Carve(Field.Carve(shell, eyeSlit), mouthSlit), neckLine);
    }

    /// <summary>
    /// Follows the shell's surface at y = .455, where its radii are about .452 and .438, hence the
    /// .97. The last point, at 360 degrees, repeats the first to close the tube.
    /// </summary>
    static Vector3[] BrowRidge()
    {
        const int Steps = 40;
        var points = new Vector3[Steps + 1];
        for (int index = 0; index <= Steps; index++)
        {
            float yaw = index * 360f / Steps;
            var ring = ArmourShapes.Around(yaw, .452f, .455f);
            points[index] = ring with { Z = ring.Z * .97f };
        }
        return points;
    }

    static void Brush(Sculptor helmet)
    {
        const int Tufts = 15;
        for (int tuft = 0; tuft < Tufts; tuft++)
        {
            // 0 degrees is straight up and positive leans forward, so the tufts run from 52 at the
            // brow to -123 at the nape. Tuft 5, at -10.5 near the crown, is the tallest.
            float angle = 52 - tuft * 12.5f;
            float height = .26f - .006f * MathF.Abs(tuft - 5);
            helmet.Use(Paint.Satin(tuft % 2 == 0 ? Crimson : DarkCrimson));
            var (ahead, up) = MathF.SinCos(angle * MathF.PI / 180);
            var middle = new Vector3(0, .41f + up * .52f, ahead * .53f);
            helmet.Block(middle, new(.12f, height, .135f), .045f, new(angle, 0, 0));
        }
    }

    static Sculptor Shield()
    {
        // Modelled lying down with its front towards +Y, which `ShieldGrip.OnArm` turns outwards
        // to +X. The star is tipped by -90 degrees to lie flat on the disc.
        var disc = new Sculptor().Use(Paint.Satin(Crimson));
        disc.Turned(default, [(0, 0), (.40f, 0), (.36f, .06f), (.2f, .11f), (0, .125f)], .02f, 40);
        disc.Use(plate);
        disc.Hoop(new(0, .015f, 0), .41f, .045f, detail: 40);
        disc.Use(trim);
        disc.Cutout(
            new(0, .115f, 0),
            Outlines.Round(Outlines.Star(8, .26f, .12f), .01f, 1),
            .05f,
            .015f,
            new(-90, 0, 0)
        );
        disc.Use(plate);
        disc.Ball(new(0, .12f, 0), .075f, 16);
        return ShieldGrip.OnArm(disc);
    }
}
