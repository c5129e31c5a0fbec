using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

// ---- products ----

/// The store answers from now on.
public sealed record IAPManagerInitREvent : ReactiveGameEvent;

public sealed record PopupShopProductPurchasedREvent(IAPProductBase IAPProductBase)
    : ReactiveGameEvent;

/// The double ore came or went.
public sealed record DoubleOreUpdateREvent : ReactiveGameEvent;

public sealed record PopupShopOpenedREvent : ReactiveGameEvent;

public sealed record PopupShopTabClickedREvent(PopupShopTab Tab) : ReactiveGameEvent;

// ---- tokens that stand for a watched advertisement ----

public sealed record SkipRewardedEarnedREvent : ReactiveGameEvent;

public sealed record SkipRewardedSpentREvent : ReactiveGameEvent;
