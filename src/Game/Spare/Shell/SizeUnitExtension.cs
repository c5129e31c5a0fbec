/*
 * Formats a byte count in the chosen unit with two decimals and a point in every culture: 1536 in
 * `KB` gives 1.50.
 */
using System.Globalization;

namespace Ashbrand.Game.Shell;

/// <summary>Nobody calls it.</summary>
public static class SizeUnitExtension
{
    public static string ToSize(this long value, SizeUnits unit) =>
        (value / Math.Pow(1024, (int)unit)).ToString("0.00", CultureInfo.InvariantCulture);
}

/// <summary>
/// The order matters: each member's number is its power of 1024, from 0 for `Byte` to 8 for `YB`.
/// </summary>
public enum SizeUnits
{
    Byte,
    KB,
    MB,
    GB,
    TB,
    PB,
    EB,
    ZB,
    YB,
}
