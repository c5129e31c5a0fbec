using Ashbrand.Content.Models;

namespace Ashbrand.Bench;

/// <summary>
/// A small room without the game's rules, made with the engine and the models of `Content`: a road, a sword
/// that follows the finger, and things to cut. It stays as it is while the game grows, so that its figures
/// can be compared over the years.
/// </summary>
public static class ExampleRoom
{
    public const string Name = "Example";

    /// <summary>Where each prop stands, along the road and across it.</summary>
    static readonly (string Name, float X, float Z)[] props =
    [
        ("barrel", -2.2f, 3.6f),
        ("doll", 2.3f, 4.6f),
        ("melon", .1f, 3.4f),
        ("pineapple", -2.35f, 6.9f),
        ("pencil", .95f, 7.4f),
        ("gift", 2.35f, 7.8f),
        ("cactus", -2.2f, 10.2f),
        ("pumpkin", .85f, 10.9f),
        ("bottle", 2.35f, 11),
        ("vase", -2.3f, 13.4f),
        ("stool", .85f, 14.3f),
        ("mushroom", 2.3f, 14.2f),
    ];

    const int CoinCount = 9;
    const int RoadPieces = 11;

    public static void Register() => Scenes.Register(Name, Build);

    static void Build()
    {
        World.Sky = Theme.Daylight.ToSky();
        BuildRoad();
        BuildScenery();
        ExampleRunner.Build();
        foreach (var (name, x, z) in props)
            ExampleProp.Build(name, new Vector3(x, 0, z));
        for (int i = 0; i < CoinCount; i++)
        {
            float rise = MathF.Sin(i / (CoinCount - 1f) * MathF.PI);
            ExampleCoin.Build(new Vector3(-.75f, .62f + 1.1f * rise, 6.4f + i));
        }
        ExampleScreen.Build();
    }

    static void BuildRoad()
    {
        var road = Entity.New("Road");
        var mesh = Scenery.Road(Theme.Daylight);
        for (int i = 0; i < RoadPieces; i++)
        {
            var piece = Entity.New("Piece", road);
            piece.LocalPosition = new Vector3(0, 0, (i - 2) * RoadModel.Length);
            piece.Add<Renderer>(renderer => renderer.Mesh = mesh);
        }
        var floor = Entity.New("Floor", road);
        floor.LocalPosition = new Vector3(0, -.5f, 40);
        floor.Add<Collider>(collider => collider.Shape = new Box { Size = new(6.6f, 1, 120) });
    }

    static void BuildScenery()
    {
        var around = Entity.New("Around");
        foreach (var far in Scenery.Clouds)
            Add(far, Scenery.Cloud(far.Model));
        foreach (var far in Scenery.Islands)
            Add(far, Scenery.Island(SceneryKind.Meadow, far.Model));

        void Add(FarThing far, Mesh mesh)
        {
            var thing = Entity.New(mesh.Name, around);
            thing.LocalPosition = far.Position;
            thing.LocalScale = new Vector3(far.Scale);
            thing.LocalAngles = new Vector3(0, far.Turn, 0);
            thing.Add<Renderer>(renderer =>
            {
                renderer.Mesh = mesh;
                renderer.CastsShadow = false;
            });
        }
    }
}
