namespace Ashbrand.Game.Flow;

/// <summary>The weapon of the running game; the last one comes back with the next start.</summary>
public static class SwordModeHelper
{
    public static SwordModeTypes CurrentSwordMode { get; private set; }

    public static void ChangeSwordMode(SwordModeTypes targetType)
    {
        CurrentSwordMode = targetType;
        Records.Ore.LastPlayedSwordModeIndex = (int)targetType;
        Records.Ore.Save();
    }

    /// <summary>A number that no weapon has counts as the sword's.</summary>
    public static void ChangeSwordMode(int targetType) =>
        ChangeSwordMode(
            Enum.IsDefined((SwordModeTypes)targetType)
                ? (SwordModeTypes)targetType
                : SwordModeTypes.Sword
        );

    /// <summary>Chooses a weapon without saving the choice.</summary>
    public static void ChangeSwordModeForEditor(SwordModeTypes targetType) =>
        CurrentSwordMode = targetType;

    public static bool IsCurrentSwordMode(SwordModeTypes type) => CurrentSwordMode == type;

    [OnReset]
    static void Clear() => CurrentSwordMode = SwordModeTypes.Sword;
}
