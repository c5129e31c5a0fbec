namespace Ashbrand.Game.Shooter;

// Parts that stand on roads and scenes while they are being designed. A played one has no use for them.

/// <summary>Nobody calls it.</summary>
public sealed class LevelRoadCreator : Component
{
    protected override void OnCreated() => Remove();
}

/// <summary>Nobody calls it.</summary>
public sealed class RoadDesign : Component
{
    protected override void OnCreated() => Remove();
}

/// <summary>Nobody calls it.</summary>
public sealed class ShooterLevelButtonSyncroner : Component;

/// <summary>Nobody calls it.</summary>
public sealed class ShooterCheatPleb : Component;

/// <summary>The same under another name. Nobody calls it.</summary>
public sealed class LevelEndController : LevelEndManager;

/// <summary>Knows how a helper gun moves. Nobody calls it.</summary>
public sealed class HelperGunContainer : Component
{
    public Animator? myAnimator;

    public Animator? MyAnimator => myAnimator;
}
