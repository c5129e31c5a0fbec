/*
 * Builds a painter that draws both folded ends first and the body over them, so that the body
 * hides where they meet.
 */
namespace Ashbrand.Content.Interface;

/// <summary>The ground of a ribbon. Its ends are folded behind it.</summary>
static class Ribbons
{
    const float Corner = 28;

    public static Painter Of(ButtonColour colour) =>
        (canvas, body, _) =>
        {
            for (int side = -1; side <= 1; side += 2)
                PaintEnd(canvas, body, side, colour);
            canvas.Shadow(body.Lower(14), Corner, 28, Palette.Shade.Fade(.4f));
            canvas.Lip(body, Corner, 10, colour.Lip);
            canvas.Box(body, Corner, colour.Top, colour.Bottom);
            canvas.Gloss(body, Corner, .8f);
        };

    static void PaintEnd(Canvas canvas, Rect body, int side, ButtonColour colour)
    {
        // All measures follow the body's height. At height 100 an end is 86 long, 38 of it lie
        // behind the body and 48 stick out, and it hangs 24 lower.
        float drop = body.Height * .24f;
        float length = body.Height * .86f;
        float overlap = body.Height * .38f;
        float middle =
            side < 0 ? body.Left - length / 2 + overlap : body.Right + length / 2 - overlap;
        var place = new Vector2(middle, body.Centre.Y - drop);
        var end = Rect.Around(place, length, body.Height * .9f);
        var shade = colour.Lip.Darker(.35f);
        canvas.Tail(end.Lower(10), side, length * .28f, shade, shade);
        canvas.Tail(end, side, length * .28f, colour.Bottom.Darker(.12f), colour.Lip);
        // The fold spans just the hidden overlap and reaches 10 units up behind the body, which is
        // painted later, so no gap shows at its edge.
        float fold = side < 0 ? body.Left + overlap / 2 : body.Right - overlap / 2;
        place = new Vector2(fold, body.Bottom - drop / 2 + 4);
        canvas.Box(Rect.Around(place, overlap, drop + 12), 4, colour.Letters);
    }
}
