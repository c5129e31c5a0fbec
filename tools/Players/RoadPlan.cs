namespace Ashbrand.Tools;

/// <summary>
/// The best way over the road that somebody sees: rows along it and cells across it, each worth what the
/// hand gets or loses there.
/// </summary>
public sealed class RoadPlan
{
    const int Cells = 23;
    const int Middle = Cells / 2;
    const float HalfWidth = 2.2f;
    const float CellWidth = HalfWidth / Middle;
    const float RowLength = .5f;

    /// <summary>So that nobody changes sides for nothing.</summary>
    const float WorthOfRest = .05f;

    /// <summary>What is far away counts less by this share.</summary>
    const float Doubt = .4f;

    readonly float start;
    readonly int rows;
    readonly float[] worth;
    readonly float[] way;

    /// <summary>From a place along the road, as far as one sees.</summary>
    public RoadPlan(float start, float sight)
    {
        this.start = start;
        rows = (int)(sight / RowLength);
        worth = new float[rows * Cells];
        way = new float[rows + 1];
    }

    /// <summary>
    /// Worth `value` to a hand within `reach` metres to either side, and less and less over `fade` metres more.
    /// </summary>
    public void Add(float x, float z, float reach, float fade, float value)
    {
        int row = (int)MathF.Round((z - start) / RowLength);
        if (row < 0 || row >= rows)
            return;
        for (int cell = 0; cell < Cells; cell++)
        {
            float aside = MathF.Abs(x - (cell - Middle) * CellWidth);
            worth[row * Cells + cell] += value * Math.Clamp((reach + fade - aside) / fade, 0, 1);
        }
    }

    /// <summary>From a place across the road, with so many metres to the side for each metre ahead.</summary>
    public void Choose(float x, float steepness)
    {
        int step = Math.Max(1, (int)(steepness * RowLength / CellWidth));
        var sums = new float[rows * Cells];
        var from = new int[rows * Cells];
        int first = Math.Clamp((int)MathF.Round(x / CellWidth) + Middle, 0, Cells - 1);
        for (int row = 0; row < rows; row++)
        for (int cell = 0; cell < Cells; cell++)
        {
            var (best, before) = (float.NegativeInfinity, cell);
            for (int near = cell - step; near <= cell + step; near++)
            {
                if (near is < 0 or >= Cells || row == 0 && near != first)
                    continue;
                float sum = row == 0 ? 0 : sums[(row - 1) * Cells + near];
                sum -= WorthOfRest * Math.Abs(near - cell);
                if (sum > best)
                    (best, before) = (sum, near);
            }
            int place = row * Cells + cell;
            sums[place] = best + worth[place] * (1 - Doubt * row / rows);
            from[place] = before;
        }
        Follow(sums, from, first);
        way[0] = x;
    }

    void Follow(float[] sums, int[] from, int first)
    {
        int last = (rows - 1) * Cells;
        int cell = Enumerable
            .Range(0, Cells)
            .MaxBy(cell => (sums[last + cell], -Math.Abs(cell - first)));
        for (int row = rows - 1; row >= 0; row--)
        {
            way[row + 1] = (cell - Middle) * CellWidth;
            cell = from[row * Cells + cell];
        }
    }

    /// <summary>Where the hand wants to be when it has come so far.</summary>
    public float At(float z)
    {
        float at = (z - start) / RowLength + 1;
        int row = Math.Clamp((int)at, 0, rows - 1);
        return Mix.Of(way[row], way[row + 1], Math.Clamp(at - row, 0, 1));
    }
}
