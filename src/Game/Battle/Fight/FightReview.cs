using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Battle;

/// <summary>How the player spent a fight, so that a defeat can name its reason.</summary>
public sealed class FightReview
{
    // Shares of the fight.
    const float HardlyStruck = .15f;
    const float OftenBreathless = .3f;

    float fought;
    float struck;
    float breathless;

    public void Add(float seconds, bool strikes, bool isBreathless)
    {
        fought += seconds;
        struck += strikes ? seconds : 0;
        breathless += isBreathless ? seconds : 0;
    }

    public string Advice =>
        StrongerWeapon.Advice
        ?? (
            struck < HardlyStruck * fought ? "You hardly struck a blow. Tap, and keep tapping."
            : breathless > OftenBreathless * fought
                ? "You were out of breath. Rest before the bar is empty."
            : AboutBlade
        );

    /// <summary>Who has done all that can be done at the forge isn't sent there again.</summary>
    static string AboutBlade
    {
        get
        {
            int blade = Records.Ore.GetOreSlotSave(SwordPartsType.Power)?.OreLevel ?? 0;
            if (blade >= SessionStatic.MaxSwordPartLevel)
                return "No blade is better than yours. Use each skill as soon as it is ready.";
            return Records.Ore.ActiveTotalEarnedOreSlotsByLevelList.Exists(ore => ore > blade)
                ? "Your blade is too weak. Your best ore belongs in POWER."
                : "Your blade is too weak. Merge a better ore for POWER.";
        }
    }
}
