namespace Ashbrand.Game.Flow;

/// <summary>
/// What the player earned: nine records, each with its file. Whoever changes a record in place asks it
/// to `Save`. The game manager loads them anew for every scene.
/// </summary>
public static class Records
{
    public static CoreSaveData Core { get; set; } = new();
    public static UpgradeSaveData Upgrade { get; set; } = new();
    public static StoreSaveData Store { get; set; } = new();
    public static ZoneSaveData Zone { get; set; } = new();
    public static RemoteSaveData Remote { get; set; } = new();
    public static OreSaveData Ore { get; set; } = new();
    public static BattleSaveData Battle { get; set; } = new();
    public static OfferSaveData Offer { get; set; } = new();
    public static DailyQuestSaveData DailyQuest { get; set; } = new();

    public static void SaveAll()
    {
        Core.Save();
        Upgrade.Save();
        Store.Save();
        Zone.Save();
        Remote.Save();
        Ore.Save();
        Battle.Save();
        Offer.Save();
        DailyQuest.Save();
    }

    [OnReset]
    static void Clear()
    {
        Core = new();
        Upgrade = new();
        Store = new();
        Zone = new();
        Remote = new();
        Ore = new();
        Battle = new();
        Offer = new();
        DailyQuest = new();
    }
}
