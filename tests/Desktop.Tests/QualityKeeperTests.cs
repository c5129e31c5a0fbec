/*
 * Feeds a QualityKeeper runs of equal frame times and checks which entry of Quality.Steps it
 * answers with. A keeper remembers earlier frames, so the lines of a test build on one another and
 * can't be reordered. Index 0 is the best picture, and higher ones are simpler.
 */
using Ashbrand.Desktop.Drawing;

namespace Ashbrand.Desktop.Tests;

public class QualityKeeperTests
{
    static Quality After(QualityKeeper keeper, double seconds, double frame)
    {
        var quality = keeper.After(frame);
        // The call above already counts as one frame: .13 seconds of .04 make four calls.
        for (double passed = frame; passed < seconds; passed += frame)
            quality = keeper.After(frame);
        return quality;
    }

    [Fact]
    public void ASlowMachineGetsASimplerPictureAndABetterOneWhenThereIsRoom()
    {
        var keeper = new QualityKeeper();
        Assert.Equal(Quality.Steps[0], After(keeper, 12, 1 / 60.0));
        Assert.Equal(Quality.Steps[1], After(keeper, .8, .045));
        Assert.Equal(Quality.Steps[^1], After(keeper, 5, .045));
        Assert.Equal(Quality.Steps[0], After(keeper, 30, 1 / 60.0));
    }

    [Fact]
    public void ABetterPictureThatIsTooMuchGoesAtOnceAndComesBackLate()
    {
        var keeper = new QualityKeeper();
        Assert.Equal(Quality.Steps[0], After(keeper, 5.1, 1 / 60.0));

        Assert.Equal(Quality.Steps[1], After(keeper, .13, .04));
        // With the next line this puts the second try between 19 and 21 seconds after the drop;
        // the first came within 5.1.
        Assert.Equal(Quality.Steps[1], After(keeper, 19, 1 / 60.0));
        Assert.Equal(Quality.Steps[0], After(keeper, 2, 1 / 60.0));
    }

    [Fact]
    public void WithoutAGraphicsCardTheBestPictureIsNeverTried()
    {
        var keeper = new QualityKeeper(hasCard: false);

        Assert.Equal(Quality.Steps[1], After(keeper, 30, 1 / 60.0));
    }

    [Fact]
    public void OneLateFrameChangesNothing()
    {
        var keeper = new QualityKeeper();
        keeper.After(.4);

        Assert.Equal(Quality.Steps[1], After(keeper, 1, 1 / 60.0));
    }
}
