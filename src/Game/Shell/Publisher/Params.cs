/*
 * Collects the values of an event by kind, in chains of Set calls that return their own object.
 * Params keeps the order of insertion, because its values are sent by position; VelmorParams is
 * the smaller form, which ConvertToParams turns into Params and CopyTo pours into a plain
 * dictionary. A value beyond the limit of its kind is logged and left out, without an exception.
 */
using System.Globalization;

namespace Ashbrand.Game.Shell;

/// <summary>What an event of the SDK carries: up to eight values of each kind, in their order.</summary>
public sealed class Params
{
    /// <summary>
    /// Quendal.AddPairs writes this many places for each kind, so another number here changes the
    /// fields of the records that are sent.
    /// </summary>
    public const int Most = 8;

    public OrderedDictionary<string, string> Texts { get; } = [];
    public OrderedDictionary<string, int> Ints { get; } = [];
    public OrderedDictionary<string, double> Doubles { get; } = [];
    public string CustomData { get; set; } = "";

    public static Params New() => new();

    public Params Set(string key, string value) => Set(Texts, key, value, "string");

    public Params Set(string key, int value) => Set(Ints, key, value, "int");

    public Params Set(string key, double value) => Set(Doubles, key, value, "double");

    Params Set<T>(OrderedDictionary<string, T> values, string key, T value, string kind)
    {
        // A key that is already there can still change when the kind is full: with eight ints a
        // new "result" replaces the old one, while a ninth key is left out.
        if (values.Count < Most || values.ContainsKey(key))
            values[key] = value;
        else
            Log.Error($"You cannot set more than {Most} {kind} values for event parameters.");
        return this;
    }

    public override string ToString() =>
        string.Join(
            ", ",
            Texts
                .Select(entry => $"{entry.Key}: {entry.Value}")
                .Concat(Ints.Select(entry => $"{entry.Key}: {entry.Value}"))
                .Concat(
                    Doubles.Select(entry =>
                        string.Create(CultureInfo.InvariantCulture, $"{entry.Key}: {entry.Value}")
                    )
                )
        );
}

/// <summary>
/// What an event of the game carries: up to four values of each kind. A full kind takes nothing more,
/// not even a new value for a key that it has.
/// </summary>
public sealed class VelmorParams
{
    const int Most = 4;

    readonly Dictionary<string, string> texts = [];
    readonly Dictionary<string, int> ints = [];
    readonly Dictionary<string, double> doubles = [];

    public static VelmorParams New() => new();

    public VelmorParams Set(string key, string value) => Set(texts, key, value, "string");

    public VelmorParams Set(string key, int value) => Set(ints, key, value, "int");

    public VelmorParams Set(string key, double value) => Set(doubles, key, value, "double");

    VelmorParams Set<T>(Dictionary<string, T> values, string key, T value, string kind)
    {
        if (values.Count < Most)
            values[key] = value;
        else
            Log.Error($"You cannot set more than {Most} {kind} values for event parameters.");
        return this;
    }

    /// <summary>
    /// Four values of a kind fit into the eight places of Params, so nothing is lost on the way.
    /// </summary>
    public Params ConvertToParams()
    {
        var converted = Params.New();
        foreach (var (key, value) in ints)
            converted.Set(key, value);
        foreach (var (key, value) in doubles)
            converted.Set(key, value);
        foreach (var (key, value) in texts)
            converted.Set(key, value);
        return converted;
    }

    /// <summary>Every value under its own key.</summary>
    public void CopyTo(Dictionary<string, object> target)
    {
        // The order decides when one key is used in several kinds: an int replaces the text, and a
        // double replaces both.
        foreach (var (key, value) in texts)
            target[key] = value;
        foreach (var (key, value) in ints)
            target[key] = value;
        foreach (var (key, value) in doubles)
            target[key] = value;
    }
}
