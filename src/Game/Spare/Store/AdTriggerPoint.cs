namespace Ashbrand.Game.Store;

/// <summary>Whoever carries it lets trigger points react.</summary>
public interface IInterAdTriggerTarget;

/// <summary>
/// A place of a level at which an interstitial may come while somebody stays in it.
/// Nobody calls it.
/// </summary>
public sealed class AdTriggerPoint : Component
{
    const float Interval = .5f;

    bool _isPlayerTriggered;

    static bool IsTarget(in Contact contact) =>
        contact.Other.Entity.Get<IInterAdTriggerTarget>() != null;

    protected override void OnSensorBegan(in Contact contact)
    {
        if (_isPlayerTriggered || !AdsRemote.EnableInterAdOnTriggerPoint || !IsTarget(contact))
            return;
        _isPlayerTriggered = true;
        Run(WaitForAd());
    }

    protected override void OnSensorEnded(in Contact contact)
    {
        if (IsTarget(contact))
            _isPlayerTriggered = false;
    }

    IEnumerator<Wait?> WaitForAd()
    {
        while (_isPlayerTriggered)
        {
            if (AdsManager.Instance is { CanTriggerInterAd: true } ads)
            {
                ads.PlayInterAd(InterAdSourceTypes.LevelComplete);
                _isPlayerTriggered = false;
                yield break;
            }
            yield return Wait.Seconds(Interval);
        }
    }
}
