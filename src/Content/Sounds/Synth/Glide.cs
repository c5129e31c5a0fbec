namespace Ashbrand.Content.Sounds;

/// <summary>
/// A frequency that slides from one value to another and stays there.
/// It moves by equal musical steps in equal times. A plain number is a glide that stands still.
/// </summary>
public readonly record struct Glide(float From, float To, float Seconds)
{
    public static implicit operator Glide(float steady) => new Glide(steady, steady, 0);

    public float At(float time)
    {
        if (time >= Seconds)
            return To;
        return From * MathF.Pow(To / From, time / Seconds);
    }
}
