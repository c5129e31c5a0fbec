/*
 * Builds the entities that cards are drawn from. Canvas makes the root with a very high order, and
 * the other methods hang parts below whatever parent they are given. Box, Write and Key all go
 * through Place, which turns a Rect into an Area's offset and size, so nested parts are placed
 * relative to their parent. Positive Y goes up.
 */
namespace Ashbrand.Engine;

/// <summary>
/// The few things that the cards of the stand-ins are made of. Places count from the middle of what
/// is around them.
/// </summary>
static class CardParts
{
    public static readonly Colour Red = Colour.Of(0xFF5470);
    public static readonly Colour Green = Colour.Of(0x4CC94A);
    public static readonly Colour Grey = Colour.Of(0x9C97C4);
    public static readonly Colour Ink = Colour.Of(0x2B2468);

    const int AboveAll = 1_000_000;
    const float Lip = 14;
    const float LetterShare = .45f;
    const float LipDarkness = .3f;

    public static Entity Canvas(string name)
    {
        var canvas = Entity.New(name);
        canvas.Add<Area>(area => area.Order = AboveAll);
        return canvas;
    }

    /// <summary>Hides and keeps off everything below.</summary>
    public static void Cover(Entity canvas, Colour colour)
    {
        // The default Rect brings no offset or size of its own; the anchors from zero to one
        // stretch the part over the whole canvas. TakesHits is set apart from the colour, so a
        // clear cover has it too.
        var cover = Box(canvas, default, colour);
        var area = cover.Get<Area>()!;
        area.AnchorMin = Vector2.Zero;
        area.AnchorMax = Vector2.One;
        cover.Get<Picture>()!.TakesHits = true;
    }

    public static Entity Box(Entity parent, Rect place, Colour colour, float corner = 0)
    {
        var box = Place(parent, place);
        box.Add<Picture>(picture =>
        {
            picture.Colour = colour;
            picture.Corner = corner;
        });
        return box;
    }

    public static Label Write(
        Entity parent,
        Rect place,
        string text,
        float size,
        Colour? colour = null,
        Colour? edge = null
    ) =>
        Place(parent, place)
            .Add<Label>(label =>
            {
                label.Text = text;
                label.Size = size;
                label.Colour = colour ?? Ink;
                label.Edge = edge ?? Colour.Clear;
            });

    /// <summary>
    /// With a height of 150 the corner is 50, the letters are 67.5 and the dark lip shows 14 below
    /// the face.
    /// </summary>
    public static Button Key(
        Entity parent,
        Rect place,
        string text,
        Colour colour,
        Action? onClick = null
    )
    {
        parent = Place(parent, place);
        // The new parent already carries the offset; keeping X and Y would apply it twice.
        place = place with { X = 0, Y = 0 };
        var dark = Colour.Mix(colour, Ink, LipDarkness);
        float corner = place.Height / 3;
        Box(parent, place with { Y = place.Y - Lip }, dark, corner);
        var face = Box(parent, place, colour, corner);
        Write(face, place, text, place.Height * LetterShare, Colour.White, dark);
        return face.Add<Button>(button =>
        {
            if (onClick != null)
                button.Clicked.Add(onClick);
        });
    }

    static Entity Place(Entity parent, Rect place)
    {
        var entity = Entity.New("Part", parent);
        entity.Add<Area>(area =>
        {
            area.Offset = new Vector2(place.X, place.Y);
            area.Size = place.Size;
        });
        return entity;
    }
}
