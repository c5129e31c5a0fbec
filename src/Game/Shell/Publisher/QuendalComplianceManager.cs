namespace Ashbrand.Game.Shell;

/// <summary>Tells who must know when the player decides about personal advertisements.</summary>
public sealed class QuendalComplianceManager
{
    const string CcpaKey = "QUENDAL_CCPA_ACCEPTED";
    const string GdprKey = "QUENDAL_GDPR_ACCEPTED";

    static QuendalComplianceManager? instance;

    QuendalComplianceManager(OpenResponse openResponse) => Compliance = openResponse.compliance;

    public Compliance Compliance { get; }

    public event Action<bool>? OnCCPAStateChangeEvent;
    public event Action<bool>? OnGDPRStateChangeEvent;

    /// <summary>The first answer of the backend counts for the whole process.</summary>
    public static QuendalComplianceManager GetInstance(OpenResponse openResponse) =>
        instance ??= new QuendalComplianceManager(openResponse);

    /// <summary>What the player last said; none as long as nobody asked.</summary>
    public bool? IsCcpaAccepted => Recall(CcpaKey);
    public bool? IsGdprAccepted => Recall(GdprKey);

    public void RecordCcpa(bool isAllowed)
    {
        Preferences.Set(CcpaKey, $"{isAllowed}");
        OnCCPAStateChangeEvent?.Invoke(isAllowed);
    }

    public void RecordGdpr(bool isAllowed)
    {
        Preferences.Set(GdprKey, $"{isAllowed}");
        OnGDPRStateChangeEvent?.Invoke(isAllowed);
    }

    static bool? Recall(string key) =>
        bool.TryParse(Preferences.GetText(key), out bool answer) ? answer : null;

    [OnReset]
    static void Clear() => instance = null;
}
