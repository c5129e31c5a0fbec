using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Moments;

/// <summary>
/// Blades reach far ahead, and longer ones farther. Here they count only once the hand itself has come,
/// and only on its way.
/// </summary>
public sealed class WaitsForHand : Component
{
    /// <summary>Off until then.</summary>
    public Collider Place = null!;

    // The way, in metres from the middle of the road.
    public float Left = float.NegativeInfinity;
    public float Right = float.PositiveInfinity;

    Player? player;

    protected override void OnFrame()
    {
        player ??= Singleton.Get<Player>();
        if (player is not { } hero || hero.Entity.Position.Z < Entity.Position.Z)
            return;
        float x = hero.Entity.Position.X;
        Place.On = x >= Left && x < Right;
        On = false;
    }
}
