using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>
/// Bends the bones of the hand into the pose that a stretch of the road needs. The tilts of the rig
/// rest while a cutting pose is held.
/// </summary>
public sealed class BoneController : Component
{
    /// <summary>Seconds until the hand takes the pose.</summary>
    public float patternCutDelay = 1;
    public float bonusCutDelay = .25f;
    public List<BoneData> boneList = [];
    public List<SwerveToRotate> swerveToRotateList = [];

    readonly BusListener bus = new();

    Sequence? rotation;

    /// <summary>There was a bonus cut before; it stays set.</summary>
    bool hadBonusCut;

    protected override void OnCreated()
    {
        bus.Hear<OnPatternCutTriggerEnterREvent>(_ => Later(patternCutDelay, PlayPatternCut));
        bus.Hear<OnPatternCutTriggerExitREvent>(_ => PlayDefault());
        bus.Hear<ChunkHighScoreEnterREvent>(_ => Later(patternCutDelay, PlayPatternCut));
        bus.Hear<HorizontalChunkHighScoreEnterREvent>(_ => Later(patternCutDelay, PlayPatternCut));
        bus.Hear<TeleportPlayerREvent>(portal =>
        {
            if (portal.EpicSlicerType == EpicSlicerType.Music)
                Later(bonusCutDelay, PlayBonusCut);
        });
        bus.Hear<OnEpicSlicerLevelEndREvent>(_ => EndBonusCut());
        bus.Hear<OnSectorSpawnedREvent>(message =>
        {
            if (message.Sector.sectorType == SectorTypes.Bonus)
                PlayBonusCut();
        });
        bus.Hear<RampEnterREvent>(_ => PlayBonusCut());
        bus.Hear<RampExitREvent>(_ => EndBonusCut());
        bus.Hear<RampJumpDownREvent>(_ => EndBonusCut());
    }

    protected override void OnSwitchedOff()
    {
        rotation.Stop();
        Cancel(PlayPatternCut);
        Cancel(PlayBonusCut);
        bus.Leave();
    }

    public void PlayDefault()
    {
        Bend(bone => bone.PlayDefaultRotation());
        rotation?.Ended = () => SwitchTilts(true);
    }

    public void PlayPatternCut()
    {
        SwitchTilts(false);
        Bend(bone => bone.PlayPatternCutRotation());
    }

    public void PlayBonusCut()
    {
        hadBonusCut = true;
        SwitchTilts(false);
        Bend(bone => bone.PlayBonusCutRotation());
    }

    void EndBonusCut()
    {
        if (hadBonusCut)
            PlayDefault();
    }

    void Bend(Func<BoneData, Tween?> play)
    {
        rotation.Stop();
        rotation = Sequence.New();
        foreach (var bone in boneList)
            if (play(bone) is { } tween)
                rotation.With(tween);
    }

    void SwitchTilts(bool on)
    {
        foreach (var tilt in swerveToRotateList)
            if (tilt.IsAlive())
                tilt.On = on;
    }
}

/// <summary>
/// One bone and its three poses, in degrees. The way there is straight on every axis, so the angles
/// of the poses lie within 180 of each other.
/// </summary>
public sealed partial class BoneData
{
    public Entity? target;
    public Vector3 defaultRotation;
    public float defaultDuration = .15f;
    public Vector3 patternCutRotation;
    public float patternCutDuration = .15f;
    public Vector3 bonusCutRotation;
    public float bonusCutDuration = .15f;

    public Tween? PlayDefaultRotation() => Play(defaultRotation, defaultDuration);

    public Tween? PlayPatternCutRotation() => Play(patternCutRotation, patternCutDuration);

    public Tween? PlayBonusCutRotation() => Play(bonusCutRotation, bonusCutDuration);

    Tween? Play(Vector3 pose, float seconds)
    {
        if (target is not { } bone || !bone.IsAlive())
            return null;
        var from = bone.LocalAngles;
        return Tween.Value(
            0,
            1,
            seconds,
            share =>
            {
                if (bone.IsAlive())
                    bone.LocalRotation = Entity.RotationOf(Mix.Of(from, pose, share));
            }
        );
    }
}
