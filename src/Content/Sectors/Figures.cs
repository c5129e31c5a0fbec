namespace Ashbrand.Content.Sectors;

/// How the targets of a phrase lie on the road. A sword that follows the figure meets them in the beat,
/// and their sounds rise like a tune.
enum Figure
{
    /// Straight on, at one side.
    Line,

    /// From side to side.
    Weave,

    /// Step by step across the road and back.
    Stairs,

    /// Two at a time, close enough for one stroke.
    Pairs,

    /// Two quick ones and a rest.
    Drum,

    /// Left or right: nobody gets both.
    Fork,

    /// Two arms that meet in the middle.
    Arrow,
}

/// A place in a figure: rows count beats.
readonly record struct Note(float Row, int Lane);

static class Figures
{
    const int Middle = RoadDrawing.MiddleLane;
    static readonly int[] stairs = [1, 2, 3, 4, 5, 4, 3, 2];

    public static List<Note> Lay(Figure figure, int count, bool isMirrored) =>
        [
            .. Enumerable
                .Range(0, count)
                .Select(i => NoteOf(figure, i, count))
                .Select(note => isMirrored ? note with { Lane = 2 * Middle - note.Lane } : note),
        ];

    static Note NoteOf(Figure figure, int i, int count) =>
        figure switch
        {
            Figure.Weave => new(i, Middle + (int)MathF.Round(2.4f * MathF.Sin(i * MathF.Tau / 7))),
            Figure.Stairs => new(i, stairs[i % stairs.Length]),
            Figure.Pairs => new(i / 2 * 2, Middle + (i % 2 == 0 ? -1 : 1) + PairShift(i / 2)),
            Figure.Drum => new(i / 2 * 2 + i % 2 * .7f, i / 2 % 2 == 0 ? 2 : 4),
            Figure.Fork => new(i / 2 * 2, i % 2 == 0 ? 1 : 5),
            Figure.Arrow => ArrowNote(i, count),
            _ => new(i, 1),
        };

    static int PairShift(int pair) =>
        (pair % 4) switch
        {
            1 => 1,
            3 => -1,
            _ => 0,
        };

    /// The last one is the tip, when there is one left for it.
    static Note ArrowNote(int i, int count)
    {
        int fromTip = (count - i) / 2;
        int lane = count % 2 == 1 && i == count - 1 ? 0 : Math.Clamp(fromTip, 1, Middle);
        return new(i / 2 * 1.6f, Middle + (i % 2 == 0 ? -lane : lane));
    }
}
