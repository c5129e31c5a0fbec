/*
 * Builds the player's costume as one entity: a ride with ball, fork, hands and dial, an arm that
 * carries the gun, a controller with its lamp, and the flashes of a shot. Build wires these into
 * PlayerCostume and the components beside it, and loads the motions and the bullet from the
 * catalogue, so they must be registered by the time it runs. The motions find what they move by
 * the name of the entity. AddGun can also hang a gun on another holder.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.GunRun;

/// <summary>The ball, its fork with the power dial, and the gun that the fork holds.</summary>
static class GunCostume
{
    const string Path = "GunRun/Costume";
    const string MotionsPath = "GunRun/Costume motions";
    const string LampPath = "GunRun/Lamp motions";
    const float Size = .92f;
    const float DialTilt = 32;

    // Both hold the gun; of two guns each has one.
    public const string LeftHand = "Left hand";
    public const string RightHand = "Right hand";

    /// <summary>The part of the gun that recoils.</summary>
    const string Held = "Held gun";
    /// <summary>
    /// Like the name of the held gun, this is read both where the entity is made and where its
    /// motion is, so the two cannot come apart.
    /// </summary>
    const string Glass = "Glass";

    /// <summary>Degrees that the ball leans into a curve.</summary>
    const float Lean = 9;

    public static PlayerCostume Template => Catalog.Load<Entity>(Path)!.Get<PlayerCostume>()!;

    public static void Register()
    {
        MadeOnce.Add(
            "Models/GunRun/Lamp",
            () => new MeshBuilder().Paint(0x8CFFF2, gloss: .6f, glow: 1).Sphere(.13f).ToMesh("lamp")
        );
        Catalog.Add(MotionsPath, MakeMotions);
        Catalog.Add(LampPath, MakeLampMotions);
        Catalog.Template(Path, Build);
    }

    static Entity Build()
    {
        var root = Entity.New("Costume");
        root.LocalScale = new Vector3(Size);
        // Leaning turns only this entity. The arm hangs on the root beside it, so the gun stays
        // level while ball, fork, hands and dial tip by up to 9 degrees.
        var ride = Entity.New("Ride", root);
        // Raised by its own radius, the ball touches the ground and can roll about its centre.
        var ball = ride.Show(
            "Ball",
            GunRunModels.Of("Ball"),
            Vector3.UnitY * RollingUnit.BallRadius
        );
        ball.GroundShade = 1;
        ride.Show("Fork", GunRunModels.Of("Fork"));
        AddHand(ride, RightHand, RollingUnit.Wrist, 0);
        // One model serves both hands. The wrist is mirrored across x and the hand turned half
        // round, which needs no negative scale that would turn its faces inside out.
        AddHand(ride, LeftHand, RollingUnit.Wrist * new Vector3(-1, 1, 1), 180);
        AddDial(ride);
        var arm = Entity.New("Arm", root);
        // The motions write the place and the angles of this entity and end at zero. It therefore
        // has none of its own: the arm above is left to the costume, and the seat of the gun is
        // set on the entity below.
        var held = Entity.New(Held, arm);
        var gun = AddGun(held);
        var controller = AddController(root);
        var flash = Entity.New("Flashes", root);
        root.Add<PlayerCostume>(it =>
        {
            it.gunSettings = GunValues.Player;
            it.weaponControllers = [controller];
            (it.rightArm, it.rotationTransform, it.gyroTransform) = (arm, ball.Entity, arm);
            it.throwerWeaponBuilder = gun;
            it.rateUpgradeData = GunUpgrades.Rate;
            (it.shootParticleParentList, it.shootParticleList) = ([flash], AddFlashes(flash));
            it.shootSfx = new SfxData { hapticType = HapticPreset.LightImpact };
            // It sits on the root, above the held gun that its motions look for by name.
            it.costumeAnimation = root.Add<Animator>(animator =>
                animator.Plan = Catalog.Load<AnimatorPlan>(MotionsPath)
            );
            it.swerveToRotate = root.Add<SwerveToRotate>(lean =>
            {
                (lean.rightAngle, lean.leftAngle) = (-Lean, Lean);
                lean.targetTransform = ride;
                lean.rotateSpeed = 9;
                lean.rotateToZeroSpeed = 7;
                lean.threshold = .015f;
            });
        });
        root.Add<WearsSkin>(it => it.Gun = gun);
        // GunFeel listens to the controller from the moment it is created, so it is added last and
        // gets its references here.
        root.Add<GunFeel>(it => (it.Gun, it.Controller, it.Held) = (gun, controller, held));
        return root;
    }

    static void AddHand(Entity ride, string name, Vector3 wrist, float turned) =>
        ride.Show(name, GunRunModels.Of("Hand"), wrist).Entity.LocalAngles = new(0, turned, 0);

    static void AddDial(Entity ride)
    {
        // The offset lifts the number by .05 and pulls it back by .08 from the centre of the dial.
        var glass = RollingUnit.DialCentre.InGame() + new Vector3(0, .05f, -.08f);
        var dial = ride.Write("", glass, .22f, new Vector2(.4f, .3f), 0x231A6E);
        dial.Colour = Colour.Of(0xC8FBFF);
        dial.Tilt = DialTilt;
        // PowerDial looks for the text on its own entity, so it must be added to this one.
        dial.Entity.Add<PowerDial>();
    }

    /// <summary>
    /// Hangs an empty gun on `held` and returns its builder. Only the data and the places for the
    /// parts are set here; the parts themselves come from GunParts.Catalogue.
    /// </summary>
    public static ThrowerWeaponBuilder AddGun(Entity held)
    {
        var gun = Entity.New("Gun", held);
        gun.LocalPosition = RollingUnit.GunSeat.InGame();
        gun.LocalScale = new Vector3(RollingUnit.GunScale);
        // The muzzle needs a place of its own, because HoldsTogether moves it along as the barrel
        // grows, while the other parts stay at the root of the gun.
        var muzzle = Entity.New("Muzzle place", gun);
        var builder = gun.Add<ThrowerWeaponBuilder>(it =>
        {
            it.throwerWeaponData = GunParts.Catalogue;
            it.throwerWeaponUpgradeData = GunValues.Tracks;
            it.blendChangeDuration = .3f;
            // Range has an entry without a root: it brings no part of its own and only makes
            // others longer.
            it.partDict = new()
            {
                [ThrowerWeaponPartType.Power] = new() { partRoot = gun },
                [ThrowerWeaponPartType.Ammo] = new() { partRoot = gun },
                [ThrowerWeaponPartType.Rate] = new() { partRoot = gun },
                [ThrowerWeaponPartType.PowerMuzzle] = new() { partRoot = muzzle },
                [ThrowerWeaponPartType.Range] = new(),
            };
        });
        gun.Add<HoldsTogether>(it => (it.Gun, it.Muzzle) = (builder, muzzle));
        return builder;
    }

    /// <summary>What is seen of it is a lamp at the back: it is lit while the gun may fire.</summary>
    static WeaponController AddController(Entity root)
    {
        var entity = Entity.New("Controller", root);
        var mount = Entity.New("Mount", entity);
        var muzzle = Entity.New("Muzzle", mount);
        // Under the costume's scale of .92 this lies about 1.47 up and 1.56 ahead.
        muzzle.LocalPosition = new Vector3(0, 1.6f, 1.7f);
        var lamp = Entity.New("Lamp", entity);
        // The lamp hangs on the controller and not on the gun, so that recoil does not shake it.
        // Its offset is meant in the measure of the gun, which is why the scale of the gun is
        // multiplied in by hand.
        lamp.LocalPosition =
            RollingUnit.GunSeat.InGame() + new Vector3(0, .13f, -.455f) * RollingUnit.GunScale;
        // The glass is a child, so that the motions can shrink it without touching the scale of
        // the lamp itself.
        lamp.Show(Glass, GunRunModels.Of("Lamp")).CastsShadow = false;
        return entity.Add<WeaponController>(it =>
        {
            it.isActive = true;
            it.muzzlePoint = muzzle;
            it.meshRoot = lamp;
            it.bulletBlueprint = GunBullets.Template;
            // It sits on the lamp, directly above the glass that its motions name.
            it.mAnimator = lamp.Add<Animator>(animator =>
                animator.Plan = Catalog.Load<AnimatorPlan>(LampPath)
            );
        });
    }

    /// <summary>
    /// Neither starts by itself: the costume gets both in its list of shot particles. The star
    /// follows the mouth and lives for about three or four frames at 60 a second; the sparks are
    /// left behind.
    /// </summary>
    static List<Particles> AddFlashes(Entity mouth)
    {
        var star = Entity
            .New("Star", mouth)
            .Add<Particles>(flash =>
            {
                flash.PlaysAtStart = false;
                flash.Seconds = .04f;
                flash.Bursts = [new(0, 1)];
                flash.Follows = true;
                flash.Sprite = Sprite.Star;
                flash.Speed = 0;
                flash.Life = new(.05f, .07f);
                flash.Size = new(.7f, .95f);
                flash.Light = .6f;
                flash.StartColour = Colour.Of(0xC8FBFF);
            });
        var sparks = Entity
            .New("Sparks", mouth)
            .Add<Particles>(spark =>
            {
                spark.PlaysAtStart = false;
                spark.Seconds = .04f;
                spark.Bursts = [new(0, 3)];
                spark.Speed = new(3, 7);
                // With speeds of 3 to 7 a spark gets between .3 and 1.4 far.
                spark.Life = new(.1f, .2f);
                spark.Size = new(.04f, .1f);
                spark.Stretch = .03f;
                spark.Light = .7f;
                spark.Spread = 40;
                spark.Palette = [Colour.Of(0x3DEBFF), Colour.White];
            });
        // They fly along its up axis.
        sparks.Entity.LocalAngles = new Vector3(90, 0, 0);
        return [star, sparks];
    }

    // ---- motions ----

    static AnimatorPlan MakeMotions() =>
        AnimatorPlan.Of(
            new AnimatorState("Rest"),
            new AnimatorState("Shoot_Anim", Recoil(.2f, .13f)),
            new AnimatorState("Shoot_Low", Recoil(.09f, .05f)),
            new AnimatorState("Crash_Anim", Crash())
        );

    /// <summary>
    /// Each key is a time and then x, y, z. The first already lies at 60 % of the way, so that the
    /// kick shows in the frame of the shot. For .2 seconds and .13 the gun is .078 back at once,
    /// .13 after .03 seconds, and home at .2.
    /// </summary>
    static Motion Recoil(float seconds, float way) =>
        new Motion { Length = seconds }
            .Move(Held, (0, 0, 0, -way * .6f), (seconds * .15f, 0, 0, -way), (seconds, 0, 0, 0))
            .Turn(Held, (0, -2, 0, 0), (seconds * .2f, -4, 0, 0), (seconds, 0, 0, 0));

    /// <summary>Thrown back, the gun looks up and comes down again.</summary>
    static Motion Crash() =>
        new Motion { Length = .9f }
            .Move(Held, (0, 0, 0, 0), (.12f, 0, .12f, -.3f), (.5f, 0, .04f, -.1f), (.9f, 0, 0, 0))
            .Turn(Held, (0, 0, 0, 0), (.12f, -24, 0, 9), (.5f, 6, 0, -4), (.9f, 0, 0, 0));

    /// <summary>
    /// Close leaves the glass at a tenth of its size. Fire starts small, swells to 1.3 and ends at
    /// 1, so a shot also brings the glass back to full size.
    /// </summary>
    static AnimatorPlan MakeLampMotions() =>
        AnimatorPlan.Of(
            new AnimatorState("Open"),
            new AnimatorState(
                "Close",
                new Motion { Length = .1f }.Scale(Glass, (0, 1, 1, 1), (.1f, .1f, .1f, .1f))
            ),
            new AnimatorState(
                "Fire",
                new Motion { Length = .25f }.Scale(
                    Glass,
                    (0, .2f, .2f, .2f),
                    (.12f, 1.3f, 1.3f, 1.3f),
                    (.25f, 1, 1, 1)
                )
            )
        );
}
