/*
 * Checks the local store: what may be bought, how long it lasts, how receipts survive and how the
 * card asks the player. Open gives a store with three products that is ready to sell; purchases
 * are answered through a callback in later frames and gathered in answers. With Answer set the
 * store decides at once without the card, otherwise a tap or Escape has to do it. Receipts go
 * through Files, so a second LocalStore can show what was really kept.
 */
namespace Ashbrand.Engine.Tests.Services;

public class StoreTests
{
    readonly List<bool> answers = [];

    /// <summary>
    /// The store becomes ready with the first frame. Its answer to the opening is cleared, so that
    /// answers holds purchases only.
    /// </summary>
    LocalStore Open()
    {
        var store = new LocalStore();
        store.Open(
            [
                new("no_ads", ProductKind.Lasting, "No ads", 4.99f),
                new("ores", ProductKind.Consumable, "Ten ores", 2),
                new("club", ProductKind.Subscription, "Club", 1.5f),
            ],
            answers.Add
        );
        Assert.False(store.IsReady);
        Frames(1);
        Assert.True(store.IsReady);
        answers.Clear();
        return store;
    }

    [Fact]
    public void WhatLastsIsSoldOnceAndStaysBought()
    {
        Loop.Reset();
        var store = Open();
        store.Answer = true;

        // All six are asked for before a frame runs and answered in this order. The second
        // "no_ads" is refused as already owned, and "nothing" is no product.
        foreach (string key in (string[])["no_ads", "no_ads", "ores", "ores", "club", "nothing"])
            store.Buy(key, answers.Add);
        Assert.Empty(answers);
        Frames(1);

        // Of what is used up there is one a day.
        Assert.Equal([true, false, true, false, true, false], answers);
        Assert.Equal(
            (true, false, true),
            (store.IsOwned("no_ads"), store.IsOwned("ores"), store.IsSubscribed("club"))
        );
        Assert.False(store.IsSubscribed("no_ads"));
        Assert.Equal("$2.00", store.PriceOf("ores"));
        Assert.True(new LocalStore().IsOwned("no_ads"));
    }

    /// <summary>Whichever term was bought, nothing more is sold while it runs.</summary>
    [Theory]
    [InlineData("{}", 7)]
    [InlineData("{\"Owned\":[\"year\",\"no_ads\"]}", 365)]
    [InlineData("{\"SubscribedUntil\":\"for ever\"}", 7)]
    public void ASubscriptionEndsWithItsLastDay(string receipts, int days)
    {
        Loop.Reset();
        var today = new Today();
        Clock.Calendar = today;
        Files.Write("/StoreReceipts.velmor", receipts);
        var store = new LocalStore { Answer = true };
        store.Open(
            [
                new("week", ProductKind.Subscription, "Week", 1) { Days = 7 },
                new("year", ProductKind.Subscription, "Year", 9) { Days = 365 },
            ],
            _ => { }
        );
        Frames(1);
        // Old receipts have no date: their time begins now.
        store.Buy("week", answers.Add);
        Frames(1);
        Assert.Equal([days == 7], answers);

        today.Days = days;
        // While one term runs, both subscriptions count as owned. The last day still belongs to
        // it, and the day after ends both.
        Assert.True(store.IsOwned("week") && store.IsOwned("year"));
        today.Days = days + 1;
        Assert.False(store.IsOwned("week") || store.IsSubscribed("year"));
    }

    sealed class Today : TimeProvider
    {
        public int Days { get; set; }

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        /// <summary>
        /// A fixed noon plus whole days, in UTC, keeps the result free of the machine's date and
        /// time zone.
        /// </summary>
        public override DateTimeOffset GetUtcNow() =>
            new DateTimeOffset(2025, 2, 24, 12, 0, 0, TimeSpan.Zero).AddDays(Days);
    }

    [Fact]
    public void ReceiptsAreKeptAndBrokenOnesMovedAside()
    {
        Loop.Reset();
        var store = Open();
        store.Answer = true;
        store.Buy("no_ads", answers.Add);
        Frames(1);
        Assert.True(new LocalStore().IsOwned("no_ads"));

        // This is proper JSON, but a number stands where the list belongs, so the whole file
        // counts as broken.
        Files.Write("/StoreReceipts.velmor", "{\"Owned\":7}");
        Assert.False(new LocalStore().IsOwned("no_ads"));
        Assert.True(Files.Exists("/StoreReceipts.velmor.broken1"));
    }

    [Theory]
    [InlineData(-110, true)]
    [InlineData(-300, false)]
    public void ACardAsksThePlayer(float height, bool isBought)
    {
        Loop.Reset();
        var store = Open();
        store.Buy("no_ads", answers.Add);
        Frames(2);

        // Press and release arrive before the same frame and still have to count as a tap. Which
        // button is hit depends on the height alone.
        Pointer.Feed(0, new Vector2(540, 960 + height), true);
        Pointer.Feed(0, new Vector2(540, 960 + height), false);
        Frames(3);

        Assert.Equal([isBought], answers);
        Assert.Equal(isBought, store.IsOwned("no_ads"));
    }

    [Fact]
    public void EscapeDeclinesACardAndReachesNothingBelow()
    {
        Loop.Reset();
        bool isHeardBelow = false;
        // The probe looks in each of its frames and the flag keeps any hit, so a key seen for one
        // frame only would be noticed.
        Entity
            .New("Shop")
            .Add<Probe>(shop => shop.Frame = () => isHeardBelow |= Keys.WentDown(Keys.Escape));
        Open().Buy("no_ads", answers.Add);
        Frames(2);
        Keys.Feed(Keys.Escape);
        Frames(3);
        Assert.Equal([false], answers);
        Assert.False(isHeardBelow);
    }
}
