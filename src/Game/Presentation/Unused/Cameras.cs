/*
 * Places camera shots to suit the shape of the screen and leads the camera through timed visits to
 * other states. AspectRatioValues holds four places for one view, and Place moves a shot to the
 * one whose ratio is nearest. The manager keeps such values for each state and runs its visits as
 * routines, which wait out every blend before telling listeners. Its helper sets targets on rigs
 * and shots and does the jump without a blend.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>Where a view stands on a screen of some shape.</summary>
public sealed class AspectRatioData
{
    /// <summary>Width divided by height.</summary>
    public float ratio;
    public Vector3 position;

    /// <summary>
    /// Leaves the ratio at 0 and the position at the origin until they are set.
    /// </summary>
    public AspectRatioData() { }

    public AspectRatioData(float ratio, Vector3 position)
    {
        this.ratio = ratio;
        this.position = position;
    }

    public float Ratio => ratio;
    public Vector3 Position => position;
}

/// <summary>The places of one view for the usual screens.</summary>
public sealed class AspectRatioValues
{
    /// <summary>
    /// All four places start at the origin, so a shot placed from untouched values goes there.
    /// </summary>
    public AspectRatioData aspect1 = new(.5f, Vector3.Zero);
    /// <summary>
    /// The f makes this a division of floats, about .474; with whole numbers it would be 0.
    /// </summary>
    public AspectRatioData aspect2 = new(9 / 19f, Vector3.Zero);
    public AspectRatioData aspect3 = new(.5f, Vector3.Zero);
    public AspectRatioData aspect4 = new(.75f, Vector3.Zero);

    /// <summary>
    /// Builds a new list at each call, so adding to it or removing from it doesn't touch the four
    /// fields.
    /// </summary>
    public List<AspectRatioData> GetAllAspectData() => [aspect1, aspect2, aspect3, aspect4];

    /// <summary>Puts a shot where the screen that is most like this one has it.</summary>
    public static void Place(
        Dictionary<VelmorCameraState, AspectRatioValues> places,
        VelmorCameraState state,
        Shot? shot,
        Camera? camera
    )
    {
        // Without an entry for the state the shot keeps its place and only a log line tells of it.
        if (!places.TryGetValue(state, out var values))
        {
            Log.Info($"Cannot find {state} camera aspect ratio");
            return;
        }
        // With the starting ratios, a camera aspect of .46 is .04 away from .5 and about .014 from
        // 9/19, so aspect2 is taken. On a tie the earlier entry wins. A missing shot or camera
        // means no move.
        if (shot != null && camera != null)
            shot.Entity.Position = values
                .GetAllAspectData()
                .MinBy(data => MathF.Abs(camera.Aspect - data.Ratio))!
                .Position;
    }
}

public sealed partial class StateDrivenCameraManager
{
    /// <summary>
    /// Added after the last blend in ShowInTime, before listeners hear that the second state is
    /// reached.
    /// </summary>
    const float LastWaitSeconds = .5f;

    public SerializedDictionary<VelmorCameraState, AspectRatioValues> aspectRatioValuesMap = [];

    /// <summary>Jumps to what the rig follows, without becoming the current state.</summary>
    public void ChangeForcedCameraState(VelmorCameraState state)
    {
        // Showing doesn't depend on the checks below; without a living follow target or a shot,
        // only the jump is left out.
        Show(state);
        if (
            StateDriven is { Follow: { } target } rig
            && target.IsAlive()
            && GetCameraByState(state) is { } shot
        )
            DrivenCameraRigHelper.WarpCamera(rig, shot, target);
    }

    public void ChangeCameraStateWithAutoAspectRatio(VelmorCameraState state)
    {
        // Comes before the placing, which looks up both the entry and the log text by
        // CurrentState.
        CurrentState = state;
        UpdateCameraFollowOffsetForAspectRatio();
    }

    public void UpdateCameraFollowOffsetForAspectRatio() =>
        AspectRatioValues.Place(aspectRatioValuesMap, CurrentState, GetCameraByState(), MainCamera);

    /// <summary>Follows something else for a while.</summary>
    public void ChangeCameraFollowForAWhile(
        VelmorCameraState state,
        Entity target,
        float betweenTime,
        float easeInOutTime,
        VelmorCameraState returnState
    )
    {
        // A visit still under way would go on to switch to its own return state, so it is stopped
        // first.
        StopRoutines();
        ChangeCameraFollow(CurrentState, target);
        Run(
            Visit(
                state,
                betweenTime,
                easeInOutTime,
                returnState,
                () => Tell(OnCameraAtNewFollowTarget, OnCameraAtNewState),
                () => Tell(OnCameraAtOldFollowTarget, OnCameraAtOldState)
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
        // Acts on the state being left, as Visit hasn't switched yet.
        ChangeCameraLookAt(CurrentState, target);
        Run(
            Visit(
                state,
                betweenTime,
                easeInOutTime,
                returnState,
                () => Tell(OnCameraAtNewState, OnCameraAtNewAimTarget),
                () => Tell(OnCameraAtOldState, OnCameraAtOldAimTarget)
            )
        );
    }

    /// <summary>
    /// Shared by both kinds of visit, which differ only in the events they tell. With a blend of .5
    /// and a stay of 2 seconds, `arrived` runs at .5, the return begins at 2.5, and `returned` runs
    /// at 3.
    /// </summary>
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
        // Put back only after the way home is over, since that blend still needs the time of the
        // visit.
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

    /// <summary>
    /// With a wait of 0, a blend of 1 and a stay of 2 seconds, the first arrival is told at 1, the
    /// second state begins at 3, and its arrival is told at 4.5. Unlike the visits, this doesn't
    /// stop other routines or put the old blend time back.
    /// </summary>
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

    /// <summary>
    /// The order of the arguments is the order of the calls; an event nobody listens to is null and
    /// is skipped.
    /// </summary>
    void Tell(params ReadOnlySpan<EventHandler?> events)
    {
        foreach (var listeners in events)
            listeners?.Invoke(this, EventArgs.Empty);
    }
}

public static partial class DrivenCameraRigHelper
{
    public static void SetAllLookAtTarget(CameraRig rig, Entity? target) => rig.LookAt = target;

    public static void SetFollowForSingleCamera(Shot camera, Entity? target) =>
        camera.Follow = target;

    public static void SetLookAtForSingleCamera(Shot camera, Entity? target) =>
        camera.LookAt = target;

    public static void SetFollowAndLookAtForSingleCamera(Shot camera, Entity? target) =>
        camera.Follow = camera.LookAt = target;

    /// <summary>At once, without a blend.</summary>
    public static void WarpCamera(CameraRig rig, Shot camera, Entity target)
    {
        // Set to zero so that the rig doesn't glide to the new place. It isn't put back here.
        rig.BlendSeconds = 0;
        camera.Force(target.Position, target.Rotation);
    }
}
