/*
 * Puts the player's bullets into the catalogue: for each look a mesh, a bullet entity and a panel
 * show, then the table that joins the looks, and last the bullet that the gun fires. Register has
 * to run before the properties that load from the catalogue are used. The index of a look in the
 * array ties all of it together, through PathOf and as the key of the table. AddTrail, ShapeOf and
 * AddFlight build single pieces that other shooters can use too.
 */
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>What the player's gun shoots, in every look that he can unlock.</summary>
static class GunBullets
{
    const string Path = "GunRun/Bullet";
    const string LooksPath = "GunRun/Bullets";
    /// <summary>
    /// The shapes, the width of the trail and the ball that collides are multiples of this, so that
    /// what is seen and what hits grow together. Only the thickness of the star and of the heart is
    /// a number of its own.
    /// </summary>
    const float Radius = .17f;

    /// <summary>The size of a bullet with the ore of the longest range.</summary>
    const float LargestScale = 1.5f;

    readonly record struct Look(
        string Name,
        int Colour,
        float TrailSeconds,
        Func<int, MeshBuilder> Build
    );

    /// <summary>
    /// The place in this array is the number of the look. It goes into the catalogue paths and the
    /// keys of the table, so moving an entry gives its number to another bullet.
    /// </summary>
    static readonly Look[] looks =
    [
        new("SPARKS", 0x3DEBFF, .07f, colour => Heart(colour, 1.5f)),
        new("LEMONS", 0xFFE23D, .09f, colour => Heart(colour, 1.1f)),
        new("STARS", 0xFFB52E, .1f, Star),
        new("HEARTS", 0xFF5CA8, .1f, HeartShape),
        new("EMERALDS", 0x1FD07A, .12f, Gem),
        new("COMETS", 0xFF7A3D, .2f, colour => Heart(colour, 2.1f)),
    ];

    public static int Count => looks.Length;

    /// <summary>
    /// `look` must lie between 0 and Count - 1; any other number throws.
    /// </summary>
    public static string NameOf(int look) => looks[look].Name;

    public static Entity ShowOf(int look) => Catalog.Load<Entity>($"{PathOf(look)}/Show")!;

    public static Entity Template => Catalog.Load<Entity>(Path)!;

    static ThrowerWeaponBulletData Looks => Catalog.Load<ThrowerWeaponBulletData>(LooksPath)!;

    public static void Register()
    {
        for (int i = 0; i < looks.Length; i++)
        {
            var look = looks[i];
            MadeOnce.Add(
                $"Models/{PathOf(i)}",
                () => look.Build(look.Colour).ToMesh($"bullet {look.Name}")
            );
            // The two templates below may be built after the loop has ended. A `for` has one `i`
            // for all its rounds, so they would then read 6, past the last look; this copy belongs
            // to one round.
            int level = i;
            Catalog.Template(PathOf(level), () => BuildLook(level));
            Catalog.Template($"{PathOf(level)}/Show", () => BuildShow(level));
        }
        // Every show loads the tail mesh that this puts into the catalogue.
        BulletShow.Register();
        // MakeLooks loads the bullet entities registered in the loop, and Build in turn loads this
        // table.
        Catalog.Add(LooksPath, MakeLooks);
        Catalog.Template(Path, Build);
    }

    /// <summary>
    /// Look 2 is "GunRun/Bullets/2"; its mesh has "Models/" in front of that and its show "/Show"
    /// behind it.
    /// </summary>
    static string PathOf(int look) => $"{LooksPath}/{look}";

    // ---- shapes; they fly along z ----

    static MeshBuilder Heart(int colour, float length) =>
        Shining(colour).Sphere(Radius, 14, 9).Warp(point => point with { Z = point.Z * length });

    static MeshBuilder Star(int colour) =>
        Shining(colour).Extrude(Outlines.Star(5, Radius * 1.5f, Radius * .75f), .12f, .03f);

    static MeshBuilder HeartShape(int colour) =>
        Shining(colour).Extrude(Outlines.Heart(Radius * 2.4f), .13f, .04f);

    /// <summary>
    /// The outline stands along y, from -.238 to .323. The warp lays it along z with the longer tip
    /// ahead, and its minus sign keeps this a turn: without it the gem would be mirrored, with its
    /// faces inside out.
    /// </summary>
    static MeshBuilder Gem(int colour) =>
        Shining(colour)
            .Turned(6, new(0, -Radius * 1.4f), new(Radius, 0), new(0, Radius * 1.9f))
            .Warp(point => new Vector3(point.X, -point.Z, point.Y));

    static MeshBuilder Shining(int colour) =>
        new MeshBuilder().Paint(colour, gloss: .5f, glow: .6f);

    // ---- templates ----

    static ThrowerWeaponBulletData MakeLooks()
    {
        var data = new ThrowerWeaponBulletData();
        for (int i = 0; i < looks.Length; i++)
            data.throwerWeaponBulletDict[i] = Catalog
                .Load<Entity>(PathOf(i))!
                .Get<ThrowerWeaponBulletContainer>()!;
        return data;
    }

    /// <summary>
    /// The container has to sit on the root of the look, because MakeLooks asks the loaded entity
    /// itself for it.
    /// </summary>
    static Entity BuildLook(int level)
    {
        var look = looks[level];
        var entity = Entity.New(look.Name);
        var shape = entity.Add<Renderer>(it =>
        {
            it.Mesh = Catalog.Load<Mesh>($"Models/{PathOf(level)}");
            it.CastsShadow = false;
        });
        var trail = AddTrail(entity, look.Colour, look.TrailSeconds);
        entity.Add<ThrowerWeaponBulletContainer>(it =>
            (it.trailList, it.rendererList) = ([trail], [shape])
        );
        return entity;
    }

    static Entity BuildShow(int level) =>
        BulletShow.Build(
            looks[level].Name,
            looks[level].Colour,
            Radius,
            it => it.Mesh = Catalog.Load<Mesh>($"Models/{PathOf(level)}")
        );

    /// <summary>On an entity of its own: it is switched off while the bullet waits.</summary>
    public static Trail AddTrail(Entity bullet, int colour, float seconds) =>
        Entity
            .New("Trail", bullet)
            .Add<Trail>(trail =>
            {
                trail.Seconds = seconds;
                // .17 * 1.7 = .289, a little less than the .34 that the ball measures across.
                trail.Width = Radius * 1.7f;
                trail.Light = .5f;
                trail.Colours = Gradient.Of(
                    (0, Colour.Of(colour).Fade(.8f)),
                    (1, Colour.Of(colour).Fade(0))
                );
            });

    /// <summary>
    /// Two entities lie between the bullet and its look: WidensWithGates gets the outer one and
    /// BulletWidthScaler the inner. With a single one, both would work on the same entity.
    /// </summary>
    static Entity Build()
    {
        var entity = Entity.New("Bullet");
        var wide = Entity.New("Wide", entity);
        var root = Entity.New("Look", wide);
        var bullet = AddFlight(entity);
        entity.Add<WidensWithGates>(it => it.Look = wide);
        bullet.haveXMove = true;
        entity.Add<ThrowerWeaponBulletBuilder>(it =>
        {
            (it.bullet, it.root) = (bullet, root);
            it.throwerWeaponBulletDefaultData = GunUpgrades.Bullet;
            it.throwerWeaponBulletData = Looks;
        });
        entity.Add<BulletWidthScaler>(it =>
        {
            it.root = root;
            it.xScale = it.yScale = it.zScale = true;
            it.maxScale = LargestScale;
        });
        return entity;
    }

    /// <summary>
    /// Size 1 gives a radius of .17, and the largest scale, 1.5, gives .255.
    /// </summary>
    public static Ball ShapeOf(float size) => new() { Radius = Radius * size };

    /// <summary>What every bullet of the run has, whoever shoots it.</summary>
    public static Bullet AddFlight(Entity entity)
    {
        entity.Add<Body>(body => body.Held = true);
        entity.Add<Collider>(shape =>
        {
            shape.Shape = ShapeOf(1);
            // A sensor notices what it touches without pushing it, and a swept one also covers the
            // way between two steps, so that a fast bullet does not jump over something thin.
            shape.IsSensor = shape.Swept = true;
        });
        return entity.Add<Bullet>();
    }
}
