namespace Ashbrand.Game.Store;

/// <summary>Where an advertisement without a reward comes.</summary>
public enum InterAdSourceTypes
{
    InLevel = 0,
    LevelComplete = 1,
    LevelFail = 2,
    Restart = 3,
    InMeta = 4,
    InSideLoop = 5,
    Other = 6,
}

/// <summary>Where one with a reward is offered.</summary>
public enum RewardedAdSourceTypes
{
    NormalLevel = 0,
    Shop = 1,
    SpecialLevel = 2,
    Meta = 3,
    IapStore = 4,
    LiveEvent = 5,
    Other = 6,
}

/// <summary>What the reward is.</summary>
public enum RewardedAdCategoryTypes
{
    Upgrade = 0,
    Cosmetic = 1,
    Booster = 2,
    Income = 3,
    Gatcha = 4,
    Level = 5,
    Other = 6,
}
