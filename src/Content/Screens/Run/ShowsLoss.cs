using Ashbrand.Content.Interface;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Screens;

/// <summary>
/// Tells what a post cost: the lost piece of the bar stays red for a moment, and when it was much the
/// panel jerks and the number rises from it.
/// </summary>
public sealed class ShowsLoss : Component
{
    /// <summary>A loss of this share of the durability counts as much.</summary>
    const float Much = .08f;
    const float SecondsBeforeFall = .45f;
    const float FallASecond = 1.4f;
    const float NumberSeconds = .9f;

    /// <summary>A post charges more than once at a touch.</summary>
    const float SecondsOfOneTouch = .3f;
    const float NumberRise = 70;

    public Picture Bar = null!;
    public Picture Lost = null!;
    public Label Number = null!;

    readonly BusListener bus = new();
    Vector2 numberPlace;
    float lastFill;
    float wait;
    float left;
    float lostAtTouch;
    float lastTouch = float.MinValue;
    Tween? rising;

    public static void AddTo(Entity root, Picture bar)
    {
        var lost = Kit.Picture(bar.Entity, "Lost", piece, Spot.All);
        lost.Entity.SiblingIndex = 0;
        var number = Kit.Bold(root, "", 92, Spot.Bottom(222, 400, 110), ButtonColour.Red.Bottom);
        number.Entity.Add<Group>(group => group.Opacity = 0);
        root.Add<ShowsLoss>(it =>
        {
            it.Bar = bar;
            it.Lost = lost;
            it.Number = number;
        });
    }

    /// <summary>The piece of the bar from where it ends now to where it ended before.</summary>
    static readonly Painter piece = (canvas, area, picture) =>
    {
        float now = picture.Entity.Parent?.Get<Picture>()?.Filled ?? 1;
        var inside = area.Shrink(MathF.Max(4, area.Height * .13f));
        // What an ordinary cut costs would be a dot.
        if ((picture.Filled - now) * inside.Width < inside.Height)
            return;
        var rest = inside.RightPart(inside.Width * (1 - now));
        canvas.BarFill(rest, (picture.Filled - now) / (1 - now), ButtonColour.Red);
    };

    protected override void OnCreated()
    {
        numberPlace = Number.Get<Area>()!.Offset;
        Lost.Fill = 0;
        bus.Hear<SwordDurabilityReducedREvent>(message => Compare(message.Sword));
        bus.Hear<SwordDurabilityIncreasedREvent>(message => left = message.Sword.CurrentDurability);
        // What a gate takes is no part of what the next post costs.
        bus.Hear<OnSwordRefreshedREvent>(message => left = message.Sword.CurrentDurability);
    }

    void Compare(SwordBase sword)
    {
        float loss = left - sword.CurrentDurability;
        left = sword.CurrentDurability;
        if (loss < Much * sword.Durability)
            return;
        Tween.PunchAngles(Bar.Entity.Parent!, new Vector3(0, 0, 5), .35f, 6);
        lostAtTouch = Clock.Now - lastTouch < SecondsOfOneTouch ? lostAtTouch + loss : loss;
        lastTouch = Clock.Now;
        Number.Text = $"-{Numbers.Round(lostAtTouch)}";
        rising.Stop();
        rising = Tween.Value(0, 1, NumberSeconds, Rise).With(Ease.OutCubic);
    }

    void Rise(float share)
    {
        Number.Get<Area>()!.Offset = numberPlace + Vector2.UnitY * (NumberRise * share);
        Number.Get<Group>()!.Opacity = Math.Clamp((1 - share) * 8, 0, 1);
    }

    protected override void OnFrame()
    {
        float fill = Bar.Filled;
        if (fill < lastFill)
            wait = SecondsBeforeFall;
        lastFill = fill;
        wait -= Clock.Delta;
        if (wait <= 0 || Lost.Fill < fill)
            Lost.Fill = MathF.Max(fill, Lost.Fill - FallASecond * Clock.Delta);
    }
}
