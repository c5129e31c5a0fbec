using Ashbrand.Game.Runner;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Sword;

/// <summary>The weapons of the run, ready to be built from the player's parts.</summary>
static class SwordTemplates
{
    const string SwordPath = "Swords/Sword";
    const string AxePath = "Swords/Axe";
    const string PortalPath = "Swords/PortalWeapons";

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

    static Entity BuildSword() => Assemble(SwordMounts.OfSword(Entity.New("Sword")));

    static Entity BuildAxe() => Assemble(SwordMounts.OfAxe(Entity.New("Axe")));

    static Entity Assemble(SwordMounts mounts)
    {
        AddSword(
            mounts.Root,
            sword =>
            {
                sword.boingScaleRoot = mounts.Bounce;
                sword.handleRoot = mounts.Grip;
                sword.swordScaleRoots = mounts.Stretched;
                sword.swordPartSpawnDict = mounts.Places;
            }
        );
        return mounts.Root;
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
