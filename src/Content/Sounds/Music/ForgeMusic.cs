/*
 * Builds a 48-second loop of 16 bars in which a step lasts .375 seconds and each text fills all
 * 128 steps. Build echoes the music box alone, then adds marimba, strings and bellows. Finish
 * comes last, since its room and its loudness are worked out from the whole sum.
 */
namespace Ashbrand.Content.Sounds;

/// <summary>The forge: a music box over warm strings, and bellows that breathe.</summary>
public static class ForgeMusic
{
    const string Melody = """
        F#5 . . . A5 . . . | E5 . . .  .  . D5 . | B4  . . . D5 . . . | E5 . . . D5 . . . |
        F#5 . . . D5 . . . | B4 . . .  .  . A4 . | E5  . . . .  . . . | A4 . . . B4 . . . |
        F#5 . . . A5 . . . | B5 . . .  .  . A5 . | B5  . . . A5 . . . | E5 . . . D5 . . . |
        F#5 . . . E5 . . . | B4 . . .  .  . D5 . | E5  . . . .  . . . | .  . . . .  . . .
        """;

    /// <summary>
    /// Chords hold for two bars, except in bars 13 and 14, which have one each. Gears starts from
    /// the same lowest note in every bar, so a changed chord needs its bars there changed too.
    /// </summary>
    const string Strings = """
        D3+A3+F#4 - - - - - - - | - - - - - - - - | G3+B3+D4  - - - - - - - | - - - - - - - - |
        B2+F#3+D4 - - - - - - - | - - - - - - - - | A2+E3+B3  - - - - - - - | - - - - - - - - |
        D3+A3+F#4 - - - - - - - | - - - - - - - - | G3+B3+D4  - - - - - - - | - - - - - - - - |
        B2+F#3+D4 - - - - - - - | E3+B3+D4 - - - - - - - | A2+E3+B3 - - - - - - - | - - - - - - - -
        """;

    const string Gears = """
        D3 . A3  . D4  . A3  . | D3 . A3  . D4  . A3  . | G2 . D3 . B3 . D3 . | G2 . D3 . B3 . D3 . |
        B2 . F#3 . D4  . F#3 . | B2 . F#3 . D4  . F#3 . | A2 . E3 . B3 . E3 . | A2 . E3 . B3 . E3 . |
        D3 . A3  . F#4 . A3  . | D3 . A3  . F#4 . A3  . | G2 . D3 . B3 . D3 . | G2 . D3 . B3 . D3 . |
        B2 . F#3 . D4  . F#3 . | E3 . B3  . D4  . B3  . | A2 . E3 . B3 . E3 . | A2 . E3 . A3 . E3 .
        """;

    public static MusicLoop Build()
    {
        var loop = new MusicLoop(beatsPerMinute: 80, bars: 16);
        loop.Play(Instruments.MusicBox, Melody, .34f, pan: .15f);
        loop.Echo(beats: 1.5f, share: .3f);
        loop.Play(Instruments.Marimba, Gears, .4f, pan: -.25f);
        loop.Play(Instruments.Strings, Strings, .05f, pan: -.6f);
        loop.Play(
            (frequency, seconds) => Instruments.Strings(frequency * 1.002f, seconds),
            Strings,
            .05f,
            pan: .6f
        );
        // The pattern is 16 steps, or 6 seconds, so each breath of 4.5 seconds leaves 1.5 seconds
        // of rest. Below 12 steps the breaths would overlap.
        loop.Beat(Instruments.Bellows(4.5f), "x" + new string('.', 15), .25f);
        return loop.Finish(roomShare: .2f, roomTail: 1.2f, loudness: -30);
    }
}
