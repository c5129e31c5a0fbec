using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// <summary>For buttons that open and close the arena. Nobody calls it.</summary>
public sealed class BattleAreaChanger : Component
{
    public void ChangeToBattleArea() => Singleton.Get<BattleManager>()?.StartBattleArea();

    public void ChangeToMainGame() => Singleton.Get<BattleManager>()?.CloseBattleArea();
}
