using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// Plays the game's sounds; rows of equal ones rise.
public class AudioManager : ManagerBase
{
    /// Switched off by the player.
    public bool DisableAudio { get; set; }
    public bool DisableMusic { get; set; }

    public override void Construct() => MakeSingleton<AudioManager>();

    public void ResetPitch() { }
}
