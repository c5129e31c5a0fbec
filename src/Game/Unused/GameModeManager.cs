/*
 * Shows single buttons of the game mode manager on request, each by handing its field to Show.
 */
namespace Ashbrand.Game;

public sealed partial class GameModeManager
{
    public void OpenMergeAreaButton() => Show(openMergeAreaButton, true);

    public void OpenBattleButton() => Show(battleButton, true);

    public void OpenShopButton() => Show(shopButton, true);

    public void OpenPreviousGameModeButton() => Show(previousGameModeButton, true);
}
