namespace Ashbrand.Game.Shell;

/// <summary>
/// A map that content fills and templates carry. Between copies the map is the truth; the two lists
/// mirror it.
/// </summary>
public sealed class SerializedDictionary<TKey, TValue> : Dictionary<TKey, TValue>, ICopyAware
    where TKey : notnull
{
    public List<TKey> keys = [];
    public List<TValue> values = [];

    public void OnBeforeSerialize()
    {
        keys = [.. Keys];
        values = [.. Values];
    }

    public void OnAfterDeserialize()
    {
        Clear();
        if (keys.Count != values.Count)
            throw new FormatException(
                $"there are {keys.Count} keys and {values.Count} values after deserialization. "
                    + "Make sure that both key and value types are serializable."
            );
        for (int i = 0; i < keys.Count; i++)
            Add(keys[i], values[i]);
    }

    void ICopyAware.BeforeCopy() => OnBeforeSerialize();

    void ICopyAware.AfterCopy() => OnAfterDeserialize();
}
