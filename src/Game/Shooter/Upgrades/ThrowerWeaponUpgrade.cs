namespace Ashbrand.Game.Shooter;

/// <summary>One rung of a ladder.</summary>
public sealed class LevelExp
{
    public int level;
    public float targetExp;

    public float CurrentExp { get; set; }
}

/// <summary>A ladder of levels. Gates fill and drain it.</summary>
public sealed class ThrowerWeaponUpgrade
{
    public ThrowerWeaponPartType type;
    public List<LevelExp> levelExpList = [];

    public LevelExp? CurrentLevelExp { get; private set; }
    public int CurrentLevel { get; private set; }
    public int MaxLevel { get; private set; }

    /// <summary>Level, share of the way to the next one, whether it lasts, and the part.</summary>
    public event Action<int, float, bool, ThrowerWeaponPartType>? OnUpgrade;

    public void Upgrade(float newExp, bool wasLevelUp, bool isPermanent) =>
        OnUpgrade?.Invoke(CurrentLevel, 0, isPermanent, type);

    public void Downgrade(float newExp, bool wasLevelUp, bool isPermanent) { }
}
