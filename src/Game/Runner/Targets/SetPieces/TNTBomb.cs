using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Targets;

/// <summary>
/// The bomb at the end of a fuse. Its blast hurts every target that it reaches; a blow before the fuse
/// burns only breaks it.
/// </summary>
public sealed class TNTBomb : Component
{
    const float SecondsAfterBlast = 1;

    public SfxData? explodeSfx;

    /// <summary>The flash, made for a middling blast.</summary>
    public Particles? impactParticle;
    public Particles? smokeParticle;
    public Entity? tntParent;
    public Body? rb;

    /// <summary>The blast.</summary>
    public Collider? sphereCollider;

    /// <summary>What a blade can break.</summary>
    public Collider? boxCollider;

    // What throws the pieces.
    public Entity? center;
    public float force = 10;
    public float range = 1;
    public float upMod = 1;

    /// <summary>Gone with the blast.</summary>
    public List<Entity> closeObjectList = [];
    public List<Body> throwPieceList = [];

    float damage;
    float blastRadius;
    float blastSeconds;
    GrowingBlast? blast;
    Tween? growing;

    public float CurrentDamage => blast?.Damage ?? 0;

    /// <summary>The fuse burns. Only then does its blast count for ordinary targets.</summary>
    public bool IsArmed { get; private set; }

    protected override void OnFirstFrame()
    {
        rb?.Touches = true;
        sphereCollider?.On = blast != null;
        tntParent?.Shown = true;
    }

    protected override void OnSwitchedOff() => growing.Stop();

    /// <summary>The delay changes nothing.</summary>
    public void Init(float delay, float damage, float blastRadius, float blastExpandDuration)
    {
        (this.damage, this.blastRadius, blastSeconds) = (damage, blastRadius, blastExpandDuration);
        GrowingBlast.Fit(impactParticle, blastRadius);
    }

    public void Arm()
    {
        IsArmed = true;
        boxCollider?.On = false;
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        if (IsArmed || !contact.IsCutter(out var cutter) || !cutter.isPlayer)
            return;
        ThrowPieces();
        boxCollider?.On = false;
    }

    /// <summary>Once.</summary>
    public void Detonate()
    {
        if (blast != null || sphereCollider == null)
            return;
        explodeSfx?.PlaySfx();
        impactParticle?.Play();
        smokeParticle?.Play();
        // Whole from the first moment: a target may stand within the start radius.
        blast = new GrowingBlast(sphereCollider, damage, blastRadius, blastSeconds);
        growing.Stop();
        growing = IncreaseRadius(blast.StartRadius);
        foreach (var thing in closeObjectList)
            thing.Shown = false;
        ThrowPieces();
        sphereCollider.On = true;
    }

    public Tween IncreaseRadius(float startRadius) =>
        blast!.Grow(startRadius).WhenDone(() => Entity.RemoveAfter(SecondsAfterBlast));

    void ThrowPieces()
    {
        foreach (var piece in throwPieceList)
            Throw(piece);
    }

    public void Throw(Body? item) =>
        item.Throw((center ?? Entity).Position, new PieceForce(force, range, upMod));
}
