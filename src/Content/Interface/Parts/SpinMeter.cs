/*
 * Keeps one number, the needle's place from 0 to 1, and paints everything from it. Each frame
 * takes it from the game's needle or from an own clock; the painter then draws frame, bands and
 * needle in that order, all around the same pivot below the area.
 */
namespace Ashbrand.Content.Interface;

/// <summary>
/// Five bands on a flat bow and a needle that swings over them. The needle turns around a point far
/// below, 12 degrees to each side, so that it moves almost straight.
/// </summary>
public sealed class SpinMeter : Component
{
    const float Radius = 1800;
    const float Thickness = 160;
    /// <summary>
    /// In whole turns, as the bows are measured; GameHalfSwing is the same angle in degrees, so the
    /// two must change together.
    /// </summary>
    const float HalfSwing = 12 / 360f;

    static readonly ButtonColour[] colours =
    [
        ButtonColour.Blue,
        ButtonColour.Purple,
        ButtonColour.Orange,
        ButtonColour.Purple,
        ButtonColour.Blue,
    ];

    /// <summary>
    /// Paired with the colours by index. The sweep of a band divides by a fixed 5, so another count
    /// needs a change in all three places.
    /// </summary>
    static readonly string[] names = ["x1.5", "x2", "x3", "x2", "x1.5"];

    const float GameHalfSwing = 12;

    /// <summary>
    /// Turned by the game, 12 degrees to each side; without it the needle swings by itself.
    /// </summary>
    public Entity? NeedleRoot;

    float time;

    /// <summary>Place of the needle, from 0 on the left to 1 on the right.</summary>
    public float Needle { get; set; } = .5f;

    /// <summary>
    /// The clamp is for the right end: 1 gives 5, which becomes 4. The middle, .5, gives 2, the
    /// "x3".
    /// </summary>
    int Band => Math.Clamp((int)(Needle * names.Length), 0, names.Length - 1);

    protected override void OnSwitchedOn() => time = 0;

    /// <summary>The needle goes one way a second, starting in the middle.</summary>
    protected override void OnFrame()
    {
        if (NeedleRoot != null)
        {
            // Brings the angle to -180 to 180 first: 354 becomes -6, which gives a place of .25.
            // Without this it would lie far past the right end.
            float angle = MathF.IEEERemainder(NeedleRoot.LocalAngles.Z, 360);
            Needle = (angle / GameHalfSwing + 1) / 2;
            return;
        }
        time += Clock.Delta;
        // A triangle wave with a period of two seconds: .5 at time 0, 1 at .5, 0 at 1.5.
        Needle = 1 - MathF.Abs((time + .5f) % 2 - 1);
    }

    public static readonly Painter Painted = (canvas, area, picture) =>
    {
        if (picture.Get<SpinMeter>() is not { } meter)
            return;
        PaintFrame(canvas, area.Centre);
        for (int i = 0; i < names.Length; i++)
            PaintBand(canvas, area.Centre, i, i == meter.Band);
        PaintNeedle(canvas, area.Centre, meter.Needle);
    };

    static Vector2 PivotOf(Vector2 middle) => middle - new Vector2(0, Radius);

    static void PaintFrame(Canvas canvas, Vector2 middle)
    {
        const float Border = 18;
        // Turns the border's width into a share of a turn at this radius, so the frame stands out
        // equally at the ends and along the bow.
        const float Margin = Border / (MathF.Tau * Radius);
        var frame = new Bow(
            PivotOf(middle),
            Radius,
            Thickness + 2 * Border,
            -HalfSwing - Margin,
            2 * (HalfSwing + Margin)
        );
        var lower = frame.Centre - new Vector2(0, 14);
        canvas.Band(frame with { Centre = lower }, 48, ButtonColour.Frame.Lip);
        canvas.Band(frame, 48, Palette.Night);
    }

    static void PaintBand(Canvas canvas, Vector2 middle, int index, bool isChosen)
    {
        const float Sweep = 2 * HalfSwing / 5;
        const float Gap = .0004f;
        var pivot = PivotOf(middle);
        float start = -HalfSwing + index * Sweep;
        var colour = colours[index];
        var face = isChosen ? colour.Top : Colour.Mix(colour.Top, colour.Bottom, .8f);
        canvas.Band(new Bow(pivot, Radius, Thickness, start + Gap, Sweep - 2 * Gap), 28, face);
        float upper = Radius + Thickness * .38f;
        var light = new Bow(pivot, upper, 10, start + 6 * Gap, Sweep - 12 * Gap);
        canvas.Band(light, 5, Colour.White.Fade(.4f));
        // The word is written at the middle, and the turn around the pivot carries it to its band:
        // -9.6 degrees for the first, 0 for the third.
        using var turned = canvas.Turned(pivot, (start + Sweep / 2) * MathF.Tau);
        var look = Text.Bold(isChosen ? 76 : 50, colour.Letters);
        canvas.Write(names[index], middle - new Vector2(0, 4), look);
    }

    static void PaintNeedle(Canvas canvas, Vector2 middle, float needle)
    {
        const float Down = MathF.PI / 2;
        // Maps 0 to 1 onto -12 to 12 degrees, here in radians; .5 leaves the needle upright.
        using var turned = canvas.Turned(PivotOf(middle), (needle * 2 - 1) * HalfSwing * MathF.Tau);
        var head = middle + new Vector2(0, Thickness / 2 + 24);
        var size = new Vector2(88, 100);
        canvas.Triangle(head - new Vector2(0, 12), size, 16, Down, Palette.Groove);
        canvas.Triangle(head, size, 16, Down, Colour.White);
        canvas.Triangle(
            head + new Vector2(0, 6),
            new Vector2(56, 64),
            10,
            Down,
            ButtonColour.Red.Bottom
        );
    }
}
