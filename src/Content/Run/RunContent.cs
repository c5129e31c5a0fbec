using Ashbrand.Content.Shaping;
using Ashbrand.Content.Sword;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Run;

/// <summary>What the run scene is made of.</summary>
public static class RunContent
{
    public static void Register()
    {
        RoadLooks.Register();
        RunThemes.Register();
        PrizeSwords.Register();
        PlayerRig.Register();
        HelperCannons.Register();
    }

    /// <summary>Makes on other threads what the first picture needs.</summary>
    public static void Prepare() =>
        MadeOnce.Prepare([.. HandBody.Models, RoadLooks.MeshPath, .. RunThemes.Models]);

    /// <summary>The same for the sword that the player comes back with.</summary>
    public static void PrepareSword()
    {
        var ores = new LocalDiskSaveManager(SavePathHelper.OrePath).Load<OreSaveData>();
        var slots = ores?.EquippedOreSlots ?? [];
        foreach (var type in Enum.GetValues<SwordPartsType>())
            SwordCatalogs.Prepare(
                type,
                slots.Find(slot => slot.SlotIndex == (int)type)?.OreLevel ?? 0
            );
    }
}
