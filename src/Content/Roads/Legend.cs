using Ashbrand.Content.Targets;

namespace Ashbrand.Content.Roads;

/// <summary>
/// The letters of the drawn roads: one for each kind of target in the order of their table, and signs
/// for the rest.
/// </summary>
static class Legend
{
    public const char Ore = '*';

    /// <summary>An ore, and on some levels the super ore in its place.</summary>
    public const char SpecialOre = '$';
    public const char Mend = '+';
    public const char Boss = '!';

    public static readonly IReadOnlyDictionary<char, string> Templates = TargetKinds
        .All.Select(kind => (LetterOf(kind), kind.Path))
        .Append((Ore, Pickups.Ore))
        .Append((SpecialOre, SuperOrePickup.PointPath))
        .Append((Mend, Pickups.Mend))
        .Append((Boss, "Targets/boss"))
        .ToDictionary();

    public static char LetterOf(TargetKind kind)
    {
        for (int i = 0; i < TargetKinds.All.Count; i++)
            if (TargetKinds.All[i] == kind)
                return (char)(i < 26 ? 'a' + i : 'A' + i - 26);
        throw new ArgumentException($"{kind.Name} is not in the table.");
    }
}
