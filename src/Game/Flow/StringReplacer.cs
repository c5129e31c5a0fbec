namespace Ashbrand.Game.Flow;

/// <summary>Fills the gaps in texts of the interface.</summary>
public static partial class StringReplacer
{
    public const string LevelIdentifier = "<level>";
    public const string ValueIdentifier = "<value>";

    /// <summary>The level number as the player sees it.</summary>
    public static string ReplaceLevel(string text) =>
        text.Replace(LevelIdentifier, $"{Records.Core.ActiveLevelNumber + 1}");

    public static string ReplaceValue(string text, string value) =>
        text.Replace(ValueIdentifier, value);
}
