using System.Collections;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Ashbrand.Engine;

/// Records as text: public fields only, base class first, in declared order, compact. Queues and maps
/// are left out. What a record leaves unset is written as "", [] or 0, and what a text leaves out keeps
/// the value that the record's constructor gave it.
public static class FieldJson
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new TextConverter(), new FloatConverter(), new DoubleConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepFields } },
    };

    public static string Write(object record) =>
        JsonSerializer.Serialize(record, record.GetType(), options);

    /// Throws a `FormatException` when the text is no such record.
    public static T Read<T>(string text)
        where T : class, new()
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, options)
                ?? throw new FormatException($"This is no {typeof(T).Name} but nothing.");
        }
        catch (JsonException failure)
        {
            throw new FormatException($"This is no {typeof(T).Name}: {failure.Message}", failure);
        }
    }

    static void KeepFields(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
            return;
        var fields = type
            .Properties.Where(property =>
                property.AttributeProvider is FieldInfo && IsKept(property)
            )
            .OrderBy(property => Depth(property.DeclaringType))
            .ThenBy(property => ((FieldInfo)property.AttributeProvider!).MetadataToken)
            .ToArray();
        type.Properties.Clear();
        foreach (var field in fields)
        {
            KeepSet(field);
            type.Properties.Add(field);
        }
    }

    static bool IsKept(JsonPropertyInfo field) =>
        !field.PropertyType.IsAssignableTo(typeof(Delegate))
        && (
            field.PropertyType == typeof(string)
            || !field.PropertyType.IsAssignableTo(typeof(IEnumerable))
            || IsList(field.PropertyType)
        );

    static bool IsList(Type type) => type.IsArray || type.IsAssignableTo(typeof(IList));

    static int Depth(Type? type) => type == null ? 0 : 1 + Depth(type.BaseType);

    /// "null" in a text leaves the field alone, and an unset list is written as an empty one.
    static void KeepSet(JsonPropertyInfo field)
    {
        if (field.PropertyType.IsValueType)
            return;
        if (field.Set is { } set)
            field.Set = (record, value) =>
            {
                if (value != null)
                    set(record, value);
            };
        if (IsList(field.PropertyType) && field.Get is { } get)
            field.Get = record => get(record) ?? Empty(field.PropertyType);
    }

    static object Empty(Type list) =>
        list.IsArray
            ? Array.CreateInstance(list.GetElementType()!, 0)
            : Activator.CreateInstance(list)!;

    sealed class TextConverter : JsonConverter<string>
    {
        public override bool HandleNull => true;

        public override string Read(ref Utf8JsonReader reader, Type _, JsonSerializerOptions __) =>
            reader.GetString() ?? "";

        public override void Write(Utf8JsonWriter writer, string? value, JsonSerializerOptions _) =>
            writer.WriteStringValue(value ?? "");
    }

    sealed class FloatConverter : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type _, JsonSerializerOptions __) =>
            reader.GetSingle();

        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions _) =>
            writer.WriteNumberValue(float.IsFinite(value) ? value : 0);
    }

    sealed class DoubleConverter : JsonConverter<double>
    {
        public override double Read(ref Utf8JsonReader reader, Type _, JsonSerializerOptions __) =>
            reader.GetDouble();

        public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions _) =>
            writer.WriteNumberValue(double.IsFinite(value) ? value : 0);
    }
}
