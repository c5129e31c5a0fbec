/*
 * Raises the listeners stored for the current weapon mode: one dictionary on the first frame, the
 * other on the first call of `CheckSwordModeEvent`. Both go through `Raise`, which reads the mode
 * at that moment.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>Lets content differ by the weapon that is being played. Nobody calls it.</summary>
public sealed class SwordModeEventAdapter : Component
{
    public SerializedDictionary<SwordModeTypes, Listeners> swordModeStartEvents = [];

    /// <summary>For `CheckSwordModeEvent`, once.</summary>
    public SerializedDictionary<SwordModeTypes, Listeners> swordModeMethodEvents = [];

    bool isTriggered;

    protected override void OnFirstFrame() => Raise(swordModeStartEvents);

    public void CheckSwordModeEvent()
    {
        if (isTriggered)
            return;
        // Set before raising, so that a listener that calls back in does not raise them twice.
        isTriggered = true;
        Raise(swordModeMethodEvents);
    }

    static void Raise(SerializedDictionary<SwordModeTypes, Listeners> events)
    {
        // While axe progress is off the mode counts as `Sword`, whatever the helper holds.
        var mode = SessionStatic.EnableAxeProgress
            ? SwordModeHelper.CurrentSwordMode
            : SwordModeTypes.Sword;
        events.GetValueOrDefault(mode)?.Raise();
    }
}
