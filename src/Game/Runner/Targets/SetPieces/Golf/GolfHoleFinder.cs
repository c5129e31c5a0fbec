using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// Knows the holes in its sensor ahead of a ball. Those that it holds at the same time lie side by side: the
/// way along the road comes from the first one.
/// </summary>
public sealed class GolfHoleFinder : Component
{
    const float FarAway = 9999;

    /// <summary>In the order in which they came in.</summary>
    readonly List<Entity> holes = [];

    protected override void OnSensorBegan(in Contact contact)
    {
        if (IsHole(contact))
            holes.Add(contact.Entity);
    }

    protected override void OnSensorEnded(in Contact contact)
    {
        if (IsHole(contact))
            holes.Remove(contact.Entity);
    }

    static bool IsHole(in Contact contact) =>
        VelmorObjectHelper.TryToGetObj<GolfHoleController>(contact.Entity.Id, out _);

    public bool TryGetZPos(out float targetZPos)
    {
        ForgetRemoved();
        targetZPos = holes.Count > 0 ? holes[0].Position.Z : 0;
        return holes.Count > 0;
    }

    /// <summary>Of the one that is nearest across the road.</summary>
    public bool TryGetXPos(float currentX, out float targetXPos)
    {
        ForgetRemoved();
        targetXPos = 0;
        float nearest = FarAway;
        foreach (var hole in holes)
        {
            float away = MathF.Abs(hole.Position.X - currentX);
            if (away < nearest)
                (nearest, targetXPos) = (away, hole.Position.X);
        }
        return nearest < FarAway;
    }

    /// <summary>Their sensors end without a word.</summary>
    void ForgetRemoved() => holes.RemoveAll(static hole => !hole.IsAlive());
}
