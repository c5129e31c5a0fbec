/*
 * Checks what the death of a target sets off: money, events, star bonuses, ore drops and the
 * offers of the target manager. A test builds an Orchard, then grows targets and ends them with
 * Kill or the sword, and reads the results from the Orchard's managers. Saved records go in
 * through the Orchard's callback, which runs before those managers are constructed.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Targets.Orchard;

namespace Ashbrand.Game.Tests.Targets;

public class EndTests
{
    [Fact]
    public void PaysOnce()
    {
        var orchard = new Orchard();
        var deaths = Hear<OnSliceTargetDeathREvent>();
        var quests = Hear<QuestEvent>();
        // Health 5 is below the sword's power of 10, so the first blow kills. The second blow and
        // Kill then meet a dead target and must add no money, death or quest.
        var target = Grow(it => (it.health, it.questType) = (5, QuestType.Log));
        target.OnSwordHit(orchard.Sword, false);
        target.OnSwordHit(orchard.Sword, false);
        target.Kill();
        Play(1 * FrameSeconds);
        Assert.Equal((7, 1, false), (orchard.Money, deaths.Count, target.IsAlive()));
        // The order counts as well: the target's own quest type, then the general one, then the
        // money.
        Assert.Equal(
            [QuestType.Log, QuestType.SliceObject, QuestType.EarnedMoney],
            quests.Select(quest => quest.QuestType)
        );
    }

    [Theory]
    [InlineData(7, false, 14)]
    [InlineData(7, true, 7)]
    // One that pays less than nothing takes nothing.
    [InlineData(-99, false, 0)]
    public void DoubleIncomePaysTwice(int reward, bool carriesMoney, float money)
    {
        var orchard = new Orchard();
        orchard.Scores.SetDoubleIncome(true);
        // With canAddMoney set the reward stays at 7 although double income is on.
        Grow(it => (it.rewardValue, it.canAddMoney) = (reward, carriesMoney)).Kill();
        Assert.Equal(money, orchard.Money);
    }

    /// <summary>
    /// Half of the reward comes on top for one star; odd records of edited files do no harm.
    /// </summary>
    [Theory]
    [InlineData(-1, 10)]
    [InlineData(-7, 10)]
    [InlineData(0, 15)]
    [InlineData(2, 25)]
    [InlineData(int.MaxValue, 25)]
    public void StarsPay(int starLevel, float money)
    {
        // Two records share one ID and the first must win, since the second would pay 20 in all
        // rows. Levels count from 0: level 0 gives 10 + 5 and level 2 gives 10 + 3 * 5. Higher
        // levels are held at 2, and negative ones add nothing.
        var orchard = new Orchard(game =>
            game.RemoteSaveData.SliceTargetSaveDataList = [
                new() { ID = Kind, StarLevel = starLevel },
                new() { ID = Kind, StarLevel = 1 },
            ]
        );
        Grow(it => it.rewardValue = 10).Kill();
        Assert.Equal(money, orchard.Money);
    }

    [Fact]
    public void OresDropThreeTimesAtMost()
    {
        var orchard = new Orchard();
        // A chance of 100 takes luck out of the test, so only the limit can keep five kills down
        // to three ores.
        orchard.Kinds.sliceTargetCatalog[0].oreChangeRatioList = [100];
        for (int i = 0; i < 5; i++)
            Grow().Kill();
        Assert.Equal([1, 1, 1], orchard.Game.OreSaveData.ActiveTotalEarnedOreSlotsByLevelList);
    }

    [Fact]
    public void StarsAreOfferedInTheirOrder()
    {
        var orchard = new Orchard();
        var kinds = orchard.Kinds;
        var changes = new List<(string, int)>();
        kinds.OnChangeStarLevel.Add((id, level) => changes.Add((id, level)));
        Assert.True(kinds.TryGetSliceTargetOfferData(out var offer));
        Assert.Equal(
            (Kind, 50, 2),
            (offer.id, kinds.GetIncomeRatio(Kind), kinds.GetOreChanceRatio(Kind))
        );
        // A kind without a record starts below level 0, so three upgrades report 0, 1 and 2. After
        // that no offer is made.
        for (int i = 0; i < 3; i++)
            kinds.UpgradeSliceTarget(Kind);
        Assert.Equal([(Kind, 0), (Kind, 1), (Kind, 2)], changes);
        Assert.False(kinds.TryGetSliceTargetOfferData(out _));

        // With index 0 as the last one shown, the next offer is index 1 of orderList, and making
        // it stores that index.
        orchard.Game.RemoteSaveData.LastShownSliceTargetOffer = 0;
        Assert.True(kinds.TryGetSliceTargetOfferData(out offer));
        Assert.Equal(("log", 1), (offer.id, orchard.Game.RemoteSaveData.LastShownSliceTargetOffer));
        Assert.Equal(-1, kinds.GetOldIncomeRatio("nobody"));
    }
}
