namespace Ashbrand.Game.Targets;

/// <summary>
/// A kind of target that can win stars, and what they bring; the lists count from no star on.
/// </summary>
public sealed class SliceTargetShowRoomData
{
    public string id = "";
    public string showroomName = "";

    /// <summary>Stands on the card that offers the next star.</summary>
    public SliceTargetBase? showroomObj;

    /// <summary>Where it is when it isn't set: most kinds are never looked at.</summary>
    public string showroomPath = "";

    /// <summary>Percents of the reward that come on top.</summary>
    public List<float> moneyIncomeRatioList = [0, 50, 100, 150];

    /// <summary>Percents of chance that it drops an ore.</summary>
    public List<float> oreChangeRatioList = [0, 2, 4, 6];

    public string ID => id;
    public string ShowroomName => showroomName;
    public SliceTargetBase? ShowroomObj =>
        showroomObj ??= Catalog.Load<SliceTargetBase>(showroomPath);

    public float GetRatio(int level) => At(moneyIncomeRatioList, level);

    public float GetOreChance(int level) => At(oreChangeRatioList, level);

    static float At(List<float> values, int level) =>
        values.Count == 0 ? 0 : values[Math.Min(level, values.Count - 1)];
}
