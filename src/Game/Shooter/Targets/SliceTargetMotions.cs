/*
 * Moves parts of a target in answer to bullets, through tweens of .2 seconds.
 * SliceTargetBase.WireParts calls Initialize on both kinds, and itself hooks Shake to hit, or to
 * hitObstacle for an obstacle with haveHitShake. Raising cut ends the motion.
 */
namespace Ashbrand.Game.Shooter;

/// <summary>Tilts more the less health its target has.</summary>
public sealed class SliceTargetRotator : Component
{
    const float Seconds = .2f;

    /// <summary>Degrees.</summary>
    public Vector3 startRotation;
    public Vector3 endRotation = new(-25, 0, 0);

    SliceTargetBase? target;
    Tween? turning;

    public void Initialize(SliceTargetBase sliceTarget)
    {
        target = sliceTarget;
        sliceTarget.OnBulletEnter.Add(UpdateRotation);
        sliceTarget.cut.Add(FireOnCut);
    }

    /// <summary>
    /// Health is already lowered when this runs. With the default angles, 4 of 10 health lost gives
    /// a share of .4 and a tilt of -10 degrees about X.
    /// </summary>
    void UpdateRotation()
    {
        turning.Stop();
        if (target != null)
            turning = Tween.TurnLocal(
                Entity,
                Mix.Of(startRotation, endRotation, target.DamageShare),
                Seconds
            );
    }

    void FireOnCut(PlayerManager? player)
    {
        target?.OnBulletEnter.Remove(UpdateRotation);
        target?.cut.Remove(FireOnCut);
        turning.Stop();
    }
}

/// <summary>Shakes with every hit.</summary>
public sealed class SliceTargetShaker : Component
{
    const float Seconds = .2f;
    const int Swings = 3;

    /// <summary>Metres, up to .25.</summary>
    public float shakeStrength = .035f;

    SliceTargetBase? target;
    Tween? shaking;

    public void Initialize(SliceTargetBase sliceTarget)
    {
        target = sliceTarget;
        sliceTarget.cut.Add(FireOnCut);
    }

    public void Shake()
    {
        shaking.Stop();
        shaking = Tween.ShakePosition(Entity, Seconds, new Vector3(shakeStrength), Swings);
    }

    /// <summary>
    /// Shake stays on the target's hit list, but a cut target ignores further bullets.
    /// </summary>
    void FireOnCut(PlayerManager? player)
    {
        target?.cut.Remove(FireOnCut);
        shaking.Stop();
    }
}
