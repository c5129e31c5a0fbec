/*
 * Collects the elemental effects of a sword, runs them on each hit and plays their particles.
 * `AddEffect` stores an effect, starts its particles and listens for its `OnEndEffect`.
 * `ApplyEffectsOnHit` lets all of them deal damage; those that have ended are queued in `ended`
 * and removed, with name and particles, after that loop.
 */
namespace Ashbrand.Game.Battle;

public sealed class SwordEffectParticleHolder
{
    public BattleAttackEffectType effectType;
    public Particles? effectParticle;
}

/// <summary>The elements that ride on a sword, at most one of a kind.</summary>
public sealed class BattleSwordEffectHandler : Component
{
    /// <summary>Of two for one element the last one counts.</summary>
    public List<SwordEffectParticleHolder> swordEffectHolders = [];

    readonly List<IBattleAttackEffect> effects = [];
    readonly List<IBattleAttackEffect> ended = [];

    /// <summary>Their names, in the order in which they were added.</summary>
    public List<string> ActiveSwordEffects { get; } = [];

    public void AddEffect(IBattleAttackEffect effect)
    {
        var type = effect.BattleAttackEffectType;
        ActiveSwordEffects.Add($"{type}");
        // A known type is replaced at its old index, so with two effects a new one of the first
        // type still acts first.
        int index = effects.FindIndex(known => known.BattleAttackEffectType == type);
        if (index < 0)
            effects.Add(effect);
        else
            effects[index] = effect;
        effect.OnEndEffect += AddEffectForRemove;
        OpenSwordAttackEffectParticle(type);
    }

    public void ApplyEffectsOnHit(BattleCharacter battleCharacter)
    {
        // If an effect ends in here, its removal waits in `ended`; taking it out at once would
        // shift the list and skip its neighbour.
        for (int i = 0; i < effects.Count; i++)
            effects[i].DoDamage(battleCharacter);
        foreach (var effect in ended)
            RemoveEffect(effect);
        ended.Clear();
    }

    /// <summary>It goes once all have acted.</summary>
    public void AddEffectForRemove(IBattleAttackEffect effect)
    {
        effect.OnEndEffect -= AddEffectForRemove;
        ended.Add(effect);
    }

    public void RemoveEffect(IBattleAttackEffect effect)
    {
        Log.Info($"Sword effect removed {effect.BattleAttackEffectType}");
        ActiveSwordEffects.Remove($"{effect.BattleAttackEffectType}");
        effects.Remove(effect);
        CloseSwordAttackEffectParticle(effect.BattleAttackEffectType);
    }

    public void OpenSwordAttackEffectParticle(BattleAttackEffectType type) =>
        ParticlesOf(type)?.Play();

    public void CloseSwordAttackEffectParticle(BattleAttackEffectType type) =>
        ParticlesOf(type)?.Stop();

    /// <summary>
    /// Null without a holder of that type or without particles, and then nothing plays or stops.
    /// </summary>
    Particles? ParticlesOf(BattleAttackEffectType type) =>
        swordEffectHolders.FindLast(holder => holder.effectType == type)?.effectParticle;
}
