/*
 * Places facial features on a head by yaw and pitch, treating the head as an egg with the given
 * centre and radii. Eyes, brows and cheeks are modelled flat around the origin, facing +Z, and Put
 * turns and moves them onto the skin that OnHead computes. Mouth instead draws a tube straight
 * onto the head and leaves its paint active there. The methods that add features return this
 * object so that calls can be chained.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Eyes, brows and mouths that sit on an egg-shaped head.</summary>
public sealed class FaceFeatures(Sculptor head, Vector3 centre, Vector3 radii)
{
    static readonly Paint eyeDark = new(0x231A4E, .9f);
    static readonly Paint eyeWhite = new(0xFFFFFF, .7f);
    static readonly Paint spark = Paint.Light(0xFFFFFF, .55f);

    /// <summary>A plain dark eye with two lights in it.</summary>
    public FaceFeatures DotEyes(float yaw, float pitch, float size)
    {
        foreach (int side in new[] { -1, 1 })
            Put(DotEye(size), side * yaw, pitch);
        return this;
    }

    /// <summary>White eyes with a pupil; the pupils look towards the given side.</summary>
    public FaceFeatures RoundEyes(float yaw, float pitch, float size, int iris, float lookSide = 0)
    {
        foreach (int side in new[] { -1, 1 })
            Put(RoundEye(size, iris, lookSide), side * yaw, pitch);
        return this;
    }

    public FaceFeatures GlowingEyes(float yaw, float pitch, float size, int colour, float slant)
    {
        foreach (int side in new[] { -1, 1 })
            Put(GlowingEye(size, colour), side * yaw, pitch, side * slant);
        return this;
    }

    /// <summary>A positive slant gives an angry look, a negative one a worried look.</summary>
    public FaceFeatures Brows(
        float yaw,
        float pitch,
        float length,
        float width,
        int colour,
        float slant
    )
    {
        // The roll changes sign with the side, so both brows mirror each other: a slant of 13
        // lifts both outer ends by 13 degrees.
        foreach (int side in new[] { -1, 1 })
            Put(Brow(length, width, colour), side * yaw, pitch, side * slant);
        return this;
    }

    public FaceFeatures Cheeks(float yaw, float pitch, float size, int colour)
    {
        // One cheek serves both sides, since Put tilts a new Sculptor and not the cheek.
        var cheek = new Sculptor().Use(Paint.Matte(colour));
        cheek.Egg(default, new(size * 1.2f, size * .8f, .02f));
        foreach (int side in new[] { -1, 1 })
            Put(cheek, side * yaw, pitch);
        return this;
    }

    /// <summary>A positive bend smiles, a negative one sulks.</summary>
    public FaceFeatures Mouth(float pitch, float width, float bend, float thickness, int colour)
    {
        const int Steps = 8;
        var points = new Vector3[Steps + 1];
        for (int step = 0; step <= Steps; step++)
        {
            float along = step / (float)Steps * 2 - 1;
            float yaw = along * width;
            // Width is half the mouth's angle, and bend moves the corners while the middle stays.
            // Pitch -18, width 6 and bend -3 put the corners at yaw 6 either way and pitch -21.
            // The small lift keeps the line on top of the skin.
            points[step] = OnHead(yaw, pitch + bend * along * along, .004f);
        }
        head.Use(Paint.Satin(colour));
        head.Tube(points, _ => thickness, 8);
        return this;
    }

    public void Put(Sculptor feature, float yaw, float pitch, float roll = 0, float sink = 0)
    {
        // Rolling first, in a Sculptor of its own, turns the feature about its own facing axis
        // before it is aimed; pitch and yaw come after.
        var tilted = new Sculptor().Add(feature, default, new(0, 0, roll));
        // Pitch is negated because a positive turn about X would face the feature downwards. A
        // positive sink lowers it into the head, a negative one raises it.
        head.Add(tilted, OnHead(yaw, pitch, -sink), new(-pitch, yaw, 0));
    }

    /// <summary>
    /// A point on the skin of the head; yaw to the figure's left, pitch upwards, in degrees.
    /// </summary>
    public Vector3 OnHead(float yaw, float pitch, float above = 0)
    {
        const float Radian = MathF.PI / 180;
        var (sideways, ahead) = MathF.SinCos(yaw * Radian);
        var (up, level) = MathF.SinCos(pitch * Radian);
        var direction = new Vector3(sideways * level, up, ahead * level);
        // Distance from the centre to the egg along this direction: dividing by the radii turns
        // the egg into a unit ball. With radii .455, .40, .455 it gives .455 straight ahead and
        // .40 straight up. No radius may be zero.
        float distance = 1 / (direction / radii).Length();
        // The extra height runs along the ray from the centre, not square to the skin.
        return centre + direction * (distance + above);
    }

    static Sculptor DotEye(float size)
    {
        var eye = new Sculptor().Use(eyeDark);
        eye.Egg(default, new(size * .68f, size, size * .42f));
        eye.Use(spark);
        eye.Ball(new(size * .2f, size * .38f, size * .33f), size * .24f, 10);
        eye.Ball(new(-size * .2f, -size * .36f, size * .33f), size * .12f, 8);
        return eye;
    }

    static Sculptor RoundEye(float size, int iris, float lookSide)
    {
        // The layers are centred ever further forward, at 0, .24, .36 and about .47 of the size,
        // so each shows in front of the last. lookSide shifts iris, pupil and light the same way
        // in both eyes, so they look in one direction; positive is the figure's left.
        var eye = new Sculptor().Use(eyeWhite);
        eye.Egg(default, new(size, size, size * .42f));
        eye.Use(new Paint(iris, .8f));
        eye.Egg(
            new(lookSide * size * .3f, 0, size * .24f),
            new(size * .62f, size * .62f, size * .25f)
        );
        eye.Use(eyeDark);
        eye.Egg(
            new(lookSide * size * .32f, 0, size * .36f),
            new(size * .36f, size * .36f, size * .17f)
        );
        eye.Use(spark);
        eye.Ball(
            new(lookSide * size * .32f + size * .16f, size * .2f, size * .47f),
            size * .12f,
            8
        );
        return eye;
    }

    static Sculptor GlowingEye(float size, int colour)
    {
        var eye = new Sculptor().Use(Paint.Light(colour, 1));
        eye.Egg(default, new(size, size * .62f, size * .35f));
        return eye;
    }

    static Sculptor Brow(float length, float width, int colour)
    {
        var brow = new Sculptor().Use(Paint.Satin(colour));
        var inner = new Vector3(-length / 2, 0, 0);
        // The outer end is set back so that the brow follows the curve of the head.
        var outer = new Vector3(length / 2, 0, -length * .14f);
        brow.Limb(inner, outer, width, width * .7f, 10);
        return brow;
    }
}
