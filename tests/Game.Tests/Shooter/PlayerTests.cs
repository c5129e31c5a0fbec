/*
 * Plays the player of the gun run from ores to guns: starting levels, super ores, gates, damage,
 * shooting, hiding and changing guns. Each test builds a Gunner, whose constructor has already
 * applied the ores. Tests of levels read the result at once, while tests of behaviour enter
 * GameState.InGame and let frames pass. Times and counts are given as ranges where the frame of
 * the first shot may shift them.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Shooter;

public class PlayerTests
{
    /// <summary>Ammunition and width add to the power: a quarter and a tenth of their levels.</summary>
    [Theory]
    [InlineData(0, 0, 0, 0, 0, 0)]
    [InlineData(4, 7, 2, 0, 3, 8)]
    [InlineData(3, 7, 2, 9, 3, 8)]
    [InlineData(3, 7, 2, 2, 3, 7)]
    public void OresSayWhereTheGunBegins(
        int ammo,
        int power,
        int rate,
        int width,
        int range,
        int powerLevel
    )
    {
        // The shares are added before the fraction is dropped. Ammunition 3 and width 9 give .75 +
        // .9 = 1.65, one level, so 7 becomes 8; with width 2 it is .95 and power stays at 7.
        var gunner = new Gunner(1, ammo, power, rate, width, range);
        var tracks = gunner.Tracks;
        Assert.Equal(
            (ammo, powerLevel, rate, width, range),
            (
                tracks.ammoUpgrade.GetLevel(),
                tracks.powerUpgrade.GetLevel(),
                tracks.rateUpgrade.GetLevel(),
                tracks.widthUpgrade.GetLevel(),
                tracks.rangeUpgrade.GetLevel()
            )
        );
        // 2 by itself.
        Assert.Equal(2 + powerLevel, gunner.Gun.BulletDamage);
    }

    /// <summary>It makes the best gun there is, for one run.</summary>
    [Fact]
    public void ASuperOreIsSpentWithTheRunOfItsGun()
    {
        // Read into a number at once, because the next Gunner resets the world.
        float plain = new Gunner(1, 0, 10).Gun.BulletDamage;
        var gunner = new Gunner(hasSuperOre: true, 1, 0, 10);
        Assert.True(gunner.Gun.BulletDamage > plain);
        var ores = FreshGame.Get<GameManager>().OreSaveData;
        // Set after the Gunner is built, since its constructor makes the GameManager that holds
        // the count.
        ores.ClaimedSuperOreCount = 3;
        // The second touch must not spend another ore: 3 becomes 2 and stays there.
        for (int touch = 0; touch < 2; touch++)
            ReactiveMessageHelper.Publish(new OnFirstTouchREvent());
        Assert.Equal(2, ores.ClaimedSuperOreCount);
    }

    [Fact]
    public void AGunOfTheBestOresSpendsNoSuperOre()
    {
        // With 36 in all five slots the super ore has nothing to improve, so the count stays at 3
        // although the ore is equipped.
        _ = new Gunner(hasSuperOre: true, 1, 36, 36, 36, 36, 36);
        var ores = FreshGame.Get<GameManager>().OreSaveData;
        ores.ClaimedSuperOreCount = 3;
        ReactiveMessageHelper.Publish(new OnFirstTouchREvent());
        Assert.Equal(3, ores.ClaimedSuperOreCount);
    }

    [Fact]
    public void GatesChangeTheirTrackTheGunAndTheMirror()
    {
        var gunner = new Gunner(1, 0, 10, 0, 0, 5);
        var player = gunner.Player;
        // Power takes the number as points: 25 at ten a level lift 10 to 12 and a half, and the
        // damage is 2 + 12.
        player.UpgradeInGameValues(UpgradeType.Power, 25);
        Assert.Equal(12, gunner.Tracks.powerUpgrade.GetLevel());
        Assert.Equal(14, gunner.Gun.BulletDamage);
        // The mirror is the level in the UpgradeManager, which must follow the track.
        Assert.Equal(12, FreshGame.Get<UpgradeManager>().GetUpgradeData("power")!.level);
        // 25 times the number.
        player.DowngradeInGameValues(UpgradeType.Range, 1);
        // 25 points from the start of level 5 empty levels 4 and 3 and half of 2.
        Assert.Equal(2, gunner.Tracks.rangeUpgrade.GetLevel());
        Assert.Throws<ArgumentOutOfRangeException>(() =>
            player.UpgradeInGameValues((UpgradeType)7, 1)
        );
    }

    [Fact]
    public void SingleStepsOfPowerEndAt24()
    {
        var gunner = new Gunner(1, 0, 20);
        for (int step = 0; step < 6; step++)
            gunner.Player.UpgradePowerOneLevel();
        // Four steps lead from 20 to 24 and the last two leave the track alone, but
        // BonusPowerLevel counts all six.
        Assert.Equal(24, gunner.Tracks.powerUpgrade.GetLevel());
        Assert.Equal(6, gunner.Player.BonusPowerLevel);
    }

    [Fact]
    public void TheGunFiresOnlyWhileHeRollsAhead()
    {
        var gunner = new Gunner();
        int shots = 0;
        int hits = 0;
        Scenes.First<WeaponController>()!.OnShoot += _ => shots++;
        gunner.Player.OnTakeDamage += () => hits++;
        Gunner.Run(.5f);
        // Half a second without a shot, because the state is not yet InGame.
        Assert.Equal(0, shots);
        gunner.State.ChangeGameState(GameState.InGame);
        Gunner.Run(.5f);
        // Ten shots a second make five in half a second, or four if the first comes late.
        Assert.InRange(shots, 4, 5);
        shots = 0;
        gunner.Player.TakeDamage(1, goBack: false);
        gunner.Player.TakeDamage(1, goBack: true);
        Gunner.Run(.1f);
        // Too soon to be hit again.
        gunner.Player.TakeDamage(1, goBack: true);
        Gunner.Run(.8f);
        // Of three calls to TakeDamage one counts as a hit, and .9 seconds after it the gun is
        // still silent.
        Assert.Equal((1, 0), (hits, shots));
        // Below zero he is still rolling backwards, which is what keeps the gun quiet.
        Assert.True(gunner.Unit.CurrentSpeed < 0);
        Gunner.Run(.4f);
        // Only the last .2 or .3 seconds of this stretch have shots, so firing begins again about
        // a second after the hit.
        Assert.InRange(shots, 2, 3);
    }

    /// <summary>The model of a hidden gun goes a little later.</summary>
    [Fact]
    public void AGunThatIsShownAgainAtOnceStaysInSight()
    {
        var gunner = new Gunner();
        gunner.State.ChangeGameState(GameState.InGame);
        gunner.Player.HideWeapons();
        Gunner.Run(.05f);
        gunner.Player.ShowWeapons();
        // Long enough for a hide that is still waiting to come due; ShowWeapons has to have called
        // it off.
        Gunner.Run(.3f);
        Assert.True(Scenes.First<WeaponController>()!.meshRoot!.Shown);
    }

    [Fact]
    public void ASecondPairOfGunsOpensOnce()
    {
        var gunner = new Gunner(guns: 4);
        gunner.State.ChangeGameState(GameState.InGame);
        var guns = Scenes.All<WeaponController>();
        Assert.Equal([true, true, false, false], guns.Select(gun => gun.isActive));
        gunner.Player.OpenNewWeapon();
        // All guns are open after the first call, so this one must change nothing.
        gunner.Player.OpenNewWeapon();
        Assert.All(guns, gun => Assert.True(gun.isActive));
        Gunner.Run(.3f);
        // The arms need some frames to make room for the second pair, left to plus and right to
        // minus by the same .12.
        Assert.Equal(.12f, gunner.Player.leftArmParent!.LocalPosition.X, 3);
        Assert.Equal(-.12f, gunner.Player.rightArmParent!.LocalPosition.X, 3);
    }

    [Fact]
    public void AnotherCostumeTakesThePlaceOfTheGuns()
    {
        var gunner = new Gunner(guns: 2);
        gunner.State.ChangeGameState(GameState.InGame);
        var controller = gunner.Player.Entity.Get<PlayerCostumeController>()!;
        var template = controller.playerData!.defaultCostumeObject!;
        // The new costume is made from the same template, so it too has two guns.
        controller.CreateCurrent(template, gunner.Player.model).Get<PlayerCostume>()!.Initialize();
        Gunner.Run(.1f);
        // Two and not four: the holders of the first costume must be gone.
        Assert.Equal(2, Scenes.All<WeaponHolder>().Count);
    }
}
