/*
 * Writes text as one quad for each visible letter, on a single line or over the lines of a
 * `TextLayout`. Both ways find the left end from the alignment, then draw the edge through
 * `WriteEdge` before the letters themselves. `WriteLetters` walks along the line and `WriteLetter`
 * fills the quad. Sizes in the font are shares of the letter size, and its heights count
 * downwards, while the canvas counts upwards.
 */
namespace Ashbrand.Engine;

public sealed partial class Canvas
{
    static Font Font => Interface.Font;

    public float Measure(ReadOnlySpan<char> text, Lettering look) =>
        Font.Measure(text, look.Size, look.Spacing);

    /// <summary>
    /// Writes one line whose capitals have their middle at a height. It shrinks when it needs more
    /// than `room`.
    /// </summary>
    public void Write(
        ReadOnlySpan<char> text,
        Vector2 place,
        Lettering look,
        Align align = Align.Centre,
        float room = 0
    )
    {
        float width = Measure(text, look);
        if (room > 0 && width > room)
        {
            // Only the letter size shrinks; `EdgeWidth` and `Weight` keep their values. A width of
            // 300 in a room of 200 turns size 60 into 40.
            look = look with { Size = look.Size * room / width };
            width = room;
        }
        var start = new Vector2(place.X - width * (int)align / 2f, place.Y);
        WriteEdge(text, start, look);
        WriteLetters(text, start, look, look.Weight);
    }

    /// <summary>All lines of a text that was laid out before, in the middle of an area.</summary>
    internal void Write(string text, TextLayout layout, Rect area, Lettering look, Align align)
    {
        var lines = layout.LineList;
        float step = TextLayout.LineHeight * look.Size;
        // The dark edges lie under all letters, so that none covers its neighbour.
        for (int pass = look.EdgeWidth > 0 ? 0 : 1; pass < 2; pass++)
        for (int i = 0; i < lines.Count; i++)
        {
            var line = lines[i];
            float left = area.X + (area.Width - line.Width) * (int)align / 2f;
            // The block is centred on the area and the first line is highest: three lines with a
            // step of 40 lie at +40, 0 and -40.
            float height = area.Centre.Y + ((lines.Count - 1) / 2f - i) * step;
            var part = text.AsSpan(line.Start, line.Length);
            if (pass == 0)
                WriteEdge(part, new Vector2(left, height), look);
            else
                WriteLetters(part, new Vector2(left, height), look, look.Weight);
        }
    }

    void WriteEdge(ReadOnlySpan<char> text, Vector2 start, Lettering look)
    {
        if (look.EdgeWidth <= 0)
            return;
        var edge = look with { Top = look.Edge, Bottom = look.Edge };
        // The weight is added so that the edge still shows around letters that are themselves
        // thickened.
        float growth = look.EdgeWidth + look.Weight;
        // The dropped copy goes first and lies under the edge; its distance grows with the letter
        // size.
        if (look.Drop > 0)
            WriteLetters(text, start - new Vector2(0, look.Drop * look.Size), edge, growth);
        WriteLetters(text, start, edge, growth);
    }

    void WriteLetters(ReadOnlySpan<char> text, Vector2 start, Lettering look, float growth)
    {
        // `start.Y` is the middle of the capitals, so this goes up half a capital and then
        // `CapitalTop` to reach the height from which glyphs are measured.
        float top = start.Y + (Font.CapitalTop + Font.CapitalHeight / 2) * look.Size;
        float left = start.X;
        foreach (char letter in text)
        {
            ref readonly var glyph = ref Font[letter];
            // A glyph without width, such as a blank, needs no quad but still moves the next
            // letter on.
            if (glyph.Width > 0)
                WriteLetter(glyph, new Vector2(left, top), look, growth);
            left += (glyph.Advance + look.Spacing) * look.Size;
        }
    }

    void WriteLetter(in Font.Glyph glyph, Vector2 corner, Lettering look, float growth)
    {
        float size = look.Size;
        var area = new Rect(
            corner.X + glyph.X * size,
            corner.Y - (glyph.Y + glyph.Height) * size,
            glyph.Width * size,
            glyph.Height * size
        );
        var quad = Emit(CanvasShape.Letter, area, default, default, default, look.Top, look.Bottom);
        SetTexture(quad, glyph.Texture);
        float field = growth * Font.FieldScale;
        float above = HeightInCapital(glyph.Y);
        float below = HeightInCapital(glyph.Y + glyph.Height);
        // Replaces the empty `Size` from `Emit`. The upper two corners and the lower two get
        // different heights, so the colours run over the capital's height and not over each
        // glyph's own box.
        quad[0].Size = quad[1].Size = new Vector4(field, above, 0, 0);
        quad[2].Size = quad[3].Size = new Vector4(field, below, 0, 0);
    }

    /// <summary>0 at the upper edge of a capital, 1 at its foot: the place between the two colours.</summary>
    static float HeightInCapital(float y) => (y - Font.CapitalTop) / Font.CapitalHeight;
}
