/*
 * Measures the promised figures, prints each beside its promise, and ends with 1 if one is broken,
 * otherwise with 0. GivenProgram starts this same program again with a word that picks a single
 * measurement; such a process answers on its standard output and ends before the screen and the
 * table are reached. What needs a process of its own is measured first, then what is drawn in a
 * window, then the rest. The results gather in one list, which is printed at the end.
 */
using Ashbrand.Bench;
using Ashbrand.Content;
using Ashbrand.Desktop;
using Ashbrand.Desktop.Drawing;
using Ashbrand.Game.Flow;
using Ashbrand.Tools;
using SceneChange = Ashbrand.Bench.SceneChange;

// The figures we promise, measured: dotnet run -c Release --project bench

if (args is [FirstPicture.Word, var scene])
{
    // The caller parses this output as one number, so nothing else may be written to it.
    FirstPicture.Measure(scene);
    return 0;
}

if (args is [WindowRate.Word])
{
    WindowRate.Measure();
    return 0;
}

if (args is [FirstMinutes.Word])
{
    FirstMinutes.Measure();
    return 0;
}

if (args is [ChatLoad.Word, var folder])
{
    ChatLoad.Measure(folder);
    return 0;
}

if (args is ["chat"])
{
    using var program = new GivenProgram();
    return Tell([.. ChatLoad.Of(program)]);
}

// The small room itself, to be played: dotnet run --project bench -- example
if (args is ["example"])
{
    using var host = GameHost.Open("Example", EnterExample);
    if (host == null)
        Console.Error.WriteLine("The example needs a screen to open its window on.");
    host?.Run();
    return host == null ? 1 : 0;
}

// Without a graphics card, on 8 cores that have nothing else to do.
const double MostOfFullPicture = 32;

using var screen = new VirtualScreen();
screen.UseHere();
if (args is ["late"])
{
    // Shows the raw answer, a count of frames and a line for each late one, without leaving out
    // those during which a core was lost.
    using var game = new GivenProgram();
    Console.Write(game.Answer(FirstMinutes.Word));
    return 0;
}
List<Figure> figures = [];
// Published once for all the figures in this block, and deleted when it ends.
using (var program = new GivenProgram())
{
    const string name = "start to first picture";
    AddStart($"{name}, first scene", "First_Scene");
    AddStart($"{name}, run", GameModeHelper.SwordSceneName);
    figures.Add(Undisturbed.Measure(() => WindowRate.Of(program)));
    // Not repeated by Undisturbed: it runs ten minutes, and leaves out by itself the frames that
    // lost a core.
    figures.Add(FirstMinutes.Of(program));
    figures.AddRange(ChatLoad.Of(program));

    void AddStart(string start, string scene) =>
        figures.Add(
            Undisturbed.Measure(() =>
                Figure.Below(start, 1, FirstPicture.Seconds(program, scene), "s")
            )
        );
}
// Drawing comes before the first call of Measure below, which ties the process to one core and
// does not widen that again.
using (var window = GameWindow.Open("Bench")!)
{
    OpenExample();
    var picture = new GamePicture();
    Loop.Draw = Draw;
    figures.Add(NoGarbage("garbage in a steady frame, drawn", new Frames(count: 240), 240));
    // Steps of quality exist for machines without a graphics card.
    foreach (var quality in Quality.Steps)
    {
        // Draw holds on to this same picture, so the next frame already uses the new quality.
        picture.Quality = quality;
        int step = Array.IndexOf(Quality.Steps, quality);
        figures.Add(
            Undisturbed.Measure(() => DrawnAt(step, new Frames(count: 60, warm: 20).Average))
        );
    }
    // The best without a graphics card; with one no room is too dear.
    picture.Quality = Quality.Steps[1];
    // The figures are produced only as AddRange asks for them, so this has to stay where the
    // window is still open.
    figures.AddRange(RoomPictures.Measure(Draw));

    void Draw()
    {
        window.BeginPicture();
        picture.Draw(window.Area);
        window.EndPicture();
    }
}

// The scene is opened inside the function because a broken promise calls it again, up to 20 times
// in all, each on the next core.
Measure(() =>
{
    OpenExample();
    return [Figure.Above("frames a second without a window", 3000, new Frames().ASecond, "frames")];
});
Measure(() =>
{
    var busy = new Frames(before: BusyFrame.Build());
    return
    [
        Figure.Below("busy frame", 1, busy.Average, "ms"),
        Figure.Below("busy frame, 99 of 100", 3, busy.P99, "ms"),
    ];
});
Measure(() =>
{
    var splinters = new Frames(before: BusyFrame.Build(hasHulls: true));
    return
    [
        Figure.Below("busy frame with pieces of cut props", 1, splinters.Average, "ms"),
        Figure.Below("same, 99 of 100", 3, splinters.P99, "ms"),
    ];
});
Measure(() => [Figure.Below("worst frame of a finale, 80 segments", 1, Finale.WorstFrame(), "ms")]);
Measure(() =>
    [Figure.Below("worst frame, 1,580 segments", 1, Finale.WorstFrame(extraBlocks: 50), "ms")]
);
Measure(() => [Figure.Below("copy of a prop template", 20, CopiedTemplate.Microseconds(), "µs")]);
Measure(() =>
{
    // Long enough for the bodies to have met in every way.
    var board = new Frames(before: OreBoard.Build(), count: 6000, warm: 6000);
    // 6000 frames are 100 seconds at 60 a second, hence the divisor.
    return
    [
        Figure.Below("ore board, 40 ores, one carried", 1, board.Average, "ms"),
        // Not quite none: every half a minute the shop offers another ore and shakes its button.
        Figure.Below("garbage on the ore board, a second", 100, board.Garbage / 100.0, "bytes"),
    ];
});
// At 40 times, a level of 80 seconds has to be over in 2.
Measure(() =>
    [Figure.Above("a level, faster than it is played", 40, RoadRun.TimesFaster(), "times")]
);
figures.Add(NoGarbage("garbage on the open road", RoadRun.Steady(), 600));
Measure(() =>
    [Figure.Above("a gun level with 200 bullets, faster", 100, GunRun.TimesFaster(), "times")]
);
figures.Add(NoGarbage("garbage while the gun fires", GunRun.Steady(), 300));
Measure(() =>
    [Figure.Above("a boss fight, faster than fought", 100, BossFight.TimesFaster(), "times")]
);
figures.Add(Figure.Below("garbage in a busy second of it", 1000, BossFight.Garbage(), "bytes"));
figures.AddRange(FightOutcomes.Measure());
figures.AddRange(FirstDays.Measure());
figures.AddRange(Opening.Measure());
Measure(() =>
{
    // Each try keeps its records in a temporary folder of its own, which is deleted only after
    // both figures are taken.
    using var saved = new SceneChange();
    return
    [
        Figure.Below("scene change with its managers", 50, saved.Change(), "ms"),
        Figure.Below("all records written", .5, saved.Save(), "ms"),
    ];
});

return Tell(figures);

void Measure(Func<IReadOnlyList<Figure>> measure) =>
    figures.AddRange(Undisturbed.MeasureOnOneCore(measure));

// Only step 0 has a limit. The others count as kept whatever they cost, so Undisturbed measures
// them just once.
static Figure DrawnAt(int step, double cost)
{
    string name = $"drawn, quality {step}";
    return step == 0
        ? Figure.Below(name, MostOfFullPicture, cost, "ms")
        : new Figure(name, "-", $"{cost:0.0} ms", true);
}

// The count is only printed, not checked, so it has to match the number of frames the caller
// measured.
static Figure NoGarbage(string name, Frames frames, int count) =>
    new(name, "0 bytes", $"{frames.Garbage} bytes in {count} frames", frames.Garbage == 0);

static int Tell(List<Figure> figures)
{
    foreach (var (name, promise, measured, isKept) in figures)
        Console.WriteLine(
            $"{name, -39}{promise, -37}{measured, -27}{(isKept ? "kept" : "BROKEN")}"
        );
    return figures.TrueForAll(figure => figure.IsKept) ? 0 : 1;
}

// Measurements follow each other in one process, so each starts from a reset loop; the example
// window enters the room without that.
static void OpenExample()
{
    Loop.Reset();
    EnterExample();
}

static void EnterExample()
{
    GameContent.Register();
    ExampleRoom.Register();
    Scenes.Load(ExampleRoom.Name);
}
