using Ashbrand.Desktop.Drawing;
using Raylib_cs;

namespace Ashbrand.Desktop.Overlay;

/// <summary>
/// Draws the interface that the engine describes over the world. `Describe` comes before the world
/// is drawn, since a panel may hide it altogether; `Draw` comes after it.
/// </summary>
sealed class InterfaceRenderer
{
    const float Width = 1080;

    readonly SdfFont letters;
    readonly WorldRenderer world;
    readonly Font font;
    readonly CanvasBuffer buffer = new();
    readonly ShapeShaders shaders = new();
    readonly ModelPictures pictures;
    readonly SoftWorld softWorld = new();
    readonly ShownPicture shown = new();
    PictureArea area;

    /// <summary>What is drawn, and what replaces it as soon as all its pictures are there.</summary>
    Canvas canvas = new();
    Canvas next = new();

    public InterfaceRenderer(SdfFont letters, WorldRenderer world)
    {
        this.letters = letters;
        this.world = world;
        font = letters.ToFont();
        pictures = new ModelPictures(world);
        world.DrawsSigns = DrawInWorld;
    }

    /// <summary>Nothing of the world would be seen: what was kept of it lies behind a panel.</summary>
    public bool HidesWorld => FirstRun > 0;

    /// <summary>What the panels multiply the world with, above and below.</summary>
    public (Vector3 Top, Vector3 Bottom) Tint => softWorld.Tint;

    /// <summary>The last description took much of the time that its picture has.</summary>
    public bool IsBusy => pictures.TookLong;

    /// <summary>
    /// The window shows this very picture: a panel hides the world, and nothing on it moves.
    /// </summary>
    public bool IsStill { get; private set; }

    /// <summary>It is as the game describes it now, and not as it was.</summary>
    public bool IsNew { get; private set; }

    /// <summary>Everything before a finished backdrop was drawn in an earlier frame.</summary>
    int FirstRun
    {
        get
        {
            for (int i = canvas.Runs.Count - 1; i >= 0; i--)
                if (canvas.Runs[i].Source is Backdrop backdrop && softWorld.Keeps(backdrop, area))
                    return i + 1;
            return 0;
        }
    }

    /// <summary>Draws every shape once where nobody sees it; see `WorldRenderer.Rehearse`.</summary>
    public void Rehearse(PictureArea area)
    {
        this.area = area;
        Rehearse(ShapeShaders.Shapes, WorldRenderer.Triangle);
        softWorld.Rehearse(area);
    }

    /// <summary>
    /// The pictures that the first scene lacks. What stays described is something that stands in the world.
    /// </summary>
    public void RehearseAll()
    {
        Rehearse([CanvasShape.Image], WorldRenderer.StoneTriangle);
        canvas.Clear();
        using (canvas.Standing(Matrix4x4.Identity))
            canvas.Box(new Rect(0, 0, 1, 1), 0, Colour.White);
        buffer.Upload(canvas.Corners);
    }

    void Rehearse(IEnumerable<CanvasShape> shapes, ModelImage image)
    {
        canvas.Clear();
        canvas.Box(new Rect(0, 0, 1, 1), 0, Colour.White);
        buffer.Upload(canvas.Corners);
        pictures.Finish(image);
        BeginShapes();
        var run = canvas.Runs[0] with { Source = image };
        foreach (var shape in shapes)
            DrawShapes(run with { Shape = shape }, ScreenView);
        EndShapes();
    }

    /// <summary>
    /// Nobody sees an empty button: while something new is not ready, the interface stays as it was and the
    /// world goes on. With `isWhole` this waits for it; without `mayChange` it stays in any case.
    /// </summary>
    public void Describe(PictureArea area, bool isWhole, bool mayChange)
    {
        this.area = area;
        // A reset of the process forgets the font.
        Interface.Font = font;
        next.Clear();
        Interface.DrawInWorld(next);
        Interface.Draw(next);
        pictures.BeginFrame();
        bool isReady = AreReady(next.Runs);
        if (!isReady && isWhole)
            Finish(next.Runs);
        IsNew = isWhole || isReady && mayChange;
        if (IsNew)
            (canvas, next) = (next, canvas);
        else
            // What stays on the screen is in use, too.
            AreReady(canvas.Runs);
        softWorld.Forget(canvas.Runs);
        IsStill = shown.IsRepeated(canvas, FirstRun, area);
        // A still picture is drawn now and then, too, and what changes below its panel moves its corners.
        buffer.Upload(canvas.Corners);
    }

    /// <summary>Asks for each, so that all are begun at once.</summary>
    bool AreReady(IReadOnlyList<CanvasRun> runs)
    {
        bool areReady = true;
        for (int i = 0; i < runs.Count; i++)
            areReady &= runs[i].Source switch
            {
                ModelImage image => pictures.IsReady(image),
                Preview preview => WorldRenderer.IsReady(preview),
                _ => true,
            };
        return areReady;
    }

    void Finish(IReadOnlyList<CanvasRun> runs)
    {
        foreach (var run in runs)
            if (run.Source is ModelImage image)
                pictures.Finish(image);
    }

    /// <summary>
    /// What stands in the world is hidden by the things before it, so it is drawn together with them.
    /// </summary>
    void DrawInWorld(Matrix4x4 view)
    {
        if (canvas.Places.Count == 1)
            return;
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        // Where the world keeps its glow, nothing may be added.
        OpenGl.Blend(
            OpenGl.One,
            OpenGl.OneMinusSourceAlpha,
            OpenGl.Zero,
            OpenGl.OneMinusSourceAlpha
        );
        foreach (var run in canvas.Runs)
            if (run.Place > 0)
                DrawShapes(run, canvas.Places[run.Place] * view);
        EndShapes();
    }

    public void Draw()
    {
        if (canvas.QuadCount == 0)
            return;
        int first = FirstRun;
        if (first > 0)
            softWorld.Lay(canvas.Runs[first - 1], canvas, area);
        BeginShapes();
        for (int i = first; i < canvas.Runs.Count; i++)
            if (canvas.Runs[i].Place == 0)
                Draw(canvas.Runs[i]);
        EndShapes();
        softWorld.LayDusk(area);
    }

    void Draw(CanvasRun run)
    {
        switch (run.Source)
        {
            case Backdrop:
                EndShapes();
                softWorld.Take(area);
                softWorld.Lay(run, canvas, area);
                BeginShapes();
                break;
            case Preview preview:
                EndShapes();
                var corners = canvas.Corners.Slice(run.Start * 4, 4);
                var window = run.Clip is { } clip ? ToPixels(clip) : area;
                float opacity = (corners[0].Top >> 24) / 255f;
                world.DrawPreview(preview, PixelsOf(corners), window, opacity);
                BeginShapes();
                break;
            default:
                DrawShapes(run, ScreenView);
                break;
        }
    }

    void DrawShapes(CanvasRun run, in Matrix4x4 view)
    {
        uint texture = run.Shape switch
        {
            CanvasShape.Letter => letters.Texture.Id,
            CanvasShape.Image => pictures.TextureOf((ModelImage)run.Source!),
            CanvasShape.Texture => run.Source is CameraTarget target ? world.TextureOf(target) : 0,
            _ => 0,
        };
        if (run.Shape is CanvasShape.Image or CanvasShape.Texture && texture == 0)
            return;
        var program = shaders[run.Shape];
        program.Use();
        program.Set("view", view);
        if (texture != 0)
            program.SetTexture("sheet", 0, texture);
        if (run.Clip is { } clip)
            Cut(clip);
        buffer.Draw(run.Start, run.Count);
        if (run.Clip != null)
            Rlgl.DisableScissorTest();
    }

    static Matrix4x4 ScreenView =>
        Matrix4x4.CreateScale(2 / Width, 2 / Interface.Size.Y, 1)
        * Matrix4x4.CreateTranslation(-1, -1, 0);

    void BeginShapes()
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        // Colours are multiplied by their opacity already.
        OpenGl.Blend(
            OpenGl.One,
            OpenGl.OneMinusSourceAlpha,
            OpenGl.One,
            OpenGl.OneMinusSourceAlpha
        );
    }

    static void EndShapes()
    {
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
        OpenGl.BlendByAlpha();
    }

    float PixelsPerUnit => area.Width / Width;

    void Cut(Rect clip)
    {
        var pixels = ToPixels(clip);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(pixels.X, pixels.Y, pixels.Width, pixels.Height);
    }

    PictureArea ToPixels(Rect clip) =>
        ToPixels(new Vector2(clip.Left, clip.Bottom), new Vector2(clip.Right, clip.Top));

    PictureArea PixelsOf(ReadOnlySpan<CanvasCorner> corners)
    {
        var (low, high) = (corners[0].Position, corners[0].Position);
        foreach (ref readonly var corner in corners)
        {
            low = Vector2.Min(low, corner.Position);
            high = Vector2.Max(high, corner.Position);
        }
        return ToPixels(low, high);
    }

    PictureArea ToPixels(Vector2 low, Vector2 high)
    {
        int left = (int)MathF.Round(low.X * PixelsPerUnit);
        int bottom = (int)MathF.Round(low.Y * PixelsPerUnit);
        int right = (int)MathF.Round(high.X * PixelsPerUnit);
        int top = (int)MathF.Round(high.Y * PixelsPerUnit);
        return new PictureArea(area.X + left, area.Y + bottom, right - left, top - bottom);
    }
}
