/*
 * Builds the row of weapon cards at the forge and shows on each whether its weapon is still
 * locked. Build makes one card per entry of the weapons table and hands the row, the buttons and
 * four offers to the SwordModeManager it returns. Each card carries a SwordModeButton for the
 * choice and a ShowsLock for the looks. ShowsLock asks SwordModeManager.LevelOfLock anew every
 * frame, so nothing here has to tell a card that its weapon has opened.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Screens;

/// <summary>Sword, axe or gun. Who taps a weapon that is still locked hears what opens it.</summary>
static class WeaponChoice
{
    const float Width = 660;
    const float Height = 84;

    /// <summary>
    /// Sword and axe share a game mode, so Weapon is what tells their cards apart. Icon names both
    /// the picture and the card's entity.
    /// </summary>
    static readonly (string Icon, SwordModeTypes Weapon, GameModesType Mode)[] weapons =
    [
        ("sword", SwordModeTypes.Sword, GameModesType.Sword),
        ("axe", SwordModeTypes.Axe, GameModesType.Sword),
        ("gun", SwordModeTypes.Shooter, GameModesType.Shooter),
    ];

    public static SwordModeManager Build(SceneInterface scene)
    {
        var row = Kit.Part(scene.Canvas, "Weapons", Spot.Bottom(344, Width, Height));
        var buttons = new List<SwordModeButton>();
        for (int i = 0; i < weapons.Length; i++)
            buttons.Add(WeaponButton(row, i));
        return Entity
            .New("Weapon choice", scene.Holder)
            .Add<SwordModeManager>(manager =>
            {
                manager.uiRoot = row;
                manager.swordModeButtonList = buttons;
                manager.axeLockOffer = ForgeOffers.AxeLocked;
                manager.shooterLockOffer = ForgeOffers.GunLocked;
                manager.axeUnlockedOffer = ForgeOffers.AxeUnlocked;
                manager.shooterUnlockedOffer = ForgeOffers.GunUnlocked;
            });
    }

    static SwordModeButton WeaponButton(Entity row, int index)
    {
        var (icon, weapon, mode) = weapons[index];
        var spot = Spot.Middle(Width, Height).Column(index, weapons.Length, 20);
        var card = Kit.Picture(row, icon, Faces.Card, spot).Entity;
        var chosen = Kit.Picture(card, "Chosen", Faces.Chosen, Spot.All).Entity;
        var picture = Kit.Icon(card, icon, Spot.Middle(Height * 1.3f, Height * 1.3f));
        // The lock gets the area of the picture, not of the card: the card keeps its size while
        // the picture moves and shrinks.
        card.Add<ShowsLock>(it => (it.Weapon, it.Icon) = (weapon, picture.Get<Area>()!));
        var button = card.Add<Button>().Clicks();
        return card.Add<SwordModeButton>(it =>
        {
            it.targetSwordMode = weapon;
            it.targetGameMode = mode;
            it.swordModeButton = button;
            it.selectedRoot = chosen;
        });
    }
}

/// <summary>A weapon that the forge can't make yet wears a padlock and the level that opens it.</summary>
public sealed class ShowsLock : Component
{
    const float LockedSize = 84;
    const float LockedPlace = -56;

    public SwordModeTypes Weapon;
    public Area Icon = null!;

    Entity sign = null!;
    /// <summary>
    /// The icon's size before a lock shrank it. It has to be read before OnFrame first sets
    /// another, or an opened weapon would keep the small icon.
    /// </summary>
    Vector2 usual;

    protected override void OnFirstFrame()
    {
        usual = Icon.Size;
        sign = Kit.Part(Entity, "Lock", Spot.All);
        Kit.Picture(sign, "Padlock", Signs.Padlock, Spot.Middle(4, 0, 40, 48));
        // Written once; OnFrame merely shows or hides it together with the padlock.
        Kit.Plain(sign, $"{SwordModeManager.LevelOfLock(Weapon)}", 40, Spot.Middle(60, 0, 76, 48));
    }

    /// <summary>The forge may reach it at any moment.</summary>
    protected override void OnFrame()
    {
        bool isLocked = SwordModeManager.LevelOfLock(Weapon) > 0;
        sign.Shown = isLocked;
        // A locked icon goes from 109.2 units (84 * 1.3) down to 84 and moves 56 to the left,
        // beside padlock and number. Once open it returns to X 0 and its usual size; Y stays as it
        // was.
        Icon.Offset = Icon.Offset with { X = isLocked ? LockedPlace : 0 };
        Icon.Size = isLocked ? new Vector2(LockedSize) : usual;
    }
}
