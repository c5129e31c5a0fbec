using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// Owns the small cannon that rides along.
public class SwordHelperManager : ManagerBase
{
    public override void Construct() => MakeSingleton<SwordHelperManager>();

    public void ActivateHelper() { }

    public void DeActivateHelper() { }

    public void TryFirstHelper() { }
}
