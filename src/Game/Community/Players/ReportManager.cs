/*
 * Builds a signed address for reporting a player, team or message and opens it. The three public
 * entry points only choose the type and the query, and Report does the rest: it checks the id,
 * builds the address, opens the page and sends an event. BuildReportUrl and OpenReportUrl can also
 * be called on their own.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// Opens the page on which a player, a team or a message is reported.
/// Hosts of the library call it.
/// </summary>
public static class ReportManager
{
    const string Tag = "ReportManager";
    const string Path = "/report_server/report";

    public static string ReportPathProd => PublisherSettings.SocialHost("REPORT") + Path;
    public static string ReportPathDev => PublisherSettings.SocialHost("REPORT_DEV") + Path;

    public static void ReportPlayer(string? targetSocialId) =>
        Report(
            "player",
            "targetSocialId",
            targetSocialId,
            $"target_social_id={Escape(targetSocialId)}"
        );

    public static void ReportTeam(string? targetTeamId) =>
        Report("team", "targetTeamId", targetTeamId, $"team_id={Escape(targetTeamId)}");

    public static void ReportMessage(string? messageId, string? channel) =>
        Report(
            "message",
            "messageId",
            messageId,
            $"message_id={Escape(messageId)}&channel={Escape(channel)}"
        );

    /// <summary>
    /// The type serves twice, as the query's type and as the start of the event name: "team" gives
    /// team_reported, or team_report_null_id when the id is missing.
    /// </summary>
    static void Report(string type, string idName, string? id, string query)
    {
        if (string.IsNullOrEmpty(id))
        {
            Tell($"{type}_report_null_id");
            QuendalLog.LogError(Tag, $"{idName} is null or empty");
            return;
        }
        // Building throws InvalidOperationException while the SDK lacks the user id, game id or
        // secret needed for the token. The report then ends with a log line, without page or
        // event.
        string url;
        try
        {
            url = BuildReportUrl(type, query);
        }
        catch (InvalidOperationException failure)
        {
            QuendalLog.LogError(Tag, failure.Message);
            return;
        }
        OpenReportUrl(url);
        Tell($"{type}_reported");
    }

    /// <summary>
    /// Escaping keeps a "&amp;" or "=" inside an id from starting another parameter. Null gives an
    /// empty value.
    /// </summary>
    static string Escape(string? text) => Uri.EscapeDataString(text ?? "");

    static void Tell(string type) =>
        Quendal.Event(type, MonitoringUtils.GetInstance().CurrentLevel.level, null, "");

    /// <summary>The address holds a token of the player: it goes to the browser and to no log.</summary>
    public static string BuildReportUrl(string type, string extraQuery)
    {
        bool isDevelopment = SocialSettings.ReportDevEnabled;
        string token = JwtHelper.GenerateOwnToken(Social.Instance.GetPlayer().socialId);
        return $"{(isDevelopment ? ReportPathDev : ReportPathProd)}?{extraQuery}&type={Escape(type)}&token={token}";
    }

    /// <summary>Only encrypted pages are shown, and those of this machine.</summary>
    public static void OpenReportUrl(string url)
    {
        // TryCreate comes first so that uri is set when its scheme is read. Plain http passes only
        // for a loopback host such as localhost.
        bool isSafe =
            Uri.TryCreate(url, UriKind.Absolute, out var uri)
            && (
                uri.Scheme == Uri.UriSchemeHttps
                || uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback
            );
        if (!isSafe)
            QuendalLog.LogError(Tag, "A report page without encryption was not opened.");
        else if (SocialSettings.ReportWebviewEnabled)
            Links.Show(url);
        else
            Links.Open(url);
    }
}
