namespace Ashbrand.Game.Sword;

/// <summary>
/// How prices rise between two levels: from `minLevel` (excluded) to `maxLevel` (included).
/// </summary>
public sealed class MinMaxMultiplier
{
    public int minLevel;
    public int maxLevel;
    public string exponentialGrowthValue = "";
    public bool useIncreaseValue;

    /// <summary>Added with every level.</summary>
    public int increaseValue;

    public MinMaxMultiplier() { }

    public MinMaxMultiplier(int minLevel, int maxLevel, int increaseValue)
    {
        this.minLevel = minLevel;
        this.maxLevel = maxLevel;
        this.increaseValue = increaseValue;
    }
}

/// <summary>
/// What each level of something costs. The publisher may replace the prices from afar; the game then
/// works on a copy, and the authored list stays what it is.
/// </summary>
public sealed partial class NewCostList : DataAsset
{
    const char PieceSeparator = '-';
    const char PriceSeparator = ':';
    const int PiecesPerRange = 3;
    const int ClosePrice = 16;

    /// <summary>The name that remote prices call it by.</summary>
    public string id = "";
    public List<MinMaxMultiplier> minMaxMultipliers = [];

    /// <summary>Where the first range starts from when no price comes before it.</summary>
    public string baseValue = "0";

    /// <summary>Prices of the first levels.</summary>
    public List<int> baseCosts = [];

    /// <summary>The price of every level, from level 1 on.</summary>
    public List<int> allCosts = [];
    public int listLength;

    NewCostList? copy;

    public bool IsInitialized => copy != null;

    /// <summary>Only the first call of the process counts. Prices that make no table are dropped.</summary>
    public void Init(string remoteValue)
    {
        if (IsInitialized)
            return;
        if (!string.IsNullOrWhiteSpace(remoteValue))
            copy = ReadRemote(remoteValue);
        copy ??= this.Copy();
    }

    NewCostList? ReadRemote(string remoteValue)
    {
        try
        {
            var changed = this.Copy();
            changed.SetFromRemote(remoteValue, baseCosts.Count);
            return changed;
        }
        catch (Exception failure)
            when (failure is FormatException or OverflowException or ArgumentException)
        {
            Log.Error($"The remote prices of {id} are dropped: {failure.Message}");
            return null;
        }
    }

    /// <summary>
    /// "10:20:35-3-10-15": prices of the first levels, then ranges of minimum, maximum and increase.
    /// </summary>
    void SetFromRemote(string remoteValue, int mostBaseCosts)
    {
        var pieces = remoteValue.Split(PieceSeparator);
        baseCosts =
        [
            .. pieces[0]
                .Split(PriceSeparator)
                .Where(price => !string.IsNullOrWhiteSpace(price))
                .Take(mostBaseCosts)
                .Select(Number),
        ];
        minMaxMultipliers = [];
        for (int i = 1; i + PiecesPerRange <= pieces.Length; i += PiecesPerRange)
            minMaxMultipliers.Add(
                new(Number(pieces[i]), Number(pieces[i + 1]), Number(pieces[i + 2]))
            );
        SetCosts();
    }

    static int Number(string text) =>
        Numbers.TryRead(text, out int number)
            ? number
            : throw new FormatException($"\"{text}\" is no whole number.");

    public void SetCosts()
    {
        if (minMaxMultipliers.Count == 0)
            throw new FormatException("There are no ranges of levels.");
        allCosts = new List<int>(listLength);
        int price = 0;
        for (int level = 1; level <= listLength; level++)
        {
            var range = GetRelevantMultiplier(level);
            if (level < range.minLevel)
                price = baseCosts[level - 1];
            else
                price = checked((price <= 0 ? Number(baseValue) : price) + range.increaseValue);
            if (price < 0)
                throw new FormatException($"Level {level} would cost {price}.");
            allCosts.Add(price);
        }
    }

    /// <summary>The range that holds the level, or else the last one.</summary>
    public MinMaxMultiplier GetRelevantMultiplier(int level)
    {
        if (level < minMaxMultipliers[0].minLevel)
            return minMaxMultipliers[0];
        foreach (var range in minMaxMultipliers)
            if (range.minLevel < level && level <= range.maxLevel)
                return range;
        return minMaxMultipliers[^1];
    }

    public MinMaxMultiplier GetCopyRelevantMultiplier(int level) =>
        (copy ?? this).GetRelevantMultiplier(level);

    /// <summary>The place of the first price near this one, or -1.</summary>
    public int GetClosestCostLevel(int cost) =>
        (copy ?? this).allCosts.FindIndex(price => Math.Abs(price - cost) < ClosePrice);
}
