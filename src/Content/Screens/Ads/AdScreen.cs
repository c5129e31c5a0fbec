using Ashbrand.Content.Interface;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Screens;

/// <summary>
/// A made-up advertisement as it covers the game: a card with a notice, and below it how long it lasts
/// and the way out.
/// </summary>
public sealed class AdScreen : AdCardFace
{
    const float CardWidth = 960;
    const float CardHeight = 1280;
    const float Corner = 76;
    const float Frame = 20;
    const float PictureSize = 720;
    const float ClockSize = 136;

    public Label? Title;
    public Label? Line;
    public Picture? Tag;
    public Label? Count;
    public Entity? Dial;
    public Picture? Ring;
    public Entity? Tick;

    /// <summary>While it runs, and once the reward waits.</summary>
    public Entity? Running;
    public Entity? Done;
    public Label? Promise;
    public Label? WayOut;
    public Picture? Bar;

    AdPoster poster = AdPoster.All[0];
    int shownSecond;

    public static void Register() => Catalog.Template(TemplatePath, Build);

    static Entity Build()
    {
        var screen = Kit.Screen("Ad");
        screen.Get<Area>()!.AnchorMin = Vector2.Zero;
        screen.Get<Area>()!.AnchorMax = Vector2.One;
        screen.Get<Area>()!.Size = Vector2.Zero;
        Kit.Backdrop(screen);
        var card = Kit.Picture(
            screen,
            "Card",
            painted,
            Spot.Middle(0, 128, CardWidth, CardHeight)
        ).Entity;
        return screen
            .Add<AdScreen>(ad =>
            {
                ad.Title = Kit.Bold(card, "", 92, Spot.TopStrip(264, 130, 70));
                ad.Line = Kit.Plain(card, "", 48, Spot.Bottom(136, 680, 108));
                ad.Tag = Kit.Picture(card, "Tag", null, Spot.TopLeft(188, 88, 264, 64));
                Kit.Plain(ad.Tag.Entity, "MADE-UP AD", 32, Spot.All).Colour = Colour.White;
                AddClock(ad, card);
                AddFoot(ad, screen);
            })
            .Entity;
    }

    static void AddClock(AdScreen ad, Entity card)
    {
        var spot = Spot.TopRight(92, 92, ClockSize, ClockSize);
        ad.Dial = Kit.Picture(card, "Clock", Faces.DarkPill, spot).Entity;
        ad.Ring = Kit.Ring(ad.Dial, "Ring", 18, Spot.Inside(8));
        ad.Count = Kit.Bold(ad.Ring.Entity, "", 56, Spot.All, Palette.Groove);
        ad.Tick = Kit.Picture(card, "Tick", Signs.Tick, spot).Entity;
        ad.Tick.Shown = false;
    }

    static void AddFoot(AdScreen ad, Entity screen)
    {
        var foot = Spot.Middle(0, -680, CardWidth, 240);
        ad.Running = Kit.Part(screen, "Running", foot);
        ad.Promise = Kit.Bold(ad.Running, "", 44, Spot.Top(44, CardWidth, 60));
        ad.Bar = Kit.Bar(ad.Running, "Time", ButtonColour.Orange, Spot.Top(112, 720, 56));
        ad.WayOut = Kit.Plain(ad.Running, "", 38, Spot.Top(212, 800, 84));
        ad.WayOut.Colour = Palette.LowWell;
        ad.leaveButton = ad.WayOut.Entity.Add<Button>().Clicks();
        ad.Done = Kit.Part(screen, "Done", foot);
        ad.collectButton = Kit.Button(
            ad.Done,
            "COLLECT",
            ButtonColour.Green,
            Spot.Top(112, 640, 168)
        );
        ad.collectButton.Clicks().Entity.Add<Inviting>();
        ad.Done.Shown = false;
    }

    public override void Show(int number, bool hasReward)
    {
        poster = AdPoster.All[number % AdPoster.All.Length];
        Title!.Text = poster.Name;
        Title.Edge = poster.Colour.Letters;
        Line!.Text = poster.Line;
        Tag!.Image = Faces.Flat(poster.Colour.Letters.Fade(.75f));
        Promise!.Text = hasReward ? "YOUR REWARD IS COMING" : "THE GAME GOES ON SOON";
        WayOut!.Text = hasReward ? "STOP WITHOUT THE REWARD" : "SKIP";
    }

    /// <summary>The number jumps with each second, and is heard.</summary>
    public override void ShowTime(float secondsLeft, float share)
    {
        Count!.Text = Numbers.Text(MathF.Ceiling(secondsLeft));
        if (shownSecond != (shownSecond = (int)MathF.Ceiling(secondsLeft)))
            PlayFx.Play("SFX_CardBeat", changePitch: false);
        float sinceBeat = MathF.Ceiling(secondsLeft) - secondsLeft;
        float beat = 1 + .25f * MathF.Pow(1 - sinceBeat, 6);
        Count.Entity.LocalScale = new Vector3(beat, beat, 1);
        Ring!.Fill = 1 - share;
        Bar!.Fill = share;
    }

    public override void ShowEnd()
    {
        Dial!.Shown = Running!.Shown = false;
        Tick!.Shown = Done!.Shown = true;
    }

    static readonly Painter painted = (canvas, area, picture) =>
    {
        if (picture.Entity.Above<AdScreen>(hidden: true) is not { } ad)
            return;
        var poster = ad.poster;
        canvas.Shadow(area.Lower(32).Grow(8), Corner, 92, Palette.Shade.Fade(.6f));
        canvas.Lip(area, Corner, 16, Palette.PaperLip);
        canvas.Box(area, Corner, Palette.Paper);
        var print = area.Shrink(Frame);
        canvas.Box(print, Corner - Frame, poster.Colour.Top, poster.Colour.Bottom);
        float turn = Clock.RealNow * .05f;
        canvas.Beams(print, Corner - Frame, 1040, 14, turn, Colour.White.Fade(.26f));
        var middle = print.Centre - new Vector2(0, 36);
        canvas.Glow(middle, 460, 420, Colour.White.Fade(.55f), true);
        var ground = middle - new Vector2(0, 280);
        canvas.Glow(ground, 300, 48, poster.Colour.Letters.Fade(.45f));
        PaintLine(canvas, print, poster);
        using (canvas.Turned(middle, .05f * MathF.Sin(Clock.RealNow * 3)))
        {
            canvas.Outline(poster.Image, middle, PictureSize, 10, Colour.White);
            canvas.Image(poster.Image, middle, PictureSize);
        }
        poster.Above?.Invoke(canvas, Rect.Around(middle, PictureSize, PictureSize), picture);
    };

    /// <summary>The ground of what it promises.</summary>
    static void PaintLine(Canvas canvas, Rect print, AdPoster poster)
    {
        var place = new Vector2(print.Centre.X, print.Bottom + 116);
        var line = Rect.Around(place, 744, 108);
        canvas.Box(line.Lower(10), 54, poster.Colour.Letters.Fade(.6f));
        canvas.Box(line, 54, Palette.Paper, Palette.LowPaper);
    }
}
