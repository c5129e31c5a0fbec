/*
 * Offers a helper gun on the road and withdraws it once the upgrade makes it needless. On creation
 * it looks up the live upgrade by name, then either goes or listens for upgrades. A touch builds
 * the helper, hands it to the player and ends the pickup.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>A helper gun to pick up, for those who don't own one yet.</summary>
public sealed class HelperCollectable : BaseInteractable
{
    const float SecondsToStay = .1f;
    const int HelperLevel = 1;

    /// <summary>Names the track of the helper.</summary>
    public UpgradeData? helperUpgradeData;

    /// <summary>Who has this level needs no pickup.</summary>
    public int upgradeIndex;
    public SfxData? collectSfx;
    public List<Particles> collectParticleList = [];

    UpgradeData? helperUpgrade;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (helperUpgradeData != null)
            helperUpgrade = Singleton
                .Get<UpgradeManager>()
                ?.GetUpgradeData(helperUpgradeData.upgradeName);
        // With an upgradeIndex of 1, level 0 stays and level 1 goes. Without an upgrade the
        // comparison is false, so the pickup stays.
        if (helperUpgrade?.level >= upgradeIndex)
            DestroySelf();
        else
            helperUpgrade?.OnUpgrade += UpgradeHelper;
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        helperUpgrade?.OnUpgrade -= UpgradeHelper;
    }

    void UpgradeHelper(int level) => DestroySelf();

    protected override void PlayerTriggerEnter(PlayerManager player)
    {
        HelperGunController? helper = null;
        player.HelperGunBuilder?.CollectableCreate(out helper, HelperLevel);
        // When nothing was built, the player keeps the helper he has.
        if (helper != null)
            player.HelperGunController = helper;
        collectSfx?.PlaySfx();
        foreach (var particle in collectParticleList)
        {
            // It outlives the pickup.
            particle.Entity.SetParent(Entity.Parent);
            particle.Play();
        }
        RemoveAllListener();
        DestroySelf();
    }

    void DestroySelf()
    {
        // The entity stays a moment longer, and an upgrade in that time must not call this again.
        helperUpgrade?.OnUpgrade -= UpgradeHelper;
        Entity.RemoveAfter(SecondsToStay);
    }
}
