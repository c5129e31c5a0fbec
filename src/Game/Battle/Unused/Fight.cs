using Ashbrand.Game.Store;

namespace Ashbrand.Game.Battle;

public sealed partial class BattleManager
{
    /// <summary>The next one that the viewer shows.</summary>
    int shownArmorCount;
    PopupBase? shownArmor;

    public ProgressBarBase? BattleProgressBar => battleProgressBar;

    public void ReviveBoss() => Revive(boss, player);

    public void ReturnToMainGame() => CloseBattleArea();

    // ---- the viewer ----

    /// <summary>Shows one armour after the other, or the one that is asked for.</summary>
    public void ShowArmorEditor(BattleArmorPiece? targetArmor)
    {
        var all = rewardedArmorCatalog?.rewardedArmorList ?? [];
        if (all.Count == 0)
            return;
        if (shownArmor.IsAlive())
            shownArmor.ClosePopup();
        if (targetArmor != null)
            shownArmorCount = Math.Max(all.IndexOf(targetArmor), 0);
        shownArmor = ShowArmorPopup(battleWinOfferData, shownArmorCount, out _, out _);
        shownArmorCount = (shownArmorCount + 1) % all.Count;
    }
}
