namespace Ashbrand.Game.Targets;

/// <summary>
/// Counts down the hits that are still needed, for everyone to read.
/// </summary>
public sealed class SliceTargetHitCounter : SliceTargetHealthChecker
{
    const float StartSeconds = .2f;

    public WorldText? sliceTargetTextField;
    public int hitCount = 3;
    public string prefix = "";
    public string suffix = "";
    public Listeners onHitCountFinished = new();

    /// <summary>Only `ReduceHit` counts.</summary>
    public bool setManuelHit;

    /// <summary>As many hits as the target has health.</summary>
    public bool getSliceTargetHealthAsHitCount;

    int remaining;

    public bool IsHitFinished { get; set; }

    protected override void OnFirstFrame() => Run(BeginToCount());

    /// <summary>By then the target knows its health.</summary>
    IEnumerator<Wait?> BeginToCount()
    {
        yield return Wait.Seconds(StartSeconds);
        remaining =
            getSliceTargetHealthAsHitCount && sliceTarget != null
                ? Numbers.Round(sliceTarget.MaxHealth)
                : hitCount;
        Write();
    }

    protected override void OnSwordHit()
    {
        if (!setManuelHit)
            ReduceHit();
    }

    public void ReduceHit()
    {
        if (IsHitFinished)
            return;
        remaining--;
        if (remaining <= 0)
        {
            IsHitFinished = true;
            remaining = 0;
            onHitCountFinished.Raise();
        }
        Write();
    }

    void Write() => sliceTargetTextField?.Text = $"{prefix}{remaining}{suffix}";
}
