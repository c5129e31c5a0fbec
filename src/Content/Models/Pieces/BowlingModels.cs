/*
 * Builds the ball and its belt as two separate meshes around the same origin, so they fit together
 * without being moved. Marble samples a distance function and a colour function in a box:
 * SurfaceAt says where the surface lies, SwirlAt how it is coloured. Belt is made from turned and
 * extruded outlines instead.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The bowling ball that grows with each blow. Its middle is the origin, its radius 1.</summary>
public static class BowlingModels
{
    static readonly Vector3[] fingerHoles =
    [
        Vector3.Normalize(new(-.2f, .55f, .82f)),
        Vector3.Normalize(new(.2f, .55f, .82f)),
        Vector3.Normalize(new(0, .2f, 1)),
    ];

    /// <summary>Pale marble, so that the colour of the growth can tint it.</summary>
    public static MeshBuilder Marble()
    {
        var ball = new MeshBuilder { Finish = Surface.Pack(.95f, fill: .15f) };
        // The box reaches 1.06 on each side, a little beyond the radius of 1, so that the surface
        // isn't cut off at its edge.
        return ball.Field(SurfaceAt, SwirlAt, new(-1.06f), new(1.06f), 36);
    }

    /// <summary>
    /// Distance to the unit sphere, negative inside: a point at length .9 gives -.1. The holes are
    /// then carved out along their directions, from .7 to 1.2, so they pass through the surface.
    /// </summary>
    static float SurfaceAt(Vector3 point)
    {
        float ball = point.Length() - 1;
        foreach (var hole in fingerHoles)
            ball = Field.Carve(ball, Field.Limb(point, hole * .7f, hole * 1.2f, .12f, .13f));
        return ball;
    }

    static uint SwirlAt(Vector3 point)
    {
        // Points this deep can only lie on the wall of a finger hole, which gets one dark colour.
        if (point.Length() < .97f)
            return Tint.Of(0x5A4890);
        var bent = point + .35f * new Vector3(MathF.Sin(point.Y * 4), 0, MathF.Cos(point.X * 5));
        float vein = MathF.Sin(bent.X * 3 + bent.Z * 2.4f + 2 * MathF.Sin(bent.Y * 2.6f));
        // A vein value of 0 or less stays white, and from about .45 upwards the second colour is
        // full; .25 gives a share of .55.
        return Tint.Of(Tint.Mix(0xFFFFFF, 0xD2C8F4, Math.Clamp(vein * 2.2f, 0, 1)));
    }

    /// <summary>The golden belt keeps its colour; it shows that the ball rolls.</summary>
    public static MeshBuilder Belt()
    {
        var belt = new MeshBuilder().Paint(0xFFC73A, .75f, .35f);
        ProfilePoint[] band =
        [
            new(.985f, -.13f),
            new(1.03f, -.1f),
            new(1.03f, .1f),
            new(.985f, .13f),
        ];
        // The quarter turn lays the axis of the lathe along X, so the belt runs around X.
        belt.At(Matrix4x4.CreateRotationZ(MathF.PI / 2)).Lathe(Profile.Round(band, .03f), 64);
        var star = Outlines.Round(Outlines.Star(5, .3f, .15f), .03f, 2);
        for (int side = -1; side <= 1; side += 2)
        {
            belt.Paint(0xFFFFFF, .6f);
            // Moves the star out along Z first and then swings it about Y, so the two stars end on
            // the sides, at X = -.97 and .97.
            belt.At(
                Matrix4x4.CreateTranslation(0, 0, .97f)
                    * Matrix4x4.CreateRotationY(side * MathF.PI / 2)
            );
            belt.Extrude(star, .1f, .03f, 2);
        }
        return belt.At();
    }
}
