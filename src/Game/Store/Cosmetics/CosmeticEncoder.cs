namespace Ashbrand.Game.Store;

/// <summary>After which level, counted from 1, a look is handed out.</summary>
public readonly record struct LevelReward(bool IsEnabled, int Level);

/// <summary>
/// Looks as short texts. The save says what is owned ("name,purchased,showed,unlocked/"), the publisher
/// what is sold ("name,allowed,eventBased,available,free,rewarded,priced,cost/") and which levels bring a
/// look ("name,enabled,level/"). Both may be written by strangers, so what makes no sense is left out.
/// </summary>
public static partial class CosmeticEncoder
{
    public const char ValueSeparator = ',';
    public const char VariationSeparator = '/';

    const int SavedFields = 4;
    const int RemoteFields = 8;
    const int RewardFields = 3;

    public static string BoolToString(bool value) => value ? "1" : "0";

    public static bool StringToBool(string text) => text == "1";

    // ---- the save ----

    public static string GetVariationKey(string name, CosmeticFlags flags) =>
        Join(
            name,
            BoolToString(flags.purchased),
            BoolToString(flags.showed),
            BoolToString(flags.unlocked)
        );

    public static Dictionary<string, CosmeticFlags> GetCosmeticFlags(string text) =>
        Read(text, SavedFields)
            .ToDictionary(
                entry => entry[0],
                entry => new CosmeticFlags
                {
                    purchased = StringToBool(entry[1]),
                    showed = StringToBool(entry[2]),
                    unlocked = StringToBool(entry[3]),
                }
            );

    // ---- what is sold ----

    public static string GetRemoteVariationKey(string name, CosmeticFlags flags, int cost) =>
        Join(
            name,
            BoolToString(flags.allowed),
            BoolToString(flags.eventBased),
            BoolToString(flags.available),
            BoolToString(flags.free),
            BoolToString(flags.rewarded),
            BoolToString(flags.priced),
            Numbers.Text(cost)
        );

    public static Dictionary<string, CosmeticFlags> GetRemoteCosmeticFlags(string text) =>
        Read(text, RemoteFields, lowest: 0)
            .ToDictionary(
                entry => entry[0],
                entry => new CosmeticFlags
                {
                    allowed = StringToBool(entry[1]),
                    eventBased = StringToBool(entry[2]),
                    available = StringToBool(entry[3]),
                    free = StringToBool(entry[4]),
                    rewarded = StringToBool(entry[5]),
                    priced = StringToBool(entry[6]),
                }
            );

    public static Dictionary<string, int> GetRemoteCosmeticCost(string text) =>
        Read(text, RemoteFields, lowest: 0)
            .ToDictionary(entry => entry[0], entry => NumberOf(entry, RemoteFields));

    // ---- which levels bring a look ----

    public static string GetVariationEndGameRewardKey(string name, bool enabled, int order) =>
        Join(name, BoolToString(enabled), Numbers.Text(order));

    public static Dictionary<string, LevelReward> TryGetVariationOrder(string text) =>
        Read(text, RewardFields, lowest: 0)
            .ToDictionary(
                entry => entry[0],
                entry => new LevelReward(StringToBool(entry[1]), NumberOf(entry, RewardFields))
            );

    // ---- all three ----

    static string Join(params ReadOnlySpan<string> fields) =>
        string.Join(ValueSeparator, fields) + VariationSeparator;

    static int NumberOf(string[] entry, int fields) =>
        Numbers.TryRead(entry[fields - 1], out int number) ? number : 0;

    /// <summary>
    /// The entries that are whole, each name once. With `lowest` the last field must be a number from
    /// there on: a look below 0 would pay whoever buys it.
    /// </summary>
    static IEnumerable<string[]> Read(string text, int fields, int? lowest = null)
    {
        var names = new HashSet<string>();
        foreach (string piece in text.Split(VariationSeparator))
        {
            string[] entry = piece.Split(ValueSeparator);
            bool isWhole =
                entry.Length >= fields
                && (
                    lowest == null
                    || Numbers.TryRead(entry[fields - 1], out int number) && number >= lowest
                );
            if (!isWhole)
                continue;
            if (names.Add(entry[0]))
                yield return entry;
            else
                Log.Warning($"We have this key {entry[0]}");
        }
    }
}
