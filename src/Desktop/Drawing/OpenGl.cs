using System.Runtime.InteropServices;
using System.Text;
using unsafe Call = delegate* unmanaged<void>;
using unsafe CallWithCode = delegate* unmanaged<uint, void>;
using unsafe CallWithFourCodes = delegate* unmanaged<uint, uint, uint, uint, void>;
using unsafe CallWithFourNumbers = delegate* unmanaged<float, float, float, float, void>;
using unsafe CallWithNames = delegate* unmanaged<int, uint*, void>;
using unsafe CallWithTwoCodes = delegate* unmanaged<uint, uint, void>;
using unsafe CallWithTwoNumbers = delegate* unmanaged<float, float, void>;
using unsafe CopyCall = delegate* unmanaged<
    int,
    int,
    int,
    int,
    int,
    int,
    int,
    int,
    uint,
    uint,
    void>;
using unsafe StorageCall = delegate* unmanaged<uint, int, uint, int, int, void>;
using unsafe TextCall = delegate* unmanaged<uint, byte*>;
using unsafe TextureCall = delegate* unmanaged<uint, uint, int, void>;

namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// The few OpenGL calls that Raylib does not offer, fetched from the context it made.
/// The constants carry the numbers of the OpenGL headers.
/// </summary>
static unsafe class OpenGl
{
    public const uint ColourBuffer = 0x4000;
    public const uint DepthBuffer = 0x100;
    public const uint Zero = 0;
    public const uint One = 1;
    public const uint SourceAlpha = 0x302;
    public const uint OneMinusSourceAlpha = 0x303;
    public const uint LessOrEqual = 0x203;
    public const uint PolygonOffset = 0x8037;
    public const uint ReadFramebuffer = 0x8CA8;
    public const uint DrawFramebuffer = 0x8CA9;
    public const uint Nearest = 0x2600;
    public const uint Linear = 0x2601;
    public const int Float = 0x1406;
    public const int Short = 0x1402;
    public const int UnsignedByte = 0x1401;

    const uint Texture2D = 0xDE1;
    const uint Framebuffer = 0x8D40;
    const uint Renderbuffer = 0x8D41;
    const uint ColourAttachment = 0x8CE0;
    const uint DepthAttachment = 0x8D00;
    const uint ColourFormat = 0x8058;
    const uint DepthFormat = 0x81A6;

    /// <summary>Parts of the names under which they are known.</summary>
    static readonly string[] driversWithoutCard =
    [
        "llvmpipe",
        "softpipe",
        "swiftshader",
        "software",
        "basic render",
    ];

    static readonly nint library = LoadLibrary();

    static readonly TextCall getText = (TextCall)Find("glGetString");
    static readonly CallWithCode enable = (CallWithCode)Find("glEnable");
    static readonly CallWithCode disable = (CallWithCode)Find("glDisable");
    static readonly Call flush = (Call)Find("glFlush");
    static readonly CallWithCode clear = (CallWithCode)Find("glClear");
    static readonly CallWithFourNumbers clearColour = (CallWithFourNumbers)Find("glClearColor");
    static readonly CallWithCode depthFunction = (CallWithCode)Find("glDepthFunc");
    static readonly CallWithCode drawBuffer = (CallWithCode)Find("glDrawBuffer");
    static readonly CallWithCode readBuffer = (CallWithCode)Find("glReadBuffer");
    static readonly CallWithCode frontFace = (CallWithCode)Find("glFrontFace");
    static readonly CallWithTwoNumbers polygonOffset = (CallWithTwoNumbers)Find("glPolygonOffset");
    static readonly CallWithTwoCodes bindTexture = (CallWithTwoCodes)Find("glBindTexture");
    static readonly TextureCall textureSetting = (TextureCall)Find("glTexParameteri");
    static readonly CallWithFourCodes blend = (CallWithFourCodes)Find("glBlendFuncSeparate");
    static readonly CallWithNames makeRenderbuffers = (CallWithNames)Find("glGenRenderbuffers");
    static readonly CallWithNames deleteRenderbuffers = (CallWithNames)Find(
        "glDeleteRenderbuffers"
    );
    static readonly CallWithTwoCodes bindRenderbuffer = (CallWithTwoCodes)Find(
        "glBindRenderbuffer"
    );
    static readonly StorageCall storeRenderbuffer = (StorageCall)Find(
        "glRenderbufferStorageMultisample"
    );
    static readonly CallWithFourCodes attachRenderbuffer = (CallWithFourCodes)Find(
        "glFramebufferRenderbuffer"
    );
    static readonly CopyCall copy = (CopyCall)Find("glBlitFramebuffer");

    /// <summary>
    /// With this constructor the calls are looked up at the first use, when there is a context.
    /// </summary>
    static OpenGl() { }

    static nint LoadLibrary()
    {
        if (OperatingSystem.IsWindows())
            return NativeLibrary.Load("opengl32.dll");
        if (OperatingSystem.IsMacOS())
            return NativeLibrary.Load("/System/Library/Frameworks/OpenGL.framework/OpenGL");
        return NativeLibrary.Load("libGL.so.1");
    }

    static void* Find(string name)
    {
        nint found = 0;
        if (OperatingSystem.IsWindows())
            found = Ask("wglGetProcAddress", name);
        else if (OperatingSystem.IsLinux())
            found = Ask("glXGetProcAddressARB", name);
        return (void*)(found != 0 ? found : NativeLibrary.GetExport(library, name));
    }

    static nint Ask(string finder, string name)
    {
        var call = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(library, finder);
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0'))
            return call(text);
    }

    /// <summary>The driver draws by itself, without a graphics card.</summary>
    public static bool IsWithoutCard
    {
        get
        {
            const uint Renderer = 0x1F01;
            string name = Marshal.PtrToStringUTF8((nint)getText(Renderer)) ?? "";
            return Array.Exists(
                driversWithoutCard,
                it => name.Contains(it, StringComparison.OrdinalIgnoreCase)
            );
        }
    }

    public static void Enable(uint feature) => enable(feature);

    public static void Disable(uint feature) => disable(feature);

    /// <summary>What was told so far begins now.</summary>
    public static void Flush() => flush();

    public static void Clear(uint buffers) => clear(buffers);

    public static void ClearColour(float red, float green, float blue, float alpha) =>
        clearColour(red, green, blue, alpha);

    public static void DepthTest(uint comparison) => depthFunction(comparison);

    /// <summary>
    /// The game's world is left-handed: its triangles run clockwise. Raylib's own run the other way.
    /// </summary>
    public static void ShowClockwise(bool clockwise) => frontFace(clockwise ? 0x900u : 0x901u);

    /// <summary>Pushes faces away from the eye, so that they do not shade themselves.</summary>
    public static void OffsetPolygons(float slope, float units) => polygonOffset(slope, units);

    public static void Blend(uint source, uint target, uint sourceAlpha, uint targetAlpha) =>
        blend(source, target, sourceAlpha, targetAlpha);

    /// <summary>The usual mixing by opacity, which Raylib expects between our own passes.</summary>
    public static void BlendByAlpha() =>
        Blend(SourceAlpha, OneMinusSourceAlpha, SourceAlpha, OneMinusSourceAlpha);

    /// <summary>The framebuffer in use has no colours, only depth.</summary>
    public static void DrawDepthOnly()
    {
        drawBuffer(0);
        readBuffer(0);
    }

    /// <summary>
    /// Reading the depth texture answers how much of a point is lit, softened between texels.
    /// </summary>
    public static void CompareWhenRead(uint depthTexture)
    {
        const uint MagnifyFilter = 0x2800;
        const uint MinifyFilter = 0x2801;
        const uint CompareMode = 0x884C;
        const uint CompareFunction = 0x884D;
        const int CompareToReference = 0x884E;
        bindTexture(Texture2D, depthTexture);
        textureSetting(Texture2D, MinifyFilter, (int)Linear);
        textureSetting(Texture2D, MagnifyFilter, (int)Linear);
        textureSetting(Texture2D, CompareMode, CompareToReference);
        textureSetting(Texture2D, CompareFunction, (int)LessOrEqual);
        bindTexture(Texture2D, 0);
    }

    /// <summary>Gives the framebuffer in use colours and depth with several samples a pixel.</summary>
    public static (uint Colour, uint Depth) AttachSamples(int samples, int width, int height) =>
        (
            Attach(ColourAttachment, ColourFormat, samples, width, height),
            Attach(DepthAttachment, DepthFormat, samples, width, height)
        );

    static uint Attach(uint place, uint format, int samples, int width, int height)
    {
        uint buffer;
        makeRenderbuffers(1, &buffer);
        bindRenderbuffer(Renderbuffer, buffer);
        storeRenderbuffer(Renderbuffer, samples, format, width, height);
        attachRenderbuffer(Framebuffer, place, Renderbuffer, buffer);
        return buffer;
    }

    public static void DeleteRenderbuffer(uint buffer) => deleteRenderbuffers(1, &buffer);

    /// <summary>Copies colours from the read to the draw framebuffer; the sizes may differ.</summary>
    public static void Copy(PictureArea from, PictureArea to) =>
        copy(
            from.X,
            from.Y,
            from.X + from.Width,
            from.Y + from.Height,
            to.X,
            to.Y,
            to.X + to.Width,
            to.Y + to.Height,
            ColourBuffer,
            Linear
        );

    /// <summary>Copies all colours at the same size, joining several samples to one.</summary>
    public static void CopySamples(int width, int height) =>
        copy(0, 0, width, height, 0, 0, width, height, ColourBuffer, Nearest);
}
