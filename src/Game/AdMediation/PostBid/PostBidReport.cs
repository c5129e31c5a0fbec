/*
 * Fills the chain's fields of an advertisement record from the state that the manager keeps.
 * WithChain adds the name and multiplier and, if wanted, the floor; WithFailure builds on it and
 * adds the failed cycles. Without a manager or a matching unit the record comes back unchanged.
 */
namespace Ashbrand.Game.AdMediation;

/// <summary>What a chain adds to the records of its units.</summary>
static class PostBidReport
{
    /// <summary>`floorMultiplier` stands for the unit's present one.</summary>
    public static Ilrd WithChain(
        this Ilrd ilrd,
        PostBidAdUnitManager? manager,
        string adUnitId,
        double? floorMultiplier = null,
        bool includeFloorEcpmFields = true
    )
    {
        if (manager?.GetUnit(adUnitId) is not { } unit)
            return ilrd;
        Describe(ilrd, unit, floorMultiplier);
        if (includeFloorEcpmFields)
            AddFloor(ilrd, manager, unit);
        return ilrd;
    }

    public static Ilrd WithFailure(this Ilrd ilrd, PostBidAdUnitManager? manager, string adUnitId)
    {
        if (manager?.GetUnit(adUnitId) is not { } unit)
            return ilrd;
        ilrd.WithChain(manager, adUnitId);
        // One more than the stored count: after two finished fail cycles the record says 3.
        ilrd.consecutiveFailCycles = unit.ConsecutiveFailCycles + 1;
        ilrd.maxConsecutiveFailCycles = unit.MaxConsecutiveFailCycles;
        return ilrd;
    }

    static void Describe(Ilrd ilrd, PostBidAdUnitState unit, double? floorMultiplier)
    {
        ilrd.adUnitName = unit.PostbidAdUnitName;
        if (!FloorMultiplier.IsDynamic(unit))
            return;
        // The caller's multiplier wins over the present one, which may have moved since the load.
        double value = FloorMultiplier.Normalize(floorMultiplier ?? unit.FloorMultiplier);
        ilrd.floorMultiplier = value > 0 ? value : null;
    }

    static void AddFloor(Ilrd ilrd, PostBidAdUnitManager manager, PostBidAdUnitState unit)
    {
        // Describe sets this only for dynamic units, so it must run first; fixed units report no
        // floor.
        if (ilrd.floorMultiplier is not { } multiplier)
            return;
        if (manager.GetPreviousUnit(unit) is not { LastECPM: > 0 } previous)
            return;
        ilrd.previousEcpm = previous.LastECPM;
        ilrd.floorEcpm = previous.LastECPM * multiplier;
    }

    /// <summary>That of the load which is on the screen now.</summary>
    public static double? ShownFloorMultiplier(this PostBidAdUnitManager? manager, string adUnitId)
    {
        if (manager?.GetUnit(adUnitId) is not { } unit || !FloorMultiplier.IsDynamic(unit))
            return null;
        // Before any load with a floor the remembered value is 0, and the present multiplier
        // stands in.
        double shown =
            unit.LastLoadFloorMultiplier > 0
                ? unit.LastLoadFloorMultiplier
                : FloorMultiplier.Of(unit);
        return shown > 0 ? shown : null;
    }
}
