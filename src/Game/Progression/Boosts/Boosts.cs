/*
 * Turns three start boosts into effects, chosen by the game mode that is running. ActivateBoost
 * lets the base class do its part first and then acts on the game. In a battle, income and fire
 * publish the name of a sword as a message; elsewhere they call managers or change the player's
 * swords directly. Fire in sword mode takes two steps: the blades gain power at once, and the
 * flames follow after a short wait.
 */
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>All money twice; in a fight a sword of ice.</summary>
public sealed class StartUpgradeButtonIncome : StartUpgradeButtonControllerBase
{
    public override void ActivateBoost()
    {
        base.ActivateBoost();
        if (GameModeHelper.IsCurrentGameMode(GameModesType.Battle))
            ReactiveMessageHelper.Publish(new OnRewardedSkillUsedREvent("IceSword"));
        else
            Singleton.Get<ScoreManager>()?.SetDoubleIncome(true);
    }
}

/// <summary>A burning blade that cuts deeper.</summary>
public sealed class StartUpgradeButtonFire : StartUpgradeButtonControllerBase
{
    const float LookDelay = .25f;

    /// <summary>A share of what the blade is worth.</summary>
    public float increasePercent = .25f;

    static Player? Player => Singleton.Get<Player>();

    public override void ActivateBoost()
    {
        base.ActivateBoost();
        switch (GameModeHelper.CurrentGameMode)
        {
            case GameModesType.Battle:
                ReactiveMessageHelper.Publish(new OnRewardedSkillUsedREvent("FireSword"));
                break;
            case GameModesType.Shooter:
                PlayerManager.Instance?.StartFireOffer();
                break;
            case GameModesType.Sword:
                // The first look comes after .25 s. If the melted sword isn't alive by then,
                // Ignite looks once more at about .5 s and then gives up.
                Tween.Delay(LookDelay, () => Ignite(triesAgain: true));
                Strengthen(Player?.MeltedSword);
                Strengthen(Player?.CloneSword);
                break;
        }
    }

    /// <summary>The sword may still be on its way.</summary>
    static void Ignite(bool triesAgain)
    {
        if (!Player.IsAlive())
            return;
        if (Player.MeltedSword.IsAlive())
        {
            Player.MeltedSword.GetSwordPart(SwordPartsType.Power)?.EnableOnFire();
            Player.CloneSword?.GetSwordPart(SwordPartsType.Power)?.EnableOnFire();
        }
        else if (triesAgain)
            Tween.Delay(LookDelay, () => Ignite(triesAgain: false));
    }

    void Strengthen(SwordBase? sword)
    {
        if (!sword.IsAlive())
            return;
        // The value is raised before RefreshSword, so that the refresh already works with the new
        // share.
        sword.IncreaseSwordPartValue(SwordPartsType.Power, increasePercent);
        sword.RefreshSword(smooth: false, ignoreElemental: false);
    }
}

/// <summary>A second hand with a weapon of its own.</summary>
public sealed class StartUpgradeButtonDualHand : StartUpgradeButtonControllerBase
{
    public override void ActivateBoost()
    {
        base.ActivateBoost();
        // Outside sword mode the pattern fails without a PlayerManager or when the second hand is
        // already enabled, so it isn't enabled twice.
        if (GameModeHelper.IsCurrentGameMode(GameModesType.Sword))
            Singleton.Get<Player>()?.CloneHand();
        else if (PlayerManager.Instance is { IsEnableDualHand: false } shooter)
            shooter.EnableDualHand();
    }
}
