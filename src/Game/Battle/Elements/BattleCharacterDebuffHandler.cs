/*
 * Turns the element of a hit into a debuff component on the victim, with particles and sound, and
 * takes it away when it ends. AddDebuffEffectStatus picks the debuff class, AddDebuff starts it
 * and listens to its OnEndDebuff, and RemoveDebuff undoes all of that when the event comes. The
 * active list is what keeps an element from being added twice.
 */
using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Battle;

/// <summary>What is seen and heard of an element on a body.</summary>
public sealed class BattleDebuffEffectHolder
{
    public BattleAttackEffectType effectType;
    public List<Particles> particles = [];
    public SfxData? effectSound;

    public void PlayEffectFX()
    {
        foreach (var cloud in particles)
            cloud.Play();
        effectSound?.PlaySfx();
    }

    public void StopEffectFX()
    {
        foreach (var cloud in particles)
            cloud.Stop();
    }
}

/// <summary>The elements that a fighter suffers from, at most one of a kind.</summary>
public sealed partial class BattleCharacterDebuffHandler : Component
{
    /// <summary>Of two for one element the last one counts.</summary>
    public List<BattleDebuffEffectHolder> debuffEffectHolders = [];

    readonly List<BaseAttackDebuff> active = [];
    BattleCharacter? victim;

    /// <summary>
    /// Looked up at the first use and then kept; the handler has to sit below a BattleCharacter.
    /// </summary>
    BattleCharacter Victim => victim ??= Above<BattleCharacter>(hidden: true)!;

    public void AddDebuffEffectStatus(IBattleAttackEffect effect)
    {
        // Normal has no case, so a plain hit leaves nothing behind.
        switch (effect.BattleAttackEffectType)
        {
            case BattleAttackEffectType.Fire:
                AddDebuff<FireAttackDebuff>(effect);
                break;
            case BattleAttackEffectType.Ice:
                AddDebuff<IceAttackDebuff>(effect);
                break;
            case BattleAttackEffectType.Lightning:
                AddDebuff<LightningAttackDebuff>(effect);
                break;
            case BattleAttackEffectType.Blood:
                AddDebuff<BloodAttackDebuff>(effect);
                break;
        }
    }

    /// <summary>One that is there already neither grows nor begins anew.</summary>
    public void AddDebuff<T>(IBattleAttackEffect effect)
        where T : BaseAttackDebuff, new()
    {
        // Compared by element and not by T, so the EffectType of a debuff class must match the
        // case that adds it.
        foreach (var known in active)
            if (known.EffectType == effect.BattleAttackEffectType)
                return;
        var debuff = Victim.Entity.Add<T>();
        active.Add(debuff);
        PlayDebuffParticle(effect.BattleAttackEffectType);
        debuff.Init(Victim, effect.DebuffValue, effect.UseCount, effect.IsInfinite);
        debuff.OnEndDebuff += RemoveDebuff;
    }

    public void RemoveDebuff(BaseAttackDebuff debuff)
    {
        debuff.OnEndDebuff -= RemoveDebuff;
        StopDebuffParticle(debuff.EffectType);
        active.Remove(debuff);
        debuff.Remove();
    }

    public void ClearDebuffs()
    {
        // Each end event brings RemoveDebuff, which shortens the list; that is why this is no
        // foreach. A debuff class whose FireOnEndDebuff didn't raise OnEndDebuff would keep the
        // loop running forever.
        while (active.Count > 0)
            active[^1].FireOnEndDebuff();
    }

    public void PlayDebuffParticle(BattleAttackEffectType type) => HolderOf(type)?.PlayEffectFX();

    public void StopDebuffParticle(BattleAttackEffectType type) => HolderOf(type)?.StopEffectFX();

    /// <summary>
    /// Null for an element without a holder; its debuff then works unseen and unheard.
    /// </summary>
    BattleDebuffEffectHolder? HolderOf(BattleAttackEffectType type) =>
        debuffEffectHolders.FindLast(holder => holder.effectType == type);
}
