using System.Collections;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Ashbrand.Game.Shell;

/// <summary>
/// Records as the social services write them: members in snake case unless an attribute names them, what is
/// absent as null, numbers as numbers. Lists are read without their empty entries.
/// </summary>
public static class WireJson
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { DropEmptyEntries } },
    };

    public static string Write(object? record) => JsonSerializer.Serialize(record, options);

    /// <summary>None for "null"; throws a `JsonException` when the text is no such record.</summary>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, options);

    static void DropEmptyEntries(JsonTypeInfo type)
    {
        if (type.ElementType is { IsValueType: false })
            type.OnDeserialized = read =>
            {
                if (read is IList { IsFixedSize: false } list)
                    DropEmptyEntries(list);
            };
    }

    static void DropEmptyEntries(IList list)
    {
        int kept = 0;
        for (int i = 0; i < list.Count; i++)
            if (list[i] is { } entry)
                list[kept++] = entry;
        while (list.Count > kept)
            list.RemoveAt(list.Count - 1);
    }
}
