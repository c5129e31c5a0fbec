using System.Globalization;
using Ashbrand.Content;
using Ashbrand.Content.Sounds;
using Ashbrand.Ears;
using Ashbrand.Game.Flow;
using Ashbrand.Tools;

// Writes what a player hears of a scene into a file, and says how loud it is:
// dotnet run -c Release --project tools/Ears -- Game_Scene 60 run.wav level=12
// The road is run and the forge is worked at as players do; other scenes are left alone.

const string Use = """
    Ears <scene> <seconds> <file.wav> [level=12] [money=3000]
    Goals, in LUFS and dB: all -20 to -16, 3 s -28 to -15, peak -1, effects over music 6 to 10
    """;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args.Length < 3 || !float.TryParse(args[1], out float seconds))
{
    Console.Error.WriteLine(Use);
    return 2;
}
string scene = args[0];
Log.Writer = static line =>
{
    if (line.Kind == LogKind.Error)
        Console.Error.WriteLine(line.Text);
};
var tape = new Tape();
Sound.Device = tape;
GameContent.Register();
if (Number("level") is > 0 and var level)
    SavedGame.BeginAt(level);
if (Number("money") is > 0 and var money)
    SavedGame.Earn(money);
SoundBank.Prepare();
Loop.Draw = tape.Record;
Scenes.Load(scene);
if (Scenes.Active != scene)
    return 1;
Play();
tape.Write(args[2]);
Console.WriteLine(new Report(tape));
return 0;

int Number(string name) =>
    args.FirstOrDefault(word => word.StartsWith($"{name}=", StringComparison.Ordinal)) is { } word
    && int.TryParse(word.AsSpan(name.Length + 1), out int number)
        ? number
        : 0;

void Play()
{
    var runner = new RoadPlayer();
    var smith = new ForgePlayer();
    while (tape.Seconds < seconds && Scenes.Active == scene)
        if (scene == GameModeHelper.SwordSceneName)
            runner.Frame();
        else if (scene == GameModeHelper.MeltSceneName)
            smith.Act();
        else
            Loop.Frame(1 / 60f);
}
