/*
 * Builds a fixed notice over a full cover, with the reason taken from Files.Refusal and a single
 * key that closes it.
 */
namespace Ashbrand.Engine;

/// <summary>The disk won't say what was saved: the game ends instead of beginning anew over it.</summary>
sealed class UnreadableCard : Card
{
    protected override void Draw(Entity canvas)
    {
        CardParts.Cover(canvas, CardParts.Ink);
        CardParts.Box(canvas, new Rect(0, 0, 940, 900), Colour.White, 60);
        CardParts.Write(canvas, new Rect(0, 330, 820, 100), "CAN'T LOAD", 84, CardParts.Red);
        CardParts.Write(
            canvas,
            new Rect(0, 180, 820, 130),
            "Your disk won't open\nyour saved game:",
            50
        );
        // Read once while drawing, so a later change doesn't show; without a refusal the line
        // stays empty.
        CardParts.Write(canvas, new Rect(0, 50, 820, 110), Files.Refusal ?? "", 40, CardParts.Grey);
        CardParts.Write(
            canvas,
            new Rect(0, -100, 820, 150),
            "Nothing in it was touched.\nPlease try again later.",
            50
        );
        // Close also lets the sound go on again.
        CardParts.Key(canvas, new Rect(0, -310, 620, 130), "CLOSE", CardParts.Grey, Close);
    }
}
