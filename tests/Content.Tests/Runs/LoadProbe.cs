/*
 * Prints how many milliseconds each step of starting the game takes, from registering the content
 * over single models and managers to the scene and its first frames. The steps run in one process
 * and in a fixed order, so a later figure leaves out whatever an earlier step has already
 * prepared. Nothing is asserted.
 */
using System.Diagnostics;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Tests.Runs;

public class LoadProbe
{
    [Fact]
    public void Loading()
    {
        Loop.Reset();
        Files.Folder = Directory.CreateTempSubdirectory("ashbrand").FullName + "/";
        var c = Stopwatch.StartNew();
        // Prints the time since the last call and starts the watch again afterwards, so the
        // printing itself isn't charged to the next step.
        void T(string n)
        {
            Console.WriteLine($"{c.Elapsed.TotalMilliseconds, 7:0.0} {n}");
            c.Restart();
        }
        GameContent.Register();
        T("register");
        // Reading the property is what makes the catalogs get built.
        _ = Ashbrand.Content.Sword.SwordCatalogs.Templates;
        T("sword catalogs");
        foreach (
            var p in new[]
            {
                "Models/Hand",
                "Models/Arm",
                "Models/Board",
                "Models/Road",
                "Models/Clouds/0",
                "Models/Clouds/1",
                "Models/Clouds/2",
                "Models/Islands/Meadow/0",
                "Models/Islands/Meadow/1",
            }
        )
        {
            _ = Catalog.Load<Mesh>(p)!.Levels;
            T(p);
        }
        _ = Catalog.Load<Entity>("Managers/SwordHelperManager");
        T("helper");
        _ = Catalog.Load<Entity>("Managers/SliceTargetManager");
        T("targets manager");
        _ = Catalog.Load<ManagerContainer>("Managers/Run");
        T("managers");
        _ = Catalog.Load<Entity>("Sectors/Lane");
        T("lane");
        Engine.Scenes.Load("Game_Scene");
        T("scene");
        // Timed one by one, so that a slow first frame stands out from the steady ones.
        for (int i = 0; i < 20; i++)
        {
            Loop.Frame(1 / 60f);
            T("frame");
        }
        // The same scene a second time, with its first frame, shows what remains once everything
        // has been loaded before.
        Engine.Scenes.Load("Game_Scene");
        Loop.Frame(1 / 60f);
        T("again");
    }
}
