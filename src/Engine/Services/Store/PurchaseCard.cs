/*
 * Shows one product with its price and reports through onAnswer whether the player took it. The
 * keys and Escape all end in Say, which closes the card and passes the answer on; recording the
 * purchase is left to the caller. Being sold out changes the note, drops the buy key and renames
 * the other one.
 */
namespace Ashbrand.Engine;

/// <summary>Asks whether the player wants to pay, and says that it is make-believe.</summary>
sealed class PurchaseCard(
    StoreProduct product,
    string price,
    bool isOneADay,
    bool isSoldOut,
    Action<bool> onAnswer
) : Card
{
    static readonly Colour frame = Colour.Of(0x7A55F0);
    static readonly Colour quiet = Colour.Of(0x6C63A6);

    string Note
    {
        get
        {
            if (isSoldOut)
                return "One a day, and today's is gone.";
            return isOneADay ? "Nothing is charged. One a day." : "Nothing is charged.";
        }
    }

    protected override void Draw(Entity canvas)
    {
        CardParts.Cover(canvas, Colour.Clear);
        canvas.Add<Backdrop>(backdrop =>
        {
            backdrop.Top = Colour.Of(0x5B4FB0);
            backdrop.Bottom = Colour.Of(0x453A94);
        });
        CardParts.Box(canvas, new Rect(0, 0, 940, 860), frame, 76);
        CardParts.Write(
            canvas,
            new Rect(0, 345, 860, 100),
            "MAKE-BELIEVE STORE",
            72,
            Colour.White,
            CardParts.Ink
        );
        // Leaves 18 of the frame at the sides and bottom, (940 - 904) / 2, and 138 at the top for
        // the title.
        CardParts.Box(canvas, new Rect(0, -60, 904, 704), Colour.White, 60);
        // Without contents the name sits lower, at 150, nearer the empty line.
        float nameHeight = product.Contents == "" ? 150 : 210;
        CardParts.Write(canvas, new Rect(0, nameHeight, 820, 90), product.Name, 72);
        CardParts.Write(canvas, new Rect(0, 105, 820, 110), product.Contents, 46);
        CardParts.Write(canvas, new Rect(0, 8, 820, 50), Note, 38, quiet);
        if (!isSoldOut)
            CardParts.Key(
                canvas,
                new Rect(0, -110, 560, 150),
                $"BUY FOR {price}",
                CardParts.Green,
                () => Say(true)
            );
        CardParts.Key(
            canvas,
            new Rect(0, -300, 400, 110),
            isSoldOut ? "OK" : "NOT NOW",
            CardParts.Grey,
            () => Say(false)
        );
    }

    protected override void GoBack() => Say(false);

    void Say(bool isPaid)
    {
        // Close comes first because it clears whichever card is open: if the answer opened another
        // card, closing afterwards would clear that one.
        Close();
        onAnswer(isPaid);
    }
}
