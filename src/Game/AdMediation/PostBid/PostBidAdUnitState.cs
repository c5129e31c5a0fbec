namespace Ashbrand.Game.AdMediation;

/// <summary>A unit of a chain while the game runs.</summary>
public sealed class PostBidAdUnitState
{
    /// <summary>Place in the chain.</summary>
    public int Index { get; init; }
    public string Id { get; init; } = "";

    /// <summary>Dollars for a thousand views at its last load; 0 before any.</summary>
    public double LastECPM { get; set; }

    /// <summary>In this cycle; the limit is -1 when there is none.</summary>
    public int RetryAttempts { get; set; }
    public int MaxRetryCount { get; init; }

    /// <summary>Cycles in a row in which its retries ran out; the limit is -1 when there is none.</summary>
    public int ConsecutiveFailCycles { get; set; }
    public int MaxConsecutiveFailCycles { get; init; }

    /// <summary>How much more than the unit before it must pay.</summary>
    public double FloorMultiplier { get; set; }

    /// <summary>That of the last load with a floor.</summary>
    public double LastLoadFloorMultiplier { get; set; }
    public string PostbidAdUnitName { get; init; } = "";

    // The multiplier rises with each load and falls with each failure.

    public bool DynamicMultiplierEnabled { get; init; }

    /// <summary>It is kept for the next start.</summary>
    public bool PersistDynamicMultiplier { get; init; }
    public double BaseMultiplier { get; init; }
    public double MinMultiplier { get; init; }
    public double MaxMultiplier { get; init; }
    public double StepUp { get; init; }
    public double StepDown { get; init; }
}
