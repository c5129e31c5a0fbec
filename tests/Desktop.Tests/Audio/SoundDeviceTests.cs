/*
 * Compares the loudest sample that raylib hands to its mixed processor with the loudest that a
 * Mixer makes of the same steady clip. The callback leaves its peak in a static field, which the
 * test polls until something is heard.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Ashbrand.Desktop.Audio;
using Ashbrand.Tools;
using Raylib_cs;

namespace Ashbrand.Desktop.Tests.Audio;

public unsafe class SoundDeviceTests
{
    /// <summary>
    /// Static because an unmanaged callback has no instance to write to. It only grows, so it holds
    /// the peak of all that was heard.
    /// </summary>
    static float loudest;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(void* samples, uint frames)
    {
        foreach (float sample in new Span<float>(samples, (int)frames * 2))
            loudest = MathF.Max(loudest, sample);
    }

    /// <summary>All sounds were weighed by what the mixer makes of them.</summary>
    [Fact]
    public void TheDevicePlaysAsLoudAsTheMixer()
    {
        const float Steady = .4f;
        var clip = new SoundClip("steady", [.. Enumerable.Repeat(Steady, 1000)]);
        var mixed = new float[1000];
        var mixer = new Mixer(48000);
        mixer.Start(clip, 1, 1, true);
        mixer.Fill(mixed);

        // Comes before the device, which must find this card when it opens. Disposal runs
        // backwards, so the device closes before the settings are deleted.
        using var card = new SilentCard();
        using var device = new SoundDevice();
        Assert.True(device.IsOpen);
        Raylib.AttachAudioMixedProcessor(&Hear);
        int voice = device.Start(clip, 1, 1, true);
        Assert.True(Desk.WaitUntil(() => loudest > 0, 5), "Nothing is heard.");
        device.Stop(voice);
        Raylib.DetachAudioMixedProcessor(&Hear);

        Assert.Equal(mixed.Max(), loudest, .001f);
    }

    /// <summary>A sound card for machines without one. Nobody hears it.</summary>
    sealed class SilentCard : IDisposable
    {
        /// <summary>
        /// ALSA reads its configuration from the file that this environment variable names.
        /// </summary>
        const string Setting = "ALSA_CONFIG_PATH";

        readonly string settings = Path.GetTempFileName();

        public SilentCard()
        {
            // A null device takes samples at the default name and drops them.
            File.WriteAllText(settings, "pcm.!default { type null }");
            VirtualScreen.Tell(Setting, settings);
        }

        public void Dispose()
        {
            VirtualScreen.Tell(Setting, "");
            File.Delete(settings);
        }
    }
}
