using Ashbrand.Game.Presentation;

namespace Ashbrand.Content;

/// <summary>One shot for each state of the camera, and the manager that changes between them.</summary>
static class StateViews
{
    public static StateDrivenCameraManager Build(Action<VelmorCameraState, Shot> aim)
    {
        var rig = Entity.New("Views");
        foreach (var state in Enum.GetValues<VelmorCameraState>())
            aim(state, Entity.New($"{state}", rig).Add<Shot>());
        rig.Add<CameraRig>();
        return rig.Add<StateDrivenCameraManager>();
    }
}
