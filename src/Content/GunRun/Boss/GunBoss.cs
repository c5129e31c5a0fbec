using Ashbrand.Content.Battle;
using Ashbrand.Content.Gates;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// At the end of some roads stands one of the bosses with a gun of his own. He sleeps until the player comes
/// near, goes from side to side while he shoots, and breaks like any target.
/// </summary>
static class GunBoss
{
    const string BulletPath = "GunRun/Boss bullet";
    const string GunPath = "Models/GunRun/Boss gun";
    const string Sleep = "Sleep";
    const string TakeGun = "Take gun";
    const string Happy = "Happy";
    const string Shoot = "Shoot";

    /// <summary>Every fifth level has one.</summary>
    const int LevelsBetween = 5;
    const int LastLevel = 40;

    // The game adds 7.
    const float FirstHealth = 73;
    const float HealthOfALevel = 4;

    /// <summary>Metres to each side, and seconds from one to the other.</summary>
    const float Aside = 1.6f;
    const float SecondsAcross = 2;
    const float Size = 1.75f;
    const int BulletColour = 0xFF4D7E;

    static readonly SwordColours iron = new(0x3A2F5E, 0xB9A6E8, 0xFF4D7E, 0xFF8A4A);

    public static string PathOf(int level) => $"GunRun/Bosses/{level}";

    static string MotionsOf(FighterBody body) => $"GunRun/Boss motions/{body.Name}";

    static FighterBody BodyOf(int level) =>
        FighterBody.Bosses[(level / LevelsBetween - 1) % FighterBody.Bosses.Length];

    public static void Register()
    {
        MadeOnce.Add(
            GunPath,
            () => new BlasterModel(new BlasterLevels(12, 8, 12, 18, 14), iron).Whole().ToMesh("iron")
        );
        Catalog.Template(BulletPath, BuildBullet);
        foreach (var body in FighterBody.Bosses)
            Catalog.Add(MotionsOf(body), () => MakeMotions(body));
        for (int level = LevelsBetween; level <= LastLevel; level += LevelsBetween)
        {
            int of = level;
            Catalog.Template(PathOf(of), () => Build(of));
        }
    }

    static Entity Build(int level)
    {
        var body = BodyOf(level);
        var root = Entity.New(body.Name);
        AddEnd(root, "Mover Start", -Aside);
        AddEnd(root, "Mover End", Aside);
        var moving = Entity.New("Moving", root);
        moving.Layer = TargetLayers.Targets;
        moving.Add<MoverNew>(mover =>
        {
            mover.startTransform = root.BelowNamed("Mover Start");
            mover.endTransform = root.BelowNamed("Mover End");
            (mover.startWithCurrentPosition, mover.reachEase) = (true, Ease.InOutQuad);
        });
        var touched = moving.AddSensor(new Vector3(1.8f, 2.8f, .9f));
        var figure = AddFigure(moving, body);
        var target = AddTarget(root, moving, touched, level);
        AddShow(moving, figure, target);
        AddController(root, moving, figure, target);
        return root;
    }

    static void AddEnd(Entity root, string name, float x) =>
        Entity.New(name, root).LocalPosition = Vector3.UnitX * x;

    // ---- what is shot at ----

    static SliceTargetBase AddTarget(Entity root, Entity moving, Collider touched, int level) =>
        root.Add<SliceTargetBase>(it =>
        {
            it.playerDetector = moving.Add<PlayerDetector>();
            it.bulletDetector = moving.Add<BulletDetector>();
            it.detectionCollider = touched;
            it.health = FirstHealth + HealthOfALevel * level;
            it.rewardSpawnOffset = Vector3.UnitY * 3;
            it.myData = new SliceTargetData
            {
                haveStun = true,
                stunPower = -15,
                bulletHitSfxData = SfxData.Of("Sounds/SFX_BulletStone"),
                deathSfxData = SfxData.Of("Sounds/SFX_WallBreak"),
                playerHitSfxData = SfxData.Of("Sounds/SFX_KnockBack"),
            };
        });

    static void AddShow(Entity moving, Entity figure, SliceTargetBase target)
    {
        var number = GunTargets.AddNumber(moving, 3);
        var pieces = new List<Body>();
        foreach (var part in figure.AllBelow<Renderer>(hidden: true))
            pieces.Add(AddPiece(moving, part));
        target.changeParentList = [.. pieces.Select(piece => piece.Entity)];
        moving.Add<GunTargetShow>(show =>
        {
            (show.Target, show.Model, show.Number) = (target, figure, number);
            show.Pieces = pieces;
            show.Look = new CutLook
            {
                Spray = Spray.Coins,
                Colours = [Colour.Of(0xFFE27A), Colour.Of(0xFF8A4A), Colour.Of(0x6E83F2)],
                Size = 1.7f,
                Middle = Vector3.UnitY * 1.4f,
            };
        });
    }

    /// <summary>Hidden until he breaks.</summary>
    static Body AddPiece(Entity moving, Renderer part)
    {
        var piece = moving.Show("Piece", part.Mesh!).Entity;
        piece.Layer = TargetLayers.Parts;
        piece.SetPlace(part.Entity.Position, part.Entity.Rotation);
        piece.LocalScale = part.Entity.Size;
        piece.Shown = false;
        return piece.Add<Body>(body => (body.Held, body.HasGravity) = (true, true));
    }

    // ---- what he does ----

    static void AddController(Entity root, Entity moving, Entity figure, SliceTargetBase target)
    {
        var gun = AddGun(moving, figure);
        root.Add<ShooterBossController>(it =>
        {
            (it.moveSpeed, it.gunSetting, it.bossGunList) = (SecondsAcross, GunValues.Boss, [gun]);
        });
        root.Add<ShooterBossAnimationController>(it =>
        {
            it.mAnimator = figure.Get<Animator>();
            (it.sleep, it.takeGun, it.happy, it.shoot) = (Sleep, TakeGun, Happy, Shoot);
        });
        root.Add<ShooterBossParticleController>(it =>
        {
            it.sleepParticle = AddSnores(moving);
            it.warningParticle = AddWarning(moving);
        });
        root.Add<ShooterBossMovementController>();
        root.Add<BossFire>(it => (it.Target, it.Gun) = (target, gun));
        root.Get<ShooterBossController>()!.MagicButton();
    }

    /// <summary>He holds it before him with both hands, once he has taken it.</summary>
    static ShooterBossGun AddGun(Entity moving, Entity figure)
    {
        var held = Entity.New("Gun", moving);
        held.LocalPosition = new Vector3(0, 1.28f, -.75f);
        held.LocalAngles = new Vector3(0, 180, 0);
        var mesh = held.Show("Mesh", Catalog.Load<Mesh>(GunPath)!).Entity;
        var muzzle = Entity.New("Muzzle", Entity.New("Mount", held));
        muzzle.LocalPosition = new Vector3(0, .16f, 1.5f);
        var controller = held.Add<WeaponController>(it =>
        {
            (it.muzzlePoint, it.meshRoot) = (muzzle, mesh);
            it.bulletBlueprint = Catalog.Load<Entity>(BulletPath);
        });
        held.Add<ShotSound>(it => it.Gun = controller);
        var holder = Entity.New("Holder", moving);
        var shots = holder.Add<BulletCreator>(it => it.isPlayer = false);
        return new ShooterBossGun
        {
            weaponController = controller,
            weaponHolder = holder.Add<WeaponHolder>(it =>
                (it.bulletCreator, it.weaponParent) = (shots, holder)
            ),
            muzzle = muzzle,
        };
    }

    // ---- his body ----

    static Entity AddFigure(Entity moving, FighterBody body)
    {
        var root = Entity.New("Figure", moving);
        root.LocalScale = new Vector3(Size / body.Plan.Size);
        var joints = new Dictionary<Joint, Entity>();
        foreach (var joint in Enum.GetValues<Joint>())
        {
            bool isFirst = joint == Joint.Hips;
            var entity = Entity.New($"{joint}", isFirst ? root : joints[Skeleton.Parent(joint)]);
            var place = isFirst
                ? Skeleton.HipsPlace(body.Plan, Aiming)
                : Skeleton.Offset(body.Plan, joint);
            entity.LocalPosition = place.InGame();
            entity.LocalRotation = Aiming.RotationOf(joint);
            entity.Add<Renderer>(it => it.Mesh = body.MeshOf(joint));
            joints[joint] = entity;
        }
        joints[Joint.Head].Show("Hair", body.Hair);
        // In the arena they carry him to his foe; here he stays where he stands.
        Entity.New(PoseTrack.Way, root);
        Entity.New(PoseTrack.Turn, root);
        root.Add<Animator>(it => it.Plan = Catalog.Load<AnimatorPlan>(MotionsOf(body)));
        return root;
    }

    /// <summary>Both hands ahead, where the gun is.</summary>
    static readonly Pose Aiming = new()
    {
        [Joint.Chest] = new(-4),
        [Joint.RightUpperArm] = new(44, 16),
        [Joint.RightLowerArm] = new(48, -34),
        [Joint.LeftUpperArm] = new(44, 16),
        [Joint.LeftLowerArm] = new(48, -34),
        [Joint.LeftThigh] = new(12, 14),
        [Joint.LeftShin] = new(-18),
        [Joint.RightThigh] = new(12, 14),
        [Joint.RightShin] = new(-18),
    };

    static AnimatorPlan MakeMotions(FighterBody body)
    {
        Motion Move(float length, bool loops, params Key[] keys) =>
            new PoseTrack(body, keys).ToMotion(length, loops);
        var lower = Pose.Between(Poses.Exhausted, Aiming, .2f);
        var kick = Pose.Between(Aiming, Poses.Hurt, .14f);
        return AnimatorPlan.Of(
            new AnimatorState(
                Sleep,
                Move(2.4f, true, new(0, Poses.Exhausted), new(1.2f, lower), new(2.4f, Poses.Exhausted))
            ),
            new AnimatorState(
                TakeGun,
                Move(.45f, false, new(0, Poses.Exhausted), new(.45f, Aiming, Ease.OutBack))
            ),
            new AnimatorState(
                Shoot,
                Move(1.1f, true, new(0, kick), new(.3f, Aiming, Ease.OutQuad), new(1.1f, Aiming))
            ),
            new AnimatorState(
                Happy,
                Move(.7f, true, new(0, Poses.Proud), new(.35f, Poses.Win), new(.7f, Poses.Proud))
            )
        );
    }

    static Particles AddSnores(Entity moving)
    {
        var source = Entity.New("Snores", moving);
        source.LocalPosition = new Vector3(.5f, 2.2f, -.2f);
        return source.Add<Particles>(air =>
        {
            (air.PlaysAtStart, air.Loops, air.Rate) = (false, true, 1.3f);
            (air.Sprite, air.Speed, air.Spread) = (Sprite.Ring, new(.5f, .8f), 20);
            (air.Life, air.Size) = (new(1.2f, 1.8f), new(.2f, .34f));
            air.StartColour = Colour.Of(0xFFFFFF, .8f);
            air.Sizes = Curve.Of((0, .4f), (1, 1.5f));
        });
    }

    static Particles AddWarning(Entity moving)
    {
        var source = Entity.New("Warning", moving);
        source.LocalPosition = new Vector3(0, 2.9f, -.3f);
        return source.Add<Particles>(light =>
        {
            (light.PlaysAtStart, light.Seconds) = (false, .1f);
            light.Bursts = [new(0, 14)];
            (light.Sprite, light.Speed, light.Life) = (Sprite.Star, new(2, 4), new(.3f, .6f));
            (light.Size, light.Light) = (new(.3f, .5f), .5f);
            light.Palette = [Colour.Of(0xFF4D7E), Colour.Of(0xFFD23D)];
        });
    }

    // ---- his bullets ----

    static Entity BuildBullet()
    {
        var entity = Entity.New("Boss bullet");
        var bullet = GunBullets.AddFlight(entity);
        var shape = entity.Add<Renderer>(it =>
        {
            it.Mesh = GunBullets.ModelOf(0).Get<Renderer>()!.Mesh;
            it.Shared = [new Material { Bleach = 1, Colour = Colour.Of(BulletColour), Glow = .5f }];
            it.CastsShadow = false;
        });
        shape.GroundShade = .3f;
        bullet.trailRenderer = GunBullets.AddTrail(entity, BulletColour, .16f);
        var touch = entity.Add<PlayerDetector>();
        touch.TriggerEnter.Wire(_ => bullet.Trigger());
        entity.Add<DefaultObstacle>(it => it.playerDetector = touch);
        var shield = Entity.New("Shield", entity);
        shield.Add<Collider>(it =>
            (it.Shape, it.IsSensor) = (new Ball { Radius = .3f }, true)
        );
        shield.Add<EnemyBulletDetector>(it => it.myBullet = bullet);
        return entity;
    }
}

/// <summary>His gun is there when he has woken, and fires while he sees the player before him.</summary>
public sealed class BossFire : ShooterBossComponentBase
{
    const float TakingAim = .5f;

    public SliceTargetBase? Target;
    public ShooterBossGun? Gun;

    bool isBroken;

    protected override void OnCreated()
    {
        base.OnCreated();
        Target?.cut.Add(_ => Break());
    }

    public override void BossStateChanged(ShooterBossState state)
    {
        if (isBroken)
            return;
        Gun?.weaponController?.meshRoot?.Shown = state != ShooterBossState.Close;
        if (state == ShooterBossState.Shooting)
            Later(TakingAim, Fire);
        else
            Gun?.weaponHolder?.DisableFireBullet();
    }

    void Fire()
    {
        if (isBroken)
            return;
        Gun?.weaponHolder?.EnableWeapon();
        Gun?.weaponHolder?.ShowWeapon();
    }

    void Break()
    {
        isBroken = true;
        Gun?.weaponHolder?.DisableWeapon();
        Gun?.weaponHolder?.ShowWeapon();
        Entity.Below<MoverNew>()?.On = false;
    }
}

/// <summary>Lets a gun be heard in the frame of each shot.</summary>
public sealed class ShotSound : Component
{
    public WeaponController? Gun;

    protected override void OnCreated()
    {
        if (Gun != null)
            Gun.OnShoot += _ => PlayFx.PlaySfx("SFX_GunShot", changePitch: false);
    }
}
