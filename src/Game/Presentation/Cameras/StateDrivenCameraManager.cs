using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Shows each scene through the views of a rig, which stands on the same entity. The views stand below
/// it in the order of `VelmorCameraState`.
/// </summary>
public sealed class StateDrivenCameraManager : CameraManagerBase
{
    const float LastWaitSeconds = .5f;

    public SerializedDictionary<VelmorCameraState, AspectRatioValues> aspectRatioValuesMap = [];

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

    /// <summary>Jumps to what the rig follows, without becoming the current state.</summary>
    public void ChangeForcedCameraState(VelmorCameraState state)
    {
        Show(state);
        if (
            StateDriven is { Follow: { } target } rig
            && target.IsAlive()
            && GetCameraByState(state) is { } shot
        )
            DrivenCameraRigHelper.WarpCamera(rig, shot, target);
    }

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

    public void ChangeCameraStateWithAutoAspectRatio(VelmorCameraState state)
    {
        CurrentState = state;
        UpdateCameraFollowOffsetForAspectRatio();
    }

    public void UpdateCameraFollowOffsetForAspectRatio() =>
        AspectRatioValues.Place(aspectRatioValuesMap, CurrentState, GetCameraByState(), MainCamera);

    // ---- sequences ----

    /// <summary>Follows something else for a while.</summary>
    public void ChangeCameraFollowForAWhile(
        VelmorCameraState state,
        Entity target,
        float betweenTime,
        float easeInOutTime,
        VelmorCameraState returnState
    )
    {
        StopRoutines();
        ChangeCameraFollow(CurrentState, target);
        Run(
            Visit(
                state,
                betweenTime,
                easeInOutTime,
                returnState,
                () =>
                {
                    Tell(OnCameraAtNewFollowTarget);
                    Tell(OnCameraAtNewState);
                },
                () =>
                {
                    Tell(OnCameraAtOldFollowTarget);
                    Tell(OnCameraAtOldState);
                }
            )
        );
    }

    /// <summary>Looks at something else for a while.</summary>
    public void ChangeCameraAimForAWhile(
        VelmorCameraState state,
        Entity target,
        float betweenTime,
        float easeInOutTime,
        VelmorCameraState returnState
    )
    {
        StopRoutines();
        ChangeCameraLookAt(CurrentState, target);
        Run(
            Visit(
                state,
                betweenTime,
                easeInOutTime,
                returnState,
                () =>
                {
                    Tell(OnCameraAtNewState);
                    Tell(OnCameraAtNewAimTarget);
                },
                () =>
                {
                    Tell(OnCameraAtOldState);
                    Tell(OnCameraAtOldAimTarget);
                }
            )
        );
    }

    IEnumerator<Wait?> Visit(
        VelmorCameraState state,
        float betweenTime,
        float easeInOutTime,
        VelmorCameraState returnState,
        Action arrived,
        Action returned
    )
    {
        float before = StateDriven?.BlendSeconds ?? 0;
        ChangeEaseInOutTime(easeInOutTime);
        ChangeCameraState(state);
        yield return Wait.Seconds(easeInOutTime);
        arrived();
        yield return Wait.Seconds(betweenTime);
        ChangeCameraState(returnState);
        yield return Wait.Seconds(easeInOutTime);
        returned();
        ChangeEaseInOutTime(before);
    }

    /// <summary>Aims the present view at the target, then shows two states one after the other.</summary>
    public void ChangeCameraStateInTime(
        VelmorCameraState firstState,
        VelmorCameraState secondState,
        float betweenTime,
        Entity target,
        float initialEaseInOutTime,
        float initialWaitTime
    ) =>
        Run(
            ShowInTime(
                firstState,
                secondState,
                betweenTime,
                target,
                initialEaseInOutTime,
                initialWaitTime
            )
        );

    IEnumerator<Wait?> ShowInTime(
        VelmorCameraState firstState,
        VelmorCameraState secondState,
        float betweenTime,
        Entity target,
        float easeInOutTime,
        float waitTime
    )
    {
        ChangeCameraFollow(CurrentState, target);
        ChangeCameraLookAt(CurrentState, target);
        ChangeEaseInOutTime(easeInOutTime);
        yield return Wait.Seconds(waitTime);
        ChangeCameraState(firstState);
        yield return Wait.Seconds(easeInOutTime);
        Tell(OnCameraAtNewState);
        yield return Wait.Seconds(betweenTime);
        ChangeCameraState(secondState);
        yield return Wait.Seconds(easeInOutTime);
        yield return Wait.Seconds(LastWaitSeconds);
        Tell(OnCameraAtOldState);
    }

    void Tell(EventHandler? listeners) => listeners?.Invoke(this, EventArgs.Empty);
}
