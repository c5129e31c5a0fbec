/*
 * Puts the makers of the part lists and templates into the Catalog under fixed paths, and reads
 * the results back by the same paths. Register has to run before the properties or Prepare are
 * used. MakeParts computes the full list from PartValues and the two model classes; the plain list
 * is filtered out of that one, and the weapon templates take both lists when they are built.
 */
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Sword;

/// <summary>Every part of every weapon, and the templates that weapons are assembled on.</summary>
public static class SwordCatalogs
{
    const string AllPath = "Swords/Parts";
    const string PlainPath = "Swords/PlainParts";
    const string TemplatesPath = "Swords/Templates";

    /// <summary>Levels 0 to 36, and what a super ore makes.</summary>
    public static SwordPartsContainerData Parts => Load<SwordPartsContainerData>(AllPath);

    /// <summary>What an empty slot gives: the same entries as level 0 of all parts.</summary>
    public static SwordPartsContainerData PlainParts => Load<SwordPartsContainerData>(PlainPath);

    public static SwordTemplateCatalog Templates => Load<SwordTemplateCatalog>(TemplatesPath);

    /// <summary>Makes the model of one part on another thread, before the game stops for it.</summary>
    public static void Prepare(SwordPartsType type, int level)
    {
        // Prepares the mesh of the first renderer and no other. A missing part, an empty renderer
        // list or a first renderer without a mesh means there is nothing to do.
        var part = Parts.GetPart(type, level, isEpic: false, ignoreSuper: false);
        if (part?.PartTemplate is { skinnedRendererList: [{ Mesh: { } mesh }, ..] })
            MadeOnce.Prepare(mesh);
    }

    public static void Register()
    {
        PartModels.Register();
        AxeModels.Register();
        SwordLooks.Register();
        // Building a sword reads Parts and PlainParts, whose paths are added further down. This
        // order works as long as the makers run on loading and not on registering.
        SwordTemplates.Register();
        GunTemplates.Register();
        Catalog.Add(AllPath, MakeParts);
        Catalog.Add(
            PlainPath,
            () =>
                new SwordPartsContainerData
                {
                    swordPartDataList = Parts.swordPartDataList.FindAll(part =>
                        part.partLevel == 0
                    ),
                }
        );
        Catalog.Add(
            TemplatesPath,
            () =>
                new SwordTemplateCatalog
                {
                    swordTemplate = SwordTemplates.Sword,
                    axeTemplate = SwordTemplates.Axe,
                }
        );
    }

    static T Load<T>(string path)
        where T : class => Catalog.Load<T>(path)!;

    static SwordPartsContainerData MakeParts()
    {
        var parts = new SwordPartsContainerData { hasSuper = true };
        foreach (var type in Enum.GetValues<SwordPartsType>())
        {
            // With 36 as the top level a type gets 37 entries here and the super one below.
            // PartValues throws for a type it has no case for, so a new type needs its values
            // there first.
            for (int level = 0; level <= SessionStatic.MaxSwordPartLevel; level++)
                parts.swordPartDataList.Add(
                    Part(type, level, level, PartValues.OfSword(type, level))
                );
            // It has the look of the top level but values of its own, which lie just above that
            // level: durability 2650 against 2627 at level 36. At level 37 the formula would give
            // 2742, so a higher top level needs higher super values too.
            var super = Part(
                type,
                SessionStatic.SuperOreLevel,
                SessionStatic.MaxSwordPartLevel,
                PartValues.OfSuperOre(type)
            );
            // Its level is only a mark; it must not count as power.
            super.additionalPowerValue = 0;
            // Part has already put the mark through the axe formula, which gives power 13 even at
            // level 0.
            super.axePartValue = 0;
            parts.swordPartDataList.Add(super);
        }
        return parts;
    }

    static SwordPartDataDefault Part(SwordPartsType type, int level, int look, float value) =>
        new()
        {
            targetPartType = type,
            partLevel = level,
            partValue = value,
            axePartValue = PartValues.OfAxe(type, level),
            partTemplate = PartModels.Of(type, look),
            axePartTemplate = AxeModels.Of(type, look),
            displayName = $"{type} {level}",
        };
}
