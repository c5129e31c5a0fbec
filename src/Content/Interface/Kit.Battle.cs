namespace Ashbrand.Content.Interface;

/// <summary>Parts for the weapon's ores and for battles.</summary>
public static partial class Kit
{
    /// <summary>
    /// Two bars on each other: the upper one is what is there, the lower one follows a loss.
    /// </summary>
    public static (Picture Now, Picture Before) HealthBar(
        Entity under,
        string name,
        ButtonColour colour,
        Spot spot
    )
    {
        var before = Bar(under, name, BattleFaces.Lost, spot);
        var now = Picture(before.Entity, "Now", BattleFaces.Fill(colour), Spot.All);
        return (now, before);
    }

    /// <summary>A button that fills up until it can be used.</summary>
    public static Button SkillButton(
        Entity under,
        string name,
        object image,
        ButtonColour colour,
        Spot spot,
        out Picture filler
    )
    {
        var button = IconButton(under, name, image, colour, spot);
        var face = button.Get<ButtonLook>()!.Face!.Entity;
        float height = spot.Size.Y * .15f;
        filler = Bar(face, "Filler", ButtonColour.Orange, Spot.BottomStrip(height, height, 22));
        Bold(face, name, 34, Spot.BottomStrip(height, 44, 12), colour.Letters);
        return button;
    }

    /// <summary>`part` is where the part of the weapon is, counted from the middle of the paper.</summary>
    public static Callout Callout(
        Entity under,
        string name,
        int level,
        ButtonColour colour,
        Spot spot,
        Vector2 part
    )
    {
        var paper = Picture(under, name, Interface.Callout.Painted, spot).Entity;
        bool isWide = spot.Size.X > spot.Size.Y;
        var (ore, word, number) = isWide
            ? (
                Spot.Left(64, 136, 136, 6),
                Spot.Inside(124, 66, 16, 20),
                Spot.Inside(124, 14, 16, 46)
            )
            : (Spot.Top(70, 132, 132), Spot.Bottom(74, 150, 32), Spot.Bottom(34, 150, 56));
        var picture = Picture(paper, "Ore", null, ore);
        var title = Plain(paper, name, 26, word);
        title.Colour = colour.Bottom;
        var figure = Plain(paper, "", 54, number);
        var callout = paper.Add<Callout>(callout =>
        {
            callout.Colour = colour;
            callout.Ore = picture;
            callout.Level = figure;
            callout.Part = part;
        });
        callout.Show(level);
        return callout;
    }
}
