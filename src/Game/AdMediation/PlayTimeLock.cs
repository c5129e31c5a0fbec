using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>Keeps advertisements back until the player has played for a while, all sessions counted.</summary>
sealed class PlayTimeLock
{
    const long MillisecondsInASecond = 1000;

    /// <summary>In seconds.</summary>
    public int Remaining { get; private set; }
    public bool IsLocked { get; private set; }

    public void Start(Component host, int seconds)
    {
        long played = (QuendalCore.Instance?.TimeSpend ?? 0) / MillisecondsInASecond;
        Remaining = (int)(seconds - played);
        IsLocked = Remaining > 0;
        if (IsLocked)
            host.Run(CountDown());
    }

    /// <summary>It opens one second after the last one was counted.</summary>
    IEnumerator<Wait?> CountDown()
    {
        while (IsLocked)
        {
            yield return Wait.RealSeconds(1);
            if (Remaining > 0)
                Remaining--;
            else
                IsLocked = false;
        }
    }
}
