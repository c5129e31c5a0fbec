/*
 * Builds a pedestal from three stacked discs, two rings and a leaning plaque. Make chooses the
 * colours by whether the stand is open, and AddPlaque repeats that choice for the plaque.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The pedestals of the collection and the form in which locked weapons wait on them.</summary>
static class TrophyStand
{
    /// <summary>The weapon floats here.</summary>
    public const float Top = .5f;
    public static readonly Vector3 Plaque = new(0, .2f, .98f);
    /// <summary>
    /// In radians, about 29 degrees. Anything laid on the plaque needs this lean as well as the
    /// place above.
    /// </summary>
    public const float PlaqueLean = .5f;

    /// <summary>`accent` is the colour of the weapon's age; locked stands stay dull.</summary>
    public static MeshBuilder Make(bool open, int accent)
    {
        var (body, step, face) = open
            ? (Tint.Deeper(accent, .25f), accent, Tint.Lighter(accent, .45f))
            : (0x4A3D9E, 0x5F52B4, 0x776AC8);
        var stand = new MeshBuilder();
        // Each disc starts a little below the top of the one before: 0 to .26, .2 to .46, .4 to
        // .49. This leaves no gaps, and the last ends just under Top.
        stand.Paint(body, .5f).Cylinder(1.06f, 1, 0, .26f, .07f, 52);
        stand.Paint(step, .5f).Cylinder(.84f, .8f, .2f, .46f, .07f, 52);
        stand.Paint(face, .4f).Cylinder(.64f, .64f, .4f, .49f, .03f, 48);
        if (open)
            stand.Gold();
        else
            stand.Paint(0x7468C4, .6f, .3f);
        stand.At(0, .27f).Torus(.9f, .05f, 52, 10);
        stand.At(0, .47f).Torus(.68f, .035f, 48, 10);
        stand.At();
        AddPlaque(stand, open);
        return stand.At();
    }

    /// <summary>
    /// Turns first and moves second, so the plaque leans about its own centre. The negative angle
    /// tips its upper edge back and its face upwards.
    /// </summary>
    static void AddPlaque(MeshBuilder stand, bool open) =>
        stand.Placed(
            Matrix4x4.CreateRotationX(-PlaqueLean) * Matrix4x4.CreateTranslation(Plaque),
            plaque =>
            {
                if (open)
                    plaque.Gold();
                else
                    plaque.Paint(0x8A7FD0, .5f, .2f);
                plaque.Box(.92f, .56f, .13f, .06f, 3);
                plaque.Paint(open ? 0x4A2BC0 : 0x2B2170, .5f);
                // The inner face reaches z .09 and the frame only .065, so the face stands out.
                plaque.Placed(0, 0, .03f, face => face.Box(.78f, .43f, .12f, .05f, 3));
            }
        );
}
