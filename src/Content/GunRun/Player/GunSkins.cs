using Ashbrand.Content.Models;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// What the gun of a run can wear over the metals of its ores. A skin comes with the sword's trinket of
/// the same place, so that each gift serves both weapons.
/// </summary>
static class GunSkins
{
    const string Path = "GunRun/Skins";

    /// <summary>In the order of unlocking; the first one is the bare metal.</summary>
    static readonly (string Name, Material Look)[] skins =
    [
        ("PLAIN", new Material()),
        ("MINT", Tinted(0x6FF0C0, 0)),
        ("CANDY", Tinted(0xFF9AD0, .05f)),
        ("MIDNIGHT", Tinted(0x6A5AE8, .05f)),
        ("SUNSET", Tinted(0xFF9A5C, .08f)),
        ("ICE", Tinted(0xBFEFFF, .12f)),
        ("LAVA", Tinted(0xFF6A4A, .25f)),
        ("GOLD", Tinted(0xFFD257, .15f)),
    ];

    public static int Count => skins.Length;

    public static ThrowerWeaponMaterialData All => Catalog.Load<ThrowerWeaponMaterialData>(Path)!;

    /// <summary>Light and dark stay those of the metal.</summary>
    static Material Tinted(int colour, float glow) =>
        new()
        {
            Bleach = .55f,
            Colour = Colour.Of(colour),
            Glow = glow,
        };

    public static string NameOf(int skin) => skins[skin].Name;

    public static void Register() => Catalog.Add(Path, Make);

    static ThrowerWeaponMaterialData Make()
    {
        var data = new ThrowerWeaponMaterialData();
        foreach (var type in GunParts.Types)
        {
            var looks = new SerializedDictionary<int, ListClass<ThrowerWeaponMaterialContainer>>();
            for (int skin = 0; skin < skins.Length; skin++)
                looks[skin] = new() { list = [new() { material = skins[skin].Look }] };
            data.materialDict[type] = looks;
        }
        return data;
    }
}
