/*
 * Leads the hand from a fitting ore to a slot that is empty or holds a weak ore, again and again
 * until no such pair is left. Merges and slot entries both go through CheckSlots, which delays the
 * work, and Check then renews the locks, the glow and the hand.
 */
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>Asks for the other slots to be filled or improved, one after the other.</summary>
public sealed class TutorialTask4 : TutorialPointingStep
{
    /// <summary>Merges and entries that come at once are looked at once.</summary>
    const float CheckDelay = .3f;

    /// <summary>
    /// True while a check is waiting, so several events within the delay lead to one check.
    /// </summary>
    bool isChecking;
    SwordPartOreSlot? mergeableSlot;
    OreBase? targetOre;

    public override void Initialize()
    {
        if (IsCompleted)
            return;
        CheckSlots();
        Bus.Hear<OnOresMergedREvent>(_ => CheckSlots());
        Bus.Hear<OnOreEnterSlotREvent>(message =>
        {
            if (HasLocks)
                message.Slot.Settle();
            CheckSlots();
        });
    }

    void CheckSlots()
    {
        if (isChecking)
            return;
        isChecking = true;
        Tween.Delay(CheckDelay, Check);
    }

    void Check()
    {
        isChecking = false;
        if (IsCompleted)
            return;
        // The locks come first, since Fits asks whether an ore is reachable.
        SetLocks();
        targetOre.SetBright(false);
        mergeableSlot.SetBright(false);
        mergeableSlot = Slots.FirstOrDefault(IsPoor);
        targetOre = mergeableSlot == null ? null : Ores.FirstOrDefault(Fits);
        if (mergeableSlot == null || targetOre == null)
        {
            Complete();
            return;
        }
        targetOre.SetBright(true);
        mergeableSlot.SetBright(true);
        mergeableSlot.CurrentOre?.highlightRoot?.Shown = false;
        PlayHandAnimation(hand, targetOre.Entity, mergeableSlot.Entity, HandSeconds);
    }

    /// <summary>With locks the bought ore can be moved, and what lies in a slot can be merged with.</summary>
    static void SetLocks()
    {
        foreach (var ore in Ores)
        {
            // With locks, reachable ores stay as they are, other free ores get locked, and the
            // rest are made reachable and unlocked. Without locks all are unlocked.
            if (HasLocks && ore.IsReachable())
                continue;
            if (HasLocks && ore.IsFree())
            {
                ore.Lock();
                continue;
            }
            if (HasLocks)
                ore.SetReachable(true);
            ore.Unlock();
        }
    }

    /// <summary>
    /// An empty slot counts unless it is locked. A filled one counts up to level 1, but not if it
    /// is locked while HasLocks is on.
    /// </summary>
    static bool IsPoor(SwordPartOreSlot slot) =>
        slot.CurrentOre == null
            ? !slot.IsLocked
            : slot.CurrentOre.oreLevel <= 1 && !(slot.IsLocked && HasLocks);

    /// <summary>
    /// Reads mergeableSlot, so that must be set first. An empty slot takes any level; one holding
    /// level 1 takes only level 1.
    /// </summary>
    bool Fits(OreBase ore) =>
        ore.IsFree()
        && (!HasLocks || ore.IsReachable())
        && (mergeableSlot?.CurrentOre is not { } own || own.oreLevel == ore.oreLevel);

    void Complete()
    {
        // Gives back the free ores that SetLocks had locked.
        if (HasLocks)
            foreach (var ore in Ores)
                if (ore.IsFree() && !ore.IsReachable())
                {
                    ore.SetReachable(true);
                    ore.Unlock();
                }
        IsCompleted = true;
        hand?.Shown = false;
        StopHand();
        Bus.Leave();
    }
}
