namespace Ashbrand.Game.Targets;

/// <summary>
/// Fills a blend shape of several meshes, once, when content asks for it.
/// Nobody calls it.
/// </summary>
public sealed class SkinnedAutoFiller : SliceTargetComponentBase
{
    public List<Renderer> skinnedRendererList = [];
    public float duration;

    /// <summary>Weights run from 0 to 100.</summary>
    public float targetFill = 1;
    public float startFill;
    public int skinnedIndex;
    public float delay;
    public Ease ease = Ease.Linear;

    Tween? filling;
    bool isStarted;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetWeights(startFill);
    }

    protected override void OnSwitchedOff() => filling.Stop();

    public void StartFill()
    {
        if (isStarted)
            return;
        isStarted = true;
        filling = Tween.Value(startFill, targetFill, duration, SetWeights).With(ease).After(delay);
    }

    void SetWeights(float weight)
    {
        foreach (var renderer in skinnedRendererList)
            renderer.SetWeight(skinnedIndex, weight);
    }
}
