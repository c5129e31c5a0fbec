using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Shots;

/// <summary>Moments that come when the player has come so far, not after so many seconds.</summary>
static class Moments
{
    public static Func<bool> Of(string name)
    {
        bool isHere = false;
        var bus = new BusListener();
        switch (name)
        {
            case "finale":
                bus.Hear<FinaleStoppedREvent>(_ => isHere = true);
                return () => isHere;
            case "steps":
                bus.Hear<HorizontalChunkHighScoreEnterREvent>(_ => isHere = true);
                return () => isHere;
            case "melt":
                bus.Hear<OnMeltInfoPanelsPreparedREvent>(_ => isHere = true);
                return () => isHere;
            case "podium":
                int? before = null;
                return () =>
                    Records.Core.LevelEndCompleteCount
                    > (before ??= Records.Core.LevelEndCompleteCount);
            case "breathless":
                return () =>
                    Engine
                        .Scenes.All<BattlePlayerCharacter>()
                        .Any(it => it.IsInitialized && it.CurrentStamina < .05f * it.MaxStamina);
            default:
                return () => true;
        }
    }
}
