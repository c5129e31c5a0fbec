using System.Globalization;

namespace Ashbrand.Shots;

/// <summary>
/// What to draw: `&lt;scene&gt; &lt;seconds&gt; &lt;file.png&gt; [540x960] [moves]`. A move is a moment and a place in
/// interface units, as `0.5:540,900`, or `1.2:up`. `level=12` begins there, `plays` steers by itself.
/// </summary>
sealed record Order(string Scene, float[] Seconds, string File)
{
    const string Use = """
        Shots <scene> <seconds> <file.png> [540x960] [level=12] [boss=4] [gun] [axe] [sector=Orchard] [money=900]
              [wears=Frost,Bell] [quality=1] [plays] [declines] [after=finale] [moves]
        A move of the finger is a moment and a place (1080 wide, y up): 0.5:540,900 or 1.2:up
        "gun" and "axe" begin with them instead of the sword; "plays" steers the run, or fights the boss, as a
        careful player does; "declines" closes what is offered.
        "after" counts the seconds from a moment: steps, finale, won, broken, wall, podium, melt, breathless, defeat.
        "quality" counts the steps down from the best picture, 0.
        Several seconds, as 20,20.5,21, make several pictures: file 1.png, file 2.png ...
        """;

    public readonly record struct Move(float At, Vector2 Place, bool IsUp);

    public int Width { get; private set; } = 540;
    public int Height { get; private set; } = 960;
    public List<Move> Moves { get; } = [];

    /// <summary>The moment from which the seconds count: see `Moments`.</summary>
    public string After { get; private set; } = "";

    /// <summary>At which a saved game begins; 0 is a new player.</summary>
    public int Level { get; private set; }

    /// <summary>Before which fight it begins, counted from 1; 0 is none.</summary>
    public int Boss { get; private set; }
    public bool Plays { get; private set; }

    /// <summary>Offers are closed as soon as they can be.</summary>
    public bool Declines { get; private set; }

    public int Money { get; private set; }

    /// <summary>Steps down from the best picture.</summary>
    public int Quality { get; private set; }

    /// <summary>Looks by name.</summary>
    public string[] Wears { get; private set; } = [];

    /// <summary>The game was last played with the gun.</summary>
    public bool HasGun { get; private set; }

    /// <summary>The level is one of the axe's own track.</summary>
    public bool HasAxe { get; private set; }

    /// <summary>Instead of that of the level, by name.</summary>
    public string Sector { get; private set; } = "";

    /// <summary>Null, with a word on why, when it can't be understood.</summary>
    public static Order? Read(string[] words)
    {
        if (words.Length < 3 || ReadTimes(words[1]) is not { } seconds)
        {
            Console.Error.WriteLine(Use);
            return null;
        }
        var order = new Order(words[0], seconds, Path.GetFullPath(words[2]));
        foreach (string word in words.Skip(3))
            if (!order.TrySize(word) && !order.TryPlay(word) && !order.TryMove(word))
            {
                Console.Error.WriteLine(
                    $"\"{word}\" is neither a size, a level nor a move.\n{Use}"
                );
                return null;
            }
        return order;
    }

    /// <summary>In their order, or null.</summary>
    static float[]? ReadTimes(string word)
    {
        var times = new List<float>();
        foreach (string part in word.Split(','))
        {
            if (!TryNumber(part, out float time))
                return null;
            times.Add(time);
        }
        return [.. times.Order()];
    }

    /// <summary>Of the picture with this index.</summary>
    public string FileOf(int index) =>
        Seconds.Length == 1
            ? File
            : Path.ChangeExtension(File, null) + $" {index + 1}" + Path.GetExtension(File);

    bool TrySize(string word)
    {
        var sides = word.Split('x');
        if (sides.Length != 2 || !TryNumber(sides[0], out float width))
            return false;
        if (!TryNumber(sides[1], out float height) || width < 1 || height < 1)
            return false;
        (Width, Height) = ((int)width, (int)height);
        return true;
    }

    bool TryPlay(string word)
    {
        const string LevelWord = "level=";
        const string BossWord = "boss=";
        const string SectorWord = "sector=";
        const string WearsWord = "wears=";
        const string MoneyWord = "money=";
        const string QualityWord = "quality=";
        const string AfterWord = "after=";
        if (word.StartsWith(AfterWord, StringComparison.Ordinal))
        {
            After = word[AfterWord.Length..];
            return true;
        }
        if (word == "plays")
            return Plays = true;
        if (word == "declines")
            return Declines = true;
        if (word == "gun")
            return HasGun = true;
        if (word == "axe")
            return HasAxe = true;
        if (word.StartsWith(SectorWord, StringComparison.Ordinal))
        {
            Sector = word[SectorWord.Length..];
            return true;
        }
        if (word.StartsWith(WearsWord, StringComparison.Ordinal))
        {
            Wears = word[WearsWord.Length..].Split(',');
            return true;
        }
        if (word.StartsWith(MoneyWord, StringComparison.Ordinal))
            return (Money = NumberAfter(MoneyWord, word)) > 0;
        if (word.StartsWith(QualityWord, StringComparison.Ordinal))
            return (Quality = NumberAfter(QualityWord, word))
                < Desktop.Drawing.Quality.Steps.Length;
        if (word.StartsWith(BossWord, StringComparison.Ordinal))
            return (Boss = NumberAfter(BossWord, word)) > 0;
        return word.StartsWith(LevelWord, StringComparison.Ordinal)
            && (Level = NumberAfter(LevelWord, word)) > 0;
    }

    static int NumberAfter(string start, string word) =>
        int.TryParse(word.AsSpan(start.Length), out int number) ? number : 0;

    bool TryMove(string word)
    {
        var parts = word.Split(':');
        if (parts.Length != 2 || !TryNumber(parts[0], out float at))
            return false;
        if (parts[1] == "up")
        {
            Moves.Add(new Move(at, default, true));
            return true;
        }
        var place = parts[1].Split(',');
        if (place.Length != 2 || !TryNumber(place[0], out float x))
            return false;
        if (!TryNumber(place[1], out float y))
            return false;
        Moves.Add(new Move(at, new Vector2(x, y), false));
        return true;
    }

    static bool TryNumber(string text, out float number) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out number);
}
