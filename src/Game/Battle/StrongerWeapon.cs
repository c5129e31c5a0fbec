using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Battle;

/// <summary>
/// Sword and axe have ores of their own, but they share one league. The bosses of its list are as strong as the
/// better of the two, and the other one hardly wins there, however it is used.
/// </summary>
public static class StrongerWeapon
{
    /// <summary>For who doesn't carry it; null for who does.</summary>
    public static string? Advice
    {
        get
        {
            // Who has beaten all of the list meets bosses that are as strong as whatever he carries.
            if (!SessionStatic.EnableAxeProgress || Records.Battle.IsRandomBoss)
                return null;
            int sword = StrengthOf(Records.Ore.EquippedOreSlots);
            int axe = StrengthOf(Records.Ore.EquippedOreSlotsAxe);
            bool hasAxe = SessionStatic.IsAxeProgressActive;
            return hasAxe && sword > axe
                    ? "Your sword is stronger than this axe. Take it at the forge."
                : !hasAxe && axe > sword
                    ? "Your axe is stronger than this sword. Take it at the forge."
                : null;
        }
    }

    /// <summary>A level of either wins about as many fights. The other parts hardly decide any.</summary>
    static int StrengthOf(List<OreSlotSave> weapon) =>
        LevelOf(weapon, SwordPartsType.Power) + LevelOf(weapon, SwordPartsType.Durability);

    static int LevelOf(List<OreSlotSave> weapon, SwordPartsType part) =>
        weapon.Find(slot => slot.SlotIndex == (int)part)?.OreLevel ?? 0;
}
