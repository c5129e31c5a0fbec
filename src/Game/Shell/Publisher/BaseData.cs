/*
 * Gathers what the backend is told about device, session and language. FillBaseData stamps the
 * time and session, copies the device's facts, and lastly lets QuendalCore add its own.
 * SessionData builds on it and uses its start time as the session id. LanguageCodes turns the
 * device's language into a code the backend knows.
 */
using System.Text.Json;

namespace Ashbrand.Game.Shell;

/// <summary>
/// Device and session, as every request to the publisher's backend begins. The fields are the
/// members on the wire, in their order.
/// </summary>
public class BaseData
{
    public string platform = "android";
    public string idfa = "";
    public string idfv = "";
    public string bundle = "";
    public string lang = "";
    public string app_version = "";
    public string build_number = "";
    public string device_cpu_arch = "";
    public string os_version = "";
    public string sdk_version = "";
    public string vorlane_version = "";
    public string device_model = "";
    public string user_tag = "";
    public long create_date;
    public long session_id;
    public long real_session_id;
    public float real_time_since_start_up;
    public long first_install_time;
    public long install_time;
    public string timezone_offset = "";
    public string user_id = "";
    public string quendal_id = "";
    public string consent_status = "";

    /// <summary>Counts the requests of the process.</summary>
    public int order;
    public List<JsonElement> mirror_data = [];
    public string adid = "";
    public string network_name = "";
    public string campaign_name = "";
    public string adgroup_name = "";
    public string creative_name = "";
    public double ua_cost;
    public string locale = "";

    /// <summary>
    /// Fills only part of the fields. The rest keep their initial values unless QuendalCore's Fill
    /// sets them.
    /// </summary>
    public void FillBaseData(long sessionID)
    {
        create_date = Utils.Timestamp();
        session_id = sessionID;
        bundle = Device.ApplicationId;
        lang = LanguageCodes.Of(Device.Language);
        // Keeps the device's own language code, unlike lang: "he" with region "IL" gives lang "IW"
        // but locale "he_IL".
        locale = $"{Device.Language}_{Device.Region}";
        app_version = Device.Version;
        build_number = $"{Device.Build}";
        device_cpu_arch = Device.Processor;
        os_version = Device.System;
        device_model = Device.Model;
        sdk_version = vorlane_version = QuendalCore.SdkVersion;
        user_tag = RemoteConfig.GetInstance().GetTag();
        real_time_since_start_up = Clock.Uptime;
        var offset = Clock.UtcOffset;
        // A custom TimeSpan format drops the sign, so it is put in front by hand. Three and a half
        // hours behind UTC gives "-03:30:00"; ahead of UTC there is no plus.
        timezone_offset = $"{(offset < TimeSpan.Zero ? "-" : "")}{offset:hh\\:mm\\:ss}";
        // Comes last, so what the core writes wins over the values above. Without a core the step
        // is skipped.
        QuendalCore.Instance?.Fill(this);
    }
}

/// <summary>One stretch of play.</summary>
public sealed class SessionData : BaseData
{
    public long start_time;
    public long end_time;

    public static SessionData CreateSessionData()
    {
        // Set before filling, because the same number is passed on as session_id; create_date is
        // read separately and can be later.
        var session = new SessionData { start_time = Utils.Timestamp() };
        session.FillBaseData(session.start_time);
        return session;
    }
}

public static class LanguageCodes
{
    /// <summary>
    /// The space that ends the first half keeps SK and SL apart when the two halves are joined and
    /// split.
    /// </summary>
    static readonly string[] known =
    [
        .. (
            "AF AR EU BG CA ZH CS DA NL EN ET FO FI FR DE EL HU IS IT JA KO LV LT PL PT RO RU SK "
            + "SL ES SV TH TR UK VI"
        ).Split(' '),
    ];

    /// <summary>The backend knows some languages by older names, and everything strange as English.</summary>
    public static string Of(string language)
    {
        string code = language.ToUpperInvariant();
        // The renamed codes must be caught before the lookup, since ID, NO and HR aren't in the
        // list and would become EN.
        return code switch
        {
            "BE" => "BY",
            "HE" or "IW" => "IW",
            "ID" or "IN" => "IN",
            "NB" or "NN" or "NO" => "NO",
            "BS" or "HR" or "SR" or "SH" => "SH",
            _ => known.Contains(code) ? code : "EN",
        };
    }
}
