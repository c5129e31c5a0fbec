using Ashbrand.Content.Roads;
using Ashbrand.Content.Targets;

namespace Ashbrand.Content.Sectors;

/// <summary>
/// Spreads what a plan counts over the road. Room is left for gates and the like; what remains is cut
/// into phrases, each a figure of the plan; posts stand where the figures are not. The same plan always
/// gives the same road.
/// </summary>
sealed class SectorLayout
{
    public const int RowsInGroup = 19;

    /// <summary>A group is no longer than this.</summary>
    const int GroupLength = 20;

    /// <summary>Rows of a phrase.</summary>
    const int PhraseLength = 20;

    /// <summary>Rows at the end of a phrase that leave time to change sides.</summary>
    const int RestLength = 4;

    /// <summary>Shares of the road before which nothing of the class stands.</summary>
    const float FirstHard = .15f;
    const float FirstPost = .11f;
    const float FirstChest = .2f;
    const float FirstMend = .3f;

    /// <summary>
    /// How far a hard target may stand from its place so that the sword has time for more than one stroke.
    /// </summary>
    const int RowsToHeldSlot = 12;

    /// <summary>Rows before and behind a post that stay free for the swing.</summary>
    const int RowsOfSwing = 4;

    /// <summary>Who comes over from the other side late still gets past a post.</summary>
    const int RowsToArrive = 7;

    /// <summary>Rows between two posts: a moment's slip costs one of them.</summary>
    const int RowsApart = 6;

    /// <summary>Rows before the end of the road. There the finale takes the hand to the middle.</summary>
    const int RowsOfEntrance = 5;

    /// <summary>From that level on blades reach over more than half of the road.</summary>
    const int LevelOfLongBlades = 13;

    /// <summary>One post in so many stands nearer to the edge.</summary>
    const int OuterPosts = 4;

    static readonly int[] edges = [0, 6];
    static readonly int[] sides = [1, 5];
    static readonly int[] middle = [2, 3, 4];

    readonly SectorPlan plan;
    readonly Random random;
    readonly bool[] isTaken;

    /// <summary>Rows behind a gate: who comes there sees too late what would hurt.</summary>
    readonly bool[] isHidden;

    /// <summary>Rows in which the road moves the hand by itself.</summary>
    readonly bool[] isLed;

    readonly List<int> gateRows;
    readonly List<Slot> slots = [];
    readonly List<int> posts = [];

    /// <summary>The lane in which the last figure ended.</summary>
    int lastLane = RoadDrawing.MiddleLane;

    /// <summary>A place for something that the sword wants to meet.</summary>
    sealed record Slot(int Row, int Lane, int Phrase)
    {
        public char Letter { get; set; }
    }

    public RoadDrawing Road { get; }
    public int Groups { get; }
    public float RowLength { get; }

    bool IsForLongBlades => plan.FromLevel >= LevelOfLongBlades;

    /// <summary>Lanes between the sword's way and a post, where there is room.</summary>
    int LanesAside => plan.FromLevel < 9 ? 3 : 4;

    /// <summary>Everywhere. A long blade that comes nearer can't be steered past.</summary>
    int LeastLanesAside => IsForLongBlades ? 3 : 1;

    /// <summary>Rows between two posts where there is too little room for more.</summary>
    int FewRowsApart => IsForLongBlades ? 3 : 0;

    /// <summary>
    /// `rooms` are kept free, `shadows` only of what hurts, and where the hand is `led`, posts stand last;
    /// from, to in metres. `softElsewhere` of the soft targets stand in the rooms.
    /// </summary>
    public SectorLayout(
        SectorPlan plan,
        IReadOnlyList<(float From, float To)> rooms,
        IReadOnlyList<(float From, float To)> shadows,
        int softElsewhere,
        IReadOnlyList<(float From, float To)> led
    )
    {
        this.plan = plan;
        random = new Random(plan.Road + plan.FromLevel);
        Groups = (plan.Road + GroupLength - 1) / GroupLength;
        Road = new RoadDrawing(Groups * RowsInGroup);
        RowLength = (float)plan.Road / Road.Rows;
        isTaken = RowsIn(rooms);
        isHidden = RowsIn(shadows);
        isLed = RowsIn(led);
        gateRows =
        [
            .. shadows.Select(it => (int)((it.From + SectorTemplates.GateChoice) / RowLength)),
        ];
        int soft = plan.Soft - softElsewhere;
        LayPhrases(soft + plan.Firm + plan.Hard + plan.Chests + plan.Ores + plan.Mends);
        FillSlots();
        PutPosts();
    }

    bool[] RowsIn(IReadOnlyList<(float From, float To)> stretches) =>
        [
            .. Enumerable
                .Range(0, Road.Rows)
                .Select(row =>
                    stretches.Any(it => (row + 1) * RowLength > it.From && row * RowLength < it.To)
                ),
        ];

    // ---- phrases ----

    void LayPhrases(int notes)
    {
        var phrases = FindPhrases();
        int rows = phrases.Sum(phrase => phrase.Length);
        int passed = 0;
        int laid = 0;
        for (int i = 0; i < phrases.Count; i++)
        {
            passed += phrases[i].Length;
            int upTo = (int)MathF.Round((float)notes * passed / rows);
            LayPhrase(i, phrases[i].Start, phrases[i].Length, upTo - laid);
            laid = upTo;
        }
    }

    /// <summary>Free stretches, cut into about equal pieces.</summary>
    List<(int Start, int Length)> FindPhrases()
    {
        var phrases = new List<(int, int)>();
        int start = 0;
        for (int row = 0; row <= Road.Rows; row++)
        {
            if (row < Road.Rows && !isTaken[row])
                continue;
            int length = row - start;
            int count = Math.Max(1, (int)MathF.Round((float)length / PhraseLength));
            for (int i = 0; i < count && length > 0; i++)
                phrases.Add(
                    (start + length * i / count, length * (i + 1) / count - length * i / count)
                );
            start = row + 1;
        }
        return phrases;
    }

    void LayPhrase(int index, int start, int length, int count)
    {
        if (count == 0)
            return;
        var figure = plan.Figures[index % plan.Figures.Length];
        int edge = plan.FromLevel < 4 ? 1 : 0;
        int apart = plan.FromLevel < 16 ? 2 : 3;
        var notes = Figures.Lay(figure, count, BeginsRight(figure, start), edge, apart);
        lastLane = notes[^1].Lane;
        // In the beat, with a rest behind it; closer where there is no room for that.
        float beats = MathF.Max(notes[^1].Row, 1);
        float step = MathF.Min(
            plan.Beat / RowLength,
            MathF.Max(length - 1 - RestLength, RestLength) / beats
        );
        foreach (var note in notes)
        {
            int row = start + (int)MathF.Round(note.Row * step);
            Add(FreePlace(row, note.Lane, start, length), index);
        }
    }

    /// <summary>
    /// Behind a gate the line goes on from the better one. Else what crosses the road begins where the last
    /// figure ended, and all others on the opposite side.
    /// </summary>
    bool BeginsRight(Figure figure, int start)
    {
        const int Middle = RoadDrawing.MiddleLane;
        bool endedRight = lastLane > Middle || lastLane == Middle && random.Next(2) == 0;
        int gate = gateRows.FindIndex(row => start > row && start - row < 8);
        return gate >= 0
            ? !SectorTemplates.IsBetterLeft(plan, gate)
            : endedRight == figure is Figure.Weave or Figure.Stairs or Figure.Arrow;
    }

    /// <summary>The nearest one in the phrase, as long as it has any.</summary>
    (int Row, int Lane) FreePlace(int row, int lane, int start, int length)
    {
        foreach (int near in Around(row, length))
            if (near >= start && near < start + length && IsSlotFree(near, lane))
                return (near, lane);
        throw new InvalidOperationException($"{plan.Name} is too full: it needs more road.");
    }

    /// <summary>Rows farther and farther away, ahead and back in turn.</summary>
    static IEnumerable<int> Around(int row, int reach)
    {
        for (int shift = 0; shift < reach; shift++)
        {
            yield return row + shift;
            yield return row - shift;
        }
    }

    bool IsSlotFree(int row, int lane) =>
        !slots.Exists(slot => slot.Row == row && Math.Abs(slot.Lane - lane) < 2);

    void Add((int Row, int Lane) place, int phrase) =>
        slots.Add(new Slot(place.Row, place.Lane, phrase));

    // ---- what stands in the slots ----

    void FillSlots()
    {
        slots.Sort((a, b) => a.Row.CompareTo(b.Row));
        Spread(TargetClass.Chest, plan.Chests, FirstChest);
        Spread(plan.Ores, FirstChest, OreOf, isAside: true);
        Spread(plan.Mends, FirstMend, _ => Legend.Mend);
        Spread(TargetClass.Hard, plan.Hard, FirstHard);
        Spread(TargetClass.Firm, plan.Firm, 0);
        var softs = plan.KindsOf(TargetClass.Soft);
        foreach (var slot in slots)
        {
            // A phrase is of one kind: its tune rises without a break.
            if (slot.Letter == default)
                slot.Letter = Legend.LetterOf(softs[slot.Phrase % softs.Count]);
            Road.Put(slot.Row, slot.Lane, slot.Letter);
        }
    }

    /// <summary>The one in the middle of the road is the special one.</summary>
    char OreOf(int index) => index == plan.Ores / 2 ? Legend.SpecialOre : Legend.Ore;

    void Spread(TargetClass kindClass, int count, float from)
    {
        var kinds = plan.KindsOf(kindClass);
        Spread(
            count,
            from,
            i => Legend.LetterOf(kinds[i % kinds.Count]),
            isHard: kindClass == TargetClass.Hard,
            isAside: kindClass == TargetClass.Chest
        );
    }

    /// <summary>Evenly over the rest of the road. What is `isAside` has to be fetched from a side.</summary>
    void Spread(
        int count,
        float from,
        Func<int, char> letterOf,
        bool isHard = false,
        bool isAside = false
    )
    {
        for (int i = 0; i < count; i++)
        {
            float wanted = (from + (1 - from) * (i + .5f) / count) * Road.Rows;
            var place = slots
                .Where(slot => slot.Letter == default && slot.Row >= from * Road.Rows)
                .Where(slot => !isHard || !isHidden[slot.Row])
                .Where(slot => !isAside || slot.Lane is 0 or 1 or 5 or 6)
                .MinBy(slot =>
                    MathF.Abs(slot.Row - wanted) + (isHard && !IsHeld(slot) ? RowsToHeldSlot : 0)
                );
            if (place == null)
                throw new InvalidOperationException(
                    $"{plan.Name} has no place for {Legend.Templates[letterOf(i)]}, number {i + 1} of {count}."
                );
            place.Letter = letterOf(i);
        }
    }

    /// <summary>The line keeps its lane around this place.</summary>
    bool IsHeld(Slot slot) =>
        !slots.Exists(it =>
            Math.Abs(it.Row - slot.Row) is > 0 and < 5 && Math.Abs(it.Lane - slot.Lane) > 1
        );

    // ---- posts ----

    void PutPosts()
    {
        var kinds = plan.Posts > 0 ? plan.KindsOf(TargetClass.Post) : [];
        for (int i = 0; i < plan.Posts; i++)
        {
            float share = FirstPost + (1 - FirstPost) * (i + .5f) / plan.Posts;
            var (row, lane) = PlaceOfPost((int)(share * Road.Rows));
            Road.Put(row, lane, Legend.LetterOf(kinds[i % kinds.Count]));
            posts.Add(row);
        }
    }

    (int Row, int Lane) PlaceOfPost(int wanted)
    {
        var groups = LanesOfPosts(isOuter: random.Next(OuterPosts) == 0);
        for (int distance = LanesAside; distance >= LeastLanesAside; distance--)
            foreach (int[] lanes in groups)
                if (PlaceOfPost(wanted, distance, lanes) is { } place)
                    return place;
        throw new InvalidOperationException($"{plan.Name} has no room for {plan.Posts} posts.");
    }

    /// <summary>The nearest one in these lanes that is so far away from the sword's way.</summary>
    (int Row, int Lane)? PlaceOfPost(int wanted, int distance, int[] lanes)
    {
        int reach = IsTight(distance) ? Road.Rows : PhraseLength * 3 / 2;
        var rows = Around(wanted, reach).Where(row => MayHoldPost(row, distance)).ToList();
        // Beside the line first: in its rests the thumb changes sides.
        return distance == LanesAside
            ? FirstRoom(rows.Where(IsBesideLine)) ?? FirstRoom(rows)
            : FirstRoom(rows);

        (int, int)? FirstRoom(IEnumerable<int> rows)
        {
            foreach (int row in rows)
            {
                var (left, right) = WayOfSword(row);
                foreach (int lane in lanes)
                    if (lane <= left - distance || lane >= right + distance)
                        if (Road.HasRoom(row, lane))
                            return (row, lane);
            }
            return null;
        }
    }

    /// <summary>
    /// Posts stand where somebody is who doesn't steer; the first ones only warn, from the edge. A long blade in
    /// the middle meets them nearly everywhere, and gets past them best when they are to one side.
    /// </summary>
    int[][] LanesOfPosts(bool isOuter) =>
        plan.FromLevel < 6 ? [edges, sides, middle]
        : IsForLongBlades ? [sides, middle]
        : isOuter ? [sides, middle, edges]
        : [middle, sides, edges];

    bool MayHoldPost(int row, int distance) =>
        row >= (int)MathF.Ceiling(FirstPost * Road.Rows)
        && row < Road.Rows - RowsOfEntrance
        && !isTaken[row]
        && !isHidden[row]
        && (distance == 1 || !isLed[row])
        && !posts.Exists(post =>
            Math.Abs(post - row) < (IsTight(distance) ? FewRowsApart : RowsApart)
        );

    bool IsTight(int distance) => distance < (IsForLongBlades ? 4 : 3);

    bool IsBesideLine(int row) =>
        slots.Exists(slot => row - slot.Row is >= 0 and < 4)
        && slots.Exists(slot => slot.Row - row is >= 0 and < 4);

    /// <summary>
    /// The outermost lanes between which the sword passes a row: its blade is ahead of the hand and swings.
    /// </summary>
    (int Left, int Right) WayOfSword(int row)
    {
        var (left, right) = (RoadDrawing.Lanes, 0);
        for (int near = row - RowsToArrive; near <= row + RowsOfSwing; near++)
        {
            int lane = LaneOfSword(near);
            left = Math.Min(left, lane);
            right = Math.Max(right, lane);
        }
        // Of two side by side it wants both.
        foreach (
            var slot in slots.Where(slot => slot.Row - row is >= -RowsToArrive and <= RowsOfSwing)
        )
            (left, right) = (Math.Min(left, slot.Lane), Math.Max(right, slot.Lane));
        return (left, right);
    }

    /// <summary>Where the sword is that follows the figures.</summary>
    int LaneOfSword(int row)
    {
        var next = slots.Find(slot => slot.Row >= row) ?? slots[^1];
        var last = slots.FindLast(slot => slot.Row <= row) ?? slots[0];
        if (next.Row == last.Row)
            return next.Lane;
        float share = (float)(row - last.Row) / (next.Row - last.Row);
        return (int)MathF.Round(Engine.Mix.Of(last.Lane, next.Lane, share));
    }
}
