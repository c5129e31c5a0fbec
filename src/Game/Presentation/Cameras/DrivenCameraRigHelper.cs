namespace Ashbrand.Game.Presentation;

/// <summary>What callers change at the rig itself.</summary>
public static partial class DrivenCameraRigHelper
{
    /// <summary>Seconds of the next change of view; 0 is a cut.</summary>
    public static void ChangeEaseInOutTime(CameraRig? rig, float time) => rig?.BlendSeconds = time;

    public static void SetAllFollowTarget(CameraRig rig, Entity? target) => rig.Follow = target;
}
