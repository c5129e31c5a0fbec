using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Run;

/// What the run scene is made of.
public static class RunContent
{
    public static void Register()
    {
        RoadLooks.Register();
        RunThemes.Register();
        PrizeSwords.Register();
        PlayerRig.Register();
        HelperCannons.Register();
    }

    /// Makes on other threads what the first picture needs.
    public static void Prepare() =>
        MadeOnce.Prepare([.. HandBody.Models, RoadLooks.MeshPath, .. RunThemes.Models]);
}
