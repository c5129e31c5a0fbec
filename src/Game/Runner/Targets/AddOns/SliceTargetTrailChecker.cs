namespace Ashbrand.Game.Targets;

/// <summary>On a loose piece: something is shown only while the piece stands upright.</summary>
public sealed class SliceTargetTrailChecker : SliceTargetHealthChecker
{
    const float Interval = 1;

    /// <summary>The cosine of the most that it may lean, about 26 degrees.</summary>
    const float Upright = .9f;

    public Entity target = null!;

    /// <summary>Only `StartCheck` starts it.</summary>
    public bool manuelSet;
    public bool startOnDeath;
    public bool startOnHit;

    bool isStarted;

    protected override void OnSwordHit()
    {
        if (startOnHit && !manuelSet)
            StartCheck();
    }

    protected override void OnTargetKilled()
    {
        if (startOnDeath && !manuelSet)
            StartCheck();
    }

    public void StartCheck()
    {
        if (isStarted)
            return;
        isStarted = true;
        Every(Interval, Interval, CheckUp);
    }

    public void CheckUp() => target.Shown = Vector3.Dot(Entity.Up, Vector3.UnitY) >= Upright;
}
