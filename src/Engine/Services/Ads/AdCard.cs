namespace Ashbrand.Engine;

/// <summary>A make-believe advertisement. It counts down and may be closed before its time.</summary>
sealed class AdCard(float seconds, bool hasReward, Action<bool> onEnd) : Card
{
    static readonly Colour ground = Colour.Of(0x5B3FD6);
    static readonly Colour coinRim = Colour.Of(0xE08A12);
    static readonly Colour coin = Colour.Of(0xFFC93C);
    static readonly Colour track = Colour.Of(0x3C2A9E);

    readonly float length = seconds;
    float left = seconds;
    Label? count;
    Picture? bar;

    protected override void Draw(Entity canvas)
    {
        CardParts.Cover(canvas, ground);
        CardParts.Write(
            canvas,
            new Rect(0, 700, 900, 60),
            "ADVERTISEMENT",
            40,
            Colour.White.Fade(.7f)
        );
        CardParts.Box(canvas, new Rect(0, 240, 520, 520), coinRim, 260);
        CardParts.Box(canvas, new Rect(0, 252, 440, 440), coin, 220);
        count = CardParts.Write(canvas, new Rect(0, 252, 400, 300), "", 240, Colour.White, coinRim);
        CardParts.Write(
            canvas,
            new Rect(0, -130, 940, 110),
            "MAKE-BELIEVE AD",
            84,
            Colour.White,
            track
        );
        CardParts.Write(
            canvas,
            new Rect(0, -225, 940, 60),
            "Nobody is paid for it.",
            44,
            Colour.White
        );
        CardParts.Box(canvas, new Rect(0, -330, 700, 36), track, 18);
        bar = CardParts.Box(canvas, new Rect(0, -330, 700, 36), coin, 18).Get<Picture>();
        CardParts.Key(
            canvas,
            new Rect(0, -560, 460, 130),
            "CLOSE",
            CardParts.Red,
            () => End(false)
        );
        if (hasReward)
            CardParts.Write(
                canvas,
                new Rect(0, -670, 900, 50),
                "Closed early it brings no reward.",
                38,
                Colour.White.Fade(.8f)
            );
        Show();
    }

    protected override void Run(float seconds)
    {
        left -= seconds;
        Show();
        if (left <= 0)
            End(isWatched: true);
    }

    void Show()
    {
        count!.Text = Numbers.Text(MathF.Ceiling(MathF.Max(left, 0)), "0");
        bar!.Fill = 1 - left / length;
    }

    void End(bool isWatched)
    {
        Close();
        onEnd(isWatched);
    }
}
