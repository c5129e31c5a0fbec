using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Battle;

/// <summary>
/// The sword that fights: assembled from the same parts as that of the run. It knows what the present
/// swing does and does it to whom it touches.
/// </summary>
public sealed class BattleSword : Component
{
    /// <summary>Ores above it make no better part.</summary>
    const int HighestPart = 36;
    const int FromSave = -1;

    public SfxData? swordHitSfx;

    /// <summary>Plays where the blade meets something.</summary>
    public Particles? contactParticle;
    public BattleSwordEffectHandler? attackEffectHandler;
    public SwordPartsContainerData? swordContainerData;

    // Where the models are mounted, for each weapon.
    public SerializedDictionary<SwordModeTypes, Entity> durabilityPartSpawnRoot = [];
    public SerializedDictionary<SwordModeTypes, Entity> powerRootPartSpawnRoot = [];
    public SerializedDictionary<SwordModeTypes, Entity> speedRootPartSpawnRoot = [];

    /// <summary>What width and length stretch.</summary>
    public SerializedDictionary<
        SwordModeTypes,
        SerializedDictionary<SwordPartsType, Entity>
    > scaleRoots = [];

    public SwordPartBase? powerPartBase;
    public SwordPartBase? speedPartBase;
    public SwordPartBase? healthPartBase;

    Particles? sparks;

    /// <summary>"PLAYER" or "BOSS".</summary>
    public string HolderName { get; set; } = "";

    // The present swing.
    public string ContactAnimKey { get; set; } = "";
    public int CurrentDamageAmount { get; set; }
    public bool Attacking { get; set; }
    public bool UsingSkill { get; set; }
    public bool CanInterceptAttack { get; set; }

    /// <summary>One swing hurts once. -1 counts every time.</summary>
    public int CurrentAttackID { get; set; } = -1;

    /// <summary>What the length of the blade is worth.</summary>
    public float LengthValue { get; private set; } = 1;

    /// <summary>Even when the foe took no harm.</summary>
    public Listeners OnHit { get; } = new();

    /// <summary>Tells the part that decides how much its owner can take.</summary>
    public Listeners<SwordPartDataBase> OnNewHealth { get; } = new();

    protected override void OnSwitchedOff() => OnHit.Clear();

    // ---- building ----

    public void Init(int power, int health, int speed, int length, int width, bool fromPlayer)
    {
        var durability = Part(SwordPartsType.Durability, health);
        powerPartBase = Mount(Part(SwordPartsType.Power, power), powerRootPartSpawnRoot);
        speedPartBase = Mount(Part(SwordPartsType.Speed, speed), speedRootPartSpawnRoot);
        healthPartBase = Mount(durability, durabilityPartSpawnRoot);
        if (durability != null)
            OnNewHealth.Raise(durability);
        LengthValue = Part(SwordPartsType.Length, length)?.PartValue ?? 1;
        Stretch(Part(SwordPartsType.Width, width)?.PartValue ?? 1, LengthValue);
        if (fromPlayer)
            ShowEarnedLooks();
        else
            ShowRolledLooks();
    }

    SwordPartDataBase? Part(SwordPartsType type, int level) =>
        swordContainerData?.GetPart(
            type,
            Math.Min(level, HighestPart),
            isEpic: false,
            ignoreSuper: true
        );

    static SwordPartBase? Mount(
        SwordPartDataBase? part,
        SerializedDictionary<SwordModeTypes, Entity> roots
    ) =>
        roots.TryGetValue(SwordModeHelper.CurrentSwordMode, out var root)
            ? part?.PartTemplate?.Copy(root)
            : null;

    void Stretch(float width, float length)
    {
        var mode = SwordModeHelper.CurrentSwordMode;
        if (durabilityPartSpawnRoot.TryGetValue(mode, out var guard))
            guard.LocalScale = new Vector3(width, MathF.Max(width * .5f, 1), guard.LocalScale.Z);
        if (!scaleRoots.TryGetValue(mode, out var roots))
            return;
        if (roots.TryGetValue(SwordPartsType.Width, out var wide))
            wide.LocalScale = new Vector3(
                width,
                Math.Clamp(width / 3 + 1, 1, 1.5f),
                wide.LocalScale.Z
            );
        if (roots.TryGetValue(SwordPartsType.Length, out var tall))
            tall.LocalScale = tall.LocalScale with { Z = length };
    }

    void ShowEarnedLooks()
    {
        CheckElemental(FromSave);
        powerPartBase?.CheckImplant(FromSave);
        powerPartBase?.EnableInGameFeatures();
        speedPartBase?.EnableInGameFeatures();
        healthPartBase?.EnableInGameFeatures();
    }

    void ShowRolledLooks()
    {
        CheckElemental(StaticBossStatTransfer.SwordElementIndex);
        CheckRandomImplant(powerPartBase);
        CheckRandomImplant(healthPartBase);
    }

    void CheckElemental(int index)
    {
        powerPartBase?.CheckElemental(index);
        speedPartBase?.CheckElemental(index);
        healthPartBase?.CheckElemental(index);
    }

    static void CheckRandomImplant(SwordPartBase? part)
    {
        int levels = part?.implantCatalog?.implantDataList.Count ?? 0;
        part?.CheckImplant(Dice.Int(0, levels - 1));
    }

    // ---- contacts ----

    protected override void OnSensorBegan(in Contact contact) => Touch(contact);

    protected override void OnHitBegan(in Contact contact) => Touch(contact);

    void Touch(in Contact contact)
    {
        if (!Attacking && !UsingSkill)
            return;
        if (!VelmorObjectHelper.TryToGetObj<BattleCharacter>(contact.Entity.Id, out var foe))
            return;
        if (foe.HolderName != HolderName && !foe.TakingDamage)
            Hit(contact, foe);
    }

    public void Hit(in Contact contact, BattleCharacter battleCharacter)
    {
        if (battleCharacter.IsDead)
            return;
        CreateContactParticle(contact);
        swordHitSfx?.PlaySfx();
        battleCharacter.TakeDamage(
            ContactAnimKey,
            CurrentDamageAmount,
            CanInterceptAttack,
            UsingSkill,
            CurrentAttackID
        );
        OnHit.Raise();
        attackEffectHandler?.ApplyEffectsOnHit(battleCharacter);
    }

    /// <summary>One cloud serves for all hits.</summary>
    public void CreateContactParticle(in Contact contact)
    {
        if (contactParticle == null)
            return;
        if (!sparks.IsAlive())
            sparks = contactParticle.Copy(null);
        sparks.Entity.Position = contact.Point;
        sparks.Entity.Rotation = Entity.RotationTowards(contact.Normal, Vector3.UnitY);
        sparks.Play();
    }

    // ---- elements ----

    public void AddSkillEffect(IBattleAttackEffect effect)
    {
        if (effect.BattleAttackEffectType == BattleAttackEffectType.Fire)
        {
            EnableOnFire();
            effect.OnEndEffect += DisableOnFire;
        }
        else if (effect.BattleAttackEffectType == BattleAttackEffectType.Ice)
        {
            EnableOnIce();
            effect.OnEndEffect += DisableOnIce;
        }
        attackEffectHandler?.AddEffect(effect);
    }

    public void EnableOnFire() => powerPartBase?.EnableOnFire();

    public void EnableOnIce() => powerPartBase?.EnableOnIce();

    public void DisableOnFire(IBattleAttackEffect effect)
    {
        effect.OnEndEffect -= DisableOnFire;
        powerPartBase?.DisableOnFire();
    }

    public void DisableOnIce(IBattleAttackEffect effect)
    {
        effect.OnEndEffect -= DisableOnIce;
        powerPartBase?.DisableOnIce();
    }
}
