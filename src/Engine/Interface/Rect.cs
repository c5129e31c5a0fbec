/*
 * Describes an upright rectangle by its lower left corner and its size; every edge is derived from
 * them. It can't be changed, so moving, growing and cutting return a new one. Sizes aren't checked
 * and may become negative.
 */
namespace Ashbrand.Engine;

/// <summary>Left, bottom, width and height in interface units; y goes up.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Left => X;
    public float Right => X + Width;
    public float Bottom => Y;
    public float Top => Y + Height;
    public Vector2 Centre => new(X + Width / 2, Y + Height / 2);
    public Vector2 Size => new(Width, Height);

    public static Rect Around(Vector2 centre, float width, float height) =>
        new(centre.X - width / 2, centre.Y - height / 2, width, height);

    public static Rect Around(Vector2 centre, float radius) =>
        Around(centre, radius * 2, radius * 2);

    /// <summary>
    /// The edges count too, so a point on a shared edge is held by both neighbours.
    /// </summary>
    public bool Holds(Vector2 point) =>
        point.X >= X && point.X <= X + Width && point.Y >= Y && point.Y <= Y + Height;

    public Rect Lower(float distance) => this with { Y = Y - distance };

    public Rect Grow(float amount) => Grow(amount, amount);

    /// <summary>
    /// Both sides move, so the centre stays: a width of 100 grown by 10 is 120.
    /// </summary>
    public Rect Grow(float x, float y) => new(X - x, Y - y, Width + 2 * x, Height + 2 * y);

    public Rect Shrink(float amount) => Grow(-amount, -amount);

    public Rect TopPart(float height) => new(X, Top - height, Width, height);

    public Rect BottomPart(float height) => this with { Height = height };

    public Rect LeftPart(float width) => this with { Width = width };

    public Rect RightPart(float width) => new(Right - width, Y, width, Height);

    /// <summary>What both have in common; nothing where they don't meet.</summary>
    public Rect Common(Rect other)
    {
        float left = MathF.Max(X, other.X);
        float bottom = MathF.Max(Y, other.Y);
        // From 0 to 10 and from 6 to 20 share 4, starting at 6. From 12 to 20 the difference would
        // be -2, which becomes 0.
        float width = MathF.Max(0, MathF.Min(Right, other.Right) - left);
        float height = MathF.Max(0, MathF.Min(Top, other.Top) - bottom);
        return new Rect(left, bottom, width, height);
    }

    /// <summary>The smallest upright rectangle around this one after a change of place.</summary>
    public Rect Through(Matrix3x2 change)
    {
        var middle = Vector2.Transform(Centre, change);
        // Each side adds its reach along the axis, whatever its sign: turned by 90 degrees, 100 by
        // 40 becomes 40 by 100.
        float width = MathF.Abs(Width * change.M11) + MathF.Abs(Height * change.M21);
        float height = MathF.Abs(Width * change.M12) + MathF.Abs(Height * change.M22);
        return Around(middle, width, height);
    }
}
