/*
 * Pairs starts and ends of levels before they reach `PublisherEvents`, with one flag as its whole
 * state. A start sets the flag, and a win or a fail takes it away, so a repeated start or a second
 * end goes nowhere. The number to report comes from the record of the current mode.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>Guards the reports of levels: an end counts only after its start, and once.</summary>
public sealed class PublisherEventManager : ManagerBase
{
    const int ShooterFunnelBeginNumber = 1000;

    bool isLevelStarted;

    public override void Construct() => MakeSingleton<PublisherEventManager>();

    public void LevelStarted()
    {
        if (isLevelStarted)
            return;
        isLevelStarted = true;
        // The flag is set even when there is no number, so start and end stay paired in unreported
        // levels too.
        if (LevelNumber is { } number)
            PublisherEvents.LevelStarted(number);
    }

    public void LevelWinCase()
    {
        if (TakeStart() && LevelNumber is { } number)
            PublisherEvents.LevelCompleted(number);
    }

    public void LevelFailCase()
    {
        if (TakeStart() && LevelNumber is { } number)
            PublisherEvents.LevelFailed(number);
    }

    bool TakeStart()
    {
        bool wasStarted = isLevelStarted;
        isLevelStarted = false;
        return wasStarted;
    }

    /// <summary>None when nothing is to be reported.</summary>
    static int? LevelNumber
    {
        get
        {
            var core = Records.Core;
            if (GameModeHelper.TargetOf(core) != GameModesType.Shooter)
                return core.ActiveLevelNumber + 1;
            // Shooter levels get a range of their own: stored level 0 is reported as 1001, stored
            // level 4 as 1005.
            return FlowRemote.ActivateShooterFunnel
                ? core.LevelNumberForShooter + ShooterFunnelBeginNumber + 1
                : null;
        }
    }
}
