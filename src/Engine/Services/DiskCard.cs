namespace Ashbrand.Engine;

/// <summary>What the disk refuses, and what becomes of it.</summary>
abstract class DiskCard(string title, string what, string why, string outcome, string way) : Card
{
    protected override void Draw(Entity canvas)
    {
        CardParts.Cover(canvas, CardParts.Ink);
        CardParts.Box(canvas, new Rect(0, 0, 940, 900), Colour.White, 60);
        CardParts.Write(canvas, new Rect(0, 330, 820, 100), title, 84, CardParts.Red);
        CardParts.Write(canvas, new Rect(0, 200, 820, 130), what, 50);
        CardParts.Write(canvas, new Rect(0, 70, 820, 110), why, 40, CardParts.Grey);
        CardParts.Write(canvas, new Rect(0, -90, 820, 150), outcome, 50);
        CardParts.Key(canvas, new Rect(0, -310, 620, 130), way, CardParts.Grey, Close);
    }
}

/// <summary>
/// The player closes the game, and the disk won't have his last steps. It goes by itself as soon as they are
/// safe.
/// </summary>
sealed class UnsavedCard()
    : DiskCard(
        "NOT SAVED YET",
        "Your disk takes no saves:",
        Files.Trouble ?? "it takes its time.",
        "We keep trying. This closes\nas soon as all is safe.",
        "LEAVE ANYWAY"
    )
{
    protected override void Run(float seconds)
    {
        if (Files.Settle(TimeSpan.Zero))
            Close();
    }
}

/// <summary>The disk won't say what was saved: the game ends instead of beginning anew over it.</summary>
sealed class UnreadableCard()
    : DiskCard(
        "CAN'T LOAD",
        "Your disk won't open\nyour saved game:",
        Files.Refusal ?? "",
        "Nothing in it was touched.\nPlease try again later.",
        "CLOSE"
    );
