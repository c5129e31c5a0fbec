/*
 * Plays the whole life of a full-screen advertisement with state kept by unit: Load posts
 * FinishLoad, which fills Ready or reports a failure, and Show posts Display, which empties Ready
 * and opens an AdCard. The card's end comes back through End. Both kinds count their cards in the
 * shared LocalAds, which also sets how long a card stays.
 */
namespace Ashbrand.Engine;

/// <summary>Loads at once, for a price that changes from load to load, and pays it to nobody.</summary>
public sealed class LocalFullScreenAds(LocalAds ads, string format, bool hasReward) : IFullScreenAds
{
    sealed class Unit
    {
        public double Floor;
        public bool IsLoading;
        public AdInfo? Ready;
    }

    /// <summary>Dollars for a thousand advertisements, as floors are.</summary>
    static readonly double[] offers = [12, 8, 20, 5];

    readonly Dictionary<string, Unit> units = [];
    int loads;

    public AdEvents Events { get; } = new();

    public bool IsReady(string unit) => Of(unit).Ready != null;

    public void SetExtra(string unit, string key, string value)
    {
        // The key plays no part: any value that reads as a number becomes the floor, and other
        // values are ignored.
        if (Numbers.TryRead(value, out float floor))
            Of(unit).Floor = floor;
    }

    public void Load(string unit)
    {
        var (state, floor) = (Of(unit), Of(unit).Floor);
        // A floor holds for one load. It is used up even when a load is already under way, which
        // keeps the floor it started with.
        state.Floor = 0;
        if (state.IsLoading)
            return;
        state.IsLoading = true;
        Loop.Post(() => FinishLoad(unit, state, floor));
    }

    void FinishLoad(string unit, Unit state, double floor)
    {
        state.IsLoading = false;
        if (state.Ready == null)
        {
            // Failed loads use up an offer too. With a floor of 10 the first load gets 12 and pays
            // .012 dollars, the second fails at 8, and the third gets 20.
            double offer = offers[loads++ % offers.Length];
            if (offer < floor)
            {
                string text = $"{offer} is offered, {floor} is asked.";
                Events.LoadFailed.Raise(unit, new AdError(204, "NO_FILL", text));
                return;
            }
            state.Ready = new AdInfo(unit, format)
            {
                Network = "Make-believe",
                NetworkPlacement = $"{format} card",
                Creative = $"card {loads}",
                Revenue = offer / 1000,
                Precision = "exact",
            };
        }
        Events.Loaded.Raise(state.Ready);
    }

    public void Show(string unit) => Loop.Post(() => Display(unit, Of(unit)));

    void Display(string unit, Unit state)
    {
        if (state.Ready is not { } ad || Card.IsOpen)
        {
            string text = Card.IsOpen ? "Another card is open." : "Nothing is loaded.";
            Events.DisplayFailed.Raise(unit, new AdError(-1, "NOT_READY", text));
            return;
        }
        // Emptied before the listeners run, so that one of them can already ask for the next load.
        // A failed display leaves a loaded advertisement ready.
        state.Ready = null;
        Events.Displayed.Raise(ad);
        Events.RevenuePaid.Raise(ad);
        if (ads.Seconds > 0)
            Card.Open(
                new AdCard(ads.Shown++, ads.Seconds, hasReward, isWatched => End(ad, isWatched))
            );
        else
            End(ad, isWatched: true);
    }

    void End(AdInfo ad, bool isWatched) =>
        Loop.Post(() =>
        {
            // The reward comes before Hidden, so whoever goes on at Hidden already knows of it.
            if (hasReward && isWatched)
                Events.RewardEarned.Raise(ad);
            Events.Hidden.Raise(ad);
        });

    Unit Of(string unit)
    {
        if (!units.TryGetValue(unit, out var state))
            units[unit] = state = new Unit();
        return state;
    }
}
