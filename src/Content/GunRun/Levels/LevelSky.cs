using Ashbrand.Content.Run;

namespace Ashbrand.Content.GunRun;

/// <summary>Brings the sky of a level, and with it what lies around the road.</summary>
public sealed class LevelSky : Component
{
    const int LevelsOfOneSky = 4;

    public int Level = 1;

    protected override void OnCreated()
    {
        var skies = RunThemes.Skies;
        World.Sky = skies[(Level - 1) / LevelsOfOneSky % skies.Count];
    }
}
