namespace Ashbrand.Engine;

/// <summary>
/// A method of something in the tree becomes the same method of its copy. The variables that a lambda
/// captured are copied with it.
/// </summary>
sealed class DelegateRule : CopyRule
{
    public override object Copy(object original, CopyWork work)
    {
        var call = (Delegate)original;
        return call.HasSingleTarget
            ? Aim(call, work)
            : Delegate.Combine([.. call.GetInvocationList().Select(one => Aim(one, work))])!;
    }

    static Delegate Aim(Delegate call, CopyWork work)
    {
        object? target = work.Map(call.Target);
        return target == call.Target
            ? call
            : Delegate.CreateDelegate(call.GetType(), target, call.Method);
    }
}

/// <summary>Wired listeners travel, those added by running code stay behind.</summary>
sealed class ListenersRule<TList, TCall> : CopyRule
    where TList : ListenerList<TCall>, new()
    where TCall : Delegate
{
    public override object Copy(object original, CopyWork work)
    {
        var copy = new TList();
        work.Note(original, copy);
        var wired = ((TList)original).Wired;
        if (wired.Length > 0)
            copy.Wired = work.Map(wired);
        return copy;
    }
}
