using System.Globalization;
using Ashbrand.Content.Gates;
using Ashbrand.Content.Roads;
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Sectors;

/// <summary>
/// What stands on the road of a sector: a row of the table. Lengths are metres; the room of big moments
/// comes on top.
/// </summary>
public sealed record SectorPlan(
    string Name,
    SectorTypes Type,
    int[] Levels,
    int Road,
    int Soft,
    int Firm,
    int Hard,
    int Chests,
    int Posts,
    GatePair[] Gates,
    int Ores,
    int Mends,
    string[] Places,
    Figure[] Figures,
    float Beat
)
{
    /// <summary>
    /// In the order in which players meet them. Each level up to the last one stands in one row; then those
    /// from 16 on come again. Only kinds that are known at its first level stand on a road. Gates change
    /// Power, Durability, Speed, Length or Width by so many percent. The beat is the way between two targets
    /// of a phrase.
    /// </summary>
    const string Table = """
        name      type   levels   road soft firm hard chest post gates   ore mend places          beat figures
        Lane      Level  1        130   36   0    0    0     0    P20     0   1    -               2.2  Middle,Line,Weave,Line,Stairs,Line
        Market    Level  2        150   34   6    0    1     0    P25     2   1    -               2.4  Stairs,Line,Arrow,Weave,Pairs
        Garden    Level  3        160   32   10   0    1     2    D20,P25 2   1    -               2.2  Stairs,Pairs,Line,Arrow,Weave
        Cellar    Level  4        170   32   12   1    1     6    P20,D25 3   1    gift            2    Pairs,Line,Weave,Stairs
        Bonus     Bonus  5        300   70   20   6    4     0    -       6   0    -               2.6  Weave,Stairs,Pairs,Arrow,Drum
        Workshop  Level  6        180   32   13   3    1     9    L25,D20 3   0    wheel           2.2  Line,Pairs,Stairs,Fork
        Bakery    Level  7        168   28   12   5    1     8    P25,D25 3   0    wheel,heart     2    Pairs,Stairs,Line,Weave
        Harbour   Level  8        165   28   15   5    1     10   W30,D25 3   0    wheel,portal12  2.4  Weave,Pairs,Line,Stairs
        Orchard   Level  9        185   30   16   7    1     12   P30,D25 3   0    wheel,hand      1.8  Stairs,Drum,Pairs,Arrow
        Boss      Boss   10       130   16   8    2    1     7    D30     3   0    boss            2.2  Line,Pairs,Stairs
        Carnival  Level  11       190   34   16   7    2     14   L20,D30 3   0    wheel,turns     2    Weave,Pairs,Drum,Stairs,Arrow
        Quarry    Level  12       143   24   16   8    1     11   P40,D25 3   0    wheel           2.4  Drum,Stairs,Pairs,Fork
        Causeway  Level  13,18,32 143   22   14   5    1     9    S15,D30 3   0    wheel,portal14  2    Line,Stairs,Weave,Pairs
        Foundry   Level  14,19,28 146   20   14   12   1     7    D25,P30 3   0    wheel           2.4  Drum,Pairs,Line,Weave
        Parade    Bonus  15,35    300   74   22   8    5     0    -       6   0    -               2.4  Stairs,Drum,Weave,Fork,Arrow
        Festival  Level  16,27    150   34   12   4    2     10   W25,D30 3   0    wheel,turns     1.8  Line,Stairs,Line,Weave,Pairs
        Terrace   Level  17,26    149   26   20   7    1     11   P30,D25 3   0    wheel,diamond   2.2  Stairs,Line,Pairs,Drum,Arrow
        Arena     Boss   20       140   18   9    3    1     6    P40     3   0    boss            2    Weave,Line,Drum
        Bazaar    Level  21,34    149   30   16   6    2     11   D30,L30 3   0    wheel           2    Arrow,Weave,Drum,Line
        Canal     Level  22,29    143   26   16   7    1     8    P25,D30 3   0    wheel,heart     2.2  Stairs,Line,Drum,Weave
        Bastion   Level  23,31    150   22   18   11   1     8    D40,P25 3   0    wheel           2.4  Line,Stairs,Pairs,Weave
        Plateau   Level  24,33    152   30   16   7    2     10   P30,W40 3   0    wheel           2    Pairs,Line,Weave,Line,Stairs
        Fountain  Bonus  25       310   80   24   8    6     0    -       7   0    -               2.4  Drum,Pairs,Stairs,Weave,Arrow
        Throne    Boss   30       150   20   10   4    1     9    L30     3   0    wheel,boss      2.2  Stairs,Drum,Line
        """;

    public int FromLevel => Levels[0];

    public static readonly IReadOnlyList<SectorPlan> All =
    [
        .. Table.Split('\n', StringSplitOptions.TrimEntries).Skip(1).Select(Read),
    ];

    static SectorPlan Read(string row)
    {
        var cells = row.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        int Whole(int index) => int.Parse(cells[index], CultureInfo.InvariantCulture);
        return new SectorPlan(
            cells[0],
            Enum.Parse<SectorTypes>(cells[1]),
            [.. cells[2].Split(',').Select(int.Parse)],
            Whole(3),
            Whole(4),
            Whole(5),
            Whole(6),
            Whole(7),
            Whole(8),
            cells[9] == "-" ? [] : [.. cells[9].Split(',').Select(ReadGates)],
            Whole(10),
            Whole(11),
            cells[12] == "-" ? [] : cells[12].Split(','),
            [.. cells[14].Split(',').Select(Enum.Parse<Figure>)],
            float.Parse(cells[13], CultureInfo.InvariantCulture)
        );
    }

    static GatePair ReadGates(string text) =>
        new(
            text[0] switch
            {
                'P' => SwordPartsType.Power,
                'D' => SwordPartsType.Durability,
                'S' => SwordPartsType.Speed,
                'L' => SwordPartsType.Length,
                'W' => SwordPartsType.Width,
                _ => throw new FormatException($"No part of the sword begins with {text[0]}."),
            },
            int.Parse(text[1..], CultureInfo.InvariantCulture)
        );
}
