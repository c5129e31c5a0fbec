/*
 * Adds public entry points to the store's partial classes: views of their fields, switches for the
 * interstitial timer and the offer queue, remote settings for the small offers, and edits of a
 * popup's labels, pictures and place. The setters of PopupMiniOfferData share one path, in which
 * Read fetches a map from place to number and IsOn and Seconds turn a place into a value or keep
 * the current one. The text replacers of PopupOffer end in PopupButton.AppendClaimButtonText, and
 * its price text goes through SetPriceButton.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

// What the classes of this room can do and nobody asks of them.

public abstract partial class PopupDataBase<T>
{
    public string PopupID => popupID;

    public T? PopupTemplate => popupTemplate;

    public PopupOpeningDataBase? PopupOpeningData => popupOpeningData;

    public void DirectOpen(Entity spawnTransform) => OpenPopup(spawnTransform);
}

public partial class PopupBase
{
    public Entity? MidGroundRoot => midGroundRoot;

    public Button? CloseButton => closeButton;

    /// <summary>
    /// Hands ClosePopup over to Later together with the duration instead of calling it here.
    /// </summary>
    public void FadeClose(float duration) => Later(duration, ClosePopup);
}

public partial class PopupDataOffer
{
    public RewardedAdSourceTypes RewardedAdSource => rewardedAdSource;

    public RewardedAdCategoryTypes RewardedAdCategory => rewardedAdCategory;
}

public sealed partial class AdsManager
{
    /// <summary>The time goes on meanwhile.</summary>
    public void PauseInterAd() => IsInterAdPaused = true;

    /// <summary>
    /// Takes back only the pause; after StopInterAdTimer, IsInterAdReady stays false until
    /// StartInterAdTimer.
    /// </summary>
    public void ResumeInterAd() => IsInterAdPaused = false;

    /// <summary>Whether interstitials come at all. The time stands still meanwhile.</summary>
    public void StartInterAdTimer() => IsInterAdReady = true;

    public void StopInterAdTimer() => IsInterAdReady = false;
}

public sealed partial class OfferManager
{
    /// <summary>
    /// Leaves isRequestAttempt alone, so a request that is noted there waits for StartQueue.
    /// </summary>
    public void StopQueue() => isQueueStopped = true;

    public void StartQueue()
    {
        // Comes before ShowQueuePop, so the queue already counts as running when the popup is
        // asked for.
        isQueueStopped = false;
        if (isRequestAttempt)
            ShowQueuePop();
        // Cleared last, so a flag raised during ShowQueuePop goes too, and one start shows at most
        // one popup.
        isRequestAttempt = false;
    }
}

public sealed partial class OpenURL
{
    /// <summary>Only web addresses open.</summary>
    public void Open() => Links.Open(url);
}

public sealed partial class PopupButton
{
    public Button? MyButton => myButton;

    public Label? ButtonText => buttonText;

    /// <summary>
    /// Replaces each occurrence of the identifier: "Get {n}" with "{n}" and "50" becomes "Get 50".
    /// The identifier is gone after that, so a second call finds nothing to replace.
    /// </summary>
    public void AppendClaimButtonText(string replaceText, string identifier)
    {
        // A blank replacement leaves the label as it was. The identifier must not be null or
        // empty, since Replace throws on both.
        if (!string.IsNullOrWhiteSpace(replaceText) && buttonText is { } label)
            label.Text = label.Text.Replace(identifier, replaceText);
    }

    public void DisableAnimator()
    {
        // The reset comes while the animator is still on; only then is it switched off.
        animator?.Reset();
        animator?.On = false;
    }
}

public sealed partial class PopupMiniOfferData
{
    public void SetGeneralSettings(string key)
    {
        var values = Read(key);
        ignoreFilling = IsOn(values, 0, ignoreFilling);
        // Fractions are cut and the range is held: 90.7 gives 90, 5000 gives 3600 and -3 gives 0.
        // A kept value goes through the same clamp.
        duration = Seconds(values, 1, duration);
        // The list gives a percentage, so 25 becomes 0.25. The value to keep is multiplied by 100
        // first, so the shared division brings it back unchanged.
        incrementalRate = values.GetValueOrDefault(2, incrementalRate * 100) / 100;
    }

    /// <summary>
    /// Place 0 is the switch, 1 and 2 are the bounds in seconds. Each falls back by itself, so a
    /// list with only place 2 moves just fadeMax.
    /// </summary>
    public void SetFadeRemote(string key)
    {
        var values = Read(key);
        enableFade = IsOn(values, 0, enableFade);
        fadeMin = Seconds(values, 1, fadeMin);
        fadeMax = Seconds(values, 2, fadeMax);
    }

    public void SetRespawnRemote(string key)
    {
        var values = Read(key);
        enableRespawn = IsOn(values, 0, enableRespawn);
        respawnDurationMin = Seconds(values, 1, respawnDurationMin);
        respawnDurationMax = Seconds(values, 2, respawnDurationMax);
        presentWithPopup = IsOn(values, 3, presentWithPopup);
        presentAtRespawn = IsOn(values, 4, presentAtRespawn);
    }

    public void SetStartDelayRemote(string key)
    {
        var values = Read(key);
        enableStartDelay = IsOn(values, 0, enableStartDelay);
        startDelayMin = Seconds(values, 1, startDelayMin);
        startDelayMax = Seconds(values, 2, startDelayMax);
    }

    /// <summary>
    /// A place that is missing from the map means that nothing was set for it.
    /// </summary>
    static Dictionary<int, float> Read(string key) => GeneralHelper.SetRemoteVariables(key, 5);

    static bool IsOn(Dictionary<int, float> values, int place, bool before) =>
        values.TryGetValue(place, out float value) ? GeneralHelper.ConvertToBool(value) : before;

    /// <summary>Up to an hour.</summary>
    static int Seconds(Dictionary<int, float> values, int place, int before) =>
        (int)Math.Clamp(values.GetValueOrDefault(place, before), 0, 3600);
}

public sealed partial class PopupOffer
{
    public void SetAdditionalTextField(string text, int index) =>
        GetAdditionalTextField(index)?.Text = text;

    /// <summary>
    /// An index below zero or past the end gives null, so SetAdditionalImage then does nothing.
    /// </summary>
    public Picture? GetAdditionalImage(int index) => additionalImageList.ElementAtOrDefault(index);

    public void SetAdditionalImage(object? sprite, int index) =>
        GetAdditionalImage(index)?.Image = sprite;

    public Entity? GetAdditionalRoot(int index) => additionalRootList.ElementAtOrDefault(index);

    public Button? GetAdditionalButton(int index) => additionalButtonList.ElementAtOrDefault(index);

    public Action? GetAdditionalAction(string key) => AdditionalActionDict.GetValueOrDefault(key);

    /// <summary>
    /// Puts the panel where something in the world is seen. It hangs on the same share of its width as
    /// that point of the screen's, so it stays inside.
    /// </summary>
    public void SetPanelPos(Vector3 worldPosition)
    {
        // Without a camera or a panel there is nothing to place, and the panel stays where it is.
        if (World.Camera is not { } eye || midGroundRoot is not { } panel)
            return;
        var point = eye.ScreenPoint(worldPosition);
        panel.Position = new Vector3(point.X, point.Y, 0);
        if (panel.Get<Area>() is not { } area)
            return;
        // At 270 of a width of 1080 the pivot is 0.25, so a quarter of the panel lies left of the
        // point and the rest right of it.
        area.Pivot = area.Pivot with { X = point.X / Interface.Size.X };
        // Set again so that the position holds for the new pivot, too.
        panel.Position = new Vector3(point.X, point.Y, 0);
    }

    public void SetPriceButton(string text, object? sprite) => priceButton?.Set(text, sprite);

    public void ReplaceDirectClaimButtonText(string value, string identifier) =>
        directClaimButton?.AppendClaimButtonText(value, identifier);

    public void ReplaceNoAdsButtonText(string value, string identifier) =>
        rewardedButton?.AppendClaimButtonText(value, identifier);

    public void ReplacePriceButtonText(string value, string identifier) =>
        priceButton?.AppendClaimButtonText(value, identifier);

    /// <summary>
    /// Rounds to whole units, so 4.99 reads "5$", and passes no picture.
    /// </summary>
    public void SetPriceText(decimal price) => SetPriceButton($"{price:0}$", null);

    /// <summary>Whether there is enough; only then the button can be pressed.</summary>
    public bool CheckPrice(decimal current, decimal target)
    {
        // Kept even when there isn't enough.
        LastPrice = target;
        bool isEnough = current >= target;
        priceButton?.SetInteractable(isEnough);
        return isEnough;
    }
}

public sealed partial class StoreItemButton
{
    public CosmeticData Item => item;
}

public static partial class CosmeticEncoder
{
    /// <summary>
    /// An entry without a separator comes back whole, because Split then yields it as its only
    /// piece.
    /// </summary>
    public static string GetVariationName(string entry) => entry.Split(ValueSeparator)[0];
}

public static partial class IAPProductManagerConnector
{
    /// <summary>
    /// False also when there is no product or no store yet, so it doesn't prove that a subscription
    /// is missing.
    /// </summary>
    public static bool IsSubscribed(IAPProductBase? product) =>
        product != null && Services.Store is { } store && store.IsSubscribed(product.storeKey);
}
