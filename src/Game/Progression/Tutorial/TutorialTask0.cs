using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>
/// Prepares the board: the sword gets its first ore, and nothing can be moved or pressed yet.
/// </summary>
public sealed class TutorialTask0 : TutorialStep
{
    public override void Initialize()
    {
        if (IsCompleted || !GameModeHelper.IsCurrentGameMode(GameModesType.Melt))
            return;
        IsCompleted = true;
        Buttons?.buyOreButton?.Usable = false;
        Buttons?.buyOreRewardedButton?.Usable = false;
        Buttons?.meltButton?.Usable = false;
        var ores = new Queue<OreBase>(Ores.Where(ore => ore.IsFree() && ore.oreLevel == 1));
        foreach (var slot in Slots.Where(IsToBeFilled).ToList())
        {
            var ore = ores.Count > 0 ? ores.Dequeue() : OreBoard?.SpawnOre(1);
            ore?.PlaceToSlot(slot);
        }
        foreach (var ore in Ores)
            ore.Lock();
    }

    /// <summary>The power is left to the player.</summary>
    static bool IsToBeFilled(SwordPartOreSlot slot) =>
        slot.CurrentOre == null
        && (
            HasLocks
                ? slot.swordPartType == SwordPartsType.Durability
                : slot.swordPartType != SwordPartsType.Power
        );
}
