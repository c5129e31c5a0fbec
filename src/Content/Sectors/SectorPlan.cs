/*
 * Holds the table of roads as text and turns it into typed records that the rest of the sector
 * code reads. When the static list is first filled, each row passes through one reader, which
 * hands the cells to small parsers for gates, places, kinds and moments; after that nothing here
 * parses again. SectorPaths searches the list for the road of a level, and SectorLayout takes the
 * counts, figures and beat of one record to draw it. A record answers two questions by itself:
 * which portals stand on the road, and which kinds of target may fill a class. Changing a number
 * in a row therefore changes a road without any change of code.
 */
using System.Globalization;
using Ashbrand.Content.Gates;
using Ashbrand.Content.Moments;
using Ashbrand.Content.Roads;
using Ashbrand.Content.Targets;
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
    Course Course,
    string[] Places,
    Figure[] Figures,
    float Beat,
    string[] Moments,
    TargetKind[] Kinds
)
{
    /// <summary>
    /// In the order in which players meet them. Each level up to the last one stands in one row; then those
    /// from 16 on come again. The better of two gates raises Power, Durability, Speed, Length or Width by so
    /// many percent, and a portal leads to so many targets. The beat is the way between two targets of a phrase.
    /// A road without kinds of its own has all that are known at its level; the first soft one is what players
    /// see from the start. The course says where on the road gates and big things stand.
    /// </summary>
    const string Table = """
        name       type  levels road soft firm hard chest post gates   ore mend course places         beat figures                            moments           kinds
        Lane       Level 1      130  36   0    0    0     0    P20     0   1    A      -              2.2  Middle,Line,Weave,Line,Stairs,Line -                 -
        Market     Level 2      150  34   6    0    1     0    P25     2   1    A      -              2.4  Stairs,Line,Arrow,Weave,Pairs      -                 -
        Garden     Level 3      160  32   10   0    1     2    D20,P25 2   1    A      -              2.2  Stairs,Pairs,Line,Arrow,Weave      -                 -
        Cellar     Level 4      170  32   12   1    1     6    P20,D25 3   1    A      gift           2    Pairs,Line,Weave,Stairs            tnt               -
        Bonus      Bonus 5      300  70   20   6    4     0    -       6   0    A      -              2.6  Weave,Stairs,Pairs,Arrow,Drum      -                 -
        Workshop   Level 6      180  32   13   3    1     9    L25,D20 3   0    A      wheel          2.2  Line,Pairs,Stairs,Fork             bowling           -
        Bakery     Level 7      168  28   12   5    1     8    P25,D25 3   0    A      wheel,heart    2    Pairs,Stairs,Line,Weave            catapult          -
        Harbour    Level 8      165  28   15   5    1     10   W30,D25 3   0    A      wheel,portal12 2.4  Weave,Pairs,Line,Stairs            thrower           -
        Orchard    Level 9      185  30   16   7    1     13   P30,D25 3   0    A      wheel,hand     1.8  Stairs,Arrow,Pairs,Drum            crossbow          -
        Boss       Boss  10     130  16   8    2    1     8    D30     3   0    A      boss           2.2  Stairs,Line,Pairs                  -                 -
        Carnival   Level 11     190  34   16   7    2     14   L20,D30 3   0    A      wheel,turns    2    Weave,Pairs,Drum,Stairs,Arrow      ramp              -
        Quarry     Level 12     143  24   16   8    1     11   P40,D25 3   0    A      wheel          2.4  Drum,Stairs,Pairs,Fork             knives,sweets     -
        Causeway   Level 13,34  153  22   14   5    1     8    S15,D40 3   0    E      wheel,portal14 2    Line,Stairs,Pairs,Weave            swing,pinata      bottle,bamboo,soap,doll,log,ice,barrel
        Foundry    Level 14,31  155  20   14   12   1     8    D25,P30 3   0    A      wheel          2.4  Pairs,Line,Drum,Weave              gumballs,golf     candle,lantern,jug,log,hydrant,crate,barrel
        Parade     Bonus 15,45  300  74   22   8    5     0    -       6   0    A      -              2.4  Stairs,Drum,Weave,Fork,Arrow       -                 lantern,box,jelly,candle,doll,pumpkin,dummy,crate
        Festival   Level 16     156  34   12   4    2     8    W25,D40 3   0    A      wheel,turns    1.8  Line,Stairs,Line,Weave,Pairs       juggler,catapult  flowerpot,lantern,box,doll,cheese,dummy
        Terrace    Level 17     149  32   15   6    1     7    P30,D40 3   0    D      wheel,diamond  2.2  Stairs,Line,Pairs,Drum,Arrow       tnt,ramp          melon,bottle,log,cactus,churn,barrel
        Grove      Level 18,37  155  34   14   5    1     9    D40,P30 3   0    D      wheel,heart    2.2  Arrow,Line,Bow,Weave               knives,crossbow   apple,orange,melon,pineapple,pumpkin,crate
        School     Level 19,42  150  28   16   6    1     8    L25,D40 3   0    A      wheel          2    Stairs,Pairs,Line,Stitch           gumballs,pinata   pencil,box,apple,books,drum,doll,crate
        Arena      Boss  20     150  18   9    3    1     7    P40     3   0    C      boss           2    Weave,Line,Drum                    -                 box,bamboo,log,drum,dummy
        Bazaar     Level 21     150  30   16   6    2     6    D40,L30 3   0    D      wheel          2    Weave,Drum,Line,Arrow              golf,swing        lantern,soap,bread,vase,jug,barrel
        Canal      Level 22     147  32   12   6    1     8    P25,D40 3   0    A      wheel,heart    2.2  Stairs,Line,Drum,Weave             juggler,ramp      bamboo,bottle,log,cactus,hydrant,ice
        Bastion    Level 23     152  22   18   11   1     7    D40,P25 3   0    A      wheel          2.4  Line,Pairs,Stairs,Weave            catapult,gumballs box,candle,log,drum,dummy,barrel,crate
        Patisserie Level 24,44  150  36   14   4    2     7    W30,D40 3   0    A      wheel,turns    1.8  Drum,Line,Weave,Bow                bowling,sweets    donut,jelly,bread,cake,cheese,churn
        Fountain   Bonus 25     310  80   24   8    6     0    -       7   0    A      -              2.4  Drum,Pairs,Stairs,Weave,Arrow      -                 bottle,soap,melon,jelly,jug,cactus,hydrant,ice
        Alley      Level 26,47  146  32   12   6    1     6    P35,D40 3   0    D      wheel          2.2  Stairs,Fork,Line,Pairs             crossbow,swing    pin,bottle,stool,doll,barrel,crate
        Plateau    Level 27     154  30   16   7    2     8    P30,D40 3   0    B      wheel          2    Stairs,Line,Pairs,Line,Weave       thrower,golf      bread,flowerpot,cactus,log,churn,dummy
        Pantry     Level 28,52  155  33   14   6    1     6    D40,P25 3   0    A      wheel,diamond  2    Drum,Weave,Stitch,Line             catapult,tnt      can,carton,cheese,jug,barrel,churn
        Birthday   Level 29,54  150  34   12   5    2     7    L30,D40 3   0    D      wheel,gift     2    Pairs,Fork,Bow,Arrow               pinata,sweets     gift,candle,donut,cake,doll,crate
        Throne     Boss  30     150  20   10   4    1     9    L30     3   0    B      wheel,boss     2.2  Stairs,Drum,Line                   -                 candle,lantern,vase,drum,dummy,crate
        Teahouse   Level 32     149  32   14   6    1     7    S15,D40 3   0    D      wheel,diamond  2.4  Stairs,Line,Pairs,Bow              knives,bowling    lantern,donut,teapot,cactus,churn
        Woods      Level 33     149  28   16   8    1     7    P30,D40 3   0    E      wheel,portal14 2    Line,Weave,Line,Arrow              thrower,crossbow  mushroom,bamboo,log,pumpkin,barrel,dummy
        Picnic     Bonus 35     310  78   24   8    6     0    -       7   0    A      -              2.2  Bow,Stairs,Pairs,Weave,Stitch      -                 orange,bread,carton,apple,pineapple,cheese,cake,barrel,crate
        Toybox     Level 36     149  34   12   5    2     7    W25,D40 3   0    A      wheel,hand     1.8  Stairs,Drum,Weave,Stitch           sweets,tnt        pin,gift,pencil,doll,drum,robot
        Roadworks  Level 38     158  34   12   8    1     7    D40,P25 3   0    B      wheel,turns    2.4  Fork,Stairs,Stitch,Line            bowling,ramp      cone,can,log,stool,hydrant,crate
        Attic      Level 39     156  28   16   7    2     7    D40,L25 3   0    D      wheel          2    Line,Weave,Bow,Pairs               thrower,swing     box,candle,books,lamp,cactus,dresser
        Bridge     Boss  40     152  20   10   4    1     7    D40     3   0    C      wheel,boss     2    Line,Bow,Weave                     -                 cone,bamboo,log,drum,crate,barrel
        Baths      Level 41     155  34   13   6    1     7    D40,W30 3   0    D      wheel,heart    2.2  Weave,Stairs,Line,Bow              golf,knives       soap,bottle,jug,vase,hydrant
        Canyon     Level 43     150  28   16   8    1     6    P40,D40 3   0    B      wheel          2.2  Stairs,Drum,Line,Arrow             tnt,crossbow      flowerpot,bottle,cactus,log,dummy,barrel
        Glacier    Level 46     152  32   10   9    1     8    S15,D40 3   0    A      wheel,diamond  2    Stairs,Line,Stitch,Weave           catapult,ramp     popsicle,soap,jug,teapot,ice
        Harvest    Level 48     152  32   16   5    2     8    D40,P30 3   0    A      wheel          2    Line,Pairs,Weave,Bow               juggler,pinata    carrot,apple,bread,pumpkin,log,dummy,crate
        Diner      Level 49     152  30   14   6    1     6    L25,D40 3   0    F      wheel,portal12 1.8  Weave,Line,Stitch,Drum             gumballs,knives   ketchup,can,donut,cheese,stool,churn,hydrant
        Summit     Boss  50     150  20   10   4    1     6    D40     3   0    C      wheel,boss     2.2  Weave,Stitch,Line                  -                 popsicle,lantern,log,drum,ice,dummy
        Gallery    Level 51     150  26   18   6    2     7    P30,D40 3   0    A      wheel          2.4  Pairs,Line,Stairs,Fork             ramp,golf         candle,pencil,vase,lamp,cactus,dresser,robot
        Parlour    Level 53     146  36   14   6    1     7    D40,P25 3   0    A      wheel,turns    2.2  Pairs,Line,Stairs,Bow              swing,bowling     jelly,gift,chair,lamp,log,dresser
        Toyfair    Bonus 55     310  80   24   8    6     0    -       7   0    A      -              2.4  Stitch,Drum,Weave,Bow,Pairs        -                 gift,pencil,pin,donut,doll,drum,teapot,robot,crate
        """;

    /// <summary>
    /// The level listed first in the cell, not the smallest one, so the order there matters:
    /// "13,34" gives 13. SectorLayout takes its difficulty from this number and adds it to Road as
    /// the random seed (153 + 13 = 166 for Causeway), and KindsOf looks up known kinds with it. A
    /// road that is met again at 34 is thus laid out just as it was at 13. Swapping the two numbers
    /// would move its posts. The array must hold at least one level.
    /// </summary>
    public int FromLevel => Levels[0];

    /// <summary>How many targets wait behind each.</summary>
    public IEnumerable<int> Portals => Places.Select(TargetsBehind).Where(targets => targets > 0);

    /// <summary>
    /// What stands there of a class: the road's own kinds, or else all that are known, the newest first.
    /// </summary>
    public List<TargetKind> KindsOf(TargetClass kindClass)
    {
        // Keeps the order of the cell, which callers depend on: SectorLayout picks kinds by
        // position, with the index modulo the count, so the first kind of a class is also the
        // first to be placed. With three firm kinds, the fourth firm target gets the first kind
        // again. A kind written twice in the cell stays twice in the list and so comes up more
        // often.
        var own = Kinds.Where(kind => kind.Class == kindClass).ToList();
        // The fallback is decided for one class at a time. A road that names its own kinds but
        // none of this class still gets the known ones, so leaving a class out of the cell doesn't
        // keep it off the road; a count of 0 does. SectorPaths asks for each class without looking
        // at the counts, so its lists may name kinds for which this road has no targets. Where a
        // count is above 0 the answer must not be empty, because callers divide by its length.
        return own.Count > 0 ? own : TargetKinds.Known(kindClass, FromLevel);
    }

    /// <summary>
    /// Filled by the static initializer, in the order of the table. An exception from any cell
    /// reaches whoever first touches the list as a TypeInitializationException with the real cause
    /// inside, and the type stays unusable for the rest of the run. Whether a level has exactly one
    /// row is not checked here but in SectorPaths.PlanOf, when that level is asked for. The highest
    /// level found here also sets the length of the turn: with 55 it is 55 - 16 + 1 = 40 roads, so
    /// level 56 plays 16 again.
    /// </summary>
    public static readonly IReadOnlyList<SectorPlan> All =
    [
        .. TableRow.Read(Table, gap: " ").Select(Read),
    ];

    /// <summary>
    /// Arguments go by position, and several neighbours are plain whole numbers, so two swapped
    /// lines would still compile and quietly trade, say, firm for hard targets. Keep them in the
    /// order of the record's parameters; the quoted names must match the table's head. The beat is
    /// read with the invariant culture, since "2.2" would turn into another number where a comma
    /// marks decimals. Course.Of looks only at the first letter and counts from A, so E is the
    /// fifth course and a letter beyond F is out of range.
    /// </summary>
    static SectorPlan Read(TableRow row) =>
        new(
            row.Name,
            row.One("type", Enum.Parse<SectorTypes>),
            row.Each("levels", TableRow.ToWhole),
            row.Whole("road"),
            row.Whole("soft"),
            row.Whole("firm"),
            row.Whole("hard"),
            row.Whole("chest"),
            row.Whole("post"),
            row.Each("gates", ReadGates),
            row.Whole("ore"),
            row.Whole("mend"),
            row.One("course", Course.Of),
            row.Each("places", ReadPlace),
            row.Each("figures", Enum.Parse<Figure>),
            row.One("beat", beat => float.Parse(beat, CultureInfo.InvariantCulture)),
            row.Each("moments", name => Moment.Of(name).Name),
            row.Each("kinds", TargetKinds.Of)
        );

    /// <summary>
    /// The first character chooses the part and the rest is the percentage: "P20" becomes Power
    /// with 20, "D25" Durability with 25. Letters are matched by case, so "p20" ends in the
    /// FormatException. The letter is judged before the number is read, so a cell wrong in both is
    /// reported for its letter. A new part needs a letter that no other one uses.
    /// </summary>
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
            TableRow.ToWhole(text[1..])
        );

    /// <summary>
    /// Only checks the name and gives it back unchanged; the number of a portal is worked out again
    /// whenever Portals is read. "portal12" passes because 12 is left after the prefix, while
    /// "portal0" is refused like an unknown word, since 0 means no portal. The fixed words are
    /// tried first and never get as far as the number. A new kind of place has to be added to this
    /// list, or the whole table fails to load.
    /// </summary>
    static string ReadPlace(string name) =>
        name is "wheel" or "gift" or "hand" or "boss" or "heart" or "diamond" or "turns"
        || TargetsBehind(name) > 0
            ? name
            : throw new FormatException($"Nothing on the road is called {name}.");

    /// <summary>The number in the name of a portal; 0 for all that is none.</summary>
    public static int TargetsBehind(string place) =>
        place.StartsWith("portal") ? TableRow.ToWhole(place["portal".Length..]) : 0;
}
