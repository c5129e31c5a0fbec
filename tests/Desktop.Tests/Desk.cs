using System.Buffers.Binary;
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Ashbrand.Tools;

namespace Ashbrand.Desktop.Tests;

/// <summary>A desk with a screen and a real mouse, on which a program runs as on a player's.</summary>
sealed unsafe partial class Desk : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("ashbrand");
    readonly VirtualScreen screen;
    readonly Process program;
    readonly List<string> complaints = [];
    string window = "";

    /// <summary>Where the program keeps its records.</summary>
    public string DataFolder => Path.Combine(folder.FullName, "ashbrand");

    public IReadOnlyList<string> Complaints => complaints;

    public Desk(string assembly, string size = VirtualScreen.Size)
    {
        screen = new VirtualScreen(folder.FullName, size);
        // Tests that outlive their terminal must not teach the game to do so.
        string[] command = ["--default-signal=HUP", "dotnet", assembly];
        var start = new ProcessStartInfo("env", command)
        {
            RedirectStandardError = true,
            Environment = { ["DISPLAY"] = screen.Name, ["XDG_DATA_HOME"] = folder.FullName },
        };
        program = Process.Start(start)!;
        program.ErrorDataReceived += (_, line) =>
        {
            if (line.Data?.StartsWith("Error", StringComparison.Ordinal) == true)
                complaints.Add(line.Data);
        };
        program.BeginErrorReadLine();
    }

    /// <summary>False when it did not come in time.</summary>
    public static bool WaitUntil(Func<bool> test, double seconds = 60)
    {
        var waited = Stopwatch.StartNew();
        while (!test())
        {
            if (waited.Elapsed.TotalSeconds > seconds)
                return false;
            Thread.Sleep(50);
        }
        return true;
    }

    public bool HasWindow(string title)
    {
        window = Mouse($"search --onlyvisible --name ^{title}$").Trim();
        return window.Length > 0;
    }

    /// <summary>Pixels count from the upper left corner of the window.</summary>
    public void Move(int x, int y) => Mouse($"mousemove --window {window} {x} {y}");

    /// <summary>As a hand does it: it takes some frames.</summary>
    public void Slide(int fromX, int toX, int y)
    {
        const int Steps = 10;
        for (int step = 0; step <= Steps; step++)
        {
            Move(fromX + (toX - fromX) * step / Steps, y);
            Thread.Sleep(50);
        }
    }

    public void Press() => Mouse("mousedown 1");

    public void Release() => Mouse("mouseup 1");

    /// <summary>Down and up at once, faster than any frame.</summary>
    public void Click() => Mouse("mousedown 1 mouseup 1");

    public void Resize(int width, int height) => Mouse($"windowsize {window} {width} {height}");

    string Mouse(string what)
    {
        var start = new ProcessStartInfo("xdotool", what)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["DISPLAY"] = screen.Name },
        };
        using var process = Process.Start(start)!;
        string answer = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return answer;
    }

    /// <summary>
    /// A part of the window as the screen shows it, four bytes a pixel. The screen keeps its picture in a
    /// file: a header in big-endian numbers, a table of colours, then the pixels.
    /// </summary>
    public byte[] Look(int x, int y, int width, int height)
    {
        const int LineAt = 12 * 4;
        const int ColoursAt = 19 * 4;
        const int ColourSize = 12;
        const int PixelSize = 4;
        byte[] file = File.ReadAllBytes(Path.Combine(folder.FullName, "Xvfb_screen0"));
        int line = Number(LineAt);
        int first = Number(0) + Number(ColoursAt) * ColourSize;
        var (left, top) = Corner();
        var part = new byte[width * height * PixelSize];
        for (int row = 0; row < height; row++)
        {
            int start = first + (top + y + row) * line + (left + x) * PixelSize;
            file.AsSpan(start, width * PixelSize).CopyTo(part.AsSpan(row * width * PixelSize));
        }
        return part;

        int Number(int at) => BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(at));
    }

    /// <summary>Where the window stands on the screen.</summary>
    (int Left, int Top) Corner()
    {
        var place = Geometry();
        return (int.Parse(place.Groups[1].Value), int.Parse(place.Groups[2].Value));
    }

    /// <summary>Of the window, counted from the top of the screen.</summary>
    public int LowerEnd() => Corner().Top + int.Parse(Geometry().Groups[3].Value);

    Match Geometry() => Place().Match(Mouse($"getwindowgeometry --shell {window}"));

    [GeneratedRegex(@"X=(-?\d+)\s+Y=(-?\d+)\s+WIDTH=\d+\s+HEIGHT=(\d+)")]
    private static partial Regex Place();

    /// <summary>0 is black, 1 white, or as bright in blue and green.</summary>
    public static double Brightness(byte[] picture)
    {
        long sum = 0;
        for (int i = 0; i < picture.Length; i += 4)
            sum += picture[i] + picture[i + 1];
        return sum / (picture.Length / 4 * 2.0 * byte.MaxValue);
    }

    /// <summary>The share of pixels that differ clearly.</summary>
    public static double Difference(byte[] one, byte[] other)
    {
        const int Clearly = 40;
        int differing = 0;
        for (int i = 0; i < one.Length; i += 4)
            if (Math.Abs(one[i] - other[i]) + Math.Abs(one[i + 1] - other[i + 1]) > Clearly)
                differing++;
        return differing * 4.0 / one.Length;
    }

    /// <summary>
    /// As the cross in the corner of a window does. The answer is what the program ended with.
    /// </summary>
    public int Close()
    {
        nint display = OpenDisplay(screen.Name);
        var message = stackalloc long[24];
        const int ClientMessage = 33;
        message[0] = ClientMessage;
        message[4] = long.Parse(window);
        message[5] = Name(display, "WM_PROTOCOLS", 0);
        message[6] = 32;
        message[7] = Name(display, "WM_DELETE_WINDOW", 0);
        SendEvent(display, (nint)message[4], 0, 0, message);
        Flush(display, 0);
        CloseDisplay(display);
        return End();
    }

    /// <summary>As a terminal does that is closed.</summary>
    public int HangUp()
    {
        using var kill = Process.Start("kill", ["-HUP", $"{program.Id}"]);
        return End();
    }

    int End() => WaitUntil(() => program.HasExited) ? program.ExitCode : -1;

    [LibraryImport(
        "libX11.so.6",
        EntryPoint = "XOpenDisplay",
        StringMarshalling = StringMarshalling.Utf8
    )]
    private static partial nint OpenDisplay(string name);

    [LibraryImport(
        "libX11.so.6",
        EntryPoint = "XInternAtom",
        StringMarshalling = StringMarshalling.Utf8
    )]
    private static partial nint Name(nint display, string name, int onlyKnown);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int SendEvent(
        nint display,
        nint window,
        int below,
        nint mask,
        void* what
    );

    [LibraryImport("libX11.so.6", EntryPoint = "XSync")]
    private static partial int Flush(nint display, int drop);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    public void Dispose()
    {
        if (!program.HasExited)
            program.Kill();
        program.Dispose();
        screen.Dispose();
        folder.Delete(recursive: true);
    }
}
