namespace Ashbrand.Engine;

/// <summary>A value that the finger sets by its place between the left and the right end.</summary>
public sealed class Slider : Element
{
    public float Value;
    public float Least;
    public float Most = 1;
    public bool Usable = true;
    public Listeners<float> Changed = new();

    public Slider() => TakesHits = true;

    /// <summary>Where the value stands between both ends, 0 to 1.</summary>
    public float Share => Most > Least ? Math.Clamp((Value - Least) / (Most - Least), 0, 1) : 0;

    internal void Follow(Vector2 finger)
    {
        if (!IsRunning || !Usable || Get<Area>() is not { } area)
            return;
        var rect = area.Rect;
        if (rect.Width <= 0)
            return;
        float share = Math.Clamp((finger.X - rect.X) / rect.Width, 0, 1);
        float value = Least + (Most - Least) * share;
        if (value == Value)
            return;
        Value = value;
        Changed.Raise(value);
    }
}
