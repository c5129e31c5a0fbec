using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Scenes;

/// <summary>A camera that looks at a scene from one place, whatever state is asked for.</summary>
static class StillView
{
    public static StateDrivenCameraManager Build(Vector3 eye, Vector3 aim, float fieldOfView)
    {
        Engine.World.Camera = Entity.New("Camera").Add<Camera>();
        return StateViews.Build(
            (_, shot) =>
            {
                shot.Entity.Position = eye;
                shot.Entity.LookAt(aim);
                shot.Free = true;
                shot.FieldOfView = fieldOfView;
            }
        );
    }
}
