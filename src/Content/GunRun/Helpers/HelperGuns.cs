/*
 * Registers models, templates and data of the helper guns and their bullets, and describes them
 * for the showroom. `Register` only hands functions to the catalog; the data tables load the
 * templates by path when they are made, and `AddBuilder` and the bullet's builder load those
 * tables in turn. Helpers count from level 1 and bullet looks from 0, in the paths as in the
 * tables. `Register` therefore has to come before `AddBuilder` and `Describe`.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>Small guns that float beside the ball and fire by themselves.</summary>
static class HelperGuns
{
    const string DataPath = "GunRun/Helpers";
    const string BulletDataPath = "GunRun/Helper bullets";
    const string BulletPath = "GunRun/Helper bullet";
    const string MotionsPath = "GunRun/Helper motions";
    const string Shoot = "Ballista_Shoot";
    const string Barrel = "Barrel";
    const float BulletRadius = .12f;

    static readonly Vector3 place = new(-.98f, 1.15f, .25f);
    const float Size = .62f;
    public static readonly Vector3 SeenFromAside = new(0, 118, 0);

    /// <summary>
    /// `Age` counts whole ages of metal, not levels; `MakeModel` converts it.
    /// </summary>
    readonly record struct Kind(string Name, int Age, BlasterLevels Levels);

    /// <summary>The helpers from level 1 up.</summary>
    static readonly Kind[] kinds =
    [
        new("POPPER", 1, new(0, 0, 0, 8, 4)),
        new("PEPPER", 3, new(10, 6, 10, 14, 8)),
        new("THUNDER", 4, new(22, 12, 22, 25, 16)),
    ];

    /// <summary>
    /// The position in this list is the look's number in paths and data, so a change of order gives
    /// a number another look.
    /// </summary>
    static readonly (string Name, int Colour, float TrailSeconds)[] bullets =
    [
        ("PEAS", 0x7CF07A, .05f),
        ("PLUMS", 0xC06CFF, .08f),
        ("FIREFLIES", 0xFFD23D, .12f),
    ];

    /// <summary>
    /// Also the highest level, as levels run from 1 without a gap.
    /// </summary>
    public static int Count => kinds.Length;
    public static int BulletCount => bullets.Length;

    public static void Register()
    {
        for (int i = 0; i < kinds.Length; i++)
        {
            var kind = kinds[i];
            // Level 1 is entry 0 of `kinds`. Being declared inside the loop, `kind` and `level`
            // are new on each round, and each function keeps its own.
            int level = i + 1;
            MadeOnce.Add($"Models/{PathOf(level)}", () => MakeModel(kind));
            Catalog.Template(PathOf(level), () => Build(level));
            Catalog.Template($"{PathOf(level)}/Show", () => BuildShow(level));
        }
        // One white mesh serves all bullets; `Dress` gives the colour by the material.
        MadeOnce.Add(
            $"Models/{BulletPath}",
            () =>
                new MeshBuilder()
                    .Paint(0xFFFFFF, gloss: .4f, glow: 1)
                    .Sphere(BulletRadius)
                    .ToMesh("pea")
        );
        for (int i = 0; i < bullets.Length; i++)
        {
            int look = i;
            Catalog.Template($"{BulletDataPath}/{look}", () => BuildLook(look));
            Catalog.Template($"{BulletDataPath}/{look}/Show", () => BuildBulletShow(look));
        }
        Catalog.Template(BulletPath, BuildBullet);
        Catalog.Add(MotionsPath, MakeMotions);
        Catalog.Add(DataPath, MakeData);
        Catalog.Add(BulletDataPath, MakeBulletData);
    }

    public static Mesh ModelOf(int level) => Catalog.Load<Mesh>($"Models/{PathOf(level)}")!;

    /// <summary>
    /// Level 2 has its gun at "GunRun/Helper/2", its showroom piece at "GunRun/Helper/2/Show" and
    /// its mesh at "Models/GunRun/Helper/2". The prefix keeps mesh and entity apart.
    /// </summary>
    static string PathOf(int level) => $"GunRun/Helper/{level}";

    static Entity Load(string path) => Catalog.Load<Entity>(path)!;

    static Mesh MakeModel(Kind kind)
    {
        // Turns the age into a level, one past that many full spans of `MetalAge.Levels`: for
        // PEPPER 3 * `Levels` + 1.
        var metals = BlasterModel.MetalsOf(MetalAge.Of(kind.Age * MetalAge.Levels + 1));
        return new BlasterModel(kind.Levels, metals).Whole().ToMesh(kind.Name);
    }

    /// <summary>
    /// Keys are levels, 1 to 3. It stores the controller of each loaded template, so `Build` must
    /// put a `HelperGunController` on the root itself.
    /// </summary>
    static HelperGunData MakeData()
    {
        var data = new HelperGunData();
        for (int level = 1; level <= kinds.Length; level++)
            data.helperGunDict[level] = Load(PathOf(level)).Get<HelperGunController>()!;
        return data;
    }

    /// <summary>
    /// Keys are looks, 0 to 2, and the values whole entities, unlike the controllers of the guns.
    /// </summary>
    static HelperGunBulletData MakeBulletData()
    {
        var data = new HelperGunBulletData();
        for (int look = 0; look < bullets.Length; look++)
            data.helperGunBulletDict[look] = Load($"{BulletDataPath}/{look}");
        return data;
    }

    /// <summary>Beside the ball; the helper goes where the finger goes.</summary>
    public static HelperGunBuilder AddBuilder(Entity ball)
    {
        var root = Entity.New("Helper place", ball);
        // The offset sits on this entity between ball and helper, because `Floats` overwrites the
        // local height of the helper itself.
        root.LocalPosition = place;
        return ball.Add<HelperGunBuilder>(it =>
        {
            (it.helperGunDefaultData, it.root) = (GunUpgrades.Helper, root);
            it.helperGunData = Catalog.Load<HelperGunData>(DataPath);
        });
    }

    /// <summary>A helper that is one level on its way is not offered: the last entry stands for none.</summary>
    public static void Describe(ShooterShowroomData data)
    {
        // Level 1 lands at index 0. The cards turn `fireRate` into shots by 100 / rate, rounded to
        // one decimal: a rate of 40 shows as 2.5. `Card` uses 0 as the old value of level 1 and so
        // never asks for the settings of a level 0.
        for (int level = 1; level <= kinds.Length; level++)
            data.helperList.Add(
                new()
                {
                    name = kinds[level - 1].Name,
                    showroomObjBlueprint = Load($"{PathOf(level)}/Show"),
                    haveInfo = true,
                    infoCardList =
                    [
                        Card("DAMAGE", level, gun => gun.bulletDamage),
                        Card("SHOTS A SECOND", level, gun => MathF.Round(100 / gun.fireRate, 1)),
                    ],
                }
            );
        // This makes four entries for three helpers; the bullets below get no such extra one.
        data.helperList.Add(new());
        for (int look = 0; look < bullets.Length; look++)
            data.helperBulletList.Add(
                new()
                {
                    name = bullets[look].Name,
                    showroomObjBlueprint = Load($"{BulletDataPath}/{look}/Show"),
                }
            );
    }

    /// <summary>From the level below; the first one comes from nothing.</summary>
    static InfoCard Card(string label, int level, Func<GunSettings, float> value) =>
        new()
        {
            labelName = label,
            infoValues = new(
                level > 1 ? value(GunValues.Helper(level - 1)) : 0,
                value(GunValues.Helper(level))
            ),
        };

    // ---- guns ----

    static Entity Build(int level)
    {
        var root = Entity.New(kinds[level - 1].Name);
        root.LocalScale = new Vector3(Size);
        root.Add<Floats>();
        var model = Entity.New("Model", root);
        // The recoil in `MakeMotions` names the same constant, so the name of this part and that
        // of the motion have to change together.
        var barrel = model.Show(Barrel, Catalog.Load<Mesh>($"Models/{PathOf(level)}")!);
        barrel.GroundShade = .5f;
        // As a child of the barrel the muzzle shares its recoil and the scale of the root: 1.5
        // ahead becomes 1.5 * .62 = .93.
        var muzzle = Entity.New("Muzzle", barrel.Entity);
        muzzle.LocalPosition = new Vector3(0, .16f, 1.5f);
        var recoil = root.Add<Animator>(it => it.Plan = Catalog.Load<AnimatorPlan>(MotionsPath));
        var controller = Entity
            .New("Controller", root)
            .Add<WeaponController>(it =>
            {
                // The model stays in sight when the gun rests.
                it.isActive = true;
                it.muzzlePoint = muzzle;
                it.bulletBlueprint = Load(BulletPath);
            });
        controller.Entity.Add<ShotSound>();
        var shots = root.Add<BulletCreator>(it => it.isPlayer = false);
        var holder = root.Add<WeaponHolder>(it =>
            (it.bulletCreator, it.weaponParent) = (shots, root)
        );
        // Comes last because it ties together the animator, holder and controller made above.
        root.Add<HelperGunController>(it =>
        {
            (it.gunSettings, it.myAnimator) = (GunValues.Helper(level), recoil);
            (it.weaponHolder, it.weaponController) = (holder, controller);
        });
        return root;
    }

    /// <summary>
    /// Only the mesh, without weapon or bobbing. The gun is turned and not the stand, which leaves
    /// the stand's own angles free.
    /// </summary>
    static Entity BuildShow(int level)
    {
        var stand = Entity.New(kinds[level - 1].Name);
        var gun = stand.Show(Barrel, Catalog.Load<Mesh>($"Models/{PathOf(level)}")!).Entity;
        gun.LocalAngles = SeenFromAside;
        return stand;
    }

    /// <summary>
    /// Each key is a time and an offset: the barrel starts .1 back, is .2 back at .03, and is home
    /// at .22, where the motion ends.
    /// </summary>
    static AnimatorPlan MakeMotions() =>
        AnimatorPlan.Of(
            new AnimatorState("Rest"),
            new AnimatorState(
                Shoot,
                new Motion { Length = .22f }.Move(
                    Barrel,
                    (0, 0, 0, -.1f),
                    (.03f, 0, 0, -.2f),
                    (.22f, 0, 0, 0)
                )
            )
        );

    // ---- bullets ----

    static Entity BuildBullet()
    {
        var entity = Entity.New("Helper bullet");
        GunBullets.AddFlight(entity);
        // The flight belongs to the outer entity, and the look gets a place of its own below it.
        var root = Entity.New("Look", entity);
        entity.Add<HelperGunBulletBuilder>(it =>
        {
            (it.helperGunBulletDefaultData, it.root) = (GunUpgrades.HelperBullet, root);
            it.helperGunBulletData = Catalog.Load<HelperGunBulletData>(BulletDataPath);
        });
        return entity;
    }

    static Entity BuildLook(int look)
    {
        var (name, colour, seconds) = bullets[look];
        var entity = Entity.New(name);
        var shape = entity.Add<Renderer>(it => Dress(it, colour));
        shape.CastsShadow = false;
        GunBullets.AddTrail(shape.Entity, colour, seconds);
        return entity;
    }

    /// <summary>
    /// Shared by the flying bullet and the one in the showroom, so that both look alike. Each call
    /// makes a new material, so one colour cannot change another.
    /// </summary>
    static void Dress(Renderer bullet, int colour)
    {
        bullet.Mesh = Catalog.Load<Mesh>($"Models/{BulletPath}");
        bullet.Shared = [new Material { Colour = Colour.Of(colour), Glow = .3f }];
    }

    static Entity BuildBulletShow(int look)
    {
        var (name, colour, _) = bullets[look];
        return BulletShow.Build(name, colour, BulletRadius, it => Dress(it, colour));
    }
}

/// <summary>Bobs up and down where it hangs.</summary>
public sealed class Floats : Component
{
    const float Height = .07f;
    /// <summary>
    /// In radians: a full swing takes 2π / 2.4, about 2.6 on the clock.
    /// </summary>
    const float Pace = 2.4f;

    /// <summary>
    /// Sets the height from the clock instead of adding to it, so nothing drifts; it stays within
    /// .07 of the parent's height, and helpers bob in step.
    /// </summary>
    protected override void OnFrame() => Entity.SetLocalY(Height * MathF.Sin(Clock.Now * Pace));
}
