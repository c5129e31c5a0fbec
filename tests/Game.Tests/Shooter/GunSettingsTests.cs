/*
 * Checks the numbers a GunSettings gives once modifiers, direct upgrades and boosts have worked on
 * its base values. The first three tests need no scene: they set fields and compare what is read
 * back, above all where a value stops growing or shrinking. The boost test needs an
 * UpgradeManager, because the level that picks the boost is set there, and it keeps one gun across
 * two managers.
 */
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Shooter;

public class GunSettingsTests
{
    /// <summary>Seconds between shots of a gun that can win or lose half of its tenth of a second.</summary>
    [Theory]
    [InlineData(0, .1f)]
    [InlineData(-3, .07f)]
    [InlineData(-99, .05f)]
    [InlineData(2, .12f)]
    [InlineData(99, .15f)]
    public void ModifiersChangeTheRateOfFireUpToAShare(float modifier, float pause)
    {
        // One unit of the modifier is a hundredth of a second, so -3 turns .1 into .07. The share
        // of .5 allows .05 either way: -99 stops at .05 and 99 at .15.
        var gun = new GunSettings { fireRateUpgradeAmount = .5f, AuxiliaryFireRate = modifier };
        Assert.Equal(pause, gun.FireRate, 4);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(5, 8)]
    [InlineData(20, 18)]
    public void ARowGivesItsRateForEachLevelBeyondItsFirst(int ore, float sum) =>
        Assert.Equal(
            sum,
            GunSettings.GetOreUpgrade(
                ore,
                [
                    new()
                    {
                        // Level 5 is four beyond the first, 4 * 2 = 8. Level 20 counts only up to
                        // MaxOreLevel: (10 - 1) * 2 = 18.
                        MinOreLevel = 1,
                        MaxOreLevel = 10,
                        Rate = 2,
                    },
                ]
            )
        );

    [Fact]
    public void DamageAndRangeHaveEnds()
    {
        var gun = new GunSettings
        {
            bulletDamage = 1,
            bulletRange = 10,
            maxRange = 30,
        };
        // Of the 99 asked for only 20 arrive: 1 + 20 = 21.
        gun.UpgradeBulletDamage(99);
        gun.AuxiliaryBulletRange = 50;
        Assert.Equal((21, 30), (gun.BulletDamage, gun.BulletRange));
        // A loss cannot take the range below bulletRange, just as the gain above stopped at
        // maxRange.
        gun.AuxiliaryBulletRange = -50;
        Assert.Equal(10, gun.BulletRange);
    }

    /// <summary>The asset lives longer than the scene whose upgrades it has read.</summary>
    [Fact]
    public void BoostsFollowTheUpgradesOfThePresentScene()
    {
        Loop.Reset();
        var shipped = new UpgradeData { upgradeName = "power", maxLevel = 9 };
        var gun = new GunSettings
        {
            bulletDamage = 1,
            havePowerBoost = true,
            upgradePowerBoostList = [new() { upgradeForBoostBp = shipped, boostList = [0, 2, 5] }],
        };
        for (int scene = 1; scene <= 2; scene++)
        {
            // The second manager starts its upgrade at level 0 again, so a gun that kept the level
            // or boost of the first would still show 6 here.
            var upgrades = Entity
                .New("upgrades")
                .Add<UpgradeManager>(it => it.upgradeList = [shipped]);
            upgrades.Construct();
            Assert.Equal(1, gun.BulletDamage);
            upgrades.GetUpgradeData("power")!.SetUpgradeLevel(1);
            // Level 1 picks the second entry of boostList: 1 + 2 = 3.
            Assert.Equal(3, gun.BulletDamage);
            // The last value goes on.
            upgrades.GetUpgradeData("power")!.SetUpgradeLevel(7);
            Assert.Equal(6, gun.BulletDamage);
        }
    }
}
