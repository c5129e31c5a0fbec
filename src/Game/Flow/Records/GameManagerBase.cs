using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>
/// What every room may ask of the game as a whole; how it goes on is up to `GameManager`.
/// </summary>
public abstract class GameManagerBase : ManagerBase
{
    /// <summary>The same two that the score manager has.</summary>
    public FloatVariable gameScore = new();
    public FloatVariable permanentScore = new();

    public Listeners OnLevelWinStarted { get; } = new();
    public Listeners OnLevelWinEnded { get; } = new();
    public Listeners OnLevelFailStarted { get; } = new();
    public Listeners OnLevelFailEnded { get; } = new();
    public Listeners OnLevelComplete { get; } = new();

    /// <summary>The first door of the scene has announced itself.</summary>
    public bool IsFirstSectorSet { get; set; }

    /// <summary>Rises with the advertisements that the player has watched.</summary>
    public int OfferLevel { get; protected set; }

    public abstract void ExecuteWinCaseSaveActions();
}
