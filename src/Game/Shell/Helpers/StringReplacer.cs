namespace Ashbrand.Game.Shell;

/// Fills the gaps in texts of the interface.
public static class StringReplacer
{
    public const string LevelIdentifier = "<level>";
    public const string MoneyIdentifier = "<money>";
    public const string ValueIdentifier = "<value>";

    /// The level number as the player sees it.
    public static string ReplaceLevel(string text) =>
        Singleton.Get<GameManager>() is { } game
            ? text.Replace(LevelIdentifier, $"{game.CoreSaveData.ActiveLevelNumber + 1}")
            : text;

    public static string ReplaceValue(string text, string value) =>
        text.Replace(ValueIdentifier, value);
}

/// Lets content fill a text when something happens.
public sealed class StringReplaceTrigger : Component
{
    public void ReplaceLevel(Label text) => text.Text = StringReplacer.ReplaceLevel(text.Text);
}
