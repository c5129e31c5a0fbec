/*
 * Builds the meshes of the roadmap's points: the base they lie on, the button for a state, the
 * padlock and the level sign. Make picks colours by state and calls AddSign for the mark on top,
 * while the padlock is a mesh of its own that the caller has to place. Place and LevelSign depend
 * on their colours alone, apart from the builder's detail.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The round buttons on the points of the roadmap, the places they lie on, and the level signs.
/// </summary>
static class RoadmapDots
{
    /// <summary>A dot lies this high.</summary>
    public const float Height = .1f;
    /// <summary>
    /// LevelSign takes the height of the board's middle from Y. Z equals the front of the coloured
    /// panel before the board is leaned, .03 + .14 / 2 = .1, so keep it in step with the panel.
    /// </summary>
    public static readonly Vector3 SignFace = new(0, .83f, .1f);
    /// <summary>
    /// In radians. LevelSign applies it with a minus sign, which tilts the front of the board
    /// upwards.
    /// </summary>
    public const float SignLean = .62f;

    /// <summary>It is made for pictures that it fills.</summary>
    const float LockDetail = .6f;

    /// <summary>
    /// Three cylinders overlap in height: the underside ends at -.06 within the kerb that starts at
    /// -.14, and the stone rises to .14. A dot raised by Height starts at .13, just below that top,
    /// so no gap shows.
    /// </summary>
    public static MeshBuilder Place(Theme theme)
    {
        var place = new MeshBuilder();
        place.Paint(theme.Underside, .4f).Cylinder(.5f, .74f, -.42f, -.06f, .05f, 40);
        place.Paint(theme.Kerb, .5f).Cylinder(.8f, .8f, -.14f, .1f, .04f, 44);
        place.Paint(theme.KerbStone, .6f).Cylinder(.7f, .69f, .05f, .14f, .03f, 44);
        return place.At();
    }

    /// <summary>
    /// States other than Passed and Next fall to the last arm, get the dull colours and no mark.
    /// Glow is given to Next alone.
    /// </summary>
    public static MeshBuilder Make(RoadmapState state)
    {
        var dot = new MeshBuilder();
        var (face, lip, rim) = state switch
        {
            RoadmapState.Passed => (0x33E07E, 0x0C9A52, 0xFFFFFF),
            RoadmapState.Next => (0xFFC91F, 0xE8730F, 0xFFFFFF),
            _ => (0xC2BCE4, 0x7E76B4, 0xE4E0F8),
        };
        dot.Paint(lip, .5f).Cylinder(.56f, .56f, .03f, .13f, .03f, 44);
        dot.Paint(rim, .6f).Cylinder(.56f, .54f, .11f, .2f, .04f, 44);
        dot.Paint(face, .7f, glow: state == RoadmapState.Next ? .25f : 0);
        // The profile has no point on the axis below, so the face is open underneath. Its edge
        // starts at .16 and the rim reaches .2, which hides the opening.
        dot.Lathe(Profile.Round([new(.44f, .16f), new(.44f, .23f), new(0, .27f)], .03f, 3), 44);
        AddSign(dot, state);
        return dot.At();
    }

    static void AddSign(MeshBuilder dot, RoadmapState state)
    {
        // This turn lays an outline flat: its top points to -Z, away from the viewer, and its
        // depth goes up.
        var lying = Matrix4x4.CreateRotationX(-MathF.PI / 2);
        if (state == RoadmapState.Passed)
        {
            dot.At().Paint(0xFFFFFF, .5f);
            // The two strokes share the end (-.05, .29, .16), which joins them into a tick. At .29
            // with a radius of .062 they are partly sunk in the face, whose crown is at .27.
            dot.Capsule(new(-.21f, .29f, .0f), new(-.05f, .29f, .16f), .062f, .062f, 12);
            dot.Capsule(new(-.05f, .29f, .16f), new(.23f, .29f, -.15f), .062f, .062f, 12);
        }
        else if (state == RoadmapState.Next)
        {
            var star = Outlines.Round(Outlines.Star(5, .34f, .17f), .04f, 3);
            // One placement serves both extrusions. The outer star is wider and the inner one
            // twice as deep, so the orange shows as an edge around a raised white star.
            dot.At(lying * Matrix4x4.CreateTranslation(0, .29f, .01f));
            var edge = Outlines.Round(Outlines.Star(5, .42f, .23f), .05f, 3);
            dot.Paint(0xF07A12, .5f).Extrude(edge, .06f, .02f, 2);
            dot.Paint(0xFFFFFF, .6f, glow: .1f).Extrude(star, .12f, .04f, 3);
        }
    }

    /// <summary>Stands behind the dot of a locked point and leans towards the viewer.</summary>
    public static MeshBuilder Padlock() =>
        new MeshBuilder().Append(
            Meshes.AtDetail(MeshBuilder.Detail * LockDetail, SignModels.Lock),
            Matrix4x4.CreateScale(.36f) * Placing.At(0, .47f, .06f, -.5f)
        );

    /// <summary>A board on a post; the number is written on it.</summary>
    public static MeshBuilder LevelSign(int colour)
    {
        var sign = new MeshBuilder();
        sign.Paint(0xFFFFFF, .5f).Cylinder(.055f, .055f, -.25f, .8f, .02f, 14);
        // Board and panel share the leaning placement around the top of the post, which ends at .8
        // within the board.
        sign.Placed(
            Placing.At(0, SignFace.Y, 0, -SignLean),
            board =>
            {
                board.Paint(0xFFFFFF, .6f).Box(1.08f, .72f, .14f, .07f, 2);
                board.Paint(colour, .6f);
                // This placement is nested in the board's, so the shift of .03 follows the lean.
                // The panel then stands .03 proud of the white board, which remains visible as a
                // frame.
                board.Placed(0, 0, .03f, face => face.Box(.94f, .58f, .14f, .06f, 2));
            }
        );
        return sign;
    }
}
