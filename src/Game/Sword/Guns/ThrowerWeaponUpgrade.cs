namespace Ashbrand.Game.Sword;

/// <summary>One rung of a ladder.</summary>
public sealed class LevelExp
{
    public int level;

    /// <summary>Above 0.</summary>
    public float targetExp;

    public float CurrentExp { get; private set; }

    public float GetPercent() => CurrentExp / targetExp;

    public float GetRemainingExp() => targetExp - CurrentExp;

    public bool CheckLevelUp() => CurrentExp >= targetExp;

    public void Initialize() => CurrentExp = 0;

    public void Fill() => CurrentExp = targetExp;

    /// <summary>True when it is full; what it can't hold remains.</summary>
    public bool AddExp(float newExp, out float remaining)
    {
        remaining = Math.Max(newExp - GetRemainingExp(), 0);
        CurrentExp = Math.Min(CurrentExp + newExp, targetExp);
        return CheckLevelUp();
    }

    /// <summary>True when it held less than that; the rest remains.</summary>
    public bool DecreaseExp(float newExp, out float remaining)
    {
        bool isTooMuch = newExp > CurrentExp;
        remaining = Math.Max(newExp - CurrentExp, 0);
        CurrentExp = Math.Max(CurrentExp - newExp, 0);
        return isTooMuch;
    }
}

/// <summary>
/// A ladder of levels, one for each level of ore. Ores set where a run begins on it; gates fill its rungs
/// and drain them.
/// </summary>
public sealed partial class ThrowerWeaponUpgrade
{
    public ThrowerWeaponPartType type;

    /// <summary>From level 0 up, without gaps.</summary>
    public List<LevelExp> levelExpList = [];

    readonly Dictionary<int, LevelExp> rungs = [];

    /// <summary>
    /// Level, share of the way to the next one, whether it lasts, and the part. Only where a change ends
    /// is told, not what it passes.
    /// </summary>
    public event Action<int, float, bool, ThrowerWeaponPartType>? OnUpgrade;

    /// <summary>The rung that was worked on last.</summary>
    public LevelExp? CurrentLevelExp { get; private set; }

    /// <summary>One above the highest rung when that is full.</summary>
    public int CurrentLevel { get; private set; }
    public int MaxLevel { get; private set; }

    public float CurrentExp => CurrentLevelExp?.CurrentExp ?? 0;

    public int GetLevel() => CurrentLevelExp?.level ?? 0;

    public float GetPercent() => CurrentLevelExp?.GetPercent() ?? 0;

    public float GetRemainingExp() => CurrentLevelExp?.GetRemainingExp() ?? 0;

    public void Initialize()
    {
        rungs.Clear();
        foreach (var rung in levelExpList)
        {
            rung.Initialize();
            rungs.Add(rung.level, rung);
            MaxLevel = Math.Max(MaxLevel, rung.level);
        }
        CurrentLevel = 0;
        CurrentLevelExp = rungs[0];
    }

    /// <summary>Begins a run there. What lies beyond the ladder counts as its last level but one.</summary>
    public void UpgradePermanent(int upgradeLevel)
    {
        CurrentLevel = upgradeLevel;
        int level = rungs.ContainsKey(upgradeLevel) ? upgradeLevel : MaxLevel - 1;
        for (int below = 0; below < level; below++)
            rungs[below].Fill();
        CurrentLevelExp = rungs[level];
        FireEvent();
    }

    public void FireEvent() => Tell(GetPercent(), isPermanent: false);

    /// <summary>`wasLevelUp`: a rung was filled before with the same gain. A gain below 0 is a loss.</summary>
    public void Upgrade(float newExp, bool wasLevelUp, bool isPermanent)
    {
        if (newExp < 0)
        {
            Downgrade(-newExp, wasLevelUp, isPermanent);
            return;
        }
        while (rungs.TryGetValue(CurrentLevel, out var rung))
        {
            CurrentLevelExp = rung;
            if (!rung.AddExp(newExp, out newExp))
            {
                Tell(rung.GetPercent(), isPermanent);
                return;
            }
            CurrentLevel++;
            wasLevelUp = true;
        }
        if (wasLevelUp)
            Tell(0, isPermanent);
    }

    /// <summary>`wasLevelUp`: a rung was drained before with the same loss.</summary>
    public void Downgrade(float newExp, bool wasLevelUp, bool isPermanent)
    {
        // On the last rung and beyond it, the one below is drained.
        CurrentLevel = Math.Clamp(CurrentLevel, 0, Math.Max(MaxLevel - 1, 0));
        while (CurrentLevel > 0)
        {
            var rung = CurrentLevelExp = rungs[CurrentLevel];
            if (!rung.DecreaseExp(newExp, out newExp))
            {
                Tell(rung.GetPercent(), isPermanent);
                return;
            }
            CurrentLevel--;
            wasLevelUp = true;
        }
        DrainFirst(newExp, wasLevelUp, isPermanent);
    }

    /// <summary>Below it there is nothing, so only its being empty is told.</summary>
    void DrainFirst(float newExp, bool wasLevelUp, bool isPermanent)
    {
        var rung = CurrentLevelExp = rungs[0];
        bool hadExp = rung.CurrentExp > 0;
        rung.DecreaseExp(newExp, out _);
        if (hadExp ? rung.CurrentExp == 0 : wasLevelUp)
            Tell(0, isPermanent);
    }

    void Tell(float percent, bool isPermanent) =>
        OnUpgrade?.Invoke(GetLevel(), percent, isPermanent, type);

    /// <summary>Writes a ladder of that many levels; each takes so many times more than the one below.</summary>
    public void GenerateExpList(int targetLevelCount, float targetExp, float expMultiplier)
    {
        levelExpList = [];
        for (int level = 0; level < targetLevelCount; level++)
        {
            levelExpList.Add(new LevelExp { level = level, targetExp = targetExp });
            targetExp *= expMultiplier;
        }
    }
}
