using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>The stars that kinds of targets have earned.</summary>
public sealed class RemoteSaveData : BaseSaveData
{
    public List<SliceTargetSaveData> SliceTargetSaveDataList = [];

    /// <summary>Place in the order in which kinds are offered.</summary>
    public int LastShownSliceTargetOffer;
    public bool IsFirstStarUpgradePurchased;

    /// <summary>Maps are not written.</summary>
    public Dictionary<string, int> IAPOfferLastShownDict = [];
}

/// <summary>Holds nothing yet; its file keeps its place.</summary>
public sealed class ZoneSaveData : BaseSaveData;
