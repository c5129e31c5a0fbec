namespace Ashbrand.Engine;

/// <summary>A condition on a parameter of an animator.</summary>
public readonly record struct If
{
    enum Kind
    {
        Is,
        Not,
        Above,
        Below,
    }

    readonly Kind kind;
    readonly float limit;

    If(Kind kind, string name, float limit = 0)
    {
        this.kind = kind;
        this.limit = limit;
        Id = Animator.Id(name);
    }

    internal int Id { get; }

    /// <summary>A flag that is on, or a trigger that waits; the change uses it up.</summary>
    public static If Is(string name) => new(Kind.Is, name);

    public static If Not(string name) => new(Kind.Not, name);

    public static If Above(string name, float limit) => new(Kind.Above, name, limit);

    public static If Below(string name, float limit) => new(Kind.Below, name, limit);

    internal bool Holds(AnimatorValues values) =>
        kind switch
        {
            Kind.Is => values.Get(Id) != 0 || values.HasTrigger(Id),
            Kind.Not => values.Get(Id) == 0 && !values.HasTrigger(Id),
            Kind.Above => values.Get(Id) > limit,
            _ => values.Get(Id) < limit,
        };
}
