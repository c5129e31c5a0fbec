namespace Ashbrand.Game.AdMediation;

/// <summary>A chain as it runs. Without units it is off.</summary>
public sealed partial class PostBidConfig(
    bool enabled,
    List<PostBidAdUnitState>? units,
    bool disableUnitAfterConsecutiveFailCycles,
    bool failApplyNextCycle,
    bool midMultRetries
)
{
    public bool PostBidEnabled { get; } = enabled;

    /// <summary>A unit that fails again and again is left out of the climb.</summary>
    public bool DisableUnitAfterConsecutiveFailCycles { get; } =
        disableUnitAfterConsecutiveFailCycles;

    /// <summary>A lowered floor waits for the next climb; otherwise it is tried at once.</summary>
    public bool FailApplyNextCycle { get; } = failApplyNextCycle;

    /// <summary>Retries come before a lower floor.</summary>
    public bool MidMultRetries { get; } = midMultRetries;

    /// <summary>The cheapest first.</summary>
    public List<PostBidAdUnitState> Units { get; } = units ?? [];

    public bool IsFlowActive => PostBidEnabled && Units.Count > 0;
}
