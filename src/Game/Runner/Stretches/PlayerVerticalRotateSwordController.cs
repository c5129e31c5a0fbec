using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Runner;

/// <summary>Where the road rotates, the player stays in the middle and the finger turns the sword.</summary>
public sealed class PlayerVerticalRotateSwordController : Component
{
    const float ReturnSeconds = .4f;

    /// <summary>The usual steering, which rests meanwhile.</summary>
    public List<HorizontalSwerveInputController> swerveInputControllerList = [];

    /// <summary>Turns the sword.</summary>
    public HorizontalSwerveInputController? inputController;
    public List<PlayerHand> playerHandList = [];

    /// <summary>The angles of the first are where all of them rest.</summary>
    public List<Entity> targetList = [];

    /// <summary>The share of the way closed in a second.</summary>
    public float rotationSpeed;

    /// <summary>Degrees about each axis for a value of 1.</summary>
    public Vector3 rotateAxis;

    /// <summary>Values at the left bound and at the right bound.</summary>
    public Vector2 rotationRange;

    readonly BusListener bus = new();

    bool isActive;
    Vector3 restAngles;
    VelmorCameraState stateBefore;

    static PlayerHand? CloneHand =>
        Singleton.Get<Player>()?.ClonePlayerHand is { } hand && hand.IsAlive() ? hand : null;

    protected override void OnCreated()
    {
        if (targetList.Count > 0)
            restAngles = targetList[0].LocalAngles;
        bus.Hear<OnVerticalRotationTriggerEnterREvent>(_ => Activate());
        bus.Hear<OnVerticalRotationTriggerExitREvent>(_ => Deactivate());
    }

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        var goal = restAngles + rotateAxis * SwordTilt.Of(inputController, rotationRange);
        foreach (var target in targetList)
            SwordTilt.Approach(target, goal, rotationSpeed * Clock.Delta);
    }

    protected override void OnSwitchedOff() => bus.Leave();

    public void AddNewTarget(PlayerHand playerHand, Entity target)
    {
        playerHandList.Add(playerHand);
        targetList.Add(target);
    }

    public void RemoveTarget(PlayerHand playerHand, Entity target)
    {
        playerHandList.Remove(playerHand);
        targetList.Remove(target);
    }

    void Activate()
    {
        Singleton.Get<StartUpgradeManagerBase>()?.Hide();
        if (CloneHand is { RotationRoot: { } root } clone)
        {
            // A mirrored hand would turn the other way.
            clone.Entity.LocalScale = Vector3.Abs(clone.Entity.LocalScale);
            SetCloneInvulnerable(false);
            AddNewTarget(clone, root);
        }
        foreach (var hand in playerHandList)
            if (hand.IsAlive())
                hand.OpenVerticalRotation();
        foreach (var swerve in swerveInputControllerList)
        {
            swerve.CloseSwerveAndGoToCenter();
            swerve.On = false;
        }
        isActive = true;
        if (Singleton.Get<StateDrivenCameraManager>() is not { } cameras)
            return;
        stateBefore = cameras.CurrentState;
        cameras.ChangeCameraState(VelmorCameraState.VerticalRotation);
    }

    void Deactivate()
    {
        Singleton.Get<StartUpgradeManagerBase>()?.Show();
        foreach (var hand in playerHandList)
            if (hand.IsAlive())
                hand.CloseVerticalRotation();
        foreach (var swerve in swerveInputControllerList)
        {
            swerve.On = true;
            swerve.OpenSwerve();
        }
        isActive = false;
        foreach (var target in targetList)
            if (target.IsAlive())
                Tween.Turn(target, restAngles, ReturnSeconds);
        if (CloneHand is { RotationRoot: { } root } clone)
        {
            SetCloneInvulnerable(true);
            RemoveTarget(clone, root);
        }
        // A broken run keeps its view.
        if (Singleton.Get<Player>()?.MeltedSword.IsAlive() == true)
            Singleton.Get<StateDrivenCameraManager>()?.ChangeCameraState(stateBefore);
    }

    static void SetCloneInvulnerable(bool isInvulnerable) =>
        Singleton.Get<Player>()?.CloneSword?.IsInvulnerable = isInvulnerable;
}
