/*
 * Builds four templates for things that are the player's already: a new look and a gift of money,
 * each before and after it is taken. All go through one private Load, which fills a RibbonOffer
 * frame with a model window, a claim button and a sound; only the looks pass HasRows for the
 * comparison. HidesWithoutGain then drops rows whose two numbers are both zero.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// The free look is complete: the look itself, and what it changes compared with the one before. A gift of
/// money looks the same, without the comparison.
/// </summary>
static class PrizeScreen
{
    const int ConfettiPieces = 40;
    const float RowHeight = 92;
    const float RowGap = 12;
    const float WindowHeight = 600;
    /// <summary>
    /// Height of three rows and two gaps, 276 + 24 = 300. The 3 has to equal the number of parts in
    /// `changed`.
    /// </summary>
    const float Rows = 3 * RowHeight + 2 * RowGap;

    const string Fanfare = "SFX_Confetti";
    const string Unwrapped = "SFX_GiftOpen";

    public static PopupOffer Load() => Load("Prize", 1240, HasRows, "CLAIM", Fanfare);

    public static PopupOffer LoadTaken() => Load("Prize taken", 1240, HasRows, "GREAT!", Unwrapped);

    public static PopupOffer LoadGift() => Load("Gift", 1010, null, "OPEN", Fanfare);

    public static PopupOffer LoadGiftTaken() => Load("Gift taken", 1010, null, "GREAT!", Unwrapped);

    static PopupOffer Load(
        string name,
        float height,
        Action<PopupOffer, Entity>? more,
        string button,
        string sound
    ) =>
        RibbonOffer.Load(
            name,
            new Vector2(880, height),
            ButtonColour.Green,
            (offer, paper) =>
            {
                AddWindow(offer, paper);
                more?.Invoke(offer, paper);
                // Must be set: with no rewardedButton, RibbonOffer hides the way out and lets this
                // button answer escape instead.
                offer.directClaimButton = RibbonOffer.Take(paper, button, 640);
                offer.OpensWith(sound);
            },
            Festive.Confetti(ConfettiPieces)
        );

    static void AddWindow(PopupOffer offer, Entity paper)
    {
        var window = RibbonOffer.Window(paper, WindowHeight, Palette.Gold);
        Kit.Light(window, Festive.Twinkles(10, Colour.White), Spot.Middle(660, 400));
        // The lower inset of 96 keeps the model above the words, which are 84 high with their
        // middle at 56.
        var stage = Kit.Part(window, "Stage", Spot.Inside(40, 96, 40, 72));
        stage.Add<Preview>();
        new ModelView(offer).StandOn(stage);
        offer.descriptionTextField = Kit.Bold(
            window,
            "",
            64,
            Spot.BottomStrip(56, 84, 40),
            Palette.Groove
        );
    }

    static void HasRows(PopupOffer offer, Entity paper)
    {
        // The window ends at 618; 22 further down the rows begin, with their middle at 790.
        var rows = Kit.Part(
            paper,
            "Rows",
            Spot.TopStrip(WindowHeight + 18 + 22 + Rows / 2, Rows, 18)
        );
        // Closes up around the centre when a row hides itself.
        rows.Add<Stack>(stack => (stack.Gap, stack.Packing) = (RowGap, Align.Centre));
        var view = new LookView(offer);
        foreach (var part in changed)
            view[part] = AddRow(rows, part);
    }

    /// <summary>
    /// Also the order of the rows from top to bottom.
    /// </summary>
    static readonly SwordPartsType[] changed =
    [
        SwordPartsType.Power,
        SwordPartsType.Durability,
        SwordPartsType.Speed,
    ];

    static (Label Now, Label Then) AddRow(Entity rows, SwordPartsType part)
    {
        // The number of the part is the index, so SwordStat.All has to keep the order of the enum.
        string name = SwordStat.All[(int)part].Name;
        var row = Kit.Well(rows, name, Spot.Middle(808, RowHeight));
        Kit.Icon(row, Icons.SignOf(part), Spot.Left(60, 76, 76));
        Kit.Plain(row, name, 40, Spot.Inside(128, 0, 330, 0), Align.Left);
        var before = Kit.Quiet(row, "", 46, Spot.Right(300, 130, 80));
        Kit.Picture(row, "Arrow", Signs.Becomes, Spot.Right(204, 40, 48));
        var after = Kit.Bold(row, "", 58, Spot.Right(100, 160, 90), ButtonColour.Green.Letters);
        row.Add<HidesWithoutGain>(it => (it.Before, it.After) = (before, after));
        return (before, after);
    }
}

/// <summary>A row of a comparison that says nothing new is left out.</summary>
public sealed class HidesWithoutGain : Component
{
    const string Nothing = "0%";

    public Label? Before;
    public Label? After;

    protected override void OnFrame()
    {
        // Asked each frame because the labels are empty when built and get their text later. Both
        // must read exactly "0%": from "0%" to "5%" stays, and so does a row with a missing label.
        // Nothing here shows a hidden row again.
        if (Before?.Text == Nothing && After?.Text == Nothing)
            Entity.Shown = false;
    }
}
