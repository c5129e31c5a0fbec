/*
 * Registers the gun's meshes, its part templates, the table that lists those parts by type and
 * level, and the template of the gun itself. The entries build on each other by catalog key:
 * BuildPart loads a mesh, MakeParts loads the part templates, and BuildGun takes the finished
 * table through Parts. Register must therefore have run before Gun or Parts is read. On a living
 * gun, EndsBarrel moves the muzzle every late frame to follow the barrel's length.
 */
using Ashbrand.Content.Models;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Sword;

/// <summary>
/// The gun that the same five ores make, and its parts at every level. It points along z, its grip hangs
/// down.
/// </summary>
public static class GunTemplates
{
    const string GunPath = "Guns/Gun";
    const string PartsPath = "Guns/Parts";

    /// <summary>Meshes point along x.</summary>
    static readonly Vector3 forwards = new(0, -90, 0);

    /// <summary>
    /// Range is missing here because it has no mesh; MakeParts adds its levels separately.
    /// </summary>
    static readonly (ThrowerWeaponPartType Type, string Meshes, Func<int, Mesh> Build)[] parts =
    [
        (ThrowerWeaponPartType.Ammo, "Drums", GunMeshes.Drum),
        (ThrowerWeaponPartType.Rate, "Engines", GunMeshes.Engine),
        (ThrowerWeaponPartType.Power, "Guns", GunMeshes.Body),
        (ThrowerWeaponPartType.PowerMuzzle, "Muzzles", GunMeshes.Muzzle),
    ];

    public static ThrowerWeaponBuilder Gun =>
        Catalog.Load<Entity>(GunPath)!.Get<ThrowerWeaponBuilder>()!;

    public static ThrowerWeaponPartData Parts => Catalog.Load<ThrowerWeaponPartData>(PartsPath)!;

    public static void Register()
    {
        foreach (var (type, meshes, build) in parts)
            for (int level = 0; level <= GunMeshes.Highest; level++)
            {
                // The factories below capture this copy. The loop variable itself is shared by all
                // its rounds, so a factory that ran after the loop would see GunMeshes.Highest +
                // 1.
                int of = level;
                string mesh = $"Models/{meshes}/{of}";
                Catalog.Add(mesh, () => new Mesh($"{meshes} {of}", () => build(of)));
                Catalog.Template(PathOf(type, of), () => BuildPart(type, mesh));
            }
        Catalog.Add(PartsPath, MakeParts);
        Catalog.Template(GunPath, BuildGun);
    }

    static string PathOf(ThrowerWeaponPartType type, int level) => $"Guns/{type}/{level}";

    static ThrowerWeaponPartData MakeParts()
    {
        var data = new ThrowerWeaponPartData
        {
            widthIndex = GunMeshes.Wider,
            widthMax = MetalAge.Highest,
        };
        // Keys run evenly from 0 at level 0 to 100 at GunMeshes.Highest. The 100f keeps the
        // division in floating point; whole numbers could lose the fraction.
        foreach (var (type, _, _) in parts)
            data.throwerWeaponDict[type] = Levels(level =>
                new()
                {
                    partTemplate = Catalog
                        .Load<Entity>(PathOf(type, level))!
                        .Get<ThrowerWeaponPart>(),
                    keyList = [100f * level / GunMeshes.Highest],
                    // Only the range makes a part longer.
                    lengthIndex = -1,
                }
            );
        // Range has no template, only a blend index, as it stretches what is already there. The
        // same entry is made for each level.
        data.throwerWeaponDict[ThrowerWeaponPartType.Range] = Levels(_ =>
            new() { lengthIndex = GunMeshes.Longer, lengthMax = GunMeshes.Highest }
        );
        return data;
    }

    internal static Game.Shell.SerializedDictionary<int, ThrowerWeaponBlendData> Levels(
        Func<int, ThrowerWeaponBlendData> make
    )
    {
        var levels = new Game.Shell.SerializedDictionary<int, ThrowerWeaponBlendData>();
        for (int level = 0; level <= GunMeshes.Highest; level++)
            levels[level] = make(level);
        return levels;
    }

    static Entity BuildPart(ThrowerWeaponPartType type, string mesh)
    {
        var part = Entity.New($"{type}");
        // The meshes' turn sits on the part's own entity, so the glow below it inherits the turn
        // and needs only its scale.
        part.LocalAngles = forwards;
        var renderer = part.Add<Renderer>(it =>
        {
            it.Mesh = Catalog.Load<Mesh>(mesh);
            it.Shared = [SwordLooks.Metal];
        });
        // A shell of glow around the cold metal.
        var glow = Entity.New("Heat", part);
        glow.Shown = false;
        glow.LocalScale = new Vector3(1.012f);
        var heat = glow.Add<Renderer>(it =>
        {
            // Sharing the mesh keeps the shell in the shape of its part; at 1.012 times the size
            // it lies just outside the metal.
            it.Mesh = renderer.Mesh;
            it.CastsShadow = false;
            it.Shared = [SwordLooks.HotShell];
        });
        part.Add<ThrowerWeaponPart>(it =>
        {
            it.partType = type;
            it.targetRendererList = [renderer];
            it.heatRenderer = heat;
        });
        return part;
    }

    static Entity BuildGun()
    {
        var gun = Entity.New("Gun");
        var body = Entity.New(SwordMounts.BladePlace, gun);
        // The muzzle hangs below the body, which is also the root for Power parts. EndsBarrel
        // relies on this: it looks for the barrel among the body's children.
        var muzzle = Entity.New("MuzzlePlace", body);
        muzzle.LocalPosition = new Vector3(0, 0, GunMeshes.MuzzlePlace);
        muzzle.Add<EndsBarrel>(it => it.Barrel = body);
        gun.Add<ThrowerWeaponBuilder>(it =>
        {
            it.throwerWeaponData = Parts;
            it.partDict = new()
            {
                [ThrowerWeaponPartType.Power] = new() { partRoot = body },
                [ThrowerWeaponPartType.PowerMuzzle] = new() { partRoot = muzzle },
                [ThrowerWeaponPartType.Ammo] = new()
                {
                    partRoot = Entity.New(SwordMounts.GuardPlace, gun),
                },
                [ThrowerWeaponPartType.Rate] = new()
                {
                    partRoot = Entity.New(SwordMounts.HandlePlace, gun),
                },
                [ThrowerWeaponPartType.Range] = new(),
            };
        });
        return gun;
    }
}

/// <summary>The muzzle sits at the end of the barrel, however long that is.</summary>
public sealed class EndsBarrel : Component
{
    public Entity? Barrel;

    /// <summary>
    /// Kept between frames and looked up again once it is no longer alive, for instance after the
    /// barrel has been replaced.
    /// </summary>
    ThrowerWeaponPart? part;

    protected override void OnLateFrame()
    {
        if (!part.IsAlive())
            part = FindBarrel();
        // Blend values count to 100, so a value of 50 moves the muzzle half of MuzzleWay. Without
        // a barrel the result is 0 and the muzzle rests at MuzzlePlace.
        float longer = part?.GetBlendValue(GunMeshes.Longer) / 100 ?? 0;
        Entity.LocalPosition = new Vector3(
            0,
            0,
            GunMeshes.MuzzlePlace + GunMeshes.MuzzleWay * longer
        );
    }

    ThrowerWeaponPart? FindBarrel()
    {
        foreach (var child in Barrel?.Children ?? [])
            if (child.Get<ThrowerWeaponPart>() is { } found)
                return found;
        return null;
    }
}
