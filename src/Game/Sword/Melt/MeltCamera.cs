/*
 * Moves the state-driven camera to another state over half a second, by giving its changes that
 * time just for one move.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

static class MeltCamera
{
    const float Seconds = .5f;

    /// <summary>Glides there; the changes after it are cuts again.</summary>
    public static void GlideTo(VelmorCameraState state)
    {
        if (Singleton.Get<StateDrivenCameraManager>() is not { } cameras)
            return;
        // Must precede the change of state, which would otherwise still be a cut.
        DrivenCameraRigHelper.ChangeEaseInOutTime(cameras.StateDriven, Seconds);
        cameras.ChangeCameraState(state);
        Tween.Delay(
            Seconds,
            () => DrivenCameraRigHelper.ChangeEaseInOutTime(cameras.StateDriven, 0)
        );
    }
}
