namespace Ashbrand.Engine;

/// What is known of a loaded advertisement.
public sealed record AdInfo(string Unit, string Format)
{
    public string Network { get; init; } = "";
    public string Placement { get; init; } = "";
    public string NetworkPlacement { get; init; } = "";
    public string Creative { get; init; } = "";

    /// In dollars.
    public double Revenue { get; init; }

    /// How the revenue is known: "exact", "estimated" and the like.
    public string Precision { get; init; } = "";

    /// Milliseconds that the load took.
    public long Latency { get; init; }
}

public sealed record AdError(int Code, string Name, string Text)
{
    public int NetworkCode { get; init; }

    /// Who was asked and what each answered.
    public string Details { get; init; } = "";
    public long Latency { get; init; }
}

/// What happens to advertisements of one kind, from loading to the end.
public sealed class AdEvents
{
    public Listeners<AdInfo> Loaded { get; } = new();

    /// With the unit.
    public Listeners<string, AdError> LoadFailed { get; } = new();
    public Listeners<AdInfo> Displayed { get; } = new();
    public Listeners<string, AdError> DisplayFailed { get; } = new();
    public Listeners<AdInfo> Clicked { get; } = new();
    public Listeners<AdInfo> RevenuePaid { get; } = new();

    /// Only when it was watched to the end.
    public Listeners<AdInfo> RewardEarned { get; } = new();
    public Listeners<AdInfo> Hidden { get; } = new();

    /// Banners that grow and shrink.
    public Listeners<AdInfo> Expanded { get; } = new();
    public Listeners<AdInfo> Collapsed { get; } = new();
}
