namespace Ashbrand.Content.GunRun;

/// <summary>The player's unit with its gun. Every level has its own, so that a new level begins anew.</summary>
static class GunPlayer
{
    /// <summary>It stands at the origin of the level and looks along its road.</summary>
    public static void Build(Entity level) { }
}
