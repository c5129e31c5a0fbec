namespace Ashbrand.Game.Shooter;

/// <summary>
/// Counts the bullets down that a target still needs, whatever their damage. Content lets it hear them.
/// Nobody calls it.
/// </summary>
public sealed class SliceTargetHitCountTextController : Component
{
    public WorldText? hitCountText;
    public SliceTargetBase? sliceTargetBase;

    int hitCount;

    /// <summary>By then the target knows its health.</summary>
    protected override void OnFirstFrame()
    {
        hitCount = (int)(sliceTargetBase?.Health ?? 0);
        Write();
    }

    void Write() => hitCountText?.Text = Numbers.Text(hitCount, "0");

    public void UpdateHitCountText()
    {
        hitCount--;
        if (hitCount == 0)
            sliceTargetBase?.CutSliceTarget();
        Write();
    }

    public void HideText() => hitCountText?.Entity.Shown = false;
}
