namespace Ashbrand.Engine;

/// <summary>
/// Draws a picture by its area and its state. It remembers nothing, so many pictures may share it.
/// </summary>
public delegate void Painter(Canvas canvas, Rect area, Picture picture);

/// <summary>Something flat to look at.</summary>
public sealed class Picture : Element
{
    /// <summary>
    /// A `Painter`, a `ModelImage`, a `CameraTarget`; nothing gives a plain box in its colour.
    /// </summary>
    public object? Image;
    public Colour Colour = Colour.White;

    /// <summary>0 to 1; kept as it is, drawn clamped.</summary>
    public float Fill = 1;

    /// <summary>Whether a plain box or an image fills up from below and not from the left.</summary>
    public bool FillsUpwards;

    /// <summary>Of a plain box.</summary>
    public float Corner;

    /// <summary>Width of a white line around a model's picture; 0 for none.</summary>
    public float Outline;

    /// <summary>`Fill` as it can be drawn.</summary>
    public float Filled => float.IsNaN(Fill) ? 0 : Math.Clamp(Fill, 0, 1);

    internal void Draw(Canvas canvas, Rect area)
    {
        if (Colour.A <= 0)
            return;
        switch (Image)
        {
            case Painter paint:
                using (canvas.Faded(Colour.A))
                    paint(canvas, area, this);
                break;
            case ModelImage image:
                DrawImage(canvas, area, image);
                break;
            case CameraTarget target:
                canvas.Texture(target, area, Colour);
                break;
            default:
                DrawBox(canvas, area);
                break;
        }
    }

    void DrawBox(Canvas canvas, Rect area)
    {
        if (Filled <= 0)
            return;
        var shown = FillsUpwards
            ? area.BottomPart(area.Height * Filled)
            : area.LeftPart(area.Width * Filled);
        canvas.Box(shown, Corner, Colour);
    }

    void DrawImage(Canvas canvas, Rect area, ModelImage image)
    {
        float size = MathF.Min(area.Width, area.Height);
        using var faded = canvas.Faded(Colour.A);
        if (Outline > 0)
            canvas.Outline(image, area.Centre, size, Outline, Colour.White);
        if (Filled >= 1)
            canvas.Image(image, area.Centre, size);
        else
            canvas.FilledImage(image, area.Centre, size, Filled, Colour with { A = 1 });
    }
}
