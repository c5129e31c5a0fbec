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
            float shell = HeroBody.Torso(point) - .028f - relief(point);
            float seam = -half * point.Z - .005f;
            float hem = .015f - point.Y;
            float collar = point.Y - .41f;
            return MathF.Max(MathF.Max(shell, seam), MathF.Max(hem, collar));
        }
        var low = new Vector3(-.45f, -.04f, half > 0 ? -.04f : -.34f);
        var high = new Vector3(.45f, .48f, half > 0 ? .34f : .04f);
        return new Sculptor().Use(paint).Organic(Shell, colour, low, high, 44);
    }

    /// <summary>Hanging strips around the front or back of the waist.</summary>
    public static void Skirt(Sculptor armour, Paint strip, Paint stud, int half)
    {
        for (int index = -2; index <= 2; index++)
        {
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
            float fold = MathF.Cos(side * 11) * .05f * (.1f + down);
            float wrap = side * side * .12f;
            float back = -.255f - .28f * down * down - .04f * down + wrap + fold;
            return new(side * width, .40f - length * down, back);
        }
        int Colour(float across, float down) => down > .9f ? hem : cloth;
        return new Sculptor().Use(Paint.Satin(cloth)).Sheet(Surface, Colour, .03f, 34, 14);
    }

    /// <summary>A shell over the back of the hand, with plates and studs; the fingers stay bare.</summary>
    public static Sculptor Gauntlet(int side, Paint shell, Paint plate, Paint trim)
    {
        float Shell(Vector3 point) =>
            MathF.Max(HeroBody.FistShape(point, side) - .02f, .035f - side * point.X);
        const int Steps = (int)(19 / HeroBody.DetailWithFineHands + .5f);
        var low = new Vector3(-.18f, -.25f, -.18f);
        var high = new Vector3(.18f, .05f, .18f);
        var gauntlet = new Sculptor().Use(shell);
        gauntlet.Organic(Shell, _ => shell.Colour, low, high, Steps).Use(plate);
        for (int row = 0; row < 3; row++)
            gauntlet.Block(
                new(side * (.124f - .004f * row), -.045f - .05f * row, 0),
                new(.03f, .056f, .21f - .01f * row),
                .013f,
                new(0, 0, side * 14),
                steps: 1
            );
        gauntlet.Use(trim);
        for (int finger = 0; finger < 4; finger++)
            gauntlet.Ball(new(side * .118f, -.196f, -.085f + finger * .058f), .027f, 6);
        gauntlet.Turned(
            new(0, .01f, 0),
            [(.09f, -.03f), (.115f, -.03f), (.132f, .035f), (.11f, .035f), (.09f, -.03f)],
            0,
            16
        );
        return gauntlet;
    }

    /// <summary>Around the lower arm, with a studded band.</summary>
    public static Sculptor Bracer(Paint plate, Paint trim, Paint band)
    {
        const int Studs = 6;
        var bracer = new Sculptor().Use(plate);
        bracer.Turned(
            new(0, -.12f, 0),
            [(.08f, -.1f), (.118f, -.1f), (.135f, .1f), (.08f, .1f)],
            0,
            20
        );
        bracer.Use(trim);
        bracer.Hoop(new(0, -.215f, 0), .115f, .022f, detail: 20);
        bracer.Hoop(new(0, -.025f, 0), .13f, .022f, detail: 20);
        for (int stud = 0; stud < Studs; stud++)
            bracer.Ball(Around(stud * 360f / Studs, .134f, -.12f), .026f, 6);
        bracer.Use(band);
        bracer.Turned(
            new(0, -.12f, 0),
            [(.11f, -.04f), (.133f, -.04f), (.138f, .04f), (.11f, .04f)],
            0,
            20
        );
        return bracer;
    }

    public static Vector3 Around(float yaw, float radius, float height)
    {
        var (sideways, ahead) = MathF.SinCos(yaw * MathF.PI / 180);
        return new(sideways * radius, height, ahead * radius);
    }
}
