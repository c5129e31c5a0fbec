using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Sword;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// The parts of the gun that rolls down the road, in the metals of the ores that were melted into them.
/// </summary>
static class GunParts
{
    const string Folder = "GunRun/Parts/";
    const string CataloguePath = "GunRun/Parts";
    const int Ages = MetalAge.Highest / MetalAge.Levels;

    /// <summary>Ores below it leave the gun plain.</summary>
    const int FirstOre = MetalAge.Highest - BlasterLevels.Highest;

    /// <summary>Bullets leave a little further ahead with each level of power.</summary>
    const float MuzzleStep = .03f;

    public static readonly (ThrowerWeaponPartType Type, Func<int, Mesh> Build)[] Types =
    [
        (ThrowerWeaponPartType.Power, BlasterMeshes.Body),
        (ThrowerWeaponPartType.Ammo, BlasterMeshes.Drum),
        (ThrowerWeaponPartType.Rate, BlasterMeshes.Rings),
        (ThrowerWeaponPartType.PowerMuzzle, BlasterMeshes.Muzzle),
    ];

    public static ThrowerWeaponPartData Catalogue =>
        Catalog.Load<ThrowerWeaponPartData>(CataloguePath)!;

    public static void Register()
    {
        foreach (var (type, build) in Types)
            for (int age = 0; age < Ages; age++)
            {
                int of = age;
                MadeOnce.Add($"Models/{PathOf(type, of)}", () => build(of));
                Catalog.Template(PathOf(type, of), () => BuildPart(type, of));
            }
        Catalog.Add(CataloguePath, MakeCatalogue);
    }

    static string PathOf(ThrowerWeaponPartType type, int age) => $"{Folder}{type}/{age}";

    static int AgeOf(int level) => level == 0 ? 0 : MetalAge.IndexOf(level + FirstOre);

    static ThrowerWeaponPartData MakeCatalogue()
    {
        var data = new ThrowerWeaponPartData
        {
            widthIndex = BlasterMeshes.Wider,
            widthMax = MetalAge.Highest,
        };
        foreach (var (type, _) in Types)
            data.throwerWeaponDict[type] = GunTemplates.Levels(level =>
                new()
                {
                    partTemplate = Catalog
                        .Load<Entity>(PathOf(type, AgeOf(level)))!
                        .Get<ThrowerWeaponPart>(),
                    keyList = [100f * level / BlasterLevels.Highest],
                    // Only the range makes a part longer.
                    lengthIndex = -1,
                }
            );
        data.throwerWeaponDict[ThrowerWeaponPartType.Range] = GunTemplates.Levels(_ =>
            new() { lengthIndex = BlasterMeshes.Longer, lengthMax = BlasterLevels.Highest }
        );
        return data;
    }

    static Entity BuildPart(ThrowerWeaponPartType type, int age)
    {
        var entity = Entity.New($"{type}");
        var renderer = entity.Add<Renderer>(it =>
        {
            it.Mesh = Catalog.Load<Mesh>($"Models/{PathOf(type, age)}");
            it.Shared = [new Material()];
        });
        var skin = entity.Add<ThrowerWeaponMaterialBuilder>(it =>
        {
            (it.partType, it.rendererList) = (type, [renderer]);
            (it.materialDefaultData, it.materialData) = (GunUpgrades.Skin, GunSkins.All);
        });
        var part = entity.Add<ThrowerWeaponPart>(it =>
        {
            (it.partType, it.targetRendererList, it.materialBuilder) = (type, [renderer], skin);
            it.rb = entity.Add<Body>(body => body.Held = true);
            it.col = entity.Add<Collider>(shape =>
                (shape.Shape, shape.On) = (new Ball { Radius = .22f }, false)
            );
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
