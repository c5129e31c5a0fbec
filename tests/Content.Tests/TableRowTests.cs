/*
 * Feeds small tables with one bad row to TableRow and checks that the complaint names the row, and
 * the word and column or the count at fault.
 */
using Ashbrand.Content.Targets;

namespace Ashbrand.Content.Tests;

public class TableRowTests
{
    [Theory]
    [InlineData("Orchard 18x apple", "Orchard: \"18x\" is no word for \"road\".")]
    [InlineData("Orchard 180 apple,appel", "Orchard: \"appel\" is no word for \"kinds\".")]
    [InlineData("Orchard 180", "Orchard has 2 words for 3 columns.")]
    public void AWrongWordIsNamed(string row, string complaint)
    {
        var rows = TableRow.Read($"name road kinds\nLane 130 -\n{row}", gap: " ");
        // Read stands outside, so it must not complain before ToList walks the rows.
        var failure = Assert.Throws<FormatException>(() =>
            rows.Select(it => (it.Whole("road"), it.Each("kinds", TargetKinds.Of))).ToList()
        );
        Assert.Equal(complaint, failure.Message);
    }
}
