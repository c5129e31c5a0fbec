namespace Ashbrand.Engine;

/// <summary>
/// Ground that doesn't lie at height 0: a raised road, a ramp, a hole. It begins at its entity and goes ahead. Soft
/// shades lie on it, and what flies near it isn't cut by it.
/// </summary>
public sealed class Ground : Component
{
    /// <summary>Metres to each side, and ahead.</summary>
    public float HalfWidth;
    public float Length;

    /// <summary>Where it begins, above its entity.</summary>
    public float Height;

    /// <summary>Metres up for each metre ahead.</summary>
    public float Slope;

    /// <summary>How much higher it lies so many metres aside, if it isn't flat.</summary>
    public Func<float, float>? Bend;

    /// <summary>No shade falls into it.</summary>
    public bool IsHole;

    /// <summary>Null where the ground lies at 0.</summary>
    internal static Ground? Below(Vector3 place)
    {
        for (int i = 0; i < Stage.Grounds.Count; i++)
            if (Stage.Grounds[i].Holds(place))
                return Stage.Grounds[i];
        return null;
    }

    bool Holds(Vector3 place)
    {
        var way = place - Entity.Position;
        return way.Z >= 0 && way.Z < Length && MathF.Abs(way.X) <= HalfWidth;
    }

    /// <summary>The place right above or below, also beyond its edges.</summary>
    internal Vector3 Touch(Vector3 place)
    {
        var start = Entity.Position;
        float bend = Bend?.Invoke(place.X - start.X) ?? 0;
        return place with { Y = start.Y + Height + Slope * (place.Z - start.Z) + bend };
    }

    protected internal override void OnSwitchedOn() => Stage.Grounds.Add(this);

    protected internal override void OnSwitchedOff() => Stage.Grounds.Remove(this);
}
