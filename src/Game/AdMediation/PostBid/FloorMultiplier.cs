/*
 * Moves a unit's floor multiplier up or down by its steps, holds it between its minimum and
 * maximum, and keeps it in a small text file for each unit name. StepUp and StepDown both go
 * through Move, which changes only dynamic units and then stores the result. TryLoad reads that
 * file back while a chain is being built, so both sides must take the name from FileOf.
 */
using System.Globalization;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>The arithmetic of floor multipliers, and the small files that keep them.</summary>
public static class FloorMultiplier
{
    const int DecimalPlaces = 4;
    const string FilePrefix = "postbid_dynamic_multiplier_";

    /// <summary>
    /// Rounds halves away from zero; zero and negative values pass unchanged, and a positive value
    /// below 0.00005 becomes 0.
    /// </summary>
    public static double Normalize(double value) =>
        value <= 0 ? value : Math.Round(value, DecimalPlaces, MidpointRounding.AwayFromZero);

    /// <summary>
    /// All three are rounded before they are compared, so the residue of repeated additions cannot
    /// decide. With limits 1 and 1.5, a value of 1.25 and a step of 0.5 give 1.75, which comes back
    /// as 1.5.
    /// </summary>
    public static double Clamp(double value, double min, double max)
    {
        value = Normalize(value);
        min = Normalize(min);
        max = Normalize(max);
        if (value < min)
            return min;
        return value > max ? max : value;
    }

    /// <summary>0 when there is none.</summary>
    public static double Of(PostBidAdUnitState? unit) =>
        unit is { FloorMultiplier: > 0 } ? Normalize(unit.FloorMultiplier) : 0;

    public static bool CanMove(double min, double max, double stepUp, double stepDown) =>
        stepDown > 0 && stepUp > 0 && min < max && min > 0 && max > 0;

    public static bool IsDynamic(PostBidAdUnitState unit) =>
        unit.DynamicMultiplierEnabled
        && CanMove(unit.MinMultiplier, unit.MaxMultiplier, unit.StepUp, unit.StepDown);

    public static bool IsAboveMin(PostBidAdUnitState unit) =>
        Normalize(unit.FloorMultiplier) > Normalize(unit.MinMultiplier);

    public static void StepDown(PostBidAdUnitState unit) => Move(unit, -unit.StepDown);

    public static void StepUp(PostBidAdUnitState unit) => Move(unit, unit.StepUp);

    static void Move(PostBidAdUnitState unit, double step)
    {
        if (!IsDynamic(unit))
            return;
        unit.FloorMultiplier = Clamp(
            unit.FloorMultiplier + step,
            unit.MinMultiplier,
            unit.MaxMultiplier
        );
        Persist(unit);
    }

    // ---- files ----

    public static string FileOf(string postbidAdUnitName)
    {
        // The prefix is cut only at the start: "postbid_x_adunit_a" becomes
        // "postbid_dynamic_multiplier_x_a". A changed rule would orphan the values already stored.
        const string Chain = "postbid_";
        string name = postbidAdUnitName.StartsWith(Chain, StringComparison.Ordinal)
            ? postbidAdUnitName[Chain.Length..]
            : postbidAdUnitName;
        return FilePrefix + name.Replace("_adunit_", "_");
    }

    static void Persist(PostBidAdUnitState unit)
    {
        if (unit is not { PersistDynamicMultiplier: true, FloorMultiplier: > 0 })
            return;
        Utils.SaveToFile(
            FileOf(unit.PostbidAdUnitName),
            Numbers.Text(Normalize(unit.FloorMultiplier), "0.####")
        );
    }

    /// <summary>A text that says no possible value is thrown away.</summary>
    public static bool TryLoad(string postbidAdUnitName, double min, double max, out double value)
    {
        value = 0;
        string file = FileOf(postbidAdUnitName);
        if (postbidAdUnitName == "" || !Utils.IsFileExists(file))
            return false;
        // The limits are those of the present settings, so a value stored under wider ones is
        // refused. NaN fails the comparisons too.
        bool isValue =
            double.TryParse(
                Utils.ReadFromFile(file)?.Trim(),
                NumberStyles.Float,
                CultureInfo.InvariantCulture,
                out double read
            )
            && read >= min
            && read <= max
            && read > 0;
        // Emptying the file makes the next load fail at parsing, and the caller keeps the
        // configured multiplier.
        if (isValue)
            value = Normalize(read);
        else
            Utils.SaveToFile(file, "");
        return isValue;
    }
}
