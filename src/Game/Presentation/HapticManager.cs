using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// Lets the machine tremble, at most ten times a second.
public sealed class HapticManager : ManagerBase
{
    const float SecondsBetween = .1f;

    double nextAllowed;

    /// Switched off by the player.
    public bool IsDisable { get; set; }

    public override void Construct() => MakeSingleton<HapticManager>();

    public void GiveHaptic(HapticPreset hapticType)
    {
        if (IsDisable || hapticType == HapticPreset.None || !Clock.IsRealDue(nextAllowed))
            return;
        nextAllowed = Clock.ExactRealNow + SecondsBetween;
        Haptics.Play(hapticType);
    }
}
