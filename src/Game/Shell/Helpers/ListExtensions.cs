/*
 * Draws random items from a list, with or without taking them out.
 */
namespace Ashbrand.Game.Shell;

public static partial class ListExtensions
{
    /// <summary>The list must not be empty.</summary>
    public static T VlRandomItem<T>(this IReadOnlyList<T> list) => list[Dice.Int(0, list.Count)];

    public static T VlRandomItemRemove<T>(this List<T> list)
    {
        var item = list.VlRandomItem();
        // Removes the first equal item, which need not be the drawn index.
        list.Remove(item);
        return item;
    }
}
