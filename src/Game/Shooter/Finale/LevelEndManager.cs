namespace Ashbrand.Game.Shooter;

/// <summary>Stands where the road of a level ends, and builds the finale there.</summary>
public class LevelEndManager : Component
{
    public LevelEndTypeDefault? levelEndTypeDefault;

    protected override void OnFirstFrame()
    {
        if (ShooterRemote.HasFinale)
            levelEndTypeDefault?.Copy(Entity).GenerateBonus(Entity.Position);
    }
}
