namespace Ashbrand.Game.Flow;

/// <summary>Each mode has a scene of its own.</summary>
public enum GameModesType
{
    Sword = 0,
    Shooter = 1,
    Melt = 2,
    Battle = 3,
}

/// <summary>
/// The mode of the running game, and the target mode: the runner that the game returns to, which is
/// saved.
/// </summary>
public static class GameModeHelper
{
    public const string SwordSceneName = "Game_Scene";
    public const string ShooterSceneName = "Shooter_Scene";
    public const string MeltSceneName = "Melt_Scene";
    public const string BattleSceneName = "Battle_Scene";

    public static GameModesType CurrentGameMode { get; private set; }

    public static void ChangeGameMode(GameModesType mode) => CurrentGameMode = mode;

    public static bool IsCurrentGameMode(GameModesType mode) => CurrentGameMode == mode;

    public static void ChangeTargetGameMode(GameModesType mode)
    {
        Records.Core.LastGameMode = (int)mode;
        Records.Core.Save();
    }

    public static GameModesType GetTargetGameMode() => TargetOf(Records.Core);

    public static bool IsTargetGameMode(GameModesType mode) => GetTargetGameMode() == mode;

    /// <summary>A number that no runner has counts as the sword's.</summary>
    public static GameModesType TargetOf(CoreSaveData core) =>
        core.LastGameMode == (int)GameModesType.Shooter
            ? GameModesType.Shooter
            : GameModesType.Sword;

    public static void OpenBattleScene() =>
        SceneChange.To(BattleSceneName, () => ChangeGameMode(GameModesType.Battle));

    [OnReset]
    static void Clear() => CurrentGameMode = GameModesType.Sword;
}
