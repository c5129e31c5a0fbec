using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>One of several clips that a sound can have.</summary>
public sealed class SfxClipData
{
    public HapticPreset hapticType = HapticPreset.None;
    public bool changePitch;
}

/// <summary>
/// A sound with its haptic, as content describes it. Its clips are loaded when they are first heard.
/// </summary>
public sealed class SfxData : DataAsset
{
    /// <summary>Another one of the list each time.</summary>
    public bool useRandomSfxClip;
    public List<SfxClipData> sfxClipList = [];

    /// <summary>Where the clips of the list are, place by place.</summary>
    public List<string> sfxClipPathList = [];

    /// <summary>The single clip.</summary>
    public string sfxClipPath = "";
    public HapticPreset hapticType = HapticPreset.None;

    /// <summary>Rows of it rise.</summary>
    public bool changePitch;

    SoundClip? single;

    /// <summary>A sound without a choice. It feels as its cue says, if nothing else is given.</summary>
    public static SfxData Of(string path, HapticPreset? haptic = null, bool changePitch = false) =>
        new()
        {
            sfxClipPath = path,
            hapticType = haptic ?? SoundCues.Of(Path.GetFileName(path)).Haptic,
            changePitch = changePitch,
        };

    public void PlaySfx() => PlaySfx(changePitch, hapticOnly: false);

    public void PlaySfx(bool pitch, bool hapticOnly)
    {
        var haptic = hapticType;
        SoundClip? clip = null;
        if (useRandomSfxClip && sfxClipList.Count > 0)
        {
            int index = Dice.Int(0, sfxClipList.Count);
            haptic = sfxClipList[index].hapticType;
            if (!hapticOnly && index < sfxClipPathList.Count)
                clip = Load(sfxClipPathList[index]);
        }
        else if (!hapticOnly)
            clip = single ??= Load(sfxClipPath);
        PlayFx.PlaySfx(clip, haptic, pitch, hapticOnly);
    }

    public void PlaySfxCustomPitch(float customPitch, bool hapticOnly)
    {
        single ??= Load(sfxClipPath);
        PlayFx.PlaySfxCustomPitch(single, hapticType, customPitch, hapticOnly);
    }

    public void ResetPitch() => Singleton.Get<AudioManager>()?.ResetPitch();

    static SoundClip? Load(string path) =>
        ResourceUtility.GetObjectInTheResource(path) as SoundClip;
}
