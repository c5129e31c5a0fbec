namespace Ashbrand.Game.Shooter;

/// <summary>
/// Also notices by distance: a player who comes near, and one who has left it behind. Each is told once,
/// and only after `Initialize`.
/// </summary>
public sealed class LevelEndPlayerDetector : PlayerDetector
{
    public bool checkBeforeInteraction;

    /// <summary>Metres ahead of the player.</summary>
    public float distanceToEnableBeforeInteraction;
    public bool checkFarAwayInteraction;

    /// <summary>Metres behind the player.</summary>
    public float distanceToEnableFarAwayInteraction;

    public Listeners OnBeforeInteraction = new();
    public Listeners OnFarAwayInteraction = new();

    bool waitsForApproach;
    bool waitsForPassing;
    float myDistance;

    public void Initialize()
    {
        myDistance = Entity.Position.Z;
        waitsForApproach = checkBeforeInteraction;
        waitsForPassing = checkFarAwayInteraction;
    }

    protected override void OnFrame()
    {
        if (!waitsForApproach && !waitsForPassing || PlayerManager.Instance is not { } player)
            return;
        float ahead = myDistance - player.CurrentDistance;
        if (waitsForApproach)
            CheckBeforeInteraction(ahead);
        if (waitsForPassing)
            CheckFarAwayInteraction(-ahead);
    }

    void CheckBeforeInteraction(float ahead)
    {
        if (ahead < 0 || ahead >= distanceToEnableBeforeInteraction)
            return;
        waitsForApproach = false;
        OnBeforeInteraction.Raise();
    }

    void CheckFarAwayInteraction(float behind)
    {
        if (behind <= 0 || behind <= distanceToEnableFarAwayInteraction)
            return;
        waitsForPassing = false;
        OnFarAwayInteraction.Raise();
    }
}
