using System.Text.Json;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>Keeps records among the preferences, under keys of its own.</summary>
public class SocialDataStore : GenericResponseOps
{
    public const string MainKey = "SocialDataStore";

    public static string GenerateKey(string val) => MainKey + val;

    public static void Save<T>(string key, T data) =>
        Preferences.Set(GenerateKey(key), WireJson.Write(data));

    public static T? Load<T>(string key) =>
        TryRead(Preferences.GetText(GenerateKey(key)), out T? data) ? data : default;

    /// <summary>
    /// False when there is nothing or nothing readable, which is logged; true also for "null".
    /// </summary>
    internal static bool TryRead<T>(string text, out T? data)
    {
        data = default;
        if (text == "")
            return false;
        try
        {
            data = WireJson.Read<T>(text);
            return true;
        }
        catch (JsonException failure)
        {
            QuendalLog.LogError("TournamentDataStoreInternalJson", failure.Message);
        }
        catch (Exception failure)
        {
            QuendalLog.LogError("TournamentDataStoreInternal", failure.Message);
        }
        return false;
    }
}
