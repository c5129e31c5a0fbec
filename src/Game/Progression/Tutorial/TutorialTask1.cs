/*
 * Points a hand from one free level 1 ore to another and ends the step at the next merge.
 * Initialize makes the buy button unusable and waits a second before ShowPair picks the ores;
 * Complete then stops the hand, the listening and the glow.
 */
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>Asks for the first merge.</summary>
public sealed class TutorialTask1 : TutorialPointingStep
{
    const float Delay = 1;

    List<OreBase> pair = [];

    public override void Initialize()
    {
        if (IsCompleted)
            return;
        ReactiveMessageHelper.Publish(new TutorialTask1StartedREvent());
        Buttons?.buyOreButton?.Usable = false;
        Tween.Delay(Delay, ShowPair);
    }

    void ShowPair()
    {
        if (HasLocks)
            foreach (var ore in Ores)
                ore.SetReachable(false);
        pair = [.. Ores.Where(ore => ore.IsFree() && ore.oreLevel == 1).Take(2)];
        if (pair.Count < 2)
        {
            // With fewer than two such ores no merge can be shown, so the step ends here and never
            // starts to listen.
            Complete();
            return;
        }
        foreach (var ore in pair)
        {
            ore.SetBright(true);
            if (HasLocks)
                ore.SetReachable(true);
            ore.Unlock();
        }
        PlayHandAnimation(hand, pair[0].Entity, pair[1].Entity, HandSeconds);
        Bus.Hear<OnOresMergedREvent>(_ => Complete());
    }

    void Complete()
    {
        IsCompleted = true;
        StopHand();
        Bus.Leave();
        foreach (var ore in pair)
            ore.SetBright(false);
    }
}
