namespace Ashbrand.Engine;

/// <summary>The host's side of sound. Without one everything plays on in silence.</summary>
interface ISoundDevice
{
    /// <summary>Somebody hears it.</summary>
    bool IsOpen { get; }

    /// <summary>
    /// Starts a voice at a moment of the clip and gives its number; 0 when it can't be heard.
    /// </summary>
    int Start(SoundClip clip, float volume, float pitch, bool loops);
    void Change(int voice, float volume, float pitch);
    void Stop(int voice);
    void SetPaused(bool isPaused);

    /// <summary>Reopens a lost device and leaves a working one alone.</summary>
    void Reset();
}
