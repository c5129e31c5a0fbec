/*
 * Paints from the time since the row was switched on, without a state for each star. Setting Won
 * later doesn't restart that time: a star whose turn has passed then shows at once.
 */
namespace Ashbrand.Content.Interface;

/// <summary>
/// Three stars on a bow, the middle one larger and higher. The won ones land one after another, the
/// others stay dents.
/// </summary>
public sealed class StarRow : Component
{
    const float Pause = .2f;
    const float Turn = .22f;

    public int Won;
    public ModelImage? Star;

    float start;

    protected override void OnSwitchedOn() => start = Clock.RealNow;

    public static readonly Painter Painted = (canvas, area, picture) =>
    {
        if (picture.Get<StarRow>() is not { Star: { } star } row)
            return;
        // The outer centres lie 1.96 sizes apart, and half a star on each side makes 2.96. A width
        // of 296 gives stars of 100 and a middle one of 128.
        float size = area.Width / 2.96f;
        for (int i = 0; i < 3; i++)
            Paint(canvas, area.Centre, size, i, row, star);
    };

    static void Paint(
        Canvas canvas,
        Vector2 centre,
        float size,
        int index,
        StarRow row,
        ModelImage star
    )
    {
        int side = index - 1;
        float starSize = side == 0 ? size * 1.28f : size;
        float height = side == 0 ? size * .2f : -size * .08f;
        var place = centre + new Vector2(side * size * .98f, height);
        using var turned = canvas.Turned(place, side * Turn);
        canvas.Silhouette(star, place, starSize, Palette.Night);
        // Each star waits .2 seconds longer than the one before; the third starts at .4. The dent
        // is painted already, so it shows until then.
        float landing = Clock.RealNow - row.start - index * Pause;
        if (index >= row.Won || landing < 0)
            return;
        using var landed = canvas.Scaled(place, Motion.LandScale(landing));
        var shadow = place - new Vector2(0, starSize * .06f);
        canvas.Silhouette(star, shadow, starSize * 1.1f, Palette.Shade.Fade(.5f));
        canvas.Image(star, place, starSize);
    }
}
