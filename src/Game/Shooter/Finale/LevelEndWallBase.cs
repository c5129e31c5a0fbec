namespace Ashbrand.Game.Shooter;

/// <summary>One numbered wall of the finale: what stands in it is up to its kind.</summary>
public abstract partial class LevelEndWallBase : Component
{
    public List<Particles> highScoreParticleList = [];

    /// <summary>The wall, and whether the player got through.</summary>
    public Listeners<LevelEndWallBase, bool> onPlayerHit { get; } = new();

    protected LevelEndTypeBase? BonusType { get; private set; }
    public int WallNumber { get; private set; }

    /// <summary>Its place in the finale.</summary>
    public int WallOrder { get; private set; }
    protected bool IsWallActive { get; private set; }

    public virtual void Initialize(
        LevelEndTypeBase levelEndManager,
        Vector3 position,
        int wallNumber,
        Colour color,
        int wallOrder
    )
    {
        BonusType = levelEndManager;
        WallNumber = wallNumber;
        WallOrder = wallOrder;
        Entity.Position = position;
    }

    protected override void OnSwitchedOff() => onPlayerHit.Clear();

    /// <summary>The finale has begun.</summary>
    public virtual void ActivateWall() => IsWallActive = true;

    /// <summary>The finale is over.</summary>
    public virtual void JobDone() => IsWallActive = false;

    public void FailedMigration() => onPlayerHit.Raise(this, false);

    public void PlayHighScoreParticle()
    {
        foreach (var particle in highScoreParticleList)
            particle.Play();
    }
}
