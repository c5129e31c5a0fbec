namespace Ashbrand.Game.Shooter;

/// <summary>A padlock on four chains, which spring open one after the other.</summary>
public sealed class LockedAndChainedUpgradeDoorObstacleContainer : BaseUpgradeDoorObstacleContainer
{
    const int LastStep = 4;
    const float SecondsToOpen = 1;

    public Body? lockRb;

    /// <summary>Has a layer and a trigger for each chain.</summary>
    public Animator? mAnimator;

    readonly List<string> closedChains =
    [
        "RightBottomChain",
        "RightTopChain",
        "LeftTopChain",
        "LeftBottomChain",
    ];
    int lastStep = -1;

    public override void BulletHit()
    {
        if (!IsActive || health <= 0)
            return;
        mAnimator?.Trigger("HitLock");
        // The first hit opens a chain; the others hold until 40, 60 and 80 % are gone.
        int step = (int)(LostShare * (LastStep + 1) - 1);
        if (step is < 0 or >= LastStep)
            return;
        for (; lastStep < step && closedChains.Count > 0; lastStep++)
            Open(Dice.Int(0, closedChains.Count));
        lastStep = step;
    }

    void Open(int chain)
    {
        string name = closedChains[chain];
        closedChains.RemoveAt(chain);
        mAnimator?.SetWeight(mAnimator.LayerOf(name), 1);
        mAnimator?.Trigger(name);
    }

    public override void DestroyObstacle()
    {
        if (!IsActive)
            return;
        IsActive = false;
        while (closedChains.Count > 0)
            Open(0);
        breakSfx?.PlaySfx();
        mAnimator?.Set("OpenLock", true);
        Later(SecondsToOpen, DropLock);
    }

    void DropLock()
    {
        mAnimator?.On = false;
        if (lockRb == null)
            return;
        lockRb.Held = false;
        Push(lockRb);
    }
}
