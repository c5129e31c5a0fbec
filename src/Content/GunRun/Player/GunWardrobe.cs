using Ashbrand.Content.Looks;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// The skins of the gun, in the order of unlocking. The first one is the bare metal of the ores; the others
/// are sold among the trinkets.
/// </summary>
static class GunWardrobe
{
    const string MaterialsPath = "GunRun/Skins";

    static readonly Look[] looks = [LookTable.Trinkets[0], .. LookTable.Trinkets.Where(IsForGun)];

    static bool IsForGun(Look look) => look.IsForGun;

    public static int Count => looks.Length;

    public static IEnumerable<Look> All => looks;

    public static ThrowerWeaponMaterialData Materials =>
        Catalog.Load<ThrowerWeaponMaterialData>(MaterialsPath)!;

    /// <summary>0 for what is no skin of the gun.</summary>
    public static int IndexOf(string name) =>
        Math.Max(Array.FindIndex(looks, look => look.Name == name), 0);

    public static void Register()
    {
        Catalog.Add(MaterialsPath, MakeMaterials);
        foreach (var look in looks)
            if (look.Model is GunLook { Skin: var skin })
            {
                MadeOnce.Add(
                    OrnamentPath(look),
                    () => GunSkins.Ornament(skin).ToMesh($"{skin} ornament")
                );
                foreach (var type in GunParts.Types)
                    MadeOnce.Add(
                        PartPath(look, type),
                        () => GunParts.MeshOf(type, $"{skin}", GunSkins.MetalsOf(skin))
                    );
            }
    }

    static string PartPath(Look look, ThrowerWeaponPartType type) =>
        $"Models/GunRun/Skins/{look.Name}/{type}";

    static string OrnamentPath(Look look) => $"Models/GunRun/Skins/{look.Name}/Ornament";

    /// <summary>Null for the bare metal, which needs no part of its own.</summary>
    public static Mesh? PartOf(int skin, ThrowerWeaponPartType type) =>
        skin == 0 ? null : Catalog.Load<Mesh>(PartPath(looks[skin], type));

    public static Mesh? OrnamentOf(int skin) =>
        skin == 0 ? null : Catalog.Load<Mesh>(OrnamentPath(looks[skin]));

    /// <summary>The metals are in the meshes; a skin only shines a little more.</summary>
    static ThrowerWeaponMaterialData MakeMaterials()
    {
        var data = new ThrowerWeaponMaterialData();
        var bare = new Material();
        var polished = new Material { Glow = .06f };
        foreach (var type in GunParts.Types)
        {
            var skins = new SerializedDictionary<int, ListClass<ThrowerWeaponMaterialContainer>>();
            for (int skin = 0; skin < looks.Length; skin++)
                skins[skin] = new() { list = [new() { material = skin == 0 ? bare : polished }] };
            data.materialDict[type] = skins;
        }
        return data;
    }
}

/// <summary>
/// Dresses the gun in the skin that the player wears among his trinkets, else in the last one that he has
/// unlocked.
/// </summary>
public sealed class WearsSkin : Component
{
    public ThrowerWeaponBuilder? Gun;

    /// <summary>The skin that is shown; null for the one that the player wears.</summary>
    public int? Skin;

    readonly Dictionary<ThrowerWeaponPartType, Mesh?> bare = [];
    Renderer? ornament;
    UpgradeData? unlocked;
    CosmeticKind? trinkets;

    protected override void OnFirstFrame()
    {
        if (Skin == null)
        {
            unlocked = Singleton
                .Get<UpgradeManager>()
                ?.GetUpgradeData(GunUpgrades.Skin.upgradeName);
            unlocked?.OnUpgrade += Unlocked;
            trinkets = Singleton.Get<CosmeticManager>()?.Accessories;
            trinkets?.OnChangeCurrent.Add(Changed);
        }
        Wear(Skin ?? Chosen);
    }

    protected override void OnRemoved()
    {
        unlocked?.OnUpgrade -= Unlocked;
        trinkets?.OnChangeCurrent.Remove(Changed);
    }

    int Chosen
    {
        get
        {
            int worn = GunWardrobe.IndexOf(trinkets?.Current?.cosmeticName ?? "");
            return worn > 0 ? worn : Math.Clamp(unlocked?.level ?? 0, 0, GunWardrobe.Count - 1);
        }
    }

    void Unlocked(int level) => Wear(Chosen);

    void Changed(CosmeticData look) => Wear(Chosen);

    void Wear(int skin)
    {
        if (Gun == null)
            return;
        foreach (var type in GunParts.Types)
        {
            if (Gun.GetPart(type)?.targetRendererList[0] is not { } renderer)
                continue;
            bare.TryAdd(type, renderer.Mesh);
            renderer.Mesh = GunWardrobe.PartOf(skin, type) ?? bare[type];
        }
        ornament ??= AddOrnament(Gun);
        ornament?.Mesh = GunWardrobe.OrnamentOf(skin);
    }

    /// <summary>The ornament goes with the body of the gun, also when that falls apart.</summary>
    static Renderer? AddOrnament(ThrowerWeaponBuilder gun)
    {
        if (gun.GetPart(ThrowerWeaponPartType.Power) is not { } body)
            return null;
        var ornament = Entity.New("Ornament", body.Entity);
        ornament.Layer = body.Entity.Layer;
        return ornament.Add<Renderer>();
    }
}
