/*
 * Turns the samples and counts of a tape into lines of text when ToString is called. Samples lie
 * left and right in turn: LoudnessOf cuts them into blocks, Average makes one figure of the blocks
 * that are loud enough, and PeakOf goes through the samples themselves. Nothing is kept between
 * calls, so the text tells what the tape holds at that moment.
 */
using System.Text;
using Ashbrand.Content.Sounds;

namespace Ashbrand.Ears;

/// <summary>The figures of a tape, in the words in which the goals are set.</summary>
sealed class Report(Tape tape, Events events)
{
    const float Moment = .4f;
    const float Passage = 3;

    /// <summary>Quieter blocks count as silence; others may be so much below the average.</summary>
    const float Silence = -70;
    const float Gate = 10;

    const int SoundsListed = 8;

    public override string ToString()
    {
        var passages = LoudnessOf(tape.All, Passage);
        var text = new StringBuilder();
        text.AppendLine($"{tape.Seconds:0} s, at most {tape.MostVoices} voices at once");
        text.AppendLine($"loudness {Average(tape.All):0.0} LUFS");
        text.AppendLine(
            $"quietest and loudest 3 s {Place(passages, passages.Min())}, {Place(passages, passages.Max())}"
        );
        text.AppendLine($"loudest 0.4 s {LoudnessOf(tape.All, Moment).Max():0}");
        text.AppendLine($"true peak {PeakOf(tape.All):0.0} dB");
        text.AppendLine($"effects over music {Average(tape.Effects) - Average(tape.Music):0.0} dB");
        text.AppendLine(
            $"the same again within a second {tape.Repeats:0 %}: {Most(tape.MostRepeated)}"
        );
        text.AppendLine($"highest note of a row {tape.HighestNote:0} Hz");
        text.AppendLine($"silent {string.Join(", ", events.Silent.DefaultIfEmpty("nothing"))}");
        text.AppendLine($"fullest frame {string.Join(", ", tape.MostStarts)}");
        text.AppendLine($"twice in a frame {string.Join(", ", tape.Doubled)}");
        var often = tape.Starts.OrderByDescending(it => it.Value);
        text.Append($"most often {Most(often.Select(it => (it.Key, it.Value)))}");
        return text.ToString();
    }

    static string Most(IEnumerable<(string Name, int Count)> sounds) =>
        string.Join(", ", sounds.Take(SoundsListed).Select(it => $"{it.Name} {it.Count}"));

    /// <summary>
    /// The loudness must come from this very list, as Min and Max give it, for IndexOf compares
    /// exactly. Index 4 is told as 12 s, and of equal passages the first.
    /// </summary>
    static string Place(List<float> passages, float loudness) =>
        $"{loudness:0.0} at {passages.IndexOf(loudness) * Passage:0} s";

    /// <summary>Without the silence, as broadcasters measure it.</summary>
    static float Average(List<float> samples)
    {
        // Samples too short for one block come as Silence itself, which is not above Silence, so
        // they end as Silence here.
        var heard = LoudnessOf(samples, Moment).Where(it => it > Silence).ToList();
        if (heard.Count == 0)
            return Silence;
        // Blocks of -40 and -10 have a mean of -13, so the gate is at -23 and the answer is -10.
        // The loudest block is never below the mean, so something always passes.
        float gate = Mean(heard) - Gate;
        return Mean([.. heard.Where(it => it > gate)]);
    }

    /// <summary>
    /// Averages power, not decibels: -20 and -10 are .01 and .1, on average .055, or -12.6.
    /// </summary>
    static float Mean(List<float> loudness) =>
        10 * MathF.Log10(loudness.Average(it => MathF.Pow(10, it / 10)));

    static List<float> LoudnessOf(List<float> samples, float seconds)
    {
        int length = (int)(seconds * Clip.SampleRate);
        var loudness = new List<float>();
        var (left, right) = (new float[length], new float[length]);
        // The length is that of one channel, so a block takes twice as many samples. A rest
        // shorter than a block is left out.
        for (int start = 0; start + 2 * length <= samples.Count; start += 2 * length)
        {
            for (int i = 0; i < length; i++)
                (left[i], right[i]) = (samples[start + 2 * i], samples[start + 2 * i + 1]);
            loudness.Add(Loudness.OfMusic(left, right));
        }
        return loudness.Count > 0 ? loudness : [Silence];
    }

    /// <summary>Also between the samples, where a loudspeaker goes through a curve.</summary>
    static float PeakOf(List<float> samples)
    {
        // Keeps the logarithm finite: without any sound the answer is -120 dB.
        float peak = 1e-6f;
        // Neighbours in a channel are two apart. There 0, 1, 1, 0 gives 18 / 16 = 1.125 half way,
        // about 1 dB over full scale.
        for (int i = 2; i + 4 < samples.Count; i++)
        {
            // Half way between two samples of a channel.
            float between =
                (9 * (samples[i] + samples[i + 2]) - samples[i - 2] - samples[i + 4]) / 16;
            peak = MathF.Max(peak, MathF.Max(MathF.Abs(samples[i]), MathF.Abs(between)));
        }
        return 20 * MathF.Log10(peak);
    }
}
