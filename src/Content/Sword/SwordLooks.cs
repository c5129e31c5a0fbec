using Ashbrand.Content.Models;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Sword;

/// <summary>What the parts of a weapon can be made of, and what can grow on its blade.</summary>
static class SwordLooks
{
    /// <summary>Colours come from the meshes; hits heat it up to white-hot.</summary>
    public static Material Metal => Load<Material>("Metal");

    /// <summary>The metal of a part that no ore went into.</summary>
    public static Material RawIron => Load<Material>("RawIron");

    /// <summary>The glowing line of the cutting edge, invisible while it is cold.</summary>
    public static Material GroundEdge => Load<Material>("GroundEdge");

    /// <summary>Glow around a thing that was just cast; it draws back as the filler falls to 0.</summary>
    public static Material HotShell => Load<Material>("HotShell");
    public static ElementalSwordCatalog Elements => Load<ElementalSwordCatalog>("Elements");
    public static ImplantDataCatalog Implants => Load<ImplantDataCatalog>("Implants");

    /// <summary>All of a blade that burns or freezes for a while, whatever its metal.</summary>
    public static Material Burning => Load<Material>("Burning");
    public static Material Frozen => Load<Material>("Frozen");

    /// <summary>How far the colour of heat fills cold metal.</summary>
    const float Cold = .2f;

    /// <summary>The share of a blade, from its tip, that has the light of its element.</summary>
    const float Tip = .35f;

    public static void Register()
    {
        Add("Metal", () => new Material { Filler = Cold, Filling = Glowing() });
        Add(
            "RawIron",
            () =>
                new Material
                {
                    Bleach = .8f,
                    Colour = Colour.Of(0xB9A6A4),
                    Filler = Cold,
                    Filling = Glowing(),
                }
        );
        Add("GroundEdge", () => new Material { Glow = 1, Filling = Showing() });
        Add(
            "HotShell",
            () =>
                new Material
                {
                    Bleach = 1,
                    Colour = Colour.Of(0xFF9A2A),
                    Glow = .5f,
                    Filler = 1,
                    Filling = new Filling
                    {
                        Empty = 1,
                        Full = 0,
                        Axis = Vector3.UnitX,
                        Vanishes = true,
                    },
                }
        );
        Add("Burning", () => Tinted(LookOf("FIRE").BodyHigh));
        Add("Frozen", () => Tinted(LookOf("ICE").BodyHigh));
        Add("Elements", MakeElements);
        Add("Implants", MakeImplants);
    }

    static void Add<T>(string name, Func<T> make)
        where T : class => Catalog.Add($"Swords/Looks/{name}", make);

    static T Load<T>(string name)
        where T : class => Catalog.Load<T>($"Swords/Looks/{name}")!;

    static Filling Glowing() =>
        new()
        {
            Empty = Cold,
            Colour = Colour.Of(0xFFB52E).Fade(.85f),
            Glow = .8f,
            Softness = .5f,
        };

    /// <summary>All of it is gone at 0 and there at .6, from whichever end it is filled.</summary>
    static Filling Showing() =>
        new()
        {
            Empty = .6f,
            Full = 0,
            ReverseEmpty = .6f,
            ReverseFull = 0,
            Vanishes = true,
        };

    /// <summary>The first element is the plain sword, which the forge doesn't name.</summary>
    static ElementalSwordCatalog MakeElements()
    {
        var elements = new ElementalSwordCatalog
        {
            elementalSwordDataList = [new() { id = "plain", displayName = "Sword" }],
        };
        foreach (var element in SwordElement.All)
        {
            int rank = elements.elementalSwordDataList.Count;
            string name = element.Name[..1] + element.Name[1..].ToLowerInvariant();
            elements.elementalSwordDataList.Add(
                new()
                {
                    id = element.Name.ToLowerInvariant(),
                    displayName = $"{name} Sword",
                    storeName = $"{element.Name}\nSWORD",
                    swordMaterial = Tipped(element.Light),
                    handleMaterial = Tinted(element.Look.Trim),
                    companyFolder = $"Models/Elements/{element.Name}",
                    displayPowerValue = 5 * rank,
                    increasePowerPercentValue = .05f * rank,
                }
            );
        }
        return elements;
    }

    static MetalAge LookOf(string element) =>
        SwordElement.All.Single(it => it.Name == element).Look;

    /// <summary>Below its tip a blade has the metal of its age, so that a new one looks new.</summary>
    static Material Tipped(int light) =>
        new()
        {
            Filler = Cold,
            FillerReverse = Tip,
            Filling = new Filling
            {
                Empty = Cold,
                Colour = Colour.Of(light).Fade(.9f),
                Glow = .25f,
                Softness = .4f,
            },
        };

    static Material Tinted(int colour) =>
        new()
        {
            Bleach = .9f,
            Colour = Colour.Of(colour),
            Filler = Cold,
            Filling = Glowing(),
        };

    /// <summary>The first implant is none.</summary>
    static ImplantDataCatalog MakeImplants()
    {
        var implants = new ImplantDataCatalog();
        for (int level = 0; level <= ImplantModel.HighestLevel; level++)
            implants.implantDataList.Add(
                new()
                {
                    displayName = $"Level {level}",
                    displayPowerValue = 5 * level,
                    increasePowerPercentValue = .03f * level,
                    // The mesh itself is the first level, its shapes are the ones above.
                    implantBlendLevelIndex = Math.Max(level - 2, 0),
                }
            );
        return implants;
    }
}
