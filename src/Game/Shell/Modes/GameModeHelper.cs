namespace Ashbrand.Game.Shell;

/// Each mode has a scene of its own.
public enum GameModesType
{
    Sword = 0,
    Shooter = 1,
    Melt = 2,
    Battle = 3,
}

/// The mode of the running game, and the target mode: the runner that the game returns to, which is
/// saved.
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
        if (Singleton.Get<GameManager>() is not { } game)
            return;
        game.CoreSaveData.LastGameMode = (int)mode;
        game.SaveCore();
    }

    public static GameModesType GetTargetGameMode() =>
        Singleton.Get<GameManager>() is { } game ? TargetOf(game.CoreSaveData) : default;

    public static bool IsTargetGameMode(GameModesType mode) => GetTargetGameMode() == mode;

    /// A number that no runner has counts as the sword's.
    public static GameModesType TargetOf(CoreSaveData core) =>
        core.LastGameMode == (int)GameModesType.Shooter
            ? GameModesType.Shooter
            : GameModesType.Sword;

    public static void OpenBattleScene() =>
        SceneChange.To(BattleSceneName, () => ChangeGameMode(GameModesType.Battle));

    [OnReset]
    static void Clear() => CurrentGameMode = GameModesType.Sword;
}
