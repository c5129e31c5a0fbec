namespace Ashbrand.Game.Targets;

/// <summary>Shows its pieces in place of the whole candy, and they fly.</summary>
public sealed class BreakTargetLollipop : BreakTargetBase
{
    const float Impulse = 7;

    /// <summary>The pieces, held until it bursts.</summary>
    public List<Body> rbs = [];

    /// <summary>The candy while it is whole.</summary>
    public Entity? mainHull;

    public override void Break(Vector3 point, Vector3 normal)
    {
        mainHull?.Shown = false;
        Throw(rbs, normal, Impulse);
    }
}
