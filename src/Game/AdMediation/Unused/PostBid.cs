/*
 * Builds a new switched-off configuration on every read, without units and with all flags false.
 */
namespace Ashbrand.Game.AdMediation;

public sealed partial class PostBidConfig
{
    public static PostBidConfig Empty =>
        new(
            enabled: false,
            units: null,
            disableUnitAfterConsecutiveFailCycles: false,
            failApplyNextCycle: false,
            midMultRetries: false
        );
}
