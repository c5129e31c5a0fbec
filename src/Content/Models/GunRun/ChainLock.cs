/*
 * Builds a lock of chains as separate meshes, so that each chain can be held taut or hang loose by
 * itself. Chain lays copies of one Link along a straight line from a corner, either to Middle or
 * straight down. Padlock is shaped about the origin, and Middle is not applied to it here.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Four chains from the corners to a padlock in the middle.</summary>
public static class ChainLock
{
    /// <summary>
    /// The place in this list is the number that Chain takes, from 0 to Chains - 1.
    /// </summary>
    static readonly Vector2[] corners =
    [
        new(1.28f, 2.62f),
        new(1.28f, .15f),
        new(-1.28f, 2.62f),
        new(-1.28f, .15f),
    ];

    /// <summary>Where the padlock hangs.</summary>
    public static readonly Vector3 Middle = new(0, .62f, .12f);

    public static int Chains => corners.Length;

    /// <summary>An open chain hangs from its corner instead of holding the lock.</summary>
    public static MeshBuilder Chain(int number, bool open)
    {
        const float Step = .20f;
        var corner = corners[number];
        var target = open ? corner - new Vector2(0, 1.75f) : new Vector2(Middle.X, Middle.Y);
        var way = target - corner;
        float angle = MathF.Atan2(way.Y, way.X);
        // Rounding down leaves whole links, which are then spread over the full way: from the
        // upper corners it is about 2.37 long, which gives 11 links some .216 apart.
        int links = (int)(way.Length() / Step);
        var link = Link().Cast();
        var chain = new MeshBuilder();
        for (int index = 0; index < links; index++)
        {
            var point = corner + way * (index + .5f) / links;
            float roll = index % 2 == 0 ? 0 : MathF.PI / 2;
            // The roll about the link's long axis must come before the turn into the chain's
            // direction; every second link then stands at a right angle to its neighbours.
            var turn = Matrix4x4.CreateRotationX(roll) * Matrix4x4.CreateRotationZ(angle);
            chain.Append(link, turn * Matrix4x4.CreateTranslation(point.X, point.Y, 0));
        }
        return chain;
    }

    static Sculptor Link()
    {
        var link = new Sculptor().Use(Paint.Metallic(0xB9C6EE));
        Vector3[] loop = new Vector3[17];
        // Sixteen steps need 17 points: the last falls on the first and closes the ring.
        for (int index = 0; index < loop.Length; index++)
        {
            float angle = MathF.Tau * index / 16;
            loop[index] = new(MathF.Cos(angle) * .155f, MathF.Sin(angle) * .085f, 0);
        }
        link.Tube(loop, _ => .038f, 8);
        return link;
    }

    public static MeshBuilder Padlock()
    {
        var padlock = new Sculptor().Use(Paint.Metallic(0xB9C6EE));
        Vector3[] bow =
        [
            new(-.2f, .2f, 0),
            new(-.2f, .46f, 0),
            new(0, .64f, 0),
            new(.2f, .46f, 0),
            new(.2f, .2f, 0),
        ];
        padlock.Tube(bow, _ => .07f);
        padlock.Use(Paint.Metallic(ModelColours.Gold));
        // The top of the body is at .27, so the ends of the bow at .2 are sunk in it.
        padlock.Block(new(0, -.04f, 0), new(.74f, .62f, .3f), .11f);
        padlock.Use(Paint.Metallic(0xFFE08A));
        padlock.Hoop(new(0, -.01f, .15f), .145f, .03f, new(90, 0, 0), 24);
        padlock.Use(Paint.Satin(ModelColours.Ink));
        padlock.Egg(new(0, .02f, .15f), new(.075f, .075f, .03f));
        padlock.Block(new(0, -.09f, .15f), new(.06f, .16f, .04f), .015f);
        return padlock.Cast();
    }
}
