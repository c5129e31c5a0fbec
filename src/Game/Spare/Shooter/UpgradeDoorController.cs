/*
 * Runs a gate of two doors under one controller. At creation the controller hands the settings of
 * each DoorContainer to its UpgradeDoor and listens for the player. Bullets then move a door's
 * level from minLevel towards maxLevel, and a negative door that climbs above zero asks the
 * controller for the positive materials. When the player enters a door, OnPlayerEnter lets the
 * controller close both sides, and then that door passes its own type and level to ApplyGate.
 */
namespace Ashbrand.Game.Shooter;

/// <summary>One side of an older gate. Nobody outside of this folder calls it.</summary>
public sealed class DoorContainer
{
    public bool isPositive;
    public UpgradeType type;
    public float minLevel;
    public float maxLevel;

    /// <summary>The damage at which `maxLevel` is reached.</summary>
    public float maxDamage;
    public UpgradeDoor? door;
}

/// <summary>An older gate: two doors side by side, of which one can be taken.</summary>
public sealed class UpgradeDoorController : Component
{
    public DoorContainer left = new();
    public DoorContainer right = new();

    public Renderer? leftDoorRenderer;
    public Renderer? rightDoorRenderer;
    public Material? positive;
    public Material? negative;

    public Renderer? leftBarRenderer;
    public Renderer? rightBarRenderer;
    public Material? positiveBar;
    public Material? negativeBar;

    public WorldText? leftDescription;
    public WorldText? leftAlternateDescription;
    public WorldText? rightDescription;
    public WorldText? rightAlternateDescription;
    public UpgradeDoorDescriptions? descriptions;

    protected override void OnCreated()
    {
        foreach (var side in Sides)
        {
            side.door?.OnPlayerEnter.Add(PlayerEnter);
            side.door?.Construct(
                side.type,
                side.minLevel,
                side.maxLevel,
                side.maxDamage,
                side.isPositive
            );
        }
    }

    IEnumerable<DoorContainer> Sides => [left, right];

    public void PlayerEnter()
    {
        foreach (var side in Sides)
        {
            // Both sides are closed, the entered one too, so that the gate is taken only once.
            side.door?.OnPlayerEnter.Remove(PlayerEnter);
            side.door?.RemoveDetectors();
        }
    }

    public void SetDoorMaterial(bool isLeft, bool isPositive)
    {
        Wear(isLeft ? leftDoorRenderer : rightDoorRenderer, isPositive ? positive : negative);
        Wear(isLeft ? leftBarRenderer : rightBarRenderer, isPositive ? positiveBar : negativeBar);
    }

    static void Wear(Renderer? renderer, Material? material)
    {
        // A missing material leaves the old look. Otherwise the whole list is replaced by this one
        // material.
        if (renderer != null && material != null)
            renderer.Shared = [material];
    }

    // ---- for who builds one ----

    public void SetMaterials()
    {
        SetDoorMaterial(isLeft: true, left.isPositive);
        SetDoorMaterial(isLeft: false, right.isPositive);
    }

    public void SetDescriptions()
    {
        if (descriptions == null)
            return;
        // Both labels of a side get the same text, so it reads the same whichever of them is
        // shown.
        leftDescription?.Text = descriptions.GetDescription(left.type);
        leftAlternateDescription?.Text = descriptions.GetDescription(left.type);
        rightDescription?.Text = descriptions.GetDescription(right.type);
        rightAlternateDescription?.Text = descriptions.GetDescription(right.type);
    }
}

/// <summary>One of the two. Damage, not the number of bullets, raises its level.</summary>
public sealed class UpgradeDoor : BaseInteractable
{
    public Entity? door;
    public bool isLeft;
    public WorldText? levelText;

    /// <summary>Shown while there is no level yet, and later.</summary>
    public WorldText? alternateDescription;
    public WorldText? normalDescription;
    public List<Particles> playerEnterParticleList = [];

    UpgradeType upgradeType;
    float minLevel;
    float maxLevel;
    float currentLevel;
    float maxDamage;
    float currentDamage;
    bool isPositive;

    public Listeners OnPlayerEnter { get; } = new();

    public void Construct(
        UpgradeType type,
        float minLevel,
        float maxLevel,
        float maxDamage,
        bool isPositive
    )
    {
        upgradeType = type;
        // The level starts where a damage of 0 would put it.
        this.minLevel = currentLevel = minLevel;
        this.maxLevel = maxLevel;
        this.maxDamage = maxDamage;
        this.isPositive = isPositive;
        currentDamage = 0;
        WriteLevelText();
    }

    void WriteLevelText()
    {
        // Only exactly zero counts as no level. A door from -2 to 2 can come back to it at half of
        // maxDamage, and then the alternate description shows again.
        bool hasLevel = currentLevel != 0;
        levelText?.Entity.Shown = hasLevel;
        normalDescription?.Entity.Shown = hasLevel;
        alternateDescription?.Entity.Shown = !hasLevel;
        // Rounded up for the label only: 0.2 reads as 1 and -2.5 as -2, while ApplyGate gets the
        // exact level.
        levelText?.Text = Numbers.Text(MathF.Ceiling(currentLevel), "0");
    }

    protected override void BulletTriggerEnter(float damage)
    {
        // Full damage ends the climb. A maxDamage of 0 also returns here, which keeps the division
        // below from meeting a zero.
        if (currentDamage >= maxDamage)
            return;
        currentDamage += damage;
        // The share of damage taken picks the level between the two ends: with -10, 10 and a
        // maxDamage of 100, a damage of 75 gives a share of .75 and level 5. The last hit can
        // bring the share above 1, as currentDamage isn't capped.
        currentLevel = Mix.Of(minLevel, maxLevel, currentDamage / maxDamage);
        WriteLevelText();
        // A level of exactly 0 still counts as negative. Once isPositive is set, later hits stop
        // here and the materials aren't set again.
        if (currentLevel <= 0 || isPositive)
            return;
        isPositive = true;
        Above<UpgradeDoorController>(hidden: true)?.SetDoorMaterial(isLeft, isPositive: true);
    }

    protected override void PlayerTriggerEnter(PlayerManager player)
    {
        // Comes first, so that the controller has closed both doors before the level is applied.
        OnPlayerEnter.Raise();
        foreach (var particle in playerEnterParticleList)
            particle.Play();
        door?.Shown = false;
        player.ApplyGate(upgradeType, currentLevel);
    }

    public void RemoveDetectors() => LeaveDetectors();
}
