namespace Ashbrand.Engine;

/// The host's side of sound. Without one everything plays on in silence.
interface ISoundDevice
{
    /// Starts a voice at a moment of the clip and gives its number; 0 when it can't be heard.
    int Start(SoundClip clip, float volume, float pitch, bool loops);
    void Change(int voice, float volume, float pitch);
    void Stop(int voice);
    void SetPaused(bool isPaused);

    /// Reopens a lost device and leaves a working one alone.
    void Reset();
}
