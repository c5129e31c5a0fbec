/*
 * Turns the publisher's settings for one ad format into a chain that PostBidAdUnitManager can be
 * built from. TryFromAdChain checks the section, offers its three slots to TryAddResolvedUnit and
 * copies the chain-wide switches. Slots that are off or have no id are dropped here, while limits
 * and retry counts pass through as given and are settled when the manager is created.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>One unit of a chain as the publisher describes it.</summary>
public sealed record PostbidResolvedUnit
{
    /// <summary>
    /// TryAddResolvedUnit leaves this at true, because a slot that is off never becomes a unit.
    /// </summary>
    public bool Enabled { get; init; } = true;
    /// <summary>
    /// The manager sorts by this, lowest first, so it and not the slot's letter decides who climbs
    /// first. Units with equal numbers stay in the order A, B, C.
    /// </summary>
    public int Order { get; init; }
    public double Multiplier { get; init; } = 1;
    public int MaxRetry { get; init; } = 1;
    public int MaxConsecutiveFailCycles { get; init; }
    public string AdUnitId { get; init; } = "";

    /// <summary>In reports, and of the file that keeps its multiplier.</summary>
    public string PostbidAdUnitName { get; init; } = "";
    public double MinMultiplier { get; init; }
    public double MaxMultiplier { get; init; }
    public double StepUp { get; init; }
    public double StepDown { get; init; }
}

/// <summary>The chain of one format as the publisher describes it, in the order A, B, C.</summary>
public sealed class PostbidResolvedChain
{
    public bool Enabled { get; init; }
    public bool DisableUnitAfterConsecutiveFailCycles { get; init; }
    public bool PersistDynamicMultiplier { get; init; }
    public bool FailApplyNextCycle { get; init; }
    public bool MidMultRetries { get; init; }
    public List<PostbidResolvedUnit> Units { get; init; } = [];

    /// <summary>False when no unit is wanted.</summary>
    public static bool TryFromAdChain(
        AdConfig.PostbidAdunitsConfig? section,
        string idA,
        string idB,
        string idC,
        string postbidChainKey,
        out PostbidResolvedChain? result
    )
    {
        // Stays null on each path that returns false, so callers can pass it on to
        // CreatePostBidManager, which takes null as no chain.
        result = null;
        if (section is not { enabled: true })
            return false;
        var units = new List<PostbidResolvedUnit>();
        // The key becomes part of the unit's name, and FloorMultiplier.FileOf makes the file name
        // from that. Two formats with the same key would share their stored multipliers, and a
        // renamed key would lose them.
        TryAddResolvedUnit(units, section.adunit_a, idA, $"{postbidChainKey}_adunit_a");
        TryAddResolvedUnit(units, section.adunit_b, idB, $"{postbidChainKey}_adunit_b");
        TryAddResolvedUnit(units, section.adunit_c, idC, $"{postbidChainKey}_adunit_c");
        // A section that is on but has no usable slot counts as no chain.
        if (units.Count == 0)
            return false;
        result = new PostbidResolvedChain
        {
            Enabled = true,
            DisableUnitAfterConsecutiveFailCycles =
                section.disable_unit_after_consecutive_fail_cycles,
            PersistDynamicMultiplier = section.persist_dynamic_multiplier,
            FailApplyNextCycle = section.fail_apply_next_cycle,
            MidMultRetries = section.mid_mult_retries,
            Units = units,
        };
        return true;
    }

    static void TryAddResolvedUnit(
        List<PostbidResolvedUnit> units,
        AdConfig.PostbidAdunitConfig? slot,
        string adUnitId,
        string postbidAdUnitName
    )
    {
        // A missing slot is treated like one that is off.
        if (slot is not { enabled: true } || adUnitId == "")
            return;
        units.Add(
            new PostbidResolvedUnit
            {
                Order = slot.order,
                Multiplier = slot.multiplier,
                MaxRetry = slot.max_retry,
                MaxConsecutiveFailCycles = slot.max_consecutive_fail_cycles,
                AdUnitId = adUnitId,
                PostbidAdUnitName = postbidAdUnitName,
                MinMultiplier = slot.min_multiplier,
                MaxMultiplier = slot.max_multiplier,
                StepUp = slot.step_up,
                StepDown = slot.step_down,
            }
        );
    }
}
