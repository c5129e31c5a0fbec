/*
 * Checks what pickups give: money, ore, sword durability, and the super ore that takes several
 * hits. Lay puts a pickup down and plays a frame, and Pass moves a CollectableTrigger through it
 * and takes it away again, which counts as one collection or one hit. The results are read from
 * the Orchard's score, sword and ore records.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Targets.Orchard;

namespace Ashbrand.Game.Tests.Targets;

public class PickupTests
{
    static CollectableBase Lay(Action<CollectableBase> set)
    {
        var pickup = Put("pickup").Add(set);
        Play(1 * FrameSeconds);
        return pickup;
    }

    static void Pass(CollectableBase pickup)
    {
        var hand = Put("hand");
        hand.Add<CollectableTrigger>();
        hand.Position = pickup.Entity.Position;
        Play(2 * FrameSeconds);
        hand.Remove();
        Play(1 * FrameSeconds);
    }

    [Theory]
    [InlineData(3, .5f, 4)]
    [InlineData(5, .5f, 8)]
    // Five coins of 2, and the rest beside them.
    [InlineData(8, .5f, 12)]
    [InlineData(-3, 0, 0)]
    public void MoneyIsPaidToTheLastCoin(int value, float more, float money)
    {
        var orchard = new Orchard();
        Entity.New("coins").Add<CoinSpawner>();
        // The value grows by the rate and is then rounded, with halves going to the even number: 3
        // * 1.5 = 4.5 pays 4, while 5 * 1.5 = 7.5 pays 8. A negative value pays nothing and takes
        // nothing.
        var pickup = Lay(it => (it.value, it.increaseRatePerLevel) = (value, more));
        Pass(pickup);
        Assert.Equal((money, false), (orchard.Money, pickup.IsAlive()));
    }

    [Fact]
    public void OresAndDurabilityGoWhereTheyBelong()
    {
        var orchard = new Orchard();
        orchard.Sword.SetDurability(100, 50);
        Pass(Lay(it => (it.collectableType, it.value) = (CollectableTypes.Durability, 30)));
        Assert.True(orchard.Sword.CurrentDurability > 50);
        Pass(Lay(it => (it.collectableType, it.value) = (CollectableTypes.Ore, 30)));
        Pass(Lay(it => (it.collectableType, it.fakeCollect) = (CollectableTypes.Ore, true)));
        // An ore counts as one whatever its value, so 30 adds a single entry of 1. The pickup with
        // fakeCollect adds none.
        Assert.Equal([1], orchard.Game.OreSaveData.ActiveTotalEarnedOreSlotsByLevelList);
    }

    [Fact]
    public void TheSuperOreLosesItsChainFirst()
    {
        _ = new Orchard();
        var stuns = Hear<PlayerStunnedREvent>();
        List<Body> Pieces(int count) =>
            [
                .. Enumerable
                    .Range(0, count)
                    .Select(_ => Entity.New("piece").Add<Body>(it => it.Held = true)),
            ];
        // Six links over four hits make 1.5 a hit, and fractions are dropped: 1, 3 and 4 have
        // fallen after three hits. The fourth hit frees the ore and no further link.
        var (links, locks, ore) = (Pieces(6), Pieces(2), Pieces(5));
        var pickup = Lay(it =>
            (it.collectableType, it.hitCountToDeath, it.stunOnHit) = (
                CollectableTypes.SuperOre,
                4,
                true
            )
        );
        Entity
            .New("chain")
            .Add<SuperOreController>(it =>
                (it.collectableBase, it.chainPartList, it.lockPartList, it.orePartList) = (
                    pickup,
                    links,
                    [.. locks],
                    ore
                )
            );
        var fallen = new List<int>();
        for (int i = 0; i < 4; i++)
        {
            // Asked before each pass, this shows that the ore still holds after three hits.
            Assert.All(ore, piece => Assert.True(piece.Held));
            Pass(pickup);
            // The locks fall with the first hit and do not wait for the links.
            Assert.All(locks, piece => Assert.False(piece.Held));
            fallen.Add(links.Count(piece => !piece.Held));
        }
        Assert.Equal([1, 3, 4, 4], fallen);
        Assert.All(ore, piece => Assert.False(piece.Held));
        Assert.True(SessionStatic.SuperOreCollected);
        Assert.False(pickup.IsAlive());
    }
}
