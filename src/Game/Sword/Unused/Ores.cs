namespace Ashbrand.Game.Sword;

public sealed partial class NewCostList
{
    public IReadOnlyList<MinMaxMultiplier> MinMaxMultipliers => minMaxMultipliers;

    /// <summary>Levels beyond the table cost what its last one does.</summary>
    public int GetCost(int level)
    {
        var costs = (copy ?? this).allCosts;
        return costs[Math.Clamp(level - 1, 0, costs.Count - 1)];
    }
}
