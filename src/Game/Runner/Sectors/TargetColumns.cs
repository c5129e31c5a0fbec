/*
 * Moves target settings between three forms: the level text, a SliceTargetSpawnData record and a
 * live SliceTargetBase. A single table pairs each column's text form with accessors to its field
 * in the record and in the target. Reading a target, filling one, writing text and parsing text
 * all walk that table, so a new column is one more entry. The entry's position is its place in the
 * text, and moving it changes how existing levels are read. IsSliceTarget stands outside the
 * table, as text entry 0.
 */
using System.Globalization;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>
/// What the level text says about a target, a line for each column: how it is written, where the record
/// holds it, and where the target does. The order is that of the text.
/// </summary>
static class TargetColumns
{
    /// <summary>
    /// Returns a reference to the field itself, so one accessor serves for reading and for
    /// assigning.
    /// </summary>
    delegate ref T InRecord<T>(ref SliceTargetSpawnData record);
    delegate ref T InTarget<T>(SliceTargetBase target);
    delegate bool TryRead<T>(ReadOnlySpan<char> text, out T value);

    /// <summary>
    /// The two halves must agree: what Write produces, TryRead has to accept, or a written level
    /// can't be loaded.
    /// </summary>
    sealed record Form<T>(Func<T, string> Write, TryRead<T> TryRead);

    static readonly Form<string> words = new(text => text, KeepText);
    static readonly Form<bool> flag = new(SectorObjectData.BoolToString, ReadFlag);
    static readonly Form<int> whole = new(value => $"{value}", Numbers.TryRead);
    /// <summary>
    /// The invariant culture keeps the decimal point a point, whatever the language of the machine.
    /// </summary>
    static readonly Form<float> number = new(
        value => value.ToString(CultureInfo.InvariantCulture),
        Numbers.TryRead
    );

    /// <summary>A broken number that the text holds as a whole one.</summary>
    static readonly Form<float> rounded = new(value => $"{Numbers.Round(value)}", ReadWhole);

    /// <summary>
    /// Has to stay below the forms: static fields are initialized from top to bottom, and a form
    /// declared later would still be null here.
    /// </summary>
    static readonly Column[] all =
    [
        Of(rounded, (ref it) => ref it.Health, it => ref it.health),
        Of(whole, (ref it) => ref it.Strength, it => ref it.strength),
        Of(whole, (ref it) => ref it.Reward, it => ref it.rewardValue),
        Of(flag, (ref it) => ref it.EnableMaxHealth, it => ref it.enableMaxHealth),
        Of(whole, (ref it) => ref it.MaxHealthValue, it => ref it.maxHealthValue),
        Of(flag, (ref it) => ref it.EnableMaxStr, it => ref it.enableMaxStr),
        Of(whole, (ref it) => ref it.MaxStrValue, it => ref it.maxStrValue),
        Of(flag, (ref it) => ref it.EnableMaxMoney, it => ref it.enableMaxMoney),
        Of(whole, (ref it) => ref it.MaxMoneyValue, it => ref it.maxMoneyValue),
        Of(number, (ref it) => ref it.AdditionalMultiplier, it => ref it.additionalMultiplier),
        Of(flag, (ref it) => ref it.IgnoreStarMoney, it => ref it.ignoreStarMoney),
        Of(flag, (ref it) => ref it.CanAddMoney, it => ref it.canAddMoney),
        Of(flag, (ref it) => ref it.IgnoreHealthLimit, it => ref it._ignoreHealthLimit),
        Of(flag, (ref it) => ref it.CanAddSliceTarget, it => ref it.canAddSliceTarget),
        Of(flag, (ref it) => ref it.ShowHealth, it => ref it.showHealth),
        Of(flag, (ref it) => ref it.IsImmuneHelper, it => ref it.isImmuneHelper),
        Of(flag, (ref it) => ref it.IsBoss, it => ref it.isBoss),
        Of(number, (ref it) => ref it.PercentValue, it => ref it.percentValue),
        Of(words, (ref it) => ref it.MyID, it => ref it.myID),
    ];

    public static SliceTargetSpawnData Of(SliceTargetBase target)
    {
        var record = new SliceTargetSpawnData { IsSliceTarget = true };
        foreach (var column in all)
            column.Take(target, ref record);
        return record;
    }

    /// <summary>
    /// The record is a copy, so the references point into that copy and the caller's stays as it
    /// was. IsSliceTarget isn't looked at; checking it is up to the caller.
    /// </summary>
    public static void Give(SliceTargetSpawnData record, SliceTargetBase target)
    {
        foreach (var column in all)
            column.Give(ref record, target);
    }

    /// <summary>The first entry says whether it is a target at all.</summary>
    public static IEnumerable<string> Write(SliceTargetSpawnData record) =>
        all.Select(column => column.Write(ref record))
            .Prepend(SectorObjectData.BoolToString(record.IsSliceTarget));

    /// <summary>
    /// Stops at the first column that can't be read. The record then holds the columns before it
    /// and zeros after it, so use it only when the result is true.
    /// </summary>
    public static bool TryReadRecord(string[] texts, out SliceTargetSpawnData record)
    {
        // Default skips the record's field initializers: Health starts at 0 here, not 10, and MyID
        // at null until its column is read.
        record = default;
        // The flag in front takes one more entry: 19 columns need at least 20 texts. Further
        // entries are ignored.
        if (texts.Length <= all.Length)
            return false;
        record.IsSliceTarget = SectorObjectData.StringToBool(texts[0]);
        for (int i = 0; i < all.Length; i++)
            if (!all[i].Read(texts[i + 1], ref record))
                return false;
        return true;
    }

    static Column<T> Of<T>(Form<T> form, InRecord<T> inRecord, InTarget<T> inTarget) =>
        new(form, inRecord, inTarget);

    static bool KeepText(ReadOnlySpan<char> text, out string value)
    {
        value = text.ToString();
        return true;
    }

    /// <summary>
    /// Never fails: "1" is true, and anything else, such as "0", "true" or an empty text, is false.
    /// </summary>
    static bool ReadFlag(ReadOnlySpan<char> text, out bool value)
    {
        value = text is "1";
        return true;
    }

    /// <summary>
    /// Parses as an int and widens it to float, which is exact up to 16,777,216.
    /// </summary>
    static bool ReadWhole(ReadOnlySpan<char> text, out float value)
    {
        bool isWhole = Numbers.TryRead(text, out int number);
        value = number;
        return isWhole;
    }

    /// <summary>
    /// Hides the type of the value, so that columns of text, flags and numbers fit into one array.
    /// </summary>
    abstract class Column
    {
        public abstract void Take(SliceTargetBase target, ref SliceTargetSpawnData record);
        public abstract void Give(ref SliceTargetSpawnData record, SliceTargetBase target);
        public abstract string Write(ref SliceTargetSpawnData record);
        public abstract bool Read(string text, ref SliceTargetSpawnData record);
    }

    sealed class Column<T>(Form<T> form, InRecord<T> inRecord, InTarget<T> inTarget) : Column
    {
        public override void Take(SliceTargetBase target, ref SliceTargetSpawnData record) =>
            inRecord(ref record) = inTarget(target);

        public override void Give(ref SliceTargetSpawnData record, SliceTargetBase target) =>
            inTarget(target) = inRecord(ref record);

        public override string Write(ref SliceTargetSpawnData record) =>
            form.Write(inRecord(ref record));

        /// <summary>
        /// The parser writes straight into the record's field, even when it then reports failure.
        /// </summary>
        public override bool Read(string text, ref SliceTargetSpawnData record) =>
            form.TryRead(text, out inRecord(ref record));
    }
}
