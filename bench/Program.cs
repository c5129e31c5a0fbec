using System.Diagnostics;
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
    using var game = new GivenProgram();
    Console.Write(game.Answer(FirstMinutes.Word));
    return 0;
}
List<Figure> figures = [];
using (var program = new GivenProgram())
{
    const string name = "start to first picture";
    double first = FirstPicture.Seconds(program, "First_Scene");
    double run = FirstPicture.Seconds(program, GameModeHelper.SwordSceneName);
    figures.Add(Figure.Below($"{name}, first scene", 1, first, "s"));
    figures.Add(Figure.Below($"{name}, run", 1, run, "s"));
    figures.Add(WindowRate.Of(program));
    figures.Add(FirstMinutes.Of(program));
    figures.AddRange(ChatLoad.Of(program));
}
using (var window = GameWindow.Open("Bench")!)
{
    OpenExample();
    var picture = new GamePicture();
    Loop.Draw = Draw;
    var drawn = new Frames(count: 240);
    figures.Add(
        new Figure(
            "garbage in a steady frame, drawn",
            "0 bytes",
            $"{drawn.Garbage} bytes in 240 frames",
            drawn.Garbage == 0
        )
    );
    // Steps of quality exist for machines without a graphics card.
    foreach (var quality in Quality.Steps)
    {
        picture.Quality = quality;
        string name = $"drawn, quality {Array.IndexOf(Quality.Steps, quality)}";
        double cost = new Frames(count: 60).Average;
        figures.Add(
            quality == Quality.Full
                ? Figure.Below(name, MostOfFullPicture, cost, "ms")
                : new Figure(name, "-", $"{cost:0.0} ms", true)
        );
    }
    // The best without a graphics card; with one no room is too dear.
    picture.Quality = Quality.Steps[1];
    figures.AddRange(RoomPictures.Measure(Draw));

    void Draw()
    {
        window.BeginPicture();
        picture.Draw(window.Area);
        window.EndPicture();
    }
}

// Everything else has one core to itself.
if (OperatingSystem.IsLinux() || OperatingSystem.IsWindows())
    Process.GetCurrentProcess().ProcessorAffinity = 1;
OpenExample();
figures.Add(Figure.Above("frames a second without a window", 3000, new Frames().ASecond, "frames"));
var busy = new Frames(before: BusyFrame.Build());
figures.Add(Figure.Below("busy frame", 1, busy.Average, "ms"));
figures.Add(Figure.Below("busy frame, 99 of 100", 3, busy.P99, "ms"));
var splinters = new Frames(before: BusyFrame.Build(hasHulls: true));
figures.Add(Figure.Below("busy frame with pieces of cut props", 1, splinters.Average, "ms"));
figures.Add(Figure.Below("same, 99 of 100", 3, splinters.P99, "ms"));
figures.Add(Figure.Below("worst frame of a finale, 80 segments", 1, Finale.WorstFrame(), "ms"));
figures.Add(
    Figure.Below("worst frame, 1,580 segments", 1, Finale.WorstFrame(extraBlocks: 50), "ms")
);
figures.Add(Figure.Below("copy of a prop template", 20, CopiedTemplate.Microseconds(), "µs"));

// Long enough for the bodies to have met in every way.
var board = new Frames(before: OreBoard.Build(), count: 6000, warm: 6000);
figures.Add(Figure.Below("ore board, 40 ores, one carried", 1, board.Average, "ms"));

// Not quite none: every half a minute the shop offers another ore and shakes its button.
figures.Add(
    Figure.Below("garbage on the ore board, a second", 100, board.Garbage / 100.0, "bytes")
);
figures.Add(Figure.Above("a level, faster than it is played", 40, RoadRun.TimesFaster(), "times"));
var road = RoadRun.Steady();
figures.Add(
    new Figure(
        "garbage on the open road",
        "0 bytes",
        $"{road.Garbage} bytes in 600 frames",
        road.Garbage == 0
    )
);
figures.Add(
    Figure.Above("a gun level with 200 bullets, faster", 100, GunRun.TimesFaster(), "times")
);
var gun = GunRun.Steady();
figures.Add(
    new Figure(
        "garbage while the gun fires",
        "0 bytes",
        $"{gun.Garbage} bytes in 300 frames",
        gun.Garbage == 0
    )
);
figures.Add(
    Figure.Above("a boss fight, faster than fought", 100, BossFight.TimesFaster(), "times")
);
figures.Add(Figure.Below("garbage in a busy second of it", 1000, BossFight.Garbage(), "bytes"));
figures.AddRange(FightOutcomes.Measure());
figures.AddRange(FirstDays.Measure());
figures.AddRange(Opening.Measure());
using (var saved = new SceneChange())
{
    figures.Add(Figure.Below("scene change with its managers", 50, saved.Change(), "ms"));
    figures.Add(Figure.Below("all records written", .5, saved.Save(), "ms"));
}

return Tell(figures);

static int Tell(List<Figure> figures)
{
    foreach (var (name, promise, measured, isKept) in figures)
        Console.WriteLine(
            $"{name, -39}{promise, -37}{measured, -27}{(isKept ? "kept" : "BROKEN")}"
        );
    return figures.TrueForAll(figure => figure.IsKept) ? 0 : 1;
}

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
