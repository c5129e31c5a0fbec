namespace Ashbrand.Game.Sword;

/// <summary>Something with levels that the player keeps. Scenes work on copies of the shipped asset.</summary>
public sealed partial class UpgradeData : DataAsset
{
    /// <summary>Its key, also in the save.</summary>
    public string upgradeName = "";
    public int level;
    public int maxLevel;

    // The price of the next level is the first one, and the second for each level that there is.
    public float beginCost;
    public float costIncreaseValue;

    public string title = "";
    public string desciption = "";
    public object? icon;

    /// <summary>With the new level.</summary>
    public event Action<int>? OnUpgrade;

    /// <summary>One level more, up to the last.</summary>
    public void Upgrade()
    {
        if (level < maxLevel)
            Set(level + 1);
    }

    /// <summary>One that has come to its last level stays there.</summary>
    public void SetUpgradeLevel(int index)
    {
        if (level != maxLevel)
            Set(Math.Min(index, maxLevel));
    }

    void Set(int newLevel)
    {
        level = newLevel;
        OnUpgrade?.Invoke(newLevel);
    }
}
