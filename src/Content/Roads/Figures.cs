namespace Ashbrand.Content.Roads;

/// <summary>
/// How the targets of a phrase lie on the road: always one line, which a sword that follows it meets in
/// the beat, so that their sounds rise like a tune. The thumb has something else to do in each.
/// </summary>
public enum Figure
{
    /// <summary>Straight on, at one side of the road.</summary>
    Line,

    /// <summary>One sweep to the other side.</summary>
    Weave,

    /// <summary>Evenly over to the other side.</summary>
    Stairs,

    /// <summary>Two at a time, with the sword between them; a short one has to be exact.</summary>
    Pairs,

    /// <summary>Three at one side, three at the other.</summary>
    Drum,

    /// <summary>Left or right: nobody gets both. Then the middle.</summary>
    Fork,

    /// <summary>Along one side, and in to the middle.</summary>
    Arrow,

    /// <summary>A rest in the middle of the road.</summary>
    Middle,

    /// <summary>Along one side, with a bend towards the middle.</summary>
    Bow,

    /// <summary>Now left, now right of the way on which the sword meets them all.</summary>
    Stitch,
}

/// <summary>A place in a figure: rows count beats.</summary>
readonly record struct Note(float Row, int Lane);

static class Figures
{
    const int Middle = RoadDrawing.MiddleLane;

    /// <summary>
    /// Begins at the left side, or at the right one when mirrored. `edge` is the lane of the sides, and
    /// `apart` are the lanes between the two of a pair.
    /// </summary>
    public static List<Note> Lay(
        Figure figure,
        int count,
        bool isMirrored,
        int edge = 1,
        int apart = 2
    ) =>
        [
            .. Enumerable
                .Range(0, count)
                .Select(i => NoteOf(figure, i, count, edge, apart))
                .Select(note => isMirrored ? note with { Lane = 2 * Middle - note.Lane } : note),
        ];

    static Note NoteOf(Figure figure, int i, int count, int edge, int apart)
    {
        float t = count > 1 ? i / (count - 1f) : 0;
        int other = 2 * Middle - edge;
        int Way(float share) => (int)MathF.Round(edge + (other - edge) * Math.Clamp(share, 0, 1));
        return figure switch
        {
            Figure.Weave => new(i, Way(t * t * (3 - 2 * t) * 1.3f - .15f)),
            Figure.Stairs => new(i, Way(t)),
            Figure.Pairs => new(i / 2 * 1.5f, edge + i % 2 * apart),
            Figure.Drum => new(i + i / 3 * 1.5f, i / 3 % 2 == 0 ? edge : other),
            Figure.Fork => i < 2 ? new(0, i == 0 ? edge : other) : new(i, Middle),
            Figure.Arrow when t < .4f => new(i, edge),
            Figure.Arrow => new(i, (int)MathF.Round(edge + (Middle - edge) * (t - .3f) / .7f)),
            Figure.Middle => new(i, Middle),
            Figure.Bow => new(i, edge + (int)MathF.Round(2 * MathF.Sin(t * MathF.PI))),
            Figure.Stitch => new(i, edge + i % 2 * 2),
            _ => new(i, edge),
        };
    }
}
