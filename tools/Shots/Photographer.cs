/*
 * Prepares a saved game, loads the scene and runs it in fixed steps, drawing only the frames that
 * the order asks for. `Take` does this in a strict order: save, store and money first, then the
 * scene, then what needs its managers, then the frame loop. In the loop either a player that
 * steers by itself or the plain game loop runs the frame, and the picture is drawn from within it
 * through `Loop.Draw`. Waiting is counted in frames and not by a real clock, which keeps a
 * repeated order alike.
 */
using Ashbrand.Content.Sectors;
using Ashbrand.Desktop;
using Ashbrand.Desktop.Drawing;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Tools;

namespace Ashbrand.Shots;

/// <summary>
/// Steps a scene without drawing, then draws its last frame, in full quality if nothing else is asked. The same order gives
/// the same picture.
/// </summary>
sealed class Photographer : IDisposable
{
    const float Step = 1 / 60f;

    /// <summary>At which the forge lets the player choose it.</summary>
    const int LevelWithGun = 60;

    /// <summary>Frames, until a moment must have come.</summary>
    const int LongestWait = 5 * 60 * 60;

    /// <summary>The managers stand by then.</summary>
    const int DressingFrame = 3;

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

    /// <summary>
    /// False when the scene does not become the active one, when a due picture has no file after
    /// its frame, or when nothing was drawn.
    /// </summary>
    public bool Take(Order order)
    {
        picture.Quality = Quality.Steps[order.Quality];
        // The first case that fits decides the save, so a boss goes before a gun or a level. With
        // none of them no save is begun here.
        if (order.Boss > 0)
        {
            SavedGame.BeginAtBoss(order.Boss);
            SavedGame.WinArmour(order.Boss - 1);
        }
        else if (order.Scene == GameModeHelper.ShooterSceneName)
            SavedGame.BeginGun(
                Math.Max(order.Level, 1),
                order.After == "podium" ? 45 : SavedGame.GunOre
            );
        else if (order.HasGun)
            SavedGame.BeginAt(Math.Max(order.Level, LevelWithGun), GameModesType.Shooter);
        else if (order.Level > 0)
            SavedGame.BeginAt(order.Level, hasAxe: order.HasAxe);
        Services.Store ??= new LocalStore();
        if (order.Money > 0)
            SavedGame.Earn(order.Money);
        if (order.After == "melt")
            SavedGame.RememberMelt(7, 5, 7, 0, 6);
        // Loaded only now, so that the scene starts with the save, money and melt set above.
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
        var player = order.Plays ? PlayerOf(order) : null;
        var isMomentHere = Moments.Of(order.After);
        // Without a moment the seconds count from 0. Otherwise it stays null, and as a comparison
        // with null is false, no picture is due until the moment has come.
        int? start = order.After == "" ? 0 : null;
        for (int frame = 1; drawn < order.Seconds.Length && frame < LongestWait; frame++)
        {
            if (start == null && isMomentHere())
                start = frame;
            // Times of moves count from the first frame, not from the moment. They are taken in
            // the order given: after a move at 2, one at 1 waits until 2 as well.
            while (next < order.Moves.Count && order.Moves[next].At <= frame * Step)
                Feed(order, next++);
            if (frame == DressingFrame)
                Dress(order.Wears);
            if (order.Declines)
                Decline();
            // At most one picture falls to a frame. With the moment at frame 300, second 2 is due
            // at frame 420; a second picture for the same time comes at 421.
            bool isDue = frame >= start + FrameOf(order.Seconds[drawn]);
            string file = order.FileOf(drawn);
            Loop.Draw = isDue ? () => Draw(file) : null;
            // Just one of the two runs in a turn: the player's own step takes the place of the
            // loop's.
            if (player != null)
                player();
            else
                Loop.Frame(Step);
            // After the moment and in the next scene, as at the forge, all is ordered move by move.
            if (player != null && (start > 0 || Scenes.Active != order.Scene))
            {
                // `start` is 0 when no moment was asked for, and then the player goes on until the
                // scene changes. The finger is lifted so that his last touch doesn't last into the
                // ordered moves.
                player = null;
                Pointer.Feed(0, Vector2.Zero, false);
            }
            if (isDue && !File.Exists(file))
                return false;
            if (isDue)
                drawn++;
        }
        if (drawn == 0)
            Console.Error.WriteLine($"\"{order.After}\" never came.");
        return drawn > 0;
    }

    /// <summary>Presses the way out of every offer, and takes those that are free and have none.</summary>
    static void Decline()
    {
        if (Singleton.Get<OfferManager>()?.CurrentShownPopup is not PopupOffer offer)
            return;
        if (!offer.IsAlive())
            return;
        // A close button that exists but isn't shown yet is waited for: neither branch fits, and
        // the next frame tries again. Only an offer without such a button is claimed.
        if (offer.CloseButton is { Entity.Shown: true } close)
            close.Press();
        else if (offer.CloseButton == null && offer.IsDirectActive)
            offer.directClaimButton?.MyButton?.Press();
    }

    static void Dress(string[] looks)
    {
        // Every look is tried in every kind, and a name that none knows is passed over without a
        // word.
        foreach (string look in looks)
        foreach (var kind in Singleton.Get<CosmeticManager>()?.Kinds ?? [])
            if (kind.Find(look) is { } item)
            {
                kind.Purchase(item);
                kind.ChangeCurrent(look);
            }
    }

    /// <summary>
    /// The seeds are fixed, so that the gun and the fight play alike each time.
    /// </summary>
    static Action PlayerOf(Order order) =>
        order.Scene switch
        {
            GameModeHelper.ShooterSceneName => new GunRoadPlayer(GunDriver.Good, seed: 1).Frame,
            GameModeHelper.BattleSceneName => new FightPlayer(
                order.After is "breathless" or "defeat" ? Hands.Mad : Hands.Good,
                new Random(1)
            ).Frame,
            GameModeHelper.MeltSceneName => new ForgePlayer().Act,
            _ => new RoadPlayer().Frame,
        };

    /// <summary>
    /// Rounds to the nearest frame, at least the first: 0.51 seconds are 30.6 steps, thus frame 31,
    /// and 0 gives 1.
    /// </summary>
    static int FrameOf(float seconds) => Math.Max(1, (int)MathF.Round(seconds / Step));

    static void Feed(Order order, int index)
    {
        var move = order.Moves[index];
        // An `up` has no place of its own and takes that of the move before: `0.5:540,900 1.2:up`
        // lifts at 540,900.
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
