using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Battle;

/// <summary>
/// First tries with the sword that players own by then. Who minds his breath wins most of them; who only
/// taps as fast as he can, or lazily, loses most.
/// </summary>
public class FightOutcomeTests
{
    const int Fights = 20;

    /// <summary>
    /// Fewest and most victories. Meant are 16 to 39 of 100 for who taps madly, 64 to 82 for normal players
    /// and at least 83 for good ones; twenty fights have room for luck.
    /// </summary>
    static void AssertWins(Hands hands, int boss, int least, int most)
    {
        int wins = FightPlayer.WinsOf(hands, boss, Fights);
        Assert.True(wins >= least && wins <= most, $"{hands.Name}: {wins} of {Fights}");
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void TheFirstBossFallsToEveryone()
    {
        AssertWins(Hands.Idle, 1, 19, 20);
        AssertWins(Hands.Mad, 1, 19, 20);
        AssertWins(Hands.Normal, 1, 19, 20);
        AssertWins(Hands.Good, 1, 19, 20);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(10)]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(150)]
    public void BreathDecidesLaterFights(int boss)
    {
        AssertWins(Hands.Idle, boss, 0, 10);
        AssertWins(Hands.Mad, boss, 1, 10);
        AssertWins(Hands.Normal, boss, 10, 18);
        AssertWins(Hands.Good, boss, 15, 20);
    }
}
