/*
 * Turns the touch of a cutter into lost health, hit events and, at no health, the end of the
 * target. TakeHit picks the handler by the cutter's kind; the sword goes through TakeCut, the
 * others mostly through the shared TakeHit with a damage number. Both meet in EndHit, which tells
 * the hit and calls Kill when CurrentHealth is down to 0. OnTouched follows, so subclasses can
 * show the damage.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Targets;

public abstract partial class SliceTargetBase
{
    protected override void OnSensorBegan(in Contact contact)
    {
        if (contact.IsCutter(out var cutter))
            TakeHit(cutter);
    }

    /// <summary>When content sets several kinds, the first one counts.</summary>
    void TakeHit(Slicer cutter)
    {
        if (cutter.isHelper)
            OnHelperHit(cutter.swordBullet!);
        else if (cutter.isBouncyThrowKnife)
        {
            // An immune target ignores the knife altogether: no event goes out and OnTouched isn't
            // called either.
            if (!IsImmuneToThrowKnife)
                OnBouncyKnifeHit(cutter.bouncyThrowKnife!);
        }
        else if (cutter.isCatapultBomb)
            OnCatapultBombHit(cutter.catapultBomb!);
        else if (cutter.isEpicSlicer)
            OnEpicSlicerHit(cutter.epicSlicerBase!);
        else if (cutter.isCrossbowCartProjectile)
            OnCrossbowCartProjectileHit(cutter.crossbowCartProjectile!);
        else if (cutter.isTNT)
            OnTntBombHit(cutter.tntBomb!);
        else
            OnSwordHit(cutter.GetSword(), false);
    }

    /// <summary>The last step of every touch by a cutter, also of those that did no harm.</summary>
    protected virtual void OnTouched() { }

    // ---- the sword ----

    public void OnSwordHit(SwordBase? sword, bool takeNoDamage)
    {
        if (useImpactEffect)
        {
            // With useImpactEffect this hit is told here and again in EndHit, and here even when
            // the target is already killed or there is no sword.
            TellHit(sword, playAudio: true);
            ReactiveMessageHelper.Publish(new OnSliceTargetObstacleHitREvent());
        }
        if (!IsKilled && sword.IsAlive())
            TakeCut(sword, takeNoDamage);
        // Kill may already have removed the entity by now, so an override has to cope with parts
        // that are gone.
        OnTouched();
    }

    void TakeCut(SwordBase sword, bool takeNoDamage)
    {
        // Worked out before any health is lost: 8 health against a power of 10 is a one-shot, and
        // with ignoreStunOnOneShot a solid target then doesn't stun.
        bool isOneShot = CurrentHealth <= sword.Power;
        if (isSolid && !(ignoreStunOnOneShot && isOneShot))
            Singleton.Get<Player>()?.StunPlayer(stunPower, stunDuration);
        // A boss loses its share even when takeNoDamage is set or it is solid.
        if (isBoss)
            TakeDamagePercent();
        else if (!takeNoDamage && (takeDamageWhileSolid || !isSolid))
            Lose(sword.Power);
        // Reached also when nothing was lost, so a solid target still tells its hit and wears the
        // sword.
        EndHit(sword, playAudio: true);
    }

    /// <summary>A boss loses the same with every hit, and a little more for a better blade.</summary>
    public void TakeDamagePercent()
    {
        var parts = Singleton.Get<Player>()?.MeltedSword?.SwordPartsDict;
        int bladeLevel =
            parts != null && parts.TryGetValue(SwordPartsType.Power, out var blade)
                ? blade.partLevel
                : 0;
        // With 200 health built, a percentValue of 5 and a blade of level 3, a hit takes 200 / 100
        // * 5 + 3 = 13. It counts from builtHealth, so hits don't shrink as health falls.
        Lose(builtHealth / 100 * percentValue + bladeLevel);
    }

    // ---- the other cutters; they cost the sword nothing ----

    public void OnHelperHit(SwordBullet bullet)
    {
        if (!isImmuneHelper)
        {
            LoseToOthers(bullet.damage);
            bullet.Trigger(true);
            EndHit(null, playAudio: false);
        }
        OnTouched();
    }

    public void OnBouncyKnifeHit(BouncyThrowKnife knife) => TakeHit(knife.Damage, playAudio: false);

    public void OnEpicSlicerHit(EpicSlicerBase weapon) => TakeHit(weapon.Damage, playAudio: true);

    public void OnCatapultBombHit(SliceTargetCatapultBomb bomb)
    {
        bomb.Detonate();
        TakeHit(bomb.CurrentDamage, playAudio: false);
    }

    public virtual void OnTntBombHit(TNTBomb bomb) => TakeHit(bomb.CurrentDamage, playAudio: false);

    public void OnCrossbowCartProjectileHit(CrossbowCartProjectile bolt)
    {
        // A bolt that isn't launched yet takes no health and tells no hit.
        if (bolt.IsLaunched)
        {
            bolt.Hit();
            TakeHit(bolt.Damage, playAudio: true);
            return;
        }
        bolt.DormantHit();
        OnTouched();
    }

    void TakeHit(float cutterDamage, bool playAudio)
    {
        LoseToOthers(cutterDamage);
        // Without a sword in the event, listeners have none to charge for the hit.
        EndHit(null, playAudio);
        OnTouched();
    }

    void LoseToOthers(float amount)
    {
        if (takeDamageWhileSolid)
            Lose(amount);
    }

    // ---- what all hits share ----

    void Lose(float amount) => CurrentHealth = MathF.Max(0, CurrentHealth - amount);

    void TellHit(SwordBase? sword, bool playAudio)
    {
        var hit = new OnSliceTargetHitREvent(this, sword, playAudio);
        ReactiveMessageHelper.Publish(hit);
        // Published again as SwordHitREvent, for those who listen by that type.
        ReactiveMessageHelper.Publish<SwordHitREvent>(hit);
    }

    void EndHit(SwordBase? sword, bool playAudio)
    {
        // Comes before Kill, so listeners hear of the last hit while the target still stands, with
        // its health already lowered.
        TellHit(sword, playAudio);
        onSwordHitEvent.Raise();
        if (CurrentHealth <= 0)
            Kill();
    }
}
