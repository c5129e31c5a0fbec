/*
 * Draws the card that AdCard falls back on when content has no template. Show has to come first:
 * it makes the label, the bar and the buttons that ShowTime and ShowEnd then change.
 */
namespace Ashbrand.Engine;

/// <summary>A coin with a number that counts down.</summary>
sealed class PlainAdFace : AdCardFace
{
    static readonly Colour ground = Colour.Of(0x5B3FD6);
    static readonly Colour coinRim = Colour.Of(0xE08A12);
    static readonly Colour coin = Colour.Of(0xFFC93C);
    static readonly Colour track = Colour.Of(0x3C2A9E);

    Label? count;
    Picture? bar;

    public override void Show(int number, bool hasReward)
    {
        CardParts.Cover(Entity, ground);
        // A corner of half the side makes a circle. The smaller coin goes on top and 12 higher,
        // which leaves 28 of the rim above and 52 below.
        CardParts.Box(Entity, new Rect(0, 240, 520, 520), coinRim, 260);
        CardParts.Box(Entity, new Rect(0, 252, 440, 440), coin, 220);
        count = CardParts.Write(Entity, new Rect(0, 252, 400, 300), "", 240, Colour.White, coinRim);
        var title = new Rect(0, -130, 940, 110);
        CardParts.Write(Entity, title, $"MADE-UP AD {number}", 84, Colour.White, track);
        CardParts.Box(Entity, new Rect(0, -330, 700, 36), track, 18);
        bar = CardParts.Box(Entity, new Rect(0, -330, 700, 36), coin, 18).Get<Picture>();
        string way = hasReward ? "NO REWARD" : "CLOSE";
        leaveButton = CardParts.Key(Entity, new Rect(0, -560, 460, 130), way, CardParts.Red);
        collectButton = CardParts.Key(
            Entity,
            new Rect(0, -560, 460, 130),
            "COLLECT",
            CardParts.Green
        );
        // Both buttons have the same place, so only one may be shown at a time.
        collectButton.Entity.Parent!.Shown = false;
    }

    public override void ShowTime(float secondsLeft, float share)
    {
        // Rounded up, so 4.2 seconds read as 5 and 0 appears only when the time is over.
        count!.Text = Numbers.Text(MathF.Ceiling(secondsLeft), "0");
        bar!.Fill = share;
    }

    public override void ShowEnd()
    {
        leaveButton!.Entity.Parent!.Shown = false;
        collectButton!.Entity.Parent!.Shown = true;
    }
}
