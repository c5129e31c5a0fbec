/*
 * Hangs copies of the money and of its burst on `moneyTransform` in the first frame, if the target
 * may carry money. Hits then punch the scale of `moneyTransform`, and the end of the target sets
 * the burst free and plays it.
 */
namespace Ashbrand.Game.Targets;

/// <summary>
/// The money that a target carries for all to see: it bounces with each hit and bursts in the end.
/// </summary>
public sealed class SliceTargetExtraMoney : SliceTargetHealthChecker
{
    const int Swings = 10;

    public Entity? moneyBlueprint;

    /// <summary>What bounces; the money hangs on it.</summary>
    public Entity? moneyTransform;
    public Particles? moneyParticleBlueprint;
    public Vector3 moneySpawnOffset;
    public Vector3 moneySpawnScale = Vector3.One;
    public Vector3 punchScale;
    public float duration;

    bool carriesMoney;
    Particles? burst;
    Tween? punch;

    protected override void OnFirstFrame()
    {
        // Settled once; when false nothing is copied and `burst` stays null, so hits and the end
        // show nothing.
        carriesMoney = sliceTarget is { canAddMoney: true } && moneyTransform != null;
        if (!carriesMoney)
            return;
        if (moneyBlueprint?.Copy(moneyTransform) is { } money)
            (money.LocalPosition, money.LocalScale) = (Vector3.Zero, Vector3.One);
        burst = moneyParticleBlueprint?.Copy(moneyTransform);
        if (burst != null)
            (burst.Entity.LocalPosition, burst.Entity.LocalScale) = (
                moneySpawnOffset,
                moneySpawnScale
            );
    }

    protected override void OnSwordHit()
    {
        if (!carriesMoney || !moneyTransform.IsAlive())
            return;
        // Quick hits would otherwise leave two punches working on the same scale.
        punch.Stop();
        punch = Tween.PunchScale(moneyTransform, punchScale, duration, Swings, 0);
    }

    protected override void OnTargetKilled()
    {
        if (!burst.IsAlive())
            return;
        // Moved beside the target first, so that it no longer hangs on `moneyTransform`.
        burst.Entity.SetParent(sliceTarget?.Entity.Parent);
        burst.Play();
    }
}
