namespace Ashbrand.Game.Shell;

/// <summary>
/// A button that leads to the publisher's social pages and pays for the visit. The names are those on
/// the wire.
/// </summary>
public sealed class SocialButtonData
{
    public string name = "";
    public string url = "";
    public bool active;
    public int reward;
}

/// <summary>Nobody calls it.</summary>
public sealed class SocialButtonList
{
    public List<SocialButtonData> buttons = [];
}
