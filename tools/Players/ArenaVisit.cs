using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Tools;

/// <summary>A boss fight between two runs, with all that is offered before and after it.</summary>
public static class ArenaVisit
{
    const float FrameSeconds = 1 / 60f;
    const float SecondsToLook = 1.5f;

    /// <summary>From a fall to the next blow, or out of the arena.</summary>
    const float LongestWay = 60;

    static bool IsOpen => Scenes.Active == GameModeHelper.BattleSceneName;

    public static FightOutcome Play(Hands hands, Random chance, bool watches)
    {
        Scenes.Load(GameModeHelper.BattleSceneName);
        Loop.Frame(FrameSeconds);
        for (float time = 0; time < SecondsToLook; time += FrameSeconds)
        {
            if (ForgePlayer.MakeWay(watches) || watches && ForgePlayer.TakeBoost())
                time = 0;
            Loop.Frame(FrameSeconds);
        }
        var player = new FightPlayer(hands, chance);
        FightOutcome fight;
        do
        {
            fight = player.Play();
        } while (IsRevived(watches));
        return IsOpen ? throw new InvalidOperationException("The fight has no end.") : fight;
    }

    /// <summary>Answers all that comes after a fight, up to another chance or the way out.</summary>
    static bool IsRevived(bool watches)
    {
        for (float time = 0; time < LongestWay && IsOpen; time += FrameSeconds)
        {
            if (Singleton.Get<BattleManager>() is { Player.IsDead: false, Boss.IsDead: false })
                return true;
            Loop.Frame(FrameSeconds);
            ForgePlayer.Answer(ForgePlayer.InTheWay, watches);
        }
        return false;
    }
}
