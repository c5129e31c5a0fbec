using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Progression;

/// Leads through the first visit of the melt board.
public class TutorialManager : ManagerBase
{
    /// The forge opens the slots of the board one by one.
    public bool EnableLocks { get; private set; } = true;

    public override void Construct()
    {
        MakeSingleton<TutorialManager>();
        var settings = GeneralHelper.SetRemoteVariables("v12_tutorial_settings", 1, "1");
        EnableLocks =
            !settings.TryGetValue(0, out float locks) || GeneralHelper.ConvertToBool(locks);
    }
}
