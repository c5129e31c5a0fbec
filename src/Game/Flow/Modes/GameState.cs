namespace Ashbrand.Game.Flow;

/// <summary>Where the current run stands.</summary>
public enum GameState
{
    /// <summary>The level stands and waits for the first touch.</summary>
    Init = 0,
    InGame = 1,
    Paused = 2,

    /// <summary>The shooter's finale.</summary>
    Bonus = 3,
    Finished = 4,
    Store = 5,
    Battle = 6,
    SimulationInGame = 7,
}
