namespace Ashbrand.Content.Interface;

public static partial class Kit
{
    const float SideMargin = 28;

    /// <summary>A button with a word.</summary>
    public static Button Button(
        Entity under,
        string text,
        ButtonColour colour,
        Spot spot,
        string? name = null
    )
    {
        var button = Ground(under, name ?? text, colour, spot, out var face);
        Word(face, text, colour, spot);
        return button;
    }

    /// <summary>
    /// Costs coins: blue, with a coin before the price. While it can't be used it turns grey and the
    /// price red.
    /// </summary>
    public static Button PriceButton(Entity under, string price, Spot spot, string name = "Buy")
    {
        var button = Ground(under, name, ButtonColour.Blue, spot, out var face);
        Lead(Word(face, price, ButtonColour.Blue, spot), Icons.Coin);
        button.Get<ButtonLook>()!.HasPrice = true;
        return button;
    }

    /// <summary>Costs an advertisement: pink, with the film sign before the word.</summary>
    public static Button RewardedButton(Entity under, string text, Spot spot, string name = "Watch")
    {
        var button = Ground(under, name, ButtonColour.Pink, spot, out var face);
        var word = Word(face, text, ButtonColour.Pink, spot);
        Lead(word, Signs.Film);
        AdPrice.PutOn(button.Entity, word.Get<Leading>(), null);
        return button;
    }

    /// <summary>Tells of a button with a picture that it costs an advertisement, or a ticket.</summary>
    public static Picture FilmOn(Button button, Spot spot)
    {
        var sign = Picture(button.Entity, "Film", Signs.Film, spot);
        AdPrice.PutOn(button.Entity, null, sign);
        return sign;
    }

    /// <summary>A square button that shows a picture or one of the `Signs`.</summary>
    public static Button IconButton(
        Entity under,
        string name,
        object image,
        ButtonColour colour,
        Spot spot
    )
    {
        var button = Ground(under, name, colour, spot, out var face);
        float size = image is ModelImage ? spot.Size.Y * .86f : spot.Size.Y;
        Picture(face, "Picture", image, Spot.Middle(0, 2, size, size));
        return button;
    }

    /// <summary>A square button at the edge of the screen with a word under it.</summary>
    public static Button SideButton(
        Entity under,
        string caption,
        object image,
        ButtonColour colour,
        Spot spot
    )
    {
        var button = IconButton(under, caption, image, colour, spot);
        Bold(button.Entity, caption, 30, Spot.Bottom(-40, spot.Size.X + 32, 44));
        return button;
    }

    /// <summary>The way out of a panel.</summary>
    public static Button CloseButton(Entity under, Spot spot)
    {
        var part = Part(under, "Close", spot);
        part.Add<Picture>(picture => picture.Image = Signs.Close);
        part.Add<AnswersEscape>();
        return part.Add<Button>();
    }

    /// <summary>The quiet way out of an offer: a word that comes late.</summary>
    public static Button WayOut(Entity under, string text, Spot spot)
    {
        var label = Plain(under, text, 42, spot);
        label.Colour = Palette.LowWell;
        label.Entity.Add<ComesLate>();
        label.Entity.Add<AnswersEscape>();
        return label.Entity.Add<Button>();
    }

    /// <summary>
    /// A switch; the game turns it by giving its picture `Faces.SwitchOpen` or `SwitchClosed` and its
    /// label the word.
    /// </summary>
    public static Button Switch(Entity under, string name, Spot spot)
    {
        var part = Part(under, name, spot);
        part.Add<Picture>(picture => picture.Image = Faces.SwitchOpen);
        float knob = spot.Size.Y;
        var size = new Vector2(spot.Size.X - knob - 22, spot.Size.Y);
        var word = Bold(
            part,
            "OPEN",
            spot.Size.Y * .34f,
            Spot.Middle(-knob / 2 + 4, 0, size.X, size.Y),
            ButtonColour.Green.Letters
        );
        part.Add<SwitchLook>(look => look.Word = word);
        return part.Add<Button>();
    }

    /// <summary>A button without anything on it: `face` takes what shall sink with it.</summary>
    public static Button Ground(
        Entity under,
        string name,
        ButtonColour colour,
        Spot spot,
        out Entity face
    )
    {
        var part = Part(under, name, spot);
        part.Add<Picture>(picture => picture.Image = Faces.Button);
        var button = part.Add<Button>();
        var lying = face = Part(part, "Face", Spot.All);
        part.Add<ButtonLook>(look =>
        {
            look.Colour = colour;
            look.Face = lying.Get<Area>();
        });
        return button;
    }

    static Label Word(Entity face, string text, ButtonColour colour, Spot spot)
    {
        float size = Math.Clamp(spot.Size.Y * .45f, 32, 84);
        return Bold(face, text, size, Spot.Inside(SideMargin, 0, SideMargin, 0), colour.Letters);
    }

    /// <summary>Puts a picture before a text; both stand in the middle as one.</summary>
    public static void Lead(Label label, object image)
    {
        if (image == Icons.Coin)
        {
            label.Money = MoneySign.None;
            label.Entity.Add<WearsMoney>();
        }
        float room = label.Size * (Leading.SizeOf(image) + Leading.Gap);
        label.Entity.Add<Leading>(leading => leading.Room = room).Change(image);
        label.Entity.Add<Picture>(picture => picture.Image = Leading.Painted);
    }

    // ---- on the corners of others; `spot` is mostly a `TopRight(8, 8, ...)` ----

    /// <summary>A red number.</summary>
    public static Label Badge(Entity under, string text, Spot spot)
    {
        var ground = Picture(under, "Badge", Faces.Badge, spot);
        var label = Plain(
            ground.Entity,
            text,
            spot.Size.Y * .56f,
            Spot.Inside(spot.Size.Y * .2f, 0, spot.Size.Y * .2f, 0)
        );
        label.Colour = Colour.White;
        return label;
    }

    /// <summary>A word, slightly turned.</summary>
    public static Label Tag(Entity under, string text, Spot spot)
    {
        var ground = Picture(under, "Tag", Faces.Tag, spot);
        ground.Entity.LocalAngles = new Vector3(0, 0, 7);
        return Bold(ground.Entity, text, 40, Spot.Inside(14, 0, 14, 0), ButtonColour.Red.Letters);
    }
}
