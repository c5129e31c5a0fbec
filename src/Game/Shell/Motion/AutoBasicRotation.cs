namespace Ashbrand.Game.Shell;

public enum SpaceEnum
{
    Local = 0,
    World = 1,
}

/// <summary>Turns its entity evenly about all three axes.</summary>
public sealed class AutoBasicRotation : Component
{
    /// <summary>Degrees a second.</summary>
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
