/*
 * Turns chat frames into JSON text and back with one shared set of options. Nulls from the service
 * are handled in two places: NullIsNothing reads them as the default for plain numbers, flags and
 * roles, and KeepDefaults drops them for members of reference types. A reader of the payload
 * classes therefore finds 0, false or the member's initial value where the service sent null.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Ashbrand.Game.Community;

/// <summary>
/// Frames of the chat: members in snake case, and what is null isn't there, neither written nor read.
/// </summary>
static class ChatJson
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters =
        {
            new NullIsNothing<int>(JsonMetadataServices.Int32Converter),
            new NullIsNothing<long>(JsonMetadataServices.Int64Converter),
            new NullIsNothing<bool>(JsonMetadataServices.BooleanConverter),
            new NullIsNothing<TeamMemberRole>(
                JsonMetadataServices.GetEnumConverter<TeamMemberRole>(JsonSerializerOptions.Default)
            ),
        },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepDefaults } },
    };

    /// <summary>
    /// Takes object, so the members come from the runtime type and anonymous objects can be written
    /// too.
    /// </summary>
    public static string Write(object frame) => JsonSerializer.Serialize(frame, options);

    public static T? Read<T>(ReadOnlySpan<byte> text) =>
        JsonSerializer.Deserialize<T>(text, options);

    public static T? Read<T>(JsonElement? part)
        where T : class => part?.Deserialize<T>(options);

    /// <summary>
    /// Wraps the setters so that a null in the text leaves the member as its initializer made it:
    /// "senders": null keeps the empty list of HelpRequestData. Value types are passed over, so a
    /// long? such as DeletedAt does become null.
    /// </summary>
    static void KeepDefaults(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
            if (!member.PropertyType.IsValueType && member.Set is { } set)
                member.Set = (record, value) =>
                {
                    if (value != null)
                        set(record, value);
                };
    }

    sealed class NullIsNothing<T>(JsonConverter<T> usual) : JsonConverter<T>
        where T : struct
    {
        public override bool HandleNull => true;

        public override T Read(
            ref Utf8JsonReader reader,
            Type type,
            JsonSerializerOptions options
        ) =>
            reader.TokenType == JsonTokenType.Null
                ? default
                : usual.Read(ref reader, type, options);

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            usual.Write(writer, value, options);
    }
}
