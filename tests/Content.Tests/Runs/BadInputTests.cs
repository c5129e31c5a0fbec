/*
 * Spoils the save files or the remote values and checks that the game still gives a run, ends it
 * and logs no stack trace. Each test restarts a Playthrough, writes a starting save through
 * SavedGame, damages one input, and leaves the rest to PlayOn for the sword's road or PlayGunRun
 * for the gun's. Damages rewrite the text of the files on disk; odd values reach RemoteConfig
 * under keys that reflection collects from the game's assemblies. The input has to be spoilt
 * before the scene that is to meet it loads.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;
using Ashbrand.Content.Scenes;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Runs;

/// <summary>Whatever the files and the publisher say, there is a run to play and a way on from it.</summary>
public partial class BadInputTests
{
    const int Level = 12;
    const float LongestGunRun = 200;

    /// <summary>As a careless hand leaves them.</summary>
    static readonly Dictionary<string, Func<string, string>> damages = new()
    {
        ["cut off"] = text => text[..(text.Length / 2)],
        ["empty"] = _ => "",
        ["something else"] = _ => "[1, \"two\", null]",
        ["minus"] = text => Number().Replace(text, ":-7"),
        ["huge"] = text => Number().Replace(text, ":2000000000"),
        ["nothing inside"] = _ => "{}",
        ["words"] = text => Number().Replace(text, ":\"many\""),
    };

    /// <summary>
    /// Matches a number directly after a colon, colon included, so each replacement brings its own
    /// colon: "a":12.5 becomes "a":-7. Numbers inside arrays stay as they are.
    /// </summary>
    [GeneratedRegex(@":-?\d+(\.\d+)?")]
    private static partial Regex Number();

    /// <summary>
    /// The theories get names alone and look the function up in the table again.
    /// </summary>
    public static TheoryData<string> Damages => [.. damages.Keys];

    /// <summary>
    /// One text goes to all keys at once, whatever type each key expects.
    /// </summary>
    public static TheoryData<string> OddValues =>
        ["", "nonsense", "-1", "0", "NaN", "1e30", "99999999999", ",;#,-5#-3/0"];

    [Theory]
    [MemberData(nameof(Damages))]
    public void BrokenSavesStopNothing(string damage)
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(Level);
        play.Open();
        play.PlayRun();
        // The files change inside a passing scene between two others, so the run that follows is
        // the first to meet them.
        play.Between(() => play.Rewrite(damages[damage]));
        PlayOn(play);
    }

    [Theory]
    [MemberData(nameof(OddValues))]
    public void OddRemoteValuesStopNothing(string value)
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(Level);
        play.Between(() => SetAll(Keys(), value));
        PlayOn(play);
    }

    [Theory]
    [MemberData(nameof(OddValues))]
    public void NorDoTheyStopTheGunRun(string value)
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginGun(Level);
        // Set before the first scene loads, so that the start of the game meets the odd values
        // too.
        SetAll(Keys(), value);
        Engine.Scenes.Load(0);
        PlayGunRun();
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public void NorDoBrokenSaves(string damage)
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginGun(Level);
        play.Rewrite(damages[damage]);
        // Which road the file asks for is lost with it.
        Engine.Scenes.Load(0);
        Trial.Begin(GameModeHelper.ShooterSceneName);
        Engine.Scenes.Load(GameModeHelper.ShooterSceneName);
        PlayGunRun();
    }

    /// <summary>To its end, whichever that is.</summary>
    static void PlayGunRun()
    {
        var player = new GunRoadPlayer(GunDriver.Normal, seed: 1);
        bool isOver = false;
        // Time is counted in frames, a sixtieth of a second each, so a hang fails after about
        // 12000 frames however fast the machine is.
        for (float time = 0; !isOver; time += 1 / 60f)
        {
            Assert.True(time < LongestGunRun, "The gun run has no end.");
            player.Frame();
            isOver = GameStateHandler.Instance is { CurrentState: GameState.Finished };
        }
        AssertNoFailure();
    }

    static void SetAll(string[] keys, string value)
    {
        var values = keys.Select(_ => value).ToArray();
        // The keys and values are parallel arrays: for keys a and b and the value -1 the data is
        // {"keys":["a","b"],"values":["-1","-1"]}.
        RemoteConfig
            .GetInstance()
            .Init(JsonSerializer.Serialize(new { tag = "test", data = new { keys, values } }));
    }

    /// <summary>
    /// One run is not enough: the melt and the start of the next run work on what the first run
    /// made of the bad input.
    /// </summary>
    static void PlayOn(Playthrough play)
    {
        play.PlayRun();
        play.Melt();
        play.AwaitRun();
        AssertNoFailure();
    }

    /// <summary>
    /// Looks for the "   at " that begins a line of a .NET stack trace. A plain logged complaint
    /// about bad input is allowed; a logged exception with its trace is not.
    /// </summary>
    static void AssertNoFailure() =>
        Assert.DoesNotContain(
            Log.Errors,
            line => line.Contains("   at ", StringComparison.Ordinal)
        );

    /// <summary>The keys that the tables of all rooms declare, as values or as names.</summary>
    static string[] Keys() =>
        [
            .. Directory
                .EnumerateFiles(AppContext.BaseDirectory, "Ashbrand.Game*.dll")
                .Where(file => !file.EndsWith(".Tests.dll", StringComparison.Ordinal))
                .SelectMany(file => Assembly.LoadFrom(file).GetTypes())
                .Where(type => type.IsClass && IsTable().IsMatch(type.Name))
                .SelectMany(type => type.GetMembers(Declared))
                .Select(member =>
                    member switch
                    {
                        FieldInfo field => field.GetValue(null),
                        PropertyInfo property => property.GetValue(null),
                        _ => null,
                    }
                )
                .Select(value => value as string ?? KeyOf(value))
                .OfType<string>()
                .Distinct(),
        ];

    /// <summary>
    /// Static members can be read without an instance, which is why GetValue gets null.
    /// </summary>
    const BindingFlags Declared =
        BindingFlags.Static
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Accepts class names that end in Remote or RemoteKeys; a name that merely contains the word
    /// is passed over.
    /// </summary>
    [GeneratedRegex("Remote(Keys)?$")]
    private static partial Regex IsTable();

    /// <summary>
    /// Finds the key by property name, whatever the type of the value. Values without such a
    /// property give null, which OfType drops.
    /// </summary>
    static string? KeyOf(object? value) =>
        value?.GetType().GetProperty(nameof(RemoteInt.Key))?.GetValue(value) as string;
}
