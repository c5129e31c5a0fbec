namespace Ashbrand.Game.Store;

public sealed partial class OpenURL
{
    /// <summary>Only web addresses open.</summary>
    public void Open() => Links.Open(url);
}
