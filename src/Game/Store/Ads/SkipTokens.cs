using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>Tokens that stand for a watched advertisement.</summary>
public static class SkipTokens
{
    public static void Earn(int count)
    {
        Records.Upgrade.SkipRewardedCount += count;
        SaveAndTell();
    }

    /// <summary>After any change of what the player has of them.</summary>
    public static void SaveAndTell()
    {
        Records.Upgrade.Save();
        ReactiveMessageHelper.Publish(new SkipRewardedEarnedREvent());
    }
}
