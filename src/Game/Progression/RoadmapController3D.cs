namespace Ashbrand.Game.Progression;

/// <summary>Shows the way through the levels. A scene without one shows none.</summary>
public abstract class RoadmapController3D : Component
{
    /// <summary>
    /// Whether it opens by itself at the end of this run. Who closes it then publishes
    /// `LevelRoadmapOpenSpinOfferREvent`.
    /// </summary>
    public abstract bool CheckShowLevelRoadMap();
}
