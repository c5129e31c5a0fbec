/*
 * Answers what the road does to the player: hits, weakening, hops to another lane, the fall and
 * the finale. Movement itself is left to the UnitManager; the code here times what goes with it,
 * such as hiding the guns, bringing them back and changing the lane of the steering. A hop stores
 * its lane in nextLane, and a delayed call applies it in mid-air. The finale goes through the
 * game's state, whose change to Finished also hides the guns and closes the steering in
 * GameStateChanged.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

public sealed partial class PlayerManager
{
    /// <summary>Real seconds in which the same can't happen to him again.</summary>
    const float Mercy = .15f;
    const float PowerOfAHit = 1.25f;

    // Shares of a jump after which the guns and the new lane are there.
    const float GunsInTheAir = .7f;
    const float HalfWay = .5f;

    /// <summary>
    /// Waits here from the start of a hop until its middle. Null means that the hop keeps the
    /// present lane.
    /// </summary>
    CartesianGetter? nextLane;
    double thrownBackUntil;
    double weakenedUntil;

    public event Action? OnTakeDamage;
    public event Action? OnPlayerHitLevelEndColumn;

    // ---- harm ----

    /// <summary>Only `goBack` counts: he is thrown back, and his guns rest until he rolls ahead.</summary>
    public void TakeDamage(float damageValue, bool goBack)
    {
        if (!IsThrownBack(goBack))
            return;
        // Suffer hides the guns; ShowWeapons goes along as the callback that brings them back.
        unitManager?.Hit(ShowWeapons);
        Suffer();
    }

    /// <summary>The same at a speed of its own, below 0.</summary>
    public void TakeDamage(float damageValue, float customNegativeDamage, bool goBack)
    {
        if (!IsThrownBack(goBack))
            return;
        unitManager?.Hit(ShowWeapons, customNegativeDamage);
        Suffer();
    }

    /// <summary>
    /// The order matters: a touch without `goBack` must not start the time of mercy, or it would
    /// shield him from a real hit just after.
    /// </summary>
    bool IsThrownBack(bool goBack) => goBack && PassesOnce(ref thrownBackUntil);

    static bool PassesOnce(ref double until)
    {
        // A hit at 10.00 blocks until 10.15. One at 10.10 is dropped and doesn't extend the time;
        // one at 10.20 counts again. Each kind of harm passes its own field, so being thrown back
        // doesn't prevent being weakened.
        if (!Clock.IsAwakeDue(until))
            return false;
        until = Clock.ExactAwakeNow + Mercy;
        return true;
    }

    void Suffer()
    {
        HideWeapons();
        playerTakeDamageSfxData?.PlaySfx();
        OnTakeDamage?.Invoke();
    }

    /// <summary>Takes a little power.</summary>
    public void PlayDecreaseDamageEffect()
    {
        if (!PassesOnce(ref weakenedUntil))
            return;
        throwerWeaponUpgradeData?.powerUpgrade.Downgrade(
            PowerOfAHit,
            wasLevelUp: false,
            isPermanent: false
        );
        // The number shown is a fixed -1, not the 1.25 experience that the track loses.
        if (decreaseEffectPoint is { } place)
            decreaseEffectDamageNumber?.Show(-1, place.Position);
    }

    public void Collect(float collectValue) { }

    // ---- hops ----

    public void Bump() => unitManager?.Bump();

    public void SpeedBoost(float power, float time) => unitManager?.SpeedBoost(power, time);

    public void Jump(
        Entity targetTransform,
        CartesianGetter? cartesianGetter,
        float rampOffset,
        bool changeCamera
    )
    {
        nextLane = cartesianGetter;
        // Keeps his own X, so that a jump leads straight ahead wherever the target stands across
        // the road. Drop goes to the target's full position.
        var goal = targetTransform.Position with { X = Entity.Position.X };
        var jump = unitManager?.Jump(goal, rampOffset, changeCamera, HideWeapons, null);
        // In a jump of 2 seconds the lane changes after 1 second and the guns return after 1.4,
        // before he lands.
        InTheAir(jump, GunsInTheAir, ShowWeaponsAgain);
        InTheAir(jump, HalfWay, ChanceCartesian);
    }

    public void Drop(Entity targetTransform, CartesianGetter? cartesianGetter)
    {
        nextLane = cartesianGetter;
        var drop = unitManager?.Drop(targetTransform.Position, HideWeapons, ShowWeaponsAgain);
        InTheAir(drop, HalfWay, ChanceCartesian);
    }

    void InTheAir(Tween? hop, float share, Action action)
    {
        if (hop == null)
            return;
        Tween.Delay(
            hop.Seconds * share,
            () =>
            {
                // The delay runs on by itself, and the player may be gone before it ends.
                if (this.IsAlive())
                    action();
            }
        );
    }

    /// <summary>The run may have ended in the air.</summary>
    void ShowWeaponsAgain()
    {
        // The `or` joins the two states inside the pattern, so a fall rules out both.
        if (
            !IsFall
            && GameStateHandler.Instance?.CurrentState is GameState.InGame or GameState.Bonus
        )
            ShowWeapons();
    }

    void ChanceCartesian()
    {
        if (nextLane == null)
            return;
        foreach (var steering in swerveInputController)
        {
            // All steerings change together, since the followers have to keep to the same lane as
            // the first.
            steering.Cartesian = nextLane;
            steering.SetCartesianAfterChange();
        }
        nextLane = null;
    }

    // ---- the end of steering ----

    /// <summary>He falls: what followed the finger stays together, and the view stays behind.</summary>
    public void DisableInput()
    {
        CloseSteering();
        // The first steering gives the place that the others take over. Without one, or without
        // its target, the input is closed and nothing is moved.
        if (swerveInputController is not [{ TargetTransform: { } steered }, .. var others])
            return;
        // Measured inside the player's parent, or in the world if he has none.
        float x = (Entity.Parent?.PointInside(steered.Position) ?? steered.Position).X;
        foreach (var other in others)
            if (other.TargetTransform is { } follower)
                Leave(follower, x, steered.Rotation);
    }

    void Leave(Entity follower, float x, Quaternion rotation)
    {
        // Under the level the camera's target no longer moves with him, so the view doesn't fall
        // too.
        if (follower == cameraFollower)
            follower.SetParent(Singleton.Get<Level>()?.Entity);
        else if (follower == gyro)
        {
            // The arms take the place of the model, so that they stay at the ball when the
            // steering no longer moves them.
            armOffsetParent?.LocalPosition = model?.LocalPosition ?? default;
            gyro.LocalRotation = rotation;
        }
        else
        {
            follower.SetLocalX(x);
            follower.Rotation = rotation;
        }
    }

    void CloseSteering()
    {
        foreach (var steering in swerveInputController)
            steering.DisableInput = true;
    }

    // ---- the finale ----

    public void SetLevelEndSpeed()
    {
        if (unitManager is { UnitSettings: { } settings } unit)
            unit.OverrideSpeed(settings.UnitBonusSpeed, true);
    }

    public void LevelEndSuccess(LevelEndPodium? levelEndPodium)
    {
        // The view is chosen here because GameStateChanged picks none for Finished.
        Singleton.Get<StateDrivenCameraManager>()?.ChangeCameraState(VelmorCameraState.Special2);
        GameStateHandler.Instance?.ChangeGameState(GameState.Finished);
        unitManager?.LevelEndSuccessAnim(levelEndPodium);
    }

    public void HitLevelEndColumn()
    {
        GameStateHandler.Instance?.ChangeGameState(GameState.Finished);
        unitManager?.HitLevelEndColumn();
        levelEndSfxData?.PlaySfx();
        OnPlayerHitLevelEndColumn?.Invoke();
    }

    public void StopAllMovement()
    {
        // Leaves the game's state alone, so unlike the two endings above it doesn't hide the guns.
        unitManager?.StopAllMovement();
        CloseSteering();
    }
}
