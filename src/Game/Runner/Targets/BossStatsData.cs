using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

public sealed class BossStats
{
    public string bossName = "MELKOR";
    public int health = 100;
    public int str = 10;
    public int damage = 1;
    public int reward = 100;

    /// <summary>Percents of the health that a hit takes.</summary>
    public float takeDamagePercent = 5;
}

/// <summary>The bosses of the run, one after another. The last one comes again and again.</summary>
public sealed class BossStatsData : SingletonDataAsset<BossStatsData>
{
    public List<BossStats> bossStatsList = [];

    public BossStats Of(int bossLevel) =>
        bossStatsList.Count == 0
            ? new BossStats()
            : bossStatsList[Math.Clamp(bossLevel, 0, bossStatsList.Count - 1)];
}
