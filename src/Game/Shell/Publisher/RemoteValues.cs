namespace Ashbrand.Game.Shell;

/// <summary>
/// A tuning value that the publisher may set from afar, and what it is until he does. Each room lists its
/// own in one table, and reads them like ordinary numbers.
/// </summary>
public sealed record RemoteInt(string Key, int Default)
{
    public int Value => PublisherExtension.GetRemoteInt(Key, Default);

    public static implicit operator int(RemoteInt value) => value.Value;
}

public sealed record RemoteFloat(string Key, float Default)
{
    public float Value => Or(Default);

    /// <summary>For content that has a default of its own.</summary>
    public float Or(float otherwise) => PublisherExtension.GetRemoteFloat(Key, otherwise);

    public static implicit operator float(RemoteFloat value) => value.Value;
}

public sealed record RemoteBool(string Key, bool Default)
{
    public bool Value => PublisherExtension.GetRemoteBool(Key, Default);

    public static implicit operator bool(RemoteBool value) => value.Value;
}

public sealed record RemoteText(string Key, string Default)
{
    public string Value => PublisherExtension.GetRemoteString(Key, Default);

    public static implicit operator string(RemoteText value) => value.Value;
}

/// <summary>
/// Several numbers in one text, as "1,5,5". An entry that is missing or no number is the default at its
/// place. Who reads one gives the places names, in a small record.
/// </summary>
public sealed record RemoteNumbers(string Key, params float[] Defaults)
{
    public float this[int place]
    {
        get
        {
            string[] entries = PublisherExtension.GetRemoteString(Key, "").Split(',');
            return place < entries.Length && Numbers.TryRead(entries[place], out float number)
                ? number
                : Defaults[place];
        }
    }
}
