using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// The views of the run.
static class RunCameras
{
    public static void Show(VelmorCameraState state) =>
        Singleton.Get<StateDrivenCameraManager>()?.ChangeCameraState(state);

    /// They follow the target and look at it.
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
