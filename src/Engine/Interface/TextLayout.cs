namespace Ashbrand.Engine;

public readonly record struct TextLine(int Start, int Length, float Width);

/// <summary>A text broken into lines that fit a room. It works only when something changed.</summary>
public sealed class TextLayout
{
    public const float LineHeight = 1.2f;

    /// <summary>What one line needs of its size: a capital and some air.</summary>
    const float Tallness = .8f;
    const float Step = .95f;
    const float Smallest = 6;

    readonly List<TextLine> lines = [];
    string text = "";
    Font? font;
    float wanted;
    float spacing;
    Vector2 room;
    bool wraps;

    public float Size { get; private set; }
    public IReadOnlyList<TextLine> Lines => lines;
    internal List<TextLine> LineList => lines;

    /// <summary>A room of 0 is no limit.</summary>
    public void Fit(string text, float size, float spacing, Vector2 room, bool wraps)
    {
        var font = Interface.Font;
        bool isKnown =
            this.font == font
            && wanted == size
            && this.spacing == spacing
            && this.room == room
            && this.wraps == wraps
            && this.text == text;
        if (isKnown)
            return;
        this.text = text;
        this.font = font;
        this.room = room;
        wanted = size;
        this.spacing = spacing;
        this.wraps = wraps;
        Size = size;
        Break();
        while (Size > Smallest && !Fits())
        {
            // A single line too wide can be brought to its size at once.
            float share = lines.Count == 1 && room.X > 0 ? room.X / lines[0].Width : Step;
            Size *= MathF.Min(share < 1 && !wraps ? share : Step, .9999f);
            Break();
        }
    }

    bool Fits()
    {
        float height = ((lines.Count - 1) * LineHeight + Tallness) * Size;
        if (room.Y > 0 && height > room.Y)
            return false;
        if (room.X <= 0)
            return true;
        foreach (var line in lines)
            if (line.Width > room.X)
                return false;
        return true;
    }

    void Break()
    {
        lines.Clear();
        int start = 0;
        for (int i = 0; i <= text.Length; i++)
        {
            if (i < text.Length && text[i] != '\n')
                continue;
            BreakParagraph(start, i);
            start = i + 1;
        }
    }

    void BreakParagraph(int start, int end)
    {
        while (wraps && room.X > 0)
        {
            int stop = LastThatFits(start, end);
            if (stop >= end)
                break;
            Add(start, stop);
            start = stop + 1;
        }
        Add(start, end);
    }

    /// <summary>
    /// The last space up to which the words fit; the end when all do or a single word is too long.
    /// </summary>
    int LastThatFits(int start, int end)
    {
        float width = 0;
        int space = -1;
        for (int i = start; i < end; i++)
        {
            width += (font!.Advance(text[i]) + spacing) * Size;
            if (text[i] == ' ' && i > start && width <= room.X + font.Advance(' ') * Size)
                space = i;
            else if (width - spacing * Size > room.X && text[i] != ' ')
                return space < 0 ? NextSpace(i, end) : space;
        }
        return end;
    }

    int NextSpace(int from, int end)
    {
        int space = text.IndexOf(' ', from, end - from);
        return space < 0 ? end : space;
    }

    void Add(int start, int end)
    {
        float width = font!.Measure(text.AsSpan(start, end - start), Size, spacing);
        lines.Add(new TextLine(start, end - start, width));
    }
}
