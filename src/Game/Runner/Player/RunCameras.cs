using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>The views of the run.</summary>
static class RunCameras
{
    public static void Show(VelmorCameraState state) =>
        Singleton.Get<StateDrivenCameraManager>()?.ChangeCameraState(state);

    /// <summary>Seconds that the next change of view takes; 0 is a cut.</summary>
    public static void SetBlend(float seconds) =>
        DrivenCameraRigHelper.ChangeEaseInOutTime(
            Singleton.Get<StateDrivenCameraManager>()?.StateDriven,
            seconds
        );

    /// <summary>Lets the cameras of these views follow the target and look at it.</summary>
    public static void Aim(Entity target, params ReadOnlySpan<VelmorCameraState> states)
    {
        if (Singleton.Get<StateDrivenCameraManager>() is not { } cameras)
            return;
        foreach (var state in states)
        {
            cameras.ChangeCameraFollow(state, target);
            cameras.ChangeCameraLookAt(state, target);
        }
    }
}
