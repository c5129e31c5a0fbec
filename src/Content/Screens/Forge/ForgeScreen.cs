using Ashbrand.Content.Interface;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Screens;

/// <summary>
/// What the player sees of the interface at the forge. `Weapons` and `Tutorial` are managers of the
/// second pass.
/// </summary>
public sealed record ForgeInterface(
    SceneInterface Scene,
    MergeUI Buttons,
    ForgeSlider Forge,
    SwordModeManager Weapons,
    TutorialManager Tutorial
);

/// <summary>
/// The shop, the forge's level and the money above, the choice of weapons on the board's lower rim, and
/// the buttons of the board below it. Slots and ores lie between 510 and 1560 units from the upper edge of
/// the usual screen; above them, the right side is the super ore's, and small offers come on the left.
/// </summary>
public static class ForgeScreen
{
    public static ForgeInterface Build()
    {
        var scene = new SceneInterface(Signs.Menu);
        var forge = ForgeLevel(scene.Canvas);
        var weapons = WeaponChoice.Build(scene);
        var buttons = BoardButtons.Build(scene);
        var tutorial = BoardTutorial.Build(scene);
        Entity.New("Start offers", scene.Holder).Add<MeltAreaStartOfferAdapter>(StartOffers.Give);
        AddShop(scene);
        EarnedCoins.Build(scene);
        return new ForgeInterface(scene, buttons, forge, weapons, tutorial);
    }

    /// <summary>In one row with the menu, where nothing of the board comes below it.</summary>
    static void AddShop(SceneInterface scene)
    {
        var shop = Kit.IconButton(
                scene.Canvas,
                "SHOP",
                Icons.Of("chest"),
                ButtonColour.White,
                Spot.TopLeft(228, 104, 120, 120)
            )
            .Clicks();
        Kit.Bold(shop.Entity, "SHOP", 30, Spot.Bottom(4, 152, 44));
        scene.Modes.shopButton = shop;
        ShopScreen.OpenBy(shop);
    }

    static ForgeSlider ForgeLevel(Entity canvas)
    {
        var level = Kit.ForgeLevel(canvas, Spot.Top(104, 468, 88, 4));
        var root = level.Entity.Parent!.Parent!;
        return root.Add<ForgeSlider>(forge =>
        {
            forge.forgeLevelTextField = level;
            forge.mainRoot = root;
        });
    }
}
