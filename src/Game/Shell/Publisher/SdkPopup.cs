namespace Ashbrand.Game.Shell;

/// <summary>Something of the publisher that the player must read. Content has a look for each.</summary>
public sealed class SdkPopup : Component
{
    public const string TermsPath = "QuendalUI/Tos/TosPopup";
    public const string VideoPrivacyPath = "QuendalUI/Vppa/VppaPopup";
    public const string AdConsentPath = "QuendalUI/AdConsent/AdConsentPopup";
    public const string OfflinePath = "QuendalUI/NetworkOffline/NetworkOfflinePopup";
    public const string BlockedPath = "QuendalUI/Blocked/BlockedPopup";
    public const string SettingsPath = "QuendalUI/Settings/SettingsPopup";

    public Label? title;
    public Label? text;

    /// <summary>Goes with the answer.</summary>
    public Button? accept;

    // Shown when there is something to open.
    public Button? terms;
    public Button? privacy;

    /// <summary>None when there is no look for it: nobody was asked, and no answer comes.</summary>
    public static SdkPopup? Show(string path, ComplianceRecord record, Action? onAccept)
    {
        var popup = Catalog.Load<Entity>(path)?.Copy().Get<SdkPopup>();
        if (popup == null)
        {
            Log.Error($"There is no popup \"{path}\".");
            return null;
        }
        popup.Fill(record);
        popup.accept?.Clicked.Add(() =>
        {
            popup.Entity.Remove();
            onAccept?.Invoke();
        });
        return popup;
    }

    void Fill(ComplianceRecord record)
    {
        if (title != null && record.title != "")
            title.Text = record.title;
        if (text != null && record.content != "")
            text.Text = record.content;
        Lead(terms, record.terms_of_service_text, record.terms_of_service_url);
        Lead(privacy, record.privacy_policy_text, record.privacy_policy_url);
    }

    static void Lead(Button? button, string word, string address)
    {
        if (button == null)
            return;
        button.Entity.Shown = address != "";
        button.Clicked.Add(() => Links.Open(address));
        if (word != "" && button.Below<Label>(hidden: true) is { } label)
            label.Text = word;
    }
}
