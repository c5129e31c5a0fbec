/*
 * Lays out the buttons of the forge's board and hands them to a MergeUI. Build calls one helper
 * for each button; the helpers give back the button itself and, through out parameters, the labels
 * and parts that MergeUI needs besides. Pictures of ores on the buy button and the better one look
 * after themselves: a ShowsOre beside the picture asks for the level in each frame and repaints
 * when it has changed. The raise button instead takes its faces from a list that is made here, one
 * for each level.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Screens;

/// <summary>
/// Buy, raise the level of what is bought, release; what an advertisement brings; and small offers that come
/// and go.
/// </summary>
static class BoardButtons
{
    const float Height = 216;
    const float Place = 160;

    /// <summary>Width of the buttons between the two wide ones.</summary>
    const float SmallSize = 164;

    /// <summary>
    /// The width is what is added to the half of the board that a button is stretched over. On a
    /// board 1000 wide that is 500 - 134 = 366, and with the shift of 33 outwards the buy button
    /// runs from 34 to 400. The gap in the middle is 200 on a board of any width.
    /// </summary>
    static readonly Vector2 wide = new(-134, Height);
    static readonly Vector2 aside = new(33, 0);

    public static MergeUI Build(SceneInterface scene)
    {
        var root = Kit.Part(scene.Canvas, "Board", Spot.All);
        var buy = BuyButton(root, out var price, out var level, out var twice);
        var raise = RaiseButton(root);
        var better = BetterButton(root, out var betterLevel);
        AddRush(root);
        // MergeUI stands under the scene's holder, outside the root that it is given to control.
        return Entity
            .New("Board buttons", scene.Holder)
            .Add<MergeUI>(ui =>
            {
                ui.root = root;
                ui.buyOreButton = buy;
                ui.orePriceTextField = price;
                ui.oreLevelTextField = level;
                ui.doubleOreRoot = twice;
                ui.buyOreRewardedButton = better;
                ui.rewardedOreLevelTextField = betterLevel;
                ui.superOreButton = SuperButton(root);
                ui.releaseButton = ReleaseButton(root);
                ui.magnetRoot = Kit.Part(root, "Magnet", Spot.BottomLeft(100, SmallOffers, 0, 0));
                ui.oreLevelUpRoot = raise.Entity;
                ui.oreLevelUpButton = raise;
                // Faces are in the order of the levels, starting with level 1, so the face of a
                // level is at index level - 1.
                ui.oreSpriteList =
                [
                    .. Enumerable.Range(1, OreModel.HighestLevel).Select(RaiseFace),
                ];
                ui.checkBuyOreOfferData = ForgeOffers.Reminder;
            });
    }

    /// <summary>Height at which small offers stand, beside the choice of weapons and below all ores.</summary>
    const float SmallOffers = 342;

    /// <summary>Begins when the board is shown.</summary>
    static void AddRush(Entity root)
    {
        var place = Kit.Part(root, "Rush", Spot.BottomRight(100, SmallOffers, 0, 0));
        place.Add<OreRush>(rush => (rush.rushOfferData, rush.rushRoot) = (MiniOffers.Rush, place));
    }

    static Button BuyButton(Entity root, out Label price, out Label level, out Entity twice)
    {
        var colour = ButtonColour.Blue;
        var spot = new Spot(Vector2.Zero, new(.5f, 0), new Vector2(0, Place) - aside, wide);
        var button = Kit.Ground(root, "Buy", colour, spot, out var face);
        // ShowsBoughtOre looks for the Picture on its own entity, so it has to be added to this
        // one and not to the face. Ore 1 is only what is seen until its first frame.
        Kit.Picture(face, "Ore", Icons.Ore(1), Spot.Left(100, 176, 176, 20))
            .Entity.Add<ShowsBoughtOre>();
        level = Kit.Bold(face, "", 40, Spot.Left(100, 170, 52, -74), colour.Letters);
        Kit.Bold(face, "BUY ORE", 46, Spot.Inside(186, 100, 20, 28), colour.Letters);
        price = Kit.Bold(face, "", 52, Spot.Inside(186, 32, 20, 100), colour.Letters);
        Kit.Lead(price, Icons.Coin);
        var look = button.Get<ButtonLook>()!;
        look.HasPrice = true;
        // Looks up the controller and the current price anew at each call, so a changed price
        // counts at once. Without a controller the answer is no.
        look.CanPay = static () =>
            Singleton.Get<OreController>() is { } ores && ores.CanBuy(ores.CurrentButtonPrice);
        var tag = Kit.Tag(button.Entity, "x2", Spot.TopRight(56, 8, 96, 64));
        // The tag's label sits inside its ground; the parent is handed out so that both are shown
        // or hidden together.
        twice = tag.Entity.Parent!;
        return button;
    }

    static Button ReleaseButton(Entity root)
    {
        var colour = ButtonColour.Orange;
        // Mirrors the buy button: stretched over the right half, and shifted to the right where
        // that one is shifted to the left.
        var spot = new Spot(new(.5f, 0), new(1, 0), new Vector2(0, Place) + aside, wide);
        var button = Kit.Ground(root, "Release", colour, spot, out var face);
        Kit.Icon(face, "forge", Spot.Top(76, 150, 150));
        Kit.Bold(face, "RELEASE", 66, Spot.BottomStrip(56, 84, 24), colour.Letters);
        return button;
    }

    /// <summary>An ore near the player's best one.</summary>
    static Button BetterButton(Entity root, out Label level)
    {
        // Stands in the gap of 200 between the wide buttons, which leaves 18 on either side of its
        // 164.
        var spot = Spot.Bottom(Place + 20, SmallSize, SmallSize);
        var button = Kit.Ground(root, "Better ore", ButtonColour.Pink, spot, out var face);
        Kit.Picture(face, "Ore", Icons.Ore(1), Spot.Middle(0, 4, 148, 148))
            .Entity.Add<ShowsRewardedOre>();
        level = Kit.Bold(button.Entity, "", 34, Spot.Bottom(-34, 180, 48));
        Kit.FilmOn(button, Spot.TopRight(8, 8, 76, 76));
        button.Clicks();
        return button;
    }

    /// <summary>The button of the super ore, only where the publisher wants it.</summary>
    static Button SuperButton(Entity root)
    {
        var button = Kit.IconButton(
            root,
            "Super ore",
            Icons.Ore(OreModel.Super),
            ButtonColour.Pink,
            Spot.TopLeft(264, 322, 112, 112)
        );
        Kit.FilmOn(button, Spot.TopRight(2, 2, 56, 56));
        return button.Clicks();
    }

    static Button RaiseButton(Entity root)
    {
        // The face is not needed, because the pictures from RaiseFace paint the button's ground,
        // the ore and the arrow all in one.
        var button = Kit.Ground(
            root,
            "Raise",
            ButtonColour.Pink,
            Spot.TopLeft(92, 252, 120, 120),
            out _
        );
        button.Clicks();
        Kit.Bold(button.Entity, "LEVEL UP", 30, Spot.Bottom(-10, 200, 44));
        Kit.FilmOn(button, Spot.TopRight(2, 6, 60, 60));
        return button;
    }

    /// <summary>Its picture is the ore that is sold now, with an arrow that says up.</summary>
    static object RaiseFace(int level) =>
        (Painter)(
            (canvas, area, picture) =>
            {
                // The ground goes first, or it would cover the ore and the arrow.
                Faces.Button(canvas, area, picture);
                canvas.Image(Icons.Ore(level), area.Centre + new Vector2(0, 4), area.Height * .86f);
                var arrow = new Vector2(area.Right - 24, area.Bottom + 32);
                const float Up = -MathF.PI / 2;
                // The larger triangle is painted first and stays visible as a rim around the
                // smaller one.
                canvas.Triangle(arrow, new Vector2(68, 76), 12, Up, ButtonColour.Green.Letters);
                canvas.Triangle(arrow, new Vector2(44, 50), 8, Up, ButtonColour.Green.Top);
            }
        );
}

/// <summary>Keeps the picture beside it at the ore that somebody offers.</summary>
public abstract class ShowsOre : Component
{
    /// <summary>
    /// The level last painted. It starts at 0, below the lowest ore, so the first frame paints any
    /// real level.
    /// </summary>
    int known;

    protected abstract int Level { get; }

    protected override void OnFrame()
    {
        // When the picture is missing, known stays as it was, so the next frame tries again.
        if (Level == known || Get<Picture>() is not { } picture)
            return;
        // Keeps the level as it was asked for, not the clamped one. Otherwise a level above the
        // highest picture would differ from known in every frame and be painted again each time.
        known = Level;
        picture.Image = Icons.Ore(Math.Clamp(known, 1, OreModel.HighestLevel));
    }
}

/// <summary>The one for money.</summary>
public sealed class ShowsBoughtOre : ShowsOre
{
    /// <summary>
    /// Without a controller it falls back to 1, the same ore that BuyButton starts with.
    /// </summary>
    protected override int Level => Singleton.Get<OreController>()?.GetMinimumOreLevel() ?? 1;
}

/// <summary>The one for an advertisement.</summary>
public sealed class ShowsRewardedOre : ShowsOre
{
    protected override int Level => Singleton.Get<OreShop>()?.GetRewardedOreLevel() ?? 1;
}
