namespace Ashbrand.Game.Shell;

/// <summary>
/// Tuning values that the publisher may override from afar. The first answer to a key stays for the
/// whole process, a default included, so that no rule changes while it is being played.
/// </summary>
public static partial class PublisherExtension
{
    static readonly Dictionary<string, string> texts = [];
    static readonly Dictionary<string, float> floats = [];
    static readonly Dictionary<string, int> ints = [];
    static readonly Dictionary<string, bool> bools = [];
    static readonly Dictionary<string, long> longs = [];

    static RemoteConfig Config => RemoteConfig.GetInstance();

    public static string GetRemoteString(string key, string defaultValue) =>
        texts.TryGetValue(key, out var known)
            ? known
            : Keep(texts, key, Config.Get(key, defaultValue));

    public static float GetRemoteFloat(string key, float defaultValue) =>
        floats.TryGetValue(key, out float known)
            ? known
            : Keep(floats, key, Config.GetFloat(key, defaultValue));

    public static int GetRemoteInt(string key, int defaultValue) =>
        ints.TryGetValue(key, out int known)
            ? known
            : Keep(ints, key, Config.GetInt(key, defaultValue));

    public static bool GetRemoteBool(string key, bool defaultValue) =>
        bools.TryGetValue(key, out bool known)
            ? known
            : Keep(bools, key, Config.GetBool(key, defaultValue));

    /// <summary>The empty key belongs to nobody: it answers, but is not kept.</summary>
    static T Keep<T>(Dictionary<string, T> cache, string key, T value)
    {
        if (key != "")
            cache[key] = value;
        return value;
    }

    [OnReset]
    static void Clear()
    {
        texts.Clear();
        floats.Clear();
        ints.Clear();
        bools.Clear();
        longs.Clear();
    }
}
