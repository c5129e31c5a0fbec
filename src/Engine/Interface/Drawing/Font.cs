namespace Ashbrand.Engine;

/// <summary>
/// The measures of all letters and their places in the host's texture. Measures are shares of the
/// letter size and count downwards from the top of the line.
/// </summary>
public sealed class Font
{
    /// <summary>Without a host every letter is this wide, so layouts work in tests.</summary>
    const float PlainAdvance = .55f;

    public struct Glyph
    {
        public float X;
        public float Y;
        public float Width;
        public float Height;

        /// <summary>From this letter to the next.</summary>
        public float Advance;
        public Rect Texture;
    }

    public static Font Plain { get; } = MakePlain();

    readonly Glyph[] common = new Glyph[256];

    /// <summary>Upper edge and height of the capitals.</summary>
    public float CapitalTop { get; init; } = .24f;
    public float CapitalHeight { get; init; } = .73f;

    /// <summary>How much the value of the texture changes over one letter size.</summary>
    public float FieldScale { get; init; } = 1;

    /// <summary>One of the first 256 letters.</summary>
    public void Add(char letter, Glyph glyph) => common[letter] = glyph;

    /// <summary>Signs that the font lacks show as their plain cousins, letters as question marks.</summary>
    public ref readonly Glyph this[char letter]
    {
        get
        {
            int place = letter < common.Length ? letter : Plainer(letter);
            return ref common[common[place].Advance > 0 ? place : '?'];
        }
    }

    static char Plainer(char letter) =>
        letter switch
        {
            '\u2018' or '\u2019' => '\'',
            '\u201C' or '\u201D' => '"',
            '\u2013' or '\u2014' => '-',
            '\u2022' => '\u00B7',
            _ => '?',
        };

    public float Advance(char letter) => this[letter].Advance;

    /// <summary>Width of a text; `spacing` between the letters is a share of the size.</summary>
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
