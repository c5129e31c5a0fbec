/*
 * Builds popup offers for tests without any real artwork. Template registers one popup under a
 * fixed path and hands it out, and Prepare ties an offer's data to that template. Offer creates
 * such data in one call, and Shown finds the open popup again by the title that Prepare has set.
 */
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Tests.Store;

/// <summary>Offers with every slot, and nothing to look at.</summary>
static class Shop
{
    public static PopupOffer Template()
    {
        const string path = "Offer";
        // Registered on the first call only; later calls load the same template, so all offers
        // share it.
        if (!Catalog.Has(path))
            Catalog.Template(path, Build);
        return Catalog.Load<Entity>(path)!.Get<PopupOffer>()!;
    }

    static Entity Build()
    {
        var offer = Entity.New("offer");
        offer.Add<Area>();
        var panel = Entity.New("panel", offer);
        panel.Add<Area>();
        offer.Add<PopupOffer>(popup =>
        {
            popup.midGroundRoot = panel;
            popup.closeButton = Child("close").Add<Button>();
            popup.titleTextField = Child("title").Add<Label>();
            popup.descriptionTextField = Child("description").Add<Label>();
            popup.directClaimButton = Button("direct");
            popup.rewardedButton = Button("rewarded");
            popup.priceButton = Button("price");
            popup.additionalImageList = [Child("image 0").Add<Picture>()];
            // The fields are added to the popup's own list, while the picture list above is
            // replaced as a whole.
            for (int i = 0; i < 6; i++)
                popup.additionalDescriptionTextFieldList.Add(Child($"text {i}").Add<Label>());
        });
        return offer;

        Entity Child(string name) => Entity.New(name, panel);

        PopupButton Button(string name)
        {
            var button = Child(name);
            return button.Add<PopupButton>(it => it.myButton = button.Add<Button>());
        }
    }

    /// <summary>It opens within half a second, and can be closed two seconds later.</summary>
    public static PopupDataOffer Offer(string name, Action<PopupDataOffer>? set = null)
    {
        var offer = new PopupDataOffer();
        Prepare(offer, name);
        // Runs last, so a test can override whatever Prepare has filled in.
        set?.Invoke(offer);
        return offer;
    }

    public static void Prepare(PopupDataOffer offer, string name)
    {
        // ID and title are the same name. Shown searches by title, so offers open at the same time
        // need different names.
        offer.popupID = offer.title = name;
        offer.popupTemplate = Template();
        offer.popupOpeningData = new PopupOpeningDataScale();
        offer.closeOnClaim = true;
    }

    /// <summary>The one that is open, by its title.</summary>
    public static PopupOffer? Shown(string title) =>
        Scenes.All<PopupOffer>().FirstOrDefault(popup => popup.GetTitle() == title);
}
