/*
 * Sets up a whole gun run for the tests of this namespace: managers, ores, upgrades, experience
 * tracks and a player with guns. The constructor does everything in a fixed order and ends with
 * one frame, after which levels and damage can be read. Prefabs are registered as templates in the
 * Catalog and built when they are loaded. Tests then drive the run through State, Player and Run,
 * and read the results from Tracks and Gun, which the player and its costume share with this
 * object.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Shooter;

/// <summary>
/// A player of the gun run on an empty road, with guns that fire ten times a second. Ores are those of
/// ammunition, power, rate, width and range.
/// </summary>
sealed class Gunner
{
    /// <summary>
    /// The time of one frame, by which Run also turns seconds into a number of frames.
    /// </summary>
    const float FrameSeconds = 1 / 60f;

    /// <summary>
    /// Static, so that tests and each new Gunner speak of the same assets; the level in play is
    /// read from the UpgradeManager by name.
    /// </summary>
    public static readonly UpgradeData Power = new() { upgradeName = "power", maxLevel = 99 };
    public static readonly UpgradeData Rate = new() { upgradeName = "rate", maxLevel = 99 };
    public static readonly UpgradeData Range = new() { upgradeName = "range", maxLevel = 99 };

    /// <summary>
    /// Passing false matters here: the flag is static and would otherwise stay as an earlier test
    /// left it.
    /// </summary>
    public Gunner(int guns = 1, params int[] ores)
        : this(hasSuperOre: false, guns, ores) { }

    public Gunner(bool hasSuperOre, int guns, params int[] ores)
    {
        // Comes first, since all that follows is built into the world that this call clears.
        Loop.Reset();
        SessionStatic.IsSuperOreEquipped = hasSuperOre;
        // The holes of the road tests look this layer up by its name.
        Layers.Name(5, "Road");
        State = Entity.New("state").Add<GameStateHandler>();
        var game = Entity.New("game").Add<GameManager>();
        // Registered by hand, before the ores are saved and before the player is built, whose
        // levels depend on them.
        Singleton.AddEngineObject<GameManager>(game);
        // The position of an ore decides its part, so the order is ammunition, power, rate, width,
        // range. Slots without a number are not touched: new Gunner(1, 0, 10) equips the first two
        // only.
        for (int slot = 0; slot < ores.Length; slot++)
            game.OreSaveData.AddEquippedOreSlot((SwordPartsType)slot, ores[slot]);
        var upgrades = Entity
            .New("upgrades")
            .Add<UpgradeManager>(it => it.upgradeList = [Power, Rate, Range]);
        upgrades.Construct();
        upgrades.StartInitialization();
        Entity.New("pool").Add<PoolParent>();
        // Must come before Build, which hands these tracks to the player.
        Tracks = MakeTracks();
        Player = Build(guns);
        // One frame lets the new components start; tests compare levels right after the
        // constructor.
        Run(FrameSeconds);
    }

    public GameStateHandler State { get; }
    public ThrowerWeaponUpgradeData Tracks { get; }
    public PlayerManager Player { get; }
    public UnitManager Unit => Player.UnitManager!;
    /// <summary>
    /// One object for the costume and the tests, made before the constructor body runs, so
    /// BuildCostume can already use it.
    /// </summary>
    public GunSettings Gun { get; } =
        new()
        {
            bulletSpeed = 20,
            bulletDamage = 2,
            bulletRange = 10,
            fireRate = 10,
        };

    /// <summary>
    /// Counts by visibility, so a bullet that exists but is hidden is left out.
    /// </summary>
    public static int Flying => Scenes.All<Bullet>().Count(bullet => bullet.Entity.ShownInTree);

    public static void Run(float seconds)
    {
        // Rounds to whole frames: .05 seconds are 3 frames, and less than half a frame runs none.
        for (int frame = 0; frame < MathF.Round(seconds / FrameSeconds); frame++)
            Loop.Frame(FrameSeconds);
    }

    /// <summary>Ten points of experience for each level.</summary>
    static ThrowerWeaponUpgradeData MakeTracks()
    {
        var tracks = new ThrowerWeaponUpgradeData();
        foreach (
            var track in new[]
            {
                tracks.ammoUpgrade,
                tracks.rangeUpgrade,
                tracks.rateUpgrade,
                tracks.powerUpgrade,
                tracks.widthUpgrade,
            }
        )
            track.GenerateExpList(65, 10, 1);
        return tracks;
    }

    PlayerManager Build(int guns)
    {
        Catalog.Template("holder", BuildHolder);
        // Has to be registered before the costume is loaded below, because BuildCostume loads a
        // bullet for each gun.
        Catalog.Template("bullet", BuildBullet);
        Catalog.Template("costume", () => BuildCostume(guns));
        var root = Entity.New("player");
        root.Add<Body>(body => body.Held = true);
        // The root travels along the road while this child is the model, so a test can shift the
        // ball sideways without moving the player.
        var ball = Entity.New("ball", root);
        ball.Add<Collider>(it => it.IsSensor = true);
        var locomotion = root.Add<UnitLocomotion>(it =>
            (it.moveTransform, it.checkTransform) = (root, ball)
        );
        var unit = root.Add<UnitManager>(it =>
            (it.unitSettings, it.unitLocomotion, it.isPlayer) = (new(), locomotion, true)
        );
        var steering = Entity.New("finger", root).Add<HorizontalSwerveInputController>();
        var player = root.Add<PlayerManager>(it =>
        {
            it.swerveInputController = [steering];
            (it.unitManager, it.model, it.gyro) = (unit, ball, ball);
            (it.leftArmParent, it.rightArmParent) = (Entity.New("l", ball), Entity.New("r", ball));
            it.throwerWeaponUpgradeData = Tracks;
            (it.powerDefaultUpgradeData, it.rateDefaultUpgradeData) = (Power, Rate);
            it.rangeDefaultUpgradeData = Range;
            // Loaded from the template registered above; the player makes its holders from this
            // one.
            it.weaponHolderBlueprint = Load("holder").Get<WeaponHolder>();
        });
        root.Add<PlayerCostumeController>(it =>
        {
            it.targetParent = ball;
            it.playerData = new() { defaultCostumeObject = Load("costume").Get<PlayerCostume>() };
        });
        return player;
    }

    static Entity Load(string path) => Catalog.Load<Entity>(path)!;

    static Entity BuildHolder()
    {
        var root = Entity.New("holder");
        var creator = root.Add<BulletCreator>();
        root.Add<WeaponHolder>(it => (it.bulletCreator, it.weaponParent) = (creator, root));
        return root;
    }

    static Entity BuildBullet()
    {
        var root = Entity.New("bullet");
        root.Add<Body>(body => body.Held = true);
        root.Add<Collider>(it =>
        {
            it.Shape = new Ball { Radius = .2f };
            it.IsSensor = it.Swept = true;
        });
        root.Add<Bullet>();
        return root;
    }

    /// <summary>Only the first pair is open.</summary>
    Entity BuildCostume(int guns)
    {
        var root = Entity.New("costume");
        var costume = root.Add<PlayerCostume>(it => it.gunSettings = Gun);
        // Even guns are right and odd ones left. With four guns, 0 and 1 are active and 2 and 3
        // wait for OpenNewWeapon.
        for (int i = 0; i < guns; i++)
        {
            var gun = Entity.New($"gun {i}", root);
            costume.weaponControllers.Add(
                gun.Add<WeaponController>(it =>
                {
                    (it.isActive, it.isLeft) = (i < 2, i % 2 == 1);
                    it.muzzlePoint = Entity.New("muzzle", gun);
                    it.meshRoot = Entity.New("mesh", gun);
                    it.bulletBlueprint = Load("bullet");
                })
            );
        }
        return root;
    }
}
