namespace Ashbrand.Game.Store;

public sealed partial class AdsManager
{
    /// <summary>The time goes on meanwhile.</summary>
    public void PauseInterAd() => IsInterAdPaused = true;

    public void ResumeInterAd() => IsInterAdPaused = false;

    /// <summary>Whether interstitials come at all. The time stands still meanwhile.</summary>
    public void StartInterAdTimer() => IsInterAdReady = true;

    public void StopInterAdTimer() => IsInterAdReady = false;
}
