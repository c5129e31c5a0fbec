/*
 * Opens single steps and values of the battle classes to callers, mostly by passing on to their
 * own fields and methods. `CloseAllSkillButtons` runs from the fighter through his skill handler
 * down to `HideVisuals` of each living button.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Battle;

// What the classes of this room can do and nobody asks of them.

public abstract partial class BattleCharacter
{
    public void CloseAllSkillButtons() => skillHandler?.CloseAllSkillButtons();

    /// <summary>
    /// Capped at `MaxHealth`: 30 on top of 90 of 100 gives 100. Listeners are told even when
    /// nothing changed.
    /// </summary>
    public void IncreaseHealth(int increaseAmount)
    {
        CurrentHealth = Math.Min(MaxHealth, CurrentHealth + increaseAmount);
        OnNewHealth.Raise(CurrentHealth);
    }
}

public sealed partial class BattleAnimationIDHandler
{
    /// <summary>
    /// Raises the counter first, so after 4 it gives 5.
    /// </summary>
    public int GetNewAnimID() => ++animId;
}

public sealed partial class BattleCharacterAnimationHandler
{
    public int CreateIDForAttack() => ++attackId;

    public void PlayDefaultDamageAnimation() => mAnimator?.Play(DefaultDamageAnimKey, DamageFade);
}

public sealed partial class BattleCharacterDebuffHandler
{
    public bool Has(BattleAttackEffectType type) =>
        active.Exists(debuff => debuff.EffectType == type);
}

public sealed partial class BattleCharacterSkillHandler
{
    public IReadOnlyList<BattleSkillButton> SkillButtons => buttons;

    public void CloseAllSkillButtons()
    {
        foreach (var button in buttons)
            if (button.IsAlive())
                button.HideVisuals();
    }
}

public sealed partial class BattleManager
{
    public ProgressBarBase? BattleProgressBar => battleProgressBar;

    public void ReviveBoss() => Revive(boss, player);

    public void ReturnToMainGame() => CloseBattleArea();

    public BattleCharacter? Player => player;

    public BattleCharacter? Boss => boss;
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

public sealed partial class BattleSkillDataCatalog
{
    /// <summary>
    /// First exact match, case included; null when there is none.
    /// </summary>
    public BattleSkillDataSO? GetSkill(string skillName) =>
        battleSkillList.Find(skill => skill.skillName == skillName);
}

public sealed partial class BattleStats
{
    public int BattleAttackCount => battleAttacks.Count;

    /// <summary>
    /// Appends: two pieces handed over on top of three leave five.
    /// </summary>
    public void SetArmorPieces(ArmorPieceData[] armors) => armorPieces.AddRange(armors);

    /// <summary>Whether it is missing.</summary>
    public bool CheckCharacterName() => string.IsNullOrWhiteSpace(characterName);
}

public sealed partial class ProgressBarBase
{
    /// <summary>
    /// While true, `Fill` returns at once, until `Build` or a false here clears it. A fill under
    /// way stops after its next frame. Gives back the new value, not the old one.
    /// </summary>
    public bool SetFillStatus(bool status) => isFilled = status;

    public void DeActivateDot(int index) => Show(activeDotsList, index, false);
}
