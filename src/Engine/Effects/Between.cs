namespace Ashbrand.Engine;

/// <summary>A number that is picked anew between two ends. A single number stands for itself.</summary>
public readonly record struct Between(float From, float To)
{
    public static implicit operator Between(float value) => new(value, value);

    public float At(float share) => From + (To - From) * share;
}
