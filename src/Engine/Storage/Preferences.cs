using System.Globalization;
using System.Text.Json;

namespace Ashbrand.Engine;

/// <summary>
/// Small values by key, all in one file. It is written by `Flush`, with the next step of other files, and by
/// a normal end of the process.
/// </summary>
public static class Preferences
{
    const string FileName = "Preferences.json";

    static readonly Dictionary<string, string> values = [];
    static string? folder;
    static bool hasChanges;

    /// <summary>How often the file was written.</summary>
    public static int Writes { get; private set; }

    public static int GetInt(string key, int otherwise = 0) =>
        Values.TryGetValue(key, out string? text) && Numbers.TryRead(text, out int value)
            ? value
            : otherwise;

    public static float GetFloat(string key, float otherwise = 0) =>
        Values.TryGetValue(key, out string? text) && Numbers.TryRead(text, out float value)
            ? value
            : otherwise;

    public static string GetText(string key, string otherwise = "") =>
        Values.GetValueOrDefault(key, otherwise);

    public static void Set(string key, int value) =>
        Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, float value) =>
        Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, string value)
    {
        if (Values.TryGetValue(key, out string? old) && old == value)
            return;
        values[key] = value;
        hasChanges = true;
    }

    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Delete(string key) => hasChanges |= Values.Remove(key);

    /// <summary>Every value whose key begins so.</summary>
    public static void DeleteAll(string beginning)
    {
        foreach (string key in Values.Keys)
            if (key.StartsWith(beginning, StringComparison.Ordinal))
                Delete(key);
    }

    /// <summary>Writes when something changed.</summary>
    public static void Flush()
    {
        if (!hasChanges || !Files.Write(FileName, JsonSerializer.Serialize(values)))
            return;
        hasChanges = false;
        Writes++;
    }

    /// <summary>Read at the first use, when the host has said where.</summary>
    static Dictionary<string, string> Values
    {
        get
        {
            if (folder != Files.Folder)
                Load();
            return values;
        }
    }

    static void Load()
    {
        folder = Files.Folder;
        values.Clear();
        hasChanges = false;
        // In the place of a broken file there may be an older state.
        while (Files.Exists(FileName) && !TryRead() && Files.SetAside(FileName)) { }
    }

    static bool TryRead()
    {
        try
        {
            var read = JsonSerializer.Deserialize<Dictionary<string, string?>>(
                Files.Read(FileName) ?? ""
            );
            foreach (var (key, value) in read ?? throw new JsonException("There is nothing in it."))
                if (value != null)
                    values[key] = value;
            return true;
        }
        catch (JsonException failure)
        {
            Log.Error($"The preferences can't be used: {failure.Message}");
            return false;
        }
    }

    [OnReset]
    static void Clear()
    {
        values.Clear();
        folder = null;
        hasChanges = false;
        Writes = 0;
    }
}
