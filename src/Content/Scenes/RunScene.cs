using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Scenes;

/// The road that the sword runs along.
static class RunScene
{
    const string LevelPath = "Levels/Run";

    /// One level serves for all: the road is streamed sector by sector.
    public static LevelRoot Level
    {
        get
        {
            if (!Catalog.Has(LevelPath))
                Catalog.Template(LevelPath, BuildLevel);
            return Catalog.Load<Entity>(LevelPath)!.Get<LevelRoot>()!;
        }
    }

    static Entity BuildLevel()
    {
        var level = Entity.New("Run");
        level.Add<Level>();
        return level;
    }

    public static void Build()
    {
        Engine.World.Camera = Entity.New("Camera").Add<Camera>();
        Entity
            .New("Managers")
            .Add<ManagerConstructor>(constructor =>
                constructor.managerContainer = Catalog.Load<ManagerContainer>("Managers/Run")
            );
    }
}
