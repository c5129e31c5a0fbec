/*
 * Carries the catapult's bomb from the throw to the end of its blast. Init stores the settings and
 * has to come before Throw and Detonate, which read them. Throw starts a height tween and sets
 * isThrown, after which OnFrame adds spin and forward motion. Detonate creates the blast, and that
 * one field then ends the frame motion, blocks a second blast and switches CurrentDamage to the
 * blast's own value.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>Flies down the road and goes off at the first target that it touches.</summary>
public sealed class SliceTargetCatapultBomb : Component
{
    /// <summary>Degrees a second.</summary>
    const float Spin = -840;

    public Renderer? meshRenderer;
    public Body? rb;

    /// <summary>What sets it off, and then the blast.</summary>
    public Collider? col;
    public SfxData? killSfx;
    public Particles? smokeParticle;
    public Particles? fuseFlareParticle;
    public Particles? impactParticle;

    float airTime;
    float forwardSpeed;
    float targetHeight;
    float blastRadius;
    float damage;
    float expandDuration;
    float destroyAfterSeconds;
    bool isThrown;
    GrowingBlast? blast;
    Tween? flight;
    Sequence? detonation;

    /// <summary>Whole until it goes off.</summary>
    public float CurrentDamage => blast?.Damage ?? damage;

    public void Init(
        float airTime,
        float forwardSpeed,
        float targetHeight,
        float blastRadius,
        float damage,
        float expandDuration,
        float destroyAfterSeconds
    )
    {
        (this.airTime, this.forwardSpeed, this.targetHeight) = (
            airTime,
            forwardSpeed,
            targetHeight
        );
        (this.blastRadius, this.damage) = (blastRadius, damage);
        (this.expandDuration, this.destroyAfterSeconds) = (expandDuration, destroyAfterSeconds);
        GrowingBlast.Fit(impactParticle, blastRadius);
    }

    protected override void OnSwitchedOff()
    {
        flight.Stop();
        detonation.Stop();
    }

    /// <summary>It stays on the road when the catapult goes.</summary>
    public void Throw()
    {
        isThrown = true;
        Entity.SetParent(Singleton.Get<SectorManager>()?.CurrentSector?.Entity);
        fuseFlareParticle?.Play();
        flight.Stop();
        // Drives the height alone; OnFrame moves the bomb along Z meanwhile.
        flight = Tween.MoveY(Entity, targetHeight, airTime).With(Ease.InCubic);
        // Counts from the throw, not from the blast, so a value shorter than the flight removes
        // the bomb before it goes off.
        Entity.RemoveAfter(destroyAfterSeconds);
    }

    protected override void OnFrame()
    {
        if (!isThrown || blast != null)
            return;
        // Scaled by frame time: at 0.02 seconds a frame it turns -16.8 degrees, and a forwardSpeed
        // of 10 moves it 0.2.
        Entity.Turn(Vector3.UnitX, Spin * Clock.Delta);
        Entity.Move(Vector3.UnitZ * (forwardSpeed * Clock.Delta));
    }

    /// <summary>Once.</summary>
    public void Detonate()
    {
        // Without a collider there is nothing to grow, so the bomb just flies on.
        if (blast != null || col == null)
            return;
        blast = new GrowingBlast(col, damage, blastRadius, expandDuration);
        meshRenderer?.On = false;
        if (fuseFlareParticle is { IsPlaying: true })
            fuseFlareParticle.Stop();
        detonation = Sequence.New().Then(IncreaseRadius(blast.StartRadius)).WhenDone(Rest);
        smokeParticle?.Play();
        impactParticle?.Play();
        killSfx?.PlaySfx();
    }

    void Rest()
    {
        rb?.Touches = false;
        // Not null here, as Detonate returns before scheduling Rest when there is no collider.
        col!.On = false;
    }

    public Tween IncreaseRadius(float startRadius) => blast!.Grow(startRadius);
}
