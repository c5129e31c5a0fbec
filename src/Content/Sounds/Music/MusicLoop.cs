namespace Ashbrand.Content.Sounds;

/// <summary>Plays one note; instruments that cannot hold a note ignore the length.</summary>
public delegate Clip Instrument(float frequency, float seconds);

/// <summary>
/// A piece of music bent into a circle: whatever rings past the end is heard at the beginning,
/// so no ear finds the place where it starts again.
/// </summary>
public sealed class MusicLoop
{
    const int BeatsInBar = 4;
    const int StepsInBeat = 2;
    const string Silence = ".";
    const string Held = "-";
    const char BarLine = '|';

    /// <summary>Nobody plays exactly on the beat; so many seconds late at most.</summary>
    const float Looseness = .009f;

    readonly int steps;
    readonly float stepSeconds;
    readonly Chance chance = new(7);

    public MusicLoop(float beatsPerMinute, int bars)
    {
        steps = bars * BeatsInBar * StepsInBeat;
        stepSeconds = 60 / beatsPerMinute / StepsInBeat;
        Left = new float[Clip.SamplesIn(steps * stepSeconds)];
        Right = new float[Left.Length];
    }

    public float[] Left { get; }
    public float[] Right { get; }

    /// <summary>
    /// Plays a line written as text. Each word is half a beat: a note such as F#4, several notes
    /// joined by +, a dash that holds the last ones, or a dot for silence. Bar lines are only for the reader.
    /// A line that is shorter than the piece is repeated.
    /// `pan`: -1 is left, 0 the middle, 1 right.
    /// </summary>
    public void Play(Instrument instrument, string line, float volume, float pan = 0)
    {
        var words = line.Replace(BarLine, ' ')
            .Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        var played = new Dictionary<(string Note, int Length), Clip>();
        for (int step = 0; step < steps; step++)
        {
            int place = step % words.Length;
            if (words[place] is Silence or Held)
                continue;
            int length = 1 + words.Skip(place + 1).TakeWhile(word => word == Held).Count();
            foreach (string note in words[place].Split('+'))
            {
                if (!played.TryGetValue((note, length), out Clip? clip))
                {
                    clip = instrument(Note.Frequency(note), length * stepSeconds);
                    played.Add((note, length), clip);
                }

                AddOnStep(clip, step, volume, pan);
            }
        }
    }

    /// <summary>Plays a drum. Each letter is half a beat: x loud, o soft, anything else silent.</summary>
    public void Beat(Clip drum, string pattern, float volume, float pan = 0)
    {
        for (int step = 0; step < steps; step++)
        {
            switch (pattern[step % pattern.Length])
            {
                case 'x':
                    AddOnStep(drum, step, volume, pan);
                    break;
                case 'o':
                    AddOnStep(drum, step, volume / 2, pan);
                    break;
            }
        }
    }

    /// <summary>Lets everything so far come back from the other side, three times and ever quieter.</summary>
    public void Echo(float beats, float share)
    {
        int delay = Clip.SamplesIn(beats * StepsInBeat * stepSeconds);
        float[] dryLeft = [.. Left];
        float[] dryRight = [.. Right];
        AddShifted(dryRight, Left, delay, share);
        AddShifted(dryLeft, Right, delay, share);
        AddShifted(dryLeft, Left, delay * 2, share * share);
        AddShifted(dryRight, Right, delay * 2, share * share);
        AddShifted(dryRight, Left, delay * 3, share * share * share);
        AddShifted(dryLeft, Right, delay * 3, share * share * share);
    }

    /// <summary>Adds the room and brings the piece to its loudness.</summary>
    public MusicLoop Finish(float roomShare, float roomTail, float loudness)
    {
        AddRoom(Left, roomShare, roomTail);
        AddRoom(Right, roomShare, roomTail * 1.07f);
        float missing = loudness - Loudness.OfMusic(Left, Right);
        Sounds.Finish.Amplify(Left, missing);
        Sounds.Finish.Amplify(Right, missing);
        return this;
    }

    public SoundClip ToClip(string name)
    {
        var samples = new float[Left.Length * 2];
        for (int index = 0; index < Left.Length; index++)
            (samples[index * 2], samples[index * 2 + 1]) = (Left[index], Right[index]);
        return new SoundClip(name, samples, Clip.SampleRate, channels: 2);
    }

    void AddOnStep(Clip clip, int step, float volume, float pan)
    {
        float late = chance.Between(0, Looseness);
        float played = chance.Near(volume, .12f);
        float angle = (pan + 1) * MathF.PI / 4;
        int place = Clip.SamplesIn(step * stepSeconds + late);
        AddShifted(clip.Samples, Left, place, played * MathF.Cos(angle));
        AddShifted(clip.Samples, Right, place, played * MathF.Sin(angle));
    }

    /// <summary>
    /// Lays samples over others from a given place on; behind the end it goes on at the beginning.
    /// </summary>
    static void AddShifted(float[] source, float[] target, int place, float volume)
    {
        place %= target.Length;
        foreach (float sample in source)
        {
            target[place] += sample * volume;
            place++;
            if (place == target.Length)
                place = 0;
        }
    }

    /// <summary>
    /// The room hears the end of the piece first, so that its echo is there when the piece begins.
    /// </summary>
    static void AddRoom(float[] samples, float share, float tail)
    {
        var room = new Room(tail);
        for (int index = samples.Length - Clip.SamplesIn(tail * 2); index < samples.Length; index++)
            room.Next(samples[index]);
        for (int index = 0; index < samples.Length; index++)
            samples[index] += share * room.Next(samples[index]);
    }
}
