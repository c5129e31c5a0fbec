namespace Ashbrand.Game.Presentation;

public static class DrivenCameraRigHelper
{
    /// Seconds of the next change of view; 0 is a cut.
    public static void ChangeEaseInOutTime(CameraRig? rig, float time)
    {
        if (rig != null)
            rig.BlendSeconds = time;
    }
}
