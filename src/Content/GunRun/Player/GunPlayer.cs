/*
 * Registers the gun run's templates and settings in the catalog by path, and assembles the player
 * under a level from such entries, so Register has to come before Build. The root moves along the
 * road; the ball and the view are siblings below it, each shifted sideways by a steering
 * controller of its own. Hands, sensor and costume places hang from the ball and so follow it.
 * PlayerManager is added last in Build, once the parts it refers to exist. TwinGuns waits for the
 * costume's dualHandActivated, then parts the two guns.
 */
using Ashbrand.Content.Models;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// The player of the gun run. The root rolls down the road; below it the finger moves the ball from side to
/// side, and the view a part of the way.
/// </summary>
static class GunPlayer
{
    const string HolderPath = "GunRun/Holder";
    const string LostPowerPath = "GunRun/Lost power";
    const string ViewSteeringPath = "GunRun/View steering";

    /// <summary>How far the ball goes from the middle of the road, and the share of it that the view goes.</summary>
    const float Reach = 2.35f;
    /// <summary>
    /// Shrinks the view's limit and its least distance alike: 2.35 * .42 lets the view go .987 from
    /// the middle while the ball goes 2.35.
    /// </summary>
    const float ViewShare = .42f;

    /// <summary>Degrees for each radian that the ball turns on its way.</summary>
    const float TurnSpeed = 360 / (RollingUnit.BallRadius * .92f);

    public static void Register()
    {
        GunUpgrades.Register();
        GunValues.Register();
        GunWardrobe.Register();
        GunParts.Register();
        GunBullets.Register();
        GunCostume.Register();
        HelperGuns.Register();
        Catalog.Template(HolderPath, BuildHolder);
        Catalog.Template(LostPowerPath, BuildLostPower);
        Catalog.Add(ViewSteeringPath, MakeViewSteering);
    }

    /// <summary>Every level brings him along.</summary>
    public static void Build(Entity level)
    {
        var root = Entity.New("Player", level);
        root.Add<Body>(body => body.Held = true);
        var ball = AddBall(root);
        var view = Entity.New("View", root);
        var first = AddHand(ball, "Hand");
        var second = AddHand(ball, "Second hand");
        var costume = root.Add<PlayerCostumeController>(it =>
        {
            it.playerData = new PlayerData { defaultCostumeObject = GunCostume.Template };
            it.targetParent = Entity.New("Costume place", ball);
            it.dualHandTransform = Entity.New("Second costume place", ball);
        });
        // It gets the arms, not the gyros, so parting the guns leaves the point around which each
        // gyro turns within the ball alone.
        var twins = root.Add<TwinGuns>(it => (it.First, it.Second) = (first.Arms, second.Arms));
        (twins.FirstCostume, twins.SecondCostume) = (
            costume.targetParent,
            costume.dualHandTransform
        );
        // Wired only after all four of its entities are set, since MoveApart silently skips what
        // is null.
        costume.dualHandActivated.Wire(twins.MoveApart);
        var unit = AddUnit(root, ball);
        var helpers = HelperGuns.AddBuilder(ball);
        GunFall.Add(root, ball);
        root.Add<PlayerManager>(player =>
        {
            (player.cameraFollower, player.model, player.unitManager) = (view, ball, unit);
            player.swerveInputController = [Steer(root, ball), SteerView(root, view)];
            player.throwerWeaponUpgradeData = GunValues.Tracks;
            SetMirrors(player);
            SetHands(player, first, second);
            player.playerCostumeController = costume;
            player.helperGunBuilder = helpers;
            player.weaponHolderBlueprint = Load(HolderPath).Get<WeaponHolder>();
            player.showRoomData = GunShowroom.Data;
            // The one gun is in the middle.
            player.leftXPos = player.rightXPos = player.bulletDefaultXOffset = 0;
            player.fireGunMaterial = fire;
            player.playerTakeDamageSfxData = SfxData.Of("Sounds/SFX_KnockBack");
            player.levelEndSfxData = SfxData.Of("Sounds/SFX_WallBreak");
            player.decreaseEffectDamageNumber = Load(LostPowerPath).Get<FloatingNumber>();
            player.decreaseEffectPoint = AddPlace(ball, "Number", new Vector3(0, 2.4f, 0));
        });
    }

    static readonly Material fire = new()
    {
        Bleach = .6f,
        Colour = Colour.Of(0xFF8430),
        Glow = .16f,
    };

    static Entity Load(string path) => Catalog.Load<Entity>(path)!;

    static Entity AddPlace(Entity under, string name, Vector3 place)
    {
        var entity = Entity.New(name, under);
        entity.LocalPosition = place;
        return entity;
    }

    static Entity AddBall(Entity root)
    {
        var ball = Entity.New("Ball", root);
        ball.Add<Collider>(touched =>
        {
            // The centre is raised by half the height, .75 of 1.5, so the box stands on the ball's
            // origin instead of reaching below it.
            touched.Shape = new Box { Size = new Vector3(1, 1.5f, 1) };
            touched.Centre = Vector3.UnitY * .75f;
            touched.IsSensor = true;
        });
        return ball;
    }

    /// <summary>
    /// The root is moved but the ball is checked, as it is the ball that steering shifts off the
    /// middle. The manager refers to the locomotion, so that is added first.
    /// </summary>
    static UnitManager AddUnit(Entity root, Entity ball)
    {
        var locomotion = root.Add<UnitLocomotion>(it =>
        {
            (it.moveTransform, it.checkTransform) = (root, ball);
            it.bumpSettings = new UnitBumpEffectSettings();
        });
        return root.Add<UnitManager>(it =>
        {
            it.unitLocomotion = locomotion;
            it.isPlayer = true;
            it.unitSettings = new PlayerUnitSettings { unitTurnSpeed = TurnSpeed };
        });
    }

    // ---- steering ----

    static HorizontalSwerveInputController Steer(Entity root, Entity target) =>
        AddSteering(root, target, "Steering", Reach);

    static HorizontalSwerveInputController SteerView(Entity root, Entity target) =>
        AddSteering(root, target, ViewSteeringPath, Reach * ViewShare);

    /// <summary>
    /// Each call makes a separate entity under the root, so ball and view have their own settings
    /// and limits. The settings argument is a catalog path, not an entity's name.
    /// </summary>
    static HorizontalSwerveInputController AddSteering(
        Entity root,
        Entity target,
        string settings,
        float bound
    ) =>
        Entity
            .New("Steering", root)
            .Add<HorizontalSwerveInputController>(steering =>
            {
                steering.swerveSettings = Catalog.Load<HorizontalSwerveSettings>(settings);
                (steering.targetTransform, steering.parentTransform) = (target, root);
                steering.xBound = bound;
            });

    static HorizontalSwerveSettings MakeViewSteering()
    {
        // The shared "Steering" entry must be in the catalog before this runs. The distance is
        // scaled like the limit, .1 becoming .042, while the swerve delta is taken over unchanged.
        // Any other setting would keep its default.
        var own = Catalog.Load<HorizontalSwerveSettings>("Steering")!;
        return new()
        {
            minDistanceToMove = own.minDistanceToMove * ViewShare,
            minSwerveDelta = own.minSwerveDelta,
        };
    }

    // ---- hands ----

    readonly record struct HandPlaces(Entity Gyro, Entity Arms, Entity Left, Entity Right);

    /// <summary>At the height of the gun, so that a leaning one shoots straight ahead.</summary>
    static HandPlaces AddHand(Entity ball, string name)
    {
        // The gyro sits at the height of the gun's seat and the arms are moved back by the same
        // amount: h - h = 0. So the arms' origin falls on that of the ball, while a turn of the
        // gyro still pivots at the gun. Both hands share this place until TwinGuns parts them.
        var gyro = AddPlace(ball, name, RollingUnit.GunSeat with { Z = 0 });
        var arms = AddPlace(gyro, "Arms", -gyro.LocalPosition);
        return new(gyro, arms, Entity.New("Left", arms), Entity.New("Right", arms));
    }

    static void SetHands(PlayerManager player, HandPlaces first, HandPlaces second)
    {
        (player.gyro, player.armOffsetParent) = (first.Gyro, first.Arms);
        (player.leftArmParent, player.rightArmParent) = (first.Left, first.Right);
        (player.gyroDual, player.armOffsetParentDual) = (second.Gyro, second.Arms);
        (player.leftArmParentDual, player.rightArmParentDual) = (second.Left, second.Right);
    }

    /// <summary>
    /// The boost lists in GunValues are built on the same power, rate and range upgrades, so both
    /// places must keep naming the same entries. Ammo and width have no such list there.
    /// </summary>
    static void SetMirrors(PlayerManager player)
    {
        player.ammoDefaultUpgradeData = GunUpgrades.Ammo;
        player.rangeDefaultUpgradeData = GunUpgrades.Range;
        player.rateDefaultUpgradeData = GunUpgrades.Rate;
        player.powerDefaultUpgradeData = GunUpgrades.Power;
        player.widthDefaultUpgradeData = GunUpgrades.Width;
    }

    // ---- templates ----

    static Entity BuildHolder()
    {
        var entity = Entity.New("Holder");
        var creator = entity.Add<BulletCreator>();
        entity.Add<WeaponHolder>(it => (it.bulletCreator, it.weaponParent) = (creator, entity));
        return entity;
    }

    static Entity BuildLostPower()
    {
        var entity = Entity.New("Lost power");
        entity.Add<WorldText>(text =>
        {
            text.Height = .7f;
            text.FacesCamera = true;
            text.OnTop = true;
            text.Colour = Colour.Of(0xFF8A9A);
            text.Edge = Colour.Of(0x8A1638);
        });
        entity.Add<FloatingNumber>(number => number.Prefix = "");
        return entity;
    }
}

/// <summary>
/// The second gun takes its place beside the first, on the same ball. From then on one hand holds the first
/// and the other the second.
/// </summary>
public sealed class TwinGuns : Component
{
    /// <summary>
    /// Measured from the middle, so the guns end .72 apart: the first at -.36, the second at .36.
    /// </summary>
    const float Aside = .36f;
    const float Seconds = .35f;

    /// <summary>Degrees that a hand turns outwards, to the far side of its gun.</summary>
    const float HandTurn = 39;

    // Their arms.
    public Entity? First;
    public Entity? Second;
    public Entity? FirstCostume;
    public Entity? SecondCostume;

    /// <summary>
    /// The slide goes to a fixed place but Open turns from the present angle, so a second call
    /// would turn the hands further. Both hands are those of the first costume; the second only has
    /// its ride hidden.
    /// </summary>
    public void MoveApart()
    {
        // It comes with a ball of its own.
        SecondCostume?.BelowNamed("Ride")?.Shown = false;
        if (First != null)
            Tween.MoveLocalX(First, -Aside, Seconds).With(Ease.OutBack);
        if (Second != null)
            Tween.MoveLocalX(Second, Aside, Seconds).With(Ease.OutBack);
        Open(GunCostume.LeftHand);
        Open(GunCostume.RightHand);
    }

    /// <summary>
    /// A hand at 0 around Z goes to -39, in the same time as the slide, so that hands and guns
    /// arrive together. A missing costume or hand is skipped.
    /// </summary>
    void Open(string name)
    {
        if (FirstCostume?.BelowNamed(name) is { } hand)
            Tween
                .TurnLocal(hand, hand.LocalAngles - Vector3.UnitZ * HandTurn, Seconds)
                .With(Ease.OutBack);
    }
}
