/*
 * Checks which part the catalogue returns for a level, with and without a super ore, and which
 * value a part has in axe mode. Catalogue resets the world first, so a test sets its static state
 * after calling it.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Sword;

public class SwordPartsTests
{
    static SwordPartsContainerData Catalogue(bool hasSuper)
    {
        Loop.Reset();
        // One function fills type 0, durability. The extra part keeps the default type, so it
        // belongs to durability too.
        var parts = Smithy.Parts(l => l);
        parts.hasSuper = hasSuper;
        parts.swordPartDataList.Add(new SwordPartDataDefault { partLevel = 9999 });
        return parts;
    }

    /// <summary>
    /// From 37 to 55 the shown level is 20 lower. Even 9999 goes round to 11, although a part with
    /// that level exists.
    /// </summary>
    [Theory]
    [InlineData(36, 36)]
    [InlineData(37, 17)]
    [InlineData(55, 35)]
    [InlineData(56, 8)]
    [InlineData(9999, 11)]
    public void LevelsAboveTheHighestGoRound(int level, int shown) =>
        Assert.Equal(
            shown,
            Catalogue(true).GetPart(SwordPartsType.Durability, level, false, false)!.partLevel
        );

    [Theory]
    [InlineData(true, false, 9999)]
    [InlineData(true, true, 5)]
    [InlineData(false, false, 5)]
    public void ASuperOreStandsForEveryLevel(bool hasSuper, bool isIgnored, int shown)
    {
        var parts = Catalogue(hasSuper);
        SessionStatic.IsSuperOreEquipped = true;
        Assert.Equal(
            shown,
            parts.GetPart(SwordPartsType.Durability, 5, false, isIgnored)!.partLevel
        );
    }

    [Fact]
    public void AnAxeWithoutValuesOfItsOwnCountsLikeTheSword()
    {
        Loop.Reset();
        SwordModeHelper.ChangeSwordModeForEditor(SwordModeTypes.Axe);
        Assert.Equal(3, new SwordPartDataDefault { partValue = 3 }.PartValue);
        Assert.Equal(7, new SwordPartDataDefault { partValue = 3, axePartValue = 7 }.PartValue);
    }
}
