using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Targets;

/// Something that can be cut.
public class SliceTargetBase : Component
{
    public float health = 10;
    public int strength = 1;
    public int rewardValue = 1;
    public string myID = "";
    public bool enableMaxHealth;
    public int maxHealthValue = 100;
    public bool enableMaxStr;
    public int maxStrValue = 50;
    public bool enableMaxMoney;
    public int maxMoneyValue = 100;
    public float additionalMultiplier;
    public bool ignoreStarMoney;
    public bool canAddMoney;
    public bool _ignoreHealthLimit;
    public bool canAddSliceTarget = true;
    public bool showHealth = true;
    public bool isImmuneHelper;
    public bool isBoss;
    public float percentValue = 5;

    /// Before its first frame.
    public void SetSpawnData(SliceTargetSpawnData data) { }
}
