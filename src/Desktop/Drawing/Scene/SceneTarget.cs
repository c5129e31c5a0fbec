/*
 * Keeps the framebuffers that one scene is drawn into and turns them into a finished picture.
 * `Resize` must come first, since it makes the textures; `Begin` and `Continue` then bind either
 * the framebuffer with several samples or `resolved`. `Smooth` may swap `resolved` with `smoother`
 * on the way, and later drawing goes into the new one. `Finish` resolves the samples, builds the
 * bloom in a chain of smaller textures and lets `Lay` join both into the output. `Lay` can repeat
 * that alone as long as nothing was drawn or resized since.
 */
using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// The picture that a scene is drawn into: several samples a pixel, then bloom around all that
/// glows. `Begin`, draw, then either `Finish` or, for a picture without bloom, `Resolve`.
/// </summary>
sealed class SceneTarget : IDisposable
{
    const int BloomSizes = 4;
    const float BloomStrength = .55f;

    /// <summary>
    /// Made at first use, so that calling only the static `LoadPicture` builds no programs.
    /// </summary>
    static readonly Lazy<Passes> passes = new(() => new Passes());

    /// <summary>All targets share the programs.</summary>
    sealed class Passes
    {
        public readonly ShaderProgram Edges = new(ShaderProgram.FullPicture, EdgeShader.Fragment);
        public readonly ShaderProgram Shrink = new(ShaderProgram.FullPicture, BloomShaders.Shrink);
        public readonly ShaderProgram Grow = new(ShaderProgram.FullPicture, BloomShaders.Grow);
        public readonly ShaderProgram Join = new(ShaderProgram.FullPicture, BloomShaders.Join);
        public readonly FullTriangle FullTriangle = new();
    }

    readonly RenderTexture2D[] blooms = new RenderTexture2D[BloomSizes];
    RenderTexture2D resolved;

    /// <summary>For `Smooth`: other colours with the same depth.</summary>
    RenderTexture2D smoother;
    /// <summary>
    /// 0 means that drawing goes straight into `resolved`; `Begin`, `Continue` and `Resolve` go by
    /// this.
    /// </summary>
    uint sampled;
    uint sampledColour;
    uint sampledDepth;
    int width;
    int height;
    int samples;

    /// <summary>After `Resolve`; colours are multiplied by their opacity.</summary>
    public Texture2D Texture => resolved.Texture;

    public int Width => width;

    public void Resize(int newWidth, int newHeight, int newSamples, bool smooths = false)
    {
        newWidth = Math.Max(1, newWidth);
        newHeight = Math.Max(1, newHeight);
        bool isSame = newWidth == width && newHeight == height && newSamples == samples;
        // `>` binds tighter than `==`, so this asks whether the wish for smoothing matches the
        // presence of a `smoother`. Without the early return an unchanged size would still free
        // and load the textures again, and the picture that `Lay` repeats would be lost.
        if (isSame && smooths == smoother.Id > 0)
            return;
        Dispose();
        width = newWidth;
        height = newHeight;
        samples = newSamples;
        // With several samples the depth belongs to the sampled framebuffer, and this picture is
        // only copied into.
        resolved = LoadPicture(width, height, hasDepth: samples <= 1);
        if (smooths)
        {
            smoother = LoadPicture(width, height);
            // With one sample both pictures use the same depth buffer, so after the swap in
            // `Smooth` new things are still hidden by what was drawn before it.
            Rlgl.FramebufferAttach(
                smoother.Id,
                resolved.Depth.Id,
                FramebufferAttachType.Depth,
                FramebufferAttachTextureType.Renderbuffer,
                0
            );
        }
        // Shifting by `i + 2` starts at a quarter: a width of 1920 gives 480, 240, 120 and 60. A
        // very small picture would reach 0, hence the lower limit of 1.
        for (int i = 0; i < BloomSizes; i++)
            blooms[i] = LoadPicture(Math.Max(1, width >> (i + 2)), Math.Max(1, height >> (i + 2)));
        if (samples <= 1)
            return;
        sampled = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(sampled);
        (sampledColour, sampledDepth) = OpenGl.AttachSamples(samples, width, height);
        bool isWhole = Rlgl.FramebufferComplete(sampled);
        Rlgl.DisableFramebuffer();
        if (isWhole)
            return;
        Log.Warning("The graphics card can't smooth edges.");
        UnloadSamples();
        samples = 1;
    }

    public void Dispose()
    {
        if (width == 0)
            return;
        Raylib.UnloadRenderTexture(resolved);
        if (smoother.Id > 0)
            Raylib.UnloadRenderTexture(smoother);
        smoother = default;
        foreach (var bloom in blooms)
            Raylib.UnloadRenderTexture(bloom);
        UnloadSamples();
        // A width of 0 makes a second call do nothing. It also forces the next `Resize` to load
        // everything anew, because that asks for at least 1, so a disposed target can be used
        // again.
        width = height = 0;
    }

    void UnloadSamples()
    {
        if (sampled == 0)
            return;
        Rlgl.UnloadFramebuffer(sampled);
        OpenGl.DeleteRenderbuffer(sampledColour);
        OpenGl.DeleteRenderbuffer(sampledDepth);
        sampled = 0;
    }

    /// <summary>Pictures that are only copied into need no depth, and no memory for it.</summary>
    public static RenderTexture2D LoadPicture(int width, int height, bool hasDepth = false)
    {
        var picture = hasDepth
            ? Raylib.LoadRenderTexture(width, height)
            : LoadColours(width, height);
        Raylib.SetTextureFilter(picture.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(picture.Texture, TextureWrap.Clamp);
        return picture;
    }

    /// <summary>
    /// Builds a colour texture and a framebuffer around it, leaving `Depth` empty. No pixels are
    /// passed in, so the contents are undefined until something is drawn. The caller owns both and
    /// frees them with `UnloadRenderTexture`.
    /// </summary>
    static unsafe RenderTexture2D LoadColours(int width, int height)
    {
        const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
        var texture = new Texture2D
        {
            Id = Rlgl.LoadTexture(null, width, height, Format, 1),
            Width = width,
            Height = height,
            Format = Format,
            Mipmaps = 1,
        };
        uint framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(
            framebuffer,
            texture.Id,
            FramebufferAttachType.ColorChannel0,
            FramebufferAttachTextureType.Texture2D,
            0
        );
        return new RenderTexture2D { Id = framebuffer, Texture = texture };
    }

    /// <summary>Without a colour the sky will cover everything.</summary>
    public void Begin(Colour? clear)
    {
        Rlgl.EnableFramebuffer(sampled != 0 ? sampled : resolved.Id);
        Rlgl.Viewport(0, 0, width, height);
        // Clearing obeys the depth mask: if it were still off from see-through things, the old
        // depths would stay and hide parts of the new scene.
        Rlgl.EnableDepthMask();
        if (clear is { } colour)
        {
            // What stands there does not glow; a see-through colour is for pictures without bloom.
            OpenGl.ClearColour(colour.R * colour.A, colour.G * colour.A, colour.B * colour.A, 0);
            OpenGl.Clear(OpenGl.ColourBuffer | OpenGl.DepthBuffer);
        }
        else
            OpenGl.Clear(OpenGl.DepthBuffer);
    }

    /// <summary>What comes now stands in front of all that is there.</summary>
    public void Continue()
    {
        Rlgl.EnableFramebuffer(sampled != 0 ? sampled : resolved.Id);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.EnableDepthMask();
        OpenGl.Clear(OpenGl.DepthBuffer);
    }

    /// <summary>To be called when all is there that has hard edges.</summary>
    public void Smooth(bool isPicture = false)
    {
        if (smoother.Id == 0)
            return;
        (resolved, smoother) = (smoother, resolved);
        // The scene so far is now read from `smoother` and written into the new `resolved`, as a
        // texture can't be read while it is drawn into. This framebuffer stays bound, so whatever
        // follows is drawn over the smoothed edges.
        Rlgl.EnableFramebuffer(resolved.Id);
        // The triangle covers the whole picture. It must neither be rejected by the depths of the
        // scene nor overwrite them, since later drawing is still tested against them.
        Rlgl.DisableDepthTest();
        Rlgl.DisableDepthMask();
        Rlgl.DisableColorBlend();
        var edges = passes.Value.Edges;
        edges.Use();
        edges.Set("texel", new Vector2(1f / width, 1f / height));
        edges.Set("isPicture", isPicture ? 1 : 0);
        edges.SetTexture("picture", 0, smoother.Texture.Id);
        passes.Value.FullTriangle.Draw();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.EnableDepthMask();
        Rlgl.EnableDepthTest();
    }

    public void Resolve()
    {
        // Without samples the scene already lies in `resolved`.
        if (sampled == 0)
            return;
        Rlgl.BindFramebuffer(OpenGl.ReadFramebuffer, sampled);
        Rlgl.BindFramebuffer(OpenGl.DrawFramebuffer, resolved.Id);
        OpenGl.CopySamples(width, height);
    }

    /// <summary>
    /// Adds the bloom and writes the picture into a part of a framebuffer; 0 is the window.
    /// </summary>
    public void Finish(PictureArea output, uint framebuffer, bool hasBloom)
    {
        Resolve();
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        if (hasBloom)
            MakeBloom();
        Lay(output, framebuffer, hasBloom);
    }

    /// <summary>Writes what `Finish` wrote, once more.</summary>
    public void Lay(PictureArea output, uint framebuffer, bool hasBloom)
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableFramebuffer();
        if (framebuffer != 0)
            Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(output.X, output.Y, output.Width, output.Height);
        var join = passes.Value.Join;
        join.Use();
        // The bloom textures are renewed only when `Finish` is called with bloom, so without it
        // they may be out of date and go along with a strength of 0.
        join.Set("strength", hasBloom ? BloomStrength : 0);
        join.SetTexture("bloom", 1, blooms[0].Texture.Id);
        join.SetTexture("picture", 0, resolved.Texture.Id);
        passes.Value.FullTriangle.Draw();
        ReleaseTextures();
        Rlgl.DisableShader();
        Rlgl.EnableColorBlend();
        OpenGl.BlendByAlpha();
    }

    static void ReleaseTextures()
    {
        // Counts down so that slot 0 is the active one afterwards.
        for (int slot = 1; slot >= 0; slot--)
        {
            Rlgl.ActiveTextureSlot(slot);
            Rlgl.DisableTexture();
        }
    }

    /// <summary>Halves the glowing parts again and again, then adds all sizes up.</summary>
    void MakeBloom()
    {
        var shrink = passes.Value.Shrink;
        shrink.Use();
        // Only the first pass picks out what glows; the later ones read a picture that holds
        // nothing else.
        shrink.Set("onlyGlow", 1);
        Pass(shrink, resolved.Texture, blooms[0]);
        shrink.Set("onlyGlow", 0);
        for (int i = 1; i < BloomSizes; i++)
            Pass(shrink, blooms[i - 1].Texture, blooms[i]);
        Rlgl.EnableColorBlend();
        OpenGl.Blend(OpenGl.One, OpenGl.One, OpenGl.One, OpenGl.One);
        // Blending now adds instead of replacing: size 3 is added to 2, that sum to 1, and that to
        // 0. So `blooms[0]` ends up with all sizes in it, and is the only one that `Lay` reads.
        for (int i = BloomSizes - 2; i >= 0; i--)
            Pass(passes.Value.Grow, blooms[i + 1].Texture, blooms[i]);
        Rlgl.DisableColorBlend();
    }

    /// <summary>
    /// The texel size is that of the source, the viewport that of the destination. The two must be
    /// different pictures. Blending is left to the caller: off while shrinking, adding while
    /// growing.
    /// </summary>
    static void Pass(ShaderProgram program, Texture2D from, RenderTexture2D to)
    {
        Rlgl.EnableFramebuffer(to.Id);
        Rlgl.Viewport(0, 0, to.Texture.Width, to.Texture.Height);
        program.Use();
        program.Set("texel", new Vector2(1f / from.Width, 1f / from.Height));
        program.SetTexture("picture", 0, from.Id);
        passes.Value.FullTriangle.Draw();
    }
}
