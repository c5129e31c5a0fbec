using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Run;

/// <summary>What the run scene is made of.</summary>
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

    /// <summary>Makes on other threads what the first picture needs.</summary>
    public static void Prepare() =>
        MadeOnce.Prepare([.. HandBody.Models, RoadLooks.MeshPath, .. RunThemes.Models]);
}
