using Ashbrand.Game.Flow;
using Ashbrand.Game.Store;

namespace Ashbrand.Game;

/// <summary>A new sword after the old one broke: how much harder it cuts, and how whole it is.</summary>
public sealed class ReviveView(PopupOffer offer) : OfferView(offer)
{
    public Label? Power
    {
        get => Texts[0];
        set => Texts[0] = value;
    }

    public Label? Health
    {
        get => Texts[1];
        set => Texts[1] = value;
    }
}

/// <summary>More money for the run, and how near the next prize is.</summary>
public sealed class SpinView(PopupOffer offer) : OfferView(offer)
{
    /// <summary>Fills up from below.</summary>
    public Picture? Prize
    {
        get => Images[0];
        set => Images[0] = value;
    }

    public Picture? Outline => Images[1];

    public Label? Percent
    {
        get => Texts[0];
        set => Texts[0] = value;
    }

    /// <summary>Shown once the prize is complete.</summary>
    public Label? Complete
    {
        get => Texts[1];
        set => Texts[1] = value;
    }
}

/// <summary>What a new look adds to parts of the sword, and what the one before did.</summary>
public sealed class LookView(PopupOffer offer) : OfferView(offer)
{
    public static readonly SwordPartsType[] Parts =
    [
        SwordPartsType.Power,
        SwordPartsType.Durability,
        SwordPartsType.Speed,
    ];

    public (Label? Now, Label? Then) this[SwordPartsType part]
    {
        get => (Texts[PlaceOf(part)], Texts[PlaceOf(part) + 1]);
        set => (Texts[PlaceOf(part)], Texts[PlaceOf(part) + 1]) = value;
    }

    static int PlaceOf(SwordPartsType part) => 2 * Array.IndexOf(Parts, part);
}
