namespace Ashbrand.Game.Battle;

/// <summary>Fills up until its skill is ready.</summary>
public sealed partial class BattleSkillButton : Component
{
    public Button? mButton;

    /// <summary>Behind the icon while it can be used, and while it can't.</summary>
    public Picture? background;
    public Picture? disabledBg;
    public Picture? icon;
    public Label? label;
    public Picture? unlockFiller;

    public BattleSkillDataSO? RelevantSkill { get; private set; }

    public Listeners<string> OnClick { get; } = new();

    protected override void OnSwitchedOff() => mButton?.Clicked.Clear();

    public void Init(BattleSkillDataSO skillData)
    {
        RelevantSkill = skillData;
        mButton?.Clicked.Add(FireOnButtonClick);
        label?.Text = skillData.skillLabel;
        unlockFiller?.Fill = 0;
        icon?.Image = skillData.skillIcon ?? icon.Image;
        background?.Image = skillData.skillActiveBg ?? background.Image;
        disabledBg?.Image = skillData.skillDisabledBg ?? disabledBg.Image;
        skillData.OnNewUnlockAmount.Add(SetFillRate);
        skillData.OnSkillLocked.Add(LockButton);
        skillData.OnSkillUnlocked.Add(UnlockButton);
        if (skillData.skillUnlockAmount != 0)
            LockButton(skillData.skillName);
        else
            UnlockButton(skillData.skillName);
    }

    public void FireOnButtonClick() => OnClick.Raise(RelevantSkill?.skillName ?? "");

    public void LockButton(string skillName) => SetUsable(false);

    public void UnlockButton(string skillName) => SetUsable(true);

    void SetUsable(bool isUsable)
    {
        background?.Entity.Shown = isUsable;
        disabledBg?.Entity.Shown = !isUsable;
        mButton?.Usable = isUsable;
    }

    /// <summary>One that takes no points is full.</summary>
    public void SetFillRate(int currentUnlockAmount)
    {
        float all = RelevantSkill?.skillUnlockAmount ?? 0;
        unlockFiller?.Fill = all > 0 ? (all - currentUnlockAmount) / all : 1;
    }
}
