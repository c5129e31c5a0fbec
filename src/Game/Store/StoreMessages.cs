using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

// ---- products ----

/// <summary>The store answers from now on.</summary>
public sealed record IAPManagerInitREvent : ReactiveGameEvent;

public sealed record PopupShopProductPurchasedREvent(IAPProductBase IAPProductBase)
    : ReactiveGameEvent;

/// <summary>The double ore came or went.</summary>
public sealed record DoubleOreUpdateREvent : ReactiveGameEvent;

public sealed record PopupShopOpenedREvent : ReactiveGameEvent;

public sealed record PopupShopTabClickedREvent(PopupShopTab Tab) : ReactiveGameEvent;

// ---- tokens that stand for a watched advertisement ----

public sealed record SkipRewardedEarnedREvent : ReactiveGameEvent;

public sealed record SkipRewardedSpentREvent : ReactiveGameEvent;

/// <summary>On top of what an offer gives.</summary>
public sealed record ForgeLevelsEarnedREvent(int Levels) : ReactiveGameEvent;
