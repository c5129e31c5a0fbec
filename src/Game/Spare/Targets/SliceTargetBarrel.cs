namespace Ashbrand.Game.Targets;

/// <summary>Bursts open with the first hit. It does no harm. Nobody calls it.</summary>
public sealed class SliceTargetBarrel : Component
{
    const float Seconds = .2f;
    const float Strength = 10;
    const float Radius = 5;

    /// <summary>Its loose pieces, which are pushed where they lie.</summary>
    public List<Body> rbs = [];

    /// <summary>Blend shape 0 is the burst one.</summary>
    public List<Renderer> smRenderers = [];
    public SliceTargetDefault? sliceTarget;

    bool isBroken;

    protected override void OnCreated() => sliceTarget?.onSwordHitEvent.Add(Break);

    public void Break()
    {
        if (isBroken)
            return;
        isBroken = true;
        foreach (var renderer in smRenderers)
            Tween.Value(0, 100, Seconds, weight => renderer.SetWeight(0, weight));
        foreach (var piece in rbs)
            if (piece.IsAlive())
                piece.Explode(Entity.Position + Vector3.UnitY, Strength, Radius, 0, Push.Impulse);
    }
}
