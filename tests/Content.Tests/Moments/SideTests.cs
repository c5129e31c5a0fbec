using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Tests.Moments;

public class SideTests
{
    /// <summary>Percent, as of a sword after a month.</summary>
    const int MoreLength = 110;

    /// <summary>Something flies ahead when it goes off.</summary>
    const float Way = 2.5f;

    /// <summary>A long blade reaches them also from the middle of the road, where nobody has steered.</summary>
    [Theory]
    [InlineData("tnt")]
    [InlineData("bowling")]
    [InlineData("catapult")]
    [InlineData("crossbow")]
    [InlineData("knives")]
    [InlineData("golf")]
    [InlineData("sweets")]
    public void TheyGoOffOnlyForWhoSteersThere(string moment)
    {
        Assert.False(GoesOff(moment, aside: 0));
        Assert.True(GoesOff(moment, aside: 1.2f));
    }

    static bool GoesOff(string moment, float aside)
    {
        var run = new MomentRun(moment, aside);
        var sword = run.Hero.MeltedSword!;
        sword.IncreaseSwordPartValue(SwordPartsType.Length, MoreLength);
        sword.IncreaseSwordPartValue(SwordPartsType.Width, MoreLength);
        sword.RefreshSword(smooth: false, ignoreElemental: false);
        var places = run
            .Moment.AllBelow<Component>()
            .Select(it => it.Entity)
            .Distinct()
            .ToDictionary(it => it, it => it.Position.Z);
        // Some are gone soon, and at last the blade reaches the charge.
        for (int metres = 5; metres <= 9; metres++)
        {
            run.RunTo(metres);
            if (places.Any(it => it.Key.IsAlive() && it.Key.Position.Z > it.Value + Way))
                return true;
        }
        return false;
    }
}
