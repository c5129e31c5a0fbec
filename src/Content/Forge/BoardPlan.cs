namespace Ashbrand.Content.Forge;

/// <summary>
/// Where everything of the melt board lies: ores in front, behind them the bench with the slots, and
/// the bowl at the back.
/// </summary>
public static class BoardPlan
{
    public const float TableWidth = 5.3f;
    public const float TableDepth = 4.75f;
    public const float FloorHeight = -.5f;
    public const float HallScale = .74f;

    /// <summary>
    /// What ores keep free of the table's rims, so that their numbers stay in sight; in front the
    /// choice of weapons covers the rim.
    /// </summary>
    public const float SideRoom = .14f;
    public const float FrontRoom = .64f;

    /// <summary>How high a finger carries an ore: above a second layer of them.</summary>
    public const float CarryHeight = 2.1f;

    const float SlotStep = 1.12f;

    /// <summary>Radians that the board is looked down on.</summary>
    const float Pitch = .98f;

    public static readonly Vector3 Table = new(0, 0, -1.78f);
    public static readonly Vector3 Bench = new(0, .42f, 1.72f);
    public static readonly Vector3 Bowl = new(0, -.1f, 3.5f);
    public static readonly Vector3 SuperSlot = new(2.4f, .1f, 3.95f);

    /// <summary>The direction from any thing on the board to the eye.</summary>
    public static readonly Vector3 TowardsEye = new(0, MathF.Sin(Pitch), -MathF.Cos(Pitch));

    /// <summary>Turns the front of a flat thing to the eye.</summary>
    public static readonly Vector3 FacingEye = new(Pitch * 180 / MathF.PI, 0, 0);

    public static Vector3 SlotPlace(int slot) => Bench + new Vector3((slot - 2) * SlotStep, 0, .2f);

    /// <summary>The melt is planned around the bowl, with the hearth's floor at 0.</summary>
    public static Vector3 InHall(float x, float y, float z) =>
        new Vector3(x, y, z) * HallScale + new Vector3(Bowl.X, FloorHeight, Bowl.Z);

    /// <summary>The nearest place on the table where an ore has room.</summary>
    public static Vector3 Nearest(Vector3 place)
    {
        const float Radius = .5f;
        float side = TableWidth / 2 - SideRoom - Radius;
        float back = TableDepth / 2 - Radius;
        var away = Vector3.Clamp(
            place - Table,
            new Vector3(-side, 0, FrontRoom - back),
            new Vector3(side, 0, back)
        );
        return Table + away with { Y = 0 };
    }

    /// <summary>Whether an ore there lies on the table, or above it.</summary>
    public static bool Holds(Vector3 place) =>
        MathF.Abs(place.X - Table.X) < TableWidth / 2
        && MathF.Abs(place.Z - Table.Z) < TableDepth / 2
        && place.Y > -1;
}
