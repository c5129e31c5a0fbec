using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Sounds;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Run;

/// <summary>
/// What a run has reached, large on the road before the hand, in the moment that is left before the offers
/// and the forge.
/// </summary>
public sealed class RunResult : Component
{
    const string BoardPath = "Models/Result board";
    const int PointsPerSegment = 10;
    const int Gold = 0xFFE27A;
    const string SumNote = "You earned";

    /// <summary>Seconds until the pieces of a broken sword have flown.</summary>
    const float BrokenDelay = .35f;
    const float PopSeconds = .3f;
    const float CountSeconds = .3f;

    /// <summary>Who came this share of the way will want to try again at once.</summary>
    const float NearlyThere = .85f;

    static readonly Vector3 onRoad = new(0, 0, 6.4f);

    public Entity Display = null!;

    /// <summary>The front one first; those behind it make the letters thick.</summary>
    public List<WorldText> Number = [];
    public WorldText Note = null!;

    /// <summary>Below a lost run, or on a board that says nothing else.</summary>
    public WorldText Pay = null!;
    public Entity Board = null!;
    public WorldText Title = null!;

    /// <summary>Beside the road: paper before the number would hide it.</summary>
    public List<Particles> Cannons = [];

    readonly BusListener bus = new();
    ResultLayout layout = ResultLayout.WithBoard;
    Tween? counting;
    float paid = -1;

    /// <summary>What the large number has come to.</summary>
    float counted;

    /// <summary>It is what the run has paid, and goes with that.</summary>
    bool isSum;

    /// <summary>The level as players count; the record is further on when a level is won.</summary>
    int level;

    public static void Register() =>
        MadeOnce.Add(BoardPath, () => ResultBoard.Build().ToMesh("result board"));

    public static void Build(Entity runner)
    {
        var root = Entity.New("Result", runner);
        root.LocalPosition = onRoad;
        var show = Entity.New("Show", root);
        show.Shown = false;
        var board = show.Show("Board", Catalog.Load<Mesh>(BoardPath)!);
        var title = board.Entity.Write("", default, 1, default, 0x8E1638);
        title.Colour = Colour.Of(0xFFF6D8);
        root.Add<RunResult>(it =>
        {
            it.Display = show;
            it.Board = board.Entity;
            it.Title = title;
            it.Note = WriteLine(show);
            it.Pay = WriteLine(show);
            it.Pay.Colour = Colour.Of(Gold);
            it.Number = WriteThick(Entity.New("Number", show));
            it.Cannons = [GunRun.GunFinale.Shot(root, -1), GunRun.GunFinale.Shot(root, 1)];
        });
    }

    static WorldText WriteLine(Entity under)
    {
        var line = under.Write("", default, 1, default, 0x8E1638);
        // It may stand before the numbers of a gate.
        line.EdgeWidth = .14f;
        line.Money = MoneySign.Coin;
        return line;
    }

    /// <summary>One metre high.</summary>
    static List<WorldText> WriteThick(Entity under)
    {
        const int Layers = 5;
        var texts = new List<WorldText>();
        // From behind to the front, as they are drawn.
        for (int i = Layers; i >= 0; i--)
        {
            var place = new Vector3(0, i * -.023f, i * .033f);
            var text = under.Write("", place, 1, default, 0xFFFFFF);
            text.EdgeWidth = .1f;
            texts.Insert(0, text);
        }
        return texts;
    }

    protected override void OnCreated()
    {
        bus.Hear<OnSectorSpawnedREvent>(_ => level = Records.Core.ActiveLevelNumber + 1);
        bus.Hear<FinaleStoppedREvent>(ShowScore);
        bus.Hear<OnHighScorePrizeChestEnteredREvent>(_ => Tween.Delay(BrokenDelay, ShowDone));
        bus.Hear<SwordDurabilityFinishedREvent>(_ => Tween.Delay(BrokenDelay, ShowBroken));
        bus.Hear<OnHighScoreEndedREvent>(message =>
        {
            if (message.IsFinishedSwordDoor)
                ShowDone();
        });
        bus.Hear<HighScoreSwordAcquiredREvent>(_ => Hide());
        bus.Hear<PlayerRevivedREvent>(_ => Hide());
        bus.Hear<OnSwordRunnerOpenedREvent>(_ => Hide());
    }

    /// <summary>What was hit by the last blow may still pay.</summary>
    protected override void OnFrame()
    {
        // In the middle of the picture, wherever on the road the run ended.
        Display.SetLocalX(Engine.World.Camera!.Entity.Position.X - Entity.Position.X);
        Pay.Entity.Shown = !Board.Shown || Note.Text == "";
        if (!Display.Shown || paid == Earned)
            return;
        paid = Earned;
        Pay.Text = layout.Join(SumNote, $"${Numbers.Text(paid, "#,0")}");
        if (isSum)
            Count(paid, "", SumNote);
    }

    static float Earned => Singleton.Get<ScoreManager>()?.TempLevelScore ?? 0;

    void Hide()
    {
        counting.Stop();
        Display.Shown = isSum = false;
        paid = -1;
        CoinSpawner.Instance?.HidesNumbers = false;
    }

    // ---- the ends ----

    void ShowScore(FinaleStoppedREvent finale)
    {
        layout = ResultLayout.AtEndOfFinale(Entity);
        Colours(Gold, 0xFFB52E, 0xE2591C);
        string best = $"{finale.OldBest * PointsPerSegment} m";
        string note = "";
        if (!finale.IsNewBest)
            ShowBoard(layout.Join("BEST", best));
        else
        {
            Celebrate(layout.Join("NEW", "BEST!"));
            // On the first levels no window follows that says what was earned.
            bool isSumLeft = level >= RunEndRemote.ReviveShowStartLevel;
            note = finale.OldBest > 0 && isSumLeft ? $"Before: {best}" : "";
        }
        BringForward();
        CountTo(finale.Segments * PointsPerSegment, " m", note);
    }

    /// <summary>The first levels end at an arch, and so does the road of a won sword.</summary>
    void ShowDone()
    {
        layout = ResultLayout.WithBoard;
        Celebrate($"LEVEL {level} DONE!");
        Colours(Gold, 0xFFB52E, 0xE2591C);
        BringForward();
        Pop();
        isSum = true;
    }

    void ShowBroken()
    {
        if (
            Singleton.Get<SectorManager>() is not { CurrentSector: { } sector } sectors
            || !sector.IsAlive()
        )
            return;
        if (Singleton.Get<Player>()?.IsOnNewSwordRoad == true)
        {
            ShowWayToChest(sector);
            return;
        }
        // The blow that felled the boss may break the sword as well.
        if (sectors.IsLevelWon)
        {
            ShowDone();
            return;
        }
        float way = Entity.Position.Z - onRoad.Z - sector.Entity.Position.Z;
        float share = Math.Clamp(way / MathF.Max(sector.roadLenght, 1), 0, .99f);
        Board.Shown = false;
        layout = ResultLayout.WithoutBoard;
        Colours(0xFFFFFF, 0xFFB3C2, 0x6A0F2E);
        BringForward();
        CountTo(
            MathF.Floor(share * 100),
            "%",
            share >= NearlyThere ? "So close!" : $"of level {level}"
        );
    }

    /// <summary>There the sword was to break, so this is no loss.</summary>
    void ShowWayToChest(SectorBase sector)
    {
        if (sector.Entity.Below<NewSwordHighScorePrizeChest>() is not { } chest)
            return;
        Celebrate($"LEVEL {level} DONE!");
        Colours(Gold, 0xFFB52E, 0xE2591C);
        BringForward();
        float way = chest.Entity.Position.Z - (Entity.Position.Z - onRoad.Z);
        CountTo(MathF.Ceiling(way), " m", "Left to the chest:");
    }

    // ---- how it comes ----

    void Colours(int upper, int lower, int side)
    {
        (Number[0].Colour, Number[0].LowerColour) = (Colour.Of(upper), Colour.Of(lower));
        foreach (var text in Number.Skip(1))
            text.Colour = text.Edge = Colour.Of(side);
    }

    /// <summary>Whatever stands ahead must not hide the words: at the end of a finale it is the prize.</summary>
    void BringForward()
    {
        foreach (var text in (WorldText[])[.. Number, Note, Pay, Title])
            text.OnTop = true;
    }

    void ShowBoard(string title)
    {
        Title.Text = title;
        Board.Shown = true;
    }

    void Celebrate(string title)
    {
        ShowBoard(title);
        PlayFx.Confetti(false);
        foreach (var cannon in Cannons)
            cannon.Play();
    }

    void CountTo(float goal, string unit, string note)
    {
        Pop();
        Count(goal, unit, note);
    }

    void Count(float goal, string unit, string note)
    {
        counting.Stop();
        counting = Tween
            .Value(
                counted,
                goal,
                CountSeconds,
                value =>
                {
                    counted = value;
                    Write($"{Numbers.Text(value, "#,0")}{unit}", note);
                }
            )
            .With(Ease.OutCubic);
    }

    void Pop()
    {
        Hide();
        layout.Arrange(this);
        Display.Shown = true;
        counted = 0;
        Counting.BeHeard(CountSeconds);
        // What still falls pays, but its numbers would fly through these.
        CoinSpawner.Instance?.HidesNumbers = true;
        Display.LocalScale = new Vector3(.3f);
        Tween.Scale(Display, 1, PopSeconds).With(Ease.OutBack);
    }

    void Write(string number, string note)
    {
        foreach (var text in Number)
            text.Text = number;
        Note.Text = note;
    }
}
