namespace Ashbrand.Game.AdMediation;

/// <summary>Why an advertisement could not be loaded, as the older interface says it.</summary>
public readonly record struct LegacyAdsError(int code, string description);
