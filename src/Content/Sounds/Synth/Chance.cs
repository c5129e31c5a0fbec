namespace Ashbrand.Content.Sounds;

/// Small repeatable random source: the same seed always makes the same sound.
public sealed class Chance
{
    uint state;

    public Chance(uint seed)
    {
        state = seed * 2654435761u | 1;
        Next();
    }

    /// A number from 0 up to 1.
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) / 16777216f;
    }

    public float Between(float low, float high) => low + (high - low) * Next();

    /// The value itself, moved by at most the given share of it.
    public float Near(float value, float share) => value * Between(1 - share, 1 + share);

    public T Pick<T>(IReadOnlyList<T> choices) => choices[(int)(Next() * choices.Count)];
}
