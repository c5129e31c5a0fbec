using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Lets the machine tremble, at most ten times a second, in a paused game too. What comes in between is
/// dropped.
/// </summary>
public sealed class HapticManager : ManagerBase
{
    const float SecondsBetween = .1f;

    double nextAllowed;

    /// <summary>Switched off by the player.</summary>
    public bool IsDisable { get; set; }

    public override void Construct() => MakeSingleton<HapticManager>();

    public void GiveHaptic(HapticPreset hapticType)
    {
        if (!IsDisable && hapticType != HapticPreset.None && SetEnableHaptic())
            Haptics.Play(hapticType);
    }

    /// <summary>True once in each stretch of time.</summary>
    public bool SetEnableHaptic()
    {
        if (!Clock.IsRealDue(nextAllowed))
            return false;
        nextAllowed = Clock.ExactRealNow + SecondsBetween;
        return true;
    }
}
