using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>Goes along with the unit, which comes and goes with its level.</summary>
public sealed class KeepsPace : Component
{
    protected override void OnFrame()
    {
        if (PlayerManager.Instance is { } player && player.IsAlive())
            Entity.Position = new Vector3(0, 0, player.CurrentDistance);
    }
}
