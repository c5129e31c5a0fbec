/*
 * Copies the measures of an `SdfFont` into the `Font` that `InterfaceRenderer` hands to the
 * interface, one glyph per character; the texture itself stays with the `SdfFont`.
 */
using Ashbrand.Desktop.Drawing;

namespace Ashbrand.Desktop.Overlay;

static class FontMeasures
{
    /// <summary>What the engine has to know of the letters.</summary>
    public static Font ToFont(this SdfFont letters)
    {
        var font = new Font
        {
            CapitalTop = letters.CapitalTop,
            CapitalHeight = letters.CapitalHeight,
            FieldScale = SdfFont.LetterSize / SdfFont.Range,
        };
        // The index in `Glyphs` is the character code itself, so entry 65 becomes 'A'.
        for (int letter = 0; letter < letters.Glyphs.Length; letter++)
        {
            ref readonly var glyph = ref letters.Glyphs[letter];
            if (glyph.Advance <= 0)
                continue;
            // Texture rows run downwards, so the upper edge has the smaller number.
            var texture = new Rect(
                glyph.TextureLeft,
                glyph.TextureBottom,
                glyph.TextureRight - glyph.TextureLeft,
                glyph.TextureTop - glyph.TextureBottom
            );
            // With a bottom of 40 and a top of 10, `texture` starts at 40 and has a height of -30:
            // it runs from the lower edge to the upper.
            font.Add(
                (char)letter,
                new Font.Glyph
                {
                    X = glyph.X,
                    Y = glyph.Y,
                    Width = glyph.Width,
                    Height = glyph.Height,
                    Advance = glyph.Advance,
                    Texture = texture,
                }
            );
        }
        return font;
    }
}
