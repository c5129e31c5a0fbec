using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ashbrand.Desktop.Audio;

/// <summary>Makes the engine's sounds heard. Without a device the game is silent and goes on.</summary>
sealed unsafe class SoundDevice : ISoundDevice, IDisposable
{
    const int Rate = 48000;
    const int Channels = 2;
    const int FramesAtOnce = 1024;

    /// <summary>
    /// What each side gets of a stream in the middle. Raylib pans every stream, by ½x(3 - x²), so that a
    /// sound on its way from side to side stays equally loud.
    /// </summary>
    const float ShareInMiddle = .5f * .5f * (3 - .5f * .5f);

    /// <summary>The device's thread knows only static methods.</summary>
    static readonly Mixer mixer = new(Rate);

    /// <summary>A sound server that has ended never answers, and nobody waits longer for it.</summary>
    static readonly TimeSpan longestGoodbye = TimeSpan.FromSeconds(1);

    AudioStream stream;

    public bool IsOpen { get; private set; }

    public SoundDevice()
    {
        Open();
        if (!IsOpen)
            Log.Warning("There is no sound device: the game is silent.");
    }

    void Open()
    {
        AlsaNoise.Silence();
        // Without a device Raylib would say so too, before the window tells it to be quiet.
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitAudioDevice();
        IsOpen = Raylib.IsAudioDeviceReady();
        if (!IsOpen)
            return;
        Raylib.SetAudioStreamBufferSizeDefault(FramesAtOnce);
        stream = Raylib.LoadAudioStream(Rate, 32, Channels);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        // The mixer has placed its sounds already.
        Raylib.SetAudioStreamVolume(stream, 1 / ShareInMiddle);
        Raylib.PlayAudioStream(stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames) =>
        mixer.Fill(new Span<float>(buffer, (int)frames * Channels));

    public int Start(SoundClip clip, float volume, float pitch, bool loops) =>
        IsOpen ? mixer.Start(clip, volume, pitch, loops) : 0;

    public void Change(int voice, float volume, float pitch)
    {
        if (voice != 0)
            mixer.Change(voice, volume, pitch);
    }

    public void Stop(int voice)
    {
        if (voice != 0)
            mixer.Stop(voice);
    }

    public void SetPaused(bool isPaused) => mixer.IsPaused = isPaused;

    public void Reset()
    {
        if (!IsOpen || !Raylib.IsAudioDeviceReady())
            Open();
    }

    public void Dispose()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        Task.Run(Close).Wait(longestGoodbye);
    }

    void Close()
    {
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }
}
