using Ashbrand.Content.Gates;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// A rival on a ball of his own. He sleeps on the road, wakes when somebody comes, and shoots back from side
/// to side.
/// </summary>
static class GunBoss
{
    const string BulletPath = "GunRun/Boss bullet";
    const string MotionsPath = "GunRun/Boss motions";
    const string WorthPath = "GunRun/Worth/boss";

    // Health by level; the game adds 7.
    const float Health = 73;
    const float HealthALevel = 4;

    const float Size = 1.45f;
    const float Side = 1.6f;
    const float SecondsAcross = 2;
    const float PushBack = -15;

    const string Look = "Look";
    const string Gun = "Gun";

    public static void Register()
    {
        Catalog.Template(BulletPath, BuildBullet);
        Catalog.Add(MotionsPath, MakeMotions);
        Catalog.Add(
            WorthPath,
            () =>
                new SliceTargetData
                {
                    haveStun = true,
                    stunPower = PushBack,
                    bulletHitSfxData = SfxData.Of("Sounds/SFX_BulletMetal"),
                    deathSfxData = SfxData.Of("Sounds/SFX_WallBreak"),
                    playerHitSfxData = SfxData.Of("Sounds/SFX_KnockBack"),
                }
        );
    }

    public static string Of(int level)
    {
        string path = $"GunRun/Bosses/{level}";
        if (!Catalog.Has(path))
            Catalog.Template(path, () => Build(level));
        return path;
    }

    static Entity Build(int level)
    {
        var root = Entity.New("Boss");
        AddPlace(root, "Mover Start", Side);
        AddPlace(root, "Mover End", -Side);
        var body = Entity.New("Body", root);
        body.Layer = TargetLayers.Targets;
        var touched = body.AddSensor(new Vector3(1.8f, 3, 1.2f));
        var look = AddLook(body);
        var number = GunTargets.AddNumber(body, 3.1f);
        var target = root.Add<SliceTargetBase>(it =>
        {
            it.playerDetector = body.Add<PlayerDetector>();
            it.bulletDetector = body.Add<BulletDetector>();
            it.detectionCollider = touched;
            it.health = Health + HealthALevel * level;
            it.myData = Catalog.Load<SliceTargetData>(WorthPath);
            it.rewardSpawnOffset = new Vector3(0, 3, 0);
        });
        body.Add<GunTargetShow>(show =>
        {
            (show.Target, show.Model, show.Number) = (target, look, number);
            show.Look = new CutLook
            {
                Spray = Spray.Blocks,
                Colours = [Colour.Of(0xFF4D6A), Colour.Of(0x8A1638), Colour.White],
                Size = 1.6f,
                Middle = new Vector3(0, 1.3f, 0),
            };
        });
        AddBehaviour(root, body, look, target);
        return root;
    }

    static void AddPlace(Entity root, string name, float x) =>
        Entity.New(name, root).LocalPosition = new Vector3(x, 0, 0);

    // ---- what he is made of ----

    static Entity AddLook(Entity body)
    {
        var look = Entity.New(Look, body);
        look.LocalScale = new Vector3(Size);
        // He faces the player.
        look.LocalAngles = new Vector3(0, 180, 0);
        var red = new Material { Bleach = .8f, Colour = Colour.Of(0xFF5A74) };
        var dark = new Material { Bleach = .7f, Colour = Colour.Of(0x7A4A9A) };
        var ball = look.Show(
            "Ball",
            GunRunModels.Of("Ball"),
            Vector3.UnitY * RollingUnit.BallRadius
        );
        (ball.GroundShade, ball.Shared) = (1, [red]);
        look.Show("Face", GunRunModels.Of("Boss face"));
        look.Show("Fork", GunRunModels.Of("Fork")).Shared = [red];
        var gun = Entity.New(Gun, look);
        gun.LocalPosition = RollingUnit.GunSeat.InGame();
        gun.LocalScale = new Vector3(RollingUnit.GunScale);
        gun.Show("Model", GunRunModels.Of("Gun")).Shared = [dark];
        return look;
    }

    static void AddBehaviour(Entity root, Entity body, Entity look, SliceTargetBase target)
    {
        var mover = body.Add<MoverNew>(it =>
        {
            (it.startTransform, it.endTransform) = (root.Children[0], root.Children[1]);
            (it.reachEase, it.startWithCurrentPosition) = (Ease.InOutQuad, true);
        });
        var gun = AddGun(body, look);
        var boss = root.Add<ShooterBossController>(it =>
        {
            (it.moveSpeed, it.gunSetting, it.bossGunList) = (SecondsAcross, GunValues.Boss, [gun]);
        });
        root.Add<ShooterBossMovementController>();
        root.Add<ShooterBossAnimationController>(it =>
        {
            it.mAnimator = look.Add<Animator>(animator =>
                animator.Plan = Catalog.Load<AnimatorPlan>(MotionsPath)
            );
            (it.sleep, it.takeGun, it.happy, it.shoot) = ("Sleep", "Wake", "Happy", "Shoot");
        });
        root.Add<ShooterBossParticleController>(it =>
        {
            it.sleepParticle = AddDreams(body);
            it.warningParticle = AddAlarm(body);
        });
        root.Add<BossFire>(it => (it.Gun, it.Target, it.Mover) = (gun.weaponHolder, target, mover));
        boss.MagicButton();
    }

    static ShooterBossGun AddGun(Entity body, Entity look)
    {
        // Lower than his gun: bullets fly level, and must not pass over the player.
        var muzzle = Entity.New("Muzzle", look);
        muzzle.LocalPosition = new Vector3(0, .7f, 1.2f);
        var holder = Entity.New("Holder", body);
        var controller = Entity.New("Controller", body);
        // The controller knows the muzzle, so the gun needs no other one.
        return new()
        {
            weaponController = controller.Add<WeaponController>(it =>
            {
                (it.muzzlePoint, it.meshRoot) = (muzzle, Entity.New("Nothing", controller));
                it.bulletBlueprint = Catalog.Load<Entity>(BulletPath);
            }),
            weaponHolder = holder.Add<WeaponHolder>(it =>
            {
                it.bulletCreator = holder.Add<BulletCreator>(shots => shots.isPlayer = false);
                it.weaponParent = holder;
            }),
        };
    }

    /// <summary>It throws the player back; his own bullets can stop it.</summary>
    static Entity BuildBullet()
    {
        const int Red = 0xFF5A3D;
        var root = Entity.New("Boss bullet");
        root.Layer = TargetLayers.Parts;
        var bullet = GunBullets.AddFlight(root);
        var ball = root.Show("Look", GunRunModels.Of("Boss bullet"));
        ball.CastsShadow = false;
        bullet.trailRenderer = GunBullets.AddTrail(root, Red, .12f);
        root.Add<EnemyBulletDetector>(it =>
        {
            it.myBullet = bullet;
            it.hitParticle = Pickups.Glitter(Red);
        });
        var touched = root.Add<PlayerDetector>();
        touched.TriggerEnter.Wire(_ => bullet.Trigger());
        root.Add<DefaultObstacle>(it => it.playerDetector = touched);
        return root;
    }

    public static MeshBuilder Bullet() =>
        new MeshBuilder().Paint(0xFF8A5A, gloss: .4f, glow: 1).Sphere(.3f);

    // ---- how he moves ----

    static AnimatorPlan MakeMotions()
    {
        const float S = Size;
        var sleep = new Motion { Length = 2.2f, Loops = true }
            .Scale(Look, (0, S * 1.05f, S * .9f, S * 1.05f), (1.1f, S, S * .98f, S))
            .Turn(Gun, (0, 32, 0, 8), (1.1f, 28, 0, 8));
        var wake = new Motion { Length = .5f }
            .Scale(
                Look,
                (0, S * 1.1f, S * .8f, S * 1.1f),
                (.15f, S * .9f, S * 1.2f, S * .9f),
                (.5f, S, S, S)
            )
            .Turn(Gun, (0, 32, 0, 8), (.2f, -20, 0, 0), (.5f, 0, 0, 0));
        var shoot = new Motion { Length = .6f, Loops = true }
            .Scale(Look, (0, S, S, S), (.3f, S * 1.03f, S * .96f, S * 1.03f))
            .Turn(Gun, (0, 14, 0, 0), (.3f, 11, 0, 0));
        var happy = new Motion { Length = .5f, Loops = true }
            .Scale(Look, (0, S * 1.1f, S * .85f, S * 1.1f), (.25f, S * .95f, S * 1.12f, S * .95f))
            .Turn(Gun, (0, -30, 0, 10), (.25f, -40, 0, -10));
        return AnimatorPlan.Of(
            new AnimatorState("Sleep", sleep),
            new AnimatorState("Wake", wake),
            new AnimatorState("Shoot", shoot),
            new AnimatorState("Happy", happy)
        );
    }

    static Particles AddDreams(Entity body)
    {
        var source = Entity.New("Dreams", body);
        source.LocalPosition = new Vector3(.7f, 2.2f, 0);
        return source.Add<Particles>(it =>
        {
            (it.PlaysAtStart, it.Loops, it.Rate) = (false, true, 1.6f);
            (it.Sprite, it.Spread, it.Speed) = (Sprite.Drop, 12, new(.5f, .8f));
            (it.Life, it.Size, it.Waver) = (new(1.2f, 1.8f), new(.18f, .32f), .5f);
            it.StartColour = Colour.White.Fade(.7f);
            it.Sizes = Curve.Of((0, .3f), (1, 1.3f));
        });
    }

    static Particles AddAlarm(Entity body)
    {
        var source = Entity.New("Alarm", body);
        source.LocalPosition = new Vector3(0, 2.6f, -.4f);
        return source.Add<Particles>(it =>
        {
            Sprays.Describe(Spray.Stars, it);
            it.Palette = [Colour.Of(0xFFE45C), Colour.Of(0xFF5A3D)];
        });
    }
}

/// <summary>He shoots while the player comes towards him, and no longer than he lives.</summary>
public sealed class BossFire : Component
{
    public WeaponHolder? Gun;
    public SliceTargetBase? Target;
    public MoverNew? Mover;

    protected override void OnCreated()
    {
        Get<ShooterBossController>()?.OnStateChange.Add(ChangeFire);
        Target?.cut.Add(Rest);
    }

    void ChangeFire(ShooterBossState state)
    {
        if (Target is not { Health: > 0 })
            return;
        if (state == ShooterBossState.Shooting)
        {
            Gun?.EnableWeapon();
            Gun?.ShowWeapon();
        }
        else
            Gun?.HideWeapon();
    }

    void Rest(PlayerManager? player)
    {
        Gun?.HideWeapon();
        Mover?.On = false;
    }
}
