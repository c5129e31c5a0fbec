using Ashbrand.Content.Sectors;
using Ashbrand.Desktop;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Tools;

namespace Ashbrand.Shots;

/// <summary>
/// Steps a scene without drawing, then draws its last frame in full quality. The same order gives
/// the same picture.
/// </summary>
sealed class Photographer : IDisposable
{
    const float Step = 1 / 60f;

    /// <summary>Of the two runners the game only opens the one that was played last.</summary>
    const int LevelWithGun = 10;

    readonly VirtualScreen screen = new();
    readonly GameWindow window;
    readonly GamePicture picture;

    public Photographer(int width, int height)
    {
        screen.UseHere();
        Log.Writer = static line =>
        {
            if (line.Kind != LogKind.Info)
                Console.Error.WriteLine($"{line.Kind}: {line.Text}");
        };
        window =
            GameWindow.Open("Shots", width, height)
            ?? throw new InvalidOperationException("There is no window.");
        picture = new GamePicture();
        Interface.Size = window.Area.InterfaceSize;
    }

    public bool Take(Order order)
    {
        if (order.Scene == GameModeHelper.ShooterSceneName)
            SavedGame.BeginAt(Math.Max(order.Level, LevelWithGun), GameModesType.Shooter);
        else if (order.Level > 0)
            SavedGame.BeginAt(order.Level);
        Scenes.Load(order.Scene);
        if (Scenes.Active != order.Scene)
            return false;
        if (order.Sector != "" && Singleton.Get<SectorManager>() is { } sectors)
        {
            sectors.spawnSpecificSector = true;
            sectors.specificSectorTemplate = Catalog
                .Load<Entity>(SectorPaths.PathOf(order.Sector))
                ?.Get<SectorBase>();
        }
        int next = 0;
        int drawn = 0;
        var player = order.Plays ? new RoadPlayer() : null;
        for (int frame = 1; drawn < order.Seconds.Length; frame++)
        {
            while (next < order.Moves.Count && order.Moves[next].At <= frame * Step)
                Feed(order, next++);
            bool isDue = frame >= FrameOf(order.Seconds[drawn]);
            string file = order.FileOf(drawn);
            Loop.Draw = isDue ? () => Draw(file) : null;
            if (player != null)
                player.Frame();
            else
                Loop.Frame(Step);
            if (isDue && !File.Exists(file))
                return false;
            if (isDue)
                drawn++;
        }
        return true;
    }

    static int FrameOf(float seconds) => Math.Max(1, (int)MathF.Round(seconds / Step));

    static void Feed(Order order, int index)
    {
        var move = order.Moves[index];
        var place = move.IsUp && index > 0 ? order.Moves[index - 1].Place : move.Place;
        Pointer.Feed(0, place, !move.IsUp);
    }

    void Draw(string file)
    {
        window.BeginPicture();
        picture.Draw(window.Area);
        GameWindow.Save(file);
        window.EndPicture();
    }

    public void Dispose()
    {
        window.Dispose();
        screen.Dispose();
    }
}
