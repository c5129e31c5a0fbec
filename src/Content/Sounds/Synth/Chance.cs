namespace Ashbrand.Content.Sounds;

/// <summary>Small repeatable random source: the same seed always makes the same sound.</summary>
public sealed class Chance
{
    uint state;

    public Chance(uint seed)
    {
        state = seed * 2654435761u | 1;
        Next();
    }

    /// <summary>A number from 0 up to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) / 16777216f;
    }

    public float Between(float low, float high) => low + (high - low) * Next();

    /// <summary>The value itself, moved by at most the given share of it.</summary>
    public float Near(float value, float share) => value * Between(1 - share, 1 + share);

    public T Pick<T>(IReadOnlyList<T> choices) => choices[(int)(Next() * choices.Count)];
}
