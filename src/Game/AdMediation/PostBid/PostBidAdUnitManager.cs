/*
 * Runs a chain of ad units in which each unit's floor price is its own multiplier times the last
 * eCPM of the unit before it. CreatePostBidManager filters and sorts the publisher's units and
 * gives each its index; LoadWithEcpmFloor then hands over the floor and starts the load. After a
 * load the caller reports to UpdateLastEcpm, which raises the multiplier; after a failure it asks
 * HasRetryAttemptsLeft, which may lower it, and calls EndFailCycle when the retries are used up.
 * The state lives in the unit objects and in the index where the next climb begins, so every
 * method sees the changes of the others.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>
/// A chain of units of one format. The first loads at any price, and each next one only for more than
/// the one before it, so the chain climbs as high as somebody pays.
/// </summary>
public sealed class PostBidAdUnitManager(PostBidConfig config)
{
    const int Unlimited = -1;
    const string UsualFloorKey = "jC7Fp";
    const int LongestFloorKey = 32;
    public const string Tag = "POSTBID";

    /// <summary>
    /// An index into Units. SetCycleStartUnit moves it, and ResetCycle leaves it alone.
    /// </summary>
    int _cycleStartIndex;

    public PostBidConfig Config { get; } = config;

    /// <summary>Hands a floor to the service: the unit, the name of the value and the price.</summary>
    public Action<string, string, string>? OnApplyFloorPrice { get; set; }

    public List<PostBidAdUnitState> Units => Config.Units;

    // ---- who is who ----

    public PostBidAdUnitState? GetUnit(string? adUnitId) => Units.Find(unit => unit.Id == adUnitId);

    /// <summary>
    /// Null after the last unit. Neighbours are found by Index, so it must equal the unit's
    /// position in the list, as CreatePostBidManager arranges.
    /// </summary>
    public PostBidAdUnitState? GetNextUnit(PostBidAdUnitState unit) =>
        Units.ElementAtOrDefault(unit.Index + 1);

    public PostBidAdUnitState? GetPreviousUnit(PostBidAdUnitState unit) =>
        Units.ElementAtOrDefault(unit.Index - 1);

    /// <summary>Where the next climb begins.</summary>
    public PostBidAdUnitState? GetFirstUnit() => Units.ElementAtOrDefault(_cycleStartIndex);

    /// <summary>
    /// Compares with the bottom of the chain, not with the start of the present climb.
    /// </summary>
    public bool IsFirstUnit(string adUnitId) => Units.Count > 0 && Units[0].Id == adUnitId;

    /// <summary>The dearest one that is ready, of those that this climb has to do with.</summary>
    public PostBidAdUnitState? GetHighestPriorityReadyUnit(Func<string, bool> isReady) =>
        Config.IsFlowActive ? LastReady(isReady, _cycleStartIndex) : null;

    /// <summary>
    /// Looks at the whole chain, so units below the start of the climb count as well.
    /// </summary>
    public PostBidAdUnitState? GetAnyReadyUnit(Func<string, bool> isReady) =>
        Config.IsFlowActive ? LastReady(isReady, 0) : null;

    /// <summary>
    /// Units are ordered from cheapest to dearest, so searching from the end finds the dearest
    /// ready one first.
    /// </summary>
    PostBidAdUnitState? LastReady(Func<string, bool> isReady, int lowest)
    {
        for (int i = Units.Count - 1; i >= lowest; i--)
            if (isReady(Units[i].Id))
                return Units[i];
        return null;
    }

    /// <summary>The cheapest one that has to be loaded.</summary>
    public PostBidAdUnitState? GetMissingUnit(Func<string, bool> isReady, bool fromCycleStart)
    {
        for (int i = fromCycleStart ? _cycleStartIndex : 0; i < Units.Count; i++)
            if (!isReady(Units[i].Id))
                return Units[i];
        return null;
    }

    // ---- floors ----

    public void LoadWithEcpmFloor(string adUnitId, Action<string> loadAdFunc)
    {
        // Only the floor depends on these conditions; the load below happens in any case. The
        // floor must be handed over first, or it would not apply to this load.
        if (
            Config.PostBidEnabled
            && GetUnit(adUnitId) is { } unit
            && TryGetFloorPrice(unit, out string price)
        )
        {
            // Remembered because a successful load steps the multiplier up, while reports about
            // the shown advertisement need the one it was loaded with.
            unit.LastLoadFloorMultiplier = FloorMultiplier.Of(unit);
            OnApplyFloorPrice?.Invoke(unit.Id, FloorKey, price);
        }
        loadAdFunc(adUnitId);
    }

    /// <summary>It comes from afar and names a setting of the service: only a plain word passes.</summary>
    static string FloorKey
    {
        get
        {
            string key = AdMediationRemote.FloorKey;
            // Between 1 and 32 ASCII letters or digits; anything else falls back to the usual key.
            bool isWord =
                key.Length is > 0 and <= LongestFloorKey && key.All(char.IsAsciiLetterOrDigit);
            return isWord ? key : UsualFloorKey;
        }
    }

    /// <summary>With two decimals.</summary>
    public bool TryGetFloorPrice(PostBidAdUnitState? unit, out string floorPrice)
    {
        floorPrice = "";
        if (unit == null || !Config.IsFlowActive || unit.Index == 0)
            return false;
        // A previous eCPM of 12.5 and a multiplier of 1.2 give "15.00". While the previous unit
        // has never loaded its eCPM is 0, so there is no floor to hand over.
        double floor = FloorMultiplier.Of(unit) * (GetPreviousUnit(unit)?.LastECPM ?? 0);
        if (floor <= 0)
            return false;
        floorPrice = Numbers.Text(floor, "0.00");
        return true;
    }

    // ---- loads ----

    /// <summary>Whether it pays more than the one before it. It is shown in any case.</summary>
    public bool IsEcpmValid(PostBidAdUnitState unit, double ecpm) =>
        unit.Index == 0
        || GetPreviousUnit(unit) is { LastECPM: > 0 } previous && previous.LastECPM < ecpm;

    public void UpdateLastEcpm(PostBidAdUnitState? unit, double ecpm)
    {
        // A price of zero, below zero, infinite or NaN changes nothing. The last good eCPM stays,
        // since the next unit's floor is computed from it.
        if (unit == null || ecpm <= 0 || !double.IsFinite(ecpm))
            return;
        unit.LastECPM = ecpm;
        unit.RetryAttempts = 0;
        unit.ConsecutiveFailCycles = 0;
        // The higher multiplier counts from this unit's next load on.
        FloorMultiplier.StepUp(unit);
        Note($"Updated eCPM: unit[{unit.Index}] {unit.Id}: {Numbers.Text(ecpm, "F4")}");
    }

    // ---- failures ----

    /// <summary>True when this unit is to be loaded again.</summary>
    public bool HasRetryAttemptsLeft(PostBidAdUnitState? unit)
    {
        if (unit == null)
            return false;
        // The first unit has no floor to lower, so it may be tried without end; the counter only
        // records the attempts.
        if (unit.Index == 0)
        {
            unit.RetryAttempts++;
            return true;
        }
        // A fixed multiplier, or one already at its minimum, cannot fall further, so only plain
        // retries are left.
        if (!FloorMultiplier.IsDynamic(unit) || !FloorMultiplier.IsAboveMin(unit))
            return TakeRetry(unit);
        // With this setting the retries at the present multiplier are used up before it falls. The
        // refused retry has already set the counter back to 0.
        if (Config.MidMultRetries && TakeRetry(unit))
            return true;
        FloorMultiplier.StepDown(unit);
        // The lowered multiplier is already stored in the unit; returning false merely leaves its
        // use to a later climb.
        if (Config.FailApplyNextCycle)
            return false;
        // Each lower floor gets a fresh set of retries. With multiplier 1.5, minimum 1, step 0.25,
        // one retry and both settings off, the failures lead to 1.25, then 1, then one plain
        // retry; the fourth returns false.
        unit.RetryAttempts = 0;
        return true;
    }

    /// <summary>
    /// Counts a retry, or clears the counter when none is left. A limit of 2 answers true, true,
    /// false, and then starts over.
    /// </summary>
    static bool TakeRetry(PostBidAdUnitState unit)
    {
        bool isLeft = unit.MaxRetryCount == Unlimited || unit.RetryAttempts < unit.MaxRetryCount;
        unit.RetryAttempts = isLeft ? unit.RetryAttempts + 1 : 0;
        return isLeft;
    }

    /// <summary>Its retries ran out.</summary>
    public void EndFailCycle(PostBidAdUnitState unit)
    {
        unit.RetryAttempts = 0;
        if (!CanBeLeftOut(unit))
            return;
        // The count lasts across climbs, and a successful load in UpdateLastEcpm clears it.
        unit.ConsecutiveFailCycles++;
        Note(
            $"Unit[{unit.Index}] {unit.Id} consecutive fail cycles: "
                + $"{unit.ConsecutiveFailCycles}/{unit.MaxConsecutiveFailCycles}"
        );
    }

    /// <summary>
    /// The limit itself already disables: with a limit of 2 the second failed cycle is enough, and
    /// a limit of 0 holds before any failure.
    /// </summary>
    public bool IsUnitDisabledDueToConsecutiveFails(PostBidAdUnitState unit) =>
        CanBeLeftOut(unit) && unit.ConsecutiveFailCycles >= unit.MaxConsecutiveFailCycles;

    /// <summary>
    /// The first unit is exempt, because the chain needs a bottom that loads at any price. A
    /// negative limit exempts the others.
    /// </summary>
    bool CanBeLeftOut(PostBidAdUnitState unit) =>
        unit.Index > 0
        && Config.DisableUnitAfterConsecutiveFailCycles
        && unit.MaxConsecutiveFailCycles >= 0;

    // ---- climbs ----

    public void SetCycleStartUnit(string adUnitId)
    {
        // An unknown id leaves the start where it was.
        if (GetUnit(adUnitId) is not { } unit)
            return;
        _cycleStartIndex = unit.Index;
        Note($"Next cycle will start from unit[{unit.Index}] {unit.Id}");
    }

    /// <summary>The next climb begins where this one did.</summary>
    public void ResetCycle()
    {
        // Only the retries begin anew; fail cycles, multipliers and last eCPMs carry over into the
        // next climb.
        foreach (var unit in Units)
            unit.RetryAttempts = 0;
        Note($"Cycle reset. Start index = {_cycleStartIndex}");
    }

    static void Note(string text) => QuendalLog.Log(Tag, text);

    // ---- building ----

    /// <summary>None when the publisher wants no chain.</summary>
    public static PostBidAdUnitManager? CreatePostBidManager(PostbidResolvedChain? chain)
    {
        if (chain is not { Enabled: true })
            return null;
        // The index is given after filtering and sorting, so it has no gaps: when the second of
        // three units is off, the third gets index 1 and takes its floor from the first. Equal
        // orders keep the sequence they came in, as OrderBy is stable.
        var units = chain
            .Units.Where(unit => unit is { Enabled: true, AdUnitId: not "" })
            .OrderBy(unit => unit.Order)
            .Select((unit, index) => Start(unit, index, chain))
            .ToList();
        if (units.Count == 0)
            return null;
        var config = new PostBidConfig(
            true,
            units,
            chain.DisableUnitAfterConsecutiveFailCycles,
            chain.FailApplyNextCycle,
            chain.MidMultRetries
        );
        Note(
            $"Floor units (persist_dynamic_multiplier={chain.PersistDynamicMultiplier}, "
                + $"fail_apply_next_cycle={chain.FailApplyNextCycle}, "
                + $"mid_mult_retries={chain.MidMultRetries}): "
                + string.Join(", ", units.Select(Describe))
        );
        return new PostBidAdUnitManager(config);
    }

    static PostBidAdUnitState Start(PostbidResolvedUnit unit, int index, PostbidResolvedChain chain)
    {
        // A negative multiplier becomes 0, which means that the unit loads without a floor.
        double multiplier = Math.Max(unit.Multiplier, 0);
        // The first unit is never dynamic, since no floor is computed for it.
        bool isDynamic =
            index > 0
            && FloorMultiplier.CanMove(
                unit.MinMultiplier,
                unit.MaxMultiplier,
                unit.StepUp,
                unit.StepDown
            );
        bool isKept = isDynamic && chain.PersistDynamicMultiplier;
        // A stored multiplier replaces the configured one, so the steps learnt in earlier sessions
        // go on. TryLoad answers only with a value within the present limits.
        if (
            isKept
            && FloorMultiplier.TryLoad(
                unit.PostbidAdUnitName,
                unit.MinMultiplier,
                unit.MaxMultiplier,
                out double known
            )
        )
            multiplier = known;
        // Fewer than one retry becomes 1, and a negative number means no limit. Limits and steps
        // are zeroed for a fixed unit, so IsDynamic refuses it on their account as well as by its
        // flag.
        return new PostBidAdUnitState
        {
            Index = index,
            Id = unit.AdUnitId,
            PostbidAdUnitName = unit.PostbidAdUnitName,
            MaxRetryCount = unit.MaxRetry < 0 ? Unlimited : Math.Max(unit.MaxRetry, 1),
            MaxConsecutiveFailCycles = FailLimit(unit, index, chain),
            BaseMultiplier = multiplier,
            FloorMultiplier = isDynamic
                ? FloorMultiplier.Clamp(multiplier, unit.MinMultiplier, unit.MaxMultiplier)
                : multiplier,
            DynamicMultiplierEnabled = isDynamic,
            PersistDynamicMultiplier = isKept,
            MinMultiplier = isDynamic ? unit.MinMultiplier : 0,
            MaxMultiplier = isDynamic ? unit.MaxMultiplier : 0,
            StepUp = isDynamic ? unit.StepUp : 0,
            StepDown = isDynamic ? unit.StepDown : 0,
        };
    }

    /// <summary>
    /// The 0 has no effect while the setting is off, because CanBeLeftOut checks the setting first.
    /// </summary>
    static int FailLimit(PostbidResolvedUnit unit, int index, PostbidResolvedChain chain)
    {
        if (!chain.DisableUnitAfterConsecutiveFailCycles)
            return 0;
        return index == 0 ? Unlimited : unit.MaxConsecutiveFailCycles;
    }

    static string Describe(PostBidAdUnitState unit)
    {
        string limits =
            $"maxRetry={unit.MaxRetryCount},maxConsecFail={unit.MaxConsecutiveFailCycles}";
        string floor = unit.DynamicMultiplierEnabled
            ? $"dynamic base={Numbers.Text(unit.BaseMultiplier)},min={Numbers.Text(unit.MinMultiplier)},"
                + $"max={Numbers.Text(unit.MaxMultiplier)},stepUp={Numbers.Text(unit.StepUp)},"
                + $"stepDown={Numbers.Text(unit.StepDown)}"
            : $"mult={Numbers.Text(unit.FloorMultiplier)}";
        return $"[{unit.Index}]{unit.Id}({floor},{limits})";
    }
}
