using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>
/// The root of a run. It turns the first touch into the start, and everything that must outlive its
/// maker during the run hangs below it.
/// </summary>
public sealed class Level : LevelRoot
{
    const float UntouchableSeconds = .5f;
    const float UntouchableSecondsAfterBattle = 1;

    /// <summary>Interface units that a thumb slides which was down before the run could begin.</summary>
    const float SlideToStart = 40;

    readonly BusListener bus = new();
    readonly List<Entity> hits = [];
    RoadPress press;
    bool canTouch;
    float? slidesFrom;

    public bool IsLevelStarted { get; set; }

    /// <summary>Something lies over the run: a roadmap, the melt, a battle.</summary>
    public bool DisableFirstTouch { get; set; }
    public bool IsBattleAreaOpened { get; set; }

    protected override void OnCreated()
    {
        bus.Hear<RoadmapOpenedREvent>(_ => DisableFirstTouch = true);
        bus.Hear<RoadmapClosedREvent>(_ => DisableFirstTouch = false);
        bus.Hear<LevelRoadmapREvent>(message => DisableFirstTouch = message.IsOpen);
        bus.Hear<OnMergeAreaButtonPressedREvent>(_ => DisableFirstTouch = true);
        bus.Hear<OnMergeAreaOpenedREvent>(_ => DisableFirstTouch = true);
        bus.Hear<OnSwordRunnerOpenedREvent>(_ => Reopen());
        bus.Hear<OnBattleAreaStartedREvent>(_ => BeginBattle());
        bus.Hear<OnBattleAreaClosedREvent>(_ => EndBattle());
    }

    protected override void OnFirstFrame()
    {
        StartLevel();
        Run(AllowTouchSoon());
    }

    /// <summary>A touch right after the load was meant for what was there before.</summary>
    IEnumerator<Wait?> AllowTouchSoon()
    {
        yield return Wait.Seconds(UntouchableSeconds);
        canTouch = true;
    }

    protected override void OnFrame()
    {
        press.Follow();
        if (DisableFirstTouch || IsBattleAreaOpened)
            press.Take();
        if (!press.IsFree)
            slidesFrom = null;
        else if (IsTouched() && !IsRaycastHittingUIObject(Pointer.Position))
            OnFirstTouch();
        Loop.IsWaiting = canTouch && !IsLevelStarted && !DisableFirstTouch && !IsBattleAreaOpened;
    }

    protected override void OnSwitchedOff() => Loop.IsWaiting = false;

    /// <summary>
    /// A thumb that came too early needn't leave: it steers the sword already, so sliding counts too.
    /// </summary>
    bool IsTouched()
    {
        if (!Pointer.IsDown || !canTouch || IsLevelStarted)
            slidesFrom = null;
        else
            slidesFrom ??= Pointer.Position.X;
        return Pointer.WentDown
            || MathF.Abs(Pointer.Position.X - (slidesFrom ?? Pointer.Position.X)) > SlideToStart;
    }

    public void StartLevel()
    {
        if (!GameModeHelper.IsCurrentGameMode(GameModesType.Sword))
            return;
        if (Singleton.Get<PublisherEventManager>() == null)
            return;
        CatchUpOldSave();
        ReactiveMessageHelper.Publish(new OnLevelStartedREvent());
    }

    static void CatchUpOldSave()
    {
        if (!SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Sword))
            return;
        if (Records.Core.CatchUpTotalSectorLevel())
            Records.Core.Save();
    }

    public void OnFirstTouch()
    {
        if (!canTouch || GameStateHandler.Instance is not { CurrentState: GameState.Init } state)
            return;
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
        Tween.Delay(UntouchableSecondsAfterBattle, () => DisableFirstTouch = false);
    }
}
