namespace Ashbrand.Game.Presentation;

/// The same sound again and again, a little higher each time.
sealed class PitchRow
{
    const float Step = .05f;

    string key = "";
    float pitch = 1;

    public float Next(string name)
    {
        if (key != name)
            pitch = 1;
        key = name;
        float now = pitch;
        pitch += Step;
        return now;
    }

    public void StartAt(string name, float start) => (key, pitch) = (name, start);

    /// Another sound sends the row back to its start without beginning one of its own.
    public void Interrupt(string name)
    {
        if (key == "")
            key = name;
        else if (key != name)
            pitch = 1;
    }

    public void Reset() => (key, pitch) = ("", 1);
}
