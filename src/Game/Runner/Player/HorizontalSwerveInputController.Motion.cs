/*
 * Turns the way of the finger into a sideways place, a lean and a spot on the lane. `Swerve` gets
 * the touch from `Move`, lets `GoSideways` shift `currentPos` within the bounds, then
 * `PlaceOnLane` writes the place and the tilt to the target. Straightening runs beside it:
 * `RotateToZeroByYAxis` raises `turnsBack`, and `KeepTurningBack` goes on with it from frame to
 * frame or step to step. When the component is switched off, a routine on the target takes that
 * over until it is switched on again.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

public sealed partial class HorizontalSwerveInputController
{
    /// <summary>Share of the way to the full lean, and back to straight, in a second.</summary>
    const float LeanSpeed = 5;
    const float TurnBackSpeed = 20;

    /// <summary>A shorter way in one step is no reason to lean.</summary>
    const float LeastWay = .075f;

    const float CentreSeconds = .4f;
    const float CentreBesideClone = .3f;
    const float CentreOfClone = -.75f;

    Vector3 currentPos;
    bool turnsBack;
    long turnedBackAt = -1;
    Routine? lastTurnBack;

    /// <summary>Only its x goes on from step to step.</summary>
    public Vector3 CurrentPos
    {
        get => currentPos;
        set => currentPos = value;
    }

    /// <summary>Something else places the target across the lane.</summary>
    public bool DontUpdatePosition { get; set; }

    /// <summary>
    /// The way is measured in both directions of the screen, so a purely vertical one can count
    /// too: it tells neither side, moves nothing and ends in turning back. `touchBefore` moves on
    /// only after a way that counted.
    /// </summary>
    void Swerve(Vector2 position, float seconds)
    {
        touchNow = position;
        float way = Vector2.Distance(touchBefore, touchNow);
        // Small ways add up until they count.
        if (way < (swerveSettings?.MinSwerveDelta ?? 0))
        {
            OnHoldingAndNotSwerving?.Invoke();
            RotateToZeroByYAxis();
            return;
        }
        var before = currentPos;
        if (touchNow.X > touchBefore.X)
            OnSwerveRight?.Invoke(way);
        else if (touchNow.X < touchBefore.X)
            OnSwerveLeft?.Invoke(way);
        GoSideways(way, seconds);
        if (Vector3.Distance(before, currentPos) < LeastWay)
            RotateToZeroByYAxis();
        // The step follows the parent's right side and may carry y and z, which must not add up.
        currentPos = new Vector3(currentPos.X, 0, 0);
        if (!DontUpdatePosition && targetTransform != null)
            targetTransform.LocalPosition = currentPos;
        PlaceOnLane(currentPos.X, LeftBound, RightBound);
        touchBefore = touchNow;
    }

    void GoSideways(float way, float seconds)
    {
        // `MinDistanceToMove` is a factor here: a way of 20 with .01 gives a step of .2. Without
        // settings the step is zero.
        var step =
            (parentTransform?.Right ?? Vector3.UnitX)
            * way
            * (swerveSettings?.MinDistanceToMove ?? 0);
        // From x 1.9 with a bound of 2, a step of .2 ends at 2, not 2.1. An x already past the
        // bound goes no further out but can come back.
        if (touchNow.X > touchBefore.X && currentPos.X <= RightBound)
        {
            Lean(rotateAngle, seconds);
            currentPos += step;
            if (currentPos.X > RightBound)
                StopAt(RightBound);
        }
        else if (touchNow.X < touchBefore.X && currentPos.X >= LeftBound)
        {
            Lean(-rotateAngle, seconds);
            currentPos -= step;
            if (currentPos.X < LeftBound)
                StopAt(LeftBound);
        }
    }

    void StopAt(float bound)
    {
        currentPos.X = bound;
        RotateToZeroByYAxis();
    }

    // ---- leaning ----

    void Lean(float angle, float seconds)
    {
        if (rotateObject)
            YawTowards(angle, seconds * LeanSpeed);
    }

    /// <summary>
    /// Replaces the yaw alone, so the tilt from `PlaceOnLane` stays. The share is of what is left:
    /// from 0 towards 30 degrees, .1 gives about 3.
    /// </summary>
    void YawTowards(float angle, float share)
    {
        if (targetTransform is not { } target)
            return;
        var goal = Entity.RotationOf(target.LocalAngles with { Y = angle });
        target.LocalRotation = Mix.Of(target.LocalRotation, goal, share);
    }

    /// <summary>Turns back to straight from now on, until it is.</summary>
    public void RotateToZeroByYAxis()
    {
        if (!rotateObject)
            return;
        turnsBack = true;
        TurnBack(updateType == UpdateType.Normal ? Clock.Delta : Clock.StepDelta);
        // Keeps `KeepTurningBack` from turning a second time in this frame.
        turnedBackAt = Loop.FrameCount;
    }

    void KeepTurningBack(UpdateType beat, float seconds)
    {
        // An `updateType` other than Normal turns back with the steps, so just one of the two
        // callers does the work.
        bool isMyBeat = beat == UpdateType.Normal == (updateType == UpdateType.Normal);
        if (turnsBack && isMyBeat && turnedBackAt != Loop.FrameCount)
            TurnBack(seconds);
    }

    void TurnBack(float seconds)
    {
        if (targetTransform == null || targetTransform.LocalAngles.Y == 0)
            turnsBack = false;
        else
            YawTowards(0, seconds * TurnBackSpeed);
    }

    /// <summary>Switched off in the middle of a turn, the target must still come to rest.</summary>
    void HandOverTurnBack()
    {
        if (turnsBack && !On && targetTransform is { ShownInTree: true })
            lastTurnBack = targetTransform.Run(FinishTurnBack());
    }

    /// <summary>
    /// Stops the routine but leaves `turnsBack` as it is, so an unfinished turn goes on in
    /// `KeepTurningBack`.
    /// </summary>
    void TakeTurnBack()
    {
        lastTurnBack?.Stop();
        lastTurnBack = null;
    }

    IEnumerator<Wait?> FinishTurnBack()
    {
        while (turnsBack)
        {
            TurnBack(Clock.Delta);
            yield return null;
        }
    }

    // ---- the lane ----

    /// <summary>After another lane was set.</summary>
    public void SetCartesianAfterChange() => PlaceOnLane(currentPos.X, LeftBound, RightBound);

    void PlaceOnLane(float x, float left, float right)
    {
        if (cartesianGetter is not { resolution: > 0 } lane || targetTransform is not { } target)
            return;
        int steps = lane.Resolution;
        // The cast rounds down to a whole place: with bounds -2 and 2, 20 steps and x .5, the map
        // gives 12.5 and the index is 12, at a spacing of .2. Bounds that meet or cross give index
        // 0.
        int index = right > left ? (int)Mathc.ClampedMap(x, left, right, 0, steps) : 0;
        float spacing = MathF.Abs(right - left) / steps;
        var place = lane.GetCartesianOffsettedYPosition(spacing, index, left);
        var ground = lane.GetXYPos(spacing, index, left);
        // The angle has no sign of its own; the side of the middle on which the ground lies gives
        // it one.
        float tilt = AngleFromUp(place - ground);
        target.LocalRotation = Entity.RotationOf(
            target.LocalAngles with
            {
                Z = ground.X < 0 ? -tilt : tilt,
            }
        );
        // Limits the placed x and not `currentPos`. A negative `clampBound` would make
        // `Math.Clamp` throw.
        if (canClamp)
            place.X = Math.Clamp(place.X, -clampBound, clampBound);
        target.LocalPosition = place;
    }

    /// <summary>
    /// Degrees between straight up and the way: (1, 1, 0) gives 45. The clamp keeps a y rounded
    /// just above 1 from making `Acos` return NaN.
    /// </summary>
    static float AngleFromUp(Vector3 way)
    {
        var direction = Mix.Direction(way);
        return direction == Vector3.Zero
            ? 0
            : MathF.Acos(Math.Clamp(direction.Y, -1, 1)) * 180 / MathF.PI;
    }

    // ---- stretches of the road that hold the hand in the middle ----

    public void CloseSwerveAndGoToCenter()
    {
        DontUpdatePosition = true;
        if (targetTransform == null)
            return;
        if (
            Singleton.Get<Player>()?.ClonePlayerHand is { rotationRoot: { } clone } hand
            && hand.IsAlive()
        )
        {
            Tween.MoveLocalX(targetTransform, CentreBesideClone, CentreSeconds);
            Tween.MoveLocalX(clone, CentreOfClone, CentreSeconds);
        }
        else
            Tween.MoveLocalX(targetTransform, 0, CentreSeconds);
    }

    public void OpenSwerve() => DontUpdatePosition = false;
}
