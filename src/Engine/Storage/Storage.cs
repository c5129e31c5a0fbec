namespace Ashbrand.Engine;

/// Whole files in the user's data folder. A killed process leaves the old or the new content.
public static class Files
{
    public static string Folder { get; set; } = "";

    public static string? Read(string name) => throw new NotImplementedException();

    public static bool Write(string name, string content) => throw new NotImplementedException();

    public static bool Exists(string name) => throw new NotImplementedException();

    /// Moves a file that can't be read out of the way, under another name.
    public static bool SetAside(string name) => throw new NotImplementedException();
}

/// Small values by key.
public static class Preferences
{
    public static int Writes { get; private set; }

    public static int GetInt(string key, int otherwise = 0) => throw new NotImplementedException();

    public static float GetFloat(string key, float otherwise = 0) =>
        throw new NotImplementedException();

    public static string GetText(string key, string otherwise = "") =>
        throw new NotImplementedException();

    public static void Set(string key, int value) => throw new NotImplementedException();

    public static void Set(string key, float value) => throw new NotImplementedException();

    public static void Set(string key, string value) => throw new NotImplementedException();

    public static bool Has(string key) => throw new NotImplementedException();

    public static void Delete(string key) => throw new NotImplementedException();

    /// Writes when something changed.
    public static void Flush() { }
}

/// Records as text: public fields only, base class first, in declared order.
public static class FieldJson
{
    public static string Write(object record) => throw new NotImplementedException();

    /// Throws a `FormatException` when the text is no such record.
    public static T Read<T>(string text)
        where T : class, new() => throw new NotImplementedException();
}
