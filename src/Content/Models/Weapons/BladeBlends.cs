namespace Ashbrand.Content.Models;

/// <summary>Other shapes of the same blade: every point keeps its number and only moves.</summary>
public static class BladeBlends
{
    static Vector3[][] Moved(Vector3[][] shape, Func<int, int, Vector3, Vector3> move)
    {
        var moved = new Vector3[shape.Length][];
        for (int ring = 0; ring < shape.Length; ring++)
        {
            moved[ring] = new Vector3[shape[ring].Length];
            for (int point = 0; point < shape[ring].Length; point++)
                moved[ring][point] = move(ring, point, shape[ring][point]);
        }

        return moved;
    }

    static Vector3 MiddleOf(Vector3[] ring) =>
        (ring[BladeModel.LeftEdge] + ring[BladeModel.RightEdge]) / 2;

    /// <summary>Notches in both edges, a bend, and a jagged end where the tip was.</summary>
    public static Vector3[][] Broken(Vector3[][] shape)
    {
        const int LastRing = 20;
        float length = shape[^1][0].Y - shape[0][0].Y;
        return Moved(
            shape,
            (ring, point, place) =>
            {
                int kept = Math.Min(ring, LastRing);
                var middle = MiddleOf(shape[kept]);
                var moved = ring > LastRing ? shape[kept][point] : place;
                moved = Vector3.Lerp(moved, middle with { Y = moved.Y }, Notch(kept, point));
                if (ring >= LastRing)
                {
                    float closing = (ring - LastRing) / (float)(shape.Length - 1 - LastRing);
                    moved.Y += length * .07f * MathF.Sin(moved.X * 17 + 1);
                    moved = Vector3.Lerp(moved, new(moved.X, moved.Y - length * .01f, 0), closing);
                }

                float along = (moved.Y - shape[0][0].Y) / length;
                return moved + new Vector3(-.16f * along * along * length, 0, 0);
            }
        );
    }

    /// <summary>How deep the edge is chipped at a ring; only the outer points move.</summary>
    static float Notch(int ring, int point)
    {
        int fromEdge = Math.Min(Math.Min(point, 20 - point), Math.Abs(point - BladeModel.LeftEdge));
        if (fromEdge > 1)
            return 0;
        int side = point is >= 6 and <= 14 ? 1 : 0;
        float chipped = (ring * 7 + side * 5) % 11 is 2 or 6 ? .42f : .06f;
        return fromEdge == 0 ? chipped : chipped * .7f;
    }

    /// <summary>First it goes soft: no edge is left, the sides run down in drops and the tip nods.</summary>
    public static Vector3[][] Soft(Vector3[][] shape)
    {
        float foot = shape[0][0].Y;
        float length = shape[^1][0].Y - foot;
        return Moved(
            shape,
            (ring, point, place) =>
            {
                var middle = MiddleOf(shape[ring]);
                float along = (middle.Y - foot) / length;
                var outwards = place - middle;
                float drop = .5f + .5f * MathF.Sin(along * 22 + (outwards.X > 0 ? 0 : 2));
                float swollen = 1.06f + .30f * drop * (1 - along);
                float nod = along * along;
                var soft = middle + new Vector3(outwards.X * swollen, 0, outwards.Z * 1.5f);
                soft.Y =
                    foot
                    + (middle.Y - foot) * (1 - .20f * along)
                    - .12f * drop * MathF.Abs(outwards.X);
                return soft + new Vector3(.34f * nod * length * along, -.10f * nod * length, 0);
            }
        );
    }

    /// <summary>The molten blade runs together into a puddle at its foot.</summary>
    public static Vector3[][] Puddle(Vector3[][] shape)
    {
        float foot = shape[0][0].Y;
        float length = shape[^1][0].Y - foot;
        return Moved(
            shape,
            (ring, point, place) =>
            {
                float along = ring / (shape.Length - 1f);
                float turn = MathF.Tau * point / shape[ring].Length;
                float half = .82f * MathF.Sqrt(MathF.Max(0, 1 - along * along));
                float wave = 1 + .1f * MathF.Sin(turn * 3 + along * 4);
                return new(
                    half * wave * MathF.Cos(turn),
                    foot + length * .17f * along,
                    -half * .35f * MathF.Sin(turn)
                );
            }
        );
    }

    /// <summary>What wear takes from a blade on top of the break: it gets thin and narrow.</summary>
    public static Vector3[][] Worn(Vector3[][] shape) =>
        Moved(
            shape,
            (ring, point, place) =>
            {
                var middle = MiddleOf(shape[ring]);
                return new(middle.X + (place.X - middle.X) * .92f, place.Y, place.Z * .7f);
            }
        );
}
