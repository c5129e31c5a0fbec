namespace Ashbrand.Engine;

/// <summary>Components in the order in which they came on stage.</summary>
sealed class StageList<T>
    where T : Component
{
    readonly List<T> components = [];

    public int Count => components.Count;
    public T this[int index] => components[index];

    public void Add(T component) => components.Add(component);

    /// <summary>The youngest leave first when a scene ends, so it looks from the end.</summary>
    public void Remove(T component)
    {
        for (int i = components.Count - 1; i >= 0; i--)
            if (ReferenceEquals(components[i], component))
            {
                components.RemoveAt(i);
                return;
            }
    }

    public void Clear() => components.Clear();
}
