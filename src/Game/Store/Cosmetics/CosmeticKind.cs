using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// The looks of one kind while a scene runs: copies of what content offers, with what the save and the
/// publisher say of them. Every change is written into the save at once.
/// </summary>
public abstract class CosmeticKind
{
    const int BehindRewards = 999999999;

    readonly string remoteKey;
    readonly Dictionary<string, CosmeticData> items = [];

    protected CosmeticKind(CosmeticContainer container, string remoteKey)
    {
        Container = container;
        this.remoteKey = remoteKey;
        foreach (var item in container.Items)
            if (!items.TryAdd(item.cosmeticName, item.Copy()))
                Log.Error($"Two looks are called {item.cosmeticName}; the first one stays.");
    }

    public CosmeticContainer Container { get; }
    public IEnumerable<CosmeticData> Items => items.Values;

    /// <summary>Hears of the new one before the save does.</summary>
    public Listeners<CosmeticData> OnChangeCurrent { get; } = new();

    /// <summary>One entry for each look.</summary>
    protected abstract List<string> Saved(StoreSaveData record);

    protected abstract ref string CurrentName(StoreSaveData record);

    StoreSaveData Record => Records.Store;

    /// <summary>One more separator between them, so that a broken entry spoils no other.</summary>
    Dictionary<string, CosmeticFlags> SavedFlags =>
        CosmeticEncoder.GetCosmeticFlags(
            string.Join(CosmeticEncoder.VariationSeparator, Saved(Record))
        );

    public CosmeticData? Current => items.GetValueOrDefault(CurrentName(Record));

    public CosmeticData? Find(string name) => items.GetValueOrDefault(name);

    public bool IsDefault(CosmeticData item) =>
        item.cosmeticName == Container.Default?.cosmeticName;

    // ---- at the start of a scene ----

    /// <summary>Of a name that is gone the default takes the place.</summary>
    internal void RepairCurrent()
    {
        if (Current == null)
            CurrentName(Record) = Container.Default?.cosmeticName ?? "";
    }

    /// <summary>
    /// What the save has revealed stays revealed. Entries of owned looks, and of looks that are gone,
    /// stay as they are; what makes no sense is dropped.
    /// </summary>
    internal void TakeFromSave()
    {
        var saved = SavedFlags;
        Saved(Record).Clear();
        foreach (var (name, known) in saved)
            Saved(Record).Add(CosmeticEncoder.GetVariationKey(name, known));
        foreach (var (name, item) in items)
        {
            if (!saved.TryGetValue(name, out var known))
            {
                Saved(Record).Add(CosmeticEncoder.GetVariationKey(name, item.flags));
                continue;
            }
            if (!item.flags.allowed || known.purchased)
                continue;
            item.flags.showed |= known.showed;
            item.flags.unlocked |= known.unlocked;
            Replace(name, known, item.flags);
        }
    }

    /// <summary>The publisher decides what is sold and for how much, but not what is owned.</summary>
    internal virtual void TakeFromRemote(IReadOnlyDictionary<string, LevelReward> rewards)
    {
        string text = PublisherExtension.GetRemoteString(
            remoteKey,
            Container.SetAndGetLocalRemoteKey()
        );
        var costs = CosmeticEncoder.GetRemoteCosmeticCost(text);
        foreach (var (name, remote) in CosmeticEncoder.GetRemoteCosmeticFlags(text))
        {
            if (Find(name) is not { } item)
                continue;
            item.flags = remote with
            {
                purchased = item.flags.purchased,
                showed = item.flags.showed,
                unlocked = item.flags.unlocked,
                shooter = item.flags.shooter,
            };
            item.cost = costs[name];
            if (rewards.TryGetValue(name, out var reward))
                (item.endGameReward, item.endGameRewardOrder) = (reward.IsEnabled, reward.Level);
        }
    }

    // ---- the store ----

    /// <summary>
    /// What the store lists: the default, then the rewards by level, then the others. Each knows from then
    /// on what the save says of it.
    /// </summary>
    public List<CosmeticData> GetList()
    {
        var listed = new List<CosmeticData>();
        foreach (var (name, saved) in SavedFlags)
        {
            if (Find(name) is not { flags.allowed: true } item)
                continue;
            if (!item.flags.available && !saved.purchased)
                continue;
            item.flags.purchased = saved.purchased;
            item.flags.showed = saved.showed;
            item.flags.unlocked = saved.unlocked;
            listed.Add(item);
        }
        return [.. listed.OrderBy(PlaceOf)];
    }

    int PlaceOf(CosmeticData item)
    {
        if (IsDefault(item))
            return 0;
        return item.endGameReward ? item.endGameRewardOrder : BehindRewards;
    }

    public void ChangeCurrent(string name)
    {
        if (Find(name) is not { } item)
            return;
        CurrentName(Record) = name;
        OnChangeCurrent.Raise(item);
        Records.Store.Save();
    }

    public void Purchase(CosmeticData item)
    {
        item.flags.purchased = true;
        Save(item.cosmeticName, item.flags);
    }

    /// <summary>What is owned or revealed already stays so.</summary>
    public void Unlock(CosmeticData item)
    {
        item.flags.unlocked = true;
        var written = item.flags;
        if (SavedFlags.TryGetValue(item.cosmeticName, out var saved))
        {
            written.purchased |= saved.purchased;
            written.showed |= saved.showed;
        }
        Save(item.cosmeticName, written);
    }

    void Save(string name, CosmeticFlags flags)
    {
        if (SavedFlags.TryGetValue(name, out var known))
            Replace(name, known, flags);
        else
            Saved(Record).Add(CosmeticEncoder.GetVariationKey(name, flags));
        Records.Store.Save();
    }

    /// <summary>The new entry comes last.</summary>
    void Replace(string name, CosmeticFlags known, CosmeticFlags flags)
    {
        Saved(Record).Remove(CosmeticEncoder.GetVariationKey(name, known));
        Saved(Record).Add(CosmeticEncoder.GetVariationKey(name, flags));
    }
}

sealed class Costumes(CostumeContainer container)
    : CosmeticKind(container, "v1_shop_costume_property")
{
    protected override List<string> Saved(StoreSaveData record) => record.CostumeList;

    protected override ref string CurrentName(StoreSaveData record) => ref record.CurrentCostume;
}

sealed class HandCostumes(HandCostumeContainer container)
    : CosmeticKind(container, "v1_shop_hand_costume_property")
{
    protected override List<string> Saved(StoreSaveData record) => record.HandCostumeList;

    protected override ref string CurrentName(StoreSaveData record) =>
        ref record.HandCurrentCostume;
}

sealed class Accessories(AccessoryContainer container)
    : CosmeticKind(container, "v1_shop_accessory_property")
{
    protected override List<string> Saved(StoreSaveData record) => record.AccessoryList;

    protected override ref string CurrentName(StoreSaveData record) => ref record.CurrentAccessory;

    /// <summary>Trinkets keep the levels that content gives them.</summary>
    internal override void TakeFromRemote(IReadOnlyDictionary<string, LevelReward> rewards) =>
        base.TakeFromRemote(new Dictionary<string, LevelReward>());
}
