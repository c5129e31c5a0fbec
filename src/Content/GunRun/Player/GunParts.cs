using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Sword;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// The parts of the gun that rolls down the road, in the metals of the ores that were melted into them.
/// </summary>
static class GunParts
{
    const string Folder = "GunRun/Parts/";
    const string CataloguePath = "GunRun/Parts";
    const int Ages = MetalAge.Highest / MetalAge.Levels;

    /// <summary>Bullets leave a little further ahead with each level of power.</summary>
    const float MuzzleStep = .03f;

    /// <summary>`Middle` and `Size` are what touches the ground when the gun has fallen apart.</summary>
    readonly record struct Part(
        ThrowerWeaponPartType Type,
        Func<string, SwordColours, Mesh> Build,
        Vector3 Middle,
        Vector3 Size
    );

    static readonly Part[] parts =
    [
        new(
            ThrowerWeaponPartType.Power,
            BlasterMeshes.Body,
            new(0, .14f, .3f),
            new(.5f, .4f, 1.5f)
        ),
        new(ThrowerWeaponPartType.Ammo, BlasterMeshes.Drum, new(0, .42f, -.22f), new(.44f)),
        new(
            ThrowerWeaponPartType.Rate,
            BlasterMeshes.Rings,
            new(0, .16f, .84f),
            new(.3f, .3f, .5f)
        ),
        new(ThrowerWeaponPartType.PowerMuzzle, BlasterMeshes.Muzzle, new(0, 0, .17f), new(.38f)),
    ];

    public static IEnumerable<ThrowerWeaponPartType> Types => parts.Select(part => part.Type);

    public static ThrowerWeaponPartData Catalogue =>
        Catalog.Load<ThrowerWeaponPartData>(CataloguePath)!;

    public static void Register()
    {
        foreach (var part in parts)
            for (int age = 0; age < Ages; age++)
            {
                int of = age;
                MadeOnce.Add(
                    $"Models/{PathOf(part.Type, of)}",
                    () => part.Build($"{of}", MetalsOf(of))
                );
                Catalog.Template(PathOf(part.Type, of), () => BuildPart(part, of));
            }
        Catalog.Add(CataloguePath, MakeCatalogue);
    }

    static SwordColours MetalsOf(int age) =>
        BlasterModel.MetalsOf(MetalAge.Of(age * MetalAge.Levels + 1));

    /// <summary>A part of the gun in other metals than those of ores.</summary>
    public static Mesh MeshOf(ThrowerWeaponPartType type, string name, SwordColours metals) =>
        Array.Find(parts, part => part.Type == type).Build(name, metals);

    static string PathOf(ThrowerWeaponPartType type, int age) => $"{Folder}{type}/{age}";

    /// <summary>Ores of the first metal leave the gun plain.</summary>
    static int AgeOf(int level) => MetalAge.IndexOf(level + MetalAge.Levels);

    static ThrowerWeaponPartData MakeCatalogue()
    {
        var data = new ThrowerWeaponPartData
        {
            widthIndex = BlasterMeshes.Wider,
            widthMax = MetalAge.Highest,
        };
        foreach (var type in Types)
            data.throwerWeaponDict[type] = GunTemplates.Levels(level =>
                new()
                {
                    partTemplate = Catalog
                        .Load<Entity>(PathOf(type, AgeOf(level)))!
                        .Get<ThrowerWeaponPart>(),
                    keyList = [100f * level / GunMeshes.Highest],
                    // Only the range makes a part longer.
                    lengthIndex = -1,
                }
            );
        data.throwerWeaponDict[ThrowerWeaponPartType.Range] = GunTemplates.Levels(_ =>
            new() { lengthIndex = BlasterMeshes.Longer, lengthMax = GunMeshes.Highest }
        );
        return data;
    }

    static Entity BuildPart(Part kind, int age)
    {
        var type = kind.Type;
        var entity = Entity.New($"{type}");
        var renderer = entity.Add<Renderer>(it =>
        {
            it.Mesh = Catalog.Load<Mesh>($"Models/{PathOf(type, age)}");
            it.Shared = [new Material()];
        });
        var skin = entity.Add<ThrowerWeaponMaterialBuilder>(it =>
        {
            (it.partType, it.rendererList) = (type, [renderer]);
            (it.materialDefaultData, it.materialData) = (GunUpgrades.Skin, GunWardrobe.Materials);
        });
        var part = entity.Add<ThrowerWeaponPart>(it =>
        {
            (it.partType, it.targetRendererList, it.materialBuilder) = (type, [renderer], skin);
            it.rb = entity.Add<Body>(body => body.Held = true);
            it.col = entity.Add<Collider>(touched =>
            {
                touched.Shape = new Box { Size = kind.Size };
                touched.Centre = kind.Middle;
                touched.On = false;
            });
        });
        if (type == ThrowerWeaponPartType.PowerMuzzle)
            AddMuzzle(part);
        return entity;
    }

    /// <summary>The mount leaves the part and moves with the gun; it stays at the mouth all the same.</summary>
    static void AddMuzzle(ThrowerWeaponPart part)
    {
        var mouth = Entity.New("Mouth", part.Entity);
        mouth.LocalPosition = Vector3.UnitZ * .34f;
        part.particlePoint = mouth;
        var mount = Entity.New("Mount", part.Entity);
        mount.LocalPosition = mouth.LocalPosition;
        // Its -x runs along the barrel.
        mount.LocalAngles = new Vector3(0, 90, 0);
        mount.LocalScale = new Vector3(MuzzleStep);
        mount.Add<StaysAt>(it => it.Place = mouth);
        part.muzzle = Entity.New("Muzzle", mount);
    }
}

/// <summary>Stays at a place of the world that moves, whatever it hangs on itself.</summary>
public sealed class StaysAt : Component
{
    public Entity? Place;

    protected override void OnLateFrame()
    {
        if (Place.IsAlive())
            Entity.Position = Place.Position;
    }
}
