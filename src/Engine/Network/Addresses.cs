namespace Ashbrand.Engine;

/// <summary>Where the game may connect to: encrypted everywhere, plain only on this machine.</summary>
static class Addresses
{
    public static Uri? Check(string address, string scheme) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == $"{scheme}s" || uri.Scheme == scheme && uri.IsLoopback)
            ? uri
            : null;
}
