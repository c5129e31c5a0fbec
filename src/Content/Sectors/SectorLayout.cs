using Ashbrand.Content.Targets;

namespace Ashbrand.Content.Sectors;

/// Spreads what a plan counts over the road. Room is left for gates and the like; what remains is cut
/// into phrases, each a figure of the plan; posts stand where the figures are not. The same plan always
/// gives the same road.
sealed class SectorLayout
{
    public const int RowsInGroup = 19;

    /// A group is no longer than this.
    const int GroupLength = 20;

    /// In rows.
    const int PhraseLength = 13;

    /// Shares of the road before which nothing of the class stands.
    const float FirstHard = .15f;
    const float FirstPost = .11f;
    const float FirstChest = .2f;
    const float FirstMend = .3f;

    /// How many lanes posts keep away from the way of the sword, the best first.
    static readonly int[] postDistances = [5, 4, 3, 2, 1];

    /// Before and behind a post.
    const int RowsOfSwing = 2;

    readonly SectorPlan plan;
    readonly Random random;
    readonly bool[] isTaken;

    /// Behind a gate: who comes there sees too late what would hurt.
    readonly bool[] isHidden;
    readonly List<Slot> slots = [];

    /// A place for something that the sword wants to meet.
    sealed record Slot(int Row, int Lane, int Phrase)
    {
        public char Letter { get; set; }
    }

    public RoadDrawing Road { get; }
    public int Groups { get; }
    public float RowLength { get; }

    /// `rooms` are kept free, `shadows` only of what hurts; from, to in metres. `softElsewhere` of the
    /// soft targets stand in the rooms.
    public SectorLayout(
        SectorPlan plan,
        IReadOnlyList<(float From, float To)> rooms,
        IReadOnlyList<(float From, float To)> shadows,
        int softElsewhere
    )
    {
        this.plan = plan;
        random = new Random(plan.Road + plan.FromLevel);
        Groups = (plan.Road + GroupLength - 1) / GroupLength;
        Road = new RoadDrawing(Groups * RowsInGroup);
        RowLength = (float)plan.Road / Road.Rows;
        isTaken = RowsIn(rooms);
        isHidden = RowsIn(shadows);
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

    /// Free stretches, cut into about equal pieces.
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
        var notes = Figures.Lay(figure, count, isMirrored: random.Next(2) == 0);
        // In the beat, with a rest behind it; closer where there is no room for that.
        float beats = MathF.Max(notes[^1].Row, 1);
        float step = MathF.Min(plan.Beat / RowLength, (length - 1) / beats);
        foreach (var note in notes)
        {
            int row = start + (int)MathF.Round(note.Row * step);
            Add(FreePlace(row, note.Lane, start, length), index);
        }
    }

    /// The nearest one in the phrase, as long as it has any.
    (int Row, int Lane) FreePlace(int row, int lane, int start, int length)
    {
        for (int shift = 0; shift < length; shift++)
            foreach (int near in new[] { row + shift, row - shift })
                if (near >= start && near < start + length && IsSlotFree(near, lane))
                    return (near, lane);
        throw new InvalidOperationException($"{plan.Name} is too full.");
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
        Spread(plan.Ores, FirstChest, _ => Legend.Ore);
        Spread(plan.Mends, FirstMend, _ => Legend.Mend);
        Spread(TargetClass.Hard, plan.Hard, FirstHard);
        Spread(TargetClass.Firm, plan.Firm, 0);
        var softs = KindsOf(TargetClass.Soft);
        foreach (var slot in slots)
        {
            // A phrase is of one kind: its tune rises without a break.
            if (slot.Letter == default)
                slot.Letter = Legend.LetterOf(softs[slot.Phrase % softs.Count]);
            Road.Put(slot.Row, slot.Lane, slot.Letter);
        }
    }

    /// Those that players know by then; the newest first.
    List<TargetKind> KindsOf(TargetClass kindClass) =>
        [
            .. TargetKinds
                .All.Where(kind => kind.Class == kindClass && kind.FromLevel <= plan.FromLevel)
                .OrderByDescending(kind => kind.FromLevel),
        ];

    void Spread(TargetClass kindClass, int count, float from)
    {
        var kinds = KindsOf(kindClass);
        Spread(
            count,
            from,
            i => Legend.LetterOf(kinds[i % kinds.Count]),
            isHard: kindClass == TargetClass.Hard
        );
    }

    /// Evenly over the rest of the road.
    void Spread(int count, float from, Func<int, char> letterOf, bool isHard = false)
    {
        for (int i = 0; i < count; i++)
        {
            float wanted = (from + (1 - from) * (i + .5f) / count) * Road.Rows;
            slots
                .Where(slot => slot.Letter == default && slot.Row >= from * Road.Rows)
                .Where(slot => !isHard || !isHidden[slot.Row])
                .MinBy(slot => MathF.Abs(slot.Row - wanted))!
                .Letter = letterOf(i);
        }
    }

    // ---- posts ----

    void PutPosts()
    {
        var kinds = plan.Posts > 0 ? KindsOf(TargetClass.Post) : [];
        for (int i = 0; i < plan.Posts; i++)
        {
            float share = FirstPost + (1 - FirstPost) * (i + .5f) / plan.Posts;
            var (row, lane) = PlaceOfPost((int)(share * Road.Rows));
            Road.Put(row, lane, Legend.LetterOf(kinds[i % kinds.Count]));
        }
    }

    (int Row, int Lane) PlaceOfPost(int wanted)
    {
        int first = (int)MathF.Ceiling(FirstPost * Road.Rows);
        foreach (int distance in postDistances)
            for (int shift = 0; shift < PhraseLength; shift++)
                foreach (int row in new[] { wanted + shift, wanted - shift })
                {
                    if (row < first || row >= Road.Rows || isTaken[row] || isHidden[row])
                        continue;
                    var (left, right) = WayOfSword(row);
                    bool isLeftFirst = random.Next(2) == 0;
                    var (one, other) = (left - distance, right + distance);
                    foreach (int lane in isLeftFirst ? [one, other] : new[] { other, one })
                        if (lane is >= 0 and < RoadDrawing.Lanes && Road.HasRoom(row, lane))
                            return (row, lane);
                }
        throw new InvalidOperationException($"{plan.Name} has no room for its posts.");
    }

    /// The outermost lanes between which the sword passes a row: its blade is ahead of the hand and swings.
    (int Left, int Right) WayOfSword(int row)
    {
        var (left, right) = (RoadDrawing.Lanes, 0);
        for (int near = row - RowsOfSwing; near <= row + RowsOfSwing; near++)
        {
            int lane = LaneOfSword(near);
            (left, right) = (Math.Min(left, lane), Math.Max(right, lane));
        }
        return (left, right);
    }

    /// Where the sword is that follows the figures.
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
