/*
 * Builds pommel, grip, guard and the two halves of a blade as separate meshes in one common
 * coordinate system, so they fit together without being moved. Their ends overlap a little to hide
 * the joints. Pommel, grip and guard set a place with `At` that holds for the shapes after it, and
 * call `At()` without arguments at the end to clear it. Both blade halves go through `Blade`,
 * which turns sections into rings and joins them.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The plain sword in five parts. The grip runs along Y, its middle is the origin.
/// `SwordModel` builds the swords of the forge, whose form follows their levels.
/// </summary>
public static class SwordParts
{
    /// <summary>The faces of the blade stay sharp.</summary>
    const float BladeCrease = 28;

    public static MeshBuilder Pommel(SwordColours colours)
    {
        var pommel = new MeshBuilder();
        // Points are radius and height, from bottom to top; the zero radius at both ends closes
        // the knob.
        ProfilePoint[] knob =
        [
            new(0, -.12f),
            new(.17f, -.1f),
            new(.22f, .0f),
            new(.15f, .1f),
            new(0, .1f),
        ];
        pommel.Paint(colours.Trim, .8f, .85f).At(0, -.5f).Lathe(Profile.Round(knob, .05f), 20);
        ProfilePoint[] jewel = [new(0, -.16f), new(.12f, -.02f), new(.08f, .08f), new(0, .1f)];
        // Six sides give the jewel flat facets. It reaches from -.82 to -.56, so its upper end is
        // hidden in the knob, which begins at -.62.
        pommel.Paint(colours.Glow, .6f, glow: .8f).At(0, -.66f).Lathe(jewel, 6);
        return pommel.At();
    }

    public static MeshBuilder Grip(SwordColours colours)
    {
        var grip = new MeshBuilder();
        grip.Paint(colours.Body).Cylinder(.115f, .115f, -.46f, .42f, .02f, 18);
        for (int winding = 0; winding < 7; winding++)
            grip.At(Placing.At(0, -.4f + winding * .13f, 0, .22f)).Torus(.115f, .028f, 18, 8);
        return grip.At();
    }

    public static MeshBuilder Guard(SwordColours colours)
    {
        // The right and left halves mirror each other, so a point changed on one side needs the
        // same change on the other.
        List<Vector2> outline =
        [
            new(-.16f, -.13f),
            new(.16f, -.13f),
            new(.62f, -.02f),
            new(.82f, .24f),
            new(.74f, .27f),
            new(.52f, .16f),
            new(.3f, .16f),
            new(-.3f, .16f),
            new(-.52f, .16f),
            new(-.74f, .27f),
            new(-.82f, .24f),
            new(-.62f, -.02f),
        ];
        var guard = new MeshBuilder();
        guard.Paint(colours.Trim, .8f, .85f).At(0, .47f);
        guard.Extrude(Outlines.Round(outline, .05f, 2), .26f, .06f, 2);
        guard.Paint(colours.Glow, .5f, glow: .9f);
        foreach (int side in new[] { -1, 1 })
        {
            // Flattening comes before the move, or the offset would shrink too. The gem is .06
            // deep either way around .14, so it stands out from the guard's face at .13.
            var flat = Matrix4x4.CreateScale(1, 1.25f, .5f);
            guard.At(flat * Matrix4x4.CreateTranslation(0, .5f, side * .14f)).Sphere(.12f, 14, 10);
        }
        return guard.At();
    }

    /// <summary>
    /// Heights are measured from the middle of the grip, not from the foot of the blade.
    /// </summary>
    readonly record struct Section(float Height, float HalfWidth, float HalfThickness);

    /// <summary>
    /// The lowest section, at .52, is hidden in the guard. Sections must rise from foot to top.
    /// </summary>
    public static MeshBuilder BladeLow(SwordColours colours) =>
        Blade(
            colours,
            new(.52f, .30f, .10f),
            new(.70f, .46f, .12f),
            new(.82f, .40f, .12f),
            new(1.2f, .42f, .11f),
            new(1.7f, .47f, .10f),
            new(1.85f, .49f, .10f)
        );

    /// <summary>
    /// Starts .02 below the top of `BladeLow` and is wider and thicker there, so it closes over the
    /// joint. The last section stays slightly wider than zero, which keeps its corners apart.
    /// </summary>
    public static MeshBuilder BladeTip(SwordColours colours) =>
        Blade(
            colours,
            new(1.83f, .52f, .115f),
            new(2.0f, .56f, .11f),
            new(2.4f, .52f, .10f),
            new(2.8f, .40f, .08f),
            new(3.15f, .22f, .05f),
            new(3.42f, .015f, .01f)
        );

    /// <summary>From an edge to the middle: a bright bevel, the body, and a glowing groove.</summary>
    static MeshBuilder Blade(SwordColours colours, params Section[] sections)
    {
        var blade = new MeshBuilder().Paint(colours.Body, .7f, .35f);
        // Sets the builder's whole paint and not just the returned colour, so gloss and glow
        // change with the face too.
        uint FaceColour(int section, int side)
        {
            // The back repeats the front.
            int face = side % 6;
            // Side n runs from corner n of `Ring` to the next: 0 and 5 are the bevels, 2 and 3 the
            // groove, 1 and 4 the body. On the back, side 8 becomes 2, again groove.
            if (face is 0 or 5)
                blade.Paint(colours.Edge, .85f, .55f);
            else if (face is 2 or 3)
                blade.Paint(colours.Glow, .4f, glow: 1);
            else
                blade.Paint(colours.Body, .7f, .35f);
            return blade.Colour;
        }

        return blade.Loft(sections.Select(Ring).ToArray(), FaceColour).Creased(BladeCrease);
    }

    /// <summary>
    /// Twelve corners from the right edge across the -Z face to the left edge and back across +Z.
    /// `Blade` colours by this order, so both must change together. A half width of .46 puts the
    /// bevel at about .30 and the groove at .06.
    /// </summary>
    static Vector3[] Ring(Section section)
    {
        float bevel = section.HalfWidth * .66f;
        float groove = section.HalfWidth * .13f;
        float thickness = section.HalfThickness;
        float depth = thickness * .6f;
        Vector3 Corner(float x, float z) => new(x, section.Height, z);
        return
        [
            Corner(section.HalfWidth, 0),
            Corner(bevel, -thickness),
            Corner(groove, -thickness),
            Corner(0, -depth),
            Corner(-groove, -thickness),
            Corner(-bevel, -thickness),
            Corner(-section.HalfWidth, 0),
            Corner(-bevel, thickness),
            Corner(-groove, thickness),
            Corner(0, depth),
            Corner(groove, thickness),
            Corner(bevel, thickness),
        ];
    }
}
