namespace Ashbrand.Game.Shell;

public static class ListExtensions
{
    /// <summary>The list must not be empty.</summary>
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

    /// <summary>The first `item` must be in the list.</summary>
    public static void VlAddBeforeOf<T>(this IList<T> list, T item, T newItem) =>
        list.Insert(list.IndexOf(item), newItem);

    /// <summary>At the front when `item` is not in the list.</summary>
    public static void VlAddAfterOf<T>(this IList<T> list, T item, T newItem) =>
        list.Insert(list.IndexOf(item) + 1, newItem);
}
