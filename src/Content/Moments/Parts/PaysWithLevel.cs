using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>
/// Targets pay more from level to level, and so does what bursts, is picked up or comes out of a hole. It
/// stands above that, which is still asleep when it speaks.
/// </summary>
public sealed class PaysWithLevel : Component
{
    /// <summary>Like the rewards of targets, which end there.</summary>
    const int Most = 111;

    protected override void OnCreated()
    {
        int times = Math.Clamp(1 + SliceTargetBase.GrowthLevel(), 1, Most);
        foreach (var target in Entity.AllBelow<BreakTargetBase>())
            target.rewardValue *= times;
        foreach (var coin in Entity.AllBelow<CollectableBase>(hidden: true))
            coin.value *= times;
        foreach (var hole in Entity.AllBelow<GolfHoleController>())
            hole.moneyValue *= times;
    }
}
