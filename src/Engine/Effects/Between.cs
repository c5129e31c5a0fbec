namespace Ashbrand.Engine;

/// A number that is picked anew between two ends. A single number stands for itself.
public readonly record struct Between(float From, float To)
{
    public static implicit operator Between(float value) => new(value, value);

    public float At(float share) => From + (To - From) * share;
}
