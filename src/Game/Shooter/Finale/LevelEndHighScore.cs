namespace Ashbrand.Game.Shooter;

/// <summary>
/// The sign at the player's best distance. Who passes it pushes it along, up to the last wall.
/// </summary>
public sealed class LevelEndHighScore : Component
{
    /// <summary>Metres that it stays ahead.</summary>
    public float offset = 3;

    Vector3 start;
    bool isOpen;

    public float MaxDistance { get; set; } = 9999;

    public void Initialize(Vector3 startDistance)
    {
        start = startDistance;
        isOpen = true;
        Entity.Shown = true;
    }

    public void SetDistance(Vector3 position) => Entity.Position = position;

    protected override void OnFrame()
    {
        if (!isOpen || PlayerManager.Instance is not { } player)
            return;
        float distance = player.CurrentDistance;
        if (distance > Entity.Position.Z && distance <= start.Z + MaxDistance)
            Entity.Position = start with { Z = distance + offset };
    }
}
