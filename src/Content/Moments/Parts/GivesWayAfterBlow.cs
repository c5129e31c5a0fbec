using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>
/// Lets a target fall apart step by step after the first blow: a player who runs by seldom has time for more.
/// </summary>
public sealed class GivesWayAfterBlow : Component
{
    const float Seconds = .2f;

    /// <summary>Each step costs it what a blow does.</summary>
    public SliceTargetDefault target = null!;

    bool isStruck;

    public void Strike()
    {
        if (!isStruck)
            Later(Seconds, GiveWay);
        isStruck = true;
    }

    void GiveWay()
    {
        if (target.IsKilled)
            return;
        target.TakeDamagePercent();
        target.onSwordHitEvent.Raise();
        if (target.CurrentHealth <= 0)
            target.Kill();
        else
            Later(Seconds, GiveWay);
    }
}
