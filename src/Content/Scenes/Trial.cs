using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Scenes;

/// <summary>
/// Opens a room for whoever is curious. A player whose ores are too low for it is lent better ones; he finds
/// everything as it was as soon as he leaves the room.
/// </summary>
public static class Trial
{
    /// <summary>Level of the lowest ore with which players unlock the gun: who did keeps what he earns.</summary>
    const int GunOre = 9;

    /// <summary>Level of the ores with which players meet the first boss.</summary>
    const int FightOre = 6;

    /// <summary>Has to come before the scene is loaded. Most rooms ask for nothing.</summary>
    public static void Begin(string scene)
    {
        if (scene == GameModeHelper.ShooterSceneName)
            BeginGun();
        else if (scene == GameModeHelper.BattleSceneName)
            Save(LendOres(FightOre), SavePathHelper.OrePath);
    }

    static void BeginGun()
    {
        var ores = LendOres(GunOre);
        ores.LastPlayedSwordModeIndex = (int)SwordModeTypes.Shooter;
        Save(ores, SavePathHelper.OrePath);
        var core = Load<CoreSaveData>(SavePathHelper.CorePath);
        core.LastGameMode = (int)GameModesType.Shooter;
        Save(core, SavePathHelper.CorePath);
    }

    static OreSaveData LendOres(int level)
    {
        var ores = Load<OreSaveData>(SavePathHelper.OrePath);
        ores.DropNonsense();
        var parts = Enum.GetValues<SwordPartsType>();
        if (!Array.Exists(parts, part => LevelOf(ores, part) < level))
            return ores;
        Files.Pretend();
        foreach (var part in parts)
            ores.AddEquippedOreSlot(part, Math.Max(LevelOf(ores, part), level));
        return ores;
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
