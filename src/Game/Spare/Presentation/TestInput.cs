using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Follows the finger on a plane in front of the camera, to try touches out in a scene.
/// Nobody calls it.
/// </summary>
public sealed class TestInput : Component
{
    InputManager? inputManager;
    Camera? mainCamera;

    protected override void OnCreated()
    {
        inputManager = Singleton.Get<InputManager>();
        mainCamera = World.Camera;
    }

    protected override void OnSwitchedOn() => inputManager?.OnPerformingTouch.Add(MoveWithInput);

    protected override void OnSwitchedOff() =>
        inputManager?.OnPerformingTouch.Remove(MoveWithInput);

    public void MoveWithInput(TouchEventArgs args)
    {
        if (mainCamera == null)
            return;
        var point = mainCamera.WorldPoint(args.Position, -mainCamera.Entity.Position.Z);
        Entity.Position = point with { Z = Entity.Position.Z };
    }
}
