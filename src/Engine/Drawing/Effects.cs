namespace Ashbrand.Engine;

/// A cloud of small things that fly and fade. The fields say how each is born and lives.
public sealed class Particles : Component
{
    public Colour StartColour = Colour.White;
    public float SpeedFactor = 1;
    public bool PlaysAtStart = true;
    public bool Loops;

    /// Templates carry it, since no caller removes them.
    public bool RemoveWhenDone;

    public bool IsPlaying => throw new NotImplementedException();

    public void Play(bool children = true) => throw new NotImplementedException();

    public void Stop(bool children = true) => throw new NotImplementedException();

    public void Restart(bool children = true) => throw new NotImplementedException();

    public void Clear(bool children = true) => throw new NotImplementedException();
}

/// A ribbon behind a moving thing. It starts anew whenever it is switched on or cleared.
public sealed class Trail : Component
{
    public Gradient Colours = new();
    public float Seconds = .3f;
    public float Width = .2f;

    public void Clear() => throw new NotImplementedException();
}

/// A line through points of the entity's own space.
public sealed class Line : Component
{
    public List<Vector3> Points = [];
    public Colour Colour = Colour.White;
    public float Width = .05f;
}

/// Letters that stand in the world.
public sealed class WorldText : Component
{
    public string Text = "";
    public Vector2 Box = new(4, 1);

    /// Height of a letter in metres.
    public float Height = 1;
    public Align Align = Align.Centre;
    public Colour Colour = Colour.White;
    public Colour Edge = Colour.Of(0x2B2468);
    public float Tilt;
}

/// A number that rises from a place, fades and removes itself. It is the template.
public sealed class FloatingNumber : Component
{
    public float Seconds = .9f;
    public float Rise = 1.2f;

    public FloatingNumber Show(float number, Vector3 at) => throw new NotImplementedException();

    /// With a text instead of the number.
    public FloatingNumber Show(string text, Vector3 at) => throw new NotImplementedException();
}

static class Effects
{
    public static void Run() { }
}
