/*
 * Follows the end of a run from the win or the broken sword to the forge, through whatever offers
 * stand between. Interface starts a new game at a level, counts the requests for the forge and
 * builds the UIManager with the offers that a test gives it. The tests then say the event that
 * ends the run, let the delay of about a second pass and press buttons on the offers shown.
 * Whatever path is taken, the forge must be asked for once, and only when the last offer is
 * closed.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Tests.Store;
using Ashbrand.Game.Tests.Sword;
using static Ashbrand.Game.Tests.Presentation.Stage;
using static Ashbrand.Game.Tests.Store.Shop;

namespace Ashbrand.Game.Tests.Presentation;

public class RunEndTests
{
    /// <summary>
    /// Starts at zero for each case, because xUnit makes a new instance.
    /// </summary>
    int visits;

    UIManager Interface(int level, Action<UIManager>? set = null)
    {
        Smithy.NewGame().CoreSaveData.ActiveLevelNumber = level;
        new BusListener().Hear<LoadMergeSceneREvent>(_ => visits++);
        var cover = Entity.New("cover").Add<Fader>();
        return Manager<UIManager>(ui =>
        {
            ui.fader = cover;
            // The offers are set while the manager is being added, so a test that passes none gets
            // an interface without offers.
            set?.Invoke(ui);
        });
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(2, false)]
    [InlineData(30, true)]
    [InlineData(30, false)]
    public void WithoutOffersEveryRunEndsAtTheForge(int level, bool isWon)
    {
        Interface(level);
        if (isWon)
            Say(
                new OnHighScoreEndedREvent(IsHorizontalHighScore: true, IsFinishedSwordDoor: false)
            );
        else
            Say(new PlayerSwordBrokenREvent());
        // Nothing may happen at .9 seconds, and the forge is due by 1.1, after a win and a loss
        // alike.
        Play(.9f);
        Assert.Equal(0, visits);
        Play(.2f);
        Assert.Equal(1, visits);
    }

    [Fact]
    public void TheVictoryIsReadBeforeAnAdvertisementComes()
    {
        Interface(30);
        int ads = 0;
        PublisherEvents.PlayLevelAd = () => ads++;
        Say(new OnHighScoreEndedREvent(IsHorizontalHighScore: true, IsFinishedSwordDoor: true));
        Play(.9f);
        // The advertisement waits for the same second, so the player can see that he has won.
        Assert.Equal(0, ads);
        Play(.2f);
        Assert.Equal(1, ads);
    }

    [Fact]
    public void ABrokenSwordIsOfferedThreeTimesAndAlwaysStronger()
    {
        Interface(
            5,
            ui =>
            {
                ui.reviveOfferData = Offer("Revive", offer => offer.hasRewardedButton = true);
                ui.spinOfferData = Offer("Spin");
            }
        );
        // The placeholder is filled in for each offer; the first revival promises 25 and each
        // further one 25 more.
        Template().additionalDescriptionTextFieldList[0]!.Text = "+<power>%";
        foreach (string power in new[] { "+25%", "+50%", "+75%" })
        {
            Say(new PlayerSwordBrokenREvent());
            Play(2);
            var revive = Shown("Revive")!;
            Assert.Equal(power, revive.GetAdditionalTextField(0)!.Text);
            revive.rewardedButton!.myButton!.Press();
            Play(.1f);
        }
        // Three revivals kept him in the run, so the forge was never asked for.
        Assert.Equal(0, visits);
        Say(new PlayerSwordBrokenREvent());
        Play(1.1f);
        // The fourth break brings no revival but the spin, and closing that leads to the forge.
        Assert.Null(Shown("Revive"));
        Shown("Spin")!.CloseButton!.Press();
        Assert.Equal(1, visits);
    }

    /// <summary>Who closes too early misses the prize for now, but not the forge.</summary>
    [Theory]
    [InlineData(.5f, false, false)]
    [InlineData(1.5f, true, false)]
    [InlineData(1.5f, true, true)]
    public void AFullPictureLeadsToThePrize(float seconds, bool isSeen, bool isForAFilm)
    {
        Interface(
            5,
            ui =>
            {
                ui.spinOfferData = Offer("Spin");
                ui.skinInfoOfferData = Offer("Prize", it => it.hasRewardedButton = isForAFilm);
                ui.skinPresentOfferData = Offer("Yours");
            }
        );
        // The second hand is due after this run.
        var looks = Wardrobe.Open(
            Wardrobe.Hand("bare", SwordPartsType.Durability, .05f),
            Wardrobe.Hand("steel", SwordPartsType.Power, .12f)
        );
        Singleton.Get<GameManager>()!.StoreSaveData.CosmeticOfferCounter = 2;
        Manager<CosmeticOfferManager>().EndInitialization();
        Say(new OnHighScoreEndedREvent(IsHorizontalHighScore: true, IsFinishedSwordDoor: false));
        // The spin appears after one second; the rest is the time for which its picture may fill.
        // Half a second is too short, one and a half is enough.
        Play(1 + seconds);
        Shown("Spin")!.CloseButton!.Press();
        Assert.Equal(isSeen ? 0 : 1, visits);
        if (!isSeen)
            return;
        var prize = Shown("Prize")!;
        // The 12% is the power of the steel hand and the 5% the durability of the bare one, so the
        // prize is shown together with what he already has.
        Assert.Equal(
            ["0%", "12%", "5%", "0%", "0%", "0%"],
            prize.additionalDescriptionTextFieldList.Select(label => label!.Text)
        );
        (isForAFilm ? prize.rewardedButton : prize.directClaimButton)!.myButton!.Press();
        // Either button puts the new hand on at once, but the forge still waits until the last
        // panel is closed.
        Assert.Equal(("steel", 0), (looks.GetCurrentHandCostumeData()!.cosmeticName, visits));
        Shown("Yours")!.CloseButton!.Press();
        Assert.Equal(1, visits);
    }
}
