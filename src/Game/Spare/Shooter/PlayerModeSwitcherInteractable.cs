using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Shooter;

/// <summary>
/// A line on the road behind which the game is in another state.
/// Nobody calls it.
/// </summary>
public sealed class PlayerModeSwitcherInteractable : BaseInteractable
{
    public GameState targetGameState;

    protected override void PlayerTriggerEnter(PlayerManager player) =>
        GameStateHandler.Instance?.ChangeGameState(targetGameState);
}
