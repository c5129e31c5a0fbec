using Ashbrand.Content.Models;

namespace Ashbrand.Content.Run;

/// <summary>
/// Stays below the player, however far the road goes. It moves in strides: with each move everything
/// that lies on it is touched anew.
/// </summary>
public sealed class RidingFloor : Component
{
    const float Length = 200;
    const float Stride = 40;
    const float Thickness = 1;

    /// <summary>On a ramp the player is above the road, and what lies there stays there.</summary>
    const float HighestRamp = 4;

    public Entity? Runner;

    public static Collider Build(Entity runner)
    {
        var floor = Entity.New("Floor");
        floor.Add<RidingFloor>(riding => riding.Runner = runner);
        return floor.Add<Collider>(collider =>
        {
            collider.Shape = new Box
            {
                Size = new(RoadModel.HalfWidth * 2 + .6f, Thickness, Length),
            };
            collider.Centre = Vector3.UnitY * (-Thickness / 2);
        });
    }

    protected override void OnStep()
    {
        if (!Runner.IsAlive())
            return;
        var goal = Runner.Position;
        var place = Entity.Position;
        bool isElsewhere = MathF.Abs(goal.Y - place.Y) > HighestRamp;
        if (isElsewhere || MathF.Abs(goal.Z - place.Z) > Stride)
            Entity.Position = new Vector3(0, isElsewhere ? goal.Y : place.Y, goal.Z);
    }
}
