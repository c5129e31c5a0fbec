namespace Ashbrand.Engine;

/// <summary>Tells advertisers which of them a player came from.</summary>
public interface IAttribution
{
    /// <summary>Empty until the service knows it. Without it no revenue is counted.</summary>
    string DeviceId { get; }
    void GetDeviceId(Action<string> onAnswer);
    void Track(string token);

    /// <summary>What an advertisement earned, by the service that brought it.</summary>
    void TrackRevenue(string source, AdInfo ad, IReadOnlyDictionary<string, string> more);

    /// <summary>The player's data stays with the service.</summary>
    void RestrictSharing();
}

public sealed class LocalAttribution : IAttribution
{
    const string IdKey = "ATTRIBUTION_ID";

    readonly List<AdInfo> paid = [];

    public IReadOnlyList<AdInfo> Paid => paid;
    public bool IsSharingRestricted { get; private set; }

    /// <summary>Drawn once and kept.</summary>
    public string DeviceId
    {
        get
        {
            if (!Preferences.Has(IdKey))
                Preferences.Set(IdKey, Guid.NewGuid().ToString("N"));
            return Preferences.GetText(IdKey);
        }
    }

    public void GetDeviceId(Action<string> onAnswer) => Loop.Post(() => onAnswer(DeviceId));

    /// <summary>There is nobody to tell it to.</summary>
    public void Track(string token) { }

    public void TrackRevenue(string source, AdInfo ad, IReadOnlyDictionary<string, string> more) =>
        paid.Add(ad);

    public void RestrictSharing() => IsSharingRestricted = true;
}
