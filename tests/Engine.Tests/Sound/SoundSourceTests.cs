/*
 * Checks how long sounds last and how a source drives its voices. The first test has no device and
 * relies on time alone; the second puts Ears in its place, which keeps the volume and pitch of
 * every running voice for comparison.
 */
namespace Ashbrand.Engine.Tests.Sounds;

public class SoundSourceTests
{
    /// <summary>Notes what the device is told.</summary>
    sealed class Ears : ISoundDevice
    {
        public Dictionary<int, (float Volume, float Pitch)> Voices { get; } = [];
        public bool IsOpen => true;

        /// <summary>
        /// Numbers follow the count of running voices, starting at 1, so the starts have to come
        /// before the first stop, as they do here.
        /// </summary>
        public int Start(SoundClip clip, float volume, float pitch, bool loops)
        {
            Voices.Add(Voices.Count + 1, (volume, pitch));
            return Voices.Count;
        }

        public void Change(int voice, float volume, float pitch) => Voices[voice] = (volume, pitch);

        public void Stop(int voice) => Voices.Remove(voice);

        public void SetPaused(bool isPaused) { }

        public void Reset() { }
    }

    static readonly SoundClip second = new("second", new float[32000]);

    /// <summary>The game waits for sounds, so they take their time without a device too.</summary>
    [Theory]
    [InlineData(1, false, .9f, true)]
    [InlineData(1, false, 1.1f, false)]
    [InlineData(2, false, .6f, false)]
    [InlineData(1, true, 5, true)]
    public void ASoundLastsAsLongAsItsPitchSays(float pitch, bool loops, float after, bool plays)
    {
        Loop.Reset();
        var source = Entity
            .New("Radio")
            .Add<SoundSource>(source =>
                (source.Clip, source.Pitch, source.Loops) = (second, pitch, loops)
            );
        source.Play();
        Play(after);

        Assert.Equal(plays, source.IsPlaying);
    }

    [Fact]
    public void SingleSoundsOverlapAndKeepTheirPitchUntilAllAreStopped()
    {
        Loop.Reset();
        var ears = new Ears();
        Sound.Device = ears;
        var source = Entity.New("Blade").Add<SoundSource>();
        source.PlayOnce(second);
        source.Pitch = 1.5f;
        source.PlayOnce(second, .5f);
        Play(.1f);
        // The change of pitch reached the second sound only; the first keeps the 1 it began with.
        Assert.Equal([(1, 1), (.5f, 1.5f)], ears.Voices.Values);

        source.Muted = true;
        Play(.1f);
        Assert.All(ears.Voices.Values, voice => Assert.Equal(0, voice.Volume));

        source.Entity.Shown = false;
        Assert.Empty(ears.Voices);
        // The device is static and would otherwise stay for later tests.
        Sound.Device = null;
    }
}
