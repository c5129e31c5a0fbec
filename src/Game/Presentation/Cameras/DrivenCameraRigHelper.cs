namespace Ashbrand.Game.Presentation;

/// <summary>What callers change at the rig itself.</summary>
public static class DrivenCameraRigHelper
{
    /// <summary>Seconds of the next change of view; 0 is a cut.</summary>
    public static void ChangeEaseInOutTime(CameraRig? rig, float time) => rig?.BlendSeconds = time;

    public static void SetAllFollowTarget(CameraRig rig, Entity? target) => rig.Follow = target;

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
        rig.BlendSeconds = 0;
        camera.Force(target.Position, target.Rotation);
    }
}
