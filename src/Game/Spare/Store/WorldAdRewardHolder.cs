using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Store;

/// <summary>
/// Something of the world that an advertisement opens once and for all.
/// Nobody outside of this folder calls it.
/// </summary>
public sealed class WorldAdRewardHolder : Component
{
    /// <summary>Its key in the save; without one it can't be opened.</summary>
    public string saveName = "";
    public Button? adButton;

    /// <summary>It is open: now, or since an earlier visit.</summary>
    public Listeners onRewardedWatchedEvent = new();

    /// <summary>Only when it opens.</summary>
    public Listeners onceRewardedEvent = new();

    static List<string> Opened => Records.Core.AdRewardSaveList;

    public string GetSaveName() => saveName;

    protected override void OnFirstFrame()
    {
        if (string.IsNullOrWhiteSpace(saveName))
            return;
        if (!Opened.Contains(saveName))
        {
            adButton?.Clicked.Add(OnAdButtonClicked);
            return;
        }
        onRewardedWatchedEvent.Raise();
        Remove();
    }

    void OnAdButtonClicked()
    {
        if (AdsManager.Instance is { } ads)
            ads.PlayRewardedAd(new WorldAdReward(this));
        else
            OnRewardedFinished();
    }

    /// <summary>It is written with the next save.</summary>
    public void OnRewardedFinished()
    {
        Opened.Add(saveName);
        onceRewardedEvent.Raise();
        onRewardedWatchedEvent.Raise();
        Remove();
    }
}
