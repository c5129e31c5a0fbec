/*
 * Covers the income boost, the levels at which offers come and the buttons shown before a run.
 * Boost makes the button controller, and Begin hands it to a StartUpgradeManager and ends that
 * manager's initialization; presses and published events do the rest.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Tests.Sword;
using static Ashbrand.Game.Tests.Presentation.Stage;

namespace Ashbrand.Game.Tests.Progression;

public class BoostTests
{
    static StartUpgradeButtonIncome Boost()
    {
        var place = Entity.New("boost");
        return place.Add<StartUpgradeButtonIncome>(it => it.upgradeButton = place.Add<Button>());
    }

    static StartUpgradeManager Begin(StartUpgradeButtonIncome boost)
    {
        var start = Manager<StartUpgradeManager>(it =>
        {
            it.buttonsRoot = Entity.New("boosts");
            it.buttonControllers = new() { [StartUpgradeType.Income] = boost };
        });
        start.EndInitialization();
        return start;
    }

    [Fact]
    public void ABoostIsPaidOnceAndLastsUntilTheForge()
    {
        Smithy.NewGame();
        var ads = Entity.New("ads").Add<AdsManager>();
        var boost = Boost();
        Begin(boost);
        // A press activates nothing yet: it leaves a reward in CurrentAdReward, whose callbacks
        // decide. After a failure the boost stays off and can be asked for again.
        boost.upgradeButton!.Press();
        ads.CurrentAdReward!.OnRewardFailed();
        Assert.False(boost.IsActivated);

        boost.upgradeButton.Press();
        var paid = ads.CurrentAdReward!;
        paid.OnReward();
        Assert.True(boost.IsActivated);
        // While the boost is active a press must not ask for another ad, so the reward object
        // stays the same.
        boost.ButtonPressed();
        Assert.Same(paid, ads.CurrentAdReward);

        Say(new OnMergeAreaOpenedREvent());
        Assert.Equal((false, true), (boost.IsActivated, boost.upgradeButton.Usable));
    }

    /// <summary>Behind its end every fourth level.</summary>
    [Theory]
    [InlineData("12,22", new[] { 12, 22, 26, 30 })]
    [InlineData("12,x,22", new[] { 12, 22, 26, 30 })]
    [InlineData("12,22,x", new int[0])]
    [InlineData("12,22,", new int[0])]
    [InlineData("", new int[0])]
    public void AnOfferComesAtTheLevelsOfItsList(string list, int[] levels)
    {
        Loop.Reset();
        // Past the last entry the step of 4 goes on: 22, 26, 30. An unreadable entry in the middle
        // is skipped, but an unreadable last one cancels the whole list, even level 12.
        var rule = new RemoteLevels("levels", list);
        Assert.Equal(
            levels,
            Enumerable.Range(1, 30).Where(it => OfferRules.CheckSpecificModdedLevel(rule, it, 4))
        );
    }

    [Fact]
    public void TheFirstTouchEndsWhatALevelOffers()
    {
        Smithy.NewGame();
        var start = Begin(Boost());
        Assert.True(start.buttonsRoot!.Shown);
        Say(new OnFirstTouchREvent());
        Play(.1f);
        Assert.False(start.buttonsRoot.Shown);
        // Once a touch has ended the offers, Show cannot bring them back.
        start.Show();
        Assert.False(start.buttonsRoot.Shown);
    }
}
