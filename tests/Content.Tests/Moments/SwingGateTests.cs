using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Tests.Moments;

public class SwingGateTests
{
    /// <summary>Of the stretch, which begins this far ahead of the player.</summary>
    const float Ahead = 2;
    const float Gate = 5.5f;
    const float End = 19.5f;

    static Player Hero => Singleton.Get<Player>()!;

    /// <summary>Metres from the leftmost to the rightmost place of the tip, in a second.</summary>
    static float Reach()
    {
        var (left, right) = (float.MaxValue, float.MinValue);
        for (int frame = 0; frame < 60; frame++)
        {
            Play(FrameSeconds);
            var blade = Hero.MeltedSword!.GetSwordPart(SwordPartsType.Power)!.Entity;
            float x = blade.PointOutside(Vector3.UnitZ * 1.5f).X;
            (left, right) = (MathF.Min(left, x), MathF.Max(right, x));
        }
        return right - left;
    }

    static void RunTo(float z)
    {
        for (int frame = 0; frame < 1200 && Hero.Entity.Position.Z < z; frame++)
            Play(FrameSeconds);
        Assert.True(Hero.Entity.Position.Z >= z);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheSwordSweepsOverTheRoadFromTheGateToTheEndOfTheCrowd(bool passesThrough)
    {
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        Play(3);
        Pointer.Feed(0, Engine.Interface.Size * new Vector2(.5f, .4f), true);
        Play(.2f);
        float start = Hero.Entity.Position.Z + Ahead;
        // The player stays in the middle of the road, and the gate comes there or not.
        float aside = passesThrough ? 1.5f : 0;
        Catalog.Load<Entity>("Moments/swing")!.Copy(null, new Vector3(aside, 0, start));

        RunTo(start + Gate + 1);
        Assert.Equal(passesThrough, Reach() > 4);
        RunTo(start + End + 1);
        Assert.InRange(Reach(), .5f, 3);
        Assert.Empty(Log.Errors);
    }
}
