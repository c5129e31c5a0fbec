/*
 * Plays short clips through a Mixer and checks the samples it writes: how long they last, how they
 * loop, pause, fade and go on, and that they stay in bounds. Tests start voices and then take
 * sound through Hear, which moves the mixer on, so every call hears the stretch after the last
 * one. Samples come in pairs, two to a frame, which makes index 2n the first sample of frame n.
 */
using Ashbrand.Desktop.Audio;

namespace Ashbrand.Desktop.Tests.Audio;

public class MixerTests
{
    /// <summary>
    /// Clip and mixer share this rate, so at pitch 1 one sample of ramp fills one frame and the
    /// whole lasts 100 frames.
    /// </summary>
    const int Rate = 1000;

    /// <summary>Rises from 0 to .5 in a tenth of a second.</summary>
    static readonly SoundClip ramp = new(
        "ramp",
        [.. Enumerable.Range(0, 100).Select(i => i / 200f)],
        Rate
    );

    static float[] Hear(Mixer mixer, int frames)
    {
        var heard = new float[frames * 2];
        mixer.Fill(heard);
        return heard;
    }

    [Theory]
    [InlineData(1, 100)]
    [InlineData(2, 50)]
    [InlineData(.5f, 200)]
    public void PitchDecidesHowLongASoundLasts(float pitch, int frames)
    {
        var mixer = new Mixer(Rate);
        mixer.Start(ramp, 1, pitch, false);
        var heard = Hear(mixer, 300);

        // At pitch 2 the last sounding frame is 49, index 98, and silence begins at index 100. The
        // 300 frames leave a silent rest even after the longest case of 200.
        Assert.NotEqual(0, heard[(frames - 1) * 2]);
        Assert.All(heard[(frames * 2)..], sample => Assert.Equal(0, sample));
    }

    [Fact]
    public void ALoopGoesOnWithoutAGapUntilItIsStopped()
    {
        var mixer = new Mixer(Rate);
        int voice = mixer.Start(ramp, 1, 1, true);
        var heard = Hear(mixer, 250);
        // Indices 20, 220 and 420 are frames 10, 110 and 210, the same place in three rounds of
        // 100 frames.
        Assert.Equal(heard[20], heard[220], 4);
        Assert.Equal(heard[20], heard[420], 4);

        mixer.Stop(voice);
        // These frames are heard but not checked, which leaves a stopped voice time to fade.
        Hear(mixer, 20);
        Assert.All(Hear(mixer, 50), sample => Assert.Equal(0, sample));
    }

    /// <summary>The game stands still under an advertisement, whose own beats are heard.</summary>
    [Fact]
    public void OnlyWhatStartsInAPauseIsHeardThenAndTheRestGoesOnLater()
    {
        var mixer = new Mixer(Rate);
        mixer.Start(ramp, 1, 1, false);
        // Index 100 is frame 50, the last one heard before the pause, with the ramp half way up.
        float next = Hear(mixer, 51)[100];
        mixer.IsPaused = true;
        // Cut off it would click.
        Assert.InRange(Hear(mixer, 10)[0], next / 2, next);
        Assert.All(Hear(mixer, 200), sample => Assert.Equal(0, sample));

        mixer.Start(ramp, 1, 1, false);
        Assert.NotEqual(0, Hear(mixer, 100)[100]);

        mixer.IsPaused = false;
        // The second ramp ended within its 100 frames, so only the first is left. It rises, so
        // going on after frame 50 is louder than before, while a start from the beginning would be
        // quieter.
        Assert.True(Hear(mixer, 10)[18] > next);
    }

    /// <summary>From room to room, and after each advertisement.</summary>
    [Fact]
    public void MusicGoesSoftlyAndGoesOnWhereItWas()
    {
        var steps = new SoundClip(
            "steps",
            [.. Enumerable.Range(0, 10000).Select(i => i / 20000f)],
            Rate
        )
        {
            Role = SoundRole.Music,
        };
        var mixer = new Mixer(Rate);
        int voice = mixer.Start(steps, 1, 1, true);
        float before = Hear(mixer, 3000)[^2];
        mixer.Stop(voice);
        var fading = Hear(mixer, 2000);
        Assert.InRange(fading[200], before / 2, before);
        Assert.Equal(0, fading[^2]);

        mixer.Start(steps, 1, 1, true);
        // Three seconds in, the clip stands near .15, and one more second brings it to .2, a third
        // louder. The upper bound allows for music that moved on while it faded; a start from the
        // beginning would end near .05.
        Assert.InRange(Hear(mixer, 1000)[^2], before * 1.3f, before * 1.7f);
    }

    /// <summary>The picture would stand still for as long as it takes.</summary>
    [Fact]
    public void NobodyWaitsForASoundInTheMaking()
    {
        using var isMade = new ManualResetEventSlim();
        var late = new SoundClip(
            "late",
            () =>
            {
                // The signal is set only after the first Hear, so a Start or Fill that waited for
                // the clip would never return.
                isMade.Wait();
                return ramp;
            }
        );
        var mixer = new Mixer(Rate);
        mixer.Start(late, 1, 1, true);
        Assert.All(Hear(mixer, 50), sample => Assert.Equal(0, sample));

        isMade.Set();
        SpinWait.SpinUntil(() => late.IsMade);
        Assert.NotEqual(0, Hear(mixer, 50)[90]);
    }

    /// <summary>Many cuts at once must not crackle.</summary>
    [Fact]
    public void ManySoundsTogetherStayInBounds()
    {
        var mixer = new Mixer(Rate);
        // Added up plainly, 200 ramps would reach 99 at their last sample.
        for (int i = 0; i < 200; i++)
            mixer.Start(ramp, 1, 1, false);

        Assert.All(Hear(mixer, 100), sample => Assert.InRange(sample, -1, 1));
    }
}
