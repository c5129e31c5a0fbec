using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// Loose pieces of a target that are knocked off: some with each hit, or in step with its health.
/// </summary>
public sealed partial class DemolishRoot : SliceTargetHealthChecker
{
    const float PieceSeconds = 6;
    const float SecondsBetweenPains = 5;

    /// <summary>The pieces, in the order in which they come off.</summary>
    public List<Body> demolishParts = [];
    public int partCountPerHit;

    /// <summary>The number of the hit with which the first piece comes off.</summary>
    public int ignoreHitCount;

    /// <summary>Hits count only when content calls `OnHit`.</summary>
    public bool manuelHit;
    public bool percentHit;
    public bool registerOnKilled;
    public Entity? center;
    public float force = 10;
    public float range = 1;
    public float upMod = 1;

    int startCount;
    int counted;
    bool isInPain;
    Tween? recovery;

    protected override void OnCreated()
    {
        base.OnCreated();
        startCount = demolishParts.Count;
    }

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        recovery.Stop();
    }

    protected override void OnSwordHit()
    {
        if (percentHit)
            RemovePart();
        if (!manuelHit)
            OnHit(1);
    }

    protected override void OnTargetKilled()
    {
        if (registerOnKilled)
            OnHit(1);
    }

    public void OnHit(int hitCount)
    {
        for (int i = 0; i < hitCount * partCountPerHit; i++)
            if (++counted >= ignoreHitCount && !BreakOff())
                return;
    }

    /// <summary>
    /// As many pieces as the lost health asks for. The last one goes before the health does.
    /// </summary>
    public void RemovePart()
    {
        if (sliceTarget == null)
            return;
        float percent = 100 * sliceTarget.HealthShare;
        while (PercentOfNext() > percent)
        {
            Hurt();
            if (!BreakOff())
                return;
            PlayFx.KnightHit(false);
        }
    }

    /// <summary>The health below which the next piece comes off.</summary>
    float PercentOfNext() => 100 - 100f / (startCount + 1) * (startCount - demolishParts.Count);

    void Hurt()
    {
        if (isInPain)
            return;
        isInPain = true;
        ReactiveMessageHelper.Publish(new BossTakeDamage());
        recovery = Tween.Delay(SecondsBetweenPains, SetTakeDamageAnimationFalse);
    }

    public void SetTakeDamageAnimationFalse() => isInPain = false;

    /// <summary>False when no piece is left.</summary>
    bool BreakOff()
    {
        if (demolishParts.Count == 0)
            return false;
        var piece = demolishParts[0];
        demolishParts.RemoveAt(0);
        if (!piece.IsAlive())
            return true;
        piece.Entity.SetParent(null);
        piece.Held = false;
        piece.Explode((center ?? Entity).Position, force, range, upMod, Push.Speed);
        piece.Entity.RemoveAfter(PieceSeconds);
        return true;
    }
}
