namespace Ashbrand.Game.Shell;

public static class ListExtensions
{
    /// The list must not be empty.
    public static T VlRandomItem<T>(this IReadOnlyList<T> list) => list[Dice.Int(0, list.Count)];

    public static T VlRandomItemRemove<T>(this List<T> list)
    {
        var item = list.VlRandomItem();
        list.Remove(item);
        return item;
    }

    public static void VlShuffle<T>(this IList<T> list)
    {
        for (int i = 0; i < list.Count - 1; i++)
        {
            int other = i + Dice.Int(0, list.Count - i);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    public static void VlAddToFront<T>(this IList<T> list, T item) => list.Insert(0, item);

    /// The first `item` must be in the list.
    public static void VlAddBeforeOf<T>(this IList<T> list, T item, T newItem) =>
        list.Insert(list.IndexOf(item), newItem);

    /// At the front when `item` is not in the list.
    public static void VlAddAfterOf<T>(this IList<T> list, T item, T newItem) =>
        list.Insert(list.IndexOf(item) + 1, newItem);
}
