namespace Ashbrand.Engine;

/// Plays clips. The host makes them heard.
public sealed class SoundSource : Component
{
    public SoundClip? Clip;
    public bool Loops;
    public bool PlaysAtStart;
    public float Volume = 1;
    public float Pitch = 1;
    public bool Muted;

    public bool IsPlaying { get; private set; }

    public void Play() => throw new NotImplementedException();

    /// Overlaps freely and keeps the pitch of its start.
    public void PlayOnce(SoundClip clip, float volume = 1) => throw new NotImplementedException();

    /// Ends these too.
    public void Stop() => throw new NotImplementedException();
}

public static class Sound
{
    /// Reopens a lost device and leaves a working one alone.
    public static void Reset() { }
}

public enum HapticPreset
{
    None = -1,
    Selection,
    Success,
    Warning,
    Failure,
    LightImpact,
    MediumImpact,
    HeavyImpact,
    RigidImpact,
    SoftImpact,
}

public static class Haptics
{
    public static HapticPreset Last { get; private set; }

    public static void Play(HapticPreset preset) => Last = preset;

    [OnReset]
    static void Clear() => Last = HapticPreset.None;
}
