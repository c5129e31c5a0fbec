namespace Ashbrand.Game.Shell;

/// <summary>
/// A tuning value that the publisher may set from afar, and what it is until he does. Each room lists its
/// own in one table, and reads them like ordinary numbers. `Shipped` is what this game comes with, where that
/// is another value than the publisher's own.
/// </summary>
public sealed record RemoteInt(string Key, int Default)
{
    public int? Shipped { get; init; }

    public int Value => PublisherExtension.GetRemoteInt(Key, RemoteConfig.Usual(Default, Shipped));

    public static implicit operator int(RemoteInt value) => value.Value;
}

/// <summary>Where a value could end the game for everybody, it has bounds.</summary>
public sealed record RemoteFloat(
    string Key,
    float Default,
    float Least = float.MinValue,
    float Most = float.MaxValue
)
{
    public float Value => Or(Default);

    /// <summary>For content that has a default of its own.</summary>
    public float Or(float otherwise) =>
        Math.Clamp(PublisherExtension.GetRemoteFloat(Key, otherwise), Least, Most);

    public static implicit operator float(RemoteFloat value) => value.Value;
}

public sealed record RemoteBool(string Key, bool Default)
{
    public bool? Shipped { get; init; }

    public bool Value =>
        PublisherExtension.GetRemoteBool(Key, RemoteConfig.Usual(Default, Shipped));

    public static implicit operator bool(RemoteBool value) => value.Value;
}

/// <summary>One that is set as a text, whatever is made of it.</summary>
public abstract record RemoteWords(string Key, string Default)
{
    public string? Shipped { get; init; }

    protected string Text =>
        PublisherExtension.GetRemoteString(Key, RemoteConfig.Usual(Default, Shipped));
}

public sealed record RemoteText(string Key, string Default) : RemoteWords(Key, Default)
{
    public string Value => Text;

    public static implicit operator string(RemoteText value) => value.Value;
}

/// <summary>
/// Several values in one text, "1,5,5", as a small record that gives them names. Its `Read` says what is
/// taken for an entry that is missing or no number.
/// </summary>
public sealed record RemoteRow<T>(string Key, string Default, Func<NumberRow, T> Read)
    : RemoteWords(Key, Default)
{
    public T Value => Read(new NumberRow(Text));

    public static implicit operator T(RemoteRow<T> row) => row.Value;
}

/// <summary>The entries of such a text by place.</summary>
public readonly struct NumberRow(string text)
{
    readonly string[] entries = text.Split(',');

    public float Float(int place, float missing) =>
        place < entries.Length && Numbers.TryRead(entries[place], out float number)
            ? number
            : missing;

    public int Int(int place, int missing) => (int)Float(place, missing);

    /// <summary>On above 0.</summary>
    public bool Flag(int place, bool missing) => Float(place, missing ? 1 : 0) > 0;
}

/// <summary>Any number of levels or counts in one text, "10,20,30". What is no number is left out.</summary>
public sealed record RemoteLevels(string Key, string Default) : RemoteWords(Key, Default)
{
    string[] Entries => Text.Split(',');

    public IEnumerable<int> Value
    {
        get
        {
            foreach (string entry in Entries)
                if (Numbers.TryRead(entry, out int number))
                    yield return number;
        }
    }

    /// <summary>Where the list ends; null when it ends in nonsense.</summary>
    public int? Last => Numbers.TryRead(Entries[^1], out int number) ? number : null;
}
