namespace Ashbrand.Engine;

/// One request. Headers go out exactly as given.
public sealed class HttpCall
{
    public string Method { get; init; } = "POST";
    public required string Address { get; init; }
    public List<(string Name, string Value)> Headers { get; init; } = [];
    public byte[] Body { get; init; } = [];

    /// Real time; 0 is no limit.
    public float Seconds { get; init; }
}
