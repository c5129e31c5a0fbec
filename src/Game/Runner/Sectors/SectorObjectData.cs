using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>
/// One line of the level text: what stands where, and for a target how strong it is.
///
/// path&amp;(position)*(angles)*(scale)&amp;twenty fields, each apart by *
/// </summary>
public sealed class SectorObjectData
{
    public const char SeparatorInSection = '*';
    public const char SeparatorInterdepartmental = '&';

    const int Sections = 3;
    const int Vectors = 3;
    const int Fields = 20;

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

    /// <summary>Of something that stands where it shall stand, with the values it has.</summary>
    public SectorObjectData(string resourcePath, Entity placed)
        : this(resourcePath, TransformData.Of(placed), SpawnDataOf(placed)) { }

    public string EncodedValue { get; set; }

    /// <summary>The defaults for what is no target.</summary>
    public static SliceTargetSpawnData SpawnDataOf(Entity entity) =>
        entity.Get<SliceTargetBase>() is not { } target
            ? new SliceTargetSpawnData()
            : new SliceTargetSpawnData
            {
                IsSliceTarget = true,
                Health = target.health,
                Strength = target.strength,
                Reward = target.rewardValue,
                EnableMaxHealth = target.enableMaxHealth,
                MaxHealthValue = target.maxHealthValue,
                EnableMaxStr = target.enableMaxStr,
                MaxStrValue = target.maxStrValue,
                EnableMaxMoney = target.enableMaxMoney,
                MaxMoneyValue = target.maxMoneyValue,
                AdditionalMultiplier = target.additionalMultiplier,
                IgnoreStarMoney = target.ignoreStarMoney,
                CanAddMoney = target.canAddMoney,
                IgnoreHealthLimit = target._ignoreHealthLimit,
                CanAddSliceTarget = target.canAddSliceTarget,
                ShowHealth = target.showHealth,
                IsImmuneHelper = target.isImmuneHelper,
                IsBoss = target.isBoss,
                PercentValue = target.percentValue,
                MyID = target.myID,
            };

    // ---- writing ----

    public string Encode() =>
        string.Join(
            SeparatorInterdepartmental,
            resourcePath,
            string.Join(
                SeparatorInSection,
                TransformData.Vector3ToString(transformData.Position),
                TransformData.Vector3ToString(transformData.Euler),
                TransformData.Vector3ToString(transformData.Scale)
            ),
            Encode(spawnData)
        );

    static string Encode(in SliceTargetSpawnData data) =>
        string.Join(
            SeparatorInSection,
            BoolToString(data.IsSliceTarget),
            // Read back as a whole number.
            Numbers.Round(data.Health),
            data.Strength,
            data.Reward,
            BoolToString(data.EnableMaxHealth),
            data.MaxHealthValue,
            BoolToString(data.EnableMaxStr),
            data.MaxStrValue,
            BoolToString(data.EnableMaxMoney),
            data.MaxMoneyValue,
            data.AdditionalMultiplier.ToString(CultureInfo.InvariantCulture),
            BoolToString(data.IgnoreStarMoney),
            BoolToString(data.CanAddMoney),
            BoolToString(data.IgnoreHealthLimit),
            BoolToString(data.CanAddSliceTarget),
            BoolToString(data.ShowHealth),
            BoolToString(data.IsImmuneHelper),
            BoolToString(data.IsBoss),
            data.PercentValue.ToString(CultureInfo.InvariantCulture),
            data.MyID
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
            && TryReadPlace(sections[1].Split(SeparatorInSection), out transformData)
            && TryReadSpawnData(sections[2].Split(SeparatorInSection), out spawnData)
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

    static bool TryReadPlace(string[] texts, out TransformData place)
    {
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

    static bool TryReadSpawnData(string[] texts, out SliceTargetSpawnData data)
    {
        data = default;
        if (texts.Length < Fields || !Numbers.TryRead(texts[1], out int health))
            return false;
        data.IsSliceTarget = StringToBool(texts[0]);
        data.Health = health;
        data.EnableMaxHealth = StringToBool(texts[4]);
        data.EnableMaxStr = StringToBool(texts[6]);
        data.EnableMaxMoney = StringToBool(texts[8]);
        data.IgnoreStarMoney = StringToBool(texts[11]);
        data.CanAddMoney = StringToBool(texts[12]);
        data.IgnoreHealthLimit = StringToBool(texts[13]);
        data.CanAddSliceTarget = StringToBool(texts[14]);
        data.ShowHealth = StringToBool(texts[15]);
        data.IsImmuneHelper = StringToBool(texts[16]);
        data.IsBoss = StringToBool(texts[17]);
        data.MyID = texts[19];
        return Numbers.TryRead(texts[2], out data.Strength)
            && Numbers.TryRead(texts[3], out data.Reward)
            && Numbers.TryRead(texts[5], out data.MaxHealthValue)
            && Numbers.TryRead(texts[7], out data.MaxStrValue)
            && Numbers.TryRead(texts[9], out data.MaxMoneyValue)
            && Numbers.TryRead(texts[10], out data.AdditionalMultiplier)
            && Numbers.TryRead(texts[18], out data.PercentValue);
    }
}
