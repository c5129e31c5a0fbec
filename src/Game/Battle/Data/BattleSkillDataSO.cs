namespace Ashbrand.Game.Battle;

public enum BattleSkillType
{
    /// <summary>A great blow that stuns.</summary>
    Attack = 0,

    // These two only hold the fighter still.
    Defensive = 1,
    Utility = 2,

    /// <summary>Sets the sword on fire and the like; costs no time.</summary>
    Elemental = 3,
}

/// <summary>
/// A skill and how far it is from being ready. Each fight counts on copies of its own; the rewarded
/// skills are always ready and used as they are.
/// </summary>
public sealed class BattleSkillDataSO : DataAsset
{
    /// <summary>By which it is asked for.</summary>
    public string skillName = "";

    // Its button.
    public string skillLabel = "";
    public object? skillIcon;
    public object? skillActiveBg;
    public object? skillDisabledBg;

    public BattleSkillType skillType;
    public string skillAnimationKey = "";
    public string contactAnimationKey = "";

    /// <summary>Added to the fighter's power.</summary>
    public int damageAmount;

    /// <summary>Seconds, for one who isn't slowed down.</summary>
    public float totalSkillTime = 1;

    /// <summary>Points that it takes: one a second and one a hit. 0 is always ready.</summary>
    public int skillUnlockAmount;

    int missing;

    public Listeners<string> OnSkillUsed { get; } = new();
    public Listeners<string> OnSkillUnlocked { get; } = new();
    public Listeners<string> OnSkillLocked { get; } = new();

    /// <summary>Points still missing.</summary>
    public Listeners<int> OnNewUnlockAmount { get; } = new();

    public bool Unlocked { get; private set; }

    public int SkillUnlockAmount
    {
        get => skillUnlockAmount;
        set => skillUnlockAmount = missing = value;
    }

    protected override void OnLoaded()
    {
        missing = skillUnlockAmount;
        if (missing == 0)
            UnlockSkill();
    }

    protected override void OnUnloaded() => ForgetListeners();

    public void ForgetListeners()
    {
        OnSkillUsed.Clear();
        OnSkillUnlocked.Clear();
        OnSkillLocked.Clear();
        OnNewUnlockAmount.Clear();
    }

    public void IncreaseUnlockCount(int increaseAmount)
    {
        if (Unlocked)
            return;
        missing -= increaseAmount;
        OnNewUnlockAmount.Raise(missing);
        if (missing > 0)
            return;
        missing = 0;
        OnNewUnlockAmount.Raise(missing);
        UnlockSkill();
    }

    public void UseSkill()
    {
        OnSkillUsed.Raise(skillName);
        missing = skillUnlockAmount;
        OnNewUnlockAmount.Raise(missing);
        LockSkill();
    }

    public void UnlockSkill()
    {
        Unlocked = true;
        OnSkillUnlocked.Raise(skillName);
    }

    /// <summary>One that costs nothing stays ready.</summary>
    public void LockSkill()
    {
        if (skillUnlockAmount == 0 || !Unlocked)
            return;
        Unlocked = false;
        OnSkillLocked.Raise(skillName);
    }
}

/// <summary>Of two skills with one name the first counts.</summary>
public sealed partial class BattleSkillDataCatalog : DataAsset
{
    public List<BattleSkillDataSO> battleSkillList = [];
}
