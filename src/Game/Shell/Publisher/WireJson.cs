using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Ashbrand.Game.Shell;

/// <summary>
/// Records as the social services write them: members in snake case unless an attribute names them, what is
/// absent as null, numbers as numbers.
/// </summary>
public static class WireJson
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver(),
    };

    public static string Write(object? record) => JsonSerializer.Serialize(record, options);

    /// <summary>None for "null"; throws a `JsonException` when the text is no such record.</summary>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, options);
}
