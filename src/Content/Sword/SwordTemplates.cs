/*
 * Builds the sword and the axe as templates that differ in their mounts and get the same
 * components from Assemble. Register stores the builders by path, and the properties load a
 * finished template and hand out its SwordBase. Building reads the part lists, the looks, the
 * level-up effect and the portal weapons from the Catalog, so all of those must be registered
 * before the first load.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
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
        AddSword(mounts.Root, mounts.Bounce, mounts.Places);
        mounts.Root.Add<SwordSize>(size =>
        {
            // Both dictionaries come from the mounts, so size and parts work on the same entities
            // that SwordMounts made. An axe has no grip, which leaves handleRoot null.
            size.swordScaleRoots = mounts.Stretched;
            size.handleRoot = mounts.Grip;
        });
        return mounts.Root;
    }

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
            // Second from the end of a list that starts with the plain sword and then follows
            // SwordElement.All. With four elements the list has five entries and this is the third
            // element. Adding one at the end moves the choice along.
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
        // Each weapon template gets its own copy, and the lookups below search that copy, so
        // PortalForms refers to entities under its own root. They rely on the names that
        // PortalSwords gave.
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

    /// <summary>
    /// Keys start at 1 while the span starts at 0: 1, 2, 2 becomes 1 to 1, 2 to 2 and 3 to 2. Nine
    /// values cover the keys 1 to 9, and others have no entry.
    /// </summary>
    static SerializedDictionary<int, int> ByLevel(params ReadOnlySpan<int> levels)
    {
        var byLevel = new SerializedDictionary<int, int>();
        for (int i = 0; i < levels.Length; i++)
            byLevel[i + 1] = levels[i];
        return byLevel;
    }
}
