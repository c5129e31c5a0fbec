/*
 * Adds the marker for money to the replacer's constants.
 */
namespace Ashbrand.Game.Flow;

public static partial class StringReplacer
{
    public const string MoneyIdentifier = "<money>";
}
