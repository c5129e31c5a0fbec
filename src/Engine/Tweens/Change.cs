/*
 * Moves a property from a start value to `to`. The start comes from the constructor or is read
 * once by `ReadStart`. `Show` then eases the share, lets `At` blend the two values and writes the
 * result to the target.
 */
namespace Ashbrand.Engine;

/// <summary>Brings one property of a target from where it is to a value.</summary>
class Change<TTarget, TValue>(
    TTarget target,
    Property<TTarget, TValue> property,
    TValue to,
    float seconds
) : Tween(seconds)
    where TTarget : class
{
    TValue from = default!;
    bool knowsFrom;

    public Change(
        TTarget target,
        Property<TTarget, TValue> property,
        TValue from,
        TValue to,
        float seconds
    )
        : this(target, property, to, seconds)
    {
        this.from = from;
        knowsFrom = true;
    }

    private protected sealed override bool HasTarget =>
        target switch
        {
            Entity entity => entity.IsAlive(),
            Component component => component.IsAlive(),
            _ => true,
        };

    internal sealed override void ReadStart()
    {
        // A second call must not take a value already on its way as the start.
        if (knowsFrom)
            return;
        from = property.Get(target);
        knowsFrom = true;
    }

    private protected sealed override void Show(float share) =>
        property.Set(target, At(from, to, Eased(share)));

    /// <summary>
    /// `share` is already eased; at 1 the exact `to` is returned, free of rounding.
    /// </summary>
    private protected virtual TValue At(TValue from, TValue to, float share) =>
        share == 1 ? to : property.Between(from, to, share);
}
