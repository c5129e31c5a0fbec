namespace Ashbrand.Game.Shooter;

/// <summary>A row of columns across the road.</summary>
public sealed class LevelEndWallDefault : LevelEndWallBase
{
    /// <summary>So many walls on, the road has the colour in which this one breaks.</summary>
    const int WallsAhead = 3;

    public LevelEndBreakableColumn? bonusCubeBlueprint;

    /// <summary>Metres.</summary>
    public int roadWidth = 6;

    /// <summary>Columns side by side.</summary>
    public int width = 3;

    readonly List<LevelEndBreakableColumn> columns = [];

    public override void Initialize(
        LevelEndTypeBase levelEndManager,
        Vector3 position,
        int wallNumber,
        Colour color,
        int wallOrder
    )
    {
        base.Initialize(levelEndManager, position, wallNumber, color, wallOrder);
        var breakColour = levelEndManager.ColourOf(wallOrder + WallsAhead);
        float spacing = (float)roadWidth / width;
        for (int i = 0; i < width; i++)
        {
            if (bonusCubeBlueprint?.Copy(Entity) is not { } column)
                return;
            column.Initialize(new Vector3((i - (width - 1) / 2f) * spacing, 0, 0), this);
            column.SetColor(color, breakColour);
            column.OnPlayerHit.Add(FailedMigration);
            columns.Add(column);
        }
    }

    public void RemoveCubeOnList(LevelEndBreakableColumn column) => columns.Remove(column);
}
