/*
 * Builds offer popups from an OfferLook, a plain description of contents, rows and price. Load
 * registers a template under the look's name, and Build makes it: a screen, the dimmed world, a
 * titled panel, then a callback that fills the PopupOffer with buttons, window and rows. All
 * pieces are placed by sums over the same size constants, so HeightOf, AddRows and AddButtons have
 * to agree. Titles and most figures start empty; their labels are handed to the offer or to a view
 * made from it. Lands scales the stars in when they appear.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game.Progression;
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

    /// <summary>Rows with one number.</summary>
    public (string Icon, string Name, string Gain)[] Gains { get; init; } = [];

    /// <summary>The window holds a model instead of a picture.</summary>
    public bool HasModel { get; init; }

    /// <summary>That model is a weapon, and those lie along z.</summary>
    public bool IsWeapon { get; init; }

    /// <summary>Or an ore, seen as on the board, where its number faces the eye.</summary>
    public bool IsOre { get; init; }

    /// <summary>Cards with a plus between them instead of one thing.</summary>
    public bool IsBundle { get; init; }

    /// <summary>For a kind of target, with what they bring.</summary>
    public bool HasStars { get; init; }

    /// <summary>Who closes it can still take it for some seconds.</summary>
    public bool HasLastChance { get; init; }

    // What it costs: an advertisement, nothing, money, or one of two prices. An offer may have the first two.

    public string Film { get; init; } = "";
    /// <summary>
    /// Empty for no such button. With Film set too, both buttons are built on the same spot.
    /// </summary>
    public string Gift { get; init; } = "";
    /// <summary>
    /// Not to be combined with Gift: both fill directClaimButton, and the priced button is written
    /// last.
    /// </summary>
    public bool IsPriced { get; init; }
    /// <summary>
    /// Null for none; otherwise the names of the left and the right buying button.
    /// </summary>
    public (string First, string Second)? Terms { get; init; }
}

/// <summary>Builds the one panel of these offers.</summary>
static class OfferPanel
{
    const int Order = 30;
    const float Width = 912;
    const float WindowHeight = 500;
    const float RowHeight = 104;
    const float Gap = 20;
    const float Margin = 30;
    const float ButtonHeight = 164;
    /// <summary>
    /// Room for the line about play money, added only when the look has a price in money.
    /// </summary>
    const float FootHeight = 60;

    /// <summary>
    /// The name is the key. Build runs only if nothing is registered under it, so two different
    /// looks need two names, which must also differ from those of other offers that go through
    /// LoadOwn.
    /// </summary>
    public static PopupOffer Load(OfferLook look) =>
        OfferTemplate.LoadOwn(look.Name, () => Build(look));

    /// <summary>
    /// Has to match what AddRows lays out, where the stars bring three rows of their own. Two Rows
    /// and stars make 5, which adds 5 * 124 = 620 to the height.
    /// </summary>
    static int RowsOf(OfferLook look) =>
        look.Rows.Length + look.Gains.Length + (look.HasStars ? 3 : 0);

    /// <summary>
    /// The three margins lie above the window, above the buttons and below them. With one row and a
    /// price it comes to 500 + 124 + 164 + 60 + 90 = 938, plus header and frame.
    /// </summary>
    static float HeightOf(OfferLook look) =>
        Interface.Parts.HeaderHeight
        + WindowHeight
        + RowsOf(look) * (RowHeight + Gap)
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
        // It names the model, and elsewhere it is a sentence.
        note.Capitals = look.HasModel;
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
        // Has to follow the callback above, which makes the buttons of the price. Hidden ones are
        // included, since they may be shown later.
        foreach (var button in screen.AllBelow<Button>(hidden: true))
            button.Clicks();
        return screen;
    }

    // ---- the window ----

    static void AddWindow(PopupOffer offer, Panel panel, OfferLook look)
    {
        // The middle lies 30 + 250 = 280 below the paper's top, so the window ends at 530, from
        // where AddRows counts on.
        var window = Kit.Picture(
            panel.Paper!,
            "Window",
            Faces.Showcase(look.Light),
            Spot.TopStrip(Margin + WindowHeight / 2, WindowHeight, Margin)
        ).Entity;
        if (!look.IsBundle)
            Kit.Light(window, Festive.Twinkles(12, Colour.White), Spot.Middle(780, 420));
        // A bundle goes before a model if both are set. Only the last branch gives the offer an
        // offerImage; the other two hand their contents to a view.
        if (look.IsBundle)
            AddBundle(new BundleView(offer), panel, window);
        else if (look.HasModel)
            AddStage(offer, window, look);
        else
        {
            offer.offerImage = Kit.Picture(window, "Picture", null, Spot.Middle(480, 480));
            offer.offerImage.Outline = 7;
            offer.offerImage.Entity.Add<Floats>();
        }
        if (look.HasStars)
            AddStars(new StarView(offer), window);
        AddExtras(offer, window);
    }

    static void AddStage(PopupOffer offer, Entity window, OfferLook look)
    {
        // With stars the upper inset grows from 28 to 130, so that the model keeps mostly clear of
        // them. The turned entities below are nested in this one, and the model stands on the
        // innermost.
        var stage = Kit.Part(window, "Stage", Spot.Inside(40, 28, 40, look.HasStars ? 130 : 28));
        stage.Add<Preview>();
        if (look.IsWeapon)
            stage = Upright(stage);
        if (look.IsOre)
        {
            // A child takes the turn, so the stage that carries the Preview stays straight.
            stage = Entity.New("Board", stage);
            // A preview is seen from a little above.
            stage.LocalAngles = new Vector3(8, 0, 0) - Forge.BoardPlan.FacingEye;
        }
        new ModelView(offer).StandOn(stage);
    }

    /// <summary>Holds a weapon so that its blade leans across the window.</summary>
    public static Entity Upright(Entity stage)
    {
        // Two entities keep the turns apart: the inner one raises the z axis, along which the
        // weapon lies, into the plane of the window, and the outer one then tilts it by 48 degrees
        // within that plane.
        var lean = Entity.New("Lean", stage);
        lean.LocalAngles = new Vector3(0, 0, -48);
        var stand = Entity.New("Stand", lean);
        stand.LocalAngles = new Vector3(-90, 0, 0);
        return stand;
    }

    static void AddBundle(BundleView view, Panel panel, Entity window)
    {
        const int Count = BundleView.MostCards;
        view.Title = panel.Title;
        var row = Kit.Part(window, "Parts", Spot.Inside(28));
        row.Add<Stack>(stack =>
        {
            stack.Vertical = false;
            stack.Gap = 28;
            stack.Packing = Align.Centre;
        });
        // The row's width without paper margins, frame and insets, shared among the cards. The
        // last 2 * 28 is two gaps, as three cards have; another number of cards needs another
        // factor. Before the frame is taken off, 912 - 116 - 56 = 740 is left to share.
        float width = (Width - 2 * (Margin + Panel.FrameWidth + 28) - 2 * 28) / Count;
        for (int i = 0; i < Count; i++)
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
            var name = Kit.Bold(card, "", 30, Spot.BottomStrip(46, 44, 10), Palette.Groove);
            // The slot number is the card's place in the row, from the left.
            view[i] = new BundleCard(card, picture, name, amount);
        }
    }

    static readonly Painter glass = (canvas, area, _) =>
    {
        canvas.Box(area, 40, Colour.White.Fade(.2f), Colour.White.Fade(.07f));
        canvas.Rim(area, 40, 5, Colour.White.Fade(.6f), Colour.White.Fade(.2f));
    };

    static void AddStars(StarView view, Entity window)
    {
        const float Size = 116;
        for (int i = 0; i < StarView.MostStars; i++)
        {
            // The middle star sits 12 higher than its neighbours. With i from 0 to 2 the sideways
            // shift is about -123, 0 and 123, the width at which dentFace draws a dent, so the
            // dents stand side by side.
            var spot = Spot.Top(i == 1 ? 76 : 88, Size, Size, (i - 1) * Size * 1.06f);
            // The dent stays as the empty place; the star is its child and fills the same area. As
            // the dent is drawn 1.06 times as wide, a dark edge shows round the star.
            var dent = Kit.Picture(window, "Dent", dentFace, spot).Entity;
            var star = Kit.Icon(dent, "star", Spot.All);
            star.Entity.Add<Lands>();
            view.AddStar(star, i);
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
        // The container sits on the window, not on the plate, which starts hidden; it gets the
        // plate and its label to work with.
        offer.extrasContainer = window.Add<ExtrasRootContainer>(extras =>
            (extras.extrasRoot, extras.extrasTextField) = (ground, words)
        );
    }

    // ---- what changes ----

    static void AddRows(PopupOffer offer, Entity paper, OfferLook look)
    {
        int count = 0;
        var upgrade = new UpgradeView(offer);
        // The index is read before Row() runs and raises the count, so the first line goes into
        // slot 0 and the slots follow the order of Rows. These rows have to come first, or the
        // slots would no longer start at 0.
        foreach (string icon in look.Rows)
            upgrade[count] = AddChange(Row(), icon);
        foreach (var (icon, name, gain) in look.Gains)
            AddGain(Row(), icon, name).Text = gain;
        if (!look.HasStars)
            return;
        // Another view of the same offer; the one made in AddWindow took the stars themselves.
        var star = new StarView(offer);
        star.Income = AddGain(Row(), "coin", "INCOME");
        star.ForgeLevels = AddGain(Row(), "forge", "FORGE LEVELS");
        star.OreChance = AddGain(Row(), "Ores/3", "CHANCE OF AN ORE");

        Entity Row()
        {
            // The first row has its middle at 30 + 500 + 20 + 52 = 602, the next at 726. Each call
            // uses up one place, so rows appear in the order in which they are asked for.
            float down = Margin + WindowHeight + Gap + RowHeight / 2;
            down += count++ * (RowHeight + Gap);
            return Kit.Well(paper, "Row", Spot.TopStrip(down, RowHeight, Margin));
        }
    }

    /// <summary>
    /// Name and both numbers start empty and are reached through the returned line, which also
    /// holds the row's own picture.
    /// </summary>
    static UpgradeLine AddChange(Entity row, string icon)
    {
        Kit.Icon(row, icon, Spot.Left(64, 88, 88));
        var name = Kit.Plain(row, "", 38, Spot.Inside(124, 0, 330, 0), Align.Left);
        name.Capitals = true;
        var now = Kit.Quiet(row, "", 42, Spot.Right(270, 130, 70), Align.Right);
        Kit.Picture(row, "Arrow", Signs.Becomes, Spot.Right(172, 34, 40));
        var then = Kit.Bold(row, "", 54, Spot.Right(84, 130, 80), ButtonColour.Green.Letters);
        return new UpgradeLine(row.Get<Picture>(), name, now, then);
    }

    /// <summary>
    /// The name is fixed here, while the returned label is empty: the caller sets its text or
    /// passes it to a view.
    /// </summary>
    static Label AddGain(Entity row, string icon, string name)
    {
        Kit.Icon(row, icon, Spot.Left(64, 88, 88));
        Kit.Plain(row, name, 38, Spot.Inside(124, 0, 240, 0), Align.Left);
        var spot = Spot.Right(140, 220, 80);
        return Kit.Bold(row, "", 54, spot, ButtonColour.Green.Letters, Align.Right);
    }

    // ---- the price ----

    static void AddButtons(PopupOffer offer, Entity paper, OfferLook look)
    {
        bool isMoney = look.IsPriced || look.Terms != null;
        // Middle of the buttons above the paper's lower edge: 30 + 82 = 112, or 160 when the line
        // about play money lies below. The condition must be the one in HeightOf.
        float up = Margin + ButtonHeight / 2 + (isMoney ? FootHeight - 12 : 0);
        var spot = Spot.Bottom(up, 640, ButtonHeight - 12);
        if (look.Film != "")
            offer.rewardedButton = Invite(Kit.RewardedButton(paper, look.Film, spot));
        if (look.Gift != "")
            offer.directClaimButton = Invite(
                Kit.Button(paper, look.Gift, ButtonColour.Green, spot, "Take")
            );
        // Where it stands in place of the film, it is the only way on.
        if (look.Film != "" && look.Gift != "")
            offer.directClaimButton!.Entity.Add<AnswersEscape>();
        if (look.IsPriced)
        {
            offer.directClaimButton = Invite(
                Kit.Button(paper, "$", ButtonColour.Green, spot, "Buy")
            );
            // The "$" only holds the place; the sale view gets this label as its price.
            new SaleView(offer).Price = offer.directClaimButton.buttonText;
        }
        if (look.Terms is { } terms)
        {
            var club = new ClubView(offer);
            // Sides -1 and 1 put the middles 198 + 12 = 210 left and right of the centre, which
            // leaves 24 between the two buttons.
            club.Week = AddTerm(paper, terms.First, -1, up);
            club.Month = AddTerm(paper, terms.Second, 1, up);
        }
        if (isMoney)
            Kit.Quiet(
                paper,
                "Play money. Nothing is charged.",
                30,
                Spot.BottomStrip(Margin + 14, 40, Margin)
            );
    }

    /// <summary>
    /// Adds the attention-seeking motion and wraps the button as the offer's fields need it. The
    /// two terms don't pass through here, as ClubView takes the bare button.
    /// </summary>
    static PopupButton Invite(Button button)
    {
        button.Entity.Add<Inviting>();
        return OfferTemplate.Wrap(button);
    }

    static (Label Price, Button Buy) AddTerm(Entity paper, string name, int side, float up)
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
        return (price, button);
    }
}

/// <summary>Falls into its place when it is first shown.</summary>
public sealed class Lands : Component
{
    /// <summary>
    /// Set anew at each switching on, so the fall plays again when the star is shown again.
    /// </summary>
    float start;

    protected override void OnSwitchedOn() => start = Clock.RealNow;

    protected override void OnFrame()
    {
        // Scale follows from the time since switching on; it is written only if it differs from
        // the current one, and depth stays 1.
        float scale = Interface.Motion.LandScale(Clock.RealNow - start);
        if (Entity.LocalScale.X != scale)
            Entity.LocalScale = new Vector3(scale, scale, 1);
    }
}
