/*
 * Takes a PNG of the road, of each room that opens from it, and of the forge, arena and gun
 * scenes, and compares two such tours screen by screen. `Go` has the window begin with a save and
 * a scene, and notes the name of each picture as it is taken. `DifferenceTo` reads the files of
 * both tours back, so each needs a folder of its own and must have gone before.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Tools;
using Raylib_cs;

namespace Ashbrand.LongEvening;

/// <summary>Photographs every screen, each time of the same saved games.</summary>
sealed class ScreenTour(OpenWindow window, string folder)
{
    const int Level = 30;
    const int Money = 30000;
    const int Boss = 4;
    const int GunLevel = 5;

    readonly List<string> screens = [];

    public IReadOnlyList<string> Screens => screens;

    public void Go()
    {
        Directory.CreateDirectory(folder);
        window.DrawsAll = true;
        window.Begin(
            () =>
            {
                SavedGame.BeginAt(Level);
                SavedGame.Earn(Money);
            },
            GameModeHelper.SwordSceneName
        );
        Evening.StandOnRoad();
        Take("ROAD");
        foreach (string room in Evening.Rooms)
            if (!Evening.Visit(room, () => Take(room)))
                Log.Error($"There is no button {room}.");
        Open("FORGE", () => SavedGame.BeginAt(Level), GameModeHelper.MeltSceneName);
        Open("ARENA", () => SavedGame.BeginAtBoss(Boss), GameModeHelper.BattleSceneName);
        Open("GUN", () => SavedGame.BeginGun(GunLevel), GameModeHelper.ShooterSceneName);
        window.DrawsAll = false;
    }

    void Open(string name, Action save, string scene)
    {
        window.Begin(save, scene);
        Evening.Wait(4);
        Take(name);
    }

    void Take(string screen)
    {
        screens.Add(screen);
        window.Photograph(FileOf(screen));
    }

    string FileOf(string screen) => Path.Combine(folder, screen + ".png");

    /// <summary>
    /// Percent of the pixels that differ clearly. What moves by itself does so, too; a screen that one of
    /// them never saw, or saw empty, differs altogether.
    /// </summary>
    public double DifferenceTo(ScreenTour other, string screen)
    {
        const int Clearly = 60;
        if (!screens.Contains(screen) || !other.screens.Contains(screen))
            return 100;
        var own = Read(FileOf(screen));
        var others = Read(other.FileOf(screen));
        if (IsEmpty(own) || IsEmpty(others))
            return 100;
        int differing = 0;
        for (int i = 0; i < own.Length; i++)
        {
            var (a, b) = (own[i], others[i]);
            // The three channels are summed before they are compared: 20 in each makes 60 and
            // still counts as equal, 61 doesn't.
            if (Math.Abs(a.R - b.R) + Math.Abs(a.G - b.G) + Math.Abs(a.B - b.B) > Clearly)
                differing++;
        }
        return 100.0 * differing / own.Length;
    }

    /// <summary>
    /// One colour all over. An array without pixels passes too, with no look at picture[0], so
    /// `DifferenceTo` never divides by zero.
    /// </summary>
    static bool IsEmpty(Color[] picture) => Array.TrueForAll(picture, it => it.Equals(picture[0]));

    static unsafe Color[] Read(string file)
    {
        var image = Raylib.LoadImage(file);
        // Four bytes a pixel, as the span over the native memory below reads them.
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        // Copied, because the next line frees the memory that the span looks at.
        var colours = new Span<Color>(image.Data, image.Width * image.Height).ToArray();
        Raylib.UnloadImage(image);
        return colours;
    }
}
