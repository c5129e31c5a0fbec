using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Bench;

/// A melt board with 40 ores, one of them carried in circles by the finger.
static class OreBoard
{
    const int Ores = 40;
    const int OreLayer = 1;
    const float WallHeight = 4;
    const float BoardSize = 10;
    const float EyeHeight = 25;

    /// What has to happen before each frame.
    public static Action Build()
    {
        Loop.Reset();
        var game = Entity.New("Game").Add<GameManager>();
        Singleton.AddEngineObject<GameManager>(game);
        game.OreSaveData.TotalEarnedOreSlotsByLevelList = [.. Enumerable.Range(1, Ores)];
        AddWall(new Vector3(0, -1, 0), new Vector3(BoardSize * 2, 1, BoardSize * 2));
        for (int side = -1; side <= 1; side += 2)
        {
            AddWall(new(side * BoardSize / 2, 0, 0), new(1, WallHeight, BoardSize));
            AddWall(new(0, 0, side * BoardSize / 2), new(BoardSize, WallHeight, 1));
        }
        Catalog.Template("Ore", BuildOre);
        var spawner = Entity.New("Spawner").Add<OreSpawner>();
        Entity
            .New("Board")
            .Add<OreController>(it =>
            {
                it.oreSpawner = spawner;
                it.oreTemplateList = [Catalog.Load<Entity>("Ore")!.Get<OreBase>()!];
            });
        AddFinger();
        int frame = 0;
        return () =>
        {
            var (sine, cosine) = MathF.SinCos(frame++ * .05f);
            Pointer.Feed(
                0,
                Interface.Size * (new Vector2(.5f) + .12f * new Vector2(sine, cosine)),
                true
            );
        };
    }

    static void AddWall(Vector3 position, Vector3 size)
    {
        var wall = Entity.New("Wall");
        wall.Position = position;
        wall.Add<Collider>(it => it.Shape = new Box { Size = size });
    }

    static Entity BuildOre()
    {
        var ore = Entity.New("Ore");
        ore.Layer = OreLayer;
        var collider = ore.Add<Collider>(it => it.Shape = new Ball { Radius = .4f });
        var body = ore.Add<Body>();
        ore.Add<DraggableItemExample>();
        ore.Add<OreBase>(it =>
        {
            it.oreLevel = 1;
            it.swordModeRbDict = new() { [SwordModeTypes.Sword] = body };
            it.swordModeColDict = new() { [SwordModeTypes.Sword] = collider };
        });
        return ore;
    }

    static void AddFinger()
    {
        var eye = Entity.New("Eye");
        eye.Position = new Vector3(0, EyeHeight, 0);
        eye.LookAt(Vector3.Zero, Vector3.UnitZ);
        World.Camera = eye.Add<Camera>();
        var cursor = Entity.New("Cursor");
        var caster = Entity
            .New("Caster")
            .Add<DragCasterSphere>(it =>
            {
                it.followTransform = cursor;
                it.draggableCastLayers = 1u << OreLayer;
                // Wherever the circle begins, there is an ore.
                it.sphereRadius = 2;
            });
        var dragging = Entity
            .New("Dragging")
            .Add<DragAndDropManager>(it =>
            {
                (it.followCursor, it.dragCaster) = (cursor, caster);
                (it.useTopDown, it.planeYDistanceFromCamera) = (true, EyeHeight - 1);
            });
        dragging.Construct();
        dragging.EnableDragAndDrop();
    }
}
