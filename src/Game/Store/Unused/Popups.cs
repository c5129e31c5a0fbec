/*
 * Gives popups a delayed close and a refresh hook, and lets callers fill an offer's texts,
 * pictures, price and position. PopupOffer hands label changes on to its PopupButtons, which swap
 * an identifier in the text for a value. A button, picture or panel that isn't set is passed over,
 * so one caller can serve popups of different make-up.
 */
namespace Ashbrand.Game.Store;

public partial class PopupBase
{
    public Entity? MidGroundRoot => midGroundRoot;

    /// <summary>
    /// Run by the base Refresh; an override that doesn't call the base leaves it out.
    /// </summary>
    public Action? OnRefreshAction { get; set; }

    public void FadeClose(float duration) => Later(duration, ClosePopup);

    public virtual void Refresh() => OnRefreshAction?.Invoke();
}

public sealed partial class PopupButton
{
    public Animator? animator;

    public void AppendClaimButtonText(string replaceText, string identifier)
    {
        // With a blank value the identifier stays in the label, so a later call can still fill it.
        if (!string.IsNullOrWhiteSpace(replaceText) && buttonText is { } label)
            label.Text = label.Text.Replace(identifier, replaceText);
    }

    public void DisableAnimator()
    {
        // Once On is false the animator is off, so the reset has to come first.
        animator?.Reset();
        animator?.On = false;
    }
}

public sealed partial class PopupOffer
{
    /// <summary>What was last asked for.</summary>
    public decimal LastPrice { get; private set; }

    public void SetAdditionalTextField(string text, int index) =>
        GetAdditionalTextField(index)?.Text = text;

    public Picture? GetAdditionalImage(int index) => additionalImageList.ElementAtOrDefault(index);

    public void SetAdditionalImage(object? sprite, int index) =>
        GetAdditionalImage(index)?.Image = sprite;

    public Entity? GetAdditionalRoot(int index) => additionalRootList.ElementAtOrDefault(index);

    public Button? GetAdditionalButton(int index) => additionalButtonList.ElementAtOrDefault(index);

    /// <summary>
    /// Null when nothing is kept under the key, so the caller has to check before invoking.
    /// </summary>
    public Action? GetAdditionalAction(string key) => AdditionalActionDict.GetValueOrDefault(key);

    /// <summary>
    /// Puts the panel where something in the world is seen. It hangs on the same share of its width as
    /// that point of the screen's, so it stays inside.
    /// </summary>
    public void SetPanelPos(Vector3 worldPosition)
    {
        if (World.Camera is not { } eye || midGroundRoot is not { } panel)
            return;
        var point = eye.ScreenPoint(worldPosition);
        // Placed before the Area is looked for, so a panel without one still lands on the point,
        // with its pivot as it was.
        panel.Position = new Vector3(point.X, point.Y, 0);
        if (panel.Get<Area>() is not { } area)
            return;
        // Only X changes. The left edge of the screen gives 0, the middle 0.5 and the right edge
        // 1; a point off the screen goes beyond these.
        area.Pivot = area.Pivot with { X = point.X / Interface.Size.X };
        // Repeated because the pivot that the position refers to has just moved.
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
    /// Has no decimals: 2.50 reads "3$" and 0.40 reads "0$".
    /// </summary>
    public void SetPriceText(decimal price) => SetPriceButton($"{price:0}$", null);

    /// <summary>Whether there is enough; only then the button can be pressed.</summary>
    public bool CheckPrice(decimal current, decimal target)
    {
        LastPrice = target;
        // Having exactly the target is enough.
        bool isEnough = current >= target;
        priceButton?.SetInteractable(isEnough);
        return isEnough;
    }
}
