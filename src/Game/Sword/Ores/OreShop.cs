using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Sword;

/// <summary>
/// Sells ores, each dearer than the one before, and gives a better one for an advertisement. Stands beside
/// the `OreController`.
/// </summary>
public sealed class OreShop : Component
{
    public NewCostList? costList;
    public NewCostList? costListAxe;
    public int startPrice = 10;

    readonly BusListener bus = new();
    OreController board = null!;
    MergeUI? ui;
    int rewardedLevel;
    Tween? rewardedLevelShake;

    public int CurrentButtonPrice { get; private set; }

    static OreSaveData Saved => Records.Ore;
    static ScoreManager? Scores => Singleton.Get<ScoreManager>();

    NewCostList? Prices => SessionStatic.IsAxeProgressActive ? costListAxe : costList;

    static int MaxButtonPrice => Math.Max(SwordRemote.OreButtonPriceMaxValue, 0);

    static int RewardedOreMaxLevel => Math.Max(SwordRemote.RewardedOrePurchasedMaxLevel, 1);

    protected override void OnCreated()
    {
        board = Get<OreController>()!;
        CurrentButtonPrice = GetCurrentButtonPrice();
        bus.Hear<MergeUIBuildREvent>(message => MeetInterface(message.MergeUI));
        bus.Hear<OnBuyOreButtonClickedREvent>(Sell);
        bus.Hear<OnBuyOreRewardedButtonClickedREvent>(_ =>
            Reward(new PurchaseOreAdReward(board), board.ClaimRewardedOreButton)
        );
        bus.Hear<OnSuperOreButtonClickedREvent>(_ =>
            Reward(new PurchaseSuperOreAdReward(board), () => board.ClaimSuperOre())
        );
        int interval = SwordRemote.RewardedOreChangeRate;
        if (interval > 0)
            Every(0, interval, RandomizeRewardedLevel);
        else
            Later(0, RandomizeRewardedLevel);
    }

    /// <summary>Without advertisements there is nothing to wait for.</summary>
    static void Reward(IAdReward placement, Action grant)
    {
        if (AdsManager.Instance is { } ads)
            ads.PlayRewardedAd(placement);
        else
            grant();
    }

    protected override void OnSwitchedOff() =>
        Scores?.GameScore.OnValueChanged -= CheckBuyOreButtonMoney;

    void MeetInterface(MergeUI mergeUI)
    {
        bool isFirst = ui == null;
        ui = mergeUI;
        WriteTexts();
        CheckBuyOreButtonMoney();
        if (isFirst && Scores is { } scores)
            scores.GameScore.OnValueChanged += CheckBuyOreButtonMoney;
    }

    public void WriteTexts()
    {
        ui?.orePriceTextField?.Text = $"{CurrentButtonPrice}$";
        ui?.oreLevelTextField?.Text = NameOf(board.GetMinimumOreLevel());
        WriteRewardedLevel();
    }

    void WriteRewardedLevel() =>
        ui?.rewardedOreLevelTextField?.Text = NameOf(GetRewardedOreLevel());

    // ---- buying ----

    /// <summary>What comes for the price of one.</summary>
    static int OresOfOne => Saved.HasDoubleOre ? 2 : 1;

    /// <summary>What the player has to pay for the next one.</summary>
    public int GetCurrentButtonPrice()
    {
        int saved = Saved.ActiveBuyOreAdditionalPrice;
        // Old saves know the price, but not yet how many were bought.
        if (Saved.ActiveOreBuyButtonClickedLevel <= 0 && saved > 0 && Prices is { } prices)
            Saved.ActiveOreBuyButtonClickedLevel = prices.GetClosestCostLevel(startPrice + saved);
        return Math.Min(saved != 0 ? saved : startPrice, MaxButtonPrice);
    }

    public void IncreaseCurrentButtonPrice()
    {
        Saved.ActiveOreBuyButtonClickedLevel++;
        int next = Records.Core.ActiveLevelNumber + 1;
        CurrentButtonPrice = Risen(
            CurrentButtonPrice,
            Prices?.GetCopyRelevantMultiplier(next).increaseValue ?? 0
        );
        Saved.ActiveBuyOreAdditionalPrice = CurrentButtonPrice;
        Records.Ore.Save();
    }

    /// <summary>The publisher may let prices fall, but nobody is paid for buying.</summary>
    static int Risen(int price, int rise) => Math.Clamp(price + rise, 0, MaxButtonPrice);

    /// <summary>How many ores the player's money buys one after another, and what they cost together.</summary>
    public (int Ores, int Cost) WhatMoneyBuys(int mostPurchases)
    {
        int next = Records.Core.ActiveLevelNumber + 1;
        int rise = Prices?.GetCopyRelevantMultiplier(next).increaseValue ?? 0;
        int price = CurrentButtonPrice;
        var (purchases, cost) = (0, 0);
        while (purchases < mostPurchases && CanBuy(cost + price))
        {
            purchases++;
            cost += price;
            price = Risen(price, rise);
        }
        return (purchases * (OresOfOne), cost);
    }

    public bool CanBuy(float money) => Scores is { } scores && scores.GameScore.Value >= money;

    /// <summary>Before the tutorial is over, its steps say when the button works.</summary>
    public void CheckBuyOreButtonMoney() =>
        ui?.buyOreButton?.Usable = Records.Core.IsTutorialComplete && CanBuy(CurrentButtonPrice);

    void Sell(OnBuyOreButtonClickedREvent message)
    {
        if (!message.IgnorePurchaseOre)
            for (int i = 0; i < OresOfOne; i++)
                board.SpawnOre(board.GetMinimumOreLevel());
        Scores?.DecreaseScore(CurrentButtonPrice);
        PublisherEvents.VelmorTransactionEvent(
            "Money",
            CurrentButtonPrice,
            Numbers.Round(Scores?.GameScore.Value ?? 0),
            "Ore Purchase"
        );
        IncreaseCurrentButtonPrice();
        // In the same step as the ores: who is cut off here has paid for what he owns.
        Records.Core.Save();
        message.PriceTextField?.Text = $"{CurrentButtonPrice}$";
        message.TargetButton?.Usable = CanBuy(CurrentButtonPrice);
    }

    /// <summary>Written once: the rewarded ore changes every few seconds.</summary>
    static readonly string[] names = [.. Enumerable.Range(0, 100).Select(level => $"Lv.{level}")];

    static string NameOf(int level) =>
        level >= 0 && level < names.Length ? names[level] : $"Lv.{level}";

    // ---- the rewarded ore ----

    /// <summary>Ores below those for coins rise to them with the next visit anyway.</summary>
    public int GetRewardedOreLevel() =>
        Math.Max(Math.Min(rewardedLevel, RewardedOreMaxLevel), board.GetMinimumOreLevel());

    /// <summary>Draws a level near the player's best ore; the publisher says where that ends.</summary>
    public void RandomizeRewardedLevel()
    {
        int highest = OreController.HighestLevel();
        if (highest == 0)
            return;
        int chance = Dice.Int(0, 2);
        rewardedLevel = highest switch
        {
            >= 11 => highest - chance,
            >= 8 => Math.Min(highest, 9),
            >= 5 => Math.Min(highest + chance, 8),
            _ => Math.Min(highest + 2, 5),
        };
        WriteRewardedLevel();
        if (ui?.rewardedOreLevelTextField is not { } text)
            return;
        rewardedLevelShake.Stop();
        rewardedLevelShake = GeneralHelper.ShakeScale(text.Entity, .25f, .05f, 90);
    }
}
