namespace Ashbrand.Content.Interface;

/// <summary>
/// A picture that stands before the first letter of the label on the same entity, wherever that is.
/// </summary>
public sealed class Leading : Component
{
    public const float Gap = .25f;

    public object? Image;

    /// <summary>How far the text makes room for it.</summary>
    public float Room;

    /// <summary>Another picture, or none: then the text goes back to the middle.</summary>
    public void Change(object? image)
    {
        if (Get<Area>() is { } area && (image == null) != (Image == null))
        {
            float change = image == null ? -Room : Room;
            area.Size -= new Vector2(change, 0);
            area.Offset += new Vector2(change / 2, 0);
        }
        Image = image;
    }

    /// <summary>Share of the letters' size.</summary>
    public static float SizeOf(object? image) => image is Painter ? 1.3f : 1.5f;

    public static readonly Painter Painted = (canvas, area, picture) =>
    {
        if (picture.Get<Label>() is not { Text.Length: > 0 } label)
            return;
        if (picture.Get<Leading>()?.Image is not { } image)
            return;
        float letters = label.FittedSize;
        float size = letters * SizeOf(image);
        float width = label.ShownWidth;
        float start = area.X + (area.Width - width) * (int)label.Align / 2f;
        var middle = new Vector2(start - letters * Gap - size / 2, area.Centre.Y);
        if (image is Painter painter)
            painter(canvas, Rect.Around(middle, size, size), picture);
        else if (image is ModelImage model)
            canvas.Image(model, middle, size);
    };
}
