namespace Ashbrand.Game.Store;

/// <summary>
/// The numbered places of a popup by name. Each kind of offer has its view: who builds the template puts the
/// parts there, and who fills the offer finds them. A part that a template lacks is null.
/// </summary>
public abstract class OfferView(PopupOffer offer)
{
    protected OfferPlaces<Label> Texts { get; } = new(offer.additionalDescriptionTextFieldList);
    protected OfferPlaces<Picture> Images { get; } = new(offer.additionalImageList);
    protected OfferPlaces<Entity> Roots { get; } = new(offer.additionalRootList);
    protected OfferPlaces<Button> Buttons { get; } = new(offer.additionalButtonList);
}

/// <summary>Can be filled in any order.</summary>
public sealed class OfferPlaces<T>(List<T?> parts)
    where T : class
{
    public T? this[int place]
    {
        get => parts.ElementAtOrDefault(place);
        set
        {
            while (parts.Count <= place)
                parts.Add(null);
            parts[place] = value;
        }
    }
}
