namespace Ashbrand.Game.Targets;

/// <summary>A blend shape that shows how far the target is worn.</summary>
public sealed class SliceTargetSkinnedFiller : SliceTargetBlend
{
    public List<Renderer> skinnedMeshRenderers = [];

    /// <summary>The blend shape.</summary>
    public int skinnedMeshIndex;

    /// <summary>Nobody knows it before the target has its health.</summary>
    float? goal;

    protected override void OnFirstFrame() => Later(StartSeconds, Fill);

    protected override void OnSwordHit() => Fill();

    void Fill()
    {
        float weight = BlendOfHealth;
        goal = weight;
        if (smooth)
            return;
        foreach (var renderer in skinnedMeshRenderers)
            renderer.SetWeight(skinnedMeshIndex, weight);
    }

    protected override void OnFrame()
    {
        if (!smooth || goal is not { } weight)
            return;
        foreach (var renderer in skinnedMeshRenderers)
            if (renderer.IsAlive())
            {
                float now = renderer.GetWeight(skinnedMeshIndex);
                renderer.SetWeight(skinnedMeshIndex, Soften(now, weight, Clock.Delta));
            }
    }
}
