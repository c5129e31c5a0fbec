namespace Ashbrand.Engine;

/// <summary>
/// Hands addresses to the desktop. They may come from a server, so only whole web addresses pass.
/// </summary>
public static class Links
{
    /// <summary>The host's way to open an address; without a host nothing opens.</summary>
    public static Action<Uri>? Opener { get; set; }

    /// <summary>The host's way to show a page inside the game, if it has one.</summary>
    public static Action<Uri>? Viewer { get; set; }

    public static bool Open(string address) => HandPage(address, Opener);

    /// <summary>Shows a page inside the game, or in the browser where that can't be.</summary>
    public static bool Show(string address) => HandPage(address, Viewer ?? Opener);

    static bool HandPage(string address, Action<Uri>? opener)
    {
        bool isWeb =
            Uri.TryCreate(address, UriKind.Absolute, out var uri)
            && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);
        if (isWeb)
            return Hand(uri!, opener);
        Log.Warning("An address that is no web address was not opened.");
        return false;
    }

    /// <summary>Starts a draft; the receiver must be one of ours.</summary>
    public static bool Write(string receiver, string subject, string body)
    {
        // Everything but the address's own sign is escaped, so that no text adds a receiver.
        string to = Uri.EscapeDataString(receiver).Replace("%40", "@");
        string about = Uri.EscapeDataString(subject.ReplaceLineEndings(" "));
        string mail = $"mailto:{to}?subject={about}&body={Uri.EscapeDataString(body)}";
        if (receiver != "" && Uri.TryCreate(mail, UriKind.Absolute, out var uri))
            return Hand(uri, Opener);
        Log.Warning("A mail without a proper receiver was not begun.");
        return false;
    }

    static bool Hand(Uri uri, Action<Uri>? opener)
    {
        if (opener == null)
            return false;
        try
        {
            opener(uri);
            return true;
        }
        catch (Exception failure)
        {
            Log.Error($"Nothing opens {uri.Scheme} addresses here: {failure.Message}");
            return false;
        }
    }

    [OnReset]
    static void Clear() => Opener = Viewer = null;
}
