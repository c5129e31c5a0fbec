namespace Ashbrand.Engine;

/// <summary>
/// Something of a target that can change over time. `Between` must work outside 0..1 too, since some
/// eases go past the end.
/// </summary>
sealed record Property<TTarget, TValue>(
    Func<TTarget, TValue> Get,
    Action<TTarget, TValue> Set,
    Func<TValue, TValue, float, TValue> Between
)
{
    /// <summary>For what can be shaken: the value with an offset on top.</summary>
    public Func<TValue, Vector3, TValue>? Offset { get; init; }
}
