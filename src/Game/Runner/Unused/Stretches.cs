using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

public abstract partial class ChunkGroupBase
{
    /// <summary>For the level tools; the game doesn't read it.</summary>
    public List<ChunkGroupModifierEditorContainer> chunkTargetEditorList = [];
    public ChunkDataBase? ChunkData;

    public float ChunkZSize => chunkZSize;
    public Collider? BoxCollider => boxCollider;

    /// <summary>The data that the stretch was built with.</summary>
    public ChunkDataBase? Data { get; set; }

    /// <summary>With `endCollider` the trigger lies at the far end.</summary>
    public virtual void Build(ChunkDataBase data, bool endCollider, int profileLevel)
    {
        Data = data;
        if (endCollider && boxCollider != null)
            boxCollider.Centre.Z = chunkZSize;
        Build();
    }
}

public sealed partial class ChunkDataBase
{
    public IReadOnlyList<ChunkGroupBase> ChunkGroupList => chunkGroupList;
}

/// <summary>Square cells on the road, on which a pattern is laid out.</summary>
public sealed class DownAreaPattern : Component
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

    Vector3 Start => (startPoint ?? Entity).Position;

    /// <summary>The near left corner of a cell.</summary>
    public Vector3 GetWorldPosition(int x, int y) => Start + new Vector3(x, 0, y) * size;

    /// <summary>The middle of a cell.</summary>
    public Vector3 GetInstantiatePosition(int x, int y) =>
        Start + new Vector3(x + .5f, 0, y + .5f) * size;

    public void GetGridCellPosition(Vector3 world, out int x, out int y)
    {
        var way = (world - Start) / size;
        x = (int)MathF.Floor(way.X);
        y = (int)MathF.Floor(way.Z);
    }
}

public abstract partial class ChunkGroupArea
{
    public DownAreaPattern? downAreaPattern;

    public Entity? spawnRoot;

    public ChunkTarget? targetBlueprint;
}

public sealed partial class ChunkGroupPatternCut
{
    public ChunkTarget? obstacleBlueprint;
}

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
