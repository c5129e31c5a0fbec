namespace Ashbrand.Game.Shooter;

/// <summary>Rolls the unit down the road.</summary>
public sealed class UnitLocomotion : Component
{
    public bool IsFall { get; private set; }

    /// <summary>While it can, the unit goes at exactly that speed.</summary>
    public void OverrideSpeed(float newSpeed, bool canOverride) { }
}
