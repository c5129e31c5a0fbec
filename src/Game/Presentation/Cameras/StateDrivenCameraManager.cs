namespace Ashbrand.Game.Presentation;

/// <summary>
/// Shows each scene through the views of a rig, which stands on the same entity. The views stand below
/// it in the order of `VelmorCameraState`.
/// </summary>
public sealed partial class StateDrivenCameraManager : CameraManagerBase
{
    /// <summary>What the rig blended with before a warp; 0 when no warp found a blend.</summary>
    float oldEaseTime;

    // Told by the sequences only.
    public event EventHandler? OnCameraAtNewFollowTarget;
    public event EventHandler? OnCameraAtOldFollowTarget;
    public event EventHandler? OnCameraAtNewAimTarget;
    public event EventHandler? OnCameraAtOldAimTarget;
    public event EventHandler? OnCameraAtNewState;
    public event EventHandler? OnCameraAtOldState;

    public CameraRig? StateDriven { get; private set; }

    /// <summary>The last one that was asked for.</summary>
    public VelmorCameraState CurrentState { get; private set; }
    public IReadOnlyList<Shot> VirtualCameraList => StateDriven?.Shots ?? [];
    public Camera? MainCamera { get; private set; }

    public override void Construct()
    {
        MakeSingleton<StateDrivenCameraManager>();
        StateDriven = Get<CameraRig>();
        MainCamera = World.Camera;
        ChangeCameraState(VelmorCameraState.Preparing);
    }

    public Shot? GetCameraByState(VelmorCameraState? state = null)
    {
        int index = (int)(state ?? CurrentState);
        return index < VirtualCameraList.Count ? VirtualCameraList[index] : null;
    }

    // ---- changes ----

    public void ChangeCameraState(VelmorCameraState state)
    {
        CurrentState = state;
        if (oldEaseTime > 0)
            ChangeEaseInOutTime(oldEaseTime);
        Show(state);
    }

    void Show(VelmorCameraState state)
    {
        if (StateDriven == null)
            return;
        if (GetCameraByState(state) is { } shot)
            StateDriven.Show(shot);
        else
            Log.Warning($"{Scenes.Active} has no camera for {state}.");
    }

    public void ChangeEaseInOutTime(float time) =>
        DrivenCameraRigHelper.ChangeEaseInOutTime(StateDriven, time);

    public void ChangeCameraFollow(VelmorCameraState state, Entity? target) =>
        GetCameraByState(state)?.Follow = target;

    public void ChangeCameraLookAt(VelmorCameraState state, Entity? target) =>
        GetCameraByState(state)?.LookAt = target;

    /// <summary>
    /// Jumps a view to its target, for one that was teleported. With `saveOffset` it keeps its distance
    /// and the way it looks. It doesn't come into view by this.
    /// </summary>
    public void ChangeForcedCameraState(
        VelmorCameraState state,
        Entity? target,
        bool saveOffset = false
    )
    {
        CurrentState = state;
        target ??= StateDriven?.Follow;
        if (StateDriven == null || !target.IsAlive() || GetCameraByState(state) is not { } shot)
            return;
        if (StateDriven.BlendSeconds > 0)
            oldEaseTime = StateDriven.BlendSeconds;
        ChangeEaseInOutTime(0);
        shot.Force(
            target.Position + (saveOffset ? shot.Offset : Vector3.Zero),
            saveOffset ? shot.Entity.Rotation : target.Rotation
        );
    }
}
