/*
 * Reads players, bosses, number of fights, ores and seed by their places, then prints a row for
 * each pair of boss and ore, with the share won and the average seconds of each player. Numbers
 * reads the lists and leaves null where a word is no number. For bosses and fights that ends in
 * the usage text and 2, for ores it means the usual ones.
 */
using System.Globalization;
using Ashbrand.Tools;

// Measures the bosses of the arena: how many first tries players of several kinds win against them, without
// films, and how long that takes.
// dotnet run -c Release --project tools/Fights -- normal,mad 1,6,12,40 50

const string Use = """
    Fights players [bosses] [fights] [ores] [axe] [seed]
    players: idle, mad, clumsy, normal, good, or all; bosses: 1,6,12,40; fights of each: 20
    ores: 8,9 instead of those that a usual player owns by then, or usual
    axe: both fight with one; seed: another number brings other fights
    """;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
// Without "axe" the other words keep their places, wherever it stands.
string[] words = [.. args.Where(word => word != "axe")];
string[] names = words.Length > 0 ? words[0].Split(',') : [];
var players = names is ["all"]
    ? Hands.All
    : [.. Hands.All.Where(hands => names.Contains(hands.Name))];
var bosses = Numbers(1, "1,6,12,40");
int fights = Numbers(2, "20")[0] ?? 0;
// An unknown name finds no player, which leaves fewer players than names.
bool areNamesKnown = names.Length > 0 && players.Length >= names.Length;
if (!areNamesKnown || fights < 1 || bosses.Any(boss => boss is null or < 1))
{
    Console.Error.WriteLine(Use);
    return 2;
}
int seed = Numbers(4, "0")[0] ?? 0;
bool hasAxe = args.Contains("axe");

Console.WriteLine(
    "boss  ore  " + string.Concat(players.Select(hands => $"{hands.Name + " %", -12}"))
);
foreach (int? boss in bosses)
foreach (int? ore in Numbers(3, "usual"))
{
    Console.Write($"{boss, 4} {ore?.ToString() ?? "usual", 5} ");
    foreach (var hands in players)
    {
        // Each cell gets the same seed, so players and bosses meet under the same number.
        var tries = FightPlayer.Tries(
            hands,
            fights,
            seed,
            () => SavedGame.BeginAtBoss(boss!.Value, ore, hasAxe)
        );
        // Whole percent, rounded down: 2 of 3 are 66.
        int won = 100 * tries.Count(fight => fight.Won) / fights;
        Console.Write($"{won, 4} {tries.Average(fight => fight.Seconds), 4:0} s ");
    }
    Console.WriteLine();
}
return 0;

int?[] Numbers(int place, string otherwise) =>
    [
        .. (words.ElementAtOrDefault(place) ?? otherwise)
            .Split(',')
            .Select(word => int.TryParse(word, out int number) ? number : (int?)null),
    ];
