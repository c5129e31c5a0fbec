using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Targets;

/// <summary>Sounds of its own for the hits and the end of a target. Nobody calls it.</summary>
public sealed class SliceTargetAudioPlayer : SliceTargetHealthChecker
{
    public SfxData? hitSfxData;
    public SfxData? killedSfxData;

    protected override void OnSwordHit() => Play(hitSfxData);

    protected override void OnTargetKilled() => Play(killedSfxData);

    void Play(SfxData? sound)
    {
        if (sliceTarget.IsAlive())
            sound?.PlaySfx(sliceTarget.changePitch, hapticOnly: false);
    }
}
