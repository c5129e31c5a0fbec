using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Screens;

/// <summary>
/// Buy, raise the level of what is bought, release. Whatever costs an advertisement is left out.
/// </summary>
static class BoardButtons
{
    const float Height = 216;
    const float Place = 160;

    public static MergeUI Build(SceneInterface scene)
    {
        var root = Kit.Part(scene.Canvas, "Board", Spot.All);
        var buy = BuyButton(root, out var price, out var level, out var twice);
        var raise = RaiseButton(root);
        return Entity
            .New("Board buttons", scene.Holder)
            .Add<MergeUI>(ui =>
            {
                ui.root = root;
                ui.buyOreButton = buy;
                ui.orePriceTextField = price;
                ui.oreLevelTextField = level;
                ui.doubleOreRoot = twice;
                ui.releaseButton = ReleaseButton(root);
                ui.oreLevelUpRoot = raise.Entity;
                ui.oreLevelUpButton = raise;
                ui.oreSpriteList =
                [
                    .. Enumerable.Range(1, OreModel.HighestLevel).Select(RaiseFace),
                ];
                ui.checkBuyOreOfferData = ForgeOffers.Reminder;
            });
    }

    static Button BuyButton(Entity root, out Label price, out Label level, out Entity twice)
    {
        var colour = ButtonColour.Blue;
        var spot = new Spot(Vector2.Zero, new Vector2(.5f, 0), new(4, Place), new(-56, Height));
        var button = Kit.Ground(root, "Buy", colour, spot, out var face);
        Kit.Picture(face, "Ore", Icons.Ore(1), Spot.Left(118, 184, 184, 20))
            .Entity.Add<ShowsBoughtOre>();
        level = Kit.Bold(face, "", 40, Spot.Left(118, 180, 52, -74), colour.Letters);
        Kit.Bold(face, "BUY ORE", 46, Spot.Inside(206, 100, 24, 28), colour.Letters);
        price = Kit.Bold(face, "", 52, Spot.Inside(206, 32, 24, 100), colour.Letters);
        Kit.Lead(price, Icons.Coin);
        var look = button.Get<ButtonLook>()!;
        look.HasPrice = true;
        look.CanPay = static () =>
            Singleton.Get<OreController>() is { } ores && ores.CanBuy(ores.CurrentButtonPrice);
        var tag = Kit.Tag(button.Entity, "x2", Spot.TopLeft(44, 10, 96, 64));
        twice = tag.Entity.Parent!;
        return button;
    }

    static Button ReleaseButton(Entity root)
    {
        var colour = ButtonColour.Orange;
        var spot = new Spot(new(.5f, 0), new(1, 0), new(-4, Place), new(-56, Height));
        var button = Kit.Ground(root, "Release", colour, spot, out var face);
        Kit.Icon(face, "forge", Spot.Top(76, 150, 150));
        Kit.Bold(face, "RELEASE", 66, Spot.BottomStrip(56, 84, 24), colour.Letters);
        return button;
    }

    /// <summary>Free: the player has earned it.</summary>
    static Button RaiseButton(Entity root)
    {
        var button = Kit.Ground(
            root,
            "Raise",
            ButtonColour.Green,
            Spot.TopLeft(120, 322, 160, 160),
            out _
        );
        button.Clicks();
        Kit.Bold(button.Entity, "LEVEL UP", 30, Spot.Bottom(-36, 200, 44));
        return button;
    }

    /// <summary>Its picture is the ore that is sold now, with an arrow that says up.</summary>
    static object RaiseFace(int level) =>
        (Painter)(
            (canvas, area, picture) =>
            {
                Faces.Button(canvas, area, picture);
                canvas.Image(Icons.Ore(level), area.Centre + new Vector2(0, 4), area.Height * .86f);
                var arrow = new Vector2(area.Right - 24, area.Bottom + 32);
                const float Up = -MathF.PI / 2;
                canvas.Triangle(arrow, new Vector2(68, 76), 12, Up, ButtonColour.Green.Letters);
                canvas.Triangle(arrow, new Vector2(44, 50), 8, Up, ButtonColour.Green.Top);
            }
        );
}

/// <summary>The picture beside it is the ore that can be bought.</summary>
public sealed class ShowsBoughtOre : Component
{
    int known;

    protected override void OnFrame()
    {
        int level = Singleton.Get<OreController>()?.GetMinimumOreLevel() ?? 1;
        if (level == known || Get<Picture>() is not { } picture)
            return;
        known = level;
        picture.Image = Icons.Ore(Math.Clamp(level, 1, OreModel.HighestLevel));
    }
}
