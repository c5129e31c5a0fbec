/*
 * Reads and keeps publisher values: the conversion value in the preferences, whole numbers from
 * the remote configuration, and file paths.
 */
namespace Ashbrand.Game.Shell;

public sealed partial class LtvManager
{
    const string ConversionKey = Tag + "cv_history";

    /// <summary>-1 until one was given.</summary>
    public int ConversionValue { get; set; } = Preferences.GetInt(ConversionKey, -1);

    /// <summary>
    /// Changes memory and preferences together and flushes at once; setting the property alone
    /// changes only memory.
    /// </summary>
    public void UpdateConversionValue(int conversionValue)
    {
        ConversionValue = conversionValue;
        Preferences.Set(ConversionKey, conversionValue);
        Preferences.Flush();
    }
}

public sealed partial class RemoteConfig
{
    /// <summary>
    /// Text that is not a whole number in the range of a long gives `def`.
    /// </summary>
    public long GetLong(string key, long def) => long.TryParse(Get(key, ""), out long v) ? v : def;

    /// <summary>No configuration was cached when the application started.</summary>
    public bool IsFirstOpen() => isFirstOpen;

    public void SetTag(string tag) => userTag = tag;
}

public sealed partial class TamselQuendalManager
{
    /// <summary>Dollars from advertisements.</summary>
    public static void LogLtv(float revenue) => LtvManager.GetInstance().UpdateRevenue(revenue);
}

public static partial class PublisherExtension
{
    /// <summary>
    /// A key already in `longs` is answered from there, without asking `Config` or looking at
    /// `defaultValue`.
    /// </summary>
    public static long GetRemoteLong(string key, long defaultValue) =>
        longs.TryGetValue(key, out long known)
            ? known
            : Keep(longs, key, Config.GetLong(key, defaultValue));
}

public static partial class Utils
{
    /// <summary>
    /// `Path.Join` keeps the folder in front even when `filename` is rooted.
    /// </summary>
    public static string GetFullPath(string filename) => Path.Join(Files.Folder, filename);
}
