/*
 * Exercises sound effects, haptics and the continuous sound in simulated time. Audio registers two
 * cues and builds an AudioManager with three sources on one speaker; the tests then call PlayFx or
 * the manager, or publish game events, and read pitch, mute state or a count of started clips.
 * Time moves only through the frame helpers, so calls without one in between fall into the same
 * moment.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Presentation.Stage;

namespace Ashbrand.Game.Tests.Presentation;

public class SoundTests
{
    static readonly string[] names =
    [
        "SFX_Melt",
        "SFX_Merge",
        "SFX_Snap",
        "SFX_Thud",
        "SFX_lightSaberSwing",
        "SFX_HardHit",
    ];

    static AudioManager Audio()
    {
        SoundCues.Add(new SoundCue("SFX_HardHit", SfxTypes.SfxHardHit));
        SoundCues.Add(new SoundCue("SFX_Thud", SfxTypes.SfxThud) { KeepsPitch = true });
        var speaker = Entity.New("Speaker");
        return Manager<AudioManager>(audio =>
        {
            audio.sFXClipList = [.. names.Select(name => new SoundClip(name, new float[32000]))];
            audio.sfxAudioSource = speaker.Add<SoundSource>();
            audio.sfxAudioSourceFixedPitch = speaker.Add<SoundSource>();
            audio.continuousAudioSourceSample = speaker.Add<SoundSource>();
        });
    }

    [Fact]
    public void ARowOfTheSameSoundRisesUntilAnotherOneComes()
    {
        Loop.Reset();
        var pitch = Audio().sfxAudioSource!;
        var heard = new List<float>();
        void Play(Action<bool> cue)
        {
            cue(true);
            // Read before the second call, which must not count towards the row: otherwise the
            // second Play would already hold the third sound and be heard at 1.1225.
            heard.Add(pitch.Pitch);
            // Two at once would only be louder.
            cue(true);
            Loop.Frame(.1f);
        }

        Play(PlayFx.OreMerge);
        Play(PlayFx.OreMerge);
        Play(PlayFx.OreMerge);
        Play(PlayFx.OreSnap);
        // A cue that keeps its pitch does not break the row: the snaps around it are still the
        // first, second and third, heard at 1, 1 and 1.1225.
        PlayFx.PlaySfx(SfxTypes.SfxThud, true);
        Play(PlayFx.OreSnap);
        Play(PlayFx.OreSnap);
        for (int i = 0; i < 20; i++)
            Loop.Frame(.1f);
        Play(PlayFx.OreSnap);

        // Two half tones up at the third one, and down again after a rest.
        Assert.Equal(
            [1, 1, 1.1225f, 1, 1, 1.1225f, 1],
            heard.Select(value => MathF.Round(value, 4))
        );
        Assert.Throws<ArgumentOutOfRangeException>(() => PlayFx.PlaySfx((SfxTypes)47, false));
    }

    [Fact]
    public void HapticsComeAtMostTenTimesASecond()
    {
        Loop.Reset();
        var haptics = Manager<HapticManager>();

        haptics.GiveHaptic(HapticPreset.Success);
        // After .05 s Failure does not get through; another .05 s fills the gap of .1 s and the
        // same call does.
        Play(.05f);
        haptics.GiveHaptic(HapticPreset.Failure);
        Assert.Equal(HapticPreset.Success, Haptics.Last);
        Play(.05f);
        haptics.GiveHaptic(HapticPreset.Failure);
        Assert.Equal(HapticPreset.Failure, Haptics.Last);

        haptics.IsDisable = true;
        // A full second rules out the gap as the reason, so it is IsDisable that holds Warning
        // back.
        Play(1);
        haptics.GiveHaptic(HapticPreset.Warning);
        Assert.Equal(HapticPreset.Failure, Haptics.Last);
    }

    [Fact]
    public void TheLightSwordDrownsHitsAndDeaths()
    {
        Loop.Reset();
        var audio = Audio();
        Entity.New("Ears").Add<GameSounds>();
        int played = 0;
        audio.OnSfxAudioClipStarted.Add(() => played++);
        var target = Entity.New("Target").Add<SliceTargetDefault>();
        (target.hitSfx, target.deathSfx) = (SfxTypes.SfxHardHit, SfxTypes.SfxHardHit);
        target.CurrentHealth = 5;

        Say(new OnSliceTargetHitREvent(target, null, true));
        Say(new OnSliceTargetDeathREvent(target));
        Assert.Equal(2, played);
        // From here three events start one clip, where a hit and a death alone started two before.
        Say(new OnLazerSwordActivatedREvent());
        Say(new OnSliceTargetHitREvent(target, null, true));
        Say(new OnSliceTargetDeathREvent(target));
        Assert.Equal(3, played);

        audio.DisableAudio = true;
        Say(new OnSliceTargetHitREvent(target, null, true));
        Assert.Equal(3, played);
    }

    [Fact]
    public void TheContinuousSoundLastsAsLongAsItIsAskedFor()
    {
        Loop.Reset();
        var audio = Audio();
        var source = audio.continuousAudioSourceSample!;
        Assert.True(source.Muted);
        for (int i = 0; i < 30; i++)
        {
            audio.PlayContinuousSound();
            Frames(1);
            Assert.False(source.Muted);
        }
        // Once nobody asks for .3 s the sound ends by muting, not by stopping, which is why
        // IsPlaying stays true.
        Play(.3f);
        Assert.True(source.Muted);
        Assert.True(source.IsPlaying);
    }
}
