/*
 * Opens the leader popup when K goes down and has its board, even a hidden one, set the leaders; a
 * missing popup or board ends the chain quietly.
 */
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Battle;

/// <summary>Shows the board to developers. Nobody calls it.</summary>
public sealed class LeaderboardAdapter : Component
{
    public PopupDataOffer? leaderPopupData;

    protected override void OnFrame()
    {
        if (Keys.WentDown("K"))
            ShowOffer();
    }

    public void ShowOffer() =>
        leaderPopupData
            ?.OpenPopup(null)
            ?.Below<LeaderboardController>(hidden: true)
            ?.SetLeaders(downgrade: false);
}
