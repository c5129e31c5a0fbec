/*
 * Holds the advertisement settings as plain data, with nested types for the postbid part. An
 * interstitial and a rewarded block each carry three ad units of the same shape, while the
 * parameters list takes free key and value pairs. GetList searches that list from the front, so
 * the first of two equal keys wins. The text "a,b" gives two entries, untrimmed, and an absent key
 * gives back the caller's own default list.
 */
namespace Ashbrand.Game.Shell;

/// <summary>How the backend wants advertisements to be chosen.</summary>
public sealed class AdConfig
{
    public bool ad_callback_logs;
    public bool ad_event_enabled;
    public bool backup_ads_enabled;
    public bool bidfloor_enabled;
    public bool bidfloor_int_enabled;
    public bool bidfloor_rw_enabled;
    public bool bidfloor_test_flow_enabled;
    public PostbidAdunitsConfig postbid_interstitial = new();
    public PostbidAdunitsConfig postbid_rewarded = new();
    /// <summary>
    /// An empty value still counts as found: GetList then returns one empty entry, not the default.
    /// </summary>
    public List<Parameter> parameters = [];

    public sealed class Parameter
    {
        public string key = "";
        public string value = "";
    }

    public sealed class PostbidAdunitsConfig
    {
        public bool enabled;
        public bool disable_unit_after_consecutive_fail_cycles;
        public bool persist_dynamic_multiplier;
        public bool fail_apply_next_cycle;
        public bool mid_mult_retries;
        public PostbidAdunitConfig adunit_a = new();
        public PostbidAdunitConfig adunit_b = new();
        public PostbidAdunitConfig adunit_c = new();
    }

    public sealed class PostbidAdunitConfig
    {
        public bool enabled;
        public double multiplier;
        public int max_retry;
        public int max_consecutive_fail_cycles;
        public int order;
        public double min_multiplier;
        public double max_multiplier;
        public double step_up;
        public double step_down;
    }

    /// <summary>The value of a parameter, split at its commas.</summary>
    public List<string> GetList(string key, List<string> def) =>
        parameters.Find(parameter => parameter.key == key) is { } found
            ? [.. found.value.Split(',')]
            : def;
}
