/*
 * Leads the hand from a merged ore to an empty, unlocked power slot and ends the step once an ore
 * enters a slot. Initialize lights the ore at once, and ShowWay follows after half a second.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>Asks for the new ore to be put into the slot of the power.</summary>
public sealed class TutorialTask2 : TutorialPointingStep
{
    const float Delay = .5f;

    OreBase? randomOre;
    SwordPartOreSlot? powerSlot;

    public override void Initialize()
    {
        if (IsCompleted)
            return;
        // What the first merge made is seen at once.
        FindMerged().SetBright(true);
        Tween.Delay(Delay, ShowWay);
    }

    /// <summary>
    /// A level other than 1 is what counts as merged; the first such ore that is free and alive is
    /// taken.
    /// </summary>
    static OreBase? FindMerged() =>
        Ores.FirstOrDefault(ore => ore.oreLevel != 1 && ore.IsFree() && ore.IsAlive());

    void ShowWay()
    {
        // Looked up again, because the ore lit at the start may have been moved or merged during
        // the delay.
        randomOre = FindMerged();
        powerSlot = Slots.FirstOrDefault(slot =>
            slot is { CurrentOre: null, IsLocked: false, swordPartType: SwordPartsType.Power }
        );
        if (randomOre == null || powerSlot == null)
        {
            Complete();
            return;
        }
        randomOre.SetBright(true);
        powerSlot.SetBright(true);
        randomOre.Unlock();
        if (HasLocks)
            randomOre.SetReachable(true);
        PlayHandAnimation(hand, randomOre.Entity, powerSlot.Entity, HandSeconds);
        Bus.Hear<OnOreEnterSlotREvent>(_ => Complete());
    }

    void Complete()
    {
        IsCompleted = true;
        StopHand();
        Bus.Leave();
        randomOre.SetBright(false);
        powerSlot.SetBright(false);
        if (HasLocks)
            powerSlot?.Settle();
    }
}
