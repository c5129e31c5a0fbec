using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Moments;

/// <summary>
/// A long blade sweeps over most of the road. What stands on one side of a moment counts its blows only while
/// the hand itself has come to that side.
/// </summary>
public sealed class StruckFromItsSide : Component
{
    /// <summary>Metres of the hand from the middle of the moment.</summary>
    const float Aside = .4f;

    public Collider Struck = null!;

    Player? player;

    protected override void OnFrame()
    {
        player ??= Singleton.Get<Player>();
        if (player is not { } hero || Entity.Parent is not { } moment)
            return;
        float hand = hero.Entity.Position.X - moment.Position.X;
        Struck.On = hand * MathF.Sign(Entity.LocalPosition.X) > Aside;
    }
}
