/*
 * Checks how coins earned in a run reach the purse shown in the melt scene. ComeHome leaves 138 in
 * the score, and each test compares that stored score with the text on screen. At level 1 the
 * purse lags and catches up; at level 3 it shows the whole sum at once.
 */
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Tests.Forge;

public class EarnedCoinsTests
{
    static ScoreManager Scores => Singleton.Get<ScoreManager>()!;
    static string Purse => Singleton.Get<UIManager>()!.gameScoreText!.Text;

    /// <summary>With 30 coins of before and 108 of the last run.</summary>
    static void ComeHome(int level)
    {
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.MeltSceneName);
        Loop.Frame(FrameSeconds);
        Records.Core.LevelNumber = level;
        Scores.SetScore(30);
        Scores.IncreaseScore(108);
        Engine.Scenes.Load(GameModeHelper.MeltSceneName);
        Play(.3f);
    }

    [Fact]
    public void TheSumOfAFirstRunFliesIntoThePurse()
    {
        ComeHome(level: 1);
        Assert.Equal("30", Purse);
        Assert.Equal(138, Records.Core.Score);

        // What is bought meanwhile is paid at once.
        Scores.DecreaseScore(10);
        // The 108 are still on their way: 138 - 10 = 128 is stored, and 128 - 108 = 20 is shown.
        Play(.2f);
        Assert.Equal("20", Purse);

        Play(2);
        Assert.Equal("128", Purse);
        Assert.Equal(128, Records.Core.Score);
    }

    [Fact]
    public void LaterAWindowHasSaidIt()
    {
        ComeHome(level: 3);
        Assert.Equal("138", Purse);
    }
}
