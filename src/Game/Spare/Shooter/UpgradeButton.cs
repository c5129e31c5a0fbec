/*
 * Finds one upgrade through the UpgradeManager at creation, writes its texts and keeps the button
 * in step with the player's money. Each change of gameScore runs CheckStatus, which sets
 * canInteract, and Upgrade looks at that flag before it buys. If no upgrade is found, OnCreated
 * stops early and the button stays without a listener.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>Sells the next level of one upgrade. Nobody calls it.</summary>
public sealed class UpgradeButton : Component
{
    /// <summary>The shipped asset; its name finds the upgrade.</summary>
    public UpgradeData? defaultUpgradeData;
    public string upgradeLevelPrefix = "";
    public string upgradeLevelSuffix = "";
    public Label? upgradeLevelText;
    public string upgradeCostPrefix = "";
    public string upgradeCostSuffix = "";
    public Label? upgradeCostText;
    public Label? titleText;
    public Label? descriptionText;
    public Picture? iconImage;
    public Button? upgradeButton;

    /// <summary>Shown while nothing can be bought.</summary>
    public List<Entity> disableObjectList = [];

    FloatVariable? money;
    UpgradeData? upgrade;
    bool canInteract;

    protected override void OnCreated()
    {
        upgrade = Singleton
            .Get<UpgradeManager>()
            ?.GetUpgradeData(defaultUpgradeData?.upgradeName ?? "");
        if (upgrade == null)
            return;
        upgradeButton?.Clicked.Add(Upgrade);
        titleText?.Text = upgrade.title;
        descriptionText?.Text = upgrade.desciption;
        iconImage?.Image = upgrade.icon;
        WriteTexts();
        money = Singleton.Get<ScoreManager>()?.gameScore;
        money?.OnValueChanged += CheckStatus;
        CheckStatus();
    }

    protected override void OnSwitchedOn() => CheckStatus();

    protected override void OnRemoved() => money?.OnValueChanged -= CheckStatus;

    void WriteTexts()
    {
        if (upgrade is not { } it)
            return;
        // The label names the level to be bought, not the one owned: with a maxLevel of 5, level 0
        // shows "1", level 4 shows "5" and level 5 shows "MAX".
        string level = it.level < it.maxLevel ? $"{it.level + 1}" : "MAX";
        string cost = it.Cost == 0 ? "FREE" : Numbers.Text(it.Cost);
        upgradeLevelText?.Text = upgradeLevelPrefix + level + upgradeLevelSuffix;
        upgradeCostText?.Text = it.Cost == 0 ? cost : upgradeCostPrefix + cost + upgradeCostSuffix;
    }

    void CheckStatus()
    {
        // Until both are found, canInteract stays false, so Upgrade does nothing.
        if (upgrade == null || money == null)
            return;
        canInteract = money.Value >= upgrade.Cost && upgrade.level < upgrade.maxLevel;
        upgradeButton?.Usable = canInteract;
        foreach (var hint in disableObjectList)
            hint.Shown = !canInteract;
    }

    public void Upgrade()
    {
        if (!canInteract || upgrade == null)
            return;
        // Read before the level rises, so that the price taken is the one that was checked.
        float cost = upgrade.Cost;
        upgrade.Upgrade();
        Singleton.Get<ScoreManager>()?.DecreaseScore(cost);
        WriteTexts();
        // A free level may leave the money as it was, yet the new level can be the last one, so
        // the button is checked again here.
        CheckStatus();
    }
}
