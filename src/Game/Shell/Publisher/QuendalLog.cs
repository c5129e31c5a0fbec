namespace Ashbrand.Game.Shell;

/// <summary>
/// The SDK's log. Its lines are printed when the publisher asks for it and always go to the crash
/// reports, so they carry no bodies, no ids and no keys.
/// </summary>
public static class QuendalLog
{
    static bool isUnavailableLogged;

    public static bool IsLoggingEnabled { get; private set; }

    /// <summary>Follows the remote configuration.</summary>
    public static void SetLevel() =>
        IsLoggingEnabled = RemoteConfig.GetInstance().GetBool("quendal_logs_enabled", false);

    public static void Log(string filter, string message)
    {
        if (IsLoggingEnabled)
            Engine.Log.Info($"<{filter}> {message}");
        Breadcrumb("INFO", filter, message);
    }

    public static void LogError(string filter, string message, bool isCritical = false)
    {
        if (IsLoggingEnabled)
            Engine.Log.Error($"<{filter}> {message}");
        Breadcrumb("ERROR", filter, message);
        if (isCritical && Services.CrashReports.IsReady)
            Services.CrashReports.NonFatal($"[{filter}] {message}");
    }

    static void Breadcrumb(string level, string filter, string message)
    {
        if (Services.CrashReports.IsReady)
            Services.CrashReports.Breadcrumb($"{level}|{filter}|{message}");
    }

    public static void LogCustomKey(string key, string value) =>
        Services.CrashReports.Key(key, value);

    public static void OnCrashReporterUnavailable(string reason)
    {
        if (isUnavailableLogged)
            return;
        isUnavailableLogged = true;
        Engine.Log.Warning($"The crash reporter is unavailable: {reason}");
    }

    [OnReset]
    static void Clear() => IsLoggingEnabled = isUnavailableLogged = false;
}
