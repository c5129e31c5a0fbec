namespace Ashbrand.Engine;

/// <summary>An offset over time that begins and ends at nothing.</summary>
interface ISwaying
{
    /// <summary>`u` is the share of the time, `ease` how to go from one step to the next.</summary>
    Vector3 At(float u, Ease ease);
}

/// <summary>Swings a place around its rest value and always returns there.</summary>
sealed class Sway<TValue>(
    Entity entity,
    Property<Entity, TValue> property,
    ISwaying swaying,
    float seconds
) : Tween(seconds), ISway
{
    TValue rest = default!;
    bool knowsRest;

    private protected override bool HasTarget => entity.IsAlive();

    internal override void ReadStart()
    {
        if (!knowsRest)
            rest = Sways.Running(entity, property) is Sway<TValue> other
                ? other.rest
                : property.Get(entity);
        knowsRest = true;
        Sways.Add(this);
    }

    public bool Changes(Entity other, object otherProperty) =>
        IsRunning && entity == other && ReferenceEquals(property, otherProperty);

    public bool IsOver => !IsRunning;

    private protected override void Show(float share) =>
        property.Set(
            entity,
            share == 1 ? rest : property.Offset!(rest, swaying.At(share, Ease ?? default))
        );

    private protected override void Settle() => property.Set(entity, rest);
}

interface ISway
{
    bool Changes(Entity entity, object property);
    bool IsOver { get; }
}

/// <summary>
/// One that starts while another swings the same value takes over its rest. Otherwise a target that is
/// shaken again at every hit would drift away.
/// </summary>
static class Sways
{
    static readonly List<ISway> running = [];

    public static void Add(ISway sway)
    {
        running.RemoveAll(other => other.IsOver);
        if (!running.Contains(sway))
            running.Add(sway);
    }

    public static ISway? Running(Entity entity, object property)
    {
        foreach (var sway in running)
            if (sway.Changes(entity, property))
                return sway;
        return null;
    }

    [OnReset]
    static void Clear() => running.Clear();
}
