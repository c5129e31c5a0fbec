using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Tests.Presentation;

public class FaderTests
{
    static Fader Cover()
    {
        var cover = Entity.New("Cover");
        return cover.Add<Fader>(fader =>
        {
            fader.canvasGroup = cover.Add<Group>();
            fader.faderImageList = [cover.Add<Picture>()];
        });
    }

    /// <summary>
    /// The melt is asked for while the scene still opens: its covering fade is lost, but the next scene
    /// must not stay black.
    /// </summary>
    [Fact]
    public void ASceneOpensEvenWhenTheFadeBeforeItWasLost()
    {
        Loop.Reset();
        var first = Cover();
        first.OpenScene();
        Play(.2f);
        first.Fade();
        Play(.5f);
        Assert.Equal(0, first.canvasGroup!.Opacity);

        var second = Cover();
        second.OpenScene();
        Play(.5f);
        Assert.Equal(0, second.canvasGroup!.Opacity);
        Assert.False(second.faderImageList[0].On);

        second.Fade();
        Play(.5f);
        Assert.Equal(1, second.canvasGroup.Opacity);
        Assert.True(second.faderImageList[0].On);
    }

    [Fact]
    public void AShortCoverOpensAgainWhateverIsAskedMeanwhile()
    {
        Loop.Reset();
        var fader = Cover();
        fader.canvasGroup!.Opacity = 0;
        fader.FadeInOut();
        Play(.125f);
        // A quarter of the way along a curve that eases in and out.
        Assert.InRange(fader.canvasGroup.Opacity, .13f, .18f);
        Play(.375f);
        Assert.InRange(fader.canvasGroup.Opacity, .95f, 1);
        Play(.1f);
        fader.Fade();
        Play(.5f);
        Assert.True(Fader.IsFadeIn);
        Assert.Equal(0, fader.canvasGroup.Opacity);
        Assert.False(fader.faderImageList[0].On);
    }
}
