/*
 * Gives callers small handles on the set pieces: switching the boss's animator, reading a flag of
 * the bullet creator and sizing the TNT. Where the animator or the TNT parent is missing, the call
 * does nothing.
 */
namespace Ashbrand.Game.Targets;

public sealed partial class ThrowerBossAnimationController
{
    public void CloseAnimator() => mAnimator?.On = false;

    public void OpenAnimator() => mAnimator?.On = true;
}

public sealed partial class ThrowerBossBulletCreator
{
    public bool CheckEnableStatic() => enableStaticPoint;
}

public sealed partial class TntBombContainer
{
    public void ScaleTnt() => tntParent?.LocalScale = new Vector3(tntSize);
}

public sealed partial class BowlingBall
{
    /// <summary>How it could fell things. It knocks them all.</summary>
    public enum BowlingDeathType
    {
        Pressure,
        Push,
        Knock,
    }

    public BowlingDeathType bowlingDeathType;
}
