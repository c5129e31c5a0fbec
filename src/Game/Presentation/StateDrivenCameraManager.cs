/*
 * Switches the camera rig between views, one for each state, and lets callers set what a view
 * follows or looks at. Construct must run first, as it fetches the rig; without one the state is
 * still noted, but nothing is shown.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// Shows the run through the view of a state.
public class StateDrivenCameraManager : ManagerBase
{
    public CameraRig? StateDriven { get; private set; }
    public VelmorCameraState CurrentState { get; private set; }

    public override void Construct()
    {
        MakeSingleton<StateDrivenCameraManager>();
        StateDriven = Get<CameraRig>();
    }

    public void ChangeCameraState(VelmorCameraState state)
    {
        CurrentState = state;
        // Chosen by the state's name here but by its number in GetCameraByState, so names and
        // order of the shots must both match the enum.
        StateDriven?.Show(state.ToString());
    }

    public void ChangeForcedCameraState(VelmorCameraState state, Entity target, bool saveOffset) =>
        ChangeCameraState(state);

    public void ChangeCameraFollow(VelmorCameraState state, Entity target)
    {
        if (GetCameraByState(state) is { } shot)
            shot.Follow = target;
    }

    public void ChangeCameraLookAt(VelmorCameraState state, Entity target)
    {
        if (GetCameraByState(state) is { } shot)
            shot.LookAt = target;
    }

    /// <summary>
    /// Gives null without a rig or when the number is past the last shot: with three shots, state 3
    /// has none, and the callers above then do nothing.
    /// </summary>
    public Shot? GetCameraByState(VelmorCameraState state) =>
        StateDriven != null && (int)state < StateDriven.Shots.Count
            ? StateDriven.Shots[(int)state]
            : null;
}
