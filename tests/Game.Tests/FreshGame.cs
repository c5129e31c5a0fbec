using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests;

/// <summary>
/// The process at its first moment, with a data folder of its own. Tests make one in their body.
/// </summary>
sealed class FreshGame : IDisposable
{
    public FreshGame()
    {
        Loop.Reset();
        Files.Folder = Folder = Directory.CreateTempSubdirectory("ashbrand").FullName;
    }

    public string Folder { get; }

    /// <summary>A scene with these managers, in their order. It is entered when it is loaded.</summary>
    public static void AddScene(string name, params Func<ManagerBase>[] managers) =>
        Scenes.Register(
            name,
            () =>
                Entity
                    .New("Managers")
                    .Add<ManagerConstructor>(constructor =>
                        constructor.atSceneInitializeInitialManagerList = [
                            .. managers.Select(make => make()),
                        ]
                    )
        );

    public static Func<ManagerBase> Manager<T>(Action<T>? set = null)
        where T : ManagerBase, new() => () => Entity.New(typeof(T).Name).Add(set ?? (_ => { }));

    /// <summary>A level template with nothing but its root.</summary>
    public static LevelRoot LevelNamed(string name)
    {
        Catalog.Template(
            name,
            () =>
            {
                var root = Entity.New(name);
                root.Add<Level>();
                return root;
            }
        );
        return Catalog.Load<Entity>(name)!.Get<LevelRoot>()!;
    }

    public static T Get<T>()
        where T : class => Singleton.Get<T>() ?? throw new($"There is no {typeof(T).Name}.");

    public void Dispose() => Directory.Delete(Folder, true);
}
