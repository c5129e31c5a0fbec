/*
 * Keeps at most one copy of a bullet look under root. LookFollower is given Dress on the first
 * frame and let go on removal; Dress swaps the copy for that of the level it gets.
 */
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>Gives a helper's bullet the look that the player has unlocked.</summary>
public sealed class HelperGunBulletBuilder : Component
{
    /// <summary>The shipped asset; its name finds the upgrade.</summary>
    public UpgradeData? helperGunBulletDefaultData;
    public HelperGunBulletData? helperGunBulletData;
    public Entity? root;

    readonly LookFollower looks = new();
    Entity? current;

    protected override void OnFirstFrame() => looks.Begin(helperGunBulletDefaultData, Dress);

    protected override void OnFrame()
    {
        if (Keys.WentDown("I"))
            UpgradeHelperGun();
    }

    protected override void OnRemoved() => looks.End();

    void Dress(int level)
    {
        // The old copy goes first, so a level without an entry leaves none.
        current?.Remove();
        current =
            helperGunBulletData != null
            && helperGunBulletData.GetTargetHelperGunBullet(level, out var look)
                ? look.Copy(root)
                : null;
    }

    public void UpgradeHelperGun() => looks.Upgrade?.Upgrade();
}
