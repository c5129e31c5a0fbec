/*
 * Models armour shared between sets, in coordinates about the joint each piece hangs on. The
 * cuirass is carved from a distance field around the hero's torso, while cape, bracer and pauldron
 * are sheets bent by a function of two values from 0 to 1. Around turns yaw, radius and height
 * into a point and places most of the ring-like detail. Most methods return a new Sculptor, but
 * Skirt adds to the one it is given.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Shapes that the armour sets have in common. All are modelled on the hero.</summary>
public static class ArmourShapes
{
    /// <summary>The front (+1) or back (-1) half of a shell around the chest.</summary>
    public static Sculptor Cuirass(
        Paint paint,
        int half,
        Func<Vector3, float> relief,
        Func<Vector3, int> colour
    )
    {
        float Shell(Vector3 point)
        {
            // Negative is inside. The torso is grown by .028 plus the relief, and each Max keeps
            // only what lies inside both shapes.
            float shell = HeroBody.Torso(point) - .028f - relief(point);
            // Each half reaches .005 past the middle plane, so front and back overlap by .01
            // instead of leaving a slit. This needs half to be exactly 1 or -1.
            float seam = -half * point.Z - .005f;
            float hem = .015f - point.Y;
            float shape = MathF.Max(MathF.Max(shell, seam), hem);
            return Field.Carve(Field.Carve(shape, Neck(point)), ArmHole(point));
        }
        // The box covers just this half plus a margin at the seam. Relief that rises beyond it
        // falls outside the sampled space.
        var low = new Vector3(-.45f, -.04f, half > 0 ? -.04f : -.34f);
        var high = new Vector3(.45f, .48f, half > 0 ? .34f : .04f);
        return new Sculptor().Use(paint).Organic(Shell, colour, low, high, 44);
    }

    static float Neck(Vector3 point) => Field.Egg(point, new(0, .5f, 0), new(.16f, .15f, .4f));

    /// <summary>
    /// Taking the absolute X lets one egg cut both arm holes.
    /// </summary>
    static float ArmHole(Vector3 point) =>
        Field.Egg(point with { X = MathF.Abs(point.X) }, new(.345f, .3f, 0), new(.11f, .15f, .4f));

    /// <summary>Hanging strips around the front or back of the waist.</summary>
    public static void Skirt(Sculptor armour, Paint strip, Paint stud, int half)
    {
        for (int index = -2; index <= 2; index++)
        {
            // Five strips at -62, -31, 0, 31 and 62 degrees, turned by 180 for the back. The tilt
            // of -12 swings their lower ends outwards, so the studs use a larger radius.
            float yaw = index * 31 + (half > 0 ? 0 : 180);
            var middle = Around(yaw, .255f, -.075f);
            armour.Use(strip);
            armour.Block(middle, new(.125f, .19f, .035f), .016f, new(-12, yaw, 0));
            armour.Use(stud);
            armour.Ball(Around(yaw, .285f, -.12f), .024f, 10);
        }
    }

    /// <summary>A cloak from the shoulders to the knees, with waves and a hem of its own colour.</summary>
    public static Sculptor Cape(int cloth, int hem, float length, float spread)
    {
        Vector3 Surface(float across, float down)
        {
            float side = across * 2 - 1;
            float width = .27f + spread * down;
            // Folds deepen from .005 at the shoulders to .055 at the hem, so the cloth lies flat
            // where it is fastened.
            float fold = MathF.Cos(side * 11) * .05f * (.1f + down);
            // Brings the side edges .12 forward around the body and leaves the middle alone.
            float wrap = side * side * .12f;
            float back = -.255f - .28f * down * down - .04f * down + wrap + fold;
            return new(side * width, .40f - length * down, back);
        }
        int Colour(float across, float down) => down > .9f ? hem : cloth;
        return new Sculptor().Use(Paint.Satin(cloth)).Sheet(Surface, Colour, .03f, 34, 14);
    }

    /// <summary>
    /// Around the lower arm: narrow at the wrist, and drawn up to a point over the outside of the elbow.
    /// </summary>
    public static Sculptor Bracer(int side, Paint plate, Paint trim, Paint band)
    {
        const float Wrist = -.225f;
        const float Elbow = -.045f;
        const int Sides = 28;
        float RimAt(float around)
        {
            // Is 1 on the outer side of the arm and 0 on the inner. The fifth power keeps the
            // point narrow: the rim rises .11 outside, but only about .003 at front and back.
            float outwards = .5f + .5f * MathF.Sin(around * MathF.Tau) * side;
            return Elbow + .11f * MathF.Pow(outwards, 5);
        }
        Vector3 Surface(float around, float down, float outwards)
        {
            float height = float.Lerp(RimAt(around), Wrist, down);
            // Is 0 at the wrist and 1 at the elbow, but about 1.6 at the raised point, so the
            // plate flares there from .15 to about .19.
            float up = (height - Wrist) / (Elbow - Wrist);
            return Around(around * 360, .108f + .03f * up + .012f * up * up + outwards, height);
        }
        var bracer = new Sculptor().Use(plate);
        bracer.Sheet((u, v) => Surface(u, v, 0), (_, _) => plate.Colour, .024f, Sides, 6);
        bracer.Use(trim);
        var rim = new Vector3[Sides + 1];
        // One point more than there are sides: the last repeats the first and closes the rim.
        for (int i = 0; i <= Sides; i++)
            rim[i] = Surface(i / (float)Sides, 0, 0);
        bracer.Tube(rim, _ => .02f, 8);
        bracer.Hoop(new(0, Wrist, 0), .108f, .02f, detail: 24);
        bracer.Use(band);
        foreach (float down in new[] { .42f, .74f })
            bracer.Sheet(
                (u, v) => Surface(u, down + .13f * v, .013f),
                (_, _) => band.Colour,
                .02f,
                Sides,
                1
            );
        bracer.Use(trim);
        // Each buckle sits halfway down its band, as .42 + .13 / 2 = .485, and further out than
        // the band. Move both lists together.
        foreach (float down in new[] { .485f, .805f })
            bracer.Egg(Surface(.25f * side, down, .022f), new(.02f, .03f, .03f), detail: 10);
        return bracer;
    }

    /// <summary>
    /// Bent plates from the neck over the shoulder and down the arm, on a strap with a buckle.
    /// </summary>
    public static Sculptor Pauldron(int side, Paint trim, Paint strap, params Paint[] plates)
    {
        const float NeckEnd = 118;
        const float ArmEnd = -34;
        const int Steps = 16;
        // Three plates get about 51 degrees each. Surface stretches every plate by a quarter, so
        // it overlaps the next one.
        float length = (NeckEnd - ArmEnd) / plates.Length;
        var shoulder = new Sculptor();
        for (int plate = 0; plate < plates.Length; plate++)
        {
            float start = NeckEnd - length * plate;
            // Plates are widest two fifths of the way down. Dividing by the count less one calls
            // for at least two plates.
            float half = .165f - .05f * MathF.Abs(plate / (plates.Length - 1f) - .4f);
            Vector3 Surface(float across, float down)
            {
                float aside = across * 2 - 1;
                float bent = 1 - .2f * MathF.Pow(MathF.Abs(aside), 3);
                float angle = (start - length * 1.25f * down) * MathF.PI / 180;
                // A plate's lower edge is .03 further out than its upper edge, so it lies over the
                // start of the next.
                float radius = (.168f + .03f * down) * bent;
                return new(
                    side * radius * MathF.Cos(angle),
                    radius * 1.08f * MathF.Sin(angle) - .02f,
                    half * aside
                );
            }
            int colour = plates[plate].Colour;
            shoulder.Use(plates[plate]);
            // Mirroring X turns the sheet's facing round, so the thickness changes sign with the
            // side.
            shoulder.Sheet(Surface, (_, _) => colour, .026f * side, Steps, 5);
            var edge = new Vector3[Steps + 1];
            for (int i = 0; i <= Steps; i++)
                edge[i] = Surface(i / (float)Steps, 1);
            shoulder.Use(trim).Tube(edge, _ => .014f, 6);
        }
        shoulder.Use(strap);
        shoulder.Turned(
            new(0, -.16f, 0),
            [(.085f, -.022f), (.108f, -.022f), (.108f, .022f), (.085f, .022f)],
            0,
            22
        );
        shoulder.Use(trim).Block(new(0, -.16f, .108f), new(.06f, .06f, .02f), .008f);
        return shoulder;
    }

    /// <summary>
    /// Yaw 0 points ahead along +Z and 90 along +X, in degrees.
    /// </summary>
    public static Vector3 Around(float yaw, float radius, float height)
    {
        var (sideways, ahead) = MathF.SinCos(yaw * MathF.PI / 180);
        return new(sideways * radius, height, ahead * radius);
    }
}
