/*
 * Brings `targetTransform` to `targetScale` a single time. Hits and the end of the target lead to
 * `StartScale` if their switches are on and `manuelSet` is off; whichever call comes first wins,
 * and later ones return at once.
 */
namespace Ashbrand.Game.Targets;

/// <summary>Lets something grow or shrink once: with a hit, with the end, or when content asks.</summary>
public sealed class SliceTargetAutoScaler : SliceTargetHealthChecker
{
    public Entity targetTransform = null!;
    public float duration;
    public Vector3 targetScale;
    public float delay;
    public Ease ease = Ease.Linear;

    /// <summary>Only `StartScale` starts it.</summary>
    public bool manuelSet;
    public bool startOnDeath;
    public bool startOnHit;

    bool isScaled;
    Tween? scaling;

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        scaling.Stop();
    }

    protected override void OnSwordHit()
    {
        if (startOnHit && !manuelSet)
            StartScale();
    }

    protected override void OnTargetKilled()
    {
        if (startOnDeath && !manuelSet)
            StartScale();
    }

    public void StartScale()
    {
        if (isScaled)
            return;
        // Not reset afterwards, so a last hit that reports both a hit and the end starts just one
        // tween.
        isScaled = true;
        scaling = Tween.Scale(targetTransform, targetScale, duration).With(ease).After(delay);
    }
}
