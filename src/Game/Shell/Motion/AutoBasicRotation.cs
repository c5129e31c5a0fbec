namespace Ashbrand.Game.Shell;

public enum SpaceEnum
{
    Local = 0,
    World = 1,
}

/// Turns its entity evenly about all three axes.
public sealed class AutoBasicRotation : Component
{
    /// Degrees a second.
    public Vector3 rotateVector;
    public SpaceEnum rotateSpace;

    protected override void OnFrame()
    {
        var turn = Entity.RotationOf(rotateVector * Clock.Delta);
        Entity.Rotation = Quaternion.Normalize(
            rotateSpace == SpaceEnum.Local ? Entity.Rotation * turn : turn * Entity.Rotation
        );
    }
}
