/*
 * Steers the units of one format through loading, retrying and showing. `RequestFirst` begins a
 * climb; the owner then passes on what the service reports: `TakeLoaded` asks for the next unit,
 * `TakeLoadFailed` waits and tries again, `TakeDisplayed` and `Refill` follow a show. All loads
 * pass through `Request`. A `Chain` goes before the floors, and these before `Default`, so they
 * and `RetryWaits` must be set before the first request. `status`, `retryIndex` and `pendingShow`
 * are shared by all these paths.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>How reports name the steps of a format.</summary>
sealed record AdWords(string Format, string Kind, string Callback, string Request);

/// <summary>
/// The units of one full-screen format: which of them are loaded, which is asked for next, and when one
/// that failed is asked for again. There are three ways to choose them: a chain, three older floors, or
/// just one unit.
/// </summary>
sealed class AdUnitFlow(Component host, AdWords words, IFullScreenAds service, Action newRecord)
{
    public const string EventTag = "PQADS-EVENTS";
    const string FloorTag = "Bidfloor test: ";

    /// <summary>The sizes that bidders know for full-screen films.</summary>
    const int BidWidth = 320;
    const int BidHeight = 480;

    /// <summary>
    /// What the callbacks reported last, kept apart from `service.IsReady`, which is asked anew
    /// each time. Without a chain, `Default` isn't marked as loaded here.
    /// </summary>
    readonly Dictionary<string, bool> status = [];
    /// <summary>
    /// The place in `RetryWaits`, one for all units together; any load that succeeds sets it back
    /// to 0.
    /// </summary>
    int retryIndex;
    /// <summary>
    /// Never set back, so bidders are asked once in the life of this object.
    /// </summary>
    bool hasAskedBidders;
    /// <summary>
    /// The unit of a chain to be shown the moment it is loaded. Set after a failed show, it moves
    /// to the previous unit when its own gives up.
    /// </summary>
    string? pendingShow;

    public string Default { get; set; } = "";

    // The three older floors, the dearest first.
    public string High { get; set; } = "";
    public string Mid { get; set; } = "";
    public string Normal { get; set; } = "";
    public bool HasFloors { get; set; }

    public PostBidAdUnitManager? Chain { get; set; }
    public string BidderSlot { get; set; } = "";

    /// <summary>Seconds before each new try, over and over.</summary>
    public List<int> RetryWaits { get; set; } = [];

    /// <summary>Counts the climbs.</summary>
    public int CycleId { get; private set; }

    public ITorvikPublishingQuendalAdapter? Publisher { get; set; }

    bool IsRewarded => words.Format == PQAdFormat.RewardedAd;

    /// <summary>In the middle of a sentence: only one of the two formats is named there.</summary>
    string Which => IsRewarded ? "rewarded " : "";

    /// <summary>
    /// The order matters: `SelectUnitToShow` takes the first that fits.
    /// </summary>
    string[] Floors => [High, Mid, Normal];

    public bool HasAnyFloor => Floors.Any(unit => unit != "");

    public bool IsMarkedLoaded(string unit) => status.GetValueOrDefault(unit);

    public bool IsReady(string unit) => unit != "" && service.IsReady(unit);

    public void Show(string unit) => service.Show(unit);

    /// <summary>The service must not try again by itself where we do.</summary>
    public void TakeOverRetries()
    {
        IEnumerable<string> units =
            Chain?.Units.Select(unit => unit.Id) ?? (HasFloors ? Floors : []);
        foreach (string unit in units.Where(unit => unit != ""))
        {
            service.SetExtra(unit, "disable_auto_retries", "true");
            // An id that is there twice is only logged and keeps its first entry. A second call of
            // this method would log every unit that way.
            if (!status.TryAdd(unit, false))
                QuendalLog.LogError(
                    PostBidAdUnitManager.Tag,
                    $"Error adding {words.Kind.ToLowerInvariant()} ad unit IDs: {unit} is there twice."
                );
        }
    }

    // ---- loading ----

    public void RequestFirst() =>
        Request(Chain?.GetFirstUnit()?.Id ?? (HasFloors ? High : Default));

    /// <summary>
    /// Reports the request and then loads. The very first load waits for the bidders if there is a
    /// slot for them.
    /// </summary>
    public void Request(string? adUnitId)
    {
        QuendalLog.Log(EventTag, $"{words.Request}: {adUnitId}");
        // Comes before the report because it may raise `CycleId`, which the record carries. A
        // missing or empty unit ends here without a load.
        if (Choose(adUnitId) is not { Length: > 0 } unit)
            return;
        Report("Requested", Ilrd.CreateIlrd(unit, words.Format, CycleId).WithChain(Chain, unit));
        Publisher?.LogAdLoadEvent(unit);
        newRecord();
        if (hasAskedBidders || BidderSlot == "")
        {
            Load(unit);
            return;
        }
        // Set before asking, so requests made while the bidders are still thinking load at once
        // and don't ask again.
        hasAskedBidders = true;
        Services.HeaderBidding.Ask(
            BidderSlot,
            BidWidth,
            BidHeight,
            isVideo: true,
            bid =>
            {
                // An offer and an error are both handed to the unit, under different keys, and the
                // load follows either way.
                service.SetExtra(unit, bid.IsOffer ? "header_bid" : "header_bid_error", bid.Text);
                Load(unit);
            }
        );
    }

    /// <summary>A climb begins with the first unit.</summary>
    string? Choose(string? adUnitId)
    {
        // Without a chain the first unit is `High`. High, Mid and Normal of one climb thus share a
        // number, and asking for `High` once more, even as a retry, begins the next.
        bool isFirst = Chain?.IsFirstUnit(adUnitId ?? "") ?? adUnitId == High;
        if (isFirst)
            CycleId++;
        // An interstitial that the chain doesn't know is replaced by the first unit; a rewarded
        // one is asked for as it is.
        bool isStranger = Chain != null && Chain.GetUnit(adUnitId) == null;
        return isStranger && !IsRewarded ? Chain?.GetFirstUnit()?.Id : adUnitId;
    }

    void Load(string unit)
    {
        if (Chain != null)
            Chain.LoadWithEcpmFloor(unit, service.Load);
        else
            service.Load(unit);
    }

    /// <summary>Goes on to the next unit, and tells what this one would pay.</summary>
    public Ilrd TakeLoaded(AdInfo ad)
    {
        double? multiplier = null;
        if (Chain != null)
            multiplier = TakeLoadedOfChain(Chain, ad);
        else if (ad.Unit != Default)
            TakeLoadedFloor(ad.Unit);
        // After a success the next failure waits the shortest way into the list again, from its
        // first entry.
        retryIndex = 0;
        return Ilrd.CreateIlrd(ad, words.Format, CycleId, isUsedEcpm: true)
            .WithChain(Chain, ad.Unit, multiplier);
    }

    /// <summary>
    /// Shows a waiting unit first, then keeps its price and climbs on. Returns the floor multiplier
    /// only when it is above 0, otherwise null.
    /// </summary>
    double? TakeLoadedOfChain(PostBidAdUnitManager chain, AdInfo ad)
    {
        status[ad.Unit] = true;
        bool isShown = pendingShow == ad.Unit;
        if (isShown)
        {
            Note($"{words.Kind} pending show: unit {ad.Unit} loaded. Showing now");
            ShowPending(ad.Unit);
        }
        if (chain.GetUnit(ad.Unit) is not { } unit)
            return null;
        double multiplier = FloorMultiplier.Of(unit);
        double ecpm = Ilrd.EcpmOf(ad);
        // Must come before `UpdateLastEcpm`, which changes the prices. A price that has dropped is
        // only noted; it doesn't stop the climb.
        if (!chain.IsEcpmValid(unit, ecpm) && chain.GetPreviousUnit(unit) is { } previous)
            Note(
                $"{(IsRewarded ? "Rewarded eCPM" : "eCPM")} dropped. unit[{unit.Index}] "
                    + $"{Numbers.Text(ecpm, "F2")} <= prev {Numbers.Text(previous.LastECPM, "F2")}"
            );
        chain.UpdateLastEcpm(unit, ecpm);
        // A unit that was just shown is used up, so the climb doesn't go on from it.
        if (!isShown)
            Climb(chain, unit);
        return multiplier > 0 ? multiplier : null;
    }

    /// <summary>
    /// One step of the climb: A loaded asks for B, B for C, and after C the cycle is reset. A next
    /// unit that is disabled by its failures ends the climb early in the same way.
    /// </summary>
    void Climb(PostBidAdUnitManager chain, PostBidAdUnitState unit)
    {
        if (chain.GetNextUnit(unit) is not { } next)
        {
            chain.ResetCycle();
            return;
        }
        string loaded =
            $"{(IsRewarded ? "Rewarded loaded" : "Loaded")} unit[{unit.Index}] {unit.Id}.";
        if (chain.IsUnitDisabledDueToConsecutiveFails(next))
        {
            Note(
                $"{loaded} Next unit[{next.Index}] {next.Id} disabled (consecutive fails). "
                    + "Not requesting"
            );
            chain.ResetCycle();
            return;
        }
        Note(
            IsRewarded
                ? $"Requesting next rewarded unit: [{next.Index}] {next.Id}"
                : $"{loaded} Requesting next unit[{next.Index}] {next.Id}"
        );
        Request(next.Id);
    }

    /// <summary>
    /// Goes down from High to Mid to Normal, so the cheaper floors are loaded as well even though a
    /// dearer one is there. Normal asks for nothing more.
    /// </summary>
    void TakeLoadedFloor(string unit)
    {
        string callback = $"{words.Callback}LoadedEvent";
        QuendalLog.Log(FloorTag, $"{callback} ad unit id : {unit}");
        status[unit] = true;
        if (unit == High)
        {
            QuendalLog.Log(FloorTag, $"{callback} high.. request mid");
            Request(Mid);
        }
        else if (unit == Mid)
        {
            QuendalLog.Log(FloorTag, $"{callback} mid.. request norm");
            Request(Normal);
        }
    }

    // ---- trying again ----

    public void TakeLoadFailed(string unit)
    {
        // `Default` goes on as null, which `RequestAgain` turns back into `Default`; it has no
        // mark to take away.
        bool isDefault = Chain == null && unit == Default;
        if (!isDefault)
            MarkGone(unit, "FailedEvent");
        // A rewarded unit that no longer belongs to the chain isn't asked for again.
        if (Chain == null || !IsRewarded || Chain.GetUnit(unit) != null)
            Retry(isDefault ? null : unit);
    }

    public void Retry(string? unit) => host.Run(RequestAgain(unit));

    IEnumerator<Wait?> RequestAgain(string? unit)
    {
        // In an iterator this is thrown once the routine first runs, not when it is created.
        if (RetryWaits.Count == 0)
            throw new InvalidOperationException("PQAdvertisementManager has not been initialized!");
        // With waits of 10, 20 and 30 s and no success between, the tries come after 10, 20, 30
        // and again 10 s. The index moves on only after the wait, so two failures close together
        // wait equally long.
        yield return Wait.RealSeconds(RetryWaits[retryIndex % RetryWaits.Count]);
        retryIndex = (retryIndex + 1) % RetryWaits.Count;
        if (Chain != null)
            RetryChain(Chain, unit);
        else
            Request(unit == null ? Default : FloorAfter(unit));
    }

    /// <summary>
    /// A failed floor isn't tried again itself but hands on in a circle: High, Mid, Normal, High.
    /// An unknown unit leads to High.
    /// </summary>
    string FloorAfter(string unit)
    {
        if (unit == High)
            return Mid;
        return unit == Mid ? Normal : High;
    }

    /// <summary>
    /// Tries the same unit while it has attempts left, then falls back to the one before it.
    /// </summary>
    void RetryChain(PostBidAdUnitManager chain, string? id)
    {
        if (chain.GetUnit(id) is not { } unit)
        {
            // An unknown or missing id starts over at the first unit. A rewarded first unit that
            // is ready already is left alone.
            if (chain.GetFirstUnit() is { } first && !(IsRewarded && IsReady(first.Id)))
                Request(first.Id);
            return;
        }
        if (chain.HasRetryAttemptsLeft(unit))
        {
            Note($"Retrying {Which}unit [{unit.Index}] {unit.Id} (retry={unit.RetryAttempts})");
            Request(unit.Id);
            return;
        }
        chain.EndFailCycle(unit);
        status[unit.Id] = false;
        // The first unit never gives up, so there is one before it.
        if (chain.GetPreviousUnit(unit) is { } previous)
            StepBack(unit, previous);
        chain.ResetCycle();
    }

    /// <summary>
    /// What happens depends on the previous unit: not ready, it is loaded; ready with a show
    /// waiting, it is shown; ready without one, there is nothing to do.
    /// </summary>
    void StepBack(PostBidAdUnitState unit, PostBidAdUnitState previous)
    {
        string failed = $"Retry failed for {Which}unit[{unit.Index}].";
        if (!IsReady(previous.Id))
        {
            Note($"{failed} Requesting previous unit[{previous.Index}] (not ready)");
            // The waiting show moves along, or else it would hang on a unit that has just given
            // up.
            if (pendingShow != null)
                pendingShow = previous.Id;
            Request(previous.Id);
        }
        else if (pendingShow != null)
        {
            string end = IsRewarded ? "" : ".";
            Note($"{failed} Previous unit[{previous.Index}] ready. Showing now{end}");
            ShowPending(previous.Id);
        }
        else
            Note($"{failed} Previous unit already ready; no request");
    }

    // ---- showing ----

    /// <summary>Of a chain, the dearest one.</summary>
    public PostBidAdUnitState? ReadyUnit =>
        Chain?.GetHighestPriorityReadyUnit(IsReady) ?? Chain?.GetAnyReadyUnit(IsReady);

    /// <summary>Whatever could be shown now; none when nothing is ready.</summary>
    public string? SelectUnitToShow()
    {
        if (Chain != null)
            return ReadyUnit?.Id;
        if (!HasFloors)
            return IsReady(Default) ? Default : null;
        // A rewarded floor only has to be ready. For interstitials High and Mid must also be
        // marked loaded, while Normal needs no mark. With High not ready and Mid ready and marked,
        // Mid is taken; `Find` gives null when none fits.
        return Array.Find(Floors, unit => IsReady(unit) && (IsRewarded || MayShow(unit)));
    }

    bool MayShow(string floor) => floor == Normal || IsMarkedLoaded(floor);

    void ShowPending(string unit)
    {
        // Cleared before the show: should the service report a failure from within `Show`, a new
        // pending unit set there isn't wiped afterwards.
        pendingShow = null;
        Show(unit);
    }

    public void ForgetPendingShow() => pendingShow = null;

    public void TakeDisplayed(string unit)
    {
        if (Chain != null || unit != Default)
            MarkGone(unit, "ShownEvent");
        // Tells the chain where the current cycle starts, for the search that `Refill` makes
        // later.
        Chain?.SetCycleStartUnit(unit);
    }

    /// <summary>Shows the next cheaper one that is ready, if it `isAllowed`.</summary>
    public bool ShowCheaper(string failed, Func<string, bool> isAllowed)
    {
        status[failed] = false;
        if (Chain?.GetUnit(failed) is not { } unit)
            return false;
        // Walks back unit by unit: if C failed and B isn't ready, A is tried.
        for (
            var next = Chain.GetPreviousUnit(unit);
            next != null;
            next = Chain.GetPreviousUnit(next)
        )
        {
            if (!IsReady(next.Id))
                continue;
            // The first ready unit decides. If it isn't allowed, the search ends and no cheaper
            // one is tried.
            if (!isAllowed(next.Id))
                return false;
            Note($"{words.Kind} show fail for unit[{unit.Index}]. Fallback to unit[{next.Index}]");
            Show(next.Id);
            return true;
        }
        return false;
    }

    /// <summary>Loads one that is shown as soon as it is there. False when all are there.</summary>
    public bool ShowNextLoaded(string failed)
    {
        // Also taken without a chain. The failed unit is then asked for again after a wait, with
        // no show pending.
        if (Chain?.GetMissingUnit(IsReady, fromCycleStart: false) is not { } missing)
        {
            Retry(failed);
            return false;
        }
        // Set before the request, so that `TakeLoadedOfChain` finds it however soon the load is
        // answered.
        pendingShow = missing.Id;
        Note($"{words.Kind} show fail, no fallback. Requesting unit[{missing.Index}]");
        Request(missing.Id);
        return true;
    }

    /// <summary>Without a chain: the only unit anew, or else another floor.</summary>
    public void RequestAfterFailedShow(string failed, string callback)
    {
        if (failed == Default)
        {
            Request(Default);
            return;
        }
        MarkGone(failed, callback);
        // Asks for another floor than the failed one: after High comes Mid, after Mid or Normal
        // comes High. There is no wait here.
        Request(failed == High ? Mid : High);
    }

    /// <summary>One was seen: the next one is loaded.</summary>
    public void Refill(string unit, string callback, Func<int, string> describe)
    {
        if (Chain != null)
        {
            Chain.SetCycleStartUnit(unit);
            status[unit] = false;
            // The mark is gone and the start is set by now, so the search runs on the new state.
            // When every unit is ready, nothing is loaded.
            if (Chain.GetMissingUnit(IsReady, fromCycleStart: true) is not { } missing)
                return;
            Note(describe(missing.Index));
            Request(missing.Id);
        }
        else if (unit == Default)
            Request(Default);
        else
        {
            MarkGone(unit, callback);
            Request(High);
        }
    }

    void MarkGone(string unit, string callback)
    {
        QuendalLog.Log(FloorTag, $"{words.Callback}{callback} ad unit id : {unit}");
        status[unit] = false;
    }

    // ---- records ----

    public Ilrd Record(AdInfo ad, bool isUsedEcpm) =>
        Ilrd.CreateIlrd(ad, words.Format, CycleId, isUsedEcpm);

    /// <summary>
    /// `CycleId` is read at the moment of the call, here as in the other records, so a record made
    /// after a new climb has begun carries the new number.
    /// </summary>
    public Ilrd ShownRecord(AdInfo ad) =>
        Record(ad, isUsedEcpm: true)
            .WithChain(Chain, ad.Unit, Chain.ShownFloorMultiplier(ad.Unit), false);

    public Ilrd ErrorRecord(string unit, AdError error) =>
        Ilrd.CreateError(error, unit, words.Format, CycleId);

    static void Note(string text) => QuendalLog.Log(PostBidAdUnitManager.Tag, text);

    /// <summary>
    /// The event name is put together from `Kind` and the step: a kind of `Rewarded` gives
    /// `OnRewardedRequested`. Changing the words changes the names that reports receive.
    /// </summary>
    void Report(string step, Ilrd ilrd) =>
        Quendal.AdEventV2($"On{words.Kind}{step}", Ilrd.ConvertToJson(ilrd));
}
