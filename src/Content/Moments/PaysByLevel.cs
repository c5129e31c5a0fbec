using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>A pickup whose worth grows from level to level as that of targets does.</summary>
public sealed class PaysByLevel : Component
{
    /// <summary>Where the worth of targets ends.</summary>
    const int Most = 110;

    protected override void OnCreated()
    {
        if (Singleton.Get<GameManager>()?.CoreSaveData is { } core)
            Get<CollectableBase>()!.increaseRatePerLevel = Math.Clamp(
                core.ActiveSectorLevel - core.ActiveBonusSectorLevel,
                0,
                Most
            );
    }
}
