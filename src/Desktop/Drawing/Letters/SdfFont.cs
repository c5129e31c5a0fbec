using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// A font whose texture holds the distance to the edge of each letter, made when the program
/// starts. Letters stay sharp at any size and may have thick outlines, soft shadows and more
/// weight. It can be made on any thread; the first look at its texture needs the window.
/// </summary>
sealed unsafe class SdfFont
{
    /// <summary>Texels for one em, the height of a line.</summary>
    public const int LetterSize = 48;

    /// <summary>Texels around each letter in which the distance is known.</summary>
    const int Spread = 10;

    /// <summary>Letters are drawn this many times larger to measure the distances.</summary>
    const int Oversampling = 3;

    /// <summary>Texels between the values 0 and 1 of the texture.</summary>
    public const float Range = Spread * 2f;

    const int TextureSize = 1024;
    const int Space = 32;

    /// <summary>In the place of a letter that no text has: the money of the game.</summary>
    const int CoinLetter = 4;

    /// <summary>Measures are shares of the letter size; y grows downwards from the top of the line.</summary>
    public struct Glyph
    {
        public float X;
        public float Y;
        public float Width;
        public float Height;

        /// <summary>From this letter to the next.</summary>
        public float Advance;
        public float TextureLeft;
        public float TextureTop;
        public float TextureRight;
        public float TextureBottom;

        /// <summary>Corners go around: upper left, upper right, lower right, lower left.</summary>
        public readonly Vector2 CornerAt(int corner) =>
            new(corner is 1 or 2 ? X + Width : X, corner < 2 ? Y : Y + Height);

        public readonly Vector2 TextureCornerAt(int corner) =>
            new(
                corner is 1 or 2 ? TextureRight : TextureLeft,
                corner < 2 ? TextureTop : TextureBottom
            );
    }

    readonly byte[] texels = new byte[TextureSize * TextureSize];
    Texture2D? texture;

    readonly record struct LetterField(byte[] Values, int Width, int Height);

    public Glyph[] Glyphs { get; } = new Glyph[256];
    public Texture2D Texture => texture ??= LoadTexture(texels);

    /// <summary>Upper edge and height of the capitals, as shares of the letter size.</summary>
    public float CapitalTop { get; }
    public float CapitalHeight { get; }

    public static SdfFont Read() => new(FontFile.Read());

    SdfFont(byte[] file)
    {
        // All of the first 256 that can be seen.
        int[] letters = [.. Enumerable.Range(Space, 95), .. Enumerable.Range(161, 95), CoinLetter];
        GlyphInfo* drawn = DrawLetters(file, letters);
        var coin = CoinGlyph.Draw(drawn['H' - Space]);
        (drawn[letters.Length - 1].OffsetX, drawn[letters.Length - 1].OffsetY) = coin.Offset;
        drawn[letters.Length - 1].AdvanceX = coin.Size + 2 * coin.Offset.X;
        var fields = new LetterField[letters.Length];
        nint address = (nint)drawn;
        Parallel.For(
            0,
            letters.Length,
            i =>
            {
                if (letters[i] == CoinLetter)
                    fields[i] = MeasureDistances(coin.Pixels, coin.Size, coin.Size);
                else if (letters[i] != Space)
                {
                    var image = ((GlyphInfo*)address)[i].Image;
                    fields[i] = MeasureDistances((byte*)image.Data, image.Width, image.Height);
                }
            }
        );
        ArrangeLetters(letters, drawn, fields);
        Raylib.UnloadFontData(drawn, letters.Length);
        CapitalTop = Glyphs['H'].Y + Spread / (float)LetterSize;
        CapitalHeight = Glyphs['H'].Height - 2f * Spread / LetterSize;
    }

    static GlyphInfo* DrawLetters(byte[] file, int[] letters)
    {
        fixed (byte* start = file)
        fixed (int* first = letters)
            return Raylib.LoadFontData(
                start,
                file.Length,
                LetterSize * Oversampling,
                first,
                letters.Length,
                FontType.Default
            );
    }

    static LetterField MeasureDistances(byte[] pixels, int width, int height)
    {
        fixed (byte* first = pixels)
            return MeasureDistances(first, width, height);
    }

    static LetterField MeasureDistances(byte* pixels, int letterWidth, int letterHeight)
    {
        int width = (letterWidth + Oversampling - 1) / Oversampling + Spread * 2;
        int height = (letterHeight + Oversampling - 1) / Oversampling + Spread * 2;
        var distances = new DistanceField(width * Oversampling, height * Oversampling);
        distances.Measure(pixels, letterWidth, letterHeight, Spread * Oversampling);
        var values = new byte[width * height];
        for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++)
        {
            float distance = distances.Mean(x * Oversampling, y * Oversampling, Oversampling);
            float value = .5f - distance / Oversampling / Range;
            values[y * width + x] = (byte)Math.Clamp(255 * value, 0, 255);
        }
        return new LetterField(values, width, height);
    }

    /// <summary>Puts the letters in rows into one texture.</summary>
    void ArrangeLetters(int[] letters, GlyphInfo* drawn, LetterField[] fields)
    {
        int x = 1;
        int y = 1;
        int rowHeight = 0;
        for (int i = 0; i < letters.Length; i++)
        {
            ref var glyph = ref Glyphs[letters[i]];
            glyph.Advance = drawn[i].AdvanceX / (float)(LetterSize * Oversampling);
            var (values, width, height) = fields[i];
            if (width == 0)
                continue;
            if (x + width + 1 > TextureSize)
            {
                x = 1;
                y += rowHeight + 1;
                rowHeight = 0;
            }
            for (int row = 0; row < height; row++)
                Array.Copy(values, row * width, texels, (y + row) * TextureSize + x, width);
            SetPlace(ref glyph, drawn[i], new(x, y), new(width, height));
            x += width + 1;
            rowHeight = Math.Max(rowHeight, height);
        }
    }

    static void SetPlace(ref Glyph glyph, GlyphInfo drawn, Vector2 texel, Vector2 size)
    {
        glyph.X = (drawn.OffsetX / (float)Oversampling - Spread) / LetterSize;
        glyph.Y = (drawn.OffsetY / (float)Oversampling - Spread) / LetterSize;
        glyph.Width = size.X / LetterSize;
        glyph.Height = size.Y / LetterSize;
        glyph.TextureLeft = texel.X / TextureSize;
        glyph.TextureTop = texel.Y / TextureSize;
        glyph.TextureRight = (texel.X + size.X) / TextureSize;
        glyph.TextureBottom = (texel.Y + size.Y) / TextureSize;
    }

    static Texture2D LoadTexture(byte[] texels)
    {
        fixed (byte* first = texels)
        {
            var image = new Image
            {
                Data = first,
                Width = TextureSize,
                Height = TextureSize,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedGrayscale,
            };
            var texture = Raylib.LoadTextureFromImage(image);
            Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
            return texture;
        }
    }

    /// <summary>Width of a text; `spacing` between the letters is a share of the size.</summary>
    public float Measure(ReadOnlySpan<char> text, float size, float spacing = 0)
    {
        float width = 0;
        foreach (char letter in text)
            width += (Glyphs[letter & 255].Advance + spacing) * size;
        return width - spacing * size;
    }
}
