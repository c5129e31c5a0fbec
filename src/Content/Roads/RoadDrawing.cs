using System.Text;

namespace Ashbrand.Content.Roads;

/// <summary>
/// A road seen from above while things are put on it: rows along the way, the nearest first, and lanes
/// across it.
/// </summary>
sealed class RoadDrawing(int rows)
{
    public const int Lanes = 7;
    public const int MiddleLane = Lanes / 2;
    const char Free = '.';

    readonly char[] cells = [.. Enumerable.Repeat(Free, rows * Lanes)];

    public int Rows => rows;

    public bool IsFree(int row, int lane) => cells[row * Lanes + lane] == Free;

    /// <summary>Whether nothing stands there or right beside it.</summary>
    public bool HasRoom(int row, int lane)
    {
        for (int r = Math.Max(row - 1, 0); r <= Math.Min(row + 1, rows - 1); r++)
        for (int l = Math.Max(lane - 1, 0); l <= Math.Min(lane + 1, Lanes - 1); l++)
            if (!IsFree(r, l))
                return false;
        return true;
    }

    public void Put(int row, int lane, char letter)
    {
        if (!IsFree(row, lane))
            throw new ArgumentException($"Something stands in row {row}, lane {lane} already.");
        cells[row * Lanes + lane] = letter;
    }

    /// <summary>As level text is drawn.</summary>
    public string Part(int firstRow, int count)
    {
        var text = new StringBuilder();
        for (int row = firstRow; row < firstRow + count; row++)
            text.Append(cells, row * Lanes, Lanes).Append('\n');
        return text.ToString();
    }

    public override string ToString() => Part(0, rows);
}
