using Ashbrand.Content.Interface;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// The spin after a victory: where the needle stands when the button is pressed, the coins of the fight come
/// once more, so many times.
/// </summary>
public sealed class PaysSpin : Component
{
    public PopupOffer? Popup;
    public SpinMeter? Meter;
    public Label? Gain;

    int earned;
    int shown = -1;

    int Prize => (int)(earned * (Meter?.Multiplier ?? 1));

    protected override void OnFirstFrame()
    {
        earned = (int)(Singleton.Get<ScoreManager>()?.TempLevelScore ?? 0);
        Popup?.AddRewardedButtonClickedEvent(() => Meter?.Swings = false);
        // Who didn't watch to the end may try again.
        Popup?.OnRewardedFailedAction += () => Meter?.Swings = true;
        Popup?.OnRewardedSkippedAction += () => Meter?.Swings = true;
        Popup?.OnRewardedClaimedAction += Pay;
    }

    void Pay()
    {
        Meter?.Swings = false;
        CoinSpawner.Instance?.IncreaseScoreWithCoinBurst(Prize);
    }

    protected override void OnFrame()
    {
        if (shown == Prize)
            return;
        shown = Prize;
        Gain?.Text = $"+{Numbers.Text(shown, "#,0")}";
    }
}
