/*
 * Runs the opening of a level, from load to first touch, and follows the screens that interrupt
 * it. Messages from roadmap, merge area, sword runner and battle switch the flags that the frame
 * check reads. The first frame announces the level and starts a short wait, after which a touch
 * that misses the interface moves the game state from Init to InGame. When the sword runner opens
 * again, the state returns to Init, so the next touch can start another run.
 */
using Ashbrand.Game.Battle;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Sword;
using R3;

namespace Ashbrand.Game.Shell;

/// The root of a run. It turns the first touch into the start, and everything that must outlive its
/// maker during the run hangs below it.
public sealed class Level : LevelRoot
{
    const float UntouchableSeconds = .5f;
    const float UntouchableSecondsAfterBattle = 1;

    /// <summary>
    /// Kept so that removal can end them; otherwise the bus would go on calling a removed level.
    /// </summary>
    readonly List<IDisposable> subscriptions = [];
    /// <summary>
    /// Reused by each hit test; its contents only count right after the call.
    /// </summary>
    readonly List<Entity> hits = [];
    /// <summary>
    /// Set once after the opening wait and not taken back when the runner reopens.
    /// </summary>
    bool canTouch;

    public bool IsLevelStarted { get; set; }

    /// Something lies over the run: a roadmap, the melt, a battle.
    public bool DisableFirstTouch { get; set; }
    public bool IsBattleAreaOpened { get; set; }

    protected override void OnCreated()
    {
        Hear<RoadmapOpenedREvent>(_ => DisableFirstTouch = true);
        Hear<RoadmapClosedREvent>(_ => DisableFirstTouch = false);
        Hear<LevelRoadmapREvent>(message => DisableFirstTouch = message.IsOpen);
        Hear<OnMergeAreaButtonPressedREvent>(_ => DisableFirstTouch = true);
        Hear<OnMergeAreaOpenedREvent>(_ => DisableFirstTouch = true);
        Hear<OnSwordRunnerOpenedREvent>(_ => Reopen());
        Hear<OnBattleAreaStartedREvent>(_ => BeginBattle());
        Hear<OnBattleAreaClosedREvent>(_ => EndBattle());
    }

    void Hear<T>(Action<T> react)
        where T : ReactiveGameEvent =>
        subscriptions.Add(ReactiveMessageHelper.OnEvent<T>().Subscribe(react));

    protected override void OnFirstFrame()
    {
        StartLevel();
        Run(AllowTouchSoon());
    }

    /// A touch right after the load was meant for what was there before.
    IEnumerator<Wait?> AllowTouchSoon()
    {
        yield return Wait.Seconds(UntouchableSeconds);
        canTouch = true;
    }

    protected override void OnFrame()
    {
        // Only the frame in which the pointer goes down counts, so holding a finger through a
        // closing screen does not start the run.
        if (!Pointer.WentDown || DisableFirstTouch || IsBattleAreaOpened)
            return;
        if (!IsRaycastHittingUIObject(Pointer.Position))
            OnFirstTouch();
    }

    protected override void OnRemoved()
    {
        foreach (var subscription in subscriptions)
            subscription.Dispose();
    }

    public void StartLevel()
    {
        if (!GameModeHelper.IsCurrentGameMode(GameModesType.Sword))
            return;
        if (Singleton.Get<PublisherEventManager>() == null)
            return;
        // Comes before the message, so listeners already find the save caught up.
        CatchUpOldSave();
        ReactiveMessageHelper.Publish(new OnLevelStartedREvent());
    }

    static void CatchUpOldSave()
    {
        if (!SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Sword))
            return;
        if (Singleton.Get<GameManager>() is not { } game)
            return;
        // Saves only if catching up reports true.
        if (game.CoreSaveData.CatchUpTotalSectorLevel())
            game.SaveCore();
    }

    public void OnFirstTouch()
    {
        // The Init check lets one touch through per opening, since the state changes right below.
        // Direct callers pass by the DisableFirstTouch and interface checks in OnFrame, but not
        // this one.
        if (!canTouch || GameStateHandler.Instance is not { CurrentState: GameState.Init } state)
            return;
        // Flag and state are set before publishing, so listeners see a run that has begun.
        IsLevelStarted = true;
        state.ChangeGameState(GameState.InGame);
        ReactiveMessageHelper.Publish(new OnFirstTouchREvent());
    }

    public bool IsRaycastHittingUIObject(Vector2 position)
    {
        Interface.Hits(position, hits);
        return hits.Count > 0;
    }

    void Reopen()
    {
        GameStateHandler.Instance?.ChangeGameState(GameState.Init);
        IsLevelStarted = false;
    }

    void BeginBattle()
    {
        GameStateHandler.Instance?.ChangeGameState(GameState.Battle);
        DisableFirstTouch = IsBattleAreaOpened = true;
    }

    void EndBattle()
    {
        IsBattleAreaOpened = false;
        // The area counts as closed at once, but touches stay blocked for another second, so a tap
        // meant for the battle does not start the run.
        Tween.Delay(UntouchableSecondsAfterBattle, () => DisableFirstTouch = false);
    }
}
