/*
 * Turns the name behind `after=` into a question that the frame loop asks until the answer is yes.
 * Events are listened for, and the count for "podium" is read, when `Of` is called, so it belongs
 * after the scene is loaded and before the first frame. Asking is not always without effect: the
 * question for "broken" wears the sword down itself.
 */
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Sword;

namespace Ashbrand.Shots;

/// <summary>Moments that come when the player has come so far, not after so many seconds.</summary>
static class Moments
{
    const float SecondsToBreak = 15;

    public static Func<bool> Of(string name) =>
        name switch
        {
            "" => static () => true,
            "steps" => Heard<HorizontalChunkHighScoreEnterREvent>(),
            "finale" => Heard<FinaleStoppedREvent>(),
            "won" => Either(Heard<OnHighScoreEndedREvent>(), Heard<OnShooterBonusEndREvent>()),
            "broken" => BreakSword(),
            "melt" => Heard<OnMeltInfoPanelsPreparedREvent>(),
            "wall" => HoldGun(),
            "podium" => IsPodiumReached(Records.Core.LevelEndCompleteCount),
            "defeat" => IsDefeated,
            "breathless" => IsBreathless,
            _ => throw new ArgumentException($"There is no moment \"{name}\"."),
        };

    /// <summary>
    /// The flag stays up once the event has come, so one raised between two questions still counts.
    /// Each call has a flag and listener of its own.
    /// </summary>
    static Func<bool> Heard<T>()
        where T : ReactiveGameEvent
    {
        bool isHere = false;
        new BusListener().Hear<T>(_ => isHere = true);
        return () => isHere;
    }

    static Func<bool> Either(Func<bool> one, Func<bool> other) => () => one() || other();

    /// <summary>That of a careful player would hold.</summary>
    static Func<bool> BreakSword()
    {
        var isBroken = Heard<SwordDurabilityFinishedREvent>();
        return () =>
        {
            if (Clock.Now > SecondsToBreak)
                Singleton.Get<Player>()?.MeltedSword?.DecreaseDurability(float.MaxValue);
            return isBroken();
        };
    }

    /// <summary>
    /// `before` is read once, as the question is made: with 3 levels complete then, the answer is
    /// yes from 4 on.
    /// </summary>
    static Func<bool> IsPodiumReached(int before) =>
        () => Records.Core.LevelEndCompleteCount > before;

    /// <summary>By a wall of its finale.</summary>
    static Func<bool> HoldGun()
    {
        bool isHeld = false;
        new BusListener().Hear<OnShooterBonusStartedREvent>(_ =>
        {
            // Handlers go on the walls present as the bonus starts. A wall passed through leaves
            // the flag alone; one that isn't raises it for good.
            foreach (var wall in Engine.Scenes.All<LevelEndWallBase>())
                wall.onPlayerHit.Add((_, isThrough) => isHeld |= !isThrough);
        });
        return () => isHeld;
    }

    static bool IsDefeated() => Engine.Scenes.All<BattlePlayerCharacter>().Any(it => it.IsDead);

    static bool IsBreathless() =>
        Engine
            .Scenes.All<BattlePlayerCharacter>()
            .Any(it => it.IsInitialized && it.CurrentStamina < .05f * it.MaxStamina);
}
