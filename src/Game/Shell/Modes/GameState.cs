namespace Ashbrand.Game.Shell;

/// Where the current run stands.
public enum GameState
{
    /// The level stands and waits for the first touch.
    Init = 0,
    InGame = 1,
    Paused = 2,

    /// The shooter's finale.
    Bonus = 3,
    Finished = 4,
    Store = 5,
    Battle = 6,
    SimulationInGame = 7,
}
