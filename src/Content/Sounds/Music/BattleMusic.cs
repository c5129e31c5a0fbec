/*
 * Builds a 48-second loop of 24 bars from note text. Each text holds 192 words, one per step of
 * .25 seconds, so all parts run through once and stay together. Build lays them into one
 * MusicLoop, adds the drum patterns and lets Finish close the piece. The order matters, because
 * Echo copies only what the loop already holds.
 */
namespace Ashbrand.Content.Sounds;

/// <summary>The battle: the same notes around B, which makes them serious, over a steady drum.</summary>
public static class BattleMusic
{
    const string Melody = """
        B4  . .  D5  . . F#5 . | E5 . . D5 . . B4 .  | A4 . .  D5 . . F#5 . | E5 . . .  . . .  .  |
        B4  . .  D5  . . E5  . | D5 . . B4 . . A4 .  | B4 . .  A4 . . E4  . | A4 . . .  . . .  .  |
        F#5 . E5 F#5 . . D5  . | B4 . . .  . . A4 B4 | E5 . D5 E5 . . B4  . | A4 . . .  . . A4 B4 |
        D5  . B4 D5  . . E5  . | D5 . . B4 . . .  .  | E5 . D5 E5 . . F#5 . | E5 . . .  . . .  .  |
        B4  . .  .   . . .   . | F#4 . . . . . .  .  | B4 . .  .  . . .   . | D5 . . .  . . .  .  |
        D5  . .  .   . . .   . | B4 . . .  . . .  .  | A4 . .  .  . . .   . | E4 . . .  . . A4 .
        """;

    /// <summary>
    /// Dashes lengthen the chord before them: with 15 of them it lasts 16 steps, or 4 seconds. The
    /// count stops at the end of the text, so a dash there cannot tie over into the first bar.
    /// </summary>
    const string Strings = """
        B3+D4+F#4 - - - - - - - | - - - - - - - - | A3+D4+F#4 - - - - - - - | - - - - - - - - |
        G3+B3+D4  - - - - - - - | - - - - - - - - | A3+B3+E4  - - - - - - - | - - - - - - - - |
        B3+D4+F#4 - - - - - - - | - - - - - - - - | B3+E4+A4  - - - - - - - | - - - - - - - - |
        G3+B3+D4  - - - - - - - | - - - - - - - - | A3+B3+E4  - - - - - - - | - - - - - - - - |
        B3+D4+F#4 - - - - - - - | - - - - - - - - | B3+D4+F#4 - - - - - - - | - - - - - - - - |
        G3+B3+D4  - - - - - - - | - - - - - - - - | A3+B3+E4  - - - - - - - | - - - - - - - -
        """;

    const string Bass = """
        B2 . B2 B2 . B2 B2 . | B2 . B2 B2 . B2 A2 . | D3 . D3 D3 . D3 D3 . | D3 . D3 D3 . D3 A2 . |
        G2 . G2 G2 . G2 G2 . | G2 . G2 G2 . G2 G2 . | A2 . A2 A2 . A2 A2 . | A2 . A2 A2 . A2 A2 . |
        B2 . B2 B2 . B2 B2 . | B2 . B2 B2 . B2 B2 . | E3 . E3 E3 . E3 E3 . | E3 . E3 E3 . E3 D3 . |
        G2 . G2 G2 . G2 G2 . | G2 . G2 G2 . G2 G2 . | A2 . A2 A2 . A2 A2 . | A2 . A2 A2 . A2 A2 . |
        B2 . .  B2 . .  B2 . | B2 . .  B2 . .  B2 . | B2 . .  B2 . .  B2 . | B2 . .  B2 . .  A2 . |
        G2 . .  G2 . .  G2 . | G2 . .  G2 . .  G2 . | A2 . .  A2 . .  A2 . | A2 . .  A2 . .  A2 .
        """;

    public static MusicLoop Build()
    {
        var loop = new MusicLoop(beatsPerMinute: 120, bars: 24);
        loop.Play(Instruments.Harp, Melody, .42f, pan: .1f);
        // Only the melody is in the loop yet, so bass and strings stay dry. The copies come .75
        // seconds apart with shares of .28, .078 and .022.
        loop.Echo(beats: 1.5f, share: .28f);
        loop.Play(Instruments.Bass, Bass, .38f);
        loop.Play(Instruments.Strings, Strings, .05f, pan: -.6f);
        // The same chords again, .2 percent higher and on the other side. Near B3 that is about
        // half a hertz, enough to make the strings wide without sounding out of tune.
        loop.Play(
            (frequency, seconds) => Instruments.Strings(frequency * 1.002f, seconds),
            Strings,
            .05f,
            pan: .6f
        );
        loop.Beat(Instruments.Drum(Note.D2, .3f), "x.....o.x..o....", 1f);
        loop.Beat(Instruments.Drum(Note.A2, .22f), "...x..x....x..xo", .55f, pan: -.3f);
        loop.Beat(Instruments.Shaker(), "o.o.o.oo", .2f, pan: .4f);
        return loop.Finish(roomShare: .14f, roomTail: .9f, loudness: -29);
    }
}
