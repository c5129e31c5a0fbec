/*
 * Tests the larger offer popups: when they can be closed, how an advertisement pays, the second
 * chance after a refusal, the waiting queue and the promise of extras. Offer and Prepare supply
 * the popup data, OpenPopup shows it, and Play moves time on so that delayed buttons, countdowns
 * and removal can happen. Loop.Reset comes first wherever popups are opened, so none is left from
 * another test.
 */
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using static Ashbrand.Game.Tests.Presentation.Stage;
using static Ashbrand.Game.Tests.Store.Shop;

namespace Ashbrand.Game.Tests.Store;

public class OfferTests
{
    [Fact]
    public void AnOfferCanBeClosedOnceItsPlayerHasSeenIt()
    {
        Loop.Reset();
        var popup = Offer("Ores").OpenPopup(null)!;
        int closed = 0;
        popup.OnPopupClosedAction += () => closed++;
        Assert.True(popup.IsDirectActive);
        // The close button appears between 2.4 and 2.6 seconds after opening.
        Play(2.4f);
        Assert.False(popup.CloseButton!.Entity.Shown);
        Play(.2f);
        Assert.True(popup.CloseButton.Entity.Shown);
        popup.CloseButton.Press();
        // A second close, before the popup is gone, must not raise the event again.
        popup.ClosePopup();
        Play(.1f);
        Assert.Equal(1, closed);
        Assert.False(popup.IsAlive());
    }

    [Fact]
    public void AnOfferOpensOverAHaltedGame()
    {
        Loop.Reset();
        Clock.IsHalted = true;
        var offer = Offer("Ores").OpenPopup(null)!;
        // The opening animation and the delay of the close button must go on while the game clock
        // stands still, or the player would be stuck behind the offer.
        Play(3);
        Assert.Equal(Vector3.One, offer.midGroundRoot!.LocalScale);
        Assert.True(offer.closeButton!.Entity.Shown);
    }

    [Fact]
    public void AnAdvertisementPaysOnceAndOnlyWhenItWasWatched()
    {
        Loop.Reset();
        // No film is played here. The test takes the reward that the button left in
        // `CurrentAdReward` and answers in place of the advertisement.
        var ads = Entity.New("ads").Add<AdsManager>();
        var popup = Offer(
                "Revive",
                offer => (offer.hasRewardedButton, offer.closeOnClaim) = (true, false)
            )
            .OpenPopup(null)!;
        int paid = 0;
        popup.OnRewardedClaimedAction += () => paid++;
        var button = popup.rewardedButton!.myButton!;
        Assert.False(button.Usable);
        // The button is locked at first and can be used after .8 seconds.
        Play(.8f);
        Assert.True(button.Usable);

        button.Press();
        // A failed film pays nothing and leaves the offer open to another try; the successful one
        // locks the button for good.
        ads.CurrentAdReward!.OnRewardFailed();
        Assert.Equal(0, paid);
        button.Press();
        ads.CurrentAdReward!.OnReward();
        Assert.Equal((1, false), (paid, button.Usable));
        button.Press();
        Assert.Equal(1, paid);
        Assert.Equal("RW_Revive", new OfferAdReward(popup, Offer("Revive")).GetRewardName());
    }

    /// <summary>The advertisement of the second offer pays what the first one had promised.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AClosedOfferGetsASecondChance(bool isTaken)
    {
        Loop.Reset();
        var second = new PopupDataCooldownOffer { hasRewardedButton = true, duration = 4 };
        Prepare(second, "Last chance");
        var first = Offer(
                "Double",
                offer =>
                {
                    offer.hasRewardedButton = offer.hasCooldown = true;
                    // Closing the first offer brings up the second. The first stays alive behind
                    // it, since its own claim event is the one that pays.
                    offer.cooldownOfferData = second;
                }
            )
            .OpenPopup(null)!;
        int paid = 0;
        first.OnRewardedClaimedAction += () => paid++;
        first.CloseButton!.Press();
        Play(2);
        var follower = Shown("Last chance")!;
        // 2 of the 4 seconds have passed, so the bar stands at about half.
        Assert.InRange(follower.GetAdditionalImage(0)!.Fill, .45f, .55f);
        Assert.True(first.IsAlive());
        if (isTaken)
            follower.rewardedButton!.myButton!.Press();
        else
            Play(2.2f);
        // The other case has waited 4.2 seconds, past the 4 allowed. Whether taken or run out,
        // both popups must then be gone.
        Play(.1f);
        Assert.Equal(isTaken ? 1 : 0, paid);
        Assert.False(first.IsAlive() || follower.IsAlive());
    }

    [Theory]
    [InlineData("1,10,4", true)]
    [InlineData("0,10,4", false)]
    [InlineData("1,10", false)]
    [InlineData("1,soon,4", false)]
    [InlineData("", false)]
    public void AnOfferForMoneyNeedsAWholeRule(string text, bool isOn) =>
        Assert.Equal(isOn, OfferRule.ReadWhole(new NumberRow(text)).IsOn);

    [Fact]
    public void WaitingOffersComeOneByOneAfterAClose()
    {
        Loop.Reset();
        var offers = Manager<OfferManager>();
        var shown = new List<int>();
        for (int i = 1; i <= 4; i++)
        {
            // A `for` loop has one variable for all rounds, so without this copy each queued
            // action would add the final value of `i`.
            int number = i;
            offers.QueuePopup(() => shown.Add(number));
        }
        Close();
        // Two closes in a row still release one offer, about five seconds later: none after 4.8,
        // one after 5.3.
        Close();
        Play(4.8f);
        Assert.Empty(shown);
        Play(.5f);
        Assert.Equal([1], shown);

        offers.StopQueue();
        // While the queue is stopped a close releases nothing, but the waiting offers are kept for
        // StartQueue.
        Close();
        Play(6);
        Assert.Equal([1], shown);
        offers.StartQueue();
        Play(6);
        Close();
        Play(6);
        Close();
        Play(6);
        // The fourth had found no place.
        Assert.Equal([1, 2, 3], shown);

        // Each call also proves that the manager knows the popup while it is open and forgets it
        // on closing.
        void Close()
        {
            var popup = Offer("Any").OpenPopup(null)!;
            Assert.Same(popup, offers.CurrentShownPopup);
            popup.ClosePopup();
            Assert.Null(offers.CurrentShownPopup);
        }
    }

    /// <summary>Who watches many advertisements gets more, as soon as that is one whole thing.</summary>
    [Theory]
    [InlineData(.4f, -1, false)]
    [InlineData(1, 1, true)]
    public void OnlyWhatIsGivenIsPromised(float rate, int count, bool isPromised)
    {
        Loop.Reset();
        Remote.Set("v22_rewarded_base_offer_mode", "1");
        Preferences.Set("WatchedRewardedCount", 10);
        // The mode is worked out from the remote value and the count of watched films, so both
        // have to be set before.
        OfferStatic.DetermineRewardedBasedOfferMode();
        var popup = Offer("Ores").OpenPopup(null)!;
        var promise = Entity.New("promise", popup.Entity);
        // Hidden beforehand, so that it can be visible at the end only if the call showed it.
        promise.Shown = false;
        popup.extrasContainer = promise.Add<ExtrasRootContainer>(it => it.extrasRoot = promise);
        // A rate of .4 doesn't make one whole thing, so the answer is -1 and the promise stays
        // hidden. A rate of 1 gives 1 and shows it.
        Assert.Equal(count, OfferStatic.SetDoubleOfferExtrasRoot(popup, rate, "+", "", 1));
        Assert.Equal(isPromised, promise.Shown);
    }
}
