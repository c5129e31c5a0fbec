using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Progression;

/// <summary>What the publisher may set of boosts and the tutorial.</summary>
static class ProgressionRemote
{
    public static readonly RemoteBool ShowStartUpgradeButtonInGame = new(
        "v3_show_start_upgrade_button_in_game",
        false
    );

    /// <summary>Whether the tutorial keeps the board locked.</summary>
    public static readonly RemoteRow<bool> TutorialSettings = new(
        "v12_tutorial_settings",
        "1",
        row => row.Flag(0, true)
    );
}
