using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Store;

/// <summary>The button of one boost. Taken, it lasts for the run that is about to begin.</summary>
public partial class StartUpgradeButtonControllerBase : Component
{
    public Button? upgradeButton;
    public Picture? spriteImage;

    // Before and after it is taken.
    public object? upgradeSprite;
    public object? collectedSprite;

    /// <summary>In reports; the entity's name if it is blank.</summary>
    public string eventName = "";

    // How an offer presents it.
    public string displayName = "";
    public object? displaySprite;
    public string displayDesc = "";

    /// <summary>For content.</summary>
    public Listeners onActivated = new();

    public Listeners OnClaimedAction { get; } = new();

    public bool IsActivated { get; private set; }

    protected override void OnCreated()
    {
        if (string.IsNullOrWhiteSpace(eventName))
            eventName = Entity.Name;
    }

    public void Initialize()
    {
        IsActivated = false;
        upgradeButton?.Usable = true;
        upgradeButton?.Clicked.Clear();
        upgradeButton?.Clicked.Add(ButtonPressed);
        spriteImage?.Image = upgradeSprite;
    }

    public void ButtonPressed()
    {
        if (IsActivated)
            return;
        PlayFx.UIClick(false);
        if (AdsManager.Instance is { } ads)
            ads.PlayRewardedAd(new StartUpgradeAdReward(this));
        else
            Claim();
    }

    public virtual void Claim()
    {
        IsActivated = true;
        spriteImage?.Image = collectedSprite;
        ActivateBoost();
        onActivated.Raise();
        OnClaimedAction.Raise();
    }

    /// <summary>Again when the runner is built anew.</summary>
    public virtual void ActivateBoost() => upgradeButton?.Usable = false;
}
