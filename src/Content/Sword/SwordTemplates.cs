using Ashbrand.Content.Models;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Sword;

/// <summary>
/// What weapons are assembled on: places for the parts, and the roots that width and length stretch.
/// The middle of the grip is the origin, the weapon points along z.
/// </summary>
static class SwordTemplates
{
    const string SwordPath = "Swords/Sword";
    const string AxePath = "Swords/Axe";
    const string PortalPath = "Swords/PortalWeapons";

    /// <summary>Cutscenes move the parts by these names.</summary>
    public const string BladePlace = "BladePlace";
    public const string GuardPlace = "GuardPlace";
    public const string HandlePlace = "HandlePlace";

    public static SwordBase Sword => Load(SwordPath).Get<SwordBase>()!;
    public static SwordBase Axe => Load(AxePath).Get<SwordBase>()!;

    public static void Register()
    {
        Catalog.Template(SwordPath, BuildSword);
        Catalog.Template(AxePath, BuildAxe);
        Catalog.Template(PortalPath, PortalSwords.Build);
        SwordEffects.Register();
    }

    static Entity Load(string path) => Catalog.Load<Entity>(path)!;

    static Entity BuildSword()
    {
        var root = Entity.New("Sword");
        var bounce = Entity.New("Bounce", root);
        var length = Entity.New("Length", bounce);
        length.LocalPosition = new Vector3(0, 0, BladeModel.Foot);
        var width = Entity.New("Width", length);
        var grip = Entity.New("Grip", bounce);
        AddSword(
            root,
            bounce,
            new()
            {
                [SwordPartsType.Power] = Entity.New(BladePlace, width),
                [SwordPartsType.Durability] = HoldsForm.New(
                    GuardPlace,
                    grip,
                    grip,
                    new Vector3(.5f, .5f, 1)
                ),
                [SwordPartsType.Speed] = HoldsForm.New(
                    HandlePlace,
                    grip,
                    grip,
                    new Vector3(.3f, .3f, 1)
                ),
            }
        );
        root.Add<SwordSize>(size =>
        {
            size.swordScaleRoots = ScaleRoots(width, length);
            size.handleRoot = grip;
        });
        return root;
    }

    /// <summary>A longer axe has a longer shaft below the same head.</summary>
    static Entity BuildAxe()
    {
        var root = Entity.New("Axe");
        var bounce = Entity.New("Bounce", root);
        var length = Entity.New("Length", bounce);
        var shaft = HoldsForm.New("Shaft", length, length, new Vector3(1, 1, .6f));
        var head = HoldsForm.New("Head", shaft, length, new Vector3(1, 1, .7f));
        head.LocalPosition = new Vector3(0, 0, AxeModel.HeadHeight(0));
        var width = Entity.New("Width", head);
        AddSword(
            root,
            bounce,
            new()
            {
                [SwordPartsType.Power] = Entity.New(BladePlace, width),
                [SwordPartsType.Durability] = Entity.New(GuardPlace, head),
                [SwordPartsType.Speed] = Entity.New(HandlePlace, shaft),
            }
        );
        root.Add<SwordSize>(size => size.swordScaleRoots = ScaleRoots(width, length));
        return root;
    }

    static SerializedDictionary<SwordPartsType, Entity> ScaleRoots(Entity width, Entity length) =>
        new() { [SwordPartsType.Width] = width, [SwordPartsType.Length] = length };

    static void AddSword(
        Entity root,
        Entity bounce,
        SerializedDictionary<SwordPartsType, Entity> places
    )
    {
        root.Add<SwordBase>(sword =>
        {
            sword.allSwordPartsContainerData = SwordCatalogs.Parts;
            sword.defaultSwordPartsContainerData = SwordCatalogs.PlainParts;
            sword.earlyGameDurabilityLevelDict = ByLevel(1, 1, 1, 1, 2, 2, 3, 3, 3);
            sword.earlyGamePowerLevelDict = ByLevel(1, 2, 2, 3, 3, 4, 4, 4, 5);
            sword.swordPartSpawnDict = places;
        });
        // Soft things leave it cold, a wall makes it white.
        root.Add<SwordHeat>(it =>
            it.heatDamageCurve = Curve.Of((0, .02f), (1, .06f), (4, .3f), (10, 1))
        );
        root.Add<SwordGrowth>(it =>
        {
            var epic = SwordLooks.Elements.elementalSwordDataList[^2];
            it.boingScaleRoot = bounce;
            it.levelUpParticle = SwordEffects.LevelUp;
            it.epicSwordMaterial = epic.swordMaterial;
            it.epicHandleMaterial = epic.handleMaterial;
        });
        root.Add<SwordSparks>(it =>
        {
            for (int i = 0; i < SwordEffects.HitCount; i++)
                it.hitParticleList.Add(SwordEffects.AddHit(root));
        });
        AddPortalWeapons(root);
    }

    static void AddPortalWeapons(Entity root)
    {
        var weapons = Load(PortalPath).Copy(root);
        weapons.Shown = false;
        root.Add<PortalForms>(it =>
        {
            it.epicSlicerRoot = weapons;
            it.axeSlicer = PortalSwords.Find(weapons, EpicSlicerType.Axe);
            it.lazerSlicer = PortalSwords.Find(weapons, EpicSlicerType.LightSaber);
            it.maceSlicer = PortalSwords.Find(weapons, EpicSlicerType.Mace);
            it.chainsawSlicer = PortalSwords.Find(weapons, EpicSlicerType.Chainsaw);
        });
    }

    static SerializedDictionary<int, int> ByLevel(params ReadOnlySpan<int> levels)
    {
        var byLevel = new SerializedDictionary<int, int>();
        for (int i = 0; i < levels.Length; i++)
            byLevel[i + 1] = levels[i];
        return byLevel;
    }
}
