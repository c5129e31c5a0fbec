using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// A place that answers cutters: it stuns the player, passes the hit on to its target, or is the weapon
/// of a boss and wears the sword. It can close after some contacts. Bullets end in it.
/// </summary>
public sealed class Stunner : SliceTargetComponentBase
{
    const float StrengthWithoutBoss = 10;

    public bool byBoss;

    /// <summary>The boss whose strength is what the weapon costs.</summary>
    public BossTarget? bossTarget;
    public float stunValue = -50;
    public float stunDuration = .2f;
    public Animator? animator;
    public bool closeOnHit;

    /// <summary>A hit counts for its target, or for the boss, and stuns nobody.</summary>
    public bool imitateSliceTarget;
    public string closeAnimKey = "Close";

    /// <summary>Contacts until it closes.</summary>
    public int health = 1;
    public Listeners onClosedEvent = new();

    /// <summary>Hits that are passed on take nothing off the target's health.</summary>
    public bool takeNoDamage;
    public bool bossWeapon;

    bool isClosed;

    /// <summary>
    /// The cutter is asked for on the collider's own entity: also one that is not registered counts.
    /// </summary>
    protected override void OnSensorBegan(in Contact contact)
    {
        if (isClosed || contact.Entity.Get<Slicer>() is not { } cutter)
            return;
        if (cutter.isHelper)
        {
            cutter.swordBullet?.Trigger(false);
            return;
        }
        if (Singleton.Get<Player>() is { } player)
            Answer(player);
        TakeDamage();
    }

    void Answer(Player player)
    {
        if (!imitateSliceTarget)
            player.StunPlayer(stunValue, stunDuration);
        else if (!byBoss)
            sliceTarget?.OnSwordHit(player.MeltedSword, takeNoDamage);
        else if (bossWeapon)
            Strike(player);
    }

    void Strike(Player player)
    {
        PlayFx.HardHit(false);
        if (player.MeltedSword is not { } sword || !sword.IsAlive())
            return;
        var boss = bossTarget?.SliceTarget;
        sword.DecreaseDurability(boss.IsAlive() ? boss.strength : StrengthWithoutBoss);
        if (boss.IsAlive())
            sword.PlayHitParticle(boss.Entity.Position, boss.Entity.Parent);
    }

    public void TakeDamage()
    {
        if (!closeOnHit || --health > 0)
            return;
        animator?.Trigger(closeAnimKey);
        isClosed = true;
        onClosedEvent.Raise();
    }
}
