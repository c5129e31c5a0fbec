namespace Ashbrand.Game.Battle;

/// <summary>A single blow.</summary>
public sealed class BattleAttackDataSO : DataAsset
{
    public string attackName = "";

    /// <summary>Added to the fighter's power.</summary>
    public int damageAmount;

    /// <summary>How it looks, and how the one looks whom it interrupts.</summary>
    public string attackAnimKey = "";
    public string contactAnimKey = "";

    /// <summary>Seconds, for one who isn't slowed down.</summary>
    public float totalAttackTime = 1;
    public int staminaCost;
}

public sealed class BattleAttackDataCatalog : DataAsset
{
    public List<BattleAttackDataSO> battleAttackList = [];
}
