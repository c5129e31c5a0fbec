using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Ashbrand.Engine;

/// <summary>A text as it was saved. The time is also that of its file.</summary>
readonly record struct SavedText(string Text, DateTime Time);

/// <summary>
/// All saved texts together, in two files that take turns: while one is written, the other still holds
/// the state before. Each begins with a sum over its content, so a damaged one is noticed.
/// </summary>
sealed class Journal(string folder, Disk disk)
{
    static readonly string[] names = ["Journal.1", "Journal.2"];
    static readonly JsonSerializerOptions plainly = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>No game gets there, and the numbers after it still fit.</summary>
    const long MostSteps = long.MaxValue / 2;

    long number;

    /// <summary>`Copies` has the sum of each file that lay beside the journal when it was written.</summary>
    sealed record State(
        long Number,
        Dictionary<string, SavedText> Texts,
        Dictionary<string, string>? Copies
    );

    /// <summary>The newest whole state; empty when there is none. Older games noted no sums.</summary>
    public (Dictionary<string, SavedText> Texts, Dictionary<string, string>? Copies) Read()
    {
        var newest = new State(0, [], null);
        (string Name, Exception Why)? unread = null;
        foreach (string name in names)
            try
            {
                if (Read(name) is { } state && state.Number > newest.Number)
                    newest = state;
            }
            catch (Exception failure) when (Disk.Refuses(failure) && unread == null)
            {
                unread = (name, failure);
            }
        if (unread is var (half, why))
            GoOnWithout(half, why, newest);
        number = newest.Number;
        return (newest.Texts, newest.Copies);
    }

    /// <summary>
    /// The other half is enough, unless this one may come back with something newer: then nothing is touched.
    /// </summary>
    void GoOnWithout(string unread, Exception why, State read)
    {
        string path = Path.Join(folder, unread);
        string other = Path.Join(folder, names.First(name => name != unread));
        if (read.Number == 0 || disk.TimeOf(path) > disk.TimeOf(other))
            throw new IOException(why.Message, why);
        string aside = Files.FreeName(path, disk.Exists);
        disk.Move(path, aside);
        Log.Warning(
            $"{unread} can't be read and is kept as {Path.GetFileName(aside)}: {why.Message}"
        );
    }

    /// <summary>
    /// Of the newest text. The file has it too: halves with the same texts are equally old, and who can't
    /// read one of them knows whether it has more.
    /// </summary>
    static DateTime TimeOf(Dictionary<string, SavedText> texts) =>
        texts.Values.Select(saved => saved.Time).DefaultIfEmpty(DateTime.UnixEpoch).Max();

    /// <summary>Fails when the disk refuses: only what was read can be broken.</summary>
    State? Read(string name)
    {
        if (disk.Find(Path.Join(folder, name)) is not { } content)
            return null;
        var state = StateIn(content);
        if (state == null)
            Log.Warning($"{name} is damaged and isn't used.");
        return state;
    }

    static State? StateIn(ReadOnlySpan<byte> content)
    {
        int length = SHA256.HashSizeInBytes * 2;
        if (content.Length <= length || !content[..length].SequenceEqual(SumOf(content[length..])))
            return null;
        try
        {
            var state = JsonSerializer.Deserialize<State>(content[length..], plainly);
            return
                state is { Number: > 0 and < MostSteps, Texts: { } texts }
                && texts.Values.All(saved => saved.Text != null)
                ? state
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>When it returns, the state is there after a power cut.</summary>
    public void Write(Dictionary<string, SavedText> texts, Dictionary<string, string>? copies)
    {
        var next = new State(number + 1, texts, copies);
        byte[] state = JsonSerializer.SerializeToUtf8Bytes(next, plainly);
        string path = Path.Join(folder, names[(number + 1) % names.Length]);
        disk.WriteForGood(path, [.. SumOf(state), .. state], TimeOf(texts));
        number++;
    }

    public static string SumOf(string text) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    static byte[] SumOf(ReadOnlySpan<byte> content) =>
        Encoding.ASCII.GetBytes(Convert.ToHexString(SHA256.HashData(content)));
}
