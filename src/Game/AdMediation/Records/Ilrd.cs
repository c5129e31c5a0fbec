using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ashbrand.Game.AdMediation;

/// <summary>One step in the life of an advertisement, as it is reported. The order is that on the wire.</summary>
public sealed class Ilrd
{
    const double ViewsPerPrice = 1000;

    /// <summary>In dollars; a record has either this or the price of a thousand views.</summary>
    [JsonPropertyName("revenue")]
    public double? revenue;

    [JsonPropertyName("eCPM")]
    public double? ecpm;

    // Of the chain that the unit belongs to.

    public string? adUnitName;
    public double? floorMultiplier;

    [JsonPropertyName("previousECPM")]
    public double? previousEcpm;

    [JsonPropertyName("floorECPM")]
    public double? floorEcpm;
    public int? consecutiveFailCycles;
    public int? maxConsecutiveFailCycles;

    /// <summary>An interstitial that stands for one with a reward.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public bool? isRewardedReplacement;

    /// <summary>Milliseconds on the screen.</summary>
    [JsonPropertyName("displayDurationMs")]
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public long? displayDuration;

    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public bool? grantedOnDismiss;

    public string? networkName;
    public string? adUnitId;
    public string? placement;
    public string? networkPlacement;
    public string? creativeId;
    public string? adFormat;

    /// <summary>Counts the climbs through the units of this format.</summary>
    public int cycleId;
    public bool isReadyToShow;
    public string? errorMessage;
    public string? adLoadFailInfo;

    static readonly JsonSerializerOptions options = new() { IncludeFields = true };

    public static Ilrd CreateIlrd(AdInfo? ad, string adFormat, int adCycleId, bool isUsedEcpm)
    {
        if (ad == null)
            return new Ilrd();
        return new Ilrd
        {
            networkName = ad.Network,
            adUnitId = ad.Unit,
            placement = ad.Placement,
            networkPlacement = ad.NetworkPlacement,
            creativeId = ad.Creative,
            adFormat = adFormat,
            cycleId = adCycleId,
            ecpm = isUsedEcpm ? EcpmOf(ad) : null,
            revenue = isUsedEcpm ? null : ad.Revenue,
        };
    }

    public static Ilrd CreateIlrd(string adUnitId, string adFormat, int adCycleId) =>
        new()
        {
            adUnitId = adUnitId,
            adFormat = adFormat,
            cycleId = adCycleId,
        };

    public static Ilrd CreateError(
        AdError? error,
        string adUnitId,
        string adFormat,
        int adCycleId
    ) =>
        error == null
            ? new Ilrd()
            : new Ilrd
            {
                adUnitId = adUnitId,
                adFormat = adFormat,
                cycleId = adCycleId,
                errorMessage = error.Text,
                adLoadFailInfo = error.Details,
            };

    public static double EcpmOf(AdInfo ad) => ad.Revenue * ViewsPerPrice;

    /// <summary>A number that no text can hold costs the report, not the game.</summary>
    public static string ConvertToJson(object record)
    {
        try
        {
            return JsonSerializer.Serialize(record, options);
        }
        catch (Exception failure) when (failure is ArgumentException or NotSupportedException)
        {
            Log.Error(failure, "The record of an advertisement");
            return "";
        }
    }
}
