using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

/// <summary>A coin with a star in it, drawn as if it were a letter of the font.</summary>
sealed record CoinGlyph(byte[] Pixels, int Size, (int X, int Y) Offset)
{
    /// <summary>Higher than a capital, by this share on either side.</summary>
    const float Excess = .06f;
    const float StarOut = .62f;
    const float StarIn = .29f;

    /// <summary>Beside a capital of the font.</summary>
    public static CoinGlyph Draw(GlyphInfo capital)
    {
        int excess = (int)(capital.Image.Height * Excess);
        int size = capital.Image.Height + 2 * excess;
        var pixels = new byte[size * size];
        float radius = size / 2f;
        for (int y = 0; y < size; y++)
        for (int x = 0; x < size; x++)
        {
            var place = new Vector2(x + .5f - radius, y + .5f - radius) / radius;
            bool isGold = place.Length() < 1 && !IsInStar(place);
            pixels[y * size + x] = isGold ? byte.MaxValue : (byte)0;
        }
        return new CoinGlyph(pixels, size, (excess * 2, capital.OffsetY - excess));
    }

    /// <summary>Its five points lie on one circle, the corners between them on a smaller one.</summary>
    static bool IsInStar(Vector2 place)
    {
        const float Tenth = MathF.PI / 5;
        float turn = MathF.Atan2(place.X, -place.Y) / Tenth;
        // From a point to the next corner; both sides of it are alike.
        float half = MathF.Abs(turn - 2 * MathF.Round(turn / 2)) * Tenth;
        var point = new Vector2(StarOut, 0);
        var corner = new Vector2(MathF.Cos(Tenth), MathF.Sin(Tenth)) * StarIn;
        var (sin, cos) = MathF.SinCos(half);
        var here = new Vector2(cos, sin) * place.Length();
        var side = corner - point;
        return side.X * (here.Y - point.Y) - side.Y * (here.X - point.X) > 0;
    }
}
