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
    /// Fewest and most victories. Meant are at most half for who taps madly, 35 to 60 of 100 for clumsy players,
    /// 70 to 85 for normal ones and at least 90 for good ones; twenty fights have room for luck.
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
    [InlineData(12)]
    [InlineData(20)]
    [InlineData(60)]
    [InlineData(150)]
    public void BreathDecidesLaterFights(int boss)
    {
        AssertWins(Hands.Idle, boss, 0, 8);
        AssertWins(Hands.Mad, boss, 1, 13);
        AssertWins(Hands.Clumsy, boss, 4, 15);
        AssertWins(Hands.Normal, boss, 12, 19);
        AssertWins(Hands.Good, boss, 16, 20);
    }
}
