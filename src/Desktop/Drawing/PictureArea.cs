namespace Ashbrand.Desktop.Drawing;

/// <summary>A part of a window or picture in pixels, counted from the lower left corner.</summary>
readonly record struct PictureArea(int X, int Y, int Width, int Height)
{
    const float Narrowest = .46f;

    /// <summary>In a lower picture the close buttons of the largest panels would stand outside.</summary>
    const float Widest = .5625f;

    /// <summary>The game keeps its shape; the rest of a window stays dark.</summary>
    public static PictureArea In(int windowWidth, int windowHeight)
    {
        windowWidth = Math.Max(1, windowWidth);
        windowHeight = Math.Max(1, windowHeight);
        int width = Math.Min(windowWidth, (int)MathF.Ceiling(windowHeight * Widest));
        int height = Math.Min(windowHeight, (int)MathF.Ceiling(windowWidth / Narrowest));
        return new((windowWidth - width) / 2, (windowHeight - height) / 2, width, height);
    }

    public bool Meets(PictureArea other) =>
        X < other.X + other.Width
        && other.X < X + Width
        && Y < other.Y + other.Height
        && other.Y < Y + Height;

    /// <summary>The interface always counts 1080 across.</summary>
    public Vector2 InterfaceSize => new(1080, 1080f * Height / Width);
}
