namespace Ashbrand.Engine;

public enum Align
{
    Left,
    Centre,
    Right,
}

/// The rectangle of an element. The picture is always 1080 wide, its origin is bottom left, y goes
/// up. An area without a parent area is a full-screen canvas of its own.
public sealed class Area : Component
{
    /// Shares of the parent that the corners hang on.
    public Vector2 AnchorMin = new(.5f, .5f);
    public Vector2 AnchorMax = new(.5f, .5f);

    /// The point of the area that `Offset` places; changing it at run time keeps the position.
    public Vector2 Pivot = new(.5f, .5f);
    public Vector2 Offset;

    /// What it has beyond the distance of its anchors.
    public Vector2 Size = new(100, 100);

    /// For canvases: the higher one is drawn later.
    public int Order;

    /// Stands in the world at its entity's place, this many metres a unit; takes no hits.
    public float MetresPerUnit;

    /// In interface units on the screen.
    public Rect Rect => throw new NotImplementedException();
}

/// Left, bottom, width and height; y goes up.
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public Vector2 Centre => new(X + Width / 2, Y + Height / 2);

    public bool Holds(Vector2 point) =>
        point.X >= X && point.X <= X + Width && point.Y >= Y && point.Y <= Y + Height;
}

/// What an element takes hits with; `TakesHits` starts on only where a finger is expected.
public abstract class Element : Component
{
    public bool TakesHits;
}

/// An image, a camera's picture or a drawn box.
public sealed class Picture : Element
{
    public object? Image;
    public Colour Colour = Colour.White;

    /// 0 to 1; kept as it is, drawn clamped.
    public float Fill = 1;
}

/// Plain text, several lines, no markup.
public sealed class Label : Element
{
    public string Text = "";
    public float Size = 40;
    public Align Align = Align.Centre;
    public Colour Colour = Colour.White;
}

public sealed class Button : Element
{
    /// Whether a click does anything.
    public bool Usable = true;
    public Listeners Clicked = new();

    /// Runs the listeners whatever its state.
    public void Press() => Clicked.Raise();
}

public sealed class Slider : Element
{
    public float Value;
    public Listeners<float> Changed = new();
}

/// Opacity of a tree.
public sealed class Group : Component
{
    public float Opacity = 1;
}

/// Lays its shown children out in order.
public sealed class Stack : Component
{
    public bool Vertical = true;
    public float Gap;
}

/// Leaves an element out of its parent's stack.
public sealed class OutOfLayout : Component;

public sealed class Scroll : Element
{
    /// 1 is the top, 0 the bottom.
    public float Place = 1;

    public void Refresh() => throw new NotImplementedException();
}

/// Shows the models below it inside its area, with their own light.
public sealed class Preview : Component
{
    protected internal override void OnSwitchedOn() => Stage.Previews.Add(this);

    protected internal override void OnSwitchedOff() => Stage.Previews.Remove(this);
}

/// Particles that fly from a point of the screen to an area.
public sealed class Burst : Component
{
    public Area? Goal;

    /// Once a play, at the first arrival.
    public Listeners Arrived = new();

    public void Play(Vector2 from, int count) => throw new NotImplementedException();
}

public static class Interface
{
    /// Always 1080 wide; the height follows the window.
    public static Vector2 Size { get; set; } = new(1080, 1920);

    /// Fills the list with the elements below a point, topmost first.
    public static void Hits(Vector2 point, List<Entity> list) =>
        throw new NotImplementedException();

    internal static void LayOut() { }
}
