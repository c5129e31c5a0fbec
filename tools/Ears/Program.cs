using System.Globalization;
using Ashbrand.Content;
using Ashbrand.Content.Sounds;
using Ashbrand.Ears;
using Ashbrand.Game.Flow;
using Ashbrand.Tools;

// Writes what a player hears of a scene into a file, and says how loud it is:
// dotnet run -c Release --project tools/Ears -- Game_Scene 60 run.wav level=12
// Roads are run, bosses fought and the forge is worked at as players do; other scenes are left alone.
// With presses the scene is left alone too, but for the buttons of these names, at these seconds:
// dotnet run -c Release --project tools/Ears -- Game_Scene 8 looks.wav level=12 4:Close 5:LOOKS
// A whole evening goes through all rooms, with runs and the forge between them:
// dotnet run -c Release --project tools/Ears -- evening 600 evening.wav

const string Use = """
    Ears <scene> <seconds> <file.wav> [level=12] [money=3000] [second:button ...]
    Goals, in LUFS and dB: all -20 to -16, 3 s -28 to -15, peak -1, effects over music 6 to 10
    The same again at most 10 %, highest note 1175 Hz
    Nothing that happens may be silent, or the answer is 1
    """;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args.Length < 3 || !float.TryParse(args[1], out float seconds))
{
    Console.Error.WriteLine(Use);
    return 2;
}
bool isEvening = args[0] == "evening";
string scene = isEvening ? GameModeHelper.SwordSceneName : args[0];
Log.Writer = static line =>
{
    if (line.Kind == LogKind.Error)
        Console.Error.WriteLine(line.Text);
};
var tape = new Tape();
Sound.Device = tape;
GameContent.Register();
if (Number("level") is > 0 and var level)
    Begin(level);
if (Number("money") is > 0 and var money)
    SavedGame.Earn(money);

// The tape runs faster than sounds are made.
SoundBank.Prepare().Wait();
var events = new Events(tape);
Loop.Draw = () =>
{
    events.Follow();
    tape.Record();
};
Scenes.Load(scene);
events.Follow();
if (Scenes.Active != scene)
    return 1;
Play();
tape.Write(args[2]);
Console.WriteLine(new Report(tape, events));
return events.Silent.Any() ? 1 : 0;

int Number(string name) =>
    args.FirstOrDefault(word => word.StartsWith($"{name}=", StringComparison.Ordinal)) is { } word
    && int.TryParse(word.AsSpan(name.Length + 1), out int number)
        ? number
        : 0;

void Begin(int level)
{
    if (scene == GameModeHelper.ShooterSceneName)
        SavedGame.BeginGun(level);
    else if (scene == GameModeHelper.BattleSceneName)
        SavedGame.BeginAtBoss(level);
    else
        SavedGame.BeginAt(level);
}

void Play()
{
    if (isEvening)
    {
        var player = new RoadPlayer();
        while (tape.Seconds < seconds)
            Evening.PlayRound(player);
        return;
    }
    var presses = new Presses(args.Skip(3));
    Action goOn = presses.Any ? Wait : Player();
    while (tape.Seconds < seconds && Scenes.Active == scene)
    {
        presses.Until(tape.Seconds);
        if (presses.Any || !ForgePlayer.MakeWay())
            goOn();
    }
}

// One step of whoever plays this scene.
Action Player() =>
    scene switch
    {
        GameModeHelper.SwordSceneName => new RoadPlayer().Frame,
        GameModeHelper.MeltSceneName => new ForgePlayer().Act,
        GameModeHelper.ShooterSceneName => new GunRoadPlayer(GunDriver.Normal, 1).Frame,
        GameModeHelper.BattleSceneName => new FightPlayer(Hands.Normal, new Random(1)).Frame,
        _ => Wait,
    };

static void Wait() => Loop.Frame(1 / 60f);
