namespace Ashbrand.Content.Interface;

/// <summary>
/// Where an element stands in the one around it, in interface units. Distances from an edge count
/// inwards to the middle of the element, so it turns and grows about its middle.
/// </summary>
public readonly record struct Spot(
    Vector2 AnchorMin,
    Vector2 AnchorMax,
    Vector2 Offset,
    Vector2 Size
)
{
    /// <summary>Fills the whole element.</summary>
    public static readonly Spot All = Inside(0);

    public static Spot Middle(float x, float y, float width, float height) =>
        Hang(.5f, .5f, x, y, width, height);

    public static Spot Middle(float width, float height) => Middle(0, 0, width, height);

    public static Spot Top(float down, float width, float height, float x = 0) =>
        Hang(.5f, 1, x, -down, width, height);

    public static Spot Bottom(float up, float width, float height, float x = 0) =>
        Hang(.5f, 0, x, up, width, height);

    public static Spot Left(float inwards, float width, float height, float y = 0) =>
        Hang(0, .5f, inwards, y, width, height);

    public static Spot Right(float inwards, float width, float height, float y = 0) =>
        Hang(1, .5f, -inwards, y, width, height);

    public static Spot TopLeft(float inwards, float down, float width, float height) =>
        Hang(0, 1, inwards, -down, width, height);

    public static Spot TopRight(float inwards, float down, float width, float height) =>
        Hang(1, 1, -inwards, -down, width, height);

    public static Spot BottomLeft(float inwards, float up, float width, float height) =>
        Hang(0, 0, inwards, up, width, height);

    public static Spot BottomRight(float inwards, float up, float width, float height) =>
        Hang(1, 0, -inwards, up, width, height);

    /// <summary>Fills all but a margin.</summary>
    public static Spot Inside(float margin) => Inside(margin, margin, margin, margin);

    public static Spot Inside(float left, float bottom, float right, float top) =>
        new(
            Vector2.Zero,
            Vector2.One,
            new Vector2(left - right, bottom - top) / 2,
            new Vector2(-left - right, -bottom - top)
        );

    /// <summary>As wide as what is around it, but for a margin on both sides.</summary>
    public static Spot TopStrip(float down, float height, float margin = 0) =>
        new(
            new Vector2(0, 1),
            Vector2.One,
            new Vector2(0, -down),
            new Vector2(-2 * margin, height)
        );

    public static Spot BottomStrip(float up, float height, float margin = 0) =>
        new(Vector2.Zero, new Vector2(1, 0), new Vector2(0, up), new Vector2(-2 * margin, height));

    static Spot Hang(float x, float y, float right, float up, float width, float height) =>
        new(
            new Vector2(x, y),
            new Vector2(x, y),
            new Vector2(right, up),
            new Vector2(width, height)
        );

    /// <summary>One of several places side by side in a strip of this size.</summary>
    public Spot Column(int index, int count, float gap)
    {
        float width = (Size.X - gap * (count - 1)) / count;
        float left = -Size.X / 2 + width / 2 + index * (width + gap);
        return this with { Offset = Offset + new Vector2(left, 0), Size = Size with { X = width } };
    }
}
