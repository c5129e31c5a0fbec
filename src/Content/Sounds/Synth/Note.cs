namespace Ashbrand.Content.Sounds;

/// <summary>
/// The game's one scale: D, E, F sharp, A, B. Any of these notes sound well together,
/// so effects, coins and music never quarrel, whatever the player does.
/// </summary>
public static class Note
{
    public static readonly float D2 = Frequency("D2");
    public static readonly float FSharp2 = Frequency("F#2");
    public static readonly float A2 = Frequency("A2");
    public static readonly float B2 = Frequency("B2");
    public static readonly float D3 = Frequency("D3");
    public static readonly float E3 = Frequency("E3");
    public static readonly float A3 = Frequency("A3");
    public static readonly float B3 = Frequency("B3");
    public static readonly float D4 = Frequency("D4");
    public static readonly float E4 = Frequency("E4");
    public static readonly float FSharp4 = Frequency("F#4");
    public static readonly float A4 = Frequency("A4");
    public static readonly float B4 = Frequency("B4");
    public static readonly float D5 = Frequency("D5");
    public static readonly float E5 = Frequency("E5");
    public static readonly float FSharp5 = Frequency("F#5");
    public static readonly float A5 = Frequency("A5");
    public static readonly float B5 = Frequency("B5");
    public static readonly float D6 = Frequency("D6");
    public static readonly float E6 = Frequency("E6");
    public static readonly float A6 = Frequency("A6");
    public static readonly float B6 = Frequency("B6");
    public static readonly float D7 = Frequency("D7");
    public static readonly float E7 = Frequency("E7");
    public static readonly float FSharp7 = Frequency("F#7");
    public static readonly float A7 = Frequency("A7");

    /// <summary>Notes for glitter and shards, from which chance may pick.</summary>
    public static readonly float[] High = [A6, B6, D7, E7, FSharp7, A7];

    const float TuningFork = 440;
    const int StepsInOctave = 12;
    const int TuningForkStep = 4 * StepsInOctave + 9;

    /// <summary>Reads a name such as "F#5" and gives its frequency in hertz.</summary>
    public static float Frequency(string name)
    {
        int octave = name[^1] - '0';
        int step = octave * StepsInOctave + StepOf(name[..^1]);
        return TuningFork * MathF.Pow(2, (step - TuningForkStep) / (float)StepsInOctave);
    }

    static int StepOf(string letter) =>
        letter switch
        {
            "D" => 2,
            "E" => 4,
            "F#" => 6,
            "G" => 7,
            "A" => 9,
            "B" => 11,
            _ => throw new ArgumentException(
                $"\"{letter}\" is not a note of the game's key",
                nameof(letter)
            ),
        };
}
