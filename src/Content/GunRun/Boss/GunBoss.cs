/*
 * Builds the boss template of a level on first request, with its motions, bullet and worth kept in
 * the catalogue. Register has to run first, because Build and its helpers load those entries by
 * path. Of names and registers a template, and Build puts together a jointed figure, hidden pieces
 * for when it breaks, a target and the controllers. At play, ShooterBossController reports its
 * state to BossFire, which shows the held gun and switches the firing one, while the target's cut
 * event makes BossFire put everything to rest. ShotSound listens to the weapon on its own entity.
 */
using Ashbrand.Content.Battle;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// One of those who fight in the arena, with a gun. He sleeps on the road, wakes when somebody comes, and
/// shoots back from side to side.
/// </summary>
public static class GunBoss
{
    const string BulletPath = "GunRun/Boss bullet";
    const string WorthPath = "GunRun/Worth/boss";

    // Health by level; the game adds 7.
    const float Health = 73;
    /// <summary>
    /// Level 5 has 73 + 4 * 5 = 93. The level is capped at HealthiestLevel, so from level 20 on the
    /// value stays at 73 + 4 * 20 = 153.
    /// </summary>
    const float HealthALevel = 4;
    const int HealthiestLevel = 20;

    const float Size = 1.75f;
    const float Side = 1.6f;
    const float SecondsAcross = 2;
    const float PushBack = -15;

    /// <summary>Every fifth level has one; each time it is the next.</summary>
    const int LevelsBetween = 5;

    static readonly SwordColours iron = new(0x3A2F5E, 0xB9A6E8, 0xFF4D7E, 0xFF8A4A);

    /// <summary>
    /// The paths used here are the ones that Build, AddFigure and AddGun load later, so this must
    /// come before the first boss is built.
    /// </summary>
    public static void Register()
    {
        Catalog.Template(BulletPath, BuildBullet);
        foreach (var body in FighterBody.Bosses)
            Catalog.Add(MotionsOf(body), () => MakeMotions(body));
        // One entry serves the bosses of every level; what differs between levels is the health,
        // which Build sets on the target itself.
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

    static string MotionsOf(FighterBody body) => $"GunRun/Boss motions/{body.Name}";

    /// <summary>
    /// Level 5 takes body 0, level 10 body 1, and the remainder starts the row again after the
    /// last. Below level 5 the division gives 0 and the index would be -1, so Max keeps it at 0.
    /// </summary>
    static FighterBody BodyOf(int level) =>
        FighterBody.Bosses[Math.Max(level / LevelsBetween - 1, 0) % FighterBody.Bosses.Length];

    /// <summary>
    /// The template is registered once per level, at the first call; later calls find the path and
    /// only return it. The level is part of the path because both health and body depend on it.
    /// </summary>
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
        // The two places must stay the first children of the root, start before end: AddBehaviour
        // takes them as Children[0] and Children[1]. They lie 3.2 metres apart.
        AddPlace(root, "Mover Start", Side);
        AddPlace(root, "Mover End", -Side);
        var body = Entity.New("Body", root);
        body.Layer = TargetLayers.Targets;
        var touched = body.AddSensor(new Vector3(1.8f, 3, 1.2f));
        // Hits squeeze it, whatever the size of who stands in it.
        var look = Entity.New("Look", body);
        var figure = AddFigure(look, BodyOf(level));
        // The number hangs from the body and not from the look, so it moves along with him but is
        // not among the renderers that become pieces.
        var number = GunTargets.AddNumber(body, 3.1f);
        var target = root.Add<SliceTargetBase>(it =>
        {
            it.playerDetector = body.Add<PlayerDetector>();
            it.bulletDetector = body.Add<BulletDetector>();
            it.detectionCollider = touched;
            it.health = Health + HealthALevel * Math.Min(level, HealthiestLevel);
            it.myData = Catalog.Load<SliceTargetData>(WorthPath);
            it.rewardSpawnOffset = new Vector3(0, 3, 0);
        });
        // Each renderer below the look gets a twin to break away, hair included. The held gun is
        // added later and under the body, so it gives no piece.
        var pieces = look.AllBelow<Renderer>().ConvertAll(part => AddPiece(body, part));
        target.changeParentList = [.. pieces.Select(piece => piece.Entity)];
        body.Add<GunTargetShow>(show =>
        {
            (show.Target, show.Model, show.Number) = (target, look, number);
            show.Pieces = pieces;
            show.Look = new CutLook
            {
                Spray = Spray.Coins,
                Colours = [Colour.Of(0xFFE27A), Colour.Of(0xFF8A4A), Colour.Of(0x6E83F2)],
                Size = 1.6f,
                Middle = new Vector3(0, 1.3f, 0),
            };
        });
        // Comes after the pieces and the target, since BossFire needs the target and the animation
        // controller needs the figure's animator.
        AddBehaviour(root, body, figure, target);
        return root;
    }

    static void AddPlace(Entity root, string name, float x) =>
        Entity.New(name, root).LocalPosition = new Vector3(x, 0, 0);

    // ---- what he is made of ----

    static Entity AddFigure(Entity moving, FighterBody body)
    {
        var root = Entity.New("Figure", moving);
        // Brings bodies of different plans to the same size: a plan of size 3.5 would be scaled by
        // .5. Joint offsets below are in the plan's own measure and shrink or grow with it.
        root.LocalScale = new Vector3(Size / body.Plan.Size);
        var joints = new Dictionary<Joint, Entity>();
        foreach (var joint in Enum.GetValues<Joint>())
        {
            bool isFirst = joint == Joint.Hips;
            // A parent must come before its children in the Joint enum, with the hips first;
            // otherwise the lookup in joints throws.
            var entity = Entity.New($"{joint}", isFirst ? root : joints[Skeleton.Parent(joint)]);
            var place = isFirst
                ? Skeleton.HipsPlace(body.Plan, aiming)
                : Skeleton.Offset(body.Plan, joint);
            // Joints are placed in the aiming pose, so this is also the pose from which AddPiece
            // copies the places of the pieces.
            entity.LocalPosition = place.InGame();
            entity.LocalRotation = aiming.RotationOf(joint);
            entity.Add<Renderer>(it => it.Mesh = body.MeshOf(joint));
            joints[joint] = entity;
        }
        joints[Joint.Head].Show("Hair", body.Hair);
        // In the arena they carry him to his foe; here he stays where he stands.
        Entity.New(PoseTrack.Way, root);
        Entity.New(PoseTrack.Turn, root);
        // The plan is found by the body's name, so levels that share a body also share its
        // motions.
        root.Add<Animator>(it => it.Plan = Catalog.Load<AnimatorPlan>(MotionsOf(body)));
        return root;
    }

    /// <summary>Both hands ahead, where the gun is.</summary>
    static readonly Pose aiming = new()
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

    /// <summary>Hidden until he breaks.</summary>
    static Body AddPiece(Entity body, Renderer part)
    {
        var piece = body.Show("Piece", part.Mesh!).Entity;
        piece.Layer = TargetLayers.Parts;
        // The piece hangs from the body, outside the scaled figure, so place, turn and size are
        // taken over from the part one by one. Without the size it would miss the scale that
        // AddFigure gave.
        piece.SetPlace(part.Entity.Position, part.Entity.Rotation);
        piece.LocalScale = part.Entity.Size;
        piece.Shown = false;
        return piece.Add<Body>(it =>
        {
            // Held together with gravity: the body is ready to fall but stays put until it is
            // released.
            it.Held = true;
            it.HasGravity = true;
        });
    }

    /// <summary>The boss holds the gun before him with both hands, once he is awake.</summary>
    static Entity AddHeldGun(Entity body)
    {
        var gun = body.Show("Gun", GunRunModels.Of("Boss gun"), new Vector3(0, 1, -.62f)).Entity;
        // Half a turn points it towards negative Z, the way the muzzle in AddGun faces as well.
        gun.LocalAngles = new Vector3(0, 180, 0);
        // BossFire shows it as soon as the boss leaves the Close state.
        gun.Shown = false;
        return gun;
    }

    /// <summary>
    /// Joins the parts by handing over references. The animation names given here must match the
    /// states in MakeMotions letter for letter, and BossFire must sit on the same entity as
    /// ShooterBossController, because it looks for it there.
    /// </summary>
    static void AddBehaviour(Entity root, Entity body, Entity figure, SliceTargetBase target)
    {
        var mover = body.Add<MoverNew>(it =>
        {
            (it.startTransform, it.endTransform) = (root.Children[0], root.Children[1]);
            it.reachEase = Ease.InOutQuad;
            // The body is built in the middle, between the two places, so he sets off from there
            // instead of from the start place.
            it.startWithCurrentPosition = true;
        });
        var held = AddHeldGun(body);
        var gun = AddGun(body);
        var boss = root.Add<ShooterBossController>(it =>
        {
            (it.moveSpeed, it.gunSetting, it.bossGunList) = (SecondsAcross, GunValues.Boss, [gun]);
        });
        root.Add<ShooterBossMovementController>();
        root.Add<ShooterBossAnimationController>(it =>
        {
            it.mAnimator = figure.Get<Animator>();
            it.sleep = "Sleep";
            it.takeGun = "Wake";
            it.happy = "Happy";
            it.shoot = "Shoot";
        });
        root.Add<ShooterBossParticleController>(it =>
        {
            it.sleepParticle = AddDreams(body);
            it.warningParticle = AddAlarm(body);
        });
        root.Add<BossFire>(it =>
            (it.Gun, it.Held, it.Target, it.Mover) = (gun.weaponHolder, held, target, mover)
        );
        boss.MagicButton();
    }

    /// <summary>
    /// The levels are fixed numbers, so the shape of this gun does not follow the level of the
    /// boss.
    /// </summary>
    public static MeshBuilder Gun() =>
        new BlasterModel(new BlasterLevels(12, 8, 12, 18, 14), iron).Whole();

    /// <summary>
    /// Makes the gun that fires, which has no look of its own: the one that is seen comes from
    /// AddHeldGun. The controller knows the muzzle and the bullet, the holder creates the shots,
    /// and BossFire later switches the holder.
    /// </summary>
    static ShooterBossGun AddGun(Entity body)
    {
        // Bullets fly level, and must not pass over the player.
        var muzzle = Entity.New("Muzzle", body);
        muzzle.LocalPosition = new Vector3(0, 1, -1.9f);
        muzzle.LocalAngles = new Vector3(0, 180, 0);
        var holder = Entity.New("Holder", body);
        var controller = Entity.New("Controller", body);
        // The controller knows the muzzle, so the gun needs no other one.
        controller.Add<ShotSound>();
        return new()
        {
            weaponController = controller.Add<WeaponController>(it =>
            {
                it.muzzlePoint = muzzle;
                // An empty entity takes the place of the mesh, as the visible gun is shown and
                // hidden separately.
                it.meshRoot = Entity.New("Nothing", controller);
                it.bulletBlueprint = Catalog.Load<Entity>(BulletPath);
            }),
            weaponHolder = holder.Add<WeaponHolder>(it =>
            {
                // Marks the shots as not the player's.
                it.bulletCreator = holder.Add<BulletCreator>(shots => shots.isPlayer = false);
                it.weaponParent = holder;
            }),
        };
    }

    /// <summary>The bullet throws the player back; his own bullets can stop it.</summary>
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
        // The same detector ends the bullet and serves the obstacle below, so one touch does both.
        touched.TriggerEnter.Wire(_ => bullet.Trigger());
        root.Add<DefaultObstacle>(it => it.playerDetector = touched);
        return root;
    }

    public static MeshBuilder Bullet() =>
        new MeshBuilder().Paint(0xFF8A5A, gloss: .4f, glow: 1).Sphere(.3f);

    // ---- how he moves ----

    static AnimatorPlan MakeMotions(FighterBody body)
    {
        // Binds the body, so that each state below needs only its length, whether it loops, and
        // its keys.
        Motion Move(float length, bool loops, params Key[] keys) =>
            new PoseTrack(body, keys).ToMotion(length, loops);
        // A fifth of the way from the slump to the aim, enough to look like breathing. Sleep
        // begins and ends in the same pose, so its loop has no jump.
        var lower = Pose.Between(Poses.Exhausted, aiming, .2f);
        // A slight recoil. Shoot starts from it, is back at the aim after .3 seconds and holds
        // still up to 1.1, when the loop jumps into the next kick.
        var kick = Pose.Between(aiming, Poses.Hurt, .14f);
        return AnimatorPlan.Of(
            new AnimatorState(
                "Sleep",
                Move(
                    2.4f,
                    true,
                    new(0, Poses.Exhausted),
                    new(1.2f, lower),
                    new(2.4f, Poses.Exhausted)
                )
            ),
            new AnimatorState(
                "Wake",
                Move(.45f, false, new(0, Poses.Exhausted), new(.45f, aiming, Ease.OutBack))
            ),
            new AnimatorState(
                "Shoot",
                Move(1.1f, true, new(0, kick), new(.3f, aiming, Ease.OutQuad), new(1.1f, aiming))
            ),
            new AnimatorState(
                "Happy",
                Move(.7f, true, new(0, Poses.Proud), new(.35f, Poses.Win), new(.7f, Poses.Proud))
            )
        );
    }

    static Particles AddDreams(Entity body)
    {
        var source = Entity.New("Dreams", body);
        source.LocalPosition = new Vector3(.7f, 2.2f, 0);
        return source.Add<Particles>(it =>
        {
            // Waits to be started; ShooterBossParticleController holds it as its sleepParticle.
            it.PlaysAtStart = false;
            it.Loops = true;
            it.Rate = 1.6f;
            it.Sprite = Sprite.Drop;
            it.Spread = 12;
            it.Speed = new(.5f, .8f);
            it.Life = new(1.2f, 1.8f);
            it.Size = new(.18f, .32f);
            it.Waver = .5f;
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
            // Set after Describe, so that these two colours are the ones that stay.
            it.Palette = [Colour.Of(0xFFE45C), Colour.Of(0xFF5A3D)];
        });
    }
}

/// <summary>He shoots while the player comes towards him, and no longer than he lives.</summary>
public sealed class BossFire : Component
{
    public WeaponHolder? Gun;

    /// <summary>The gun that is seen in his hands.</summary>
    public Entity? Held;
    public SliceTargetBase? Target;
    public MoverNew? Mover;

    protected override void OnCreated()
    {
        // The state is heard through an event, so nothing here has to be checked in each frame.
        Get<ShooterBossController>()?.OnStateChange.Add(ChangeFire);
        Target?.cut.Add(Rest);
    }

    void ChangeFire(ShooterBossState state)
    {
        // Also leaves when there is no target. Once health is at 0, a late change of state can no
        // longer bring back the gun that Rest has hidden.
        if (Target is not { Health: > 0 })
            return;
        // The gun is seen in every state but Close, though it fires in Shooting alone.
        Held?.Shown = state != ShooterBossState.Close;
        if (state == ShooterBossState.Shooting)
        {
            Gun?.EnableWeapon();
            Gun?.ShowWeapon();
        }
        else
            Gun?.HideWeapon();
    }

    /// <summary>
    /// Runs on the target's cut: stops the fire, takes the gun from his hands and halts the walk
    /// from side to side.
    /// </summary>
    void Rest(PlayerManager? player)
    {
        Gun?.HideWeapon();
        Held?.Shown = false;
        Mover?.On = false;
    }
}

/// <summary>Lets the gun beside it be heard in the frame of each shot.</summary>
public sealed class ShotSound : Component
{
    /// <summary>
    /// Waits for the first frame because AddGun adds this component before the WeaponController it
    /// looks for.
    /// </summary>
    protected override void OnFirstFrame() =>
        Get<WeaponController>()?.OnShoot += _ => PlayFx.PlaySfx("SFX_GunShot", changePitch: false);
}
