namespace Ashbrand.Game.Store;

/// <summary>
/// Keeps room for the strip at the lower edge, until the player pays for a game without it.
/// Nobody outside of this folder calls it.
/// </summary>
public sealed class Banner : Component
{
    public Entity? root;

    bool _isInit;

    static AdsManager? Ads => AdsManager.Instance;

    protected override void OnFirstFrame()
    {
        root?.Shown = false;
        if (!AdsRemote.EnableBannerCanvas)
        {
            Entity.Shown = false;
            return;
        }
        if (Ads is { IsAdsInit: false } ads)
            ads.OnAdsInitAction.Add(ActivateBanner);
        else
            ActivateBanner();
    }

    void ActivateBanner()
    {
        if (_isInit)
            return;
        _isInit = true;
        root?.Shown = true;
        if (Ads is { IsAdsDisabled: true })
            Entity.Shown = false;
        else
            Ads?.OnAdsDisabled.Add(DisableBanner);
    }

    void DisableBanner() => Entity.Shown = false;

    protected override void OnSwitchedOff()
    {
        Ads?.OnAdsDisabled.Remove(DisableBanner);
        Ads?.OnAdsInitAction.Remove(ActivateBanner);
    }
}
