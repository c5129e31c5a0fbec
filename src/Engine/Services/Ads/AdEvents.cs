namespace Ashbrand.Engine;

/// <summary>What is known of a loaded advertisement.</summary>
public sealed record AdInfo(string Unit, string Format)
{
    public string Network { get; init; } = "";
    public string Placement { get; init; } = "";
    public string NetworkPlacement { get; init; } = "";
    public string Creative { get; init; } = "";

    /// <summary>In dollars.</summary>
    public double Revenue { get; init; }

    /// <summary>How the revenue is known: "exact", "estimated" and the like.</summary>
    public string Precision { get; init; } = "";

    /// <summary>Milliseconds that the load took.</summary>
    public long Latency { get; init; }
}

public sealed record AdError(int Code, string Name, string Text)
{
    public int NetworkCode { get; init; }

    /// <summary>Who was asked and what each answered.</summary>
    public string Details { get; init; } = "";
    public long Latency { get; init; }
}

/// <summary>What happens to advertisements of one kind, from loading to the end.</summary>
public sealed class AdEvents
{
    public Listeners<AdInfo> Loaded { get; } = new();

    /// <summary>With the unit.</summary>
    public Listeners<string, AdError> LoadFailed { get; } = new();
    public Listeners<AdInfo> Displayed { get; } = new();
    public Listeners<string, AdError> DisplayFailed { get; } = new();
    public Listeners<AdInfo> Clicked { get; } = new();
    public Listeners<AdInfo> RevenuePaid { get; } = new();

    /// <summary>Only when it was watched to the end.</summary>
    public Listeners<AdInfo> RewardEarned { get; } = new();
    public Listeners<AdInfo> Hidden { get; } = new();

    /// <summary>Banners that grow and shrink.</summary>
    public Listeners<AdInfo> Expanded { get; } = new();
    public Listeners<AdInfo> Collapsed { get; } = new();
}
