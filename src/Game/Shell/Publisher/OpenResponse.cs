using System.Text.Json;

namespace Ashbrand.Game.Shell;

/// <summary>
/// What the publisher's backend answers to the start of the game. The names are those on the wire;
/// what is missing reads as empty, 0 or off.
/// </summary>
public sealed class OpenResponse
{
    public string user_id = "";
    public string campaign_name = "";
    public string segment_name = "";
    public string player_id = "";
    public bool consent_required;
    public string consent_status = "";
    public string remote_config_json = "";
    public string user_country = "";
    public string country = "";
    public AdConfig ad_config = new();
    public InternalConfig internal_config = new();
    public List<JsonElement> mirror_data = [];
    public Compliance compliance = new();
    public string hash = "";
    public SegmentConfig segment_config = new();

    /// <summary>None when the text is no answer of the backend.</summary>
    public static OpenResponse? Read(string? text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return null;
        try
        {
            return FieldJson.Read<OpenResponse>(text);
        }
        catch (FormatException)
        {
            QuendalLog.LogError("OPEN REQUEST", "The open response can't be read.");
            return null;
        }
    }
}

/// <summary>Switches of the SDK.</summary>
public sealed class InternalConfig
{
    /// <summary>Failed requests go out in batches.</summary>
    public bool request_logic_enabled;

    /// <summary>The game waits until the machine is online.</summary>
    public bool reachability_check_enabled;
    public bool storage_remote_enabled;
    public bool ads_disabled;
    public bool dynamic_events_enabled;

    /// <summary>Seconds away after which a new session counts.</summary>
    public int focus_interval;
}

public sealed class Compliance
{
    public ComplianceRecord tos = new();
    public ComplianceRecord ccpa = new();
    public ComplianceRecord gdpr_ad_consent = new();
    public ComplianceRecord blocked = new();
    public ComplianceRecord vppa = new();
}

/// <summary>Something that the player must read and answer.</summary>
public sealed class ComplianceRecord
{
    public bool required;
    public string title = "";
    public string content = "";
    public string privacy_policy_text = "";
    public string privacy_policy_url = "";
    public string terms_of_service_text = "";
    public string terms_of_service_url = "";
}

/// <summary>Groups of players that advertisements are chosen for.</summary>
public sealed class SegmentConfig
{
    public List<Segment> segments = [];

    public sealed class Segment
    {
        public string name = "";
        public int segmentId;
        public List<Category> categories = [];
    }

    public sealed class Category
    {
        public string name = "";
        public int categoryId;

        /// <summary>For the `ExpressionParser`.</summary>
        public string condition = "";
    }
}
