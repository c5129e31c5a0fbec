// Given, and called by nobody so far.
namespace Ashbrand.Game.Shooter;

// Parts that stand on roads and scenes while they are being designed. A played one has no use for them.

public sealed class LevelRoadCreator : Component
{
    protected override void OnCreated() => Remove();
}

public sealed class RoadDesign : Component
{
    protected override void OnCreated() => Remove();
}

public sealed class ShooterLevelButtonSyncroner : Component;

public sealed class ShooterCheatPleb : Component;
