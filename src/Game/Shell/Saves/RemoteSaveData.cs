using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Shell;

/// The stars that kinds of targets have earned.
public sealed class RemoteSaveData : BaseSaveData
{
    public List<SliceTargetSaveData> SliceTargetSaveDataList = [];

    /// Place in the order in which kinds are offered.
    public int LastShownSliceTargetOffer;
    public bool IsFirstStarUpgradePurchased;

    /// Maps are not written.
    public Dictionary<string, int> IAPOfferLastShownDict = [];
}

/// Holds nothing yet; its file keeps its place.
public sealed class ZoneSaveData : BaseSaveData;
