using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>What fills a cell of a pattern.</summary>
public enum PatternFillType
{
    Empty = 0,
    Candy = 1,
    Wood = 2,
    Metal = 3,
    Stone = 4,
    Glass = 5,
}

public record struct IntTuple(int x, int y);

public sealed class PatternPoint
{
    public int x;
    public int y;
    public bool chosen;
    public PatternFillType patternFillType;

    public PatternPoint() { }

    public PatternPoint(int x, int y)
    {
        this.x = x;
        this.y = y;
    }
}

/// <summary>Square cells on the road, on which a pattern is laid out.</summary>
public sealed partial class DownAreaPattern : Component
{
    /// <summary>The corner of the first cell.</summary>
    public Entity? startPoint;

    /// <summary>Side of a cell, in metres.</summary>
    public float size = 1;

    // Size of the pattern, in cells.
    public int width = 1;
    public int height = 1;
    public bool showBoxes;
    public SerializedDictionary<IntTuple, PatternPoint> patternPointDict = [];
    public List<PatternPoint> patternPointList = [];
}
