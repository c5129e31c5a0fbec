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

    /// <summary>The league has grown with the sword, and a new axe can't win there, however it is used.</summary>
    static bool HasBetterSword =>
        SessionStatic.IsAxeProgressActive
        && PowerOf(Records.Ore.EquippedOreSlots) > PowerOf(Records.Ore.EquippedOreSlotsAxe);

    static int PowerOf(List<OreSlotSave> slots) =>
        slots.Find(slot => slot.SlotIndex == (int)SwordPartsType.Power)?.OreLevel ?? 0;

    public string Advice =>
        HasBetterSword ? "Your sword is stronger than this axe. Take it at the forge."
        : struck < HardlyStruck * fought ? "You hardly struck a blow. Tap, and keep tapping."
        : breathless > OftenBreathless * fought
            ? "You were out of breath. Rest before the bar is empty."
        : "Your blade is too weak. Your best ore belongs in POWER.";
}
