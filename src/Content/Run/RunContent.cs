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
}
