/*
 * Checks the conversions between an entity's own place, turn and size and those it has inside its
 * parent. Values are set in one form and read back in the other. Near compares them with a
 * tolerance of 0.01, since turning there and back rounds.
 */
namespace Ashbrand.Engine.Tests.Entities;

public class PlaceTests
{
    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < .01f, $"{actual} is not {expected}");

    /// <summary>
    /// Angles read from 0 up to 360, so -30 comes back as 330. A pitch of 100 is the same turn as
    /// 80 with yaw and roll at 180.
    /// </summary>
    [Theory]
    [InlineData(0, 90, 0, 0, 90, 0)]
    [InlineData(-30, 20, 350, 330, 20, 350)]
    [InlineData(100, 0, 0, 80, 180, 180)] // read back from the rotation
    [InlineData(0, 359.9995f, 0, 0, 0, 0)] // a hair beside 0 reads 0
    public void AnglesAreReadBackFromTheRotation(
        float x,
        float y,
        float z,
        float readX,
        float readY,
        float readZ
    )
    {
        Loop.Reset();
        var entity = Entity.New("A");
        entity.Angles = new Vector3(x, y, z);
        Near(new Vector3(readX, readY, readZ), entity.Angles);
    }

    [Fact]
    public void ANewParentKeepsPlaceTurnAndSize()
    {
        Loop.Reset();
        var parent = Entity.New("Parent");
        parent.Position = new Vector3(1, 2, 3);
        parent.Angles = new Vector3(10, 40, 70);
        parent.LocalScale = new Vector3(2);
        var child = Entity.New("Child");
        child.Position = new Vector3(-4, 0, 9);
        child.Angles = new Vector3(20, 30, 40);
        child.LocalScale = new Vector3(1, 3, .5f);

        // To keep its size under a parent of scale 2, the child's local scale is halved, from 1,
        // 3, 0.5 to 0.5, 1.5, 0.25.
        child.SetParent(parent);

        Near(new Vector3(-4, 0, 9), child.Position);
        Near(new Vector3(20, 30, 40), child.Angles);
        Near(new Vector3(1, 3, .5f), child.Size);
        Near(new Vector3(.5f, 1.5f, .25f), child.LocalScale);
        Near(child.Position, parent.PointOutside(child.LocalPosition));

        // Without keepPlace the local values stay instead, so the halved scale becomes the real
        // size.
        child.SetParent(null, keepPlace: false);
        Near(new Vector3(.5f, 1.5f, .25f), child.Size);
    }

    [Fact]
    public void LookingAtAPointTurnsForwardThere()
    {
        Loop.Reset();
        var entity = Entity.New("A");
        entity.Position = new Vector3(1, 0, 0);
        entity.LookAt(new Vector3(6, 0, 0));
        // Forward is +Z and right is +X when unturned; turned to +X, right points to -Z. Moving 2
        // inside then goes from 1 to 3 along X.
        Near(Vector3.UnitX, entity.Forward);
        Near(-Vector3.UnitZ, entity.Right);
        entity.MoveInside(new Vector3(0, 0, 2));
        Near(new Vector3(3, 0, 0), entity.Position);
    }
}
