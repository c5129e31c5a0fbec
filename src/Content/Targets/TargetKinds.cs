/*
 * Holds every kind of target as a line of text and turns the lines into TargetKind records. All is
 * filled once, when the class is first used: TableRow.Read splits the text, and Read makes a
 * record of each row with the help of Pair, SoundOf and ToColour. Of, ByLevel and Known only
 * search or sort that list, so they hand out the same records each time. TargetBuilder.Build then
 * takes such a record for a target's looks, worth, hits and traits.
 */
using System.Globalization;
using Ashbrand.Content.Models;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Targets;

/// <summary>
/// What differs from kind to kind, in one table. Columns are at least two blanks apart.
///
/// `from` is the level at which the kind first appears. Health and strength stand with their caps.
/// The colours are those of what flies out: light, dark, skin. `hidden` are props inside, which hop out,
/// and `traits` are what the kind does besides being cut.
///
/// Posts withstand many blows: a second sword would fell them at once, and spare a thumb that never steers.
/// </summary>
public static class TargetKinds
{
    /// <summary>
    /// Read asks for cells by the headings in the first line, so a heading may only change together
    /// with Read. One blank inside a cell is allowed, as in "gold jar"; lists are joined by commas
    /// without blanks, and "-" stands for nothing. A kind's name is also its prop, its id and the
    /// end of its path, and names under `hidden` have to be props too. Caps are written out, not
    /// worked out: soap's 52 is 6.5 times its 8, but post's 1440 is 6 times its 240. Whoever
    /// changes a start has to look at its cap.
    /// </summary>
    const string Table = """
        kind       class  from  health    strength  reward  cut      spray     colours               hit         death           quest            hidden        traits
        candle     Soft   1     6/39      1/5       3       Flat     Smoke     F3E2FF,C98BFF,FFFFFF  SoftHit     Pop             Candle           -             Burns
        soap       Soft   1     8/52      1/5       3       Slanted  Bubbles   C8FFF6,37D6C4,FFFFFF  SoftHit     Pop             Soap             -             -
        bread      Soft   1     9/59      1/5       3       Slices   Crumbs    FFF0CC,D98236,FFDFA0  BasicHit    Thud            -                -             -
        bamboo     Soft   1     10/65     1/5       3       Slices   Chips     F2FFC8,6FC432,3E9A2E  BambooHit   BambooHit       Bamboo           -             -
        melon      Soft   2     12/78     1/5       4       Slanted  Juice     FF7A86,E0213C,1F9A4C  SoftHit     PaintDeath      Juice            -             Puddle
        lantern    Soft   4     7/45      1/5       3       Cross    Sparks    FFD27A,FF5A3C,FFB347  BasicHit    BalloonPop      -                -             -
        jelly      Soft   7     11/71     1/5       4       Flat     Juice     B6FF8C,5FD93C,8FF06A  SoftHit     Pop             -                -             Puddle
        box        Soft   10    14/91     1/5       4       Cross    Confetti  FF77BC,FFCB2E,35C8FF  BasicHit    Crush           Luggage          -             -
        bottle     Soft   13    9/59      2/7       4       Shards   Glass     A8F0C4,27B56B,E8FFF2  GlassBreak  GlassShatter    Soda             -             Puddle
        flowerpot  Soft   16    13/85     1/5       4       Shards   Dust      B98260,7A4E36,1FB8D6  GlassBreak  GlassBreak2     CactusPot        -             -
        apple      Soft   18    9/59      1/5       4       Slanted  Juice     FFF4D2,FF4D5E,FF8A92  SoftHit     PaintDeath      -                -             -
        orange     Soft   18    10/65     1/5       4       Flat     Juice     FFC46A,FF8A2B,FFF1D0  SoftHit     PaintDeath      -                -             Puddle
        pencil     Soft   19    12/78     2/7       4       Slices   Chips     FFE3B0,FFCB2E,FF9EC4  BambooHit   BambooHit       Pencil           -             -
        donut      Soft   24    11/71     1/5       4       Cross    Crumbs    FFE9B8,FF8FD0,FFD08A  SoftHit     Pop             -                -             -
        pin        Soft   26    13/85     2/7       4       Slanted  Chips     FFFFFF,FFD9A0,F0304A  BasicHit    ImpactWood2     Labut            -             -
        can        Soft   28    12/78     2/7       4       Flat     Bubbles   E9DCFF,9C5BFF,C9D6F0  BasicHit    Soda            -                -             Puddle
        carton     Soft   28    11/71     1/5       4       Slanted  Water     FFFFFF,DCE8FF,3585FF  SoftHit     Pop             -                -             Puddle
        gift       Soft   29    13/85     1/5       4       Cross    Confetti  FF77BC,FFCB2E,35C8FF  BasicHit    BalloonPop      Luggage          -             -
        mushroom   Soft   33    9/59      1/5       4       Flat     Dust      FFF6E4,FF4D5E,FFD9C4  SoftHit     Pop             -                -             -
        cone       Soft   38    13/85     2/7       4       Slices   Dust      FFD0A0,FF8A2B,FFFFFF  BasicHit    Thud            -                -             -
        popsicle   Soft   46    10/65     1/5       4       Slanted  Snow      FFD3E8,FF77BC,FFE58A  SoftHit     GlassBreak2     Popsicle         -             Puddle
        carrot     Soft   48    10/65     1/5       4       Slices   Juice     FFC46A,FF7A1F,5FD08A  BambooHit   PaintDeath      -                -             -
        ketchup    Soft   49    11/71     1/5       4       Neck     Juice     FF7A86,D92B3F,FFFFFF  SoftHit     PaintDeath      TomatoCan        -             Puddle
        log        Firm   2     18/117    2/7       5       Upright  Chips     FFDFA8,E8B06E,9C5A33  ImpactWood  ImpactWood2     Log              -             -
        jug        Firm   3     20/130    2/7       5       Cross    Water     BFEFFF,3AA8FF,E8743A  GlassBreak  GlassShatter2   -                -             Puddle,Splashes
        pumpkin    Firm   5     22/143    2/7       6       Cross    Juice     FFD98A,FF9A2E,FF8A1F  MediumHit   Crush           -                -             Puddle,Splashes
        cactus     Firm   8     24/156    2/9       6       Slices   Juice     D6F7B0,5FD08A,2FBE6A  SoftHit     PaintDeath      Cactus           -             Puddle,Splashes
        cheese     Firm   11    26/169    2/7       6       Upright  Crumbs    FFF0B0,FFC93C,FFE58A  SoftHit     Thud            -                -             -
        doll       Firm   13    28/182    2/7       7       Flat     Confetti  FF4D5E,3585FF,FFCB2E  ImpactWood  MatryoshkaPop   Matrushka1       doll          -
        drum       Firm   19    30/195    2/9       7       Flat     Chips     FFE3B0,F23A4E,FFFFFF  BarrelHit   BalloonPop      -                -             -
        pineapple  Firm   18    26/169    2/7       6       Slices   Juice     FFF08A,E07F1A,5FD08A  SoftHit     PaintDeath      -                -             Puddle,Splashes
        books      Firm   19    28/182    2/7       7       Flat     Confetti  FFF3DC,8E55FF,17C3C9  MediumHit   Crush           -                -             -
        vase       Firm   21    24/156    2/7       7       Shards   Glass     E6F0FF,2F6BF0,FFFFFF  GlassBreak  GlassShatter2   -                -             -
        cake       Firm   24    26/169    2/7       7       Cross    Crumbs    FFE9C4,FF8FD0,17C3C9  SoftHit     Crush           -                -             -
        stool      Firm   26    28/182    2/9       7       Upright  Chips     FFD9A0,E9A766,17C3C9  ImpactWood  ImpactWood2     -                -             -
        teapot     Firm   32    26/169    2/7       7       Shards   Water     FFE3B0,C9783F,FF6F7D  GlassBreak  GlassShatter2   -                -             Puddle,Splashes
        lamp       Firm   39    28/182    2/7       7       Flat     Sparks    FFF3C0,FFCB2E,4A4378  BasicHit    GlassShatter    -                -             -
        chair      Firm   53    30/195    2/9       7       Cross    Chips     FFD9A0,8E55FF,E9A766  ImpactWood  ImpactWood2     -                -             -
        barrel     Hard   4     34/218    2/12      10      Staves   Juice     C2476F,8E2F52,C47A3B  BarrelHit   BarrelBreak     BarrelForSlice   -             Leaks,Splashes
        crate      Hard   6     37/239    2/12      10      Cross    Chips     FFE3B0,C47A3B,E9A766  ImpactWood  BarrelBreak     Luggage          apple,orange  -
        dummy      Hard   9     40/260    2/12      11      Slanted  Straw     FFE27A,C99A54,FFD24A  MediumHit   Crush           Knight           -             -
        ice        Hard   12    43/281    3/14      12      Shards   Snow      FFFFFF,8FE2FF,E6FAFF  GlassBreak  GlassShatter3   IceCream         -             -
        hydrant    Hard   14    48/312    3/14      13      Neck     Water     D8F6FF,5AC0FF,F0304A  HardHit     KitchenTap      Hydrant          -             Fountain
        churn      Hard   17    51/333    3/14      14      Upright  Water     FFFFFF,DCE8FF,A9BCE0  HardHit     Rain            Milk             -             Leaks,Splashes
        robot      Hard   36    46/299    3/14      13      Cross    Sparks    FFF3C0,BFD2F2,17C3C9  HardHit     KnightHit       -                -             -
        dresser    Hard   39    44/286    2/12      12      Upright  Chips     FFE3B0,F2B06A,FF8FD0  ImpactWood  BarrelBreak     -                -             -
        chest      Chest  2     20/130    1/5       25      Neck     Coins     FFE27A,FFC233,C4603A  ImpactWood  Collect2        MoneyCase        -             Rattles,Treasure
        gold jar   Chest  16    34/221    2/7       40      Cross    Coins     FFE27A,FFC233,8E2FD6  GlassBreak  Collect2        MoneyCase        -             Spills,Hoard
        post       Post   3     240/1440  41/246    5       Slanted  Sparks    FFF3C0,FFB347,8A86B8  Obstacle    Obstacle2       Obstacle         -             -
        roller     Post   9     280/1820  65/390    6       Upright  Sparks    FFF3C0,FFB347,8A86B8  Obstacle    Obstacle2       Obstacle         -             -
        block      Post   14    320/2400  73/438    8       Cross    Dust      D8D4F0,8A86B8,4A4378  Obstacle    KnightHit       Obstacle         -             -
        """;

    /// <summary>
    /// Read in full when the class is first used, so a misspelt enum name in any one row throws
    /// there and keeps the whole table from loading. The order of the rows is kept and counts for
    /// ties: both sorts below are stable, so apple stays before orange, both from level 18, in
    /// ByLevel and in Known alike. Known(Chest, 10) gives just the chest, Known(Chest, 16) the gold
    /// jar and then the chest, and Known(Post, 1) an empty list.
    /// </summary>
    public static readonly IReadOnlyList<TargetKind> All =
    [
        .. TableRow.Read(Table, gap: "  ").Select(Read),
    ];

    /// <summary>
    /// The name has to be written as in the table, capitals included: "gold jar" is found, but its
    /// Title "Gold jar" is not. A name that no row has throws rather than giving null, so callers
    /// need no check.
    /// </summary>
    public static TargetKind Of(string name) => All.First(kind => kind.Name == name);

    /// <summary>The kinds in the order in which they appear on the road.</summary>
    public static IEnumerable<TargetKind> ByLevel => All.OrderBy(kind => kind.FromLevel);

    /// <summary>Those of a class that players know at a level; the newest first.</summary>
    public static List<TargetKind> Known(TargetClass kindClass, int level) =>
        [
            .. All.Where(kind => kind.Class == kindClass && kind.FromLevel <= level)
                .OrderByDescending(kind => kind.FromLevel),
        ];

    /// <summary>
    /// Cells are fetched by heading, so columns may change places in the table without harm here. A
    /// new column takes three steps: the table, a parameter of TargetKind and an argument below.
    /// The quest is read as a list so that a row may have none: bread's "-" gives no entries, and
    /// FirstOrDefault then yields the QuestType whose value is zero. Should a cell name several
    /// quests, the first alone would count.
    /// </summary>
    static TargetKind Read(TableRow row)
    {
        // For candle, "6/39" becomes a health of 6 with a cap of 39. TargetBuilder.SetWorth passes
        // them on as health and maxHealthValue, where the growth by level starts and where it
        // ends.
        var (health, healthCap) = row.One("health", Pair);
        // Read the same way: post's "41/246" gives 41 and 246, far above the 1 to 3 at which the
        // kinds that are not posts start.
        var (strength, strengthCap) = row.One("strength", Pair);
        // The arguments go by position, and the four numbers from health to strengthCap are all
        // int. Two of them swapped would still compile and only show in play, so keep them in the
        // order of the record.
        return new TargetKind(
            row.Name,
            row.One("class", Enum.Parse<TargetClass>),
            row.Whole("from"),
            health,
            healthCap,
            strength,
            strengthCap,
            row.Whole("reward"),
            row.One("cut", Enum.Parse<CutStyle>),
            row.One("spray", Enum.Parse<Spray>),
            row.Each("colours", ToColour),
            row.One("hit", SoundOf),
            row.One("death", SoundOf),
            row.Each("quest", Enum.Parse<QuestType>).FirstOrDefault(),
            row.Each("hidden", name => name),
            row.Each("traits", Enum.Parse<TargetTrait>)
        );
    }

    /// <summary>
    /// Serves both columns that hold a start and a cap. The start comes first: barrel's "34/218" is
    /// split into "34" and "218" and returned as (34, 218). Nothing compares the two, so the table
    /// itself has to keep the cap at or above the start.
    /// </summary>
    static (int Value, int Cap) Pair(string cell)
    {
        // A cell without a slash gives a single part, and reading the second then throws; this is
        // why kinds that hardly grow need a cap as well. Anything after a second slash would be
        // ignored.
        string[] parts = cell.Split('/');
        return (TableRow.ToWhole(parts[0]), TableRow.ToWhole(parts[1]));
    }

    /// <summary>
    /// The table leaves out the prefix that all these sounds share: "SoftHit" is looked up as
    /// SfxSoftHit, "Obstacle2" as SfxObstacle2. Capitals have to match, and a name the enum lacks
    /// throws while the table is being read, not when the sound is first due.
    /// </summary>
    static SfxTypes SoundOf(string name) => Enum.Parse<SfxTypes>("Sfx" + name);

    /// <summary>
    /// Takes bare hex digits, red first: "C98BFF" becomes 0xC98BFF, the same number that other code
    /// writes out for Colour.Of. A leading "0x" or "#" would throw, as this number style allows
    /// neither. Read calls it for each entry of a cell and keeps their order, which matters because
    /// the place in the list says which colour is the light one, the dark one and the skin.
    /// </summary>
    static Colour ToColour(string text) =>
        Colour.Of(int.Parse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture));
}
