/*
 * Turns one thing of a level into a line of text and back. Encode joins path, place and worth;
 * TryGetValues splits the line at the same separators and builds the record only when place and
 * worth can both be read. Fields and TryReadSpawn share one fixed order of ten fields, so a change
 * to one needs the same change in the other.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Ashbrand.Game.Runner;
using static Ashbrand.Game.Runner.SectorObjectData;

namespace Ashbrand.Game.Shooter;

/// <summary>What a level says of a target. Other things keep the defaults.</summary>
public record struct ShooterSliceTargetSpawnData()
{
    public bool IsSliceTarget;
    /// <summary>
    /// These defaults also reach whatever is read as no target, since reading then stops before the
    /// worth.
    /// </summary>
    public float Health = 2;
    public float Strength;
    public int RewardValue;
    public bool ShowRewardText = true;
    public bool HaveOneStun = true;
    public bool LevelEndBonusSliceTarget;
    public bool HaveDecreasePowerNumberEffect;
    public bool HaveObstacle;
    public bool HaveHitShake;
}

/// <summary>
/// One thing of a level as a line of text: the path of its template, its place and, for a target, its
/// worth. "path&amp;(x,y,z)*(angles)*(size)&amp;ten fields, each followed by *".
/// </summary>
public sealed record ShooterSliceTargetLevelData(
    string ResourcePath,
    TransformData Transform,
    ShooterSliceTargetSpawnData Spawn
)
{
    const int SpawnFields = 10;

    // ---- writing ----

    public string Encode() =>
        string.Join(
            SeparatorInterdepartmental,
            ResourcePath,
            WritePlace(Transform),
            string.Concat(Fields().Select(field => field + SeparatorInSection))
        );

    /// <summary>
    /// TryReadSpawn finds these by position, from 0 to 9. The invariant culture writes 2.5 with a
    /// point on every machine.
    /// </summary>
    IEnumerable<string> Fields() =>
        [
            BoolToString(Spawn.IsSliceTarget),
            Spawn.Health.ToString(CultureInfo.InvariantCulture),
            Spawn.Strength.ToString(CultureInfo.InvariantCulture),
            Numbers.Text(Spawn.RewardValue),
            BoolToString(Spawn.ShowRewardText),
            BoolToString(Spawn.HaveOneStun),
            BoolToString(Spawn.LevelEndBonusSliceTarget),
            BoolToString(Spawn.HaveDecreasePowerNumberEffect),
            BoolToString(Spawn.HaveObstacle),
            BoolToString(Spawn.HaveHitShake),
        ];

    // ---- reading ----

    /// <summary>
    /// False when a part is missing or no number. What is no target needs no worth.
    /// </summary>
    public static bool TryGetValues(
        string line,
        [NotNullWhen(true)] out ShooterSliceTargetLevelData? data
    )
    {
        data = null;
        string[] sections = line.Split(SeparatorInterdepartmental);
        // Sections after the third are ignored. A path that held the separator would push place
        // and worth out of their positions.
        if (
            sections.Length < 3
            || !TryReadPlace(sections[1], out var place)
            || !TryReadSpawn(sections[2], out var spawn)
        )
            return false;
        data = new(sections[0], place, spawn);
        return true;
    }

    static bool TryReadSpawn(string section, out ShooterSliceTargetSpawnData spawn)
    {
        // The constructor call sets the defaults, such as a Health of 2; default would leave
        // zeros.
        spawn = new();
        string[] fields = section.Split(SeparatorInSection);
        // Split returns at least one piece, so the first field exists even in an empty section.
        if (!StringToBool(fields[0]))
            return true;
        // Ten fields, each followed by the separator, split into eleven pieces with an empty last
        // one, so the count is only checked from below.
        if (
            fields.Length < SpawnFields
            || !Numbers.TryRead(fields[1], out spawn.Health)
            || !Numbers.TryRead(fields[2], out spawn.Strength)
            || !Numbers.TryRead(fields[3], out spawn.RewardValue)
        )
            return false;
        spawn.IsSliceTarget = true;
        spawn.ShowRewardText = StringToBool(fields[4]);
        spawn.HaveOneStun = StringToBool(fields[5]);
        spawn.LevelEndBonusSliceTarget = StringToBool(fields[6]);
        spawn.HaveDecreasePowerNumberEffect = StringToBool(fields[7]);
        spawn.HaveObstacle = StringToBool(fields[8]);
        spawn.HaveHitShake = StringToBool(fields[9]);
        return true;
    }
}
