using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Progression;

/// When which offer was last shown. Some fields only keep their place in the file.
public sealed class OfferSaveData : BaseSaveData
{
    public int LastMeltElementalOfferShownLevel;
    public int LastSwordImplantOfferShownLevel;
    public int LastMeltOreLevelUpOfferShownLevel;

    /// Place in the rotation of the small presents, 0 to 2.
    public int LastShownPresentOffer;
    public int SliceTargetRewardLevel;
    public int LastShownSliceTargetRewardOfferShownLevel;
    public int LastShownSwordHelperOfferShownLevel;

    /// One entry an offer, the newest last.
    public List<LastShownOfferSaveData> LastShownOfferSaveDataList = [];

    /// How hard the runner made which level.
    public List<LastShownOfferSaveData> LastHardenedLevelList = [];
    public List<LastShownOfferSaveData> LastShownIAPOfferLevelList = [];
    public bool FreeDualHandClaimed;
    public bool FreeHelperClaimed;
    public bool FirstDualHandOfferShown;
    public int LastIAPOfferShownDay;
    public int LastIAPOfferShownCountCurrentDay;

    /// Place in the rotation of the bundles.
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
