/*
 * Draws pictures as single quads whose `Local` holds texture coordinates instead of distances from
 * a middle. The three public picture methods share one private `Image`, which passes on two
 * colours and the filled share that parts them. `Emit` has to come first, as `SetTexture`
 * overwrites what it wrote.
 */
namespace Ashbrand.Engine;

public sealed partial class Canvas
{
    /// <summary>
    /// Far beyond the shares 0 to 1, so no height of the picture can fall on the wrong side: plus
    /// shows it all, minus makes it all silhouette.
    /// </summary>
    const float AllFilled = 9;

    static readonly Rect whole = new(0, 0, 1, 1);

    /// <summary>A model's picture; it is square.</summary>
    public void Image(ModelImage image, Vector2 centre, float size) =>
        Image(image, centre, size, Colour.White, Colour.White, AllFilled);

    public void Silhouette(ModelImage image, Vector2 centre, float size, Colour colour) =>
        Image(image, centre, size, colour, colour, -AllFilled);

    /// <summary>Fills up from below; the rest is a silhouette.</summary>
    public void FilledImage(
        ModelImage image,
        Vector2 centre,
        float size,
        float filled,
        Colour rest
    ) => Image(image, centre, size, Colour.White, rest, filled);

    /// <summary>A line around the picture, drawn before it.</summary>
    public void Outline(ModelImage image, Vector2 centre, float size, float width, Colour colour)
    {
        // Silhouettes shifted by `width` in steps of 30 degrees, which merge into a line. They
        // have one shape and source, so `NextQuad` gathers them in one run.
        const int Copies = 12;
        for (int i = 0; i < Copies; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Copies);
            Silhouette(image, centre + new Vector2(sine, cosine) * width, size, colour);
        }
    }

    void Image(
        ModelImage image,
        Vector2 centre,
        float size,
        Colour shown,
        Colour rest,
        float filled
    )
    {
        var detail = new Vector4(filled, 0, 0, 0);
        var area = Rect.Around(centre, size, size);
        var quad = Emit(CanvasShape.Image, area, centre, default, detail, shown, rest, image);
        SetTexture(quad, whole);
    }

    /// <summary>What a camera or the host draws: a `CameraTarget` or a `Preview`.</summary>
    public void Texture(object source, Rect area, Colour tint)
    {
        var quad = Emit(CanvasShape.Texture, area, default, default, default, tint, tint, source);
        SetTexture(quad, whole);
    }

    /// <summary>
    /// The share travels in `Size.X`, not in `Detail`. `NextQuad` gives each backdrop a run of its
    /// own.
    /// </summary>
    public void Backdrop(Backdrop backdrop, Rect screen, float share) =>
        Emit(
            CanvasShape.Backdrop,
            screen,
            default,
            new Vector4(share, 0, 0, 0),
            default,
            backdrop.Top,
            backdrop.Bottom,
            backdrop
        );

    /// <summary>
    /// Follows the corner order of `Emit`: upper left, upper right, lower right, lower left.
    /// Another order would turn or mirror the picture.
    /// </summary>
    static void SetTexture(Span<CanvasCorner> quad, Rect sheet)
    {
        quad[0].Local = new Vector2(sheet.Left, sheet.Top);
        quad[1].Local = new Vector2(sheet.Right, sheet.Top);
        quad[2].Local = new Vector2(sheet.Right, sheet.Bottom);
        quad[3].Local = new Vector2(sheet.Left, sheet.Bottom);
    }
}
