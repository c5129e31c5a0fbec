/*
 * Registers the meshes, recoil plan and templates of the cannons and their bullets, then fills a
 * SwordHelperManager from them. Register has to come before Set, which loads by the paths that
 * Register adds. The tables of levels, damages and colours decide how many templates there are and
 * how they differ. BuildCannon ties sight, target finder, bullet creator, turret and recoil
 * together under one SwordHelperController, while BuildShow makes a cannon without any of that for
 * the offers.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Run;

/// <summary>The cannon that rides along, level by level, and what it shoots.</summary>
static class HelperCannons
{
    /// <summary>
    /// Sideways place of the cannon, handed over as xPos. AddSight takes the same amount off again
    /// to centre its box on the road, so both must keep using this constant.
    /// </summary>
    const float Lane = 2.35f;
    const float Size = .74f;

    /// <summary>Ahead of the hand, which would cover it.</summary>
    const float Ahead = 4.3f;
    const float Range = 12;
    const float BulletRadius = .24f;
    /// <summary>
    /// Names the state in the recoil plan and is also what the animation controller is told to
    /// play, so the two must stay the same.
    /// </summary>
    const string Shoot = "Shoot";
    const string RecoilPath = "Motions/Cannon";

    /// <summary>Seconds between shots, and whether it aims them; the first one fires volleys.</summary>
    static readonly (float Seconds, bool Aims, float Hue)[] levels =
    [
        (1.2f, false, 0),
        (.45f, true, .42f),
        (.36f, true, .68f),
        (.3f, true, .86f),
    ];

    /// <summary>
    /// The index is the bullet's level, and the length sets how many bullets exist. BuildBullet
    /// reads bulletColours with the same index, so a ninth damage needs a ninth colour, or building
    /// that bullet throws.
    /// </summary>
    static readonly int[] damages = [4, 6, 9, 13, 18, 25, 35, 50];

    static readonly int[] bulletColours =
    [
        0xFFB52E,
        0xFF7A3D,
        0x5BE07A,
        0x35DDFF,
        0x5A8BFF,
        0xB05CFF,
        0xFF5CC8,
        0xFFF3B8,
    ];

    public static void Register()
    {
        Add("Cart", CannonModel.Body);
        Add("Wheel", CannonModel.Wheel);
        Add("Turret", CannonModel.Turret);
        // White paint leaves the colour to the material that Dress sets, so one mesh serves all
        // the bullet levels.
        Add(
            "Bullet",
            () => new MeshBuilder().Paint(0xFFFFFF, gloss: .3f, glow: 1).Sphere(.2f, 16, 10)
        );
        Catalog.Add(RecoilPath, MakeRecoil);
        for (int i = 0; i < levels.Length; i++)
        {
            // A for loop has one i for all its closures. Without this copy, a factory that runs
            // after the loop would see 4, one past the last level.
            int level = i;
            Catalog.Template(PathOf(level), () => BuildCannon(level));
            Catalog.Template($"{PathOf(level)}/Show", () => BuildShow(level));
        }
        for (int i = 0; i < damages.Length; i++)
        {
            int level = i;
            Catalog.Template(BulletPath(level), () => BuildBullet(level));
            Catalog.Template($"{BulletPath(level)}/Show", () => BuildBulletShow(level));
        }
    }

    /// <summary>
    /// Paths count from 0 and the displayed names from 1: Helpers/0 is CANNON 1.
    /// </summary>
    static string PathOf(int level) => $"Helpers/{level}";

    static string BulletPath(int level) => $"Helpers/Bullets/{level}";

    static void Add(string name, Func<MeshBuilder> build) =>
        MadeOnce.Add($"Models/Cannon/{name}", () => build().ToMesh(name));

    /// <summary>
    /// The ! checks nothing at run time, so callers depend on Register having added the path.
    /// </summary>
    static Entity Load(string path) => Catalog.Load<Entity>(path)!;

    /// <summary>
    /// Appends to the manager's lists without clearing them, so it is meant to run once for a
    /// manager. The order of adding keeps list position and level the same.
    /// </summary>
    public static void Set(SwordHelperManager manager)
    {
        manager.xPos = Lane;
        // Rates are rounded to one decimal: 1 / 1.2 gives .8 and 1 / .45 gives 2.2, so the row of
        // CANNON 2 holds (.8, 2.2).
        for (int i = 0; i < levels.Length; i++)
            manager.helperList.Add(
                new SwordHelperData
                {
                    name = $"CANNON {i + 1}",
                    bp = Load(PathOf(i)).Get<SwordHelperController>(),
                    showRoomTemplate = Load($"{PathOf(i)}/Show"),
                    panelDataList = [Row("SHOTS A SECOND", i, level => ShotsOf(levels[level]))],
                }
            );
        // Row pairs a level with the one below it: BULLET 1 holds (0, 4) and BULLET 3 holds (6,
        // 9).
        for (int i = 0; i < damages.Length; i++)
            manager.bulletList.Add(
                new SwordHelperBulletData
                {
                    name = $"BULLET {i + 1}",
                    bp = Load(BulletPath(i)).Get<SwordBullet>(),
                    showRoomTemplate = Load($"{BulletPath(i)}/Show"),
                    panelDataList = [Row("DAMAGE", i, level => damages[level])],
                }
            );
    }

    /// <summary>From the level below; the first one comes from nothing.</summary>
    static SwordHelperPanelData Row(string label, int level, Func<int, float> value) =>
        new()
        {
            label = label,
            value = new Vector2(level == 0 ? 0 : value(level - 1), value(level)),
        };

    /// <summary>A volley counts as one: most of it flies past everything.</summary>
    static float ShotsOf((float Seconds, bool Aims, float Hue) level) =>
        MathF.Round(1 / level.Seconds, 1);

    /// <summary>
    /// Every level gets this as its bulletCount; what sets the first one apart is haveFocus, which
    /// is false only there.
    /// </summary>
    const int Volley = 5;

    // ---- the cannon ----

    /// <summary>The root keeps pace with the player; all else is ahead of it.</summary>
    static Entity BuildCannon(int level)
    {
        var (seconds, aims, hue) = levels[level];
        var root = Entity.New($"Cannon {level + 1}");
        // Popups carries the distance ahead and Switch the size, and the controller gets both as
        // its activate parents. The sight and the hit effects hang on the root instead, so neither
        // the offset nor the scale applies to them.
        var system = Entity.New("Popups", root);
        system.LocalPosition = new Vector3(0, 0, Ahead);
        var save = Entity.New("Switch", system);
        save.LocalScale = new Vector3(Size);
        var cart = Entity.New("Cart", save);
        var wheels = AddCart(cart, hue);
        AddBody(cart);
        // Kept apart from the cart because this is the part that rotates to aim. Barrel and muzzle
        // are its children and turn with it, while wheels and collider stay with the cart.
        var turret = Entity.New("Turret", save);
        turret.LocalPosition = CannonModel.TurretPlace.InGame();
        var muzzle = AddTurret(turret, hue, out var recoil);
        AddSight(root);
        var shots = root.Add<SwordBulletCreator>(creator =>
        {
            creator.muzzle = muzzle;
            creator.fireParticleList = [AddSmoke(muzzle), AddFlash(muzzle)];
            // Hit sparks can live .35 s, longer than the .3 s between the fastest shots, so a
            // single emitter could still be busy at the next hit.
            for (int i = 0; i < 4; i++)
                creator.hitParticlePoolList.Add(AddHit(root));
        });
        var finder = root.Add<SwordHelperTargetFinder>(it => it.objOrigin = turret);
        var way = root.Add<SwordHelperLocomation>(it =>
        {
            it.followSpeed = 40;
            // Popups already holds the distance ahead, so the root itself stays level with the
            // player.
            it.zOffset = 0;
            it.rotateRoot = turret;
        });
        var tires = root.Add<SwordHelperTireController>(it => it.tireRotatorList = wheels);
        var kick = root.Add<SwordHelperAnimationController>(it =>
        {
            it.mAnimator = recoil;
            it.shootAnimationStateName = Shoot;
        });
        // Added last, because it takes references to the components made above.
        root.Add<SwordHelperController>(it =>
        {
            it.duration = seconds;
            it.haveFocus = aims;
            it.range = Range;
            it.bulletCount = Volley;
            it.systemActivateParent = system;
            it.saveActivateParent = save;
            it.rotateRoot = turret;
            it.colliderParent = cart;
            it.swordHelperLocomation = way;
            it.swordBulletCreator = shots;
            it.swordTargetFinder = finder;
            it.swordHelperTireController = tires;
            it.swordHelperAnimationController = kick;
        });
        return root;
    }

    /// <summary>
    /// Each call makes its own material, so a hue stays with its level although the levels share
    /// meshes. The renderer is returned for further settings, as AddCart does with GroundShade.
    /// </summary>
    static Renderer Show(Entity entity, string mesh, float hue) =>
        entity.Add<Renderer>(renderer =>
        {
            renderer.Mesh = Catalog.Load<Mesh>($"Models/Cannon/{mesh}");
            renderer.Shared = [new Material { Hue = hue }];
        });

    /// <summary>
    /// Returns the wheels' rotators for the tire controller; BuildShow has no such controller and
    /// drops the list.
    /// </summary>
    static List<Rotator> AddCart(Entity cart, float hue)
    {
        Show(cart, "Cart", hue).GroundShade = 1.2f;
        var wheels = new List<Rotator>();
        foreach (var place in CannonModel.WheelPlaces)
        {
            var wheel = Entity.New("Wheel", cart);
            wheel.LocalPosition = place.InGame();
            Show(wheel, "Wheel", hue);
            wheels.Add(
                wheel.Add<Rotator>(it =>
                {
                    it.axis = Vector3.UnitX;
                    it.rotateAngle = 900;
                })
            );
        }
        return wheels;
    }

    /// <summary>Pushes loose parts of targets over.</summary>
    static void AddBody(Entity cart)
    {
        cart.Add<Body>(body => body.Held = true);
        cart.Add<SwordHelperSliceTargetActor>();
        cart.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = new Vector3(1.2f, 1, 1.7f) };
            // Half the height of the box, so it stands on the cart's origin and reaches from 0 to
            // 1.
            it.Centre = Vector3.UnitY * .5f;
            it.IsSensor = true;
        });
    }

    static Entity AddTurret(Entity turret, float hue, out Animator recoil)
    {
        // The recoil plan moves a child by this name, so renaming it here means renaming it in
        // MakeRecoil. As a child it can kick back along whatever direction the turret has turned
        // to.
        var barrel = Entity.New("Barrel", turret);
        Show(barrel, "Turret", hue);
        recoil = turret.Add<Animator>(it =>
        {
            it.Plan = Catalog.Load<AnimatorPlan>(RecoilPath);
            it.On = false;
        });
        var muzzle = Entity.New("Muzzle", turret);
        // Placed beside the barrel and not under it, so the recoil does not shift the point that
        // shots and smoke come from.
        muzzle.LocalPosition = CannonModel.Muzzle.InGame();
        return muzzle;
    }

    /// <summary>
    /// Keys are time, then x, y and z. The barrel jumps back .16 within .02 s, has come forward to
    /// .07 by .08 s and is home at .28 s. That is just under the .3 s between the fastest shots, so
    /// a kick can end before the next begins; a quicker level needs a shorter motion.
    /// </summary>
    static AnimatorPlan MakeRecoil() =>
        AnimatorPlan.Of(
            new AnimatorState("Rest"),
            new AnimatorState(
                Shoot,
                new Motion { Length = .28f }.Move(
                    "Barrel",
                    (0, 0, 0, 0),
                    (.02f, 0, 0, -.16f),
                    (.08f, 0, 0, -.07f),
                    (.28f, 0, 0, 0)
                )
            )
        );

    /// <summary>Targets in this box are aimed at.</summary>
    static void AddSight(Entity root) =>
        root.Add<Collider>(sight =>
        {
            sight.Shape = new Box { Size = new Vector3(6, 3, 15) };
            // With the root at Lane, the box covers x from -3 to 3 on the road. Along z it runs
            // from 5.3 to 20.3 ahead of the root, which is 1 to 16 ahead of the cannon itself.
            sight.Centre = new Vector3(-Lane, 1.4f, Ahead + 8.5f);
            sight.IsSensor = true;
        });

    // ---- its effects ----

    static Particles AddSmoke(Entity muzzle) =>
        Entity
            .New("Smoke", muzzle)
            .Add<Particles>(smoke =>
            {
                smoke.PlaysAtStart = false;
                // The whole puff comes from the burst at 0, so emission can end at once while the
                // particles live on for up to .6 s.
                smoke.Seconds = .05f;
                smoke.Bursts = [new(0, 5)];
                smoke.Sprite = Sprite.Smoke;
                smoke.Speed = new(.5f, 1.6f);
                smoke.Drag = 2;
                smoke.Size = new(.2f, .34f);
                smoke.Life = new(.3f, .6f);
                // Below 0, so smoke rises, whereas the sparks of a hit fall.
                smoke.Gravity = -1;
                smoke.StartColour = Colour.Of(0xF4F0FF, .7f);
                smoke.Sizes = Curve.Of((0, .5f), (1, 1.5f));
            });

    static Particles AddFlash(Entity muzzle) =>
        Entity
            .New("Flash", muzzle)
            .Add<Particles>(flash =>
            {
                flash.PlaysAtStart = false;
                flash.Seconds = .05f;
                flash.Bursts = [new(0, 1)];
                flash.Sprite = Sprite.Star;
                // The single star stays at the muzzle and is gone after .08 s, well before the
                // next shot.
                flash.Speed = 0;
                flash.Life = .08f;
                flash.Size = .9f;
                flash.StartColour = Colour.Of(0xFFE7A0);
                flash.Light = .7f;
            });

    static Particles AddHit(Entity root) =>
        Entity
            .New("Hit", root)
            .Add<Particles>(hit =>
            {
                hit.PlaysAtStart = false;
                hit.Seconds = .05f;
                hit.Bursts = [new(0, 12)];
                hit.Speed = new(2, 6);
                hit.Life = new(.15f, .35f);
                hit.Size = new(.06f, .16f);
                hit.Stretch = .04f;
                hit.Gravity = 8;
                hit.Light = .6f;
                hit.Palette = [Colour.Of(0xFFF3B8), Colour.Of(0xFFB52E), Colour.Of(0xFF7A3D)];
            });

    // ---- bullets ----

    static Entity BuildBullet(int level)
    {
        var colour = Colour.Of(bulletColours[level]);
        var bullet = Entity.New($"Bullet {level + 1}");
        bullet.Add<Renderer>(it =>
        {
            Dress(it, colour);
            it.CastsShadow = false;
        });
        bullet.Add<Trail>(trail =>
        {
            // At a speed of 15 this makes a tail about 1.2 long.
            trail.Seconds = .08f;
            trail.Width = .3f;
            trail.Colours = Gradient.Of((0, colour.Fade(.7f)), (1, colour.Fade(0)));
        });
        // Kept in a variable because the Slicer below needs this very component, which holds the
        // level's damage.
        var shot = bullet.Add<SwordBullet>(it =>
        {
            it.damage = damages[level];
            it.speed = 15;
        });
        bullet.Add<Collider>(it =>
        {
            it.Shape = new Ball { Radius = BulletRadius };
            // As a sensor it reports touches without pushing. Sweeping matters at this speed: in a
            // frame of .05 s the bullet moves .75, more than its own width of .48, and could
            // otherwise pass a thin target between two checks.
            it.IsSensor = it.Swept = true;
        });
        bullet.Add<Slicer>(it =>
        {
            it.isHelper = true;
            it.swordBullet = shot;
        });
        return bullet;
    }

    /// <summary>
    /// Shared by the flying bullet and its show, so the offer looks like what is fired.
    /// </summary>
    static void Dress(Renderer bullet, Colour colour)
    {
        bullet.Mesh = Catalog.Load<Mesh>("Models/Cannon/Bullet");
        bullet.Shared = [new Material { Colour = colour }];
    }

    // ---- as the offers show them ----

    static Entity BuildShow(int level)
    {
        // Leaves out the Size scale and puts the turret mesh straight on the turret, since no
        // recoil needs a separate barrel here.
        var stand = Entity.New($"Cannon {level + 1}");
        AddCart(stand, levels[level].Hue);
        var turret = Entity.New("Turret", stand);
        turret.LocalPosition = CannonModel.TurretPlace.InGame();
        Show(turret, "Turret", levels[level].Hue);
        return stand;
    }

    /// <summary>
    /// Hands Dress over as a callback, so the builder can apply this level's mesh and colour to the
    /// renderer it makes.
    /// </summary>
    static Entity BuildBulletShow(int level) =>
        GunRun.BulletShow.Build(
            $"Bullet {level + 1}",
            bulletColours[level],
            BulletRadius,
            it => Dress(it, Colour.Of(bulletColours[level]))
        );
}
