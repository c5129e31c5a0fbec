using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// Plays the game's sounds; rows of equal ones rise.
public class AudioManager : ManagerBase
{
    public override void Construct() => MakeSingleton<AudioManager>();

    public void ResetPitch() { }
}
