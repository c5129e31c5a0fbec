/*
 * Paints turning beams, falling confetti and twinkling stars without storing a single piece. Each
 * painting works out every place, size and colour anew from `Clock.RealNow` and the index of the
 * piece. `Chance` gives a piece the same traits each time, with a different salt for each trait; a
 * new trait needs a salt of its own, or it will rise and fall together with another.
 */
namespace Ashbrand.Content.Interface;

/// <summary>Light and paper for the good moments, to be given to a `Picture` as its image.</summary>
public static class Festive
{
    /// <summary>Slowly turning beams with a warm heart, behind the thing that was won.</summary>
    public static Painter Beams(Colour colour) =>
        (canvas, area, _) =>
        {
            float radius = area.Width / 2;
            float turn = Clock.RealNow * .06f;
            canvas.Beams(area, 0, radius, 14, turn, colour.Fade(.6f));
            canvas.Glow(area.Centre, radius * .62f, radius * .62f, colour.Fade(.5f), true);
        };

    static readonly Colour[] papers =
    [
        Palette.Gold,
        Palette.Sky,
        ButtonColour.Pink.Bottom,
        ButtonColour.Green.Bottom,
        ButtonColour.Purple.Top,
        ButtonColour.Orange.Bottom,
    ];

    public static Painter Confetti(int pieces) =>
        (canvas, area, _) =>
        {
            float time = Clock.RealNow;
            for (int i = 0; i < pieces; i++)
            {
                float speed = 100 + 120 * Chance(i, 1);
                // The remainder sends a piece back to the top once it has fallen through. With
                // both chances at .5 and a height of 1000, it starts at 500, falls 160 per unit of
                // time and after 5 is at 1300, which becomes 300.
                float fall = (Chance(i, 2) * area.Height + time * speed) % area.Height;
                float sway = 32 * MathF.Sin(time * 2 + i);
                float across = Chance(i, 3) * area.Width + sway;
                var place = new Vector2(area.Left + across, area.Top - fall);
                Piece(canvas, place, i, time);
            }
        };

    static void Piece(Canvas canvas, Vector2 place, int index, float time)
    {
        var colour = papers[index % papers.Length];
        float turn = time * (1 + 2 * Chance(index, 4)) + index;
        float tumble = .25f + .75f * MathF.Abs(MathF.Sin(turn * 1.7f));
        float size = 18 + 16 * Chance(index, 5);
        // Ends with this method, so the turn of one piece does not carry over to the next.
        using var turned = canvas.Turned(place, turn);
        if (index % 4 == 0)
            canvas.Disc(place, size * .42f, colour.Lighter(.2f), colour);
        else
            canvas.Box(
                Rect.Around(place, size, size * 1.5f * tumble),
                5,
                colour.Lighter(.25f),
                colour
            );
    }

    /// <summary>Small stars of light that come and go around a thing.</summary>
    public static Painter Twinkles(int count, Colour colour) =>
        (canvas, area, _) =>
        {
            for (int i = 0; i < count; i++)
            {
                float distance = .55f + .45f * Chance(i, 6);
                float light = .5f + .5f * MathF.Sin(Clock.RealNow * 3 + i * 1.9f);
                // 2.4 radians is close to the golden angle, which spreads any count of stars
                // around without rows.
                var (sine, cosine) = MathF.SinCos(i * 2.4f);
                var way = new Vector2(area.Width * cosine, area.Height * sine) / 2;
                canvas.Spark(
                    area.Centre + way * distance,
                    (16 + 18 * Chance(i, 7)) * (.5f + .5f * light),
                    colour.Fade(.45f + .55f * light)
                );
            }
        };

    /// <summary>The same number from 0 to 1 for the same pair, spread like chance.</summary>
    static float Chance(int index, int salt)
    {
        // The products may overflow: the wrapped bits are what mixes the numbers, so this must not
        // run with overflow checks.
        uint number = (uint)(index * 374761393 + salt * 668265263);
        number = (number ^ number >> 13) * 1274126177;
        return (number & 0xFFFF) / 65535f;
    }
}
