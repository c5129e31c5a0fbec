using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>
/// A pickup that comes down behind a fast player flies after him: he had no chance to run to it.
/// </summary>
public sealed class CatchesUp : Component
{
    /// <summary>Metres a second; no sword is as fast.</summary>
    const float Pace = 18;

    public CollectableBase Pickup = null!;

    bool hasLanded;

    protected override void OnFrame()
    {
        if (Pickup.MyCollider is not { On: true } || Singleton.Get<Player>() is not { } player)
            return;
        var way = player.Entity.Position - Entity.Position;
        if (!hasLanded && way.Z < 0)
        {
            On = false;
            return;
        }
        hasLanded = true;
        Entity.Move(Mix.Direction(way) * MathF.Min(Pace * Clock.Delta, way.Length()));
    }
}
