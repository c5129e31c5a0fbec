using Ashbrand.Content.Targets;

namespace Ashbrand.Content.Roads;

/// <summary>
/// The letters of the drawn roads: one for each kind of target, and signs for the rest.
/// </summary>
static class Legend
{
    public const char Ore = '*';

    /// <summary>An ore, and on some levels the super ore in its place.</summary>
    public const char SpecialOre = '$';
    public const char Mend = '+';
    public const char Boss = '!';

    /// <summary>From a on through all alphabets, so there are more than anybody has kinds.</summary>
    static readonly IReadOnlyDictionary<string, char> letters = TargetKinds
        .All.Select(kind => kind.Name)
        .Zip(Enumerable.Range('a', char.MaxValue - 'a').Select(i => (char)i).Where(char.IsLetter))
        .ToDictionary();

    public static readonly IReadOnlyDictionary<char, string> Templates = TargetKinds
        .All.Select(kind => (LetterOf(kind), kind.Path))
        .Append((Ore, Pickups.Ore))
        .Append((SpecialOre, SuperOrePickup.PointPath))
        .Append((Mend, Pickups.Mend))
        .Append((Boss, "Targets/boss"))
        .ToDictionary();

    public static char LetterOf(TargetKind kind) => letters[kind.Name];
}
