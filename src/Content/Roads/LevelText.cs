using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Roads;

/// <summary>
/// Turns a drawing of the road into level text. The first line is passed first, each letter stands for
/// the template of its path, everything else is empty road:
///
/// c . . c . . c
/// . . . B . . .
/// </summary>
public sealed class LevelText(IReadOnlyDictionary<char, string> templates)
{
    const float LaneWidth = .8f;

    /// <summary>What all targets of a sector have otherwise than their templates.</summary>
    public Func<SliceTargetSpawnData, SliceTargetSpawnData>? Change { get; init; }

    /// <summary>Lines of the drawing, without the blanks between the lanes.</summary>
    public static string[] RowsOf(string drawing) =>
        [
            .. drawing
                .Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
                .Select(row => row.Replace(" ", "")),
        ];

    /// <summary>The middle lane runs along the middle of the road.</summary>
    public List<string> Write(string drawing, float rowLength)
    {
        var lines = new List<string>();
        var rows = RowsOf(drawing);
        for (int row = 0; row < rows.Length; row++)
        for (int lane = 0; lane < rows[row].Length; lane++)
            if (templates.TryGetValue(rows[row][lane], out var path))
            {
                float x = (lane - (rows[row].Length - 1) / 2f) * LaneWidth;
                lines.Add(Line(path, new Vector3(x, 0, (row + .5f) * rowLength)));
            }
        return lines;
    }

    string Line(string path, Vector3 position)
    {
        var template =
            Catalog.Load<Entity>(path) ?? throw new ArgumentException($"There is no {path}.");
        var values = SectorObjectData.SpawnDataOf(template);
        if (values.IsSliceTarget && Change != null)
            values = Change(values);
        var place = new TransformData(position, template.LocalAngles, template.LocalScale);
        return new SectorObjectData(path, place, values).EncodedValue;
    }
}
