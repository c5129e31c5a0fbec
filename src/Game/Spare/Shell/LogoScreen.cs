namespace Ashbrand.Game.Shell;

/// <summary>
/// Stays for a moment and gives way to the scene that was registered after its own.
/// Nobody calls it.
/// </summary>
public sealed class LogoScreen : Component
{
    public float delayTime = 2;

    protected override void OnFirstFrame() =>
        Later(delayTime, () => Scenes.Load(Scenes.ActiveIndex + 1));
}
