/*
 * Copies arrays, lists, sets, queues, stacks, dictionaries and boxed structs for CopyRule, which
 * picks the rule by type. Each rule for a collection makes the new container, notes it in the
 * CopyWork and only then maps the items, because an item that leads back to the container must
 * find the copy instead of starting another. Where the items cannot change, arrays and lists stop
 * after the plain copy.
 */
namespace Ashbrand.Engine;

sealed class ArrayRule<T> : CopyRule
{
    public override object Copy(object original, CopyWork work)
    {
        var copy = (T[])((T[])original).Clone();
        work.Note(original, copy);
        if (Items<T>.MayChange)
            foreach (ref var item in copy.AsSpan())
                item = work.Map(item);
        return copy;
    }
}

/// <summary>An array with more than one dimension.</summary>
sealed class GridRule : CopyRule
{
    public override object Copy(object original, CopyWork work)
    {
        var copy = (Array)((Array)original).Clone();
        work.Note(original, copy);
        if (MayChange(copy.GetType().GetElementType()!))
            MapLine(copy, new int[copy.Rank], 0, work);
        return copy;
    }

    /// <summary>
    /// Each level walks one dimension and the innermost writes: a grid of 2 by 3 makes two inner
    /// walks of three items. All levels share place.
    /// </summary>
    static void MapLine(Array grid, int[] place, int dimension, CopyWork work)
    {
        for (int i = grid.GetLowerBound(dimension); i <= grid.GetUpperBound(dimension); i++)
        {
            place[dimension] = i;
            if (dimension + 1 < grid.Rank)
                MapLine(grid, place, dimension + 1, work);
            else
                grid.SetValue(work.Map(grid.GetValue(place)), place);
        }
    }
}

sealed class ListRule<T> : CopyRule
{
    public override object Copy(object original, CopyWork work)
    {
        var copy = new List<T>((List<T>)original);
        work.Note(original, copy);
        if (Items<T>.MayChange)
            for (int i = 0; i < copy.Count; i++)
                copy[i] = work.Map(copy[i]);
        return copy;
    }
}

sealed class SetRule<T> : CopyRule
{
    public override object Copy(object original, CopyWork work)
    {
        var set = (HashSet<T>)original;
        var copy = new HashSet<T>(set.Count, set.Comparer);
        work.Note(original, copy);
        // Mapped items may hash differently, so the set is built up anew; those that become equal
        // merge.
        foreach (var item in set)
            copy.Add(work.Map(item));
        return copy;
    }
}

sealed class QueueRule<T> : CopyRule
{
    public override object Copy(object original, CopyWork work)
    {
        var queue = (Queue<T>)original;
        var copy = new Queue<T>(queue.Count);
        work.Note(original, copy);
        foreach (var item in queue)
            copy.Enqueue(work.Map(item));
        return copy;
    }
}

/// <summary>
/// Pushed as 1, 2, 3, a stack is walked as 3, 2, 1; Reverse gives 1, 2, 3 again, which leaves 3 on
/// top of the copy.
/// </summary>
sealed class StackRule<T> : CopyRule
{
    public override object Copy(object original, CopyWork work)
    {
        var copy = new Stack<T>();
        work.Note(original, copy);
        // A stack shows its last one first.
        foreach (var item in ((Stack<T>)original).Reverse())
            copy.Push(work.Map(item));
        return copy;
    }
}

sealed class MapRule<TKey, TValue> : CopyRule
    where TKey : notnull
{
    public override object Copy(object original, CopyWork work)
    {
        var map = (Dictionary<TKey, TValue>)original;
        var copy = new Dictionary<TKey, TValue>(map.Count, map.Comparer);
        work.Note(original, copy);
        // Setting by key lets the last win if two keys become equal, where Add would throw.
        foreach (var (key, value) in map)
            copy[work.Map(key)] = work.Map(value);
        return copy;
    }
}

/// <summary>A struct in a field that may hold anything.</summary>
sealed class BoxRule<T> : CopyRule
{
    /// <summary>
    /// Unboxing makes a copy whose fields Map can change, and the result gets a box of its own. It
    /// is not noted, so two fields that share a box get one each.
    /// </summary>
    public override object Copy(object original, CopyWork work) => work.Map((T)original)!;
}
