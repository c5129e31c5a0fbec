namespace Ashbrand.Content.Interface;

/// <summary>
/// The parts that every screen is made of. Each call makes an entity below another one and returns
/// the component that the game will talk to. Whatever is made is drawn above what was made before.
/// This file holds what the others build on.
/// </summary>
public static partial class Kit
{
    /// <summary>A full-screen canvas. One with a higher order is drawn above the others.</summary>
    public static Entity Screen(string name, int order = 0)
    {
        var screen = Entity.New(name);
        screen.Add<Area>(area => area.Order = order);
        return screen;
    }

    /// <summary>An empty element that holds others.</summary>
    public static Entity Part(Entity under, string name, Spot spot)
    {
        var part = Entity.New(name, under);
        part.Add<Area>(area =>
        {
            area.AnchorMin = spot.AnchorMin;
            area.AnchorMax = spot.AnchorMax;
            area.Offset = spot.Offset;
            area.Size = spot.Size;
        });
        return part;
    }

    /// <summary>A `ModelImage`, a `Painter`, a `CameraTarget`; without an image it is a white box.</summary>
    public static Picture Picture(Entity under, string name, object? image, Spot spot) =>
        Part(under, name, spot).Add<Picture>(picture => picture.Image = image);

    /// <summary>A picture of a model by its name; see `Icons`.</summary>
    public static Picture Icon(Entity under, string icon, Spot spot) =>
        Picture(under, icon, Icons.Of(icon), spot);

    // ---- texts ----

    /// <summary>White letters with a dark edge: readable on every ground.</summary>
    public static Label Bold(
        Entity under,
        string text,
        float size,
        Spot spot,
        Colour? edge = null,
        Align align = Align.Centre
    )
    {
        var label = Plain(under, text, size, spot, align);
        label.Colour = Colour.White;
        label.Edge = edge ?? Palette.Ink;
        label.Weight = .016f;
        return label;
    }

    /// <summary>Dark letters for light ground.</summary>
    public static Label Plain(
        Entity under,
        string text,
        float size,
        Spot spot,
        Align align = Align.Centre
    ) =>
        Part(under, text.Length > 0 ? text : "Text", spot)
            .Add<Label>(label =>
            {
                label.Text = text;
                label.Size = size;
                label.Align = align;
                label.Colour = Palette.Ink;
                label.Wraps = false;
            });

    /// <summary>Small letters for what may be overlooked.</summary>
    public static Label Quiet(
        Entity under,
        string text,
        float size,
        Spot spot,
        Align align = Align.Centre
    )
    {
        var label = Plain(under, text, size, spot, align);
        label.Colour = Palette.SoftInk;
        label.Weight = .004f;
        return label;
    }

    // ---- what covers others ----

    /// <summary>Softens and tints everything below this canvas; `deep` is for panels.</summary>
    public static Backdrop Backdrop(Entity under, bool deep = true)
    {
        var part = Part(under, "Backdrop", Spot.All);
        part.Add<Picture>(picture =>
        {
            picture.Colour = Colour.Clear;
            picture.TakesHits = deep;
        });
        return part.Add<Backdrop>(backdrop =>
        {
            backdrop.Top = deep ? Palette.DeepDim : Palette.Dim;
            backdrop.Bottom = deep ? Palette.LowDeepDim : Palette.LowDim;
            backdrop.Softens = deep;
        });
    }
}
