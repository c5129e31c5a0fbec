namespace Ashbrand.Game.Shell;

/// <summary>Nobody outside of this folder calls it.</summary>
public static class TimeHelper
{
    const int SecondsWithoutHours = 7200;

    /// <summary>12:34; from two hours on 02:00:00.</summary>
    public static string ConvertSecondsToTimerString(int targetSeconds)
    {
        int minutes = targetSeconds / 60;
        int seconds = targetSeconds % 60;
        return targetSeconds < SecondsWithoutHours
            ? $"{minutes:00}:{seconds:00}"
            : $"{minutes / 60:00}:{minutes % 60:00}:{seconds:00}";
    }

    /// <summary>Whole seconds until `targetDuration` has passed since `startTime`, in game time.</summary>
    public static int GetRemainingDuration(int targetDuration, int startTime) =>
        Math.Max(targetDuration + startTime - (int)Clock.Now, 0);
}
