namespace Ashbrand.Game.Targets;

/// A boss on the road.
public abstract class BossTarget : Component
{
    public string BossName { get; protected set; } = "";

    /// Counted from 0.
    public int BossLevel { get; protected set; }

    public abstract int GetCurrentHealth();

    public abstract int GetBossMaxHealth();
}
