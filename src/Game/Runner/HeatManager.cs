using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// Turns the run sword into the number of segments that it cuts.
public class HeatManager : ManagerBase
{
    public int currentHeat;
    public int increasedHeat;

    public int CurrentPower => increasedHeat + 2 * currentHeat;

    public override void Construct() => MakeSingleton<HeatManager>();

    public void Init() { }

    public void RemoveHeat(int count) { }
}
