using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Sword;

/// <summary>A catalogue of parts. Of equal entries the first one counts.</summary>
public sealed partial class SwordPartsContainerData : DataAsset
{
    const int LevelsPerRound = 28;
    const int FirstLevelOfRound = 8;

    public List<SwordPartDataBase> swordPartDataList = [];

    /// <summary>The list has entries for an equipped super ore.</summary>
    public bool hasSuper;

    readonly Dictionary<SwordPartsType, int> maxLevels = [];

    /// <summary>
    /// Levels above the highest go round: 37 looks and counts like 17. An equipped super ore stands
    /// for every level, unless it is ignored.
    /// </summary>
    public SwordPartDataBase? GetPart(
        SwordPartsType targetType,
        int level,
        bool isEpic,
        bool ignoreSuper
    )
    {
        if (isEpic)
            return swordPartDataList.Find(part =>
                part.isEpic && part.targetPartType == targetType && part.partLevel == level
            );
        if (SessionStatic.IsSuperOreEquipped && hasSuper && !ignoreSuper)
            if (Find(targetType, SessionStatic.SuperOreLevel) is { } super)
                return super;
        return Find(targetType, Shown(level));
    }

    static int Shown(int level) =>
        level <= SessionStatic.MaxSwordPartLevel
            ? level
            : level % LevelsPerRound + FirstLevelOfRound;

    SwordPartDataBase? Find(SwordPartsType type, int level)
    {
        foreach (var part in swordPartDataList)
            if (part.targetPartType == type && part.partLevel == level)
                return part;
        return null;
    }

    /// <summary>The entry of a type, whatever its level.</summary>
    public SwordPartDataBase? First(SwordPartsType type)
    {
        foreach (var part in swordPartDataList)
            if (part.targetPartType == type)
                return part;
        return null;
    }

    /// <summary>A type without an entry has no highest level, which is an error.</summary>
    public int GetMaxLevel(SwordPartsType targetType)
    {
        if (maxLevels.TryGetValue(targetType, out int known))
            return known;
        int highest = swordPartDataList
            .Where(part => part.targetPartType == targetType && !part.isEpic)
            .Max(part => part.partLevel);
        return maxLevels[targetType] = highest;
    }
}
