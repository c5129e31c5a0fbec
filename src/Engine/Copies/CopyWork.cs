namespace Ashbrand.Engine;

/// <summary>One copy that is being made: it knows what stands for what.</summary>
sealed class CopyWork
{
    const int MostKept = 500;
    static readonly Stack<CopyWork> spare = new();

    /// <summary>
    /// Two who share a list or a lambda's variables share them in the copy too, and circles end.
    /// </summary>
    readonly Dictionary<object, object> made = new(ReferenceEqualityComparer.Instance);

    public static CopyWork Begin() => spare.TryPop(out var work) ? work : new CopyWork();

    public void End()
    {
        // Clearing a map takes as long as it ever was.
        if (made.Count > MostKept)
            return;
        made.Clear();
        spare.Push(this);
    }

    public void Note(object original, object copy) => made[original] = copy;

    /// <summary>What the copy holds in place of this value.</summary>
    public T Map<T>(T value)
    {
        if (!Items<T>.MayChange)
            return value;
        if (!typeof(T).IsValueType)
            return (T)Map((object?)value)!;
        Items<T>.MapFields(ref value, this);
        return value;
    }

    public object? Map(object? value)
    {
        switch (value)
        {
            case null:
                return null;
            case Entity entity:
                return entity.Twin ?? entity;
            case Component component:
                return component.Twin ?? component;
        }
        if (made.TryGetValue(value, out var copy))
            return copy;
        return value is DataAsset
            ? value
            : CopyRule.Of(value.GetType())?.Copy(value, this) ?? value;
    }

    [OnReset]
    static void Clear() => spare.Clear();
}
