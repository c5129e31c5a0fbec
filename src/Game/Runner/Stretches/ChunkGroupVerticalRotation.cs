using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>
/// The sword turns upright. Several in a row are one: those with a neighbour stay silent on its side.
/// </summary>
public sealed class ChunkGroupVerticalRotation : ChunkGroupArea
{
    /// <summary>Another such stretch follows, and tells when the player leaves.</summary>
    public bool haveBackward;

    /// <summary>Another such stretch lies before, and told when the player entered.</summary>
    public bool haveForward;

    protected override bool IgnoresEntries => haveForward;
    protected override bool IgnoresExits => haveBackward;

    protected override void TellPlayerEntered() =>
        ReactiveMessageHelper.Publish(new OnVerticalRotationPlayerTriggerEnterREvent());

    protected override void TellCutterEntered() =>
        ReactiveMessageHelper.Publish(new OnVerticalRotationTriggerEnterREvent());

    protected override void TellPlayerLeft() =>
        ReactiveMessageHelper.Publish(new OnVerticalRotationTriggerExitREvent());
}
