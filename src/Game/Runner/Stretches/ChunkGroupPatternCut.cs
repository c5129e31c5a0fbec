/*
 * Publishes a message for each of the three moments that ChunkGroupArea detects: the player's
 * entries, the first blade that isn't a helper's, and the player's first exit.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>The sword cuts a pattern into the road.</summary>
public sealed partial class ChunkGroupPatternCut : ChunkGroupArea
{
    protected override void TellPlayerEntered() =>
        ReactiveMessageHelper.Publish(new OnPatternCutPlayerTriggerEnterREvent());

    protected override void TellCutterEntered() =>
        ReactiveMessageHelper.Publish(new OnPatternCutTriggerEnterREvent());

    protected override void TellPlayerLeft() =>
        ReactiveMessageHelper.Publish(new OnPatternCutTriggerExitREvent());
}
