using Ashbrand.Content.Interface;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// After a run: what it earned, a swinging needle that multiplies it for an advertisement, and the plain way
/// on that says what is kept. How far the next free look is stands on a card of its own below.
/// </summary>
static class SpinScreen
{
    const float Width = 912;
    const float Height = 1270;

    /// <summary>The panel makes room for the card below it.</summary>
    const float Up = 84;
    const float CardHeight = 208;
    const float CardGap = 34;
    const float SumHeight = 470;

    public static PopupOffer Load() =>
        RibbonOffer.Load("Spin", new Vector2(Width, Height), ButtonColour.Orange, Fill);

    static void Fill(PopupOffer offer, Entity paper)
    {
        var panel = paper.Parent!;
        panel.Get<Area>()!.Offset = new Vector2(0, Up);
        var sum = AddSum(paper);
        var meter = Kit.SpinMeter(paper, Spot.Top(18 + SumHeight + 172, 780, 160));
        var needle = Kit.Part(paper, "Needle", Spot.Middle(0, 0));
        meter.NeedleRoot = needle;
        var money = AddWatch(offer, paper, Spot.Bottom(304, 744, 184));
        AddKeep(offer, paper, Spot.Bottom(110, 520, 124));
        sum.Entity.Add<CountsEarned>();
        AddPrize(offer, panel.Parent!);
        Kit.MoneyPill(panel.Parent!, "").Entity.Add<ShowsMoney>();
        var ticks = paper.Add<TicksWithNeedle>();
        panel.Add<AsksOnlyWithMoney>(it =>
            (it.Offer, it.Meter, it.Needle, it.Ticks) = (offer, meter.Entity, needle, ticks)
        );
        paper.Add<SpinController>(spin =>
        {
            spin.offer = offer;
            spin.rotateRoot = needle;
            spin.spinButton = offer.rewardedButton?.myButton;
            spin.skipButton = offer.closeButton;
            spin.claimTextField = money;
        });
    }

    /// <summary>The largest thing on the screen.</summary>
    static Label AddSum(Entity paper)
    {
        var window = RibbonOffer.Window(paper, SumHeight, Palette.Gold);
        Kit.Light(window, Festive.Twinkles(8, Palette.PaleGold), Spot.Middle(0, 20, 640, 260));
        Kit.Icon(window, "coin heap", Spot.Middle(0, 40, 360, 360))
            .Entity.Add<WearsMoney>(it => it.IsHeap = true);
        var sum = Kit.Bold(
            window,
            "0",
            216,
            Spot.Bottom(112, 740, 236),
            ButtonColour.Orange.Letters
        );
        (sum.Colour, sum.Foot) = (Colour.Of(0xFFF6B8), Colour.Of(0xFFB81F));
        sum.EdgeWidth = .07f;
        return sum;
    }

    /// <summary>Takes what the needle promises, which stands on it, for an advertisement.</summary>
    internal static Label AddWatch(PopupOffer offer, Entity paper, Spot spot)
    {
        var watch = Kit.Ground(paper, "Watch", ButtonColour.Pink, spot, out var face);
        var film = Kit.Picture(face, "Film", Signs.Film, Spot.Left(160, 112, 112));
        AdPrice.PutOn(watch.Entity, null, film);
        var money = Kit.Bold(
            face,
            "0",
            104,
            Spot.Inside(250, 0, 60, 0),
            ButtonColour.Pink.Letters,
            Align.Left
        );
        Kit.Lead(money, Icons.Coin);
        watch.Entity.Add<Inviting>();
        offer.rewardedButton = OfferTemplate.Wrap(watch);
        return money;
    }

    /// <summary>Costs nothing and loses nothing, and says so.</summary>
    internal static void AddKeep(PopupOffer offer, Entity paper, Spot spot) =>
        OfferTemplate
            .AddWayOut(offer, paper, "KEEP", spot)
            .Entity.Add<SaysEarned>(it => (it.Words, it.WithoutMoney) = ("KEEP ", "GO ON"));

    /// <summary>The prize fills up from below, and the bar beside it with it.</summary>
    static void AddPrize(PopupOffer offer, Entity screen)
    {
        float down = Height / 2 - Up + CardGap + CardHeight / 2;
        var card = Kit.PlainPanel(screen, "Next prize", Spot.Middle(0, -down, Width, CardHeight));
        var paper = card.Paper!;
        var window = Kit.Picture(
            paper,
            "Window",
            Faces.Showcase(Palette.Sky),
            Spot.Left(100, 168, 148)
        ).Entity;
        var prize = Kit.Prize(window, "Prize", Icons.Of("gift"), Spot.Middle(0, 0, 140, 140));
        prize.Outline = 4;
        Kit.Quiet(paper, "NEXT PRIZE", 32, Spot.Inside(212, 104, 200, 18), Align.Left);
        offer.descriptionTextField = Kit.Plain(
            paper,
            "",
            44,
            Spot.Inside(212, 58, 200, 56),
            Align.Left
        );
        var bar = Kit.Bar(paper, "Progress", ButtonColour.Orange, Spot.Inside(212, 22, 210, 116));
        bar.Entity.Add<FillsLike>(like => like.Other = prize);
        var percent = Kit.Plain(paper, "", 64, Spot.Right(104, 180, 100));
        var unlocked = Kit.Bold(
            paper,
            "READY!",
            48,
            Spot.Right(104, 190, 100),
            ButtonColour.Green.Letters
        );
        unlocked.Foot = ButtonColour.Green.Top;
        var view = new SpinView(offer);
        (view.Prize, view.Percent, view.Complete) = (prize, percent, unlocked);
    }
}

/// <summary>Counts up what the run brought.</summary>
public sealed class CountsEarned : Component
{
    const float Delay = .3f;
    const float Seconds = .8f;

    internal static int Earned => Numbers.Round(Singleton.Get<ScoreManager>()?.TempLevelScore ?? 0);

    protected override void OnFirstFrame()
    {
        var sum = Get<Label>();
        Tween.Delay(Delay, () => PlayFx.Play("SFX_CoinsToCounter", false));
        Tween
            .Value(0, Earned, Seconds, value => sum?.Text = Numbers.Text(value, "#,0"))
            .With(Ease.OutCubic)
            .After(Delay)
            .WhenDone(() => Tween.PunchScale(Entity, new Vector3(.12f, .12f, 0), .3f, 2));
    }
}

/// <summary>Says from the beginning what the run or the fight brought.</summary>
public sealed class SaysEarned : Component
{
    public string Words = "";
    public string? WithoutMoney;

    protected override void OnFirstFrame()
    {
        int earned = CountsEarned.Earned;
        Get<Label>()?.Text =
            earned == 0 && WithoutMoney != null
                ? WithoutMoney
                : Words + Numbers.Text(earned, "#,0");
    }
}

/// <summary>Nothing can't be multiplied: a run that brought none has a smaller panel.</summary>
public sealed class AsksOnlyWithMoney : Component
{
    /// <summary>Of the meter and the button below it.</summary>
    const float Room = 470;

    public PopupOffer? Offer;
    public Entity? Meter;
    public Entity? Needle;
    public TicksWithNeedle? Ticks;

    protected override void OnFirstFrame()
    {
        if (CountsEarned.Earned > 0)
            return;
        Offer?.ActivateRewarded(false);
        Meter?.Shown = false;
        Needle?.Shown = false;
        Ticks?.On = false;
        Get<Area>()!.Size -= new Vector2(0, Room);
        Entity.Parent!.BelowNamed("Next prize")!.Get<Area>()!.Offset += new Vector2(0, Room / 2);
    }
}

/// <summary>The needle is heard as it enters a better band, and when it stops.</summary>
public sealed class TicksWithNeedle : Component
{
    SpinController? spin;
    float band;

    protected override void OnFirstFrame() => spin = Get<SpinController>();

    protected override void OnFrame()
    {
        if (spin is not { } needle)
            return;
        if (!needle.CanSpin)
        {
            PlayFx.Play("SFX_ReelStop", false);
            On = false;
        }
        else if (needle.CurrentMultiplier > band)
            PlayFx.Play("SFX_ReelTick", false);
        band = needle.CurrentMultiplier;
    }
}
