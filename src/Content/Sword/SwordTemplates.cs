using Ashbrand.Content.Models;
using Ashbrand.Game.Runner;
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
            sword =>
            {
                sword.boingScaleRoot = bounce;
                sword.handleRoot = grip;
                sword.swordScaleRoots = new()
                {
                    [SwordPartsType.Width] = width,
                    [SwordPartsType.Length] = length,
                };
                sword.swordPartSpawnDict = new()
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
                };
            }
        );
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
            axe =>
            {
                axe.boingScaleRoot = bounce;
                axe.swordScaleRoots = new()
                {
                    [SwordPartsType.Width] = width,
                    [SwordPartsType.Length] = length,
                };
                axe.swordPartSpawnDict = new()
                {
                    [SwordPartsType.Power] = Entity.New(BladePlace, width),
                    [SwordPartsType.Durability] = Entity.New(GuardPlace, head),
                    [SwordPartsType.Speed] = Entity.New(HandlePlace, shaft),
                };
            }
        );
        return root;
    }

    static void AddSword(Entity root, Action<SwordBase> set) =>
        root.Add<SwordBase>(sword =>
        {
            sword.allSwordPartsContainerData = SwordCatalogs.Parts;
            sword.defaultSwordPartsContainerData = SwordCatalogs.PlainParts;
            sword.earlyGameDurabilityLevelDict = ByLevel(1, 1, 1, 1, 2, 2, 3, 3, 3);
            sword.earlyGamePowerLevelDict = ByLevel(1, 2, 2, 3, 3, 4, 4, 4, 5);
            // Soft things leave it cold, a wall makes it white.
            sword.heatDamageCurve = Curve.Of((0, .02f), (1, .06f), (4, .3f), (10, 1));
            sword.levelUpParticle = SwordEffects.LevelUp;
            sword.epicSwordMaterial = SwordLooks.Elements.elementalSwordDataList[^2].swordMaterial;
            sword.epicHandleMaterial = SwordLooks
                .Elements
                .elementalSwordDataList[^2]
                .handleMaterial;
            for (int i = 0; i < SwordEffects.HitCount; i++)
                sword.hitParticleList.Add(SwordEffects.AddHit(root));
            AddPortalWeapons(sword, root);
            set(sword);
        });

    static void AddPortalWeapons(SwordBase sword, Entity root)
    {
        var weapons = Load(PortalPath).Copy(root);
        weapons.Shown = false;
        sword.epicSlicerRoot = weapons;
        sword.axeSlicer = PortalSwords.Find(weapons, EpicSlicerType.Axe);
        sword.lazerSlicer = PortalSwords.Find(weapons, EpicSlicerType.LightSaber);
        sword.maceSlicer = PortalSwords.Find(weapons, EpicSlicerType.Mace);
        sword.chainsawSlicer = PortalSwords.Find(weapons, EpicSlicerType.Chainsaw);
    }

    static Game.Shell.SerializedDictionary<int, int> ByLevel(params ReadOnlySpan<int> levels)
    {
        var byLevel = new Game.Shell.SerializedDictionary<int, int>();
        for (int i = 0; i < levels.Length; i++)
            byLevel[i + 1] = levels[i];
        return byLevel;
    }
}
