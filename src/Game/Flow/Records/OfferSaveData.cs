using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>When which offer was last shown. Some fields only keep their place in the file.</summary>
public sealed class OfferSaveData : BaseSaveData
{
    public int LastMeltElementalOfferShownLevel;
    public int LastSwordImplantOfferShownLevel;
    public int LastMeltOreLevelUpOfferShownLevel;

    /// <summary>Place in the rotation of the small presents, 0 to 2.</summary>
    public int LastShownPresentOffer;
    public int SliceTargetRewardLevel;
    public int LastShownSliceTargetRewardOfferShownLevel;
    public int LastShownSwordHelperOfferShownLevel;

    /// <summary>One entry an offer, the newest last.</summary>
    public List<LastShownOfferSaveData> LastShownOfferSaveDataList = [];

    /// <summary>How hard the runner made which level.</summary>
    public List<LastShownOfferSaveData> LastHardenedLevelList = [];
    public List<LastShownOfferSaveData> LastShownIAPOfferLevelList = [];
    public bool FreeDualHandClaimed;
    public bool FreeHelperClaimed;
    public bool FirstDualHandOfferShown;
    public int LastIAPOfferShownDay;
    public int LastIAPOfferShownCountCurrentDay;

    /// <summary>Place in the rotation of the bundles.</summary>
    public int LastShownBundleIndex;
    public int LastShownIAPOfferLevel;
    public int LastShownSubsOfferLevel;
    public int LastShownSuperOreOfferLevel;
}

public sealed class LastShownOfferSaveData
{
    public int Level;
    public string Id = "";

    public LastShownOfferSaveData() { }

    public LastShownOfferSaveData(int level, string id)
    {
        Level = level;
        Id = id;
    }
}
