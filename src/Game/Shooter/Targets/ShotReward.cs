using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>Money for what was shot to its end; the boost of double income counts.</summary>
public static class ShotReward
{
    public static void Pay(int value, Vector3 point, bool isShown = true)
    {
        if (Singleton.Get<ScoreManager>() is not { } scores)
            return;
        var numbers = CoinSpawner.Instance;
        if (scores.IsDoubleIncomeActive)
            numbers?.DamageNumberBonus?.Show(value, point);
        scores.IncreaseScore(scores.IsDoubleIncomeActive ? 2 * value : value);
        if (isShown)
            numbers?.DamageNumber?.Show(value, point);
    }
}
