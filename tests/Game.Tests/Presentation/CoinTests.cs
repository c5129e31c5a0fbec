/*
 * Covers two ways to pay coins, and the bag behind random draws. A coin burst pays the score after
 * its flight, while spawned coins pay at once. SpawnRate is a bag that holds each index a fixed
 * number of times and fills itself again when it is empty, so the tests count what comes out
 * instead of fixing the order.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using static Ashbrand.Game.Tests.Presentation.Stage;

namespace Ashbrand.Game.Tests.Presentation;

public class CoinTests
{
    static CoinSpawner Spawner()
    {
        World.Camera = Entity.New("Camera").Add<Camera>();
        return Entity
            .New("Coins")
            .Add<CoinSpawner>(coins =>
            {
                coins.coinBurst = Entity.New("Burst").Add<Burst>();
                coins.collectBurst = Entity.New("Collect").Add<Burst>();
            });
    }

    [Fact]
    public void RewardsThatFlyTogetherAreBothPaid()
    {
        Loop.Reset();
        var score = Manager<ScoreManager>();
        var coins = Spawner();
        coins.IncreaseScoreWithCoinBurst(500);
        Play(.2f);
        // The second reward starts while the first still flies. Neither may replace the other, and
        // a reward of 0 must not disturb them: 500 + 70 = 570.
        coins.IncreaseScoreWithCoinBurst(70);
        coins.IncreaseScoreWithCoinBurst(0);
        Assert.Equal(0, score.GameScore.Value);
        Play(2);
        Assert.Equal(570, score.GameScore.Value);

        coins.IncreaseScoreWithCoinBurst(30);
        // The spawner goes while 30 are still on their way. The debt must be settled then, or the
        // player would lose it.
        coins.Entity.Remove();
        Frames(1);
        Assert.Equal(600, score.GameScore.Value);
    }

    [Theory]
    [InlineData(-1, 10)]
    [InlineData(25, 250)]
    public void CollectedCoinsArePaidAtOnce(int valuePerCoin, int paid)
    {
        Loop.Reset();
        var score = Manager<ScoreManager>();
        Spawner().SpawnCoins(Vector3.UnitZ, 10, valuePerCoin);
        Assert.Equal(paid, score.GameScore.Value);
    }

    /// <summary>Whatever the draws ask for, a whole bag gives each index as often as it was put in.</summary>
    [Fact]
    public void ABagGivesWhatWasPutIn()
    {
        Loop.Reset();
        int[] counts = [5, 6, 8, 10];
        var bag = new SpawnRate(counts);
        bag.SetNewRatio([0, 3, 45, 0]);
        for (int pass = 0; pass < 50; pass++)
        {
            var drawn = new int[counts.Length];
            for (int draw = 0; draw < counts.Sum(); draw++)
                drawn[draw % 3 == 0 ? bag.Get() : bag.GetWithRatio()]++;
            Assert.Equal(counts, drawn);
        }
    }

    [Fact]
    public void WhatIsTakenOutOfABagCanBePutBack()
    {
        Loop.Reset();
        var bag = new SpawnRate([2, 1]);
        Assert.True(bag.TryGetSpecificCount(0, 5, out int taken));
        Assert.Equal(2, taken);
        Assert.False(bag.TryGetSpecificCount(0, 1, out _));
        // Asking for 5 took the 2 that were there. Giving back 9 restores no more than those 2, so
        // the next attempt is refused and the bag again holds 0, 0 and 1.
        Assert.True(bag.TryGiveBack(0, 9));
        Assert.False(bag.TryGiveBack(0, 1));
        Assert.Equal([0, 0, 1], new[] { bag.Get(), bag.Get(), bag.Get() }.Order());
    }
}
