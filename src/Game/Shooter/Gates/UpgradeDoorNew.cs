namespace Ashbrand.Game.Shooter;

/// <summary>
/// A gate with a number for one track of the gun. Every bullet raises it by one; who drives through gets
/// it, for better or worse. Chains or ivy may keep it shut until they are shot away.
/// </summary>
public sealed class UpgradeDoorNew : BulletGate
{
    const float PushBack = -8;

    public UpgradeType upgradeType;

    /// <summary>May be below 0.</summary>
    public float startLevel;

    /// <summary>Without it the number ends at `maxLevel`.</summary>
    public bool limitless;
    public float maxLevel;

    /// <summary>Shut by the list below.</summary>
    public bool haveObstacle;

    /// <summary>The first one is hit first.</summary>
    public List<BaseUpgradeDoorObstacleContainer?> obstacleList = [];

    /// <summary>Its neighbour: only one of the two can be passed.</summary>
    public UpgradeDoorNew? connectedDoor;

    public UpgradeDoorDescriptions? upgradeDoorDescription;
    public WorldText? upgradeNameText;
    public WorldText? upgradeLevelText;

    /// <summary>True when the number is no loss, at the start and when it turns.</summary>
    public Listeners<bool> signChanged = new();

    /// <summary>The number rose; a full gate stays still under bullets.</summary>
    public Listeners levelRaised = new();

    float currentLevel;
    bool isPlayerCrashed;

    /// <summary>The player has passed.</summary>
    public Listeners OnEnter { get; } = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        currentLevel = startLevel;
        upgradeNameText?.Text = upgradeDoorDescription?.GetDescription(upgradeType) ?? "";
        connectedDoor?.OnEnter.Add(DeActivateDoor);
        WriteLevel();
        UpdateMaterials();
    }

    void WriteLevel() => upgradeLevelText?.Text = Numbers.Text(currentLevel, "0");

    void UpdateMaterials()
    {
        bool isPositive = currentLevel >= 0;
        Dress(isPositive);
        signChanged.Raise(isPositive);
    }

    // ---- bullets ----

    protected override void BulletTriggerEnter(float damage)
    {
        ShowHit();
        if (haveObstacle)
            CheckObstacle(
                LevelManagerForShooter.IsRandomLevel
                    ? damage * ShooterRoadRules.ObstacleDamageOnRandomLevels
                    : damage
            );
        else
            Raise();
    }

    /// <summary>By one, whatever the bullet's damage.</summary>
    void Raise()
    {
        float before = currentLevel;
        currentLevel++;
        if (before < 0 && currentLevel >= 0)
            UpdateMaterials();
        if (!limitless)
            currentLevel = MathF.Min(currentLevel, maxLevel);
        WriteLevel();
        if (currentLevel > before)
            levelRaised.Raise();
    }

    /// <summary>What one obstacle doesn't need goes on to the next.</summary>
    void CheckObstacle(float damage)
    {
        while (obstacleList.Count > 0)
        {
            if (obstacleList[0] is { } obstacle)
            {
                obstacle.Health -= damage;
                obstacle.BulletHit();
                if (obstacle.Health > 0)
                    return;
                obstacle.DestroyObstacle();
                damage = -obstacle.Health;
            }
            obstacleList.RemoveAt(0);
            if (damage == 0)
                break;
        }
        haveObstacle = obstacleList.Count > 0;
    }

    // ---- the player ----

    protected override void PlayerTriggerEnter(PlayerManager player)
    {
        if (isPlayerCrashed)
            return;
        if (haveObstacle)
            Crash(player);
        else
            Pass(player);
    }

    /// <summary>The gate is spent: shooting it open now gives nothing any more.</summary>
    void Crash(PlayerManager player)
    {
        isPlayerCrashed = true;
        foreach (var obstacle in obstacleList)
            obstacle?.DisableBulletHit();
        player.TakeDamage(0, PushBack, goBack: true);
    }

    void Pass(PlayerManager player)
    {
        OnEnter.Raise();
        float gain = currentLevel;
        if (LevelManagerForShooter.IsRandomLevel)
            gain *= ShooterRoadRules.GateGainOnRandomLevels;
        ShowPassing();
        DeActivateDoor();
        player.ApplyGate(upgradeType, gain);
        HideSoon();
    }

    public void DeActivateDoor()
    {
        connectedDoor?.OnEnter.Remove(DeActivateDoor);
        LeaveDetectors();
    }
}
