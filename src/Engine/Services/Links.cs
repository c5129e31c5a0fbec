namespace Ashbrand.Engine;

/// Hands addresses to the desktop. They may come from a server, so only whole web addresses pass.
public static class Links
{
    /// The host's way to open an address; without a host nothing opens.
    public static Action<Uri>? Opener { get; set; }

    public static bool Open(string address)
    {
        bool isWeb =
            Uri.TryCreate(address, UriKind.Absolute, out var uri)
            && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);
        if (isWeb)
            return Hand(uri!);
        Log.Warning("An address that is no web address was not opened.");
        return false;
    }

    /// Starts a draft; the receiver must be one of ours.
    public static bool Write(string receiver, string subject, string body)
    {
        if (receiver == "")
            return false;
        string line = subject.ReplaceLineEndings(" ");
        return Hand(
            new Uri(
                $"mailto:{Uri.EscapeDataString(receiver)}"
                    + $"?subject={Uri.EscapeDataString(line)}&body={Uri.EscapeDataString(body)}"
            )
        );
    }

    static bool Hand(Uri uri)
    {
        Opener?.Invoke(uri);
        return Opener != null;
    }

    [OnReset]
    static void Clear() => Opener = null;
}
