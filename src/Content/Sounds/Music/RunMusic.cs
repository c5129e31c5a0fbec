/*
 * Builds a 38.4-second loop of 16 bars with steps of .3 seconds. Melody and Answer go in first and
 * are echoed together; chords, bass and beat follow dry, and Finish adds the room and the loudness
 * to all of it. Each text has 128 words: one word too few would make its line start over early and
 * slip against the others.
 */
namespace Ashbrand.Content.Sounds;

/// <summary>The road: a thumb piano strolls over a light beat.</summary>
public static class RunMusic
{
    const string Melody = """
        A4  . B4 D5 . B4  A4 . | F#4 . . E4 D4 . .  .  | A4 . B4 D5 . E5  D5 . | B4 . . A4 . .  .  .  |
        B4  . D5 B4 . A4  B4 . | D5  . . E5 .  D5 B4 . | A4 . B4 A4 . F#4 E4 . | E4 . . .  . .  A4 B4 |
        D5  . . F#5 . E5  D5 . | B4  . . .  .  .  A4 B4 | D5 . . E5 . D5  B4 . | D5 . . .  . .  A4 B4 |
        D5  . . F#5 . E5  D5 . | E5  . . D5 .  B4 A4 . | B4 . D5 B4 . A4 F#4 . | E4 . . .  . .  .  .
        """;

    /// <summary>
    /// No note here starts on the same step as one of Melody, so the two take turns. Check this
    /// when moving notes in either.
    /// </summary>
    const string Answer = """
        . . . . . . . . | . . . . . F#5 A5 . | . . . . . . . . | . . . . . D5 F#5 . |
        . . . . . . . . | . . . . . .   .  . | . . . . . . . . | . . . E5 . A5 .  . |
        . . . . . . . . | . . F#5 . D5 . . . | . . . . . . . . | . . B5 . A5 . .  . |
        . . . . . . . . | . . . . . .   .  . | . . . . . . . . | . . A5 . B5 . A5 .
        """;

    /// <summary>
    /// The full chord falls on the second beat and the smaller one on the fourth, between the drum
    /// strokes on the first and third.
    /// </summary>
    const string Chords = """
        . . D4+F#4+A4 . . . D4+F#4 . | . . D4+F#4+A4 . . . D4+F#4 . |
        . . D4+F#4+B4 . . . D4+F#4 . | . . D4+F#4+B4 . . . D4+F#4 . |
        . . D4+G4+B4  . . . D4+G4  . | . . D4+G4+B4  . . . D4+G4  . |
        . . E4+A4+B4  . . . E4+A4  . | . . E4+A4+B4  . . . E4+A4  . |
        . . D4+F#4+B4 . . . D4+F#4 . | . . D4+F#4+B4 . . . D4+F#4 . |
        . . D4+G4+B4  . . . D4+G4  . | . . D4+G4+B4  . . . D4+G4  . |
        . . D4+F#4+A4 . . . D4+F#4 . | . . E4+A4+B4  . . . E4+A4  . |
        . . D4+G4+B4  . . . D4+G4  . | . . E4+A4+B4  . . . E4+A4  .
        """;

    const string Bass = """
        D3 . . A2 . . D3 . | D3 . . A2 . . A2 . | B2 . . F#2 . . B2 . | B2 . . F#2 . . B2 . |
        G2 . . D3 . . G2 . | G2 . . D3 . . G2 . | A2 . . E3  . . A2 . | A2 . . E3  . . A2 . |
        B2 . . F#2 . . B2 . | B2 . . F#2 . . A2 . | G2 . . D3 . . G2 . | G2 . . D3 . . A2 . |
        D3 . . A2 . . D3 . | A2 . . E3 . . A2 . | G2 . . D3 . . G2 . | A2 . . E3 . . A2 .
        """;

    public static MusicLoop Build()
    {
        var loop = new MusicLoop(beatsPerMinute: 100, bars: 16);
        loop.Play(Instruments.ThumbPiano, Melody, .5f, pan: -.1f);
        loop.Play(Instruments.MusicBox, Answer, .3f, pan: .5f);
        // The copies follow .9 seconds apart, which is three steps, so they land on the grid
        // again. Moving this call below the chords would echo those as well.
        loop.Echo(beats: 1.5f, share: .25f);
        loop.Play(Instruments.Marimba, Chords, .34f, pan: .3f);
        loop.Play(Instruments.Bass, Bass, .5f);
        loop.Beat(Instruments.Drum(Note.D2, .22f), "x...x...", .6f);
        // Strikes only in the second half of each beat. The x after the second and fourth beat is
        // twice as loud as the o.
        loop.Beat(Instruments.Shaker(), ".o.x.o.x", .2f, pan: -.4f);
        return loop.Finish(roomShare: .14f, roomTail: .8f, loudness: -29);
    }
}
