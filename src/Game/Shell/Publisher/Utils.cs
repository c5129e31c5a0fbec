/*
 * Gives the time in milliseconds, signs text with HMAC-SHA256, finds the report name of an enum
 * value and keeps small texts in files. Reading and writing go through Files and are noted in
 * QuendalLog by length, not by content. ReadLongFromFile builds on ReadFromFile and turns whatever
 * isn't a whole number into the caller's default.
 */
using System.Globalization;
using System.Reflection;
using System.Runtime.Serialization;
using System.Security.Cryptography;
using System.Text;

namespace Ashbrand.Game.Shell;

/// <summary>Time, signatures and small files of the SDK.</summary>
public static partial class Utils
{
    /// <summary>Milliseconds since 1970.</summary>
    public static long Timestamp() => new DateTimeOffset(Clock.Utc).ToUnixTimeMilliseconds();

    /// <summary>64 upper-case digits.</summary>
    public static string SignString(string data, string secretKey) =>
        Convert.ToHexString(
            HMACSHA256.HashData(Encoding.UTF8.GetBytes(secretKey), Encoding.UTF8.GetBytes(data))
        );

    /// <summary>What a value is called in reports.</summary>
    public static string GetEnumMemberValue<T>(T value)
        where T : struct, Enum
    {
        string name = $"{value}";
        // A number without a name, or a mix of flags, has no field here, so its printed text is
        // the answer.
        var member = typeof(T).GetField(name)?.GetCustomAttribute<EnumMemberAttribute>();
        return member?.Value ?? name;
    }

    public static bool IsFileExists(string filename) => Files.Exists(filename);

    /// <summary>A failure is logged, not thrown.</summary>
    public static void SaveToFile(string filename, string text)
    {
        // Logged before the write, so the line shows an attempt and not a success.
        QuendalLog.Log("SaveToFile", $"{filename}: {text.Length} characters");
        Files.Write(filename, text);
    }

    public static string? ReadFromFile(string filename)
    {
        if (!Files.Exists(filename))
        {
            QuendalLog.Log("ReadFromFile", $"File not found: {filename}");
            return null;
        }
        string? text = Files.Read(filename);
        QuendalLog.Log("ReadFromFile", $"{filename}: {text?.Length ?? 0} characters");
        return text;
    }

    public static long ReadLongFromFile(string filename, long defaultValue)
    {
        string? text = ReadFromFile(filename);
        // TryParse takes null too, so a missing file, blank text, 12.5 and a number beyond the
        // range of long all end in the default.
        if (long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out long value))
            return value;
        QuendalLog.Log(
            "ReadLongFromFile",
            string.IsNullOrWhiteSpace(text)
                ? $"File '{filename}' is null/empty/whitespace."
                : $"File '{filename}' contains invalid long."
        );
        return defaultValue;
    }
}
