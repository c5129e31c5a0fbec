using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// <summary>
/// The player's fighter. Each tap lets him slash for a moment; out of breath he strikes single blows. He
/// wears what was won.
/// </summary>
public sealed class BattlePlayerCharacter : BattleCharacter
{
    /// <summary>So long the row goes on after the finger is lifted.</summary>
    const float ReleaseSeconds = .25f;

    /// <summary>He has all of them.</summary>
    public BattleAttackDataCatalog? attackCatalog;
    public BattleSkillDataCatalog? skillCatalog;

    /// <summary>So long a tap during a blow is remembered, in seconds.</summary>
    public float newAttackInputTime = .3f;
    public SfxData? fireSwordSfx;
    public SfxData? iceSwordSfx;

    /// <summary>What he owns before he has won anything.</summary>
    public static List<ArmorPieceData> FirstArmors =>
        [
            new(ArmorSetType.Spartan, ArmorSlotType.Shield),
            new(ArmorSetType.Spartan, ArmorSlotType.Cape),
        ];

    /// <summary>Once saved, the record holds this very list.</summary>
    List<ArmorPieceData> currentArmors = [];
    BattleManager? battleManager;
    float newAttackTimer;

    /// <summary>The finger is up: the row ends soon.</summary>
    bool isReleased;
    float releasedSeconds;

    bool IsTapped => Pointer.WentDown && battleManager is not { IsInputOnUI: true };

    public override void Init()
    {
        if (IsInitialized)
            return;
        OnAddArmor.Add(CheckAndSaveArmor);
        battleManager = Singleton.Get<BattleManager>();
        HolderName = "PLAYER";
        battleSword?.HolderName = HolderName;
        CanPlayDamageAnimation = false;
        battleStats.battleAttacks = [.. attackCatalog?.battleAttackList ?? []];
        battleStats.battleSkills = [.. skillCatalog?.battleSkillList ?? []];
        GetArmorsFromSave();
        base.Init();
    }

    // ---- armour ----

    public void GetArmorsFromSave()
    {
        currentArmors.AddRange(Records.Battle.PlayerArmors ??= []);
        if (currentArmors.Count == 0)
            currentArmors = FirstArmors;
        battleStats.armorPieces = [.. currentArmors];
    }

    public void CheckAndSaveArmor(BattleArmorPiece armorPiece)
    {
        CheckAndAddArmorDataToArmorList(currentArmors, armorPiece.armorPieceData);
        SaveArmors();
    }

    /// <summary>One piece a slot: a new one takes the place of the old one.</summary>
    public static void CheckAndAddArmorDataToArmorList(
        List<ArmorPieceData> armorList,
        ArmorPieceData armorPieceData
    )
    {
        int index = armorList.FindIndex(piece => piece.slotType == armorPieceData.slotType);
        if (index >= 0 && armorList[index].setType == armorPieceData.setType)
            return;
        if (index >= 0)
            armorList.RemoveAt(index);
        armorList.Add(armorPieceData);
    }

    public void SaveArmors()
    {
        Records.Battle.PlayerArmors = currentArmors;
        Records.Battle.Save();
    }

    // ---- every frame ----

    public FightReview Review { get; } = new();

    protected override void Act(float seconds)
    {
        if (!IsInitialized || HasWon || IsDead || UsingSkill)
            return;
        ReadKeys();
        if (CanAttack)
            ReadTaps(seconds);
        if (CanPlayAttackSequence && Pointer.WentUp)
            isReleased = true;
        if (isReleased)
        {
            releasedSeconds += seconds;
            CanPlayAttackSequence &= releasedSeconds <= ReleaseSeconds;
        }
        base.Act(seconds);
        Review.Add(seconds, strikes: Attacking, isBreathless: IsExhausted);
        if (IsTapped && !CanPlayAttackSequence && CurrentStamina > 0)
            Attack();
    }

    void ReadKeys()
    {
        if (Keys.WentDown("F"))
            skillHandler?.UseSkill("FireSword");
        if (Keys.WentDown("I"))
            skillHandler?.UseSkill("IceSword");
    }

    void ReadTaps(float seconds)
    {
        AttackSequenceTimer += seconds;
        if (IsTapped && CurrentStamina > 0)
        {
            isReleased = false;
            releasedSeconds = AttackSequenceTimer = 0;
        }
        CanPlayAttackSequence =
            AttackSequenceTimer <= AttackSequenceTimeLimit && CurrentStamina > 0 && !IsExhausted;
    }

    public override void Attack()
    {
        if (Attacking)
            IsNewAttackRequested = true;
        if (IsNewAttackRequested)
        {
            newAttackTimer += Clock.Delta;
            if (newAttackTimer >= newAttackInputTime)
            {
                newAttackTimer = 0;
                IsNewAttackRequested = false;
            }
        }
        base.Attack();
    }

    protected override void SetElementalSkillValues(BattleSkillDataSO skill)
    {
        base.SetElementalSkillValues(skill);
        if (skill.skillName == "FireSword")
            fireSwordSfx?.PlaySfx();
        else if (skill.skillName == "IceSword")
            iceSwordSfx?.PlaySfx();
    }
}
