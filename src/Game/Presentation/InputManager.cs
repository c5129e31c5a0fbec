using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// Tells who steers of the player's finger.
public sealed class InputManager : ManagerBase
{
    /// Nobody is told of touches while it is.
    public bool DisableInput { get; set; }

    public override void Construct() => MakeSingleton<InputManager>();
}
