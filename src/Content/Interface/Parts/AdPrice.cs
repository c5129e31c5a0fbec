using Ashbrand.Game.Store;

namespace Ashbrand.Content.Interface;

/// <summary>
/// The sign on a button that costs an advertisement: a film, a clock while none is there yet, or a ticket
/// that is paid instead. Either it leads the button's word, or it is a picture of its own.
/// </summary>
public sealed class AdPrice : Component
{
    public Leading? Lead;
    public Picture? Sign;

    public void ShowFilm() => Show(Signs.Film);

    public void ShowWait() => Show(Icons.Of("clock"));

    public void ShowTicket() => Show(Icons.Of("ticket"));

    void Show(object image)
    {
        Lead?.Change(image);
        Sign?.Image = image;
    }

    /// <summary>The checker tells the sign what it costs.</summary>
    internal static void PutOn(Entity button, Leading? lead, Picture? sign)
    {
        var price = button.Add<AdPrice>(price => (price.Lead, price.Sign) = (lead, sign));
        button.Add<AdChecker>(checker =>
        {
            checker.onAdsInitEvent.Wire(price.ShowFilm);
            checker.waitForAdsEvent.Wire(price.ShowWait);
            checker.onRewardedSkipCountChanged.Wire(price.ShowTicket);
        });
    }
}
