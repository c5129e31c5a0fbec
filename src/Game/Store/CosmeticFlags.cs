namespace Ashbrand.Game.Store;

/// What holds for one item of the store.
public struct CosmeticFlags
{
    /// Takes part at all.
    public bool allowed;
    public bool purchased;
    public bool eventBased;

    /// Listed even while not owned.
    public bool available;

    /// Revealed to the player, as a silhouette.
    public bool showed;
    public bool unlocked;

    // The three ways to get it.
    public bool free;
    public bool rewarded;
    public bool priced;

    /// Belongs to the shooter.
    public bool shooter;
}
