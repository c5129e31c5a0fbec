namespace Ashbrand.Engine;

/// <summary>A condition on a parameter of an animator.</summary>
public readonly record struct If
{
    readonly bool isOn;

    If(string name, bool isOn)
    {
        this.isOn = isOn;
        Id = Animator.Id(name);
    }

    internal int Id { get; }

    /// <summary>A flag that is on, or a trigger that waits; the change uses it up.</summary>
    public static If Is(string name) => new(name, true);

    public static If Not(string name) => new(name, false);

    internal bool Holds(AnimatorValues values) =>
        (values.Get(Id) != 0 || values.HasTrigger(Id)) == isOn;
}
