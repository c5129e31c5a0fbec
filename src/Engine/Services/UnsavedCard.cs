namespace Ashbrand.Engine;

/// <summary>
/// The player closes the game, and the disk won't have his last steps. It goes by itself as soon as they are
/// safe.
/// </summary>
sealed class UnsavedCard : Card
{
    protected override void Draw(Entity canvas)
    {
        CardParts.Cover(canvas, CardParts.Ink);
        CardParts.Box(canvas, new Rect(0, 0, 940, 900), Colour.White, 60);
        CardParts.Write(canvas, new Rect(0, 330, 820, 100), "NOT SAVED YET", 84, CardParts.Red);
        CardParts.Write(canvas, new Rect(0, 180, 820, 130), "Your disk takes no saves:", 50);
        CardParts.Write(
            canvas,
            new Rect(0, 70, 820, 110),
            Files.Trouble ?? "it takes its time.",
            40,
            CardParts.Grey
        );
        CardParts.Write(
            canvas,
            new Rect(0, -90, 820, 150),
            "We keep trying. This closes\nas soon as all is safe.",
            50
        );
        CardParts.Key(canvas, new Rect(0, -310, 620, 130), "LEAVE ANYWAY", CardParts.Grey, Close);
    }

    protected override void Run(float seconds)
    {
        if (Files.Settle(TimeSpan.Zero))
            Close();
    }
}
