/*
 * Applies the logos and their colours each time the helper is switched on. It loads the studio
 * logo, shows the canvas only if there is one, then reads the settings text and sets the camera's
 * clear colour, the logo's height and the visibility of the publisher's parts. Missing, blank or
 * malformed settings give way to a fresh model, whose values come from `QuendalBrandingDefaults`.
 */
namespace Ashbrand.Game.Shell;

/// <summary>How the first scene shows who made the game.</summary>
public sealed class LogoEditorSettingsModel
{
    public bool isTamselLogoEnabled = QuendalBrandingDefaults.TamselLogoEnabledByDefault;
    public ColourData backgroundColor = new(QuendalBrandingDefaults.TamselBackgroundColor);
}

public static class QuendalBrandingDefaults
{
    public const bool TamselLogoEnabledByDefault = true;
    /// <summary>
    /// In bytes 48, 24 and 103 of 255.
    /// </summary>
    public static readonly Colour TamselBackgroundColor = new(.1882353f, .0941176f, .4039216f);
}

/// <summary>
/// Shows the studio's logo and the publisher's, as far as content has them.
/// Nobody calls it.
/// </summary>
public sealed class QuendalStudioLogoHelper : Component
{
    const string Tag = "QuendalStudioLogoHelper";
    const string LogoPath = "QuendalResources/StudioLogo";
    const string SettingsPath = "QuendalResources/LogoEditorSettings";
    const float HeightBelowPublisher = -60;

    public Entity? canvas;
    public Picture? logoImage;

    /// <summary>The publisher's logo.</summary>
    public List<Entity?> tamselLogo = [];

    protected override void OnSwitchedOn()
    {
        // Without either reference the branding is skipped too, so the camera keeps its colour.
        if (canvas == null || logoImage == null)
        {
            QuendalLog.LogError(Tag, "Canvas or logoImage reference is missing.");
            return;
        }
        var logo = Catalog.Load<object>(LogoPath);
        canvas.Shown = logo != null;
        logoImage.Image = logo;
        QuendalLog.Log(
            Tag,
            logo == null
                ? "StudioLogo not found at Resources/QuendalResources/StudioLogo — hiding canvas."
                : "StudioLogo loaded. Applying branding from LogoEditorSettings."
        );
        // Runs even when no studio logo was found, because the clear colour has to be set either
        // way.
        ApplyBranding(logoImage, ReadSettings());
    }

    static LogoEditorSettingsModel ReadSettings()
    {
        string text = Catalog.Load<string>(SettingsPath) ?? "";
        if (string.IsNullOrWhiteSpace(text))
        {
            QuendalLog.Log(Tag, "LogoEditorSettings TextAsset missing or empty. Using defaults.");
            return new();
        }
        try
        {
            return FieldJson.Read<LogoEditorSettingsModel>(text);
        }
        catch (FormatException failure)
        {
            // Only a `FormatException` ends in the defaults; any other failure passes on to the
            // caller.
            QuendalLog.LogError(Tag, $"Failed to parse LogoEditorSettings: {failure.Message}");
            return new();
        }
    }

    void ApplyBranding(Picture logo, LogoEditorSettingsModel settings)
    {
        bool isEnabled = settings.isTamselLogoEnabled;
        // The colour from the settings counts only while the publisher's logo is off; with it on,
        // the fixed colour wins.
        World
            .Camera
            ?.ClearColour = isEnabled
                ? QuendalBrandingDefaults.TamselBackgroundColor
                : settings.backgroundColor.ToColour();
        // Only Y is replaced: -60 with the publisher's logo shown, 0 when the studio's stands
        // alone.
        if (logo.Get<Area>() is { } area)
            area.Offset = area.Offset with { Y = isEnabled ? HeightBelowPublisher : 0 };
        if (tamselLogo.Count == 0)
            QuendalLog.Log(Tag, "tamselLogo list is empty.");
        foreach (var part in tamselLogo)
            part?.Shown = isEnabled;
    }
}
