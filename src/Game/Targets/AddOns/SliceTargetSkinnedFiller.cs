/*
 * Turns the target's health into a blend shape weight. Fill sets the goal after a starting delay
 * and after each hit; without smoothing it writes the weight at once, otherwise OnFrame eases
 * towards it.
 */
namespace Ashbrand.Game.Targets;

/// <summary>A blend shape that shows how far the target is worn.</summary>
public sealed class SliceTargetSkinnedFiller : SliceTargetBlend
{
    public List<Renderer> skinnedMeshRenderers = [];

    /// <summary>The blend shape.</summary>
    public int skinnedMeshIndex;

    float goal;

    protected override void OnFirstFrame() => Later(StartSeconds, Fill);

    protected override void OnSwordHit() => Fill();

    void Fill()
    {
        goal = BlendOfHealth;
        if (smooth)
            return;
        foreach (var renderer in skinnedMeshRenderers)
            renderer.SetWeight(skinnedMeshIndex, goal);
    }

    protected override void OnFrame()
    {
        if (!smooth)
            return;
        foreach (var renderer in skinnedMeshRenderers)
            if (renderer.IsAlive())
            {
                // Read back each frame, so a new goal continues from the weight reached.
                float now = renderer.GetWeight(skinnedMeshIndex);
                renderer.SetWeight(skinnedMeshIndex, Soften(now, goal, Clock.Delta));
            }
    }
}
