namespace Ashbrand.Game.Store;

/// <summary>What holds for one item of the store.</summary>
public struct CosmeticFlags
{
    /// <summary>Takes part at all.</summary>
    public bool allowed;
    public bool purchased;
    public bool eventBased;

    /// <summary>Listed even while not owned.</summary>
    public bool available;

    /// <summary>Revealed to the player, as a silhouette.</summary>
    public bool showed;
    public bool unlocked;

    // The three ways to get it.
    public bool free;
    public bool rewarded;
    public bool priced;

    /// <summary>Belongs to the shooter.</summary>
    public bool shooter;
}
