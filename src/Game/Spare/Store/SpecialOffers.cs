namespace Ashbrand.Game.Store;

// Offers that fill the slots of their templates by themselves.

/// <summary>Sells hints. Nobody calls it.</summary>
public sealed class PopupDataHintOffer : PopupDataOffer
{
    public int rewardCount = 3;
    public int price = 90;

    public int RewardCount => rewardCount;
    public int Price => price;

    public override PopupOffer? OpenPopup(Entity? parent)
    {
        var popup = base.OpenPopup(parent);
        popup?.SetAdditionalTextField($"X{rewardCount}", 0);
        return popup;
    }
}

/// <summary>Hands out a product. Nobody calls it.</summary>
public sealed class PopupDataIAPOffer : PopupDataOffer
{
    public IAPProductBase? iapProduct;

    /// <summary>Only for free ones: nobody is asked to pay.</summary>
    public bool canPurchase;

    PopupOffer? shown;

    public IAPProductBase? IapProduct => iapProduct;

    public override PopupOffer? OpenPopup(Entity? parent)
    {
        shown = base.OpenPopup(parent);
        if (iapProduct is { } product)
            shown?.SetDirectClaimButton(Numbers.Text(product.price), null);
        shown?.AddDirectClaimEvent(TryPurchase);
        return shown;
    }

    public void TryPurchase()
    {
        if (!canPurchase)
            return;
        iapProduct?.Purchase(ignoreEvent: false);
        shown?.ClosePopup();
    }
}

/// <summary>Shows the old thing beside the new one. Nobody calls it.</summary>
public sealed class PopupOfferCompare : PopupDataOffer
{
    public object? compareSpriteOld;
    public object? compareSpriteNew;
    public string compareTextOld = "";
    public string compareTextNew = "";

    public override PopupOffer? OpenPopup(Entity? parent)
    {
        var popup = base.OpenPopup(parent);
        popup?.SetAdditionalImage(compareSpriteOld, 0);
        popup?.SetAdditionalImage(compareSpriteNew, 1);
        popup?.SetAdditionalTextField(compareTextOld, 0);
        popup?.SetAdditionalTextField(compareTextNew, 1);
        return popup;
    }
}
