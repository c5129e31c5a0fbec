namespace Ashbrand.Game.Store;

/// <summary>Names under which the publisher sets the offers.</summary>
public static partial class OfferRemoteKeys
{
    public const string MultipleOfferDelayDuration = "of_multiple_offer_delay_duration";
    public const string MultipleOfferMaxOfferCount = "of_multiple_offer_max_offer_count";
}
