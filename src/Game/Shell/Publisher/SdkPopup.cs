namespace Ashbrand.Game.Shell;

/// A question that the player must answer before the game goes on. Content may bring a look of its
/// own for each: a template whose first label shows the text and whose first button accepts.
/// Without one a plain panel asks.
public static class SdkPopup
{
    public const string TermsPath = "QuendalUI/Tos/TosPopup";
    public const string VideoPrivacyPath = "QuendalUI/Vppa/VppaPopup";
    public const string OfflinePath = "QuendalUI/NetworkOffline/NetworkOfflinePopup";
    public const string SettingsPath = "QuendalUI/Settings/SettingsPopup";

    const int AboveEverything = 1000;

    /// The panel goes with the answer. Without `onAccept` it can only be closed.
    public static Entity Show(string path, ComplianceRecord record, Action? onAccept)
    {
        var popup = Catalog.Load<Entity>(path)?.Copy() ?? MakePlain();
        if (popup.Below<Label>() is { } label)
            label.Text = TextOf(record);
        if (popup.Below<Button>() is { } button)
            button.Clicked.Add(() =>
            {
                popup.Remove();
                onAccept?.Invoke();
            });
        return popup;
    }

    static string TextOf(ComplianceRecord record) =>
        string.Join(
            "\n\n",
            new[]
            {
                record.title,
                record.content,
                record.terms_of_service_url,
                record.privacy_policy_url,
            }.Where(part => part != "")
        );

    static Entity MakePlain()
    {
        var popup = Entity.New("SdkPopup");
        popup.Add<Area>(area => area.Order = AboveEverything);
        var back = Part(popup, "Back", Vector2.Zero, Vector2.Zero);
        Get(back).AnchorMin = Vector2.Zero;
        Get(back).AnchorMax = Vector2.One;
        back.Add<Picture>(picture =>
        {
            picture.Colour = new Colour(.1f, .08f, .2f, .95f);
            picture.TakesHits = true;
        });
        Part(popup, "Text", new Vector2(0, 150), new Vector2(900, 900)).Add<Label>();
        var accept = Part(popup, "Accept", new Vector2(0, -500), new Vector2(500, 150));
        accept.Add<Picture>(picture => picture.Colour = Colour.Of(0x3BC25A));
        accept.Add<Button>();
        Part(accept, "Word", Vector2.Zero, new Vector2(500, 150))
            .Add<Label>(label => label.Text = "OK");
        return popup;

        static Area Get(Entity part) => part.Get<Area>()!;

        static Entity Part(Entity under, string name, Vector2 offset, Vector2 size)
        {
            var part = Entity.New(name, under);
            part.Add<Area>(area =>
            {
                area.Offset = offset;
                area.Size = size;
            });
            return part;
        }
    }
}
