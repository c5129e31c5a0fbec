using Ashbrand.Desktop.Drawing;

namespace Ashbrand.Desktop.Tests.Drawing;

public class PictureAreaTests
{
    /// <summary>The game keeps its shape in the middle of any window.</summary>
    [Theory]
    [InlineData(540, 960, 0, 0, 540, 960)]
    [InlineData(1920, 1000, 585, 0, 750, 1000)]
    [InlineData(460, 2000, 0, 500, 460, 1000)]
    [InlineData(1, 1, 0, 0, 1, 1)]
    [InlineData(0, 0, 0, 0, 1, 1)]
    public void TheGameKeepsItsShape(int width, int height, int x, int y, int wide, int high) =>
        Assert.Equal(new PictureArea(x, y, wide, high), PictureArea.In(width, height));

    [Fact]
    public void AMousePlaceIsCountedInTheUnitsOfTheInterface()
    {
        var area = PictureArea.In(1920, 1000);

        var place = PointerFeed.ToInterface(new Vector2(585 + 375, 250), 1000, area);

        Assert.Equal(new Vector2(540, 1080), place);
    }
}
