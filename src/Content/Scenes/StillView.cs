using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Scenes;

/// <summary>A camera that looks at a scene from one place, whatever state is asked for.</summary>
static class StillView
{
    public static StateDrivenCameraManager Build(Vector3 eye, Vector3 aim, float fieldOfView)
    {
        Engine.World.Camera = Entity.New("Camera").Add<Camera>();
        var rig = Entity.New("Views");
        foreach (var state in Enum.GetValues<VelmorCameraState>())
        {
            var place = Entity.New($"{state}", rig);
            place.Position = eye;
            place.LookAt(aim);
            place.Add<Shot>(shot =>
            {
                shot.Free = true;
                shot.FieldOfView = fieldOfView;
            });
        }
        rig.Add<CameraRig>();
        return rig.Add<StateDrivenCameraManager>();
    }
}
