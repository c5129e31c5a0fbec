namespace Ashbrand.Content.Interface;

/// <summary>What shows numbers and things.</summary>
public static partial class Kit
{
    /// <summary>A white pill with a picture on its left end and a number, which it returns.</summary>
    public static Label Pill(Entity under, string name, object image, string text, Spot spot)
    {
        var ground = Picture(under, name, Faces.Pill, spot);
        float height = spot.Size.Y;
        float size = height * 1.14f;
        Picture(ground.Entity, "Picture", image, Spot.Left(size * .46f, size, size));
        var label = Plain(
            ground.Entity,
            text,
            height * .54f,
            Spot.Inside(size, 0, height * .31f, 0),
            Align.Right
        );
        if (image == Icons.Coin)
            label.Money = MoneySign.None;
        return label;
    }

    /// <summary>The player's money in the upper right corner; coins fly to its picture.</summary>
    public static Label MoneyPill(Entity under, string amount) =>
        Pill(under, "Money", Icons.Coin, amount, Spot.TopRight(148, 104, 256, 88));

    /// <summary>A bar in a dark groove; its `Fill` is how full it is.</summary>
    public static Picture Bar(Entity under, string name, ButtonColour colour, Spot spot) =>
        Picture(under, name, Faces.Bar(colour), spot);

    /// <summary>A bar for light panels, with its numbers inside, which it returns.</summary>
    public static Label ProgressBar(
        Entity under,
        string name,
        string text,
        ButtonColour colour,
        Spot spot,
        out Picture bar
    )
    {
        bar = Picture(under, name, Faces.LightBar(colour), spot);
        return Bold(bar.Entity, text, spot.Size.Y * .66f, Spot.Inside(12, 0, 12, 0));
    }

    /// <summary>A ring that closes with its `Fill`.</summary>
    public static Picture Ring(Entity under, string name, float thickness, Spot spot) =>
        Picture(
            under,
            name,
            Faces.Ring(thickness, Palette.PaleGold, ButtonColour.Orange.Bottom),
            spot
        );

    public static StarRow Stars(Entity under, int won, Spot spot) =>
        Picture(under, "Stars", StarRow.Painted, spot)
            .Entity.Add<StarRow>(row =>
            {
                row.Won = won;
                row.Star = Icons.Of("star");
            });

    public static SpinMeter SpinMeter(Entity under, Spot spot) =>
        Picture(under, "Spin", Interface.SpinMeter.Painted, spot).Entity.Add<SpinMeter>();

    /// <summary>A thing in the store. It can be tapped: its entity has a `Button`.</summary>
    public static ItemCard Card(Entity under, string name, object image, Spot spot)
    {
        var part = Part(under, name, spot);
        part.Add<Button>();
        var selection = Picture(part, "Selection", Faces.Chosen, Spot.All).Entity;
        var ground = Picture(part, "Ground", Faces.Card, Spot.All);
        float size = MathF.Min(spot.Size.X, spot.Size.Y - 60) * .94f;
        var item = Picture(part, "Item", image, Spot.Middle(0, 26, size, size));
        var note = Plain(part, "", 32, Spot.BottomStrip(34, 48, 16));
        Lead(note, Icons.Coin);
        var tick = Picture(part, "Tick", Signs.Tick, Spot.TopRight(24, 24, 60, 60)).Entity;
        return part.Add<ItemCard>(card =>
        {
            card.Ground = ground;
            card.Item = item;
            card.Note = note;
            card.Selection = selection;
            card.Tick = tick;
            card.Show(CardState.Owned, "");
        });
    }

    /// <summary>The number on an ore, in a ring of its colour.</summary>
    public static Label OreLevel(Entity under, int level, Spot spot)
    {
        var ring = Colour.Of(Models.OreModel.Colour(level));
        var ground = Picture(under, "Level", Faces.RingedPill(ring), spot);
        string text = level == Models.OreModel.Super ? "SUPER" : Numbers.Text(level);
        return Plain(ground.Entity, text, spot.Size.Y * .6f, Spot.Inside(12, 0, 12, 0));
    }

    /// <summary>A light card that explains something in a few lines.</summary>
    public static Label InfoBox(Entity under, string name, string text, Spot spot)
    {
        var panel = PlainPanel(under, name, spot);
        var label = Plain(panel.Paper!, text, 44, Spot.Inside(24));
        label.Wraps = true;
        return label;
    }

    /// <summary>
    /// A prize that fills up from below by the picture's `Fill`, with a white line around it.
    /// </summary>
    public static Picture Prize(Entity under, string name, object image, Spot spot)
    {
        var prize = Picture(under, name, image, spot);
        prize.Outline = 7;
        prize.Colour = Palette.Groove;
        return prize;
    }

    /// <summary>Adds a light show to a place: see `Festive`.</summary>
    public static Picture Light(Entity under, Painter painter, Spot spot) =>
        Picture(under, "Light", painter, spot);

    // ---- on a run ----

    /// <summary>What the sword can still take, at the lower edge. The label shows "72/100".</summary>
    public static Label DurabilityPanel(Entity under, object weapon, out Picture bar)
    {
        var ground = Picture(under, "Durability", Faces.DarkPill, Spot.Bottom(108, 660, 124));
        Picture(ground.Entity, "Weapon", weapon, Spot.Left(60, 184, 184, 8));
        bar = Bar(ground.Entity, "Bar", ButtonColour.Green, Spot.Inside(156, 30, 40, 30));
        return Bold(bar.Entity, "", 40, Spot.Inside(20, 0, 20, 0), ButtonColour.Green.Letters);
    }

    /// <summary>How far the forge has come.</summary>
    public static Label ForgeLevel(Entity under, Spot spot)
    {
        var ground = Picture(under, "ForgeLevel", Faces.DarkPill, spot);
        Icon(ground.Entity, "forge", Spot.Left(48, 116, 116, 6));
        Bold(ground.Entity, "FORGE LEVEL", 42, Spot.Inside(108, 0, 100, 0), align: Align.Left);
        float height = spot.Size.Y - 20;
        var number = Picture(
            ground.Entity,
            "Number",
            Faces.Plate(ButtonColour.Orange),
            Spot.Right(52, 84, height)
        );
        return Bold(number.Entity, "1", 44, Spot.All, ButtonColour.Orange.Letters);
    }
}
