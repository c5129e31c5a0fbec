using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// <summary>
/// Looks at the viewer, except in a fight, and may turn about an axis meanwhile.
/// Nobody calls it.
/// </summary>
public sealed class FaceToCamera : Component
{
    public bool rotateAround;

    /// <summary>Degrees a second.</summary>
    public float rotateSpeed = 120;
    public Vector3 axis = Vector3.UnitY;

    Camera? eye;

    protected override void OnLateFrame()
    {
        if (GameStateHandler.Instance is { CurrentState: GameState.Battle or GameState.Paused })
            return;
        eye ??= Singleton.Get<StateDrivenCameraManager>()?.MainCamera ?? World.Camera;
        if (!eye.IsAlive())
            return;
        Entity.LookAt(eye.Entity.Position);
        if (rotateAround)
            Entity.Turn(axis, rotateSpeed * Clock.Delta);
    }
}
