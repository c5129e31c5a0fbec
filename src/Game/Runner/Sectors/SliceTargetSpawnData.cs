namespace Ashbrand.Game.Runner;

/// <summary>What a line of the level text says about a target. The order is that of the text.</summary>
public record struct SliceTargetSpawnData()
{
    /// <summary>The other fields count only for a target.</summary>
    public bool IsSliceTarget = false;
    public float Health = 10;
    public int Strength = 1;
    public int Reward = 1;
    public bool EnableMaxHealth = false;
    public int MaxHealthValue = 100;
    public bool EnableMaxStr = false;
    public int MaxStrValue = 50;
    public bool EnableMaxMoney = false;
    public int MaxMoneyValue = 100;
    public float AdditionalMultiplier = 0;
    public bool IgnoreStarMoney = false;
    public bool CanAddMoney = false;
    public bool IgnoreHealthLimit = false;
    public bool CanAddSliceTarget = true;
    public bool ShowHealth = true;
    public bool IsImmuneHelper = false;
    public bool IsBoss = false;
    public float PercentValue = 5;
    public string MyID = "";
}
