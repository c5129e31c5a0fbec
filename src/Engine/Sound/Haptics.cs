namespace Ashbrand.Engine;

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

/// <summary>A desktop does not shake; what was asked for can be read.</summary>
public static class Haptics
{
    public static HapticPreset Last { get; private set; } = HapticPreset.None;

    public static void Play(HapticPreset preset) => Last = preset;

    [OnReset]
    static void Clear() => Last = HapticPreset.None;
}
