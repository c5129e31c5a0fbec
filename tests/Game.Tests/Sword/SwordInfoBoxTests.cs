/*
 * Checks the box that shows a part's level as a percentage with bars, and its gain over the last
 * weapon. Values are set before Build, which starts the count and fills in the comparison.
 */
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Sword;

public class SwordInfoBoxTests
{
    [Theory]
    [InlineData(15, "150%")]
    [InlineData(30, "300%")]
    [InlineData(40, "300%")]
    public void CountsToTheLevelAndNotBeyondTheLastBar(int level, string text)
    {
        Loop.Reset();
        var label = Entity.New("text").Add<Label>();
        var box = Entity
            .New("box")
            .Add<SwordInfoBox>(it =>
            {
                it.valueTextField = label;
                it.thresholdLevelList = [10, 20, 30];
                it.fillImageList =
                [
                    .. Enumerable.Range(0, 3).Select(_ => Entity.New("bar").Add<Picture>()),
                ];
            });
        // One level is 10 %, and the last threshold of 30 caps the text at 300 %. At level 15 the
        // second bar, from 10 to 20, is half full.
        box.TargetValue = level;
        box.Build();
        Play(5);
        Assert.Equal("", label.Text);
        Play(4.5f);
        Assert.Equal(text, label.Text);
        Assert.Equal(Math.Clamp((level - 10) / 10f, 0, 1), box.fillImageList[1].Fill);
    }

    [Theory]
    [InlineData(null, 0, "")]
    [InlineData(12, 30, "was 120%")]
    [InlineData(15, 0, "as before")]
    [InlineData(16, -10, "was 160%")]
    public void SaysWhatThePartGainedOnTheLastWeapon(int? old, int gain, string text)
    {
        Loop.Reset();
        var label = Entity.New("text").Add<Label>();
        var plate = Entity.New("gain");
        var box = Entity
            .New("box")
            .Add<SwordInfoBox>(it =>
            {
                (it.oldTextField, it.gainRoot) = (label, plate);
                it.thresholdLevelList = [10, 20, 30];
                (it.TargetValue, it.OldLevel) = (15, old);
            });
        // From 12 to 15 the gain is 3 levels, or 30. Without an old level there is no text, and
        // the plate appears only for a gain above 0.
        box.Build();
        Assert.Equal((gain, text, gain > 0), (box.Gain, label.Text, plate.Shown));
    }
}
