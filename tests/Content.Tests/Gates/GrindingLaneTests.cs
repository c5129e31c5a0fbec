using Ashbrand.Content.Tests.Moments;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Tests.Gates;

public class GrindingLaneTests
{
    /// <summary>Percent, as of a sword after a month.</summary>
    const int MoreLength = 110;

    /// <summary>A long blade reaches both stones also from the middle, where the road leads every hand.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(.3f, true)]
    [InlineData(-1.3f, true)]
    public void ItMendsOnlyForWhoLeansToAStone(float aside, bool isMended)
    {
        var run = new MomentRun(aside, "Gates/Grindstones");
        run.Moment.Get<ChunkGroupBase>()!.Build();
        var sword = run.Hero.MeltedSword!;
        sword.IncreaseSwordPartValue(SwordPartsType.Length, MoreLength);
        sword.IncreaseSwordPartValue(SwordPartsType.Width, MoreLength);
        sword.RefreshSword(smooth: false, ignoreElemental: false);
        sword.SetDurability(1000, 500);
        run.RunTo(9);
        Assert.Equal(isMended, sword.CurrentDurability > 500);
    }
}
