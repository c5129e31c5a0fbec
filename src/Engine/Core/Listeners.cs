namespace Ashbrand.Engine;

/// <summary>
/// A list of who wants to hear of something. `Wire` is for content: wired entries come first and
/// travel into copies, aimed at the copy's own parts. `Add` is for code.
/// </summary>
public abstract class ListenerList<TCall>
    where TCall : Delegate
{
    // Arrays that are replaced, never changed: raising walks the one that was there at the start.
    TCall[] wired = [];
    TCall[] added = [];

    internal TCall[] Wired
    {
        get => wired;
        set => wired = value;
    }

    private protected TCall[] Added => added;

    public int Count => wired.Length + added.Length;

    public void Wire(TCall listener) => wired = [.. wired, listener];

    public void Add(TCall listener) => added = [.. added, listener];

    /// <summary>Takes the last equal entry; an absent one does nothing.</summary>
    public void Remove(TCall listener)
    {
        if (!Take(ref added, listener))
            Take(ref wired, listener);
    }

    static bool Take(ref TCall[] list, TCall listener)
    {
        int index = Array.LastIndexOf(list, listener);
        if (index < 0)
            return false;
        list = [.. list[..index], .. list[(index + 1)..]];
        return true;
    }

    /// <summary>Empties the list, wired entries included.</summary>
    public void Clear() => wired = added = [];

    private protected static void Report(Exception failure, TCall listener) =>
        Log.Error(
            failure,
            $"Listener {listener.Method.DeclaringType?.Name}.{listener.Method.Name}"
        );
}

public sealed class Listeners : ListenerList<Action>
{
    public void Raise()
    {
        var (first, then) = (Wired, Added);
        foreach (var listener in first)
            Call(listener);
        foreach (var listener in then)
            Call(listener);
    }

    static void Call(Action listener)
    {
        try
        {
            listener();
        }
        catch (Exception failure)
        {
            Report(failure, listener);
        }
    }
}

public sealed class Listeners<T> : ListenerList<Action<T>>
{
    public void Raise(T value)
    {
        var (first, then) = (Wired, Added);
        foreach (var listener in first)
            Call(listener, value);
        foreach (var listener in then)
            Call(listener, value);
    }

    static void Call(Action<T> listener, T value)
    {
        try
        {
            listener(value);
        }
        catch (Exception failure)
        {
            Report(failure, listener);
        }
    }
}

public sealed class Listeners<T1, T2> : ListenerList<Action<T1, T2>>
{
    public void Raise(T1 one, T2 two)
    {
        var (first, then) = (Wired, Added);
        foreach (var listener in first)
            Call(listener, one, two);
        foreach (var listener in then)
            Call(listener, one, two);
    }

    static void Call(Action<T1, T2> listener, T1 one, T2 two)
    {
        try
        {
            listener(one, two);
        }
        catch (Exception failure)
        {
            Report(failure, listener);
        }
    }
}
