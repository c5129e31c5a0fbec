namespace Ashbrand.Game.Targets;

/// <summary>Keeps what hangs on a turned target facing along the road, as the camera looks.</summary>
public sealed class HeartHolderCameraRotator : Component
{
    const float Interval = .1f;

    protected override void OnSwitchedOn()
    {
        RotateToCamera();
        Every(Interval, Interval, RotateToCamera);
    }

    protected override void OnSwitchedOff() => Cancel(RotateToCamera);

    /// <summary>Leaning stays, turning does not.</summary>
    public void RotateToCamera() => Entity.Angles = Entity.Angles with { Y = 0 };
}

/// <summary>The same in every frame, for those that are entered here. Nobody calls it.</summary>
public sealed class HeartHolderRotatorManager : Component
{
    readonly List<HeartHolderCameraRotator> rotators = [];

    public List<HeartHolderCameraRotator> CameraRotators => rotators;

    protected override void OnLateFrame()
    {
        for (int i = rotators.Count - 1; i >= 0; i--)
            if (rotators[i].IsAlive())
                rotators[i].RotateToCamera();
            else
                rotators.RemoveAt(i);
    }
}
