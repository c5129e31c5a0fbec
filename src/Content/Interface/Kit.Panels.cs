namespace Ashbrand.Content.Interface;

public static partial class Kit
{
    const float CloseSize = 104;

    /// <summary>
    /// A panel with a title on a canvas of its own, over a softened world. The canvas is
    /// `panel.Screen`; it is what the game shows and hides.
    /// </summary>
    public static Panel Window(string name, string title, Spot spot, int order = 10, float room = 0)
    {
        var screen = Screen(name, order);
        var behind = Backdrop(screen);
        var panel = TitledPanel(screen, title, spot, room);
        panel.Screen = screen;
        panel.Entity.Add<PanelMotion>(motion => motion.Behind = behind);
        return panel;
    }

    /// <summary>
    /// Carries its title and the close button in a wide frame. `room` keeps a place for tabs under
    /// the title.
    /// </summary>
    public static Panel TitledPanel(Entity under, string title, Spot spot, float room = 0)
    {
        var panel = Frame(under, title, spot, Parts.HeaderHeight + room);
        panel.Title = Bold(
            panel.Entity,
            title,
            72,
            Spot.TopStrip(Parts.HeaderHeight / 2 + 2, 100, 150),
            ButtonColour.Frame.Letters
        );
        panel.Title.Capitals = true;
        panel.Close = CloseButton(panel.Entity, Spot.TopRight(32, 32, CloseSize, CloseSize));
        return panel;
    }

    /// <summary>Only the paper in its frame: for what has a ribbon instead of a title.</summary>
    public static Panel PlainPanel(Entity under, string name, Spot spot) =>
        Frame(under, name, spot, 0);

    static Panel Frame(Entity under, string name, Spot spot, float header)
    {
        var part = Part(under, name, spot);
        part.Add<Group>();
        part.Add<Picture>(picture =>
        {
            picture.Image = Panel.Painted;
            picture.TakesHits = true;
        });
        const float Edge = Panel.FrameWidth;
        var paper = Part(part, "Paper", Spot.Inside(Edge, Edge, Edge, MathF.Max(header, Edge)));
        return part.Add<Panel>(panel =>
        {
            panel.Header = header;
            panel.Paper = paper;
        });
    }

    /// <summary>A small line under the title.</summary>
    public static Label Note(Panel panel, string text)
    {
        panel.Title!.Get<Area>()!.Offset += new Vector2(0, 20);
        return Bold(
            panel.Entity,
            text,
            32,
            Spot.TopStrip(Parts.HeaderHeight / 2 + 42, 44, 150),
            ButtonColour.Frame.Letters
        );
    }

    /// <summary>A ribbon for the title of an event. On a panel use `RibbonOn`.</summary>
    public static Label Ribbon(Entity under, string text, ButtonColour colour, Spot spot)
    {
        var ground = Picture(under, "Ribbon", Ribbons.Of(colour), spot);
        return Bold(
            ground.Entity,
            text,
            spot.Size.Y * .54f,
            Spot.Inside(44, 0, 44, 0),
            colour.Letters
        );
    }

    /// <summary>Just wide enough that its ends hide the panel's corners.</summary>
    public static Label RibbonOn(Panel panel, string text, ButtonColour colour) =>
        Ribbon(panel.Entity, text, colour, Spot.Top(12, panel.Get<Area>()!.Size.X - 48, 148));

    /// <summary>
    /// Tabs that grow out of the paper of a panel that was made with `Parts.TabRoom`. The game opens
    /// one by `tabs.Open(index)`.
    /// </summary>
    public static Tabs Tabs(Panel panel, params ReadOnlySpan<(string Name, object Image)> names)
    {
        var strip = Part(
            panel.Paper!,
            "Tabs",
            Spot.TopStrip(-Parts.TabHeight / 2 + 1, Parts.TabHeight + 2, 24)
        );
        var buttons = new List<Button>();
        for (int i = 0; i < names.Length; i++)
            buttons.Add(Tab(strip, names[i].Name, names[i].Image, i, names.Length));
        return strip.Add<Tabs>(tabs => tabs.Buttons = buttons);
    }

    static Button Tab(Entity strip, string name, object image, int index, int count)
    {
        const float Gap = 8;
        var spot = new Spot(
            new Vector2(index / (float)count, 0),
            new Vector2((index + 1f) / count, 1),
            Vector2.Zero,
            new Vector2(-Gap * 2, 0)
        );
        var part = Part(strip, name, spot);
        part.Add<Picture>(picture => picture.Image = Faces.ClosedTab);
        float size = Parts.TabHeight * .64f;
        Picture(part, "Picture", image, Spot.Top(Parts.TabHeight * .38f, size, size));
        Plain(part, name, 28, Spot.BottomStrip(Parts.TabHeight * .16f, 36, 12));
        return part.Add<Button>();
    }

    /// <summary>
    /// A dark window in which a model of the game stands in its own light: hang models below the
    /// preview that it returns.
    /// </summary>
    public static Preview Showcase(Entity under, string name, Colour light, Spot spot)
    {
        var window = Picture(under, name, Faces.Showcase(light), spot);
        return Part(window.Entity, "Stage", Spot.Inside(20)).Add<Preview>();
    }

    /// <summary>A flat dent that holds other things.</summary>
    public static Entity Well(Entity under, string name, Spot spot) =>
        Picture(under, name, Faces.Well, spot).Entity;
}
