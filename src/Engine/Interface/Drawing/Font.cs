namespace Ashbrand.Engine;

/// The measures of all letters and their places in the host's texture. Measures are shares of the
/// letter size and count downwards from the top of the line.
public sealed class Font
{
    /// Without a host every letter is this wide, so layouts work in tests.
    const float PlainAdvance = .55f;

    public struct Glyph
    {
        public float X;
        public float Y;
        public float Width;
        public float Height;

        /// From this letter to the next.
        public float Advance;
        public Rect Texture;
    }

    public static Font Plain { get; } = MakePlain();

    readonly Glyph[] common = new Glyph[256];
    readonly Dictionary<char, Glyph> others = [];

    /// Upper edge and height of the capitals.
    public float CapitalTop { get; init; } = .24f;
    public float CapitalHeight { get; init; } = .73f;

    /// How much the value of the texture changes over one letter size.
    public float FieldScale { get; init; } = 1;

    public void Add(char letter, Glyph glyph)
    {
        if (letter < common.Length)
            common[letter] = glyph;
        else
            others[letter] = glyph;
    }

    /// Letters that the font lacks show as question marks.
    public Glyph this[char letter]
    {
        get
        {
            var glyph = letter < common.Length ? common[letter] : others.GetValueOrDefault(letter);
            return glyph.Advance > 0 ? glyph : common['?'];
        }
    }

    public float Advance(char letter) => this[letter].Advance;

    /// Width of a text; `spacing` between the letters is a share of the size.
    public float Measure(ReadOnlySpan<char> text, float size, float spacing = 0)
    {
        if (text.IsEmpty)
            return 0;
        float width = 0;
        foreach (char letter in text)
            width += Advance(letter) + spacing;
        return (width - spacing) * size;
    }

    static Font MakePlain()
    {
        var font = new Font();
        for (int letter = 0; letter < font.common.Length; letter++)
            font.common[letter].Advance = PlainAdvance;
        return font;
    }
}
