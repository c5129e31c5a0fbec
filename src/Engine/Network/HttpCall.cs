namespace Ashbrand.Engine;

/// <summary>One request. Headers go out exactly as given.</summary>
public sealed class HttpCall
{
    public string Method { get; init; } = "POST";
    public required string Address { get; init; }
    public List<(string Name, string Value)> Headers { get; init; } = [];
    public byte[] Body { get; init; } = [];

    /// <summary>Real time; 0 is no limit.</summary>
    public float Seconds { get; init; }
}
