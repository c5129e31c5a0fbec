/*
 * Gathers the texts of a frame and turns their letters into quads in three batches: far, near and
 * on top. Begin sets the view, and Draw then only notes what is in sight. FlushFar, also called by
 * Flush, sorts the notes, fills all three batches and empties the list. FlushOnTop fills nothing
 * itself, so one of the other two has to run before it.
 */
using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

/// <summary>Draws texts that stand in the world.</summary>
sealed class WorldLetters(SdfFont font, Panes panes)
{
    /// <summary>Shares of the letter size become shares of the distances in the texture.</summary>
    const float InTexture = SdfFont.LetterSize / SdfFont.Range;
    /// <summary>
    /// Times `InTexture` (48 / 20 = 2.4) this adds .0288 to the distance in the shader, which makes
    /// the letters a little bolder.
    /// </summary>
    const float Weight = .012f;
    const float LineHeight = 1.25f;

    /// <summary>Metres from the eye; what is nearer stands before the things that fly past.</summary>
    const float Near = 9.5f;

    /// <summary>
    /// The first look at `font.Texture` loads it, so this object can only be made once the window
    /// is there.
    /// </summary>
    readonly QuadBatch far = new(LetterShader.Fragment) { FontTexture = font.Texture.Id };
    readonly QuadBatch near = new(LetterShader.Fragment) { FontTexture = font.Texture.Id };
    readonly QuadBatch onTop = new(LetterShader.Fragment) { FontTexture = font.Texture.Id };
    readonly List<SeenText> texts = [];
    Viewer viewer;
    Frustum seen;

    /// <summary>In the order of drawing: the farthest first, and of equals the older one.</summary>
    readonly record struct SeenText(float Distance, int Number, WorldText Text)
        : IComparable<SeenText>
    {
        public int CompareTo(SeenText other) =>
            Distance == other.Distance
                ? Number.CompareTo(other.Number)
                : other.Distance.CompareTo(Distance);
    }

    public void Begin(in Viewer viewer, bool isPicture)
    {
        this.viewer = viewer;
        seen = new Frustum(viewer.ViewProjection);
        far.IsPicture = near.IsPicture = onTop.IsPicture = isPicture;
        far.View = near.View = onTop.View = viewer.ViewProjection;
    }

    /// <summary>Letters without size; see `WorldRenderer.Rehearse`.</summary>
    public void Rehearse()
    {
        far.NextQuad().Clear();
        near.NextQuad().Clear();
        onTop.NextQuad().Clear();
    }

    public void FlushFar()
    {
        // Fills the near and top batches too; they wait for their own flush. With no new texts a
        // second call adds nothing.
        Write();
        far.Flush();
    }

    public void Flush()
    {
        FlushFar();
        near.Flush();
    }

    /// <summary>Comes last of all that is drawn of the world.</summary>
    public void FlushOnTop()
    {
        // Off for this batch alone; what is drawn afterwards needs the test again.
        Rlgl.DisableDepthTest();
        onTop.Flush();
        Rlgl.EnableDepthTest();
    }

    public void Draw(WorldText text)
    {
        if (text.Text.Length == 0 || text.Height <= 0 || !IsSeen(text))
            return;
        // All texts on top get distance 0, so they keep the order in which they were drawn.
        float distance = text.OnTop ? 0 : Vector3.Distance(viewer.Eye, text.Entity.Position);
        // The count serves as a running number. Sort doesn't keep the order of equals by itself,
        // and texts at one distance could swap from frame to frame.
        texts.Add(new SeenText(distance, texts.Count, text));
    }

    /// <summary>Letters don't hide each other by their depth, so their order has to.</summary>
    void Write()
    {
        texts.Sort();
        foreach (var (distance, _, text) in texts)
            Write(text, distance);
        texts.Clear();
    }

    void Write(WorldText text, float distance)
    {
        // `Height` is that of the capitals; the font counts in lines.
        float size = text.Height / font.CapitalHeight;
        var letters = text.Drawn.AsSpan();
        float widest = 0;
        int lines = 0;
        foreach (var line in letters.Split('\n'))
        {
            widest = MathF.Max(widest, font.Measure(letters[line], size));
            lines++;
        }
        // The widest line shrinks the whole text: 6 wide in a box of 4 gives two thirds of the
        // size. This has to happen before `step`, so that the lines move closer as well. A box
        // without width sets no limit.
        if (text.Box.X > 0 && widest > text.Box.X)
            size *= text.Box.X / widest;
        var place = PlaceOf(text);
        float step = size * font.CapitalHeight * LineHeight;
        // Centres the block of lines on the entity: three lines with a step of 1 stand at 1, 0 and
        // -1.
        float y = step * (lines - 1) / 2;
        foreach (var line in letters.Split('\n'))
        {
            DrawLine(text, distance, letters[line], place, size, y);
            y -= step;
        }
    }

    /// <summary>A long finale has thousands of letters.</summary>
    bool IsSeen(WorldText text)
    {
        float reach = text.Box.X + text.Box.Y + text.Height;
        return seen.Holds(text.Entity.Position, reach * text.Entity.Size.X);
    }

    /// <summary>They sink into the haze and behind gates like what they stand on.</summary>
    float ClearnessOf(WorldText text, float distance)
    {
        // Texts on top skip the panes as well as the haze, and so do all texts in a world without
        // a sky.
        if (text.OnTop || Engine.World.Sky is not { } sky)
            return 1;
        float share = Math.Clamp((distance - sky.Fog.X) / (sky.Fog.Y - sky.Fog.X), 0, 1);
        if (share == 1)
            return 0;
        // Eases in and out between the two fog distances. With fog from 20 to 60, a text at 30 has
        // a share of .25 and a haze of .16.
        float haze = share * share * (3 - 2 * share);
        return (1 - haze) * panes.ShownOf(text.Entity.Position, text.Height * text.Entity.Size.Y);
    }

    Matrix4x4 PlaceOf(WorldText text)
    {
        var tilt = Matrix4x4.CreateRotationX(text.Tilt * MathF.PI / 180);
        // Here the text turns with its entity. One that faces the camera takes only size and
        // position from it, without `Tilt`.
        if (!text.FacesCamera)
            return tilt * text.Entity.World;
        var scale = Matrix4x4.CreateScale(text.Entity.Size);
        var (right, up, forward) = (viewer.Right, viewer.Up, viewer.Forward);
        var turn = new Matrix4x4(
            right.X,
            right.Y,
            right.Z,
            0,
            up.X,
            up.Y,
            up.Z,
            0,
            forward.X,
            forward.Y,
            forward.Z,
            0,
            0,
            0,
            0,
            1
        );
        // Points are rows, so the left matrix works first: scale, then turn, then move. In another
        // order the position would be turned or scaled too.
        return scale * turn * Matrix4x4.CreateTranslation(text.Entity.Position);
    }

    void DrawLine(
        WorldText text,
        float distance,
        ReadOnlySpan<char> letters,
        in Matrix4x4 place,
        float size,
        float y
    )
    {
        float width = font.Measure(letters, size);
        float x = text.Align switch
        {
            Align.Left => -text.Box.X / 2,
            Align.Right => text.Box.X / 2 - width,
            _ => -width / 2,
        };
        // The height in the font that comes to lie on `y`. The font counts downwards and the world
        // upwards, hence `middle - corner.Y` below.
        float middle = font.CapitalTop + font.CapitalHeight / 2;
        float clearness = ClearnessOf(text, distance);
        uint upper = text.Colour.Fade(clearness).Packed;
        uint lower = (text.LowerColour ?? text.Colour).Fade(clearness).Packed;
        uint edge = text.Edge.Fade(clearness).Packed;
        var batch =
            text.OnTop ? onTop
            : distance < Near ? near
            : far;
        foreach (char letter in letters)
        {
            // The mask keeps the index within the 256 glyphs. SdfFont.Measure uses the same one,
            // so the measured width fits what is drawn.
            ref readonly var glyph = ref font.Glyphs[letter & 255];
            // A space has no picture and takes no quad, but still moves `x` on.
            if (glyph.Width > 0)
            {
                var quad = batch.NextQuad();
                for (int i = 0; i < 4; i++)
                {
                    var corner = glyph.CornerAt(i);
                    // 0 at the top of the capitals and 1 at their foot, to blend the upper colour
                    // into the lower. Corners beyond that are clamped to the pure colours.
                    float depth = (corner.Y - font.CapitalTop) / font.CapitalHeight;
                    var point = new Vector3(x + corner.X * size, y + (middle - corner.Y) * size, 0);
                    quad[i] = new QuadVertex
                    {
                        Position = Vector3.Transform(point, place),
                        Corner = new(glyph.TextureCornerAt(i), 0, 0),
                        Detail = new(
                            text.EdgeWidth * font.CapitalHeight * InTexture,
                            Weight * InTexture,
                            Math.Clamp(depth, 0, 1),
                            0
                        ),
                        First = upper,
                        Second = lower,
                        Third = edge,
                    };
                }
            }
            x += glyph.Advance * size;
        }
    }
}
