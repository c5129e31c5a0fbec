using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

public sealed class GameStateHandler : ManagerBase
{
    public static GameStateHandler? Instance { get; private set; }

    public GameState CurrentState { get; private set; }

    /// <summary>The state before the last change.</summary>
    public GameState PreviousState { get; private set; }

    public event Action<GameState>? OnGameStateChanged;

    /// <summary>Sets time going again: the last scene may have stopped it.</summary>
    protected override void OnCreated()
    {
        Instance = this;
        Clock.IsHalted = false;
    }

    public override void Construct()
    {
        MakeSingleton<GameStateHandler>();
        if (Instance.IsAlive() && Instance != this)
            Remove();
        else
            Instance = this;
    }

    public void ChangeGameState(GameState toState)
    {
        if (toState == CurrentState)
            return;
        PreviousState = CurrentState;
        CurrentState = toState;
        // Nothing runs, cuts or falls behind the window that paused it.
        Clock.IsHalted = toState == GameState.Paused;
        OnGameStateChanged?.Invoke(toState);
    }

    [OnReset]
    static void Clear() => Instance = null;
}
