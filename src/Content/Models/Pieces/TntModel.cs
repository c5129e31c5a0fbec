using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The plunger that lights a charge, the fuse and the charge at its end.</summary>
public static class TntModel
{
    public const float BoxHeight = .95f;
    const int Red = 0xF23A4E;
    const int DarkRed = 0xB81F3C;
    const int Gold = 0xFFC73A;
    const int Dark = 0x3B3160;

    public static MeshBuilder PlungerBox()
    {
        var box = new MeshBuilder();
        box.Paint(Red, gloss: .5f)
            .At(0, BoxHeight / 2)
            .Box(1.3f, BoxHeight, 1.05f, edge: .1f, steps: 3);
        box.Paint(DarkRed, gloss: .5f);
        box.At(0, .1f).Box(1.46f, .2f, 1.2f, edge: .08f, steps: 2);
        box.At(0, BoxHeight).Box(1.42f, .16f, 1.16f, edge: .07f, steps: 2);
        box.Paint(0xFFF1D8, gloss: .4f).At(0, .52f, .52f).Box(1.02f, .5f, .06f, edge: .025f);
        for (int side = -1; side <= 1; side += 2)
        {
            box.Paint(Gold, gloss: .8f, metal: .7f);
            box.At(side * .45f, BoxHeight + .12f, .2f).Cylinder(.09f, .07f, 0, .14f, sides: 16);
        }
        return box.At();
    }

    /// <summary>The T-shaped handle; its origin is where the rod enters the box.</summary>
    public static MeshBuilder Handle()
    {
        var handle = new MeshBuilder();
        handle.Paint(0xC9D6F0, gloss: .8f, metal: .6f).Cylinder(.07f, .07f, -.5f, .62f, .02f, 16);
        handle.Paint(Dark, gloss: .5f).At();
        handle.Capsule(new(-.52f, .66f, 0), new(.52f, .66f, 0), .12f, .12f, 16);
        return handle.At();
    }

    /// <summary>Of its seven sticks, one in the middle.</summary>
    public static IEnumerable<Vector3> StickPlaces =>
        Enumerable
            .Range(0, 7)
            .Select(i =>
            {
                float angle = i * MathF.Tau / 6 + MathF.PI / 6;
                float reach = i == 6 ? 0 : .5f;
                return new Vector3(
                    reach * MathF.Sin(angle),
                    i == 6 ? .9f : .72f,
                    reach * MathF.Cos(angle)
                );
            });

    /// <summary>Where the label of the charge is written.</summary>
    public static readonly Vector3 ChargeSign = new(0, .72f, .88f);

    /// <summary>What holds the sticks: foot, belt with a label, and the end of the cord.</summary>
    public static MeshBuilder ChargeBelt()
    {
        var charge = new MeshBuilder();
        charge.Paint(Dark, gloss: .5f).Cylinder(.98f, .9f, 0, .16f, .05f, 40);
        ProfilePoint[] belt = [new(.76f, .42f), new(.8f, .46f), new(.8f, .98f), new(.76f, 1.02f)];
        charge.Paint(Gold, gloss: .7f, metal: .3f).At().Lathe(belt, 40);
        charge.Paint(0xFFF1D8, gloss: .4f).At(0, .72f, .78f).Box(1.14f, .56f, .16f, edge: .06f);
        charge.Paint(0xFFF1D8, gloss: .3f).At();
        charge.Tube([new(0, 1.5f, 0), new(.02f, 1.75f, 0), new(.14f, 1.95f, .05f)], _ => .05f, 10);
        return charge.At();
    }

    /// <summary>Its middle is the origin.</summary>
    public static MeshBuilder Stick()
    {
        var stick = new MeshBuilder();
        stick.Paint(Red, gloss: .5f).Cylinder(.27f, .27f, -.64f, .64f, .08f, 24);
        stick.Paint(0xFFF1D8, gloss: .4f).Cylinder(.2f, .17f, .61f, .7f, .02f, 20);
        return stick.At();
    }

    /// <summary>A smooth way through the corners of a fuse.</summary>
    public static Vector3[] SmoothLine(IReadOnlyList<Vector3> corners, int steps)
    {
        var line = new List<Vector3>();
        for (int i = 0; i + 1 < corners.Count; i++)
        {
            var before = corners[Math.Max(0, i - 1)];
            var after = corners[Math.Min(corners.Count - 1, i + 2)];
            for (int step = 0; step < steps; step++)
                line.Add(Curved(before, corners[i], corners[i + 1], after, step / (float)steps));
        }
        line.Add(corners[^1]);
        return [.. line];
    }

    static Vector3 Curved(Vector3 before, Vector3 from, Vector3 to, Vector3 after, float share)
    {
        var bend = 2 * before - 5 * from + 4 * to - after;
        var swing = 3 * from - before - 3 * to + after;
        return from + .5f * share * (to - before + share * (bend + share * swing));
    }

    /// <summary>A piece of the thick cord, one metre along z; the cord has them in two colours.</summary>
    public static MeshBuilder CordPiece(bool isRed) =>
        new MeshBuilder()
            .Paint(isRed ? Red : 0xFFFFFF, gloss: .4f)
            .Capsule(new(0, 0, -.5f), new(0, 0, .5f), .1f, .1f, 10);

    /// <summary>The flame that runs along the fuse.</summary>
    public static MeshBuilder Flame()
    {
        var flame = new Sculptor();
        FlameShape.Add(flame, default, 1.1f, 0xFF7A1E, 0xFFE27A);
        FlameShape.Add(flame, new Vector3(-.2f, 0, -.05f), .62f, 0xFF5A2E, 0xFFB02E);
        FlameShape.Add(flame, new Vector3(.22f, 0, .02f), .7f, 0xFF5A2E, 0xFFB02E);
        return flame.Cast();
    }

    /// <summary>What a burnt fuse leaves on the road.</summary>
    public static MeshBuilder Scorch(IReadOnlyList<Vector3> line)
    {
        var scorch = new MeshBuilder().Paint(0x6E5AA6, gloss: .05f);
        return scorch.Tube([.. line], _ => .055f, 6);
    }
}
