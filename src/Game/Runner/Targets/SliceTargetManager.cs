using System.Diagnostics.CodeAnalysis;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// The stars of all kinds of targets: what they bring, who is offered the next one, and the upgrade.
/// A saved level of 0 is one star; who was never upgraded has none and counts as -1.
/// </summary>
public sealed partial class SliceTargetManager : ManagerBase
{
    const int WithoutStars = -1;
    const int HighestOffered = 2;

    /// <summary>Higher numbers come from edited saves only, and change nothing.</summary>
    const int HighestCounted = 100;
    const float UnknownKind = -1;

    public List<SliceTargetShowRoomData> sliceTargetCatalog = [];

    /// <summary>
    /// Kinds in the order in which stars are offered: each as often as it has stars to win.
    /// </summary>
    public List<string> orderList = [];

    /// <summary>Plays where an ore drops.</summary>
    public Entity? oreChanceParticle;

    /// <summary>The kind and its new level, after every upgrade.</summary>
    public Listeners<string, int> OnChangeStarLevel = new();

    readonly Dictionary<string, SliceTargetShowRoomData> catalog = [];
    readonly Dictionary<string, SliceTargetSaveData> records = [];

    public override void Construct()
    {
        MakeSingleton<SliceTargetManager>();
        foreach (var kind in sliceTargetCatalog)
            catalog.TryAdd(kind.id, kind);
    }

    public override void EndInitialization()
    {
        foreach (var record in Records.Remote.SliceTargetSaveDataList ?? [])
        {
            record.StarLevel = Math.Max(record.StarLevel, WithoutStars);
            records.TryAdd(record.ID, record);
        }
    }

    // ---- what stars bring ----

    public int GetMyStarLevel(string myID) =>
        records.TryGetValue(myID, out var record) ? record.StarLevel : WithoutStars;

    int StarsOf(string id) => Math.Min(GetMyStarLevel(id), HighestCounted) + 1;

    /// <summary>What the kind pays on top once it has its next star.</summary>
    public float GetIncomeRatio(string id) =>
        catalog.TryGetValue(id, out var kind) ? kind.GetRatio(StarsOf(id) + 1) : UnknownKind;

    /// <summary>What the kind pays on top with the stars it has.</summary>
    public float GetOldIncomeRatio(string id) =>
        catalog.TryGetValue(id, out var kind) ? kind.GetRatio(StarsOf(id)) : UnknownKind;

    /// <summary>The chance of an ore once the kind has its next star.</summary>
    public float GetOreChanceRatio(string id) =>
        catalog.TryGetValue(id, out var kind) ? kind.GetOreChance(StarsOf(id) + 1) : UnknownKind;

    /// <summary>The chance of an ore with the stars that the kind has.</summary>
    public float GetCurrentOreChanceRatio(string id) =>
        catalog.TryGetValue(id, out var kind) ? kind.GetOreChance(StarsOf(id)) : UnknownKind;

    // ---- the next star ----

    /// <summary>
    /// The next kind in the order that can still win one. Kinds with all stars are passed for good.
    /// </summary>
    public bool TryGetSliceTargetOfferData([NotNullWhen(true)] out SliceTargetShowRoomData? data)
    {
        data = null;
        var saved = Records.Remote;
        int start = saved.LastShownSliceTargetOffer;
        int next = Math.Max(start, 0);
        while (next < orderList.Count && !CanWinStar(orderList[next]))
            next++;
        if (next > start)
        {
            saved.LastShownSliceTargetOffer = next;
            Records.Remote.Save();
        }
        return next < orderList.Count && TryGetSliceTargetOfferData(out data, orderList[next]);
    }

    bool CanWinStar(string id) => GetMyStarLevel(id) < HighestOffered;

    public bool TryGetSliceTargetOfferData(
        [NotNullWhen(true)] out SliceTargetShowRoomData? data,
        string id
    )
    {
        if (catalog.TryGetValue(id, out data))
            return true;
        DebugTool.LogMessage($"{id}/ id is not found!");
        return false;
    }

    /// <summary>Gives the kind one star more and goes on to the next offer.</summary>
    public void UpgradeSliceTarget(string id)
    {
        var saved = Records.Remote;
        saved.LastShownSliceTargetOffer++;
        if (!records.TryGetValue(id, out var record))
        {
            record = new SliceTargetSaveData { ID = id, StarLevel = WithoutStars };
            records.Add(id, record);
            saved.SliceTargetSaveDataList.Add(record);
        }
        record.StarLevel++;
        OnChangeStarLevel.Raise(id, record.StarLevel);
        Records.Remote.Save();
    }
}
