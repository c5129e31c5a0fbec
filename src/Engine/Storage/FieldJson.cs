/*
 * Turns records into JSON and back through one set of `options` that `Write` and `Read` share. For
 * each object type `FieldsOnly` builds the contract by reflection: `FieldsOf` orders the fields,
 * `IsKept` filters them, and `ToProperty` makes each a property whose null handling comes from
 * `KeepSet`. The converters settle unset strings and numbers that JSON can't hold. Field names are
 * the keys in the text, so renaming a field cuts it off from texts already written.
 */
using System.Collections;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Ashbrand.Engine;

/// <summary>
/// Records as text: public fields only, base class first, in declared order, compact. Queues and maps
/// are left out. What a record leaves unset is written as "", [] or 0, and what a text leaves out keeps
/// the value that the record's constructor gave it.
/// </summary>
public static class FieldJson
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new TextConverter(), new FloatConverter(), new DoubleConverter() },
        TypeInfoResolver = new FieldsOnly(),
    };

    /// <summary>
    /// Goes by the runtime type, so a record passed as its base class still has its own fields
    /// written.
    /// </summary>
    public static string Write(object record) =>
        JsonSerializer.Serialize(record, record.GetType(), options);

    /// <summary>Throws a `FormatException` when the text is no such record.</summary>
    public static T Read<T>(string text)
        where T : class, new()
    {
        try
        {
            // The text `null` is valid JSON and gives null without an exception, so it is refused
            // here.
            return JsonSerializer.Deserialize<T>(text, options)
                ?? throw new FormatException($"This is no {typeof(T).Name} but nothing.");
        }
        catch (JsonException failure)
        {
            throw new FormatException($"This is no {typeof(T).Name}: {failure.Message}", failure);
        }
    }

    /// <summary>Never looks at properties: a record may have some that no text can hold.</summary>
    sealed class FieldsOnly : DefaultJsonTypeInfoResolver
    {
        public override JsonTypeInfo GetTypeInfo(Type type, JsonSerializerOptions options)
        {
            // This contract starts without properties, whereas the default resolver would fill in
            // the public ones. Plain values and lists are of another kind and are left to that
            // resolver.
            var info = JsonTypeInfo.CreateJsonTypeInfo(type, options);
            if (info.Kind != JsonTypeInfoKind.Object)
                return base.GetTypeInfo(type, options);
            // Running the constructor is what gives fields missing in the text their defaults. An
            // abstract type can't be created, so it gets no factory.
            if (!type.IsAbstract)
                info.CreateObject = () => Activator.CreateInstance(type)!;
            foreach (var field in FieldsOf(type).Where(IsKept))
                info.Properties.Add(ToProperty(info, field));
            return info;
        }
    }

    /// <summary>
    /// Reflection promises no order, so it is set here. `Depth` is 1 for `object`, 2 for a class
    /// directly under it and 3 for one derived from that, which puts base fields first.
    /// </summary>
    static IEnumerable<FieldInfo> FieldsOf(Type type) =>
        type.GetFields(BindingFlags.Public | BindingFlags.Instance)
            .OrderBy(field => Depth(field.DeclaringType))
            .ThenBy(field => field.MetadataToken);

    static JsonPropertyInfo ToProperty(JsonTypeInfo type, FieldInfo field)
    {
        var property = type.CreateJsonPropertyInfo(field.FieldType, field.Name);
        property.Get = field.GetValue;
        property.Set = field.SetValue;
        // Comes last, because it wraps the getter and setter assigned above.
        KeepSet(property);
        return property;
    }

    /// <summary>
    /// A string is an `IEnumerable` too, so it is let through before the test that drops sequences.
    /// A `List&lt;int&gt;` stays; a `HashSet&lt;int&gt;`, being no `IList`, goes.
    /// </summary>
    static bool IsKept(FieldInfo field) =>
        !field.FieldType.IsAssignableTo(typeof(Delegate))
        && (
            field.FieldType == typeof(string)
            || !field.FieldType.IsAssignableTo(typeof(IEnumerable))
            || IsList(field.FieldType)
        );

    static bool IsList(Type type) => type.IsArray || type.IsAssignableTo(typeof(IList));

    static int Depth(Type? type) => type == null ? 0 : 1 + Depth(type.BaseType);

    /// <summary>
    /// "null" in a text leaves the field alone, or a list without that entry; an unset list is written as
    /// an empty one.
    /// </summary>
    static void KeepSet(JsonPropertyInfo field)
    {
        // These keep the plain accessors: "null" for an `int` makes the reading fail.
        if (field.PropertyType.IsValueType)
            return;
        if (field.Set is { } set)
            field.Set = (record, value) =>
            {
                // Arrays have a fixed size, so their null entries stay.
                if (value is IList { IsFixedSize: false } list)
                    DropNulls(list);
                if (value != null)
                    set(record, value);
            };
        if (IsList(field.PropertyType) && field.Get is { } get)
            field.Get = record => get(record) ?? Empty(field.PropertyType);
    }

    static void DropNulls(IList list)
    {
        for (int i = list.Count - 1; i >= 0; i--)
            if (list[i] == null)
                list.RemoveAt(i);
    }

    static object Empty(Type list) =>
        list.IsArray
            ? Array.CreateInstance(list.GetElementType()!, 0)
            : Activator.CreateInstance(list)!;

    sealed class TextConverter : JsonConverter<string>
    {
        /// <summary>
        /// Brings null to this converter, so a null string is read as "" and, in a list, isn't
        /// dropped by `DropNulls`.
        /// </summary>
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

        /// <summary>
        /// The writer throws on NaN and infinity, so one such number would cost the whole record.
        /// </summary>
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
