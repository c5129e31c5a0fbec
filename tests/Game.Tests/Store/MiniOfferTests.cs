/*
 * Plays through small offers that run for a limited time, come back after a pause and may be
 * announced by a larger popup. A test fills in a PopupMiniOfferData, passes it to Prepare, opens
 * it and lets seconds pass with Play. Least and greatest delays are set equal, so the moments are
 * known exactly. Claims are made by pressing the popup's rewarded button, or that of its
 * announcement.
 */
using Ashbrand.Game.Store;
using static Ashbrand.Game.Tests.Presentation.Stage;
using static Ashbrand.Game.Tests.Store.Shop;

namespace Ashbrand.Game.Tests.Store;

public class MiniOfferTests
{
    const int Duration = 4;
    const int Pause = 3;

    /// <summary>Each time it helps a little longer.</summary>
    [Fact]
    public void WhoTakesASmallOfferGetsItForSomeSecondsAndThenAgain()
    {
        Loop.Reset();
        var offer = new PopupMiniOfferData
        {
            hasRewardedButton = true,
            hasMultipleRewarded = true,
            hasTimeLimit = true,
            duration = Duration,
            durationText = "<value> seconds",
            enableRespawn = true,
            respawnDurationMin = Pause,
            respawnDurationMax = Pause,
            enableFade = false,
        };
        Prepare(offer, "Magnet");
        // The popup has to outlive the claim, because its button is pressed again after the pause.
        offer.closeOnClaim = false;
        var popup = offer.OpenPopup(null)!;
        var button = popup.rewardedButton!.myButton!;
        var ready = Entity.New("ready");
        // The order matters: the first root is shown while the offer can be taken, the second
        // while it runs.
        popup.additionalRootList = [ready, Entity.New("running")];
        int ended = 0;
        popup.SetAdditionalAction(() => ended++, PopupMiniOfferData.DurationEndKey);
        Play(1);
        Assert.Equal("4 seconds", popup.GetDescription());

        button.Press();
        Play(Duration / 2f);
        Assert.Equal((0, false), (ended, ready.Shown));
        // After 2 of 4 seconds the bar is about half full.
        Assert.InRange(popup.GetAdditionalImage(0)!.Fill, .4f, .6f);
        // 4.5 seconds after the claim the offer has ended, but it can't be taken again until the
        // pause of 3 is over.
        Play(Duration / 2f + .5f);
        Assert.Equal((1, false), (ended, ready.Shown));

        Play(Pause);
        // The second round lasts 4 + 2 = 6 seconds. So 5 seconds after the next claim it still
        // runs, and after 7 it has ended.
        Assert.Equal(("6 seconds", true), (popup.GetDescription(), ready.Shown));
        button.Press();
        Play(Duration + 1);
        Assert.Equal(1, ended);
        Play(2);
        Assert.Equal(2, ended);
    }

    [Fact]
    public void ItsAnnouncementWaitsUntilNoOtherOfferIsOpen()
    {
        Loop.Reset();
        // The announcement depends on this manager, which knows whether another offer is open.
        Manager<OfferManager>();
        var offer = new PopupMiniOfferData
        {
            hasRewardedButton = true,
            ignoreQueue = true,
            enableStartDelay = true,
            startDelayMin = 1,
            startDelayMax = 1,
            presentWithPopup = true,
            presentationOffer = Offer("News", it => it.hasRewardedButton = true),
        };
        Prepare(offer, "Magnet");
        int claimed = 0;
        offer.OpenPopup(null)!.OnRewardedClaimedAction += () => claimed++;
        var other = Offer("Other").OpenPopup(null)!;
        // The start delay of 1 is over by now, so it is the other popup alone that holds the
        // announcement back.
        Play(2);
        Assert.Null(Shown("News"));
        other.ClosePopup();
        Play(6);
        Shown("News")!.rewardedButton!.myButton!.Press();
        // The button pressed belongs to the announcement, but the claim arrives at the small
        // offer.
        Assert.Equal(1, claimed);
    }

    /// <summary>The announcement is still open then, and closes later.</summary>
    [Fact]
    public void WhoTakesItBesideItsAnnouncementHasItToTheEnd()
    {
        Loop.Reset();
        Manager<OfferManager>();
        var offer = new PopupMiniOfferData
        {
            hasRewardedButton = true,
            ignoreQueue = true,
            hasTimeLimit = true,
            duration = Duration,
            enableStartDelay = true,
            startDelayMin = 1,
            startDelayMax = 1,
            enableFade = true,
            fadeMin = 1,
            fadeMax = 1,
            presentWithPopup = true,
            presentationOffer = Offer("News", it => it.hasRewardedButton = true),
        };
        Prepare(offer, "Magnet");
        offer.closeOnClaim = false;
        var popup = offer.OpenPopup(null)!;
        var running = Entity.New("running");
        popup.additionalRootList = [Entity.New("ready"), running];
        Play(2);
        // Taken on the small offer itself while the announcement may still be open. Closing that
        // one afterwards must not end what is already running.
        popup.rewardedButton!.myButton!.Press();
        Play(.5f);
        Shown("News")?.ClosePopup();
        // .5 + 3 = 3.5 seconds since the claim, just short of the 4 it lasts.
        Play(Duration - 1);
        Assert.True(running.Shown);
    }
}
