/*
 * Checks when a player is told that the weapon he left at home beats the one in his hand. Each
 * case loads the first scene, writes both weapons into the records, picks the carried one and
 * reads the advice from StrongerWeapon and from FightReview, which must agree.
 */
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Tests.Battle;

public class StrongerWeaponTests
{
    /// <summary>By power and durability together.</summary>
    [Theory]
    [InlineData(SwordModeTypes.Axe, 12, 12, 6, 7, "sword")]
    [InlineData(SwordModeTypes.Axe, 12, 12, 12, 12, null)]
    [InlineData(SwordModeTypes.Axe, 12, 13, 13, 12, null)]
    [InlineData(SwordModeTypes.Axe, 12, 13, 13, 6, "sword")]
    [InlineData(SwordModeTypes.Sword, 12, 12, 6, 7, null)]
    [InlineData(SwordModeTypes.Sword, 12, 12, 20, 20, "axe")]
    public void WhoCarriesTheWeakerWeaponIsToldOfTheOther(
        SwordModeTypes carried,
        int swordPower,
        int swordDurability,
        int axePower,
        int axeDurability,
        string? stronger
    )
    {
        using var game = new FreshGame();
        Scenes.Load(0);
        Loop.Frame(1 / 60f);
        Records.Ore.EquippedOreSlots = Weapon(swordPower, swordDurability);
        Records.Ore.EquippedOreSlotsAxe = Weapon(axePower, axeDurability);
        SwordModeHelper.ChangeSwordMode(carried);
        string expected = $"Your {stronger} is stronger";
        // Only a strictly greater sum counts: 12 + 13 against 13 + 12 is a tie and gives no
        // advice, while 25 against 19 does. Comparing with true turns a missing advice into false.
        Assert.Equal(stronger != null, StrongerWeapon.Advice?.StartsWith(expected) == true);
        Assert.Equal(stronger != null, new FightReview().Advice.StartsWith(expected));
        // Past the list bosses take their levels from the weapon that he carries.
        Records.Battle.IsRandomBoss = true;
        Assert.Null(StrongerWeapon.Advice);
    }

    static List<OreSlotSave> Weapon(int power, int durability) =>
        [new((int)SwordPartsType.Power, power), new((int)SwordPartsType.Durability, durability)];
}
