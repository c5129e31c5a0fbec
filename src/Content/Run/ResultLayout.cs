using Ashbrand.Content.Models;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Run;

/// <summary>Where the words of a result stand, and how large.</summary>
sealed record ResultLayout(
    ResultLayout.Line Title,
    ResultLayout.Line Number,
    ResultLayout.Line Note,
    ResultLayout.Line Pay
)
{
    public readonly record struct Line(Vector3 Place, float Height, Vector2 Box);

    /// <summary>Metres from the result to the board.</summary>
    const float UsualBoard = 1.2f;

    /// <summary>Metres from the result; a prize that is farther away is seen above the board.</summary>
    const float Far = 11;
    const float BehindPrize = 1.6f;

    /// <summary>From the middle of the board to that of the words on each side of a prize.</summary>
    const float Aside = 1.9f;

    static readonly Line title = new(
        new(0, ResultBoard.TitleHeight, ResultBoard.TextDepth),
        .74f,
        new(5.2f, 1)
    );
    static readonly Line number = new(new(0, 1.9f, 0), 1.5f, new(5.6f, 2));
    static readonly Line small = new(new(0, ResultBoard.NoteHeight, 1), .4f, new(5, .7f));

    public static readonly ResultLayout WithBoard = new(title, number, small, small);

    /// <summary>All stands on the road.</summary>
    public static readonly ResultLayout WithoutBoard = WithBoard with
    {
        Note = small with { Place = new(0, .22f, 1) },
        Pay = small with { Place = new(0, -.4f, 1) },
        NumberEdge = 0xA3163E,
    };

    /// <summary>
    /// To the left and to the right of the prize that stands where a finale is cut to its end, and the number
    /// below it. The board is behind it, also while it comes to the hand.
    /// </summary>
    static readonly ResultLayout aroundPrize = new(
        new(new(-Aside, 4.26f, ResultBoard.TextDepth), .6f, new(1.8f, 2)),
        new(new(0, 1.05f, 0), 1.25f, new(5.2f, 1.8f)),
        new(new(Aside, 4.26f, 1), .4f, new(1.9f, 1)),
        new(new(Aside, 4.22f, 1), .42f, new(1.9f, 1.2f))
    )
    {
        Between = '\n',
    };

    /// <summary>Metres ahead.</summary>
    float Board { get; init; } = UsualBoard;
    char Between { get; init; } = ' ';
    int NumberEdge { get; init; } = 0xFFFFFF;

    public static ResultLayout AtEndOfFinale(Entity result)
    {
        var prize = Engine.Scenes.All<HorizontalChunkHighScore>().FirstOrDefault()?.swordBase;
        float way = (prize?.Position.Z ?? float.MaxValue) - result.Position.Z;
        return way > Far ? WithBoard : aroundPrize with { Board = way + BehindPrize };
    }

    /// <summary>Two parts of a sentence, in one line if there is room.</summary>
    public string Join(string first, string second) => first + Between + second;

    public void Arrange(RunResult result)
    {
        Put(result.Title, Title);
        Put(result.Note, Note);
        Put(result.Pay, Pay);
        // Its layers keep their distances.
        var letters = result.Number[0].Entity.Parent!;
        letters.LocalPosition = Number.Place;
        letters.LocalScale = new Vector3(Number.Height);
        foreach (var layer in result.Number)
            layer.Box = Number.Box / Number.Height;
        result.Number[0].Edge = Colour.Of(NumberEdge);
        SetBoard(result.Board);
    }

    static void Put(WorldText text, Line line)
    {
        text.Entity.LocalPosition = line.Place;
        (text.Height, text.Box) = (line.Height, line.Box);
    }

    /// <summary>Wherever it stands, it covers the same part of the picture.</summary>
    void SetBoard(Entity board)
    {
        var eye = Engine.World.Camera!.Entity.Position - board.Parent!.Parent!.Position;
        float growth = (Board - eye.Z) / (UsualBoard - eye.Z);
        board.LocalPosition = new Vector3(0, eye.Y * (1 - growth), Board);
        board.LocalScale = new Vector3(growth);
    }
}
