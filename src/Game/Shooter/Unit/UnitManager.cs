/*
 * Decides from the states of the run whether the unit rolls, and passes everything that happens on
 * the road to its UnitLocomotion. Initialize has to run first: it constructs the locomotion and
 * subscribes to the state changes, which then switch isMoving. While that is true, OnFrame takes
 * distance and speed from MoveForward once a frame. Finished sets a latch that later states can't
 * undo. Switching off detaches the handlers and stops the running tweens.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>What rolls down the road, the player's ball for one. It moves in the states of a run.</summary>
public sealed partial class UnitManager : VelmorObject<UnitManager>
{
    public UnitSettings? unitSettings;
    public UnitLocomotion? unitLocomotion;
    public bool isPlayer;

    /// <summary>
    /// Kept from Initialize, so that OnSwitchedOff unsubscribes from the same handler it subscribed
    /// to.
    /// </summary>
    GameStateHandler? gameState;
    bool isMoving;
    /// <summary>
    /// The latch behind StopAllMovement: while it is set, state changes are ignored. OpenMovement
    /// clears it.
    /// </summary>
    bool isStopped;
    Tween? drop;
    Tween? jump;

    /// <summary>Its z in the world.</summary>
    public float CurrentDistance { get; private set; }
    /// <summary>
    /// The speed really used in the last moved frame, so the overriding one if there was one. It
    /// keeps that value while the unit stands.
    /// </summary>
    public float CurrentSpeed { get; private set; }
    public bool IsFall => unitLocomotion?.IsFall ?? false;
    public UnitSettings? UnitSettings => unitSettings;

    protected override void OnFrame()
    {
        if (isMoving)
            InGameUpdate();
    }

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        unitLocomotion?.OnFalling -= FireOnFall;
        gameState?.OnGameStateChanged -= FireOnGameStateChanged;
        drop.Stop();
        jump.Stop();
    }

    /// <summary>
    /// Call it once for each time the unit is switched on: a second call would subscribe the
    /// handlers twice, and OnSwitchedOff takes each away only once. The current state is not read
    /// here, so the unit waits for the next change.
    /// </summary>
    public void Initialize()
    {
        if (unitSettings != null)
            unitLocomotion?.Construct(unitSettings, this);
        if (isPlayer && unitLocomotion != null)
            unitLocomotion.OnFalling += FireOnFall;
        gameState = GameStateHandler.Instance;
        gameState?.OnGameStateChanged += FireOnGameStateChanged;
    }

    /// <summary>The end of a run is the unit's end: no later state moves it.</summary>
    public void FireOnGameStateChanged(GameState state)
    {
        if (isStopped)
            return;
        // Other states, such as Paused, only halt the unit; coming back to InGame sets it rolling
        // again.
        isMoving = state is GameState.InGame or GameState.Bonus or GameState.SimulationInGame;
        if (state == GameState.Finished)
            StopAllMovement();
    }

    public void StopAllMovement()
    {
        isMoving = false;
        isStopped = true;
    }

    public void InGameUpdate()
    {
        if (unitLocomotion != null)
            (CurrentDistance, CurrentSpeed) = unitLocomotion.MoveForward();
    }

    // ---- what happens to it on the road ----

    public Tween? Jump(
        Vector3 targetPosition,
        float rampOffset,
        bool changeCamera,
        Action? onStart,
        Action? onComplete
    )
    {
        // Joined to the caller's own onStart, so the camera changes after that one has run.
        if (changeCamera)
            onStart += ShowJump;
        return jump = Tell(unitLocomotion?.Jump(targetPosition, rampOffset), onStart, onComplete);
    }

    static void ShowJump() =>
        Singleton.Get<StateDrivenCameraManager>()?.ChangeCameraState(VelmorCameraState.Special1);

    public Tween? Drop(Vector3 targetPosition, Action? onStart, Action? onComplete) =>
        drop = Tell(unitLocomotion?.Drop(targetPosition), onStart, onComplete);

    /// <summary>
    /// Without a tween neither callback is called, so whoever waits for onComplete must look at the
    /// result.
    /// </summary>
    static Tween? Tell(Tween? tween, Action? onStart, Action? onComplete)
    {
        if (tween == null)
            return null;
        tween.Started += onStart;
        tween.Done += onComplete;
        return tween;
    }

    public void Hit(Action? backToPositiveSpeed) =>
        unitLocomotion?.HitSomething(backToPositiveSpeed);

    /// <summary>
    /// A second hit before the unit rolls ahead again replaces the first callback, which is then
    /// not called.
    /// </summary>
    public void Hit(Action? backToPositiveSpeed, float customNegativeSpeed) =>
        unitLocomotion?.HitSomething(backToPositiveSpeed, customNegativeSpeed);

    public void Bump() => unitLocomotion?.Bump();

    /// <summary>
    /// Overlapping boosts add up: from 7, two of 5 aim at 17 with nine times the acceleration, and
    /// that stays until the second one ends.
    /// </summary>
    public void SpeedBoost(float power, float time) => unitLocomotion?.SpeedBoost(power, time);

    public void OverrideSpeed(float newSpeed, bool canOverride) =>
        unitLocomotion?.OverrideSpeed(newSpeed, canOverride);

    public void HitLevelEndColumn() => unitLocomotion?.HitLevelEndColumn();

    public void LevelEndSuccessAnim(LevelEndPodium? levelEndPodium) =>
        unitLocomotion?.LevelEndSuccessAnim(levelEndPodium);

    public void InitializeUnitLocomotionCostumeTransforms(
        Entity? rotationTransform,
        Entity? gyroTransform
    ) => unitLocomotion?.InitializeCostumeTransforms(rotationTransform, gyroTransform);

    /// <summary>Only the player's: the guns go, and the finger has nothing to say any more.</summary>
    public void FireOnFall()
    {
        // Rolling goes on, since isMoving is untouched: the locomotion leads the unit down from
        // here.
        PlayerManager.Instance?.HideWeapons();
        PlayerManager.Instance?.DisableInput();
    }
}
