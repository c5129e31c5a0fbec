using Ashbrand.Content.Interface;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// Set the player's sword on fire, or cover it with ice, for an advertisement: the way past a boss who is
/// too strong. Nobody is offered them before his first victory.
/// </summary>
static class ArenaBoosts
{
    public static StartUpgradeManager Build(Entity holder, Entity under, float size, float gap)
    {
        var root = Kit.Part(under, "Boosts", Spot.Middle(2 * size + gap, size));
        root.Add<Stack>(stack =>
        {
            stack.Vertical = false;
            stack.Gap = gap;
            stack.Fits = true;
        });
        return Entity
            .New("Boosts", holder)
            .Add<StartUpgradeManager>(start =>
            {
                start.buttonsRoot = root;
                start.buttonControllers = new()
                {
                    [StartUpgradeType.Fire] = Add<StartUpgradeButtonFire>(root, "FIRE", size),
                    [StartUpgradeType.Income] = Add<StartUpgradeButtonIncome>(root, "ICE", size),
                };
                StartOffers.Give(start);
            });
    }

    static T Add<T>(Entity under, string word, float size)
        where T : StartUpgradeButtonControllerBase, new()
    {
        var icon = Icons.Of(word.ToLowerInvariant());
        var root = Kit.Part(under, $"{word} boost", Spot.Middle(size, size));
        var button = Kit.IconButton(root, word, icon, ButtonColour.Pink, Spot.Middle(size, size));
        var face = button.Get<ButtonLook>()!.Face!.Entity;
        Kit.Bold(face, word, 34, Spot.BottomStrip(28, 44, 12), ButtonColour.Pink.Letters);
        Kit.FilmOn(button, Spot.TopRight(14, 14, 72, 72));
        return root.Add<T>(boost =>
        {
            boost.upgradeButton = button;
            boost.eventName = $"Battle_{word}";
            boost.displayName = $"{word} SWORD";
            boost.displaySprite = Icons.Of($"{word.ToLowerInvariant()} sword");
            boost.displayDesc = "For this fight";
            boost.onActivated.Wire(BoostButtons.Hear);
            boost.onActivated.Wire(() => root.Shown = false);
        });
    }
}
