using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// A small offer at the edge of the screen: it comes, runs down while its effect lasts, hides for a while
/// and returns. A large one may announce it.
/// </summary>
public sealed partial class PopupMiniOfferData : PopupDataOffer
{
    const float Tick = .01f;

    /// <summary>In the names of actions that end the effect.</summary>
    public const string DurationEndKey = "<DurationEnd>";

    /// <summary>Its effect lasts for some seconds; longer by this share for each time it came back.</summary>
    public bool hasTimeLimit;
    public int duration;
    public float incrementalRate = .5f;

    /// <summary>Hides while the effect lasts.</summary>
    public bool ignoreFilling;

    /// <summary>With a place for the seconds.</summary>
    public string durationText = "";

    // All pauses are seconds: at least the first, less than the second.

    public bool enableRespawn;
    public int respawnDurationMin = 10;
    public int respawnDurationMax = 25;

    public bool enableStartDelay;
    public int startDelayMin = 10;
    public int startDelayMax = 25;

    /// <summary>Goes by itself if nobody takes it.</summary>
    public bool enableFade;
    public int fadeMin = 10;
    public int fadeMax = 25;

    public bool presentWithPopup;
    public bool presentAtRespawn;
    public PopupDataOffer? presentationOffer;

    int shownCount;
    PopupOffer? announcement;
    VelmorTimer? fadeTimer;

    protected override void OnUnloaded() => ResetCount();

    public void ResetCount() => shownCount = 0;

    public int GetIncrementalDuration() =>
        Math.Max(Numbers.Round(duration + incrementalRate * duration * shownCount), 1);

    public override PopupOffer? OpenPopup(Entity? parent)
    {
        if (base.OpenPopup(parent) is not { } popup)
            return null;
        popup.SetDescription(WithDuration(durationText));
        popup.OnRewardedClaimedAction += () =>
        {
            // Who took it needs no announcement; closing later, it would let the effect fade away.
            ResetPresentPopup();
            if (hasTimeLimit)
                TimeCheck(popup);
            fadeTimer?.Kill();
            fadeTimer = null;
        };
        if (enableStartDelay)
        {
            DisableRoots(popup);
            Wait(popup, startDelayMin, startDelayMax, () => Come(popup, isAnnounced: true));
        }
        return popup;
    }

    string WithDuration(string text) =>
        StringReplacer.ReplaceValue(text, $"{GetIncrementalDuration()}");

    static VelmorTimer Wait(PopupOffer popup, int least, int most, Action then) =>
        new(popup, most > least ? Dice.Int(least, most) : least) { OnTickingEndAction = then };

    // ---- its rounds ----

    void Come(PopupOffer popup, bool isAnnounced)
    {
        EnableButton(popup);
        if (isAnnounced)
            CheckPresentPopup(popup);
        if (!presentWithPopup)
            Fade(popup);
    }

    /// <summary>The effect runs.</summary>
    void TimeCheck(PopupOffer popup)
    {
        if (ignoreFilling)
            DisableRoots(popup);
        else
            EnableTimer(popup);
        var fill = new TimedView(popup).Ring;
        fill?.Fill = 1;
        var timer = new VelmorTimer(popup, GetIncrementalDuration(), Tick);
        timer.OnTickingAction = () =>
            fill?.Fill = 1 - Math.Clamp(timer.CurrentTime / timer.TargetTime, 0, 1);
        timer.OnTickingEndAction = () =>
        {
            foreach (var (key, end) in popup.AdditionalActionDict)
                if (key.Contains(DurationEndKey))
                    end();
            RespawnCheck(popup);
        };
    }

    void RespawnCheck(PopupOffer popup)
    {
        ResetPresentPopup();
        if (!enableRespawn)
        {
            Respawn(popup);
            return;
        }
        DisableRoots(popup);
        Wait(popup, respawnDurationMin, respawnDurationMax, () => Respawn(popup));
    }

    void Respawn(PopupOffer popup)
    {
        shownCount++;
        popup.SetDescription(WithDuration(durationText));
        Come(popup, presentAtRespawn);
    }

    void Fade(PopupOffer popup)
    {
        if (enableFade)
            fadeTimer = Wait(popup, fadeMin, fadeMax, () => RespawnCheck(popup));
    }

    // ---- the announcement ----

    void CheckPresentPopup(PopupOffer popup)
    {
        if (!presentWithPopup || Singleton.Get<OfferManager>() is not { } offers)
            return;
        if (offers is { CurrentShownPopup: null, IsHidden: false })
            PresentPopup(popup);
        else if (presentationOffer is not { DontShowWhenQueued: true })
            offers.QueuePopup(() =>
            {
                // By then it may be taken, or gone for a while.
                if (popup.IsAlive() && popup.rewardedButton is not { myButton.On: false })
                    PresentPopup(popup);
            });
    }

    /// <summary>Who takes it there watches the same advertisement.</summary>
    void PresentPopup(PopupOffer popup)
    {
        ResetPresentPopup();
        announcement = presentationOffer?.OpenPopup(null);
        if (announcement is not { } large)
            return;
        large.IgnoreAd = true;
        large.SetDescription(WithDuration(large.GetDescription()));
        large.OnRewardedClaimedAction += () => popup.rewardedButton?.myButton?.Press();
        large.OnPopupClosedAction += () => Fade(popup);
    }

    void ResetPresentPopup()
    {
        if (announcement.IsAlive())
            announcement.ClosePopup();
        announcement = null;
    }

    // ---- what shows ----

    static void DisableRoots(PopupOffer popup) =>
        Show(popup, hasButton: false, hasClock: false, isOut: true);

    static void EnableButton(PopupOffer popup) =>
        Show(popup, hasButton: true, hasClock: false, isOut: false);

    static void EnableTimer(PopupOffer popup) =>
        Show(popup, hasButton: false, hasClock: true, isOut: false);

    static void Show(PopupOffer popup, bool hasButton, bool hasClock, bool isOut)
    {
        var view = new TimedView(popup);
        view.Ready?.Shown = hasButton;
        view.Running?.Shown = hasClock;
        popup.rewardedButton?.SetEnable(hasButton);
        popup.rewardedButton?.SetLayout(isOut);
    }
}
