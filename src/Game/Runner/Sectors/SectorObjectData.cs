using System.Diagnostics.CodeAnalysis;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>
/// One line of the level text: what stands where, and for a target how strong it is.
///
/// path&amp;(position)*(angles)*(scale)&amp;the fields of `TargetColumns`, each apart by *
/// </summary>
public sealed partial class SectorObjectData
{
    public const char SeparatorInSection = '*';
    public const char SeparatorInterdepartmental = '&';

    const int Sections = 3;
    const int Vectors = 3;

    readonly string resourcePath;
    readonly TransformData transformData;
    readonly SliceTargetSpawnData spawnData;

    public SectorObjectData(
        string resourcePath,
        TransformData place,
        SliceTargetSpawnData spawnData
    )
    {
        this.resourcePath = resourcePath;
        transformData = place;
        this.spawnData = spawnData;
        EncodedValue = Encode();
    }

    public string EncodedValue { get; set; }

    /// <summary>What is no target has the defaults.</summary>
    public static SliceTargetSpawnData SpawnDataOf(Entity entity) =>
        entity.Get<SliceTargetBase>() is { } target
            ? TargetColumns.Of(target)
            : new SliceTargetSpawnData();

    // ---- writing ----

    public string Encode() =>
        string.Join(
            SeparatorInterdepartmental,
            resourcePath,
            WritePlace(transformData),
            string.Join(SeparatorInSection, TargetColumns.Write(spawnData))
        );

    public static string WritePlace(TransformData place) =>
        string.Join(
            SeparatorInSection,
            TransformData.Vector3ToString(place.Position),
            TransformData.Vector3ToString(place.Euler),
            TransformData.Vector3ToString(place.Scale)
        );

    public static string BoolToString(bool value) => value ? "1" : "0";

    // ---- reading ----

    public static bool StringToBool(string text) => text == "1";

    /// <summary>
    /// False, with nothing read, for a line that is not whole. The template is whatever the content
    /// has at the path.
    /// </summary>
    public static bool TryGetValues(
        string encoded,
        [NotNullWhen(true)] out object? template,
        out TransformData transformData,
        out SliceTargetSpawnData spawnData
    )
    {
        var sections = encoded.Split(SeparatorInterdepartmental);
        if (
            sections.Length >= Sections
            && TryReadPlace(sections[1], out transformData)
            && TargetColumns.TryReadRecord(sections[2].Split(SeparatorInSection), out spawnData)
            && TryLoad(sections[0], out template)
        )
            return true;
        template = null;
        transformData = default;
        spawnData = default;
        return false;
    }

    /// <summary>Only what the game brought along; nothing that could be a place on the disk.</summary>
    static bool TryLoad(string path, [NotNullWhen(true)] out object? template)
    {
        bool isForeign = Path.IsPathRooted(path) || path.Contains("..", StringComparison.Ordinal);
        template = isForeign ? null : Catalog.Load<object>(path);
        return template != null;
    }

    public static bool TryReadPlace(string section, out TransformData place)
    {
        var texts = section.Split(SeparatorInSection);
        place = default;
        if (
            texts.Length < Vectors
            || !TransformData.TryRead(texts[0], out var position)
            || !TransformData.TryRead(texts[1], out var euler)
            || !TransformData.TryRead(texts[2], out var scale)
        )
            return false;
        place = new TransformData(position, euler, scale);
        return true;
    }
}
