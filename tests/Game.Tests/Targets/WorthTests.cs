/*
 * Tests how a target's health, strength and reward are worked out when it appears: growth by
 * level, caps, and extra hardness from remote settings. All of it happens inside Grow, so the save
 * data or the remote config has to be in place before that call. AtLevel does this for the level
 * tests; the last test prepares its own game.
 */
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Tests.Targets;

public class WorthTests
{
    static SliceTargetDefault AtLevel(int level, Action<SliceTargetDefault>? set = null)
    {
        _ = new Orchard(game =>
        {
            // The bonus levels are taken off the sector level, so the 2 on both sides cancel out
            // and leave the level asked for.
            game.CoreSaveData.SectorLevel = level + 2;
            game.CoreSaveData.BonusSectorLevel = 2;
        });
        return Orchard.Grow(it =>
        {
            (it.health, it.strength, it.rewardValue) = (10, 1, 1);
            set?.Invoke(it);
        });
    }

    /// <summary>
    /// Each level adds 1.2 health, .2 strength and about a third of a coin: at level 10 that is 22,
    /// 3 and 4, with fractions dropped from the reward.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 1, 1)]
    [InlineData(10, 22, 3, 4)]
    [InlineData(100, 130, 21, 34)]
    public void GrowsWithTheLevel(int level, float health, int strength, int reward)
    {
        var target = AtLevel(level);
        Assert.Equal(
            (health, strength, reward),
            (target.health, target.strength, target.rewardValue)
        );
        Assert.Equal((health, health), (target.CurrentHealth, target.MaxHealth));
    }

    [Fact]
    public void StopsAtItsCaps()
    {
        void Cap(SliceTargetDefault it)
        {
            it.enableMaxHealth = it.enableMaxStr = it.enableMaxMoney = true;
            (it.maxHealthValue, it.maxStrValue, it.maxMoneyValue) = (50, 5, 12);
        }
        // Uncapped, level 100 would give 130, 21 and 34.
        var target = AtLevel(100, Cap);
        Assert.Equal((50, 5, 12), (target.CurrentHealth, target.strength, target.rewardValue));

        // A multiplier of 9 on top of the base makes tenfold values: health 100 passes its cap of
        // 50 because of the flag, strength 10 is cut to 5, and reward 10 stays below 12.
        target = AtLevel(
            0,
            it =>
            {
                Cap(it);
                it.additionalMultiplier = 9;
                it._ignoreHealthLimit = true;
            }
        );
        Assert.Equal((100, 5, 10), (target.CurrentHealth, target.strength, target.rewardValue));
    }

    /// <summary>
    /// The first number is the percentage added to strength, the second to health: 20 becomes 22
    /// and 10 becomes 15. If a part is missing or isn't a number, neither value changes.
    /// </summary>
    [Theory]
    [InlineData("10#50", 15, 22)]
    [InlineData("10", 10, 20)]
    [InlineData("x#50", 10, 20)]
    public void IsHarderForThoseWhoTakeRewards(string settings, float health, int strength)
    {
        _ = new Orchard();
        // Keys and values belong together by position.
        var data = new
        {
            tag = "test",
            data = new { keys = new[] { Switch, Settings }, values = new[] { "true", settings } },
        };
        RemoteConfig.GetInstance().Init(System.Text.Json.JsonSerializer.Serialize(data));
        var game = Singleton.Get<GameManager>()!;
        // Set through reflection before the target grows, because the hardness depends on this
        // level.
        typeof(GameManager).GetProperty(nameof(game.OfferLevel))!.SetValue(game, 1);
        var target = Orchard.Grow(it => (it.health, it.strength) = (10, 20));
        Assert.Equal((health, strength), (target.CurrentHealth, target.strength));
    }

    const string Switch = "v22_enable_rewarded_based_slice_target_hardness";
    const string Settings = "v22_rewarded_based_slice_target_hardness_settings";
}
