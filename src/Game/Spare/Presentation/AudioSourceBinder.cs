using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Lets a source of its own follow the sound switch, also while it is hidden.
/// Nobody calls it.
/// </summary>
public sealed class AudioSourceBinder : Component
{
    public SoundSource? audioSource;

    protected override void OnFirstFrame()
    {
        if (Singleton.Get<AudioManager>() is not { } audio)
            return;
        Switch(!audio.DisableAudio);
        audio.AudioEnabledAction += () => Switch(true);
        audio.AudioDisabledAction += () => Switch(false);
    }

    void Switch(bool isOn)
    {
        if (!audioSource.IsAlive())
            return;
        audioSource.Muted = !isOn;
        audioSource.On = isOn;
    }
}
