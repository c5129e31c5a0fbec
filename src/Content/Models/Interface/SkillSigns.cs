/*
 * Builds the signs of the fight's skills, mostly with a Sculptor that gathers painted shapes until
 * Cast turns them into a mesh. Breath alone works straight on a MeshBuilder and draws its gusts
 * through AddGust. Fire and Meteor share FlameShape, so a change there shows in both.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The skills of a fight, and the breath that its blows cost.</summary>
public static class SkillSigns
{
    public static MeshBuilder Fire()
    {
        var fire = new Sculptor();
        // The tallest flame stands in front; the other two lie .1 behind it and differ in size, so
        // the fire is not a mirror image.
        FlameShape.Add(fire, default, 1.15f, 0xFF5414, 0xFFC62E);
        FlameShape.Add(fire, new(-.26f, 0, -.1f), .72f, 0xFF5414, 0xFFC62E);
        FlameShape.Add(fire, new(.26f, 0, -.1f), .8f, 0xFF5414, 0xFFC62E);
        return fire.Cast();
    }

    public static MeshBuilder Ice()
    {
        var ice = new Sculptor().Use(new Paint(0x9CF0FF, .9f, .1f, .45f));
        // Six-sided crystals whose height is 1.02 times the size: 1.02, about .73 and about .8.
        // The side ones lean outwards, in degrees, from feet close to the middle one.
        foreach (
            var (x, lean, size) in new[] { (0f, 0f, 1f), (-.16f, 26f, .72f), (.17f, -28f, .78f) }
        )
            ice.Turned(
                new(x, 0, 0),
                [(0, 0), (.15f * size, 0), (.2f * size, .6f * size), (0, 1.02f * size)],
                .001f,
                6,
                new(0, 15, lean)
            );
        return ice.Cast(20);
    }

    /// <summary>Rings of wind, the widest above.</summary>
    public static MeshBuilder Whirl()
    {
        var wind = new Sculptor().Use(new Paint(0xDFF6FF, .6f, Glow: .2f));
        for (int i = 0; i < 3; i++)
        {
            // A copy for each turn of the loop. The lambda captures the variable itself, so if it
            // ran after the loop, i would be 3 for all the rings.
            int ring = i;
            // Rings start with radii of .55, .87 and 1.19 and sit .6 apart. Each covers 300
            // degrees and starts 60 further round than the one below, so the gaps do not line up,
            // and it climbs .12 on its way.
            wind.Sheet(
                (across, down) =>
                    ArmourShapes.Around(
                        ring * 60 + across * 300,
                        (.55f + .32f * ring) * (1 - .1f * down),
                        -.62f + ring * .6f + .2f * (1 - down) + .12f * across
                    ),
                (across, _) => Tint.Mix(0xFFFFFF, 0x8FE4FF, across),
                .06f,
                30,
                2
            );
        }
        return wind.Cast();
    }

    /// <summary>Three gusts with curled ends, in the colour of its bar.</summary>
    public static MeshBuilder Breath()
    {
        var breath = new MeshBuilder().Paint(0xFFB52E, .7f, glow: .15f);
        AddGust(breath, new(-.66f, .16f), .78f, .2f);
        AddGust(breath, new(-.5f, -.08f), 1.02f, -.17f);
        AddGust(breath, new(-.7f, -.32f), .66f, -.15f);
        return breath;
    }

    /// <summary>
    /// Straight to the right, then around a circle above it or, with a negative radius, below.
    /// </summary>
    static void AddGust(MeshBuilder mesh, Vector2 start, float length, float radius)
    {
        // The path has one point for the start and Steps + 1 for the curl, both ends included.
        const int Steps = 16;
        var path = new Vector3[Steps + 2];
        path[0] = new(start, 0);
        for (int i = 0; i <= Steps; i++)
        {
            var (sine, cosine) = MathF.SinCos(4.4f * i / Steps);
            // At i = 0 this is the end of the straight part, so the line runs on without a break.
            // Only y uses the sign of the radius: with -.17 a quarter turn lies .17 to the right
            // and .17 below. The whole curl is 4.4 radians, about 252 degrees.
            path[i + 1] = new(
                start.X + length + MathF.Abs(radius) * sine,
                start.Y + radius * (1 - cosine),
                0
            );
        }
        mesh.Tube(path, along => .085f - .02f * along, 10);
    }

    /// <summary>A burning stone on its way down.</summary>
    public static MeshBuilder Meteor()
    {
        var meteor = new Sculptor();
        // Up, to the right and behind the stone, so that the stone seems to fall to the lower
        // left.
        var tail = new Vector3(.2f, .25f, -.1f);
        FlameShape.Add(meteor, tail, 1.1f, 0xFF5414, 0xFFC62E);
        FlameShape.Add(meteor, tail + new Vector3(.22f, .05f, 0), .8f, 0xFF7A1F, 0xFFE27A);
        meteor.Use(Paint.Satin(0x7A4A5A));
        meteor.Egg(new(-.05f, .1f, 0), new(.42f, .38f, .4f), new(0, 0, 30), 9);
        meteor.Use(Paint.Light(0xFF9A2A, .8f));
        // The glowing spots are partly sunk in the front of the stone; move them with it.
        meteor.Ball(new(-.2f, .2f, .32f), .1f, 10);
        meteor.Ball(new(.08f, -.08f, .36f), .08f, 10);
        return meteor.Cast();
    }
}
