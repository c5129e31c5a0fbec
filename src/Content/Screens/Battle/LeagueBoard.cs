using Ashbrand.Content.Battle;
using Ashbrand.Content.Interface;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Screens;

/// <summary>The league's list: it scrolls below the player's card while his place counts.</summary>
static class LeagueBoard
{
    const int Cards = 24;
    const float CardHeight = 112;
    const float Gap = 14;
    const float FlagPlace = 250;
    const float FlagWidth = 76;
    const float FlagHeight = 52;

    /// <summary>Held up, the player's card is 1.4 times as wide and still fits on the screen.</summary>
    const float Width = 740;
    const float Aside = 140;

    /// <summary>Places by level, straight between the points. One level is a 9.9th of the axis.</summary>
    static readonly (int Level, int Place)[] places =
    [
        (-99, 64400),
        (0, 5000),
        (6, 1400),
        (7, 900),
        (20, 250),
        (40, 60),
        (60, 12),
        (99, 3),
    ];

    const float LevelsOfUnit = 9.9f;

    /// <summary>So many rows fit into the window.</summary>
    public static float HeightOf(int rows) => rows * (CardHeight + Gap) + Gap;

    public static LeaderboardController Build(Entity under, Spot spot)
    {
        var window = Kit.Picture(under, "League", groundFace, spot).Entity;
        // Wider than the window: the player's card is still large when it comes back into the list.
        var scrolling = Kit.Part(window, "Scroll", Spot.Inside(-Aside, 8, -Aside, 8));
        var scroll = scrolling.Add<Scroll>();
        var list = Kit.Part(scrolling, "Cards", Spot.Middle(Width, 100));
        list.Add<Stack>(stack =>
        {
            stack.Gap = Gap;
            stack.Margin = Gap;
            stack.Fits = true;
        });
        var cards = new List<LeaderCard>();
        for (int i = 0; i < Cards; i++)
            cards.Add(Card(list));
        var hold = Kit.Part(window, "Player's card", Spot.Middle(Width, CardHeight));
        scrolling.Add<TicksWithPlaces>();
        window.Add<CountsPlaces>();
        return window.Add<LeaderboardController>(board =>
        {
            board.leaderCardList = cards;
            board.leaderDataContainer = LeagueLists.Leaders;
            board.scrollRect = scroll;
            board.holdRoot = hold;
            board.playerCardSprite = playerCard;
            board.orderCurve = PlacesByLevel();
        });
    }

    static Curve PlacesByLevel()
    {
        var curve = new Curve();
        foreach (var (level, place) in places)
            curve.Add(level / LevelsOfUnit, place);
        return curve;
    }

    static LeaderCard Card(Entity list)
    {
        var root = Kit.Part(list, "Card", Spot.Middle(Width, CardHeight));
        var content = Kit.Part(root, "Content", Spot.Middle(Width, CardHeight));
        var ground = content.Add<Picture>(picture => picture.Image = otherCard);
        var place = Kit.Plain(content, "", 42, Spot.Left(110, 170, 60), Align.Left);
        place.Colour = Palette.SoftInk;
        var frame = Kit.Part(content, "Flag", Spot.Left(FlagPlace, 84, 58));
        var flag = Kit.Picture(frame, "Land", null, Spot.Middle(FlagWidth, FlagHeight));
        var name = Kit.Plain(content, "", 46, Spot.Left(540, 430, 64), Align.Left);
        return root.Add<LeaderCard>(card =>
        {
            card.cardRoot = content;
            card.cardImage = ground;
            card.leaderOrderTextField = place;
            card.leaderNameTextField = name;
            card.countryImage = flag;
        });
    }

    static readonly Painter groundFace = (canvas, area, _) =>
    {
        canvas.Box(area, 40, Palette.LowNight, Palette.Night);
        canvas.Rim(area, 40, 5, Palette.Groove, ButtonColour.Frame.Top);
    };

    static readonly Painter otherCard = (canvas, area, _) =>
    {
        canvas.Lip(area, 32, 6, Palette.PaperLip);
        canvas.Box(area, 32, Palette.Paper, Palette.LowPaper);
    };

    /// <summary>Gold, and a little larger than its neighbours.</summary>
    static readonly Painter playerCard = (canvas, area, picture) =>
    {
        var card = area.Grow(10, 6);
        canvas.Shadow(card.Lower(10), 40, 26, Palette.Shade.Fade(.5f));
        canvas.Lip(card, 40, 10, ButtonColour.Orange.Lip);
        canvas.Box(card, 40, Colour.White);
        canvas.Box(card.Shrink(6), 34, Palette.Gold.Lighter(.25f), ButtonColour.Orange.Top);
        var flag = new Vector2(area.Left + FlagPlace, area.Centre.Y);
        BattleFaces.Flag(0)(canvas, Rect.Around(flag, FlagWidth, FlagHeight), picture);
    };
}

/// <summary>The list is heard while the player climbs, higher and higher, or drops.</summary>
public sealed class TicksWithPlaces : Component
{
    /// <summary>Of the whole way.</summary>
    const float Step = .1f;

    float last;

    protected override void OnFrame()
    {
        if (Get<Scroll>() is not { } scroll || MathF.Abs(scroll.Place - last) < Step)
            return;
        // Set to its start it jumps from one end to the other.
        bool isMoving = MathF.Abs(scroll.Place - last) < 3 * Step;
        bool climbs = scroll.Place > last;
        last = scroll.Place;
        if (isMoving)
            PlayFx.Play("SFX_LeagueTick", changePitch: climbs);
    }
}

/// <summary>Says on the player's card how many places he has won, or lost.</summary>
public sealed class CountsPlaces : Component
{
    Label? place;
    Label? gain;
    Picture? pill;
    int start;
    int shown;

    static readonly Painter won = Faces.Raised(ButtonColour.Green);
    static readonly Painter lost = Faces.Raised(ButtonColour.Red);

    protected override void OnFrame()
    {
        if (place == null)
            Find();
        else if (PlaceNow() is var now && now != shown)
            Show(now);
    }

    void Find()
    {
        var card = Get<LeaderboardController>()
            ?.leaderCardList.Find(card => card.Entity.Name == "PlayerLeaderCard");
        if (card?.leaderOrderTextField is not { } label)
            return;
        place = label;
        start = shown = PlaceNow();
        pill = Kit.Picture(card.cardRoot!, "Gain", null, Spot.Right(112, 190, 84));
        gain = Kit.Bold(pill.Entity, "", 62, Spot.Inside(16, 0, 16, 0));
        pill.Entity.Shown = false;
    }

    int PlaceNow() => int.TryParse(place!.Text.AsSpan().TrimEnd('.'), out int now) ? now : 0;

    void Show(int now)
    {
        shown = now;
        bool climbs = now <= start;
        pill!.Entity.Shown = true;
        pill.Image = climbs ? won : lost;
        gain!.Text = climbs ? $"+{start - now}" : $"-{now - start}";
    }
}

/// <summary>A title with the number of the league.</summary>
public sealed class NamesLeague : Component
{
    protected override void OnFirstFrame() =>
        Get<Label>()?.Text = $"LEAGUE {(Records.Battle.LeagueLevel) + 1}";
}
