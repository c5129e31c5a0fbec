/*
 * Makes the release button usable, announces the start of the step and marks it completed at the
 * first click, after which it stops listening.
 */
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>Asks for the ores to be released into the bowl.</summary>
public sealed class TutorialTask5 : TutorialStep
{
    public override void Initialize()
    {
        if (IsCompleted)
            return;
        ReactiveMessageHelper.Publish(new OnTutorialTask5StartedREvent());
        Buttons?.releaseButton?.Usable = true;
        Bus.Hear<OnReleaseButtonClickedREvent>(_ =>
        {
            IsCompleted = true;
            Bus.Leave();
        });
    }
}
