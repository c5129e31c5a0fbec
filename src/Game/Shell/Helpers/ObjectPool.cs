namespace Ashbrand.Game.Shell;

public interface IPool<T>
{
    T Pull();
    void Push(T t);
}

public interface IPoolable<T>
{
    /// <summary>Says how the object goes back to its pool.</summary>
    void Initialize(Action<T> returnAction);
    void ReturnToPool();
}

/// <summary>
/// Copies of a template that wait hidden until they are needed again. Each pull is matched by one
/// push.
/// </summary>
public sealed partial class ObjectPool<T> : IPool<T>
    where T : Component, IPoolable<T>
{
    readonly Stack<T> idle = [];
    readonly Entity template;
    readonly Action<T>? pulled;
    readonly Action<T>? pushed;
    readonly Entity? parent;
    readonly bool isDestroyable;
    readonly Action<T> push;

    /// <summary>With `isDestroyable` the idle ones may be removed by others.</summary>
    public ObjectPool(
        Entity pooledObject,
        int numToSpawn = 0,
        Entity? parent = null,
        bool isDestroyable = false
    )
        : this(pooledObject, null, null, numToSpawn, parent, isDestroyable) { }

    public ObjectPool(
        Entity pooledObject,
        Action<T>? pullObject,
        Action<T>? pushObject,
        int numToSpawn = 0,
        Entity? parent = null,
        bool isDestroyable = false
    )
    {
        template = pooledObject;
        pulled = pullObject;
        pushed = pushObject;
        this.parent = parent;
        this.isDestroyable = isDestroyable;
        push = Push;
        Spawn(numToSpawn);
    }

    public void Spawn(int numToSpawn)
    {
        for (int i = 0; i < numToSpawn; i++)
        {
            var made = Make();
            idle.Push(made);
            made.Entity.Shown = false;
        }
    }

    T Make() =>
        template.Copy(parent ?? PoolParent.Instance?.Entity).Get<T>()
        ?? throw new InvalidOperationException($"{template.Name} has no {typeof(T).Name}.");

    public T Pull()
    {
        var pooled = TakeIdle() ?? Make();
        pooled.Entity.Shown = true;
        pooled.Initialize(push);
        pulled?.Invoke(pooled);
        return pooled;
    }

    T? TakeIdle()
    {
        while (idle.TryPop(out var pooled))
            if (!isDestroyable || pooled.IsAlive())
                return pooled;
        return null;
    }

    public void Push(T t)
    {
        idle.Push(t);
        pushed?.Invoke(t);
        t.Entity.Shown = false;
    }
}

/// <summary>Where the scene keeps pooled objects that have no other parent.</summary>
public sealed class PoolParent : Component
{
    static PoolParent? instance;

    public static PoolParent? Instance =>
        instance.IsAlive() ? instance : instance = Scenes.First<PoolParent>();

    [OnReset]
    static void Clear() => instance = null;
}
