/*
 * Turns the moments detected by ChunkGroupArea into messages; PlayerSharpenerSwordController
 * starts leaning the sword on the blade's message and stops on the one for leaving.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>The wheel that mends the sword.</summary>
public sealed class ChunkGroupSharpener : ChunkGroupArea
{
    protected override void TellPlayerEntered() =>
        ReactiveMessageHelper.Publish(new OnSharpenerPlayerTriggerEnterREvent());

    protected override void TellCutterEntered() =>
        ReactiveMessageHelper.Publish(new OnSharpenerTriggerEnterREvent());

    protected override void TellPlayerLeft() =>
        ReactiveMessageHelper.Publish(new OnSharpenerTriggerExitREvent());
}
