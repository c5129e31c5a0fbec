using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>The sword cuts a pattern into the road.</summary>
public sealed class ChunkGroupPatternCut : ChunkGroupArea
{
    public ChunkTarget? obstacleBlueprint;

    protected override void TellPlayerEntered() =>
        ReactiveMessageHelper.Publish(new OnPatternCutPlayerTriggerEnterREvent());

    protected override void TellCutterEntered() =>
        ReactiveMessageHelper.Publish(new OnPatternCutTriggerEnterREvent());

    protected override void TellPlayerLeft() =>
        ReactiveMessageHelper.Publish(new OnPatternCutTriggerExitREvent());
}
