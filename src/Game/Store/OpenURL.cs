using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>Where buttons lead that have to do with the publisher. Content wires them.</summary>
public sealed partial class OpenURL : Component
{
    const string Subject = "Ashbrand Version: KTW_";
    const string Placeholder = "Write message here";

    public string url = "";

    public void OpenPrivacy() => Quendal.ShowSettingsView();

    public void ContactUs() =>
        Quendal.ShowSupportView($"{Subject}{Device.Version} Support", Placeholder);
}
