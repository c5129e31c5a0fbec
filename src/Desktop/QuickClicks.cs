/*
 * Opens a connection of its own to the X server and asks there for raw button events, which come
 * in whether or not a frame is being drawn. The connection is made once, with the object; each
 * `Take` then empties the queue that has filled since the last call and sums it up in one answer.
 * Where there is no Linux, no library or no display, `display` stays 0 and `Take` and `Dispose` do
 * nothing.
 */
using System.Runtime.InteropServices;

namespace Ashbrand.Desktop;

/// <summary>
/// Hears clicks that begin and end between two frames, as touchpads make them: the window tells only
/// how the button stands when it is asked. Works on X11; elsewhere there are none.
/// </summary>
sealed unsafe partial class QuickClicks : IDisposable
{
    const string X11 = "libX11.so.6";
    const string Input = "libXi.so.6";
    const int AllPointers = 1;
    const int RawPress = 15;
    const int RawRelease = 16;
    const int LeftButton = 1;

    [StructLayout(LayoutKind.Sequential)]
    struct EventMask
    {
        public int Device;
        public int Length;
        public byte* Bits;
    }

    /// <summary>What all events begin with; those of extensions hold the rest elsewhere.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    struct Event
    {
        /// <summary>
        /// The 192 bytes are the library's whole event, 24 longs on a 64-bit system: XNextEvent
        /// writes them all, though fewer are named here.
        /// </summary>
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public uint Cookie;
        public RawButton* Data;
    }

    /// <summary>
    /// Only read through a pointer into the library's memory, so fields after `Button` can be left
    /// out, but the order and types of these must stay.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    struct RawButton
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public nuint Time;
        public int Device;
        public int Source;
        public int Button;
    }

    readonly nint display = Open();

    static nint Open()
    {
        if (!OperatingSystem.IsLinux())
            return 0;
        try
        {
            nint display = OpenDisplay(0);
            if (display != 0)
                Listen(display);
            return display;
        }
        catch (DllNotFoundException)
        {
            return 0;
        }
    }

    static void Listen(nint display)
    {
        var (major, minor) = (2, 2);
        // The server must hear which version its client speaks before events are selected.
        QueryVersion(display, &major, &minor);
        var bits = stackalloc byte[4];
        // One bit for each kind of event: 15 is bit 7 of byte 1, 16 is bit 0 of byte 2.
        bits[RawPress / 8] |= 1 << RawPress % 8;
        bits[RawRelease / 8] |= 1 << RawRelease % 8;
        var mask = new EventMask
        {
            Device = AllPointers,
            Length = 4,
            Bits = bits,
        };
        SelectEvents(display, RootWindow(display), &mask, 1);
        // Without this the request would wait in the buffer until the first `Take`, and earlier
        // clicks would be lost.
        Flush(display);
    }

    /// <summary>Whether the left button went down and up again since the last call.</summary>
    public bool Take()
    {
        bool wentDown = false;
        bool isClick = false;
        // XNextEvent waits when the queue is empty, which would halt the frame, so it is called
        // only after a count above 0.
        while (display != 0 && Pending(display) > 0)
        {
            Event next;
            NextEvent(display, &next);
            if (GetData(display, &next) == 0)
                continue;
            if (next.Data->Button == LeftButton)
            {
                // Asked before the press is noted, and only within one call: press, release is a
                // click; release, press is none.
                isClick |= wentDown && next.Kind == RawRelease;
                wentDown |= next.Kind == RawPress;
            }
            // Data that was fetched belongs to the caller until it is given back, whichever button
            // it told of.
            FreeData(display, &next);
        }
        return isClick;
    }

    public void Dispose()
    {
        if (display != 0)
            CloseDisplay(display);
    }

    [LibraryImport(X11, EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport(X11, EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport(X11, EntryPoint = "XDefaultRootWindow")]
    private static partial nint RootWindow(nint display);

    [LibraryImport(X11, EntryPoint = "XFlush")]
    private static partial int Flush(nint display);

    [LibraryImport(X11, EntryPoint = "XPending")]
    private static partial int Pending(nint display);

    [LibraryImport(X11, EntryPoint = "XNextEvent")]
    private static partial int NextEvent(nint display, Event* next);

    [LibraryImport(X11, EntryPoint = "XGetEventData")]
    private static partial int GetData(nint display, Event* which);

    [LibraryImport(X11, EntryPoint = "XFreeEventData")]
    private static partial void FreeData(nint display, Event* which);

    [LibraryImport(Input, EntryPoint = "XIQueryVersion")]
    private static partial int QueryVersion(nint display, int* major, int* minor);

    [LibraryImport(Input, EntryPoint = "XISelectEvents")]
    private static partial int SelectEvents(nint display, nint window, EventMask* masks, int count);
}
