using Ashbrand.Content.Interface;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// What an offer at the start of a level or at the forge shows. All look alike: title and promise, a window
/// with the thing itself, what changes, and one price.
/// </summary>
sealed record OfferLook(string Name, Colour Light)
{
    /// <summary>Names of what changes; each row has a number now and one then.</summary>
    public string[] Rows { get; init; } = [];

    /// <summary>Rows with one number, which the template may know already.</summary>
    public (string Icon, string Name, string Gain)[] Gains { get; init; } = [];

    /// <summary>The window holds a model instead of a picture.</summary>
    public bool HasModel { get; init; }

    /// <summary>That model is a weapon, and those lie along z.</summary>
    public bool IsWeapon { get; init; }

    /// <summary>Cards with a plus between them instead of one thing.</summary>
    public int Parts { get; init; }
    public bool HasStars { get; init; }

    /// <summary>Who closes it can still take it for some seconds.</summary>
    public bool HasLastChance { get; init; }

    // What it costs: an advertisement, nothing, money, or one of two prices. An offer may have the first two.

    public string Film { get; init; } = "";
    public string Gift { get; init; } = "";
    public bool IsPriced { get; init; }
    public (string First, string Second)? Terms { get; init; }
}

/// <summary>Builds the one panel of these offers, with the numbered slots that each of them fills.</summary>
static class OfferPanel
{
    const int Order = 30;
    const float Width = 912;
    const float WindowHeight = 500;
    const float RowHeight = 104;
    const float Gap = 20;
    const float Margin = 30;
    const float ButtonHeight = 164;
    const float FootHeight = 60;
    const int RootsOfModels = 4;

    public static PopupOffer Load(OfferLook look) =>
        OfferTemplate.LoadOwn(look.Name, () => Build(look));

    static float HeightOf(OfferLook look) =>
        Interface.Parts.HeaderHeight
        + WindowHeight
        + (look.Rows.Length + look.Gains.Length) * (RowHeight + Gap)
        + ButtonHeight
        + (look.IsPriced || look.Terms != null ? FootHeight : 0)
        + 3 * Margin
        + Panel.FrameWidth;

    static Entity Build(OfferLook look)
    {
        var screen = Kit.Screen(look.Name, Order);
        var behind = OfferTemplate.Behind(screen);
        var panel = Kit.TitledPanel(screen, "", Spot.Middle(Width, HeightOf(look)));
        var note = Kit.Note(panel, "");
        screen.Add<PopupOffer>(offer =>
        {
            offer.closeButton = panel.Close;
            offer.backgroundImage = behind;
            offer.midGroundRoot = panel.Entity;
            offer.titleTextField = panel.Title;
            offer.descriptionTextField = note;
            AddButtons(offer, panel.Paper!, look);
            AddWindow(offer, panel, look);
            AddRows(offer, panel.Paper!, look);
        });
        foreach (var button in screen.AllBelow<Button>(hidden: true))
            button.Clicks();
        return screen;
    }

    // ---- the window ----

    static void AddWindow(PopupOffer offer, Panel panel, OfferLook look)
    {
        var window = Kit.Picture(
            panel.Paper!,
            "Window",
            Faces.Showcase(look.Light),
            Spot.TopStrip(Margin + WindowHeight / 2, WindowHeight, Margin)
        ).Entity;
        if (look.Parts == 0)
            Kit.Light(window, Festive.Twinkles(12, Colour.White), Spot.Middle(780, 420));
        if (look.Parts > 0)
            AddParts(offer, panel, window, look.Parts);
        else if (look.HasModel)
            AddStage(offer, window, look);
        else
        {
            offer.offerImage = Kit.Picture(window, "Picture", null, Spot.Middle(480, 480));
            offer.offerImage.Outline = 7;
            offer.offerImage.Entity.Add<Floats>();
        }
        if (look.HasStars)
            AddStars(offer, window);
        AddExtras(offer, window);
    }

    /// <summary>Whichever place a model asks for, it is this one.</summary>
    static void AddStage(PopupOffer offer, Entity window, OfferLook look)
    {
        var stage = Kit.Part(window, "Stage", Spot.Inside(40, 28, 40, look.HasStars ? 130 : 28));
        stage.Add<Preview>();
        if (look.IsWeapon)
            stage = Upright(stage);
        offer.additionalRootList = [.. Enumerable.Repeat(stage, RootsOfModels)];
    }

    /// <summary>Holds a weapon so that its blade leans across the window.</summary>
    public static Entity Upright(Entity stage)
    {
        var lean = Entity.New("Lean", stage);
        lean.LocalAngles = new Vector3(0, 0, -48);
        var stand = Entity.New("Stand", lean);
        stand.LocalAngles = new Vector3(-90, 0, 0);
        return stand;
    }

    /// <summary>Texts: price, title, then all names, then all amounts.</summary>
    static void AddParts(PopupOffer offer, Panel panel, Entity window, int count)
    {
        var names = new List<Label>();
        var amounts = new List<Label>();
        var row = Kit.Part(window, "Parts", Spot.Inside(28));
        row.Add<Stack>(stack =>
        {
            stack.Vertical = false;
            stack.Gap = 28;
            stack.Packing = Align.Centre;
        });
        float width = (Width - 2 * (Margin + Panel.FrameWidth + 28) - 2 * 28) / count;
        for (int i = 0; i < count; i++)
        {
            var card = Kit.Picture(
                row,
                "Part",
                glass,
                Spot.Middle(width, WindowHeight - 56)
            ).Entity;
            var picture = Kit.Picture(card, "Picture", null, Spot.Top(170, 260, 260));
            picture.Outline = 6;
            picture.Entity.Add<Floats>();
            var amount = Kit.Bold(
                card,
                "",
                60,
                Spot.BottomStrip(108, 80, 12),
                ButtonColour.Orange.Letters
            );
            amount.Foot = Palette.Gold;
            amounts.Add(amount);
            names.Add(Kit.Bold(card, "", 30, Spot.BottomStrip(46, 44, 10), Palette.Groove));
            offer.additionalImageList.Add(picture);
            offer.additionalRootList.Add(card);
        }
        offer.additionalDescriptionTextFieldList.AddRange([panel.Title!, .. names, .. amounts]);
    }

    static readonly Painter glass = (canvas, area, _) =>
    {
        canvas.Box(area, 40, Colour.White.Fade(.2f), Colour.White.Fade(.07f));
        canvas.Rim(area, 40, 5, Colour.White.Fade(.6f), Colour.White.Fade(.2f));
    };

    static void AddStars(PopupOffer offer, Entity window)
    {
        const float Size = 116;
        for (int i = 0; i < 3; i++)
        {
            var spot = Spot.Top(i == 1 ? 76 : 88, Size, Size, (i - 1) * Size * 1.06f);
            var dent = Kit.Picture(window, "Dent", dentFace, spot).Entity;
            var star = Kit.Icon(dent, "star", Spot.All);
            star.Entity.Add<Lands>();
            offer.additionalImageList.Add(star);
        }
    }

    static readonly Painter dentFace = (canvas, area, _) =>
        canvas.Silhouette(Icons.Of("star"), area.Centre, area.Width * 1.06f, Palette.Groove);

    /// <summary>Only who watches many advertisements ever sees it.</summary>
    static void AddExtras(PopupOffer offer, Entity window)
    {
        var ground = Kit.Picture(
            window,
            "Extras",
            Faces.Plate(ButtonColour.Orange),
            Spot.Bottom(30, 460, 92)
        ).Entity;
        var words = Kit.Bold(ground, "", 34, Spot.Inside(24, 4, 24, 4));
        words.Wraps = true;
        ground.Shown = false;
        offer.extrasContainer = window.Add<ExtrasRootContainer>(extras =>
            (extras.extrasRoot, extras.extrasTextField) = (ground, words)
        );
    }

    // ---- what changes ----

    static void AddRows(PopupOffer offer, Entity paper, OfferLook look)
    {
        int count = look.Rows.Length + look.Gains.Length;
        float first = Margin + WindowHeight + Gap + RowHeight / 2;
        for (int i = 0; i < count; i++)
        {
            var row = Kit.Well(
                paper,
                "Row",
                Spot.TopStrip(first + i * (RowHeight + Gap), RowHeight, Margin)
            );
            if (i < look.Rows.Length)
                AddChange(offer, row, look.Rows[i]);
            else
                AddGain(offer, row, look.Gains[i - look.Rows.Length]);
        }
    }

    /// <summary>A row with three texts: name, now, then.</summary>
    static void AddChange(PopupOffer offer, Entity row, string icon)
    {
        Kit.Icon(row, icon, Spot.Left(64, 88, 88));
        var name = Kit.Plain(row, "", 38, Spot.Inside(124, 0, 330, 0), Align.Left);
        var now = Kit.Quiet(row, "", 42, Spot.Right(270, 130, 70), Align.Right);
        Kit.Picture(row, "Arrow", Signs.Becomes, Spot.Right(172, 34, 40));
        var then = Kit.Bold(row, "", 54, Spot.Right(84, 130, 80), ButtonColour.Green.Letters);
        offer.additionalImageList.Add(row.Get<Picture>()!);
        offer.additionalDescriptionTextFieldList.AddRange([name, now, then]);
    }

    static void AddGain(PopupOffer offer, Entity row, (string Icon, string Name, string Gain) line)
    {
        Kit.Icon(row, line.Icon, Spot.Left(64, 88, 88));
        Kit.Plain(row, line.Name, 38, Spot.Inside(124, 0, 240, 0), Align.Left);
        var gain = Kit.Bold(
            row,
            line.Gain,
            54,
            Spot.Right(140, 220, 80),
            ButtonColour.Green.Letters,
            Align.Right
        );
        if (line.Gain == "")
            offer.additionalDescriptionTextFieldList.Add(gain);
    }

    // ---- the price ----

    static void AddButtons(PopupOffer offer, Entity paper, OfferLook look)
    {
        bool isMoney = look.IsPriced || look.Terms != null;
        float up = Margin + ButtonHeight / 2 + (isMoney ? FootHeight - 12 : 0);
        var spot = Spot.Bottom(up, 640, ButtonHeight - 12);
        if (look.Film != "")
            offer.rewardedButton = Invite(Kit.RewardedButton(paper, look.Film, spot));
        if (look.Gift != "")
            offer.directClaimButton = Invite(
                Kit.Button(paper, look.Gift, ButtonColour.Green, spot, "Take")
            );
        if (look.IsPriced)
        {
            offer.directClaimButton = Invite(
                Kit.Button(paper, "$", ButtonColour.Green, spot, "Buy")
            );
            offer.additionalDescriptionTextFieldList.Add(offer.directClaimButton.buttonText!);
        }
        if (look.Terms is { } terms)
        {
            AddTerm(offer, paper, terms.First, -1, up);
            AddTerm(offer, paper, terms.Second, 1, up);
        }
        if (isMoney)
            Kit.Quiet(
                paper,
                "Play money. Nothing is charged.",
                30,
                Spot.BottomStrip(Margin + 14, 40, Margin)
            );
    }

    static PopupButton Invite(Button button)
    {
        button.Entity.Add<Inviting>();
        return OfferTemplate.Wrap(button);
    }

    static void AddTerm(PopupOffer offer, Entity paper, string name, int side, float up)
    {
        const float TermWidth = 396;
        var colour = ButtonColour.Green;
        var button = Kit.Ground(
            paper,
            name,
            colour,
            Spot.Bottom(up, TermWidth, ButtonHeight, side * (TermWidth / 2 + 12)),
            out var face
        );
        var price = Kit.Bold(face, "<price>", 64, Spot.Middle(0, 20, 360, 84), colour.Letters);
        Kit.Bold(face, name, 32, Spot.Middle(0, -42, 360, 44), colour.Letters);
        offer.additionalDescriptionTextFieldList.Add(price);
        offer.additionalButtonList.Add(button);
    }
}

/// <summary>Falls into its place when it is first shown.</summary>
public sealed class Lands : Component
{
    float start;

    protected override void OnSwitchedOn() => start = Clock.RealNow;

    protected override void OnFrame()
    {
        float scale = Interface.Motion.LandScale(Clock.RealNow - start);
        if (Entity.LocalScale.X != scale)
            Entity.LocalScale = new Vector3(scale, scale, 1);
    }
}
