/*
 * Checks the gates of the shooter, which change the gunner's upgrade tracks, and the obstacles
 * that shut them. AddGate, AddPowerGate and AddIvy build them from bare entities. Shoot and
 * DriveInto then raise the detectors' events by hand, so no bullet flies and no collision is
 * needed. Results are read from the gate's texts, the obstacle's state and the levels in
 * gunner.Tracks; Gunner.Run is needed only where something happens over time.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Game.Tests.Shooter;

public class GateTests
{
    /// <summary>
    /// The caller's action runs last, so it can override the defaults set here, and it still runs
    /// within Add. The limit of 99 is high enough to stay out of the way of tests that don't set
    /// their own.
    /// </summary>
    static UpgradeDoorNew AddGate(Action<UpgradeDoorNew> set)
    {
        var entity = Entity.New("gate");
        return entity.Add<UpgradeDoorNew>(gate =>
        {
            gate.playerDetector = entity.Add<PlayerDetector>();
            gate.bulletDetector = entity.Add<BulletDetector>();
            gate.upgradeLevelText = entity.Add<WorldText>();
            gate.doorRoot = Entity.New("door", entity);
            gate.upgradeType = UpgradeType.Power;
            gate.maxLevel = 99;
            set(gate);
        });
    }

    static void Shoot(BaseInteractable thing, int bullets, float damage = 1)
    {
        for (int i = 0; i < bullets; i++)
            thing.bulletDetector!.TriggerEnter.Raise(damage);
    }

    static void DriveInto(BaseInteractable thing, Gunner gunner) =>
        thing.playerDetector!.TriggerEnter.Raise(gunner.Player);

    /// <summary>Each bullet counts for one, however strong it is.</summary>
    [Theory]
    [InlineData(8, false, 3, "11")]
    [InlineData(-3, false, 2, "-1")]
    [InlineData(-3, false, 3, "0")]
    [InlineData(8, false, 30, "20")]
    [InlineData(8, true, 30, "38")]
    public void BulletsRaiseTheNumber(int start, bool limitless, int bullets, string shown)
    {
        _ = new Gunner();
        // Subscribed inside the set-up action, so the sign that the gate reports for its starting
        // number is recorded too.
        var signs = new List<bool>();
        var gate = AddGate(it =>
        {
            (it.startLevel, it.limitless, it.maxLevel) = (start, limitless, 20);
            it.signChanged.Add(signs.Add);
        });
        Shoot(gate, bullets, damage: 7);
        Assert.Equal(shown, gate.upgradeLevelText!.Text);
        // The first entry is the sign of the starting number. Just the case from -3 with three
        // bullets gets a second one: it reaches 0, which counts as positive, while -1 after two
        // bullets changes nothing.
        Assert.Equal(start < 0 && bullets == 3 ? [false, true] : [start >= 0], signs);
    }

    [Fact]
    public void OfTwoGatesOneCanBePassed()
    {
        var gunner = new Gunner(1, 0, 10);
        var rate = AddGate(it => (it.upgradeType, it.startLevel) = (UpgradeType.Rate, 30));
        // The link is set on the power gate only, yet passing the rate gate first must close the
        // power gate as well.
        var power = AddGate(it => (it.startLevel, it.connectedDoor) = (20, rate));

        DriveInto(rate, gunner);
        DriveInto(power, gunner);
        DriveInto(rate, gunner);
        // Ten on a gate are worth one level. The 30 raises the rate from 0 to 3, and a second pass
        // would make it 6; the power gate's 20 would have turned 10 into 12.
        Assert.Equal(10, gunner.Tracks.powerUpgrade.GetLevel());
        Assert.Equal(3, gunner.Tracks.rateUpgrade.GetLevel());
        Gunner.Run(.3f);
        Assert.False(rate.doorRoot!.Shown);
    }

    [Fact]
    public void ANumberBelowNothingTakesLevelsAway()
    {
        var gunner = new Gunner(1, 0, 10);
        // -20 takes two levels, from 10 to 8.
        DriveInto(AddGate(it => it.startLevel = -20), gunner);
        Assert.Equal(8, gunner.Tracks.powerUpgrade.GetLevel());
    }

    [Fact]
    public void OnRepeatingLevelsAGateGivesThreeQuarters()
    {
        var gunner = new Gunner(1, 0, 10);
        // Marks the level as a repeated one. 40 would give four levels; three quarters of that are
        // three, so 10 becomes 13.
        FreshGame.Get<GameManager>().CoreSaveData.IsRandomForShooter = true;
        DriveInto(AddGate(it => it.startLevel = 40), gunner);
        Assert.Equal(13, gunner.Tracks.powerUpgrade.GetLevel());
    }

    /// <summary>
    /// Each strand hangs as long as its body is Held. Body and IvyDoorBreak go into their lists
    /// together, so the same index means the same strand in both.
    /// </summary>
    static IvyUpgradeDoorObstacleContainer AddIvy(float health, int strands)
    {
        var root = Entity.New("ivy");
        return root.Add<IvyUpgradeDoorObstacleContainer>(ivy =>
        {
            ivy.health = health;
            for (int i = 0; i < strands; i++)
            {
                var strand = Entity.New($"{i}", root);
                ivy.objectRigidbodyList.Add(strand.Add<Body>(body => body.Held = true));
                ivy.ivyObjects.Add(strand.Add<IvyDoorBreak>());
            }
        });
    }

    static int Fallen(IvyUpgradeDoorObstacleContainer ivy) =>
        ivy.objectRigidbodyList.Count(strand => !strand.Held);

    /// <summary>What the first obstacle doesn't need hits the next one.</summary>
    [Fact]
    public void AShutGateIsShotOpenPieceByPiece()
    {
        _ = new Gunner();
        var (near, far) = (AddIvy(100, 4), AddIvy(10, 2));
        // The null entry has to be skipped, both when the gate starts and when damage passes from
        // the near obstacle to the far one.
        var gate = AddGate(it =>
            (it.haveObstacle, it.obstacleList, it.startLevel) = (true, [near, null, far], 5)
        );
        // The near ivy loses a strand per 25 lost (100 over 4), the far one per 5 (10 over 2).
        // After 26 and 25 the near one has 49 left; of the 54 that follow, 5 pass on and drop one
        // far strand.
        Shoot(gate, 1, 26);
        Assert.Equal(1, Fallen(near));
        Shoot(gate, 1, 25);
        Assert.Equal(2, Fallen(near));
        Shoot(gate, 1, 54);
        Assert.Equal((4, 1), (Fallen(near), Fallen(far)));
        Shoot(gate, 1, 5);
        // The bullet that clears the last obstacle doesn't raise the number as well; only the next
        // one turns 5 into 6.
        Assert.Equal((2, "5"), (Fallen(far), gate.upgradeLevelText!.Text));
        Shoot(gate, 1);
        Assert.Equal("6", gate.upgradeLevelText!.Text);
    }

    [Fact]
    public void WhoDrivesIntoAShutGateIsThrownBackAndGetsNothingLaterEither()
    {
        var gunner = new Gunner(1, 0, 10);
        var gate = AddGate(it =>
            (it.haveObstacle, it.obstacleList, it.startLevel) = (true, [AddIvy(10, 1)], 50)
        );
        gunner.State.ChangeGameState(GameState.InGame);
        DriveInto(gate, gunner);
        Gunner.Run(.1f);
        Assert.True(gunner.Player.CurrentSpeed < 0);
        // Opens the gate after the crash. Its 50 would give five levels, but the crash has used
        // the gate up, so the power stays at 10.
        Shoot(gate, 1, 10);
        DriveInto(gate, gunner);
        Assert.Equal(10, gunner.Tracks.powerUpgrade.GetLevel());
    }

    /// <summary>Chains go at the first hit, and when 40, 60 and 80 % are lost.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(39, 1)]
    [InlineData(41, 2)]
    [InlineData(61, 3)]
    [InlineData(81, 4)]
    public void ALockOpensChainByChain(float lost, int open)
    {
        Loop.Reset();
        string[] names = ["RightBottomChain", "RightTopChain", "LeftBottomChain", "LeftTopChain"];
        var root = Entity.New("lock");
        // One base layer and one layer per chain, which starts with weight 0. A chain counts as
        // open when its layer's weight is 1.
        var animator = root.Add<Animator>(it =>
            it.Plan = new AnimatorPlan
            {
                Layers =
                [
                    new("Lock") { States = [new("Shut")] },
                    .. names.Select(name => new AnimatorLayer(name)
                    {
                        Weight = 0,
                        States = [new("Shut")],
                    }),
                ],
            }
        );
        var chains = root.Add<LockedAndChainedUpgradeDoorObstacleContainer>(it =>
            (it.health, it.mAnimator) = (100, animator)
        );
        // The health is lowered before BulletHit is called, since the number of open chains
        // depends on what has been lost by then. With 100 health, 39 lost opens one chain and 41
        // opens two.
        chains.Health -= lost;
        chains.BulletHit();
        Assert.Equal(open, names.Count(name => animator.GetWeight(animator.LayerOf(name)) == 1));
        // Must open all chains whatever the health, as one strong hit can destroy the lock before
        // the later steps were reached.
        chains.DestroyObstacle();
        Assert.All(names, name => Assert.Equal(1, animator.GetWeight(animator.LayerOf(name))));
        Assert.True(animator.GetBool("OpenLock"));
    }

    static AdjustablePowerUpgradeDoor AddPowerGate(int hits, int levels, bool raises = true)
    {
        var entity = Entity.New("power gate");
        return entity.Add<AdjustablePowerUpgradeDoor>(gate =>
        {
            gate.playerDetector = entity.Add<PlayerDetector>();
            gate.bulletDetector = entity.Add<BulletDetector>();
            gate.levelTextField = Entity.New("level", entity).Add<WorldText>();
            gate.healthTextField = Entity.New("hits", entity).Add<WorldText>();
            (gate.hitCount, gate.powerLevelDifference, gate.increaseDoor) = (hits, levels, raises);
        });
    }

    /// <summary>
    /// The gate shows the level it would lead to: 5 + 2 = 7. The tenth hit arms it and adds one
    /// more level, hence 8. Driving in after nine hits gives nothing but, unlike with a gate behind
    /// an obstacle, doesn't use the gate up. Once it has paid, it doesn't pay again.
    /// </summary>
    [Fact]
    public void APowerGateHasToBeArmed()
    {
        var gunner = new Gunner(1, 0, 5);
        var gate = AddPowerGate(hits: 10, levels: 2);
        Gunner.Run(.1f);
        Assert.Equal(("7", "0 / 10"), (gate.levelTextField!.Text, gate.healthTextField!.Text));
        Shoot(gate, 9);
        DriveInto(gate, gunner);
        Assert.Equal(5, gunner.Tracks.powerUpgrade.GetLevel());
        Shoot(gate, 1);
        Assert.Equal(("8", "10 / 10"), (gate.levelTextField.Text, gate.healthTextField.Text));
        DriveInto(gate, gunner);
        DriveInto(gate, gunner);
        Assert.Equal(8, gunner.Tracks.powerUpgrade.GetLevel());
    }

    /// <summary>
    /// With a difference of 0, the first bullet takes one level, 5 to 4. The ten hits that a
    /// raising gate would ask for don't matter here.
    /// </summary>
    [Fact]
    public void AGateThatLowersPowerIsArmedByTheFirstBullet()
    {
        var gunner = new Gunner(1, 0, 5);
        var gate = AddPowerGate(hits: 10, levels: 0, raises: false);
        Gunner.Run(.1f);
        Shoot(gate, 1);
        Assert.Equal("4", gate.levelTextField!.Text);
        DriveInto(gate, gunner);
        Assert.Equal(4, gunner.Tracks.powerUpgrade.GetLevel());
    }
}
