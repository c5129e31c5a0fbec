using Ashbrand.Content.Targets;
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Sectors;

/// <summary>Which sector of the road comes at which level, as their plans say.</summary>
public static class SectorPaths
{
    /// <summary>Nobody can lose the levels up to this one.</summary>
    const int LastOfTutorial = 3;

    /// <summary>From here on the levels come again and again.</summary>
    const int FirstOfTurn = 16;

    static int LastLevel => SectorPlan.All.Max(plan => plan.Levels.Max());
    static int LevelsInTurn => LastLevel - FirstOfTurn + 1;

    public static List<string> Tutorial => PathsOf(1, LastOfTutorial);
    public static List<string> Main => PathsOf(LastOfTutorial + 1, FirstOfTurn - 1);
    public static List<string> Random => PathsOf(FirstOfTurn, LastLevel);

    public static string PathOf(string name) => $"Sectors/{name}";

    public static SectorTypes TypeAt(int level) => PlanOf(level).Type;

    /// <summary>Counts from 1.</summary>
    public static SectorPlan PlanOf(int level)
    {
        int planned =
            level <= LastLevel ? level : FirstOfTurn + (level - FirstOfTurn) % LevelsInTurn;
        var plans = SectorPlan.All.Where(plan => plan.Levels.Contains(planned)).ToList();
        return plans.Count == 1
            ? plans[0]
            : throw new InvalidOperationException(
                $"Level {planned} has {plans.Count} roads in the table of plans."
            );
    }

    /// <summary>How many portals stand on the way to this level.</summary>
    public static int PortalsBefore(int level)
    {
        int turns = Math.Max(level - FirstOfTurn, 0) / LevelsInTurn;
        return turns * PortalsIn(FirstOfTurn, LevelsInTurn)
            + PortalsIn(1, Math.Max(level - 1, 0) - turns * LevelsInTurn);
    }

    static int PortalsIn(int first, int levels) =>
        Enumerable.Range(first, levels).Sum(level => PlanOf(level).Portals.Count());

    /// <summary>What stands on the roads from this level on, as they are met.</summary>
    public static IEnumerable<TargetKind> KindsFrom(int level) => KindsFrom(level, LastLevel);

    /// <summary>What stands on the roads that come again and again.</summary>
    public static IEnumerable<TargetKind> KindsOfTurn => KindsFrom(FirstOfTurn, LevelsInTurn);

    static IEnumerable<TargetKind> KindsFrom(int level, int roads) =>
        Enumerable
            // An edited save may name any number.
            .Range(Math.Clamp(level, 1, int.MaxValue / 2), roads)
            .Select(PlanOf)
            .SelectMany(plan => Enum.GetValues<TargetClass>().SelectMany(plan.KindsOf));

    static List<string> PathsOf(int first, int last) =>
        [.. Enumerable.Range(first, last - first + 1).Select(level => PathOf(PlanOf(level).Name))];
}
