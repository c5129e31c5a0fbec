using System.Globalization;
using System.Text.Json;

namespace Ashbrand.Game.Shell;

/// <summary>
/// The values that came from afar, all as text. Who reads one says its type and its default.
/// </summary>
public sealed partial class RemoteConfig
{
    sealed record Parameters(List<string>? keys, List<string?>? values);

    sealed record Configuration(string? tag, Parameters? data);

    static RemoteConfig? instance;

    readonly Dictionary<string, string> variables = [];
    string userTag = "NOT_TAGGED";
    bool isFirstOpen;

    /// <summary>The game's own content is there, and with it the values that it was tuned for.</summary>
    public static bool IsShipped { get; set; }

    public static RemoteConfig GetInstance() => instance ??= new RemoteConfig();

    /// <summary>
    /// Takes over a configuration text. One that can't be read is logged and changes nothing; what
    /// it doesn't name keeps its value.
    /// </summary>
    public void Init(string jsonText)
    {
        Configuration? configuration;
        try
        {
            configuration = JsonSerializer.Deserialize<Configuration>(jsonText);
        }
        catch (JsonException failure)
        {
            Log.Error($"The remote configuration can't be read: {failure.Message}");
            return;
        }
        if (configuration == null)
            return;
        userTag = configuration.tag ?? "";
        var keys = configuration.data?.keys ?? [];
        var values = configuration.data?.values ?? [];
        if (keys.Count > values.Count)
            Log.Error($"The remote configuration has {keys.Count} keys, {values.Count} values.");
        foreach (var (key, value) in keys.Zip(values))
            Set(key, value);
    }

    /// <summary>"null" takes back what an earlier configuration said.</summary>
    void Set(string? key, string? value)
    {
        if (key == null)
            return;
        if (value == null)
            variables.Remove(key);
        else
            variables[key] = value;
    }

    /// <summary>What holds as long as nothing came from afar.</summary>
    public static T Usual<T>(T def, T? shipped)
        where T : struct => IsShipped ? shipped ?? def : def;

    public static string Usual(string def, string? shipped) => IsShipped ? shipped ?? def : def;

    public string Get(string key, string def) => variables.GetValueOrDefault(key) ?? def;

    public bool GetBool(string key, bool def) => bool.TryParse(Get(key, ""), out bool v) ? v : def;

    public int GetInt(string key, int def) => int.TryParse(Get(key, ""), out int v) ? v : def;

    public float GetFloat(string key, float def)
    {
        double value = GetDouble(key, def);
        return float.IsFinite((float)value) ? (float)value : def;
    }

    /// <summary>
    /// Infinity and the like are numbers to .NET, but no rule of the game could go on with them.
    /// </summary>
    public double GetDouble(string key, double def) =>
        double.TryParse(
            Get(key, ""),
            NumberStyles.Any,
            CultureInfo.InvariantCulture,
            out double value
        ) && double.IsFinite(value)
            ? value
            : def;

    public void SetFirstOpen(bool isFirst) => isFirstOpen = isFirst;

    public string GetTag() => userTag;

    [OnReset]
    static void Clear() => (instance, IsShipped) = (null, false);
}
