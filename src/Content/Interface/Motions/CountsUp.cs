namespace Ashbrand.Content.Interface;

/// <summary>A number that runs to its new value, fast first, then slower.</summary>
public sealed class CountsUp : Component
{
    /// <summary>Around the number, as in "+{0}".</summary>
    public string Format = "{0}";

    float from;
    float to;
    float time = Motion.CountTime;

    public void Show(float value, float start = 0)
    {
        from = start;
        to = value;
        time = 0;
        Write();
    }

    protected override void OnFrame()
    {
        if (time >= Motion.CountTime)
            return;
        time += Clock.RealDelta;
        Write();
    }

    void Write()
    {
        float rest = 1 - Motion.Share(time, Motion.CountTime);
        float value = to + (from - to) * rest * rest * rest;
        if (Get<Label>() is { } label)
            label.Text = string.Format(Format, Numbers.Text(MathF.Round(value), "#,0"));
    }
}
