/*
 * Heals a fighter, hands out ids for animations and attacks, and hides his skill buttons; that
 * call goes from character to skill handler to each button.
 */
namespace Ashbrand.Game.Battle;

public abstract partial class BattleCharacter
{
    public void CloseAllSkillButtons() => skillHandler?.CloseAllSkillButtons();

    public void IncreaseHealth(int increaseAmount)
    {
        // A sum above `MaxHealth` is cut to it before listeners get the value.
        CurrentHealth = Math.Min(MaxHealth, CurrentHealth + increaseAmount);
        OnNewHealth.Raise(CurrentHealth);
    }
}

public sealed partial class BattleAnimationIDHandler
{
    public int GetNewAnimID() => ++animId;
}

public sealed partial class BattleCharacterAnimationHandler
{
    const float DamageFade = .1f;

    /// <summary>
    /// Counts up before use, so the first id from a fresh counter is 1.
    /// </summary>
    int attackId;

    public int CreateIDForAttack() => ++attackId;

    public void PlayDefaultDamageAnimation() => mAnimator?.Play(DefaultDamageAnimKey, DamageFade);
}

public sealed partial class BattleCharacterSkillHandler
{
    public void CloseAllSkillButtons()
    {
        // Buttons no longer alive stay in the list and are skipped.
        foreach (var button in buttons)
            if (button.IsAlive())
                button.HideVisuals();
    }
}

public sealed partial class BattleSkillButton
{
    public void HideVisuals()
    {
        background?.Entity.Shown = false;
        disabledBg?.Entity.Shown = false;
        icon?.Entity.Shown = false;
        unlockFiller?.Entity.Shown = false;
        mButton?.Usable = false;
        Entity.Shown = false;
    }
}
