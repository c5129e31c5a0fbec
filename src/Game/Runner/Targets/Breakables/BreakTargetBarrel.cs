namespace Ashbrand.Game.Targets;

/// <summary>Its hoops spring open, and its staves fall apart.</summary>
public sealed class BreakTargetBarrel : BreakTargetBase
{
    const float Impulse = 5;
    const float Seconds = .2f;

    /// <summary>The pieces, held until it bursts.</summary>
    public List<Body> rbs = [];

    /// <summary>Blend shape 0 is the burst one.</summary>
    public List<Renderer> smRenderers = [];

    public override void Break(Vector3 point, Vector3 normal)
    {
        foreach (var renderer in smRenderers)
            Tween.Value(0, 100, Seconds, weight => renderer.SetWeight(0, weight));
        Throw(rbs, normal, Impulse);
    }
}
