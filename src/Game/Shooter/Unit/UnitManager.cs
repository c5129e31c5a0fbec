namespace Ashbrand.Game.Shooter;

/// <summary>What rolls down the road, the player's ball for one.</summary>
public sealed class UnitManager : Component
{
    public UnitLocomotion? unitLocomotion;

    /// <summary>Its z in the world.</summary>
    public float CurrentDistance { get; private set; }
    public float CurrentSpeed { get; private set; }
}
