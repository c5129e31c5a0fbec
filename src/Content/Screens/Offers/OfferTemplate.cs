using Ashbrand.Content.Interface;
using Ashbrand.Game.Store;
using Motion = Ashbrand.Content.Interface.Motion;

namespace Ashbrand.Content.Screens;

/// <summary>
/// The window of most offers: a picture in a showcase, a few words, up to three buttons of which each
/// offer shows its own, and a way out that comes late.
/// </summary>
public static class OfferTemplate
{
    const string Folder = "Popups/";
    const int Order = 30;
    const float Width = 880;
    const float Height = 1060;
    const float ButtonHeight = 156;

    public static PopupOffer Plain => Load("Offer", _ => { });

    /// <summary>How every offer opens.</summary>
    public static PopupOpeningDataBase Opening => Catalog.Load<PopupOpeningDataBase>(OpeningPath)!;

    /// <summary>One that the player has called by leaving: he may go on at once.</summary>
    public static PopupOpeningDataBase QuickOpening =>
        Catalog.Load<PopupOpeningDataBase>(QuickPath)!;

    const string OpeningPath = Folder + "Opening";
    const string QuickPath = Folder + "Quick opening";

    /// <summary>
    /// A template of its own for an offer that needs more: `more` fills the numbered slots.
    /// </summary>
    public static PopupOffer Load(string name, Action<PopupOffer> more) =>
        LoadOwn(name, () => Build(name, more));

    /// <summary>An offer that looks quite different.</summary>
    public static PopupOffer LoadOwn(string name, Func<Entity> build)
    {
        string path = Folder + name;
        if (!Catalog.Has(path))
            Catalog.Template(path, build);
        return Catalog.Load<PopupOffer>(path)!;
    }

    public static void Register()
    {
        AddOpening(OpeningPath, Motion.WayOutDelay - Motion.OpenTime);
        AddOpening(QuickPath, 0);
    }

    static void AddOpening(string path, float wayOutDelay) =>
        Catalog.Add<PopupOpeningDataBase>(
            path,
            () =>
                new PopupOpeningDataScale
                {
                    openingDuration = Motion.OpenTime,
                    backgroundAlphaDuration = Motion.DimTime,
                    closeButtonDelayDuration = wayOutDelay,
                    scaleCurveX = OpeningCurve(scale => scale.X),
                    scaleCurveY = OpeningCurve(scale => scale.Y),
                    // Models in it keep their depth.
                    scaleCurveZ = OpeningCurve(scale => scale.X),
                }
        );

    /// <summary>Offers open as all panels do.</summary>
    static Curve OpeningCurve(Func<Vector2, float> pick)
    {
        const int Steps = 24;
        var curve = new Curve();
        for (int i = 0; i <= Steps; i++)
        {
            float share = (float)i / Steps;
            curve.Add(share, pick(Motion.OpenScale(share * Motion.OpenTime)));
        }
        return curve;
    }

    static Entity Build(string name, Action<PopupOffer> more)
    {
        var screen = Kit.Screen(name, Order);
        var behind = Behind(screen);
        var panel = Kit.TitledPanel(screen, "", Spot.Middle(Width, Height));
        var paper = panel.Paper!;
        var window = Kit.Picture(
            paper,
            "Window",
            Faces.Showcase(Palette.Sky),
            Spot.TopStrip(226, 388, 36)
        );
        var picture = Kit.Picture(window.Entity, "Picture", null, Spot.Middle(340, 340));
        var words = Kit.Plain(paper, "", 54, Spot.TopStrip(500, 140, 48));
        words.Wraps = true;
        var buttons = Buttons(paper);
        var popup = screen.Add<PopupOffer>(offer =>
        {
            offer.closeButton = panel.Close;
            offer.backgroundImage = behind;
            offer.midGroundRoot = panel.Entity;
            offer.titleTextField = panel.Title;
            offer.descriptionTextField = words;
            offer.offerImage = picture;
            offer.rewardedButton = Wrap(
                Kit.RewardedButton(buttons, "GET", Spot.Middle(600, ButtonHeight))
            );
            offer.priceButton = Wrap(Kit.PriceButton(buttons, "", Spot.Middle(600, ButtonHeight)));
            offer.directClaimButton = Wrap(
                Kit.Button(
                    buttons,
                    "OK",
                    ButtonColour.Green,
                    Spot.Middle(600, ButtonHeight),
                    "Take"
                )
            );
        });
        more(popup);
        foreach (var button in screen.AllBelow<Button>(hidden: true))
            button.Clicks();
        return screen;
    }

    /// <summary>
    /// Buttons one below the other, without gaps for those that an offer doesn't have.
    /// </summary>
    static Entity Buttons(Entity paper)
    {
        var buttons = Kit.Part(paper, "Buttons", Spot.BottomStrip(184, 2 * ButtonHeight + 24, 36));
        buttons.Add<Stack>(stack =>
        {
            stack.Gap = 24;
            stack.Packing = Align.Centre;
        });
        return buttons;
    }

    internal static PopupButton Wrap(Button button)
    {
        var text = button.Entity.Below<Label>(hidden: true);
        return button.Entity.Add<PopupButton>(it =>
        {
            it.myButton = button;
            it.buttonText = text;
        });
    }

    /// <summary>In place of the cross a plain button that says what follows.</summary>
    internal static Label AddWayOut(PopupOffer offer, Entity paper, string words, Spot spot)
    {
        offer.closeButton!.Entity.Shown = false;
        var way = Kit.Ground(paper, "Way out", ButtonColour.White, spot, out var face);
        way.Entity.Add<AnswersEscape>();
        offer.closeButton = way;
        return Kit.Plain(face, words, 60, Spot.Inside(28, 0, 28, 0));
    }

    /// <summary>The world behind it, softer and darker the more opaque the picture is.</summary>
    internal static Picture Behind(Entity screen)
    {
        var backdrop = Kit.Backdrop(screen);
        backdrop.Share = 0;
        backdrop.Entity.Add<DimsWithPicture>();
        var picture = backdrop.Get<Picture>()!;
        picture.Colour = Colour.White;
        picture.Image = unseen;
        return picture;
    }

    static readonly Painter unseen = (_, _, _) => { };
}

/// <summary>Lets a backdrop come and go with the opacity of the picture beside it.</summary>
public sealed class DimsWithPicture : Component
{
    protected override void OnLateFrame()
    {
        if (Get<Backdrop>() is { } backdrop && Get<Picture>() is { } picture)
            backdrop.Share = picture.Colour.A;
    }
}
