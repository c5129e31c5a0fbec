namespace Ashbrand.Game.Progression;

/// Shows the way through the levels. A scene without one shows none.
public abstract class RoadmapController3D : Component
{
    /// Whether it opens by itself at the end of this run. Who closes it then publishes
    /// `LevelRoadmapOpenSpinOfferREvent`.
    public abstract bool CheckShowLevelRoadMap();
}
