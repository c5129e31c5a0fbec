/*
 * Checks how the game's picture is fitted into a window and how a mouse place in pixels becomes
 * interface units.
 */
using Ashbrand.Desktop.Drawing;

namespace Ashbrand.Desktop.Tests.Drawing;

public class PictureAreaTests
{
    /// <summary>The game keeps its shape in the middle of any window.</summary>
    [Theory]
    [InlineData(540, 960, 0, 0, 540, 960)]
    [InlineData(1920, 960, 690, 0, 540, 960)]
    [InlineData(460, 2000, 0, 500, 460, 1000)]
    [InlineData(1, 1, 0, 0, 1, 1)]
    [InlineData(0, 0, 0, 0, 1, 1)]
    public void TheGameKeepsItsShape(int width, int height, int x, int y, int wide, int high) =>
        Assert.Equal(new PictureArea(x, y, wide, high), PictureArea.In(width, height));

    [Fact]
    public void AMousePlaceIsCountedInTheUnitsOfTheInterface()
    {
        var area = PictureArea.In(1920, 960);

        // The place is 270 of 540 pixels across, the middle, so 540 units. It is 240 of 960 down,
        // leaving 720 below it; at two units a pixel that is 1440, counted upwards.
        var place = PointerFeed.ToInterface(new Vector2(690 + 270, 240), 960, area);

        Assert.Equal(new Vector2(540, 1440), place);
    }
}
