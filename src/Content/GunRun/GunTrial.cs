using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// Opens the gun run for whoever is curious. A player whose ores are too low for it is lent a gun; he finds
/// everything as it was as soon as he leaves its road.
/// </summary>
public static class GunTrial
{
    /// <summary>Of a player who has just unlocked the gun.</summary>
    const int UsualOre = 15;

    /// <summary>Before the scene is loaded.</summary>
    public static void Begin()
    {
        var ores = Load<OreSaveData>(SavePathHelper.OrePath);
        ores.DropNonsense();
        var parts = Enum.GetValues<SwordPartsType>();
        if (Array.Exists(parts, part => LevelOf(ores, part) < UsualOre))
        {
            Files.Pretend();
            foreach (var part in parts)
                ores.AddEquippedOreSlot(part, Math.Max(LevelOf(ores, part), UsualOre));
        }
        ores.LastPlayedSwordModeIndex = (int)SwordModeTypes.Shooter;
        Save(ores, SavePathHelper.OrePath);
        var core = Load<CoreSaveData>(SavePathHelper.CorePath);
        core.LastGameMode = (int)GameModesType.Shooter;
        Save(core, SavePathHelper.CorePath);
    }

    static int LevelOf(OreSaveData ores, SwordPartsType part) =>
        ores.GetOreSlotSave(part)?.OreLevel ?? 0;

    static T Load<T>(string path)
        where T : BaseSaveData, new() => new LocalDiskSaveManager(path).Load<T>() ?? new T();

    static void Save<T>(T record, string path)
        where T : BaseSaveData => new LocalDiskSaveManager(path).Save(record);
}

/// <summary>The end of the scene takes back what was lent: by then it has written its last state.</summary>
public sealed class EndsTrial : Component
{
    protected override void OnRemoved() => Files.EndPretending();
}
