using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Battle;

/// <summary>Who minds his breath wins most fights; who only taps as fast as he can loses most.</summary>
public class FightOutcomeTests
{
    const int Fights = 4;

    static readonly int[] bosses = [4, 10, 30, 60];

    static int WinsOf(Hands hands, int boss)
    {
        int wins = FightPlayer.WinsOf(hands, boss, Fights);
        Assert.Empty(Log.Errors);
        return wins;
    }

    [Fact]
    public void TheFirstBossIsForLearning() => Assert.Equal(Fights, WinsOf(Hands.Mad, 1));

    [Fact]
    public void BreathDecidesLaterFights()
    {
        int all = Fights * bosses.Length;
        Assert.InRange(bosses.Sum(boss => WinsOf(Hands.Normal, boss)), all * .55f, all * .95f);
        Assert.InRange(bosses.Sum(boss => WinsOf(Hands.Mad, boss)), all * .05f, all * .5f);
    }
}
