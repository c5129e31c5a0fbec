/*
 * Builds the boost buttons of a level's start together with the manager that runs them. Add makes
 * each button and puts its controller on the same entity; Build files the controllers by upgrade
 * type and then has StartOffers fill in the popups and products. From there on ShowsBoost watches
 * its controller and changes the button's look when the boost is taken or given back. Sword and
 * gun differ here only in words and pictures, not in the controllers.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// The boost that a level offers before its first touch: a large button that wants to be pressed, with name
/// and gain below. Taken, it turns green and keeps still.
/// </summary>
static class BoostButtons
{
    const float Size = 168;

    /// <summary>The same for the sword and for the gun, in other words.</summary>
    public static StartUpgradeManager Build(Entity holder, Entity under, bool isGun = false)
    {
        // One of the column, as large as the others; its colour and its film tell it apart.
        var root = Kit.Part(under, "Boosts", RunScreen.Side(3));
        // The manager hangs under holder, while the buttons it governs hang in the column under
        // the other entity, so the two are reached separately.
        return Entity
            .New("Boosts", holder)
            .Add<StartUpgradeManager>(start =>
            {
                start.buttonsRoot = root;
                start.buttonControllers = new()
                {
                    [StartUpgradeType.Income] = Add<StartUpgradeButtonIncome>(
                        root,
                        "DOUBLE INCOME",
                        "x2 COINS",
                        "Twice the coins in this run",
                        "coin heap"
                    ),
                    [StartUpgradeType.Fire] = Add<StartUpgradeButtonFire>(
                        root,
                        isGun ? "BURNING GUN" : "FIRE SWORD",
                        isGun ? "x2 DAMAGE" : "+25% POWER",
                        isGun
                            ? "Hits twice as hard in this run"
                            : "Cuts a quarter deeper in this run",
                        isGun ? "fire" : "fire sword"
                    ),
                    [StartUpgradeType.DualHand] = Add<StartUpgradeButtonDualHand>(
                        root,
                        isGun ? "SECOND GUN" : "SECOND SWORD",
                        isGun ? "2 GUNS" : "2 SWORDS",
                        "Two weapons in this run",
                        isGun ? "gun" : "two swords"
                    ),
                };
                // Loads from the catalogue, so StartOffers.Register must have run before a level
                // is built.
                StartOffers.Give(start);
            });
    }

    public static void Hear() => PlayFx.Play("SFX_BoostTaken", changePitch: false);

    /// <summary>
    /// T decides what the boost does; the texts and the icon only describe it. A gain such as "+25%
    /// POWER" is plain text and has to be kept in step with the controller by hand.
    /// </summary>
    static T Add<T>(Entity root, string name, string gain, string words, string icon)
        where T : StartUpgradeButtonControllerBase, new()
    {
        var button = Kit.IconButton(
            root,
            name,
            Icons.Of(icon),
            ButtonColour.Purple,
            Spot.Middle(Size, Size)
        );
        // Film and tick share this corner: the film shows until the boost is taken, the tick
        // afterwards.
        var corner = Spot.TopRight(12, 8, 68, 68);
        var price = Kit.FilmOn(button, corner);
        var tick = Kit.Picture(button.Entity, "Tick", Signs.Tick, corner);
        tick.Entity.Shown = false;
        // Hangs below the button, its middle 40 under the lower edge, and may be 56 wider than the
        // button.
        Kit.Bold(button.Entity, name, 30, Spot.Bottom(-40, Size + 56, 44));
        var plate = Kit.Picture(
            button.Entity,
            "Gain",
            Faces.Plate(ButtonColour.Purple),
            Spot.Bottom(18, 176, 44)
        );
        Kit.Bold(plate.Entity, gain, 28, Spot.Inside(10, 0, 10, 0), ButtonColour.Purple.Letters);
        button.Entity.Add<Inviting>();
        return button.Entity.Add<T>(boost =>
        {
            boost.upgradeButton = button;
            // Made from the visible name, "DOUBLE INCOME" becoming "DOUBLE_INCOME", so new wording
            // on the button also changes the event. Sword and gun report different events for the
            // same type of boost.
            boost.eventName = name.Replace(' ', '_');
            boost.displayName = name;
            boost.displaySprite = Icons.Of(icon);
            boost.displayDesc = words;
            boost.onActivated.Wire(Hear);
            button.Entity.Add<ShowsBoost>(it =>
                (it.Boost, it.Plate, it.Price, it.Tick) = (boost, plate, price, tick)
            );
        });
    }
}

/// <summary>Green and still once the boost is taken.</summary>
public sealed class ShowsBoost : Component
{
    public StartUpgradeButtonControllerBase? Boost;
    public Picture? Plate;
    public Picture? Price;
    public Picture? Tick;

    /// <summary>
    /// Starts as false, which fits the look that Add gives: purple, with film and without tick.
    /// </summary>
    bool isTaken;

    protected override void OnFrame()
    {
        // Goes on only in the frame in which the state changes, so the plate isn't made anew each
        // time.
        if (Boost is not { } boost || boost.IsActivated == isTaken)
            return;
        // Works in both directions: a boost that is no longer activated gets its purple, its film
        // and its inviting motion back.
        isTaken = boost.IsActivated;
        var colour = isTaken ? ButtonColour.Green : ButtonColour.Purple;
        Get<ButtonLook>()!.Colour = colour;
        Plate?.Image = Faces.Plate(colour);
        Price?.Entity.Shown = !isTaken;
        Tick?.Entity.Shown = isTaken;
        Get<Inviting>()!.On = !isTaken;
        // A press does nothing any more, but it isn't out of order.
        boost.upgradeButton?.Usable = true;
    }
}
