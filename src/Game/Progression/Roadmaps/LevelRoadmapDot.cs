/*
 * Switches between three discs and animates two of them. ShowOnly shows one disc and hides the
 * others for OpenGreen, OpenYellow and CloseAll. OnCreated notes the resting scales that the
 * animations start from or return to, so it must run before them.
 */
namespace Ashbrand.Game.Progression;

/// <summary>The disc on the way: reached, next, or locked.</summary>
public sealed class LevelRoadmapDot : Component
{
    const float Punch = 1.5f;
    const float PunchSeconds = .25f;
    const float SmallLock = .1f;

    /// <summary>The next one.</summary>
    public Entity? greenDot;

    /// <summary>Reached.</summary>
    public Entity? yellowDot;
    public Entity? lockDot;

    Vector3 lockScale;
    Vector3 yellowScale;
    Tween? lockFall;
    Sequence? yellowPunch;

    protected override void OnCreated()
    {
        lockScale = lockDot?.LocalScale ?? Vector3.One;
        yellowScale = yellowDot?.LocalScale ?? Vector3.One;
    }

    public void OpenGreen() => ShowOnly(greenDot);

    public void OpenYellow() => ShowOnly(yellowDot);

    public void CloseYellow() => yellowDot?.Shown = false;

    public void CloseAll()
    {
        // ScaleDownLockDot leaves the disc at SmallLock, so the resting scale must come back
        // before it is shown again.
        lockDot?.LocalScale = lockScale;
        ShowOnly(lockDot);
    }

    void ShowOnly(Entity? dot)
    {
        greenDot?.Shown = dot == greenDot;
        yellowDot?.Shown = dot == yellowDot;
        lockDot?.Shown = dot == lockDot;
    }

    public void ScalePunchYellow()
    {
        // Without this, a second punch during the first would have two sequences writing the same
        // scale.
        yellowPunch.Stop();
        if (yellowDot is { } dot)
            yellowPunch = Sequence
                .New()
                .Then(Tween.Scale(dot, yellowScale * Punch, PunchSeconds))
                .Then(Tween.Scale(dot, yellowScale, PunchSeconds));
    }

    public void ScaleDownLockDot(float duration)
    {
        lockFall.Stop();
        if (lockDot is not { } dot)
            return;
        dot.LocalScale = lockScale;
        // The end is .1 on each axis, not a tenth of lockScale.
        lockFall = Tween
            .Scale(dot, SmallLock * Vector3.One, duration)
            .WhenDone(() => dot.Shown = false);
    }

    protected override void OnSwitchedOff()
    {
        lockFall.Stop();
        yellowPunch.Stop();
    }
}
