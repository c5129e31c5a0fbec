using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// Gives the player a look every few runs, hands and trinkets by turns; once all are given, a chest of
/// money. A scene without one gives none.
/// </summary>
public sealed class CosmeticOfferManager : ManagerBase
{
    const float Full = 100;

    /// <summary>Runs for each look; the sword's runner asks the publisher.</summary>
    public int offerFrequency = 3;

    /// <summary>Its cost is what the player gets.</summary>
    public CosmeticData? giftData;

    readonly BusListener bus = new();
    readonly List<CosmeticData> waiting = [];

    /// <summary>The next one, if there is any left.</summary>
    public CosmeticData? CurrentCosmeticData { get; private set; }

    // How near it is, from 0 to 100: now, and before the last run.
    public float CurrentPercent => PercentOf(Counter);
    public float OldPercent => PercentOf(Counter - 1);

    static CosmeticManager Looks => Singleton.Get<CosmeticManager>()!;

    static bool IsShooting => GameModeHelper.IsCurrentGameMode(GameModesType.Shooter);

    /// <summary>Finished runs since the last look.</summary>
    static int Counter
    {
        get => Records.Store.GetCosmeticOfferCounter();
        set
        {
            Records.Store.SetCosmeticOfferCounter(value);
            Records.Store.Save();
        }
    }

    float PercentOf(int runs) =>
        (float)Mathc.ClampedMap(runs, 0, Math.Max(offerFrequency, 1), 0, Full);

    public override void Construct() => MakeSingleton<CosmeticOfferManager>();

    public override void EndInitialization()
    {
        if (GameModeHelper.IsCurrentGameMode(GameModesType.Sword))
            offerFrequency = StoreRemote.CosmeticOfferFrequency;
        waiting.AddRange(Candidates().OrderBy(item => item.offerOrder));
        CurrentCosmeticData = waiting.FirstOrDefault(giftData);
        bus.Hear<OnShooterBonusEndREvent>(_ => IncreaseCosmeticLevel());
        bus.Hear<OnHighScoreEndedREvent>(_ => IncreaseCosmeticLevel());
        bus.Hear<PlayerSwordBrokenREvent>(_ => IncreaseCosmeticLevel());
    }

    static List<CosmeticData> Candidates()
    {
        var store = Records.Store;
        var hands = Unowned(Looks.HandCostumes);
        var trinkets = Unowned(Looks.Accessories);
        if (IsShooting)
            trinkets.RemoveAll(trinket => !trinket.flags.shooter);
        bool isTrinketDue = IsShooting && !store.isFirstShooterWeaponGiven || store.isHandGiven;
        var (first, second) = isTrinketDue ? (trinkets, hands) : (hands, trinkets);
        return first.Count > 0 ? first : second;
    }

    static List<CosmeticData> Unowned(CosmeticKind kind) =>
        kind.GetList().FindAll(item => !item.flags.purchased);

    public void IncreaseCosmeticLevel() => Counter++;

    /// <summary>Hands it out.</summary>
    public void OfferClaimed()
    {
        if (CurrentCosmeticData is not { } prize)
            return;
        if (prize.IsGift)
        {
            // Not from 0: the chest comes a little sooner than a look.
            Counter = 1;
            Singleton.Get<ScoreManager>()?.IncreaseScore(prize.cost);
            Records.Core.Save();
            return;
        }
        FreeGet(prize);
        waiting.Remove(prize);
        CurrentCosmeticData = waiting.FirstOrDefault();
        Counter = 0;
    }

    static void FreeGet(CosmeticData item)
    {
        var kind = Looks.KindOf(item);
        kind.Purchase(item);
        kind.ChangeCurrent(item.cosmeticName);
        bool isTrinket = kind == Looks.Accessories;
        if (isTrinket)
            PlayFx.StoreSelect();
        ReactiveMessageHelper.Publish(
            new QuestEvent(isTrinket ? QuestType.TakeTrinket : QuestType.TakeHand, 1)
        );
    }

    /// <summary>The one of its kind that comes before it.</summary>
    public CosmeticData? GetOldData()
    {
        if (CurrentCosmeticData is not { IsGift: false } current)
            return null;
        var all = Looks.KindOf(current).GetList().OrderBy(item => item.offerOrder).ToList();
        return all.ElementAtOrDefault(all.IndexOf(current) - 1);
    }
}
