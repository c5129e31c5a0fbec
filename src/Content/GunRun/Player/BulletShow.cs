using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.GunRun;

/// <summary>A handful of bullets in flight, for panels: one alone says little.</summary>
static class BulletShow
{
    const string TailPath = "Models/GunRun/Bullet tail";

    /// <summary>They fly from the lower left to the upper right, a little towards the viewer.</summary>
    static readonly Vector3 flight = new(-24, 62, 0);

    static readonly (Vector3 Place, float Size)[] bullets =
    [
        (new(.28f, .16f, 0), 1),
        (new(-.34f, .34f, .3f), .66f),
        (new(-.04f, -.36f, -.2f), .76f),
    ];

    public static void Register() => MadeOnce.Add(TailPath, () => Tail().ToMesh("bullet tail"));

    /// <summary>Tapers off behind a ball of radius 1.</summary>
    static MeshBuilder Tail() =>
        new MeshBuilder()
            .Paint(0xFFFFFF, glow: .5f)
            .Lathe([new(0, 4.2f), new(.3f, 2.6f), new(.7f, 1), new(.9f, 0)], sides: 16)
            .Warp(point => new Vector3(point.X, -point.Z, point.Y));

    /// <summary>`dress` gives each its mesh and its colours.</summary>
    public static Entity Build(string name, int colour, float radius, Action<Renderer> dress)
    {
        var stand = Entity.New(name);
        foreach (var (place, size) in bullets)
        {
            var bullet = Entity.New("Bullet", stand);
            bullet.LocalPosition = place;
            bullet.LocalScale = new Vector3(size);
            bullet.LocalAngles = flight;
            bullet.Add(dress);
            var tail = bullet.Show("Tail", Catalog.Load<Mesh>(TailPath)!);
            tail.Entity.LocalScale = new Vector3(radius);
            tail.Shared =
            [
                new Material
                {
                    Colour = Colour.Mix(Colour.Of(colour), Colour.White, .35f),
                    Glow = .4f,
                },
            ];
        }
        return stand;
    }
}
