namespace Ashbrand.Game.Presentation;

/// <summary>A sound as rules know it. Content lists every one, with its recipe, in `SoundBank`.</summary>
public sealed record SoundCue(string Name, SfxTypes Number = SfxTypes.None)
{
    /// <summary>Seconds before the same sound may start again: two at once would only be louder.</summary>
    public const double UsualGap = .045;

    public static readonly SoundCue Usual = new("");

    public HapticPreset Haptic { get; init; } = HapticPreset.RigidImpact;
    public double Gap { get; init; } = UsualGap;

    /// <summary>It comes in crowds: rows of it don't rise when it is asked for by number.</summary>
    public bool KeepsPitch { get; init; }
}

/// <summary>Every sound that content offers, by name and by number.</summary>
public static class SoundCues
{
    static readonly Dictionary<string, SoundCue> byName = [];
    static readonly Dictionary<SfxTypes, SoundCue> byNumber = [];

    public static void Add(SoundCue cue)
    {
        byName[cue.Name] = cue;
        if (cue.Number != SfxTypes.None)
            byNumber[cue.Number] = cue;
    }

    /// <summary>One that nobody has listed is a usual one.</summary>
    public static SoundCue Of(string name) => byName.GetValueOrDefault(name, SoundCue.Usual);

    public static SoundCue? Of(SfxTypes number) => byNumber.GetValueOrDefault(number);

    [OnReset]
    static void Clear()
    {
        byName.Clear();
        byNumber.Clear();
    }
}
